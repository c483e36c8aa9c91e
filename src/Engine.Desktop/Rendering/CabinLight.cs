using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Describes the cabin that the viewer sits in to the shader of its surfaces.</summary>
internal static class CabinLight
{
    /// <summary>The sun stands at least this high, as the sine of its elevation, or its rays would never reach the roof's height.</summary>
    private const float MinSunHeight = 0.08f;

    /// <summary>How brightly the instruments light the cabin by night.</summary>
    private const float ByNight = 0.3f;

    /// <summary>How brightly they do by day.</summary>
    private const float ByDay = 0.03f;

    public static void Place(Cabin cabin, DrawingWorld world, bool hasShadows, ref FrameData frame)
    {
        var transform = cabin.Transform;
        var (origin, right, up, forward) = (transform.Position, transform.Right, transform.Up, transform.Forward);
        frame.CabinRight = new(right, -Vector3.Dot(right, origin));
        frame.CabinUp = new(up, -Vector3.Dot(up, origin));
        frame.CabinForward = new(forward, -Vector3.Dot(forward, origin));
        var sun = new Vector3(Vector3.Dot(right, frame.Sun), Vector3.Dot(up, frame.Sun), Vector3.Dot(forward, frame.Sun));
        sun.Y = MathF.Max(sun.Y, MinSunHeight);
        frame.CabinSun = new(sun.X / sun.Y, sun.Z / sun.Y, hasShadows ? 1 : 0, 1);
        frame.CabinRoof = new(cabin.Middle, cabin.HalfWidth, cabin.Header.Y, cabin.Header.Z);
        var (foot, top) = cabin.Pillar;
        frame.RightPillar = Shade(foot, top, sun);
        frame.LeftPillar = Shade(OnTheLeft(foot), OnTheLeft(top), sun);
        frame.DialPosition = new(
            origin + right * cabin.Instruments.X + up * cabin.Instruments.Y + forward * cabin.Instruments.Z,
            cabin.RoofLength
        );
        frame.DialLight = new(cabin.InstrumentLight.ToLight() * float.Lerp(ByDay, ByNight, world.Atmosphere.Darkness), 0);

        Vector3 OnTheLeft(Vector3 place) => place with { X = 2 * cabin.Middle - place.X };
    }

    /// <summary>The plane in which a pillar's shadow lies.</summary>
    private static Vector4 Shade(Vector3 foot, Vector3 top, Vector3 sun)
    {
        // From behind, the sun shines on a pillar that shades nothing inside.
        if (sun.Z <= 0)
            return new(0, 0, 0, 1);
        var across = Vector3.Normalize(Vector3.Cross(top - foot, sun));
        return new(across, -Vector3.Dot(across, foot));
    }
}
