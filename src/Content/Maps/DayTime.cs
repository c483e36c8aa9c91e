using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The light that a map is driven in.</summary>
internal enum DayTime { Day, Evening, Night }

internal static class DayTimes
{
    public static Atmosphere Light(this DayTime time) => time switch
    {
        DayTime.Day => new()
        {
            SunDirection = Vector3.Normalize(new Vector3(0.62f, 0.62f, 0.3f)),
            SunColor = Color.Hex(0xFFF1DC) * 1.25f,
            SkyZenith = Color.Hex(0x3F7CC8),
            SkyHorizon = Color.Hex(0xC4DCEB),
            GroundLight = Color.Hex(0x6E6A5C),
            FogDistance = 4200,
        },
        DayTime.Night => new()
        {
            SunDirection = Vector3.Normalize(new Vector3(0.6f, 0.42f, 0.62f)),
            SunColor = Color.Hex(0x8FA8D8) * 0.5f,
            SkyZenith = Color.Hex(0x0D1830),
            SkyHorizon = Color.Hex(0x2E4268),
            GroundLight = Color.Hex(0x141A28),
            FogDistance = 2600,
            Darkness = 1,
        },
        _ => new()
        {
            SunDirection = Vector3.Normalize(new Vector3(0.62f, 0.2f, 0.68f)),
            SunColor = Color.Hex(0xFFB070) * 1.3f,
            SkyZenith = Color.Hex(0x4A6CA8),
            SkyHorizon = Color.Hex(0xF6AE7C),
            GroundLight = Color.Hex(0x5C4A48),
            FogDistance = 2600,
            Darkness = 0.35f,
        },
    };
}
