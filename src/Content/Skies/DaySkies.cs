using Slipline.Engine.Drawing;

namespace Slipline.Content.Skies;

/// <summary>The atmospheres of the times of day, and of the garage. Maps adjust them by "with".</summary>
public static class DaySkies
{
    /// <summary>A low sun to the left ahead, warm haze, long shadows.</summary>
    public static Atmosphere Evening { get; } =
        new()
        {
            SunDirection = Towards(-36, 17),
            SunColor = Color.Hex(0xFFBE7C) * 1.4f,
            SkyZenith = Color.Hex(0x47699F),
            SkyHorizon = Color.Hex(0xE8A87C),
            GroundLight = Color.Hex(0x54433F),
            FogDistance = 1700,
            Clouds = 0.55f,
        };

    /// <summary>A clear late morning.</summary>
    public static Atmosphere Day { get; } =
        new()
        {
            SunDirection = Towards(-60, 48),
            SunColor = Color.Hex(0xFFF0D8) * 1.3f,
            SkyZenith = Color.Hex(0x3D73BE),
            SkyHorizon = Color.Hex(0xAFC8DC),
            GroundLight = Color.Hex(0x5E5F5C),
            FogDistance = 2800,
            Clouds = 0.6f,
        };

    /// <summary>Moonlight. Most light comes from lamps.</summary>
    public static Atmosphere Night { get; } =
        new()
        {
            SunDirection = Towards(30, 38),
            SunColor = Color.Hex(0x7F9CD6) * 0.42f,
            SkyZenith = Color.Hex(0x0E1830),
            SkyHorizon = Color.Hex(0x2C3657),
            GroundLight = Color.Hex(0x161A26),
            FogDistance = 1500,
            Clouds = 0.5f,
            Darkness = 1,
        };

    /// <summary>The garage: ring lamps above a reflecting floor.</summary>
    public static Atmosphere Garage { get; } =
        new()
        {
            SunDirection = Towards(-170, 46),
            SunColor = Color.Hex(0xFFF6EA) * 0.95f,
            SkyZenith = Color.Hex(0x8A8E9C),
            SkyHorizon = Color.Hex(0x8A8490),
            GroundLight = Color.Hex(0x58585E),
            IsStudio = true,
            MirrorHeight = 0,
        };

    /// <summary>
    /// The direction to a sun at a yaw (0 is straight along the road's start, right is positive) and a height, in degrees.
    /// </summary>
    public static Vector3 Towards(float yaw, float height) => Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(-height, yaw, 0));
}
