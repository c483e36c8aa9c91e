using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The light that a map is driven in.</summary>
internal enum DayTime { Day, Evening, Night }

internal static class DayTimes
{
    public static Atmosphere Light(this DayTime time) => time switch
    {
        DayTime.Day => DaySkies.Day with { SunDirection = DaySkies.Towards(62, 44), SunColor = Color.Hex(0xFFF1DC) * 1.4f, FogDistance = 4000 },
        DayTime.Night => DaySkies.Night with { SunDirection = DaySkies.Towards(50, 24), FogDistance = 2400 },
        _ => DaySkies.Evening with { SunDirection = DaySkies.Towards(42, 12), SunColor = Color.Hex(0xFFB070) * 1.4f, FogDistance = 2600, Darkness = 0.3f },
    };
}
