/*
 * Turns a time of day into the Atmosphere that lights a map. Light copies a base sky from DaySkies
 * and replaces its sun, ground light and fog, so whatever an arm does not list keeps the base
 * sky's value. A theme can change the result again, as CoastTheme does with the fog distance.
 */
using Slipline.Content.Skies;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>The time of day that a map is driven at. It decides the sky and the light.</summary>
internal enum DayTime
{
    Day,
    Evening,
    Night,
}

internal static class DayTimes
{
    /// <summary>
    /// Evening has no arm of its own but is the discard arm, so a new member of DayTime would get
    /// the evening's light until it has an arm too.
    /// </summary>
    public static Atmosphere Light(this DayTime time) =>
        time switch
        {
            DayTime.Day => DaySkies.Day with
            {
                SunDirection = DaySkies.Towards(105, 42),
                SunColor = Color.Hex(0xFFF0D8) * 1.24f,
                GroundLight = Color.Hex(0x78736A),
                ShadeSaturation = 0.5f,
                FogDistance = 7000,
            },
            DayTime.Night => DaySkies.Night with
            {
                SunDirection = DaySkies.Towards(26, 15),
                SunColor = Color.Hex(0x9CB8E4) * 0.72f,
                SkyZenith = Color.Hex(0x182A56),
                SkyHorizon = Color.Hex(0x58668C),
                GroundLight = Color.Hex(0x3A4460),
                FogDistance = 3600,
            },
            _ => DaySkies.Evening with
            {
                SunDirection = DaySkies.Towards(30, 10),
                SunColor = Color.Hex(0xFFAC62) * 1.45f,
                SkyZenith = Color.Hex(0x3A5C98),
                SkyHorizon = Color.Hex(0xE8905C),
                GroundLight = Color.Hex(0x665450),
                FogDistance = 7000,
                Darkness = 0.3f,
            },
        };
}
