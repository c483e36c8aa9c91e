using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The headlight beam of the player's car. It is computed per pixel, because the lamp map would blur its edges.</summary>
internal static class Headlight
{
    /// <summary>Metres; the beams of tail lamps are shorter.</summary>
    public const float MinBeam = 10;

    private const float Strength = 9;

    /// <summary>Against a sky that is still bright a beam hardly shows, and the lamp map does for it.</summary>
    public static bool ShowsIn(Atmosphere air) => air.Darkness > 0.5f;

    public static bool Includes(Lamp lamp, Atmosphere air) => ShowsIn(air) && lamp.MovesWithViewer && lamp.Beam >= MinBeam;

    /// <summary>Joins the car's lamps into one beam.</summary>
    public static void Place(DrawingWorld world, ref FrameData frame)
    {
        var places = Vector3.Zero;
        var count = 0;
        foreach (var lamp in world.Lamps)
        {
            if (!Includes(lamp, world.Atmosphere))
                continue;
            places += lamp.Transform.Position;
            count++;
            frame.BeamPosition = new(places / count, 0);
            frame.BeamForward = new(lamp.Transform.Forward, 0);
            frame.BeamRight = new(lamp.Transform.Right, 0);
            frame.BeamColor = new(lamp.Color.ToLight() * (lamp.Strength(world.Atmosphere) * Strength), 0);
        }
    }
}
