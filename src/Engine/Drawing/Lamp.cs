namespace Slipline.Engine.Drawing;

/// <summary>
/// A small light: throws a soft pool on the ground and on what stands there, and shows a halo. Hundreds cost little. It
/// lights a circle around its object, or the ground before it when it has a <see cref="Beam"/>.
/// </summary>
public sealed class Lamp : Component
{
    public Color Color { get; set; } = Color.Hex(0xFFD9A0);

    /// <summary>The radius of the pool, in metres.</summary>
    public float Radius { get; set; } = 14;

    /// <summary>How far a headlight reaches forward, in metres; 0 for a lamp that shines all round.</summary>
    public float Beam { get; set; }

    /// <summary>The width of the halo in metres; 0 shows none.</summary>
    public float Halo { get; set; } = 1.6f;

    /// <summary>Shines only as far as it is dark; otherwise whenever its object is active.</summary>
    public bool OnlyAtNight { get; set; } = true;

    /// <summary>Belongs to the player's own car, whose head lamps throw a longer and sharper beam than others.</summary>
    public bool MovesWithViewer { get; set; }

    /// <summary>How brightly it shines at this time of day, 0 to 1.</summary>
    public float Strength(Atmosphere air) => OnlyAtNight ? air.Darkness : 1;

    protected override void OnEnabled() => Host.Drawing.Lamps.Add(this);

    protected override void OnDisabled() => Host.Drawing.Lamps.Remove(this);
}
