namespace Slipline.Engine.Drawing;

/// <summary>Sun, sky and haze of a map at one time of day.</summary>
public sealed record Atmosphere
{
    /// <summary>From the ground to the sun (or to the moon).</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new Vector3(-0.55f, 0.3f, 0.75f));
    public Color SunColor { get; init; } = Color.Hex(0xFFC48A) * 1.4f;
    public Color SkyZenith { get; init; } = Color.Hex(0x4F78B8);
    public Color SkyHorizon { get; init; } = Color.Hex(0xF6B483);

    /// <summary>Light that the ground reflects onto the undersides of objects.</summary>
    public Color GroundLight { get; init; } = Color.Hex(0x6A5548);

    /// <summary>How much of the sky's colour its light keeps in the shade: 0 is grey.</summary>
    public float ShadeSaturation { get; init; } = 1;

    /// <summary>Distance in metres at which haze hides about two thirds of an object.</summary>
    public float FogDistance { get; init; } = 1400;

    /// <summary>0 is a clear sky, 1 a closed cloud cover.</summary>
    public float Clouds { get; init; } = 0.5f;

    /// <summary>0 by day, 1 at night. Lamps, lit windows and stars fade in with it.</summary>
    public float Darkness { get; init; }

    /// <summary>Lamps outshine the moon, so that its shadows hardly show. A software renderer leaves them out.</summary>
    public bool HasFaintShadows { get; init; }

    /// <summary>Replaces the sky with a hall under soft lights, for the garage.</summary>
    public bool IsStudio { get; init; }

    /// <summary>Height of a mirroring floor. Materials with <see cref="Material.Mirrors"/> show it.</summary>
    public float? MirrorHeight { get; init; }
}
