namespace Slipline.Engine.Drawing;

/// <summary>
/// A small light with a halo. It lights a circle round its object, or the ground in front of it when it has a <see
/// cref="Beam"/>. Hundreds of lamps are cheap.
/// </summary>
public sealed class Lamp : Component
{
    public Color Color { get; set; } = Color.Hex(0xFFD9A0);

    /// <summary>Radius of the lit circle, in metres.</summary>
    public float Radius { get; set; } = 14;

    /// <summary>Reach of a headlight, in metres; 0 for a lamp that shines all round.</summary>
    public float Beam { get; set; }

    /// <summary>Width of the halo in metres; 0 draws none.</summary>
    public float Halo { get; set; } = 1.6f;

    /// <summary>Fades in with <see cref="Atmosphere.Darkness"/>; otherwise it shines whenever its object is active.</summary>
    public bool OnlyAtNight { get; set; } = true;

    /// <summary>Marks the headlights of the player's own car, which have a longer and sharper beam.</summary>
    public bool MovesWithViewer { get; set; }

    /// <summary>Below 1, the lamp is faded together with its car.</summary>
    public float Brightness { get; set; } = 1;

    /// <summary>Brightness at this time of day, 0 to 1.</summary>
    public float Strength(Atmosphere air) => Brightness * (OnlyAtNight ? air.Darkness : 1);

    protected override void OnEnabled() => Host.Drawing.Lamps.Add(this);

    protected override void OnDisabled() => Host.Drawing.Lamps.Remove(this);
}
