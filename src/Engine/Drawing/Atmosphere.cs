namespace Slipline.Engine.Drawing;

/// <summary>Sun, sky and haze of a place at one time of day.</summary>
public sealed record Atmosphere
{
    /// <summary>From the ground to the sun (or to the moon).</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new Vector3(-0.55f, 0.3f, 0.75f));
    public Color SunColor { get; init; } = Color.Hex(0xFFC48A) * 1.4f;
    public Color SkyZenith { get; init; } = Color.Hex(0x4F78B8);
    public Color SkyHorizon { get; init; } = Color.Hex(0xF6B483);

    /// <summary>What the ground throws back at things from below.</summary>
    public Color GroundLight { get; init; } = Color.Hex(0x6A5548);

    /// <summary>Metres at which a thing is about two thirds hidden by haze.</summary>
    public float FogDistance { get; init; } = 1400;

    /// <summary>0 a clear sky, 1 a closed cover.</summary>
    public float Clouds { get; init; } = 0.5f;

    /// <summary>0 by day, 1 at night: lamps and windows light up with it, and stars come out.</summary>
    public float Darkness { get; init; }

    /// <summary>A room with soft lights above instead of a sky: the garage.</summary>
    public bool IsStudio { get; init; }

    /// <summary>The height of a floor that mirrors. It shows in the materials that have <see cref="Material.Mirrors"/>.</summary>
    public float? MirrorHeight { get; init; }
}
