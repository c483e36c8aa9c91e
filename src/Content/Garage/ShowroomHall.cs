/*
 * Builds the hall's shell as one mesh: wall, ceiling, window frame and the view outside. Build
 * chooses a part before drawing each piece, and that number selects the material.
 * RadialShapes.Swing revolves the outlines, and the direction of each outline decides which way
 * its faces look. The radius, wall height and window angle are also the measures from which the
 * wall picture, floor and furniture are laid out.
 */
using Slipline.Engine.Drawing;
using static Slipline.Content.Painting.Pictures;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Garage;

/// <summary>
/// A round pavilion above the bay: a window from floor to ceiling, a wall, and ring lamps overhead. Its light is painted into the
/// textures.
/// </summary>
public static class ShowroomHall
{
    public const float Radius = 10.5f;
    public const float WallHeight = 3.75f;

    /// <summary>Degrees from +z to each end of the window.</summary>
    public const float WindowAngle = 67.5f;

    private const float BetweenPosts = 15;
    private const float ViewDistance = 90;
    private const float EyeHeight = 1.2f;

    /// <summary>
    /// The values index Materials, so both must keep the same order.
    /// </summary>
    private enum Part
    {
        Wall,
        View,
        Ceiling,
        Frame,
    }

    /// <summary>Textures are kept, since the garage is loaded after every race and they are large.</summary>
    private static Material[] Materials =>
        field ??= [
            new("wall")
            {
                IsPrelit = true,
                BaseMap = HallWall.Picture.Open(),
                BaseColor = Color.White * 1.05f,
            },
            new("view") { IsPrelit = true, BaseMap = BayView.Picture.Open() },
            new("ceiling")
            {
                IsPrelit = true,
                BaseMap = Paint("ceiling", 1, 1024, static (_, v) => Ceiling(v)),
                BaseColor = Color.White * 1.7f,
            },
            new("frame") { IsPrelit = true },
        ];

    public static SceneObject Build()
    {
        var mesh = new MeshBuilder { Part = (int)Part.Wall };
        // The sweep starts at one end of the window and passes 180 degrees at u = 0.5, where the
        // wall picture has its middle. It isn't banded, since u has to run along the picture.
        mesh.Swing([(Radius, 0, 1), (Radius, WallHeight, 0)], WindowAngle, 360 - WindowAngle, isBanded: false);
        mesh.Part = (int)Part.Ceiling;
        // The outline runs inward, so its faces look down. The third numbers are the v at which
        // Ceiling paints, and the step at 8.9 m spans 0.25 to 0.3.
        mesh.Swing([
            (Radius + 0.3f, WallHeight, 0),
            (8.9f, WallHeight + 0.1f, 0.25f),
            (8.9f, WallHeight + 0.3f, 0.3f),
            (9.3f, 4.9f, 0.3f),
            (5, 5.3f, 0.65f),
            (0, 5.4f, 1),
        ]);
        mesh.Part = (int)Part.Frame;
        Window(mesh);
        mesh.Part = (int)Part.View;
        mesh.Swing(
            [(Radius, -1, 1), ViewAt(BayView.Bottom, 1), ViewAt(BayView.Top, 0), (Radius, 30, 0)],
            -BayView.HalfWidth,
            BayView.HalfWidth,
            isBanded: false
        );
        // Around the rest of the circle the default banding repeats the picture's middle column.
        mesh.Swing([(Radius, -1, 1), ViewAt(BayView.Bottom, 1), ViewAt(BayView.Top, 0)], BayView.HalfWidth, 360 - BayView.HalfWidth);

        var hall = new SceneObject("Hall");
        hall.Add(
            new MeshRenderer
            {
                Mesh = mesh.Build("showroom hall"),
                Materials = Materials,
                CastsShadow = false,
            }
        );
        return hall;
    }

    /// <summary>
    /// The height at which something 90 m away appears at this angle to an eye 1.2 m above the
    /// floor: 10 degrees gives 1.2 + 15.9 = 17.1 m.
    /// </summary>
    private static (float, float, float) ViewAt(float degrees, float v) =>
        (ViewDistance, EyeHeight + ViewDistance * MathF.Tan(degrees * Angles.ToRadians), v);

    private static void Window(MeshBuilder mesh)
    {
        mesh.Color = Color.Hex(0x1C1D26);
        mesh.Swing([(Radius, 0, 0), (Radius, 0.1f, 0), (Radius + 0.2f, 0.1f, 0)], -WindowAngle, WindowAngle);
        // Nine steps of 15 degrees make ten posts. These numbers are exact in a float, so the last
        // angle equals WindowAngle and gets a broad end post like the first. A step that isn't
        // exact could miss it. Afterwards place and colour are reset, or the view drawn next would
        // be shifted and darkened.
        for (var angle = -WindowAngle; angle <= WindowAngle; angle += BetweenPosts)
        {
            mesh.Place = RadialShapes.At(angle, Radius);
            mesh.Box(new(0, WallHeight / 2, 0), new(MathF.Abs(angle) == WindowAngle ? 0.5f : 0.07f, WallHeight, 0.16f));
        }
        (mesh.Place, mesh.Color) = (Matrix4x4.Identity, Color.White);
    }

    /// <summary>The ceiling's brightness from the wall (0) over the edge of the cove to the middle (1).</summary>
    private static Color Ceiling(float v)
    {
        var plaster = Between(v, (0, 0x16151C), (0.2f, 0x18171E), (0.25f, 0x201C20), (0.3f, 0x2A2226), (0.42f, 0x1C1A20), (1, 0x16181E));
        // The product of two ramps is a strip of light on the step, full from 0.264 to 0.272. The
        // other two terms are ring lamps, at radii of about 4.9 m and 2.3 m.
        var lamps =
            Ramp(v, 0.256f, 0.264f) * Ramp(v, 0.28f, 0.272f)
            + Ramp(MathF.Abs(v - 0.66f), 0.016f, 0.01f)
            + Ramp(MathF.Abs(v - 0.84f), 0.02f, 0.014f);
        // Min holds the blend at 1 where a lamp and its halo add up to more.
        return Color.Lerp(plaster, Color.Hex(0xFFDDB4), MathF.Min(1, lamps + 0.1f * (Bell(v - 0.66f, 0.05f) + Bell(v - 0.84f, 0.05f))));
    }
}
