namespace Slipline.Engine.Drawing;

/// <summary>The properties of an emitter's particles, such as smoke, dust, sparks or flames. Ranges are sampled evenly.</summary>
public sealed record ParticleLook
{
    /// <summary>Particles per second while emitting.</summary>
    public float Rate { get; init; } = 20;

    /// <summary>Particles emitted at once at the start.</summary>
    public int Burst { get; init; }

    /// <summary>Seconds for which one play emits; 0 emits until stopped.</summary>
    public float Duration { get; init; }

    public (float Min, float Max) Lifetime { get; init; } = (0.8f, 1.2f);
    public (float Min, float Max) Size { get; init; } = (0.3f, 0.5f);

    /// <summary>Metres per second along the emitter's forward axis.</summary>
    public (float Min, float Max) Speed { get; init; } = (0.5f, 1);

    /// <summary>Share of the carrying body's velocity that a particle inherits.</summary>
    public float Carried { get; init; }

    /// <summary>Largest angle from the forward axis, in degrees.</summary>
    public float Spread { get; init; } = 20;

    /// <summary>Smallest angle from the forward axis, in degrees: above 0 the cone is hollow.</summary>
    public float MinSpread { get; init; }

    /// <summary>Size at the end of the life, as a factor of the size at its beginning.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>Raises a particle by this share of its radius, so that the ground does not cut it off as it grows.</summary>
    public float Lift { get; init; }

    public Color StartColor { get; init; } = Color.White;
    public Color EndColor { get; init; } = Color.White.WithAlpha(0);

    /// <summary>Downward acceleration in m/s²; negative values let smoke rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Share of its speed, relative to the wind, that a particle loses per second.</summary>
    public float Drag { get; init; }

    /// <summary>Velocity of the air in m/s.</summary>
    public Vector3 Wind { get; init; }

    /// <summary>Additive blending, for particles that emit light.</summary>
    public bool Glows { get; init; }

    /// <summary>Share of what lies behind it that a glowing particle hides, as flames do. 0: it only adds its light.</summary>
    public float Cover { get; init; }

    /// <summary>
    /// Stretches the largest particles along their flight by this many seconds of motion, as for sparks, and smaller ones less. 0 keeps
    /// them round.
    /// </summary>
    public float Streak { get; init; }

    /// <summary>Largest random rotation of a particle from upright, in degrees.</summary>
    public float MaxTurn { get; init; } = 180;

    /// <summary>Largest spin and flip rate of a particle, in degrees per second, as for shards.</summary>
    public float Tumble { get; init; }

    /// <summary>
    /// How many times brighter a tumbling piece flashes for a moment when it mirrors the light, as glass does. 0: it never does.
    /// </summary>
    public float Glint { get; init; }

    /// <summary>Share of its speed that a particle keeps when it bounces on the emitter's floor.</summary>
    public float Bounce { get; init; }

    /// <summary>Half the size of the box in which particles start, along the emitter's axes.</summary>
    public Vector3 StartBox { get; init; }

    /// <summary>Share of its life for which a particle keeps its start colour.</summary>
    public float FadesFrom { get; init; }

    /// <summary>
    /// Distance from the camera, in metres, within which particles are hidden, so that none fills the screen. They fade in
    /// beyond.
    /// </summary>
    public float ClearDistance { get; init; }

    /// <summary>Metres by which particles are drawn nearer to the camera, so that what stands among them does not cut them off.</summary>
    public float Nearer { get; init; }

    /// <summary>Texture of one particle. Null: a soft puff.</summary>
    public Texture? Map { get; init; }

    /// <summary>Number of pictures side by side in the texture. Each particle shows one of them.</summary>
    public int Pictures { get; init; } = 1;

    public int MaxCount { get; init; } = 200;
}
