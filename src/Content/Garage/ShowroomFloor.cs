/*
 * Makes the hall's floor and the marks on its turntable. The floor is a flat disc whose texture is
 * a single column of pixels, coloured by distance from the middle, so rings cost no geometry.
 * Under it lies a box collider 1 m thick, centred half a metre down so that its top is at height
 * 0. The marks are a separate renderer, for the caller to put on the object that turns.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using static Slipline.Content.Painting.Pictures;
using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Garage;

/// <summary>A polished floor with a pool of light on the turntable, and a shining ring around that.</summary>
public static class ShowroomFloor
{
    private const float TableRadius = 2.95f;
    private const float Radius = ShowroomHall.Radius;

    public static SceneObject Build()
    {
        var mesh = new MeshBuilder();
        mesh.Swing([(0, 0, 0), (Radius, 0, 1)]);
        var floor = new SceneObject("Floor");
        // v runs from the middle to the wall, so a row covers about 5 mm, and the table's edge at
        // 2.95 m lies at v = 0.28.
        var bands = Paint("floor", 1, 2048, static (_, v) => At(v * Radius));
        Material polish = new("floor")
        {
            BaseMap = bands,
            BaseColor = Color.White * 1.3f,
            Smoothness = 1,
            Mirrors = true,
        };
        floor.Add(
            new MeshRenderer
            {
                Mesh = mesh.Build("showroom floor"),
                Materials = [polish],
                CastsShadow = false,
            }
        );
        // The collider carries the car's suspension.
        floor.Add(new BoxCollider { Size = new(2 * Radius, 1, 2 * Radius), Center = new(0, -0.5f, 0) });
        return floor;
    }

    /// <summary>Marks like those of a clock, which show that the table turns.</summary>
    public static MeshRenderer BuildMarks()
    {
        const int Count = 48;
        var mesh = new MeshBuilder();
        for (var i = 0; i < Count; i++)
        {
            // The marks stand 7.5 degrees apart, and every fourth is long, which makes twelve long
            // ones.
            var length = i % 4 == 0 ? 0.3f : 0.14f;
            mesh.Place = RadialShapes.At(360f * i / Count, TableRadius - 0.06f);
            // The mark runs from its place toward the middle, and lies 4 mm above the floor so
            // that the two surfaces don't flicker through each other.
            mesh.Face(new(-0.04f, 0.004f, -length), new(-0.04f, 0.004f, 0), new(0.04f, 0.004f, 0), new(0.04f, 0.004f, -length));
        }
        var line = Paint(
            "table mark",
            16,
            16,
            static (u, v) => Color.White.WithAlpha(Bell(v - 0.5f, 0.16f) * Ramp(MathF.Abs(u - 0.5f), 0.5f, 0.3f))
        );
        Material mark = new("table mark")
        {
            BaseMap = line,
            BaseColor = Color.Hex(0x5A5C64),
            Surface = Surface.Glow,
        };
        return new()
        {
            Mesh = mesh.Build("table marks"),
            Materials = [mark],
            CastsShadow = false,
        };
    }

    /// <summary>The floor's colour at a distance from the middle, in metres. Alpha is the smoothness.</summary>
    private static Color At(float r)
    {
        var color = Between(
            r,
            (0, 0x3C3D42),
            (1.9f, 0x34353B),
            (TableRadius, 0x26272E),
            (TableRadius + 0.01f, 0x1E1F26),
            (5, 0x181A21),
            (Radius, 0x14151C)
        );
        // The ring's centre line is at 3.01 m, 6 cm outside the table.
        var fromRing = MathF.Abs(r - TableRadius - 0.06f);
        // The groove is full within 5 cm of that line and ends at 6 cm, just at the table's edge.
        var groove = Ramp(fromRing, 0.06f, 0.05f);
        color = Color.Lerp(color, Color.Hex(0x101116), MathF.Max(groove, 0.6f * (Bell(r - 5.2f, 0.014f) + Bell(r - 7.8f, 0.02f))));
        // Laid after the groove, so that the bright line, 2 cm wide at full strength, shows on the
        // dark.
        color = Color.Lerp(color, Color.Hex(0xD9FF00), MathF.Max(Ramp(fromRing, 0.02f, 0.01f), 0.06f * Bell(fromRing, 0.25f)));
        // The groove's smoothness falls to 0.3; elsewhere it is 1.
        return color.WithAlpha(1 - groove * 0.7f);
    }
}
