using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The light that a map is driven in.</summary>
internal enum DayTime { Day, Evening, Night }

internal static class DayTimes
{
    public static Atmosphere Light(this DayTime time) => time switch
    {
        DayTime.Day => DaySkies.Day with { SunDirection = DaySkies.Towards(105, 42), SunColor = Color.Hex(0xFFF0D8) * 1.28f, FogDistance = 9000 },
        DayTime.Night => DaySkies.Night with { SunDirection = DaySkies.Towards(42, 20), SunColor = Color.Hex(0x86A4E0) * 0.56f, FogDistance = 3600 },
        _ => DaySkies.Evening with
        {
            SunDirection = DaySkies.Towards(42, 12), SunColor = Color.Hex(0xFFAC62) * 1.45f, SkyZenith = Color.Hex(0x3A5C98), SkyHorizon = Color.Hex(0xE8905C),
            FogDistance = 8000, Darkness = 0.3f,
        },
    };
}
