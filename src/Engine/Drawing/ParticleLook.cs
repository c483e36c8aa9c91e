namespace Slipline.Engine.Drawing;

/// <summary>What the particles of an emitter are like: smoke, dust, sparks, flames, birds. Ranges are drawn from evenly.</summary>
public sealed record ParticleLook
{
    /// <summary>Particles a second while it emits.</summary>
    public float Rate { get; init; } = 20;

    /// <summary>Particles at once when it starts to play.</summary>
    public int Burst { get; init; }

    /// <summary>Seconds for which one play emits; 0 goes on until it is stopped.</summary>
    public float Duration { get; init; }

    public (float Min, float Max) Lifetime { get; init; } = (0.8f, 1.2f);
    public (float Min, float Max) Size { get; init; } = (0.3f, 0.5f);

    /// <summary>Metres a second along the emitter's forward axis.</summary>
    public (float Min, float Max) Speed { get; init; } = (0.5f, 1);

    /// <summary>The share that a particle takes along of the speed of the body it comes from.</summary>
    public float Carried { get; init; }

    /// <summary>How far, in degrees, a particle may stray from the forward axis.</summary>
    public float Spread { get; init; } = 20;

    /// <summary>How far it strays at least: the cone is hollow.</summary>
    public float LeastSpread { get; init; }

    /// <summary>The size at the end of the life, against that at its beginning.</summary>
    public float Growth { get; init; } = 1;

    public Color StartColor { get; init; } = Color.White;
    public Color EndColor { get; init; } = Color.White.WithAlpha(0);

    /// <summary>Metres a second, each second, downward; smoke rises with less than 0.</summary>
    public float Gravity { get; init; }

    /// <summary>The share of its speed that a particle loses in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Gives light instead of taking it.</summary>
    public bool Glows { get; init; }

    /// <summary>Seconds of its own flight by which a particle is drawn out: sparks. 0 keeps it round.</summary>
    public float Streak { get; init; }

    /// <summary>How far, in degrees, a particle's picture may be turned from upright.</summary>
    public float MostTurn { get; init; } = 180;

    /// <summary>Degrees a second at which a particle may spin and flip over while it flies: shards, chips.</summary>
    public float Tumble { get; init; }

    /// <summary>The share of its speed that a particle keeps when it lands on the emitter's floor.</summary>
    public float Bounce { get; init; }

    /// <summary>Half the size of the box, by the emitter's axes, in which particles start.</summary>
    public Vector3 StartBox { get; init; }

    /// <summary>The share of its life for which a particle keeps its start colour.</summary>
    public float FadesFrom { get; init; }

    /// <summary>Hides particles in the middle of the picture, up to this share of the way to its edge.</summary>
    public float ClearCentre { get; init; }

    /// <summary>Metres from the camera within which particles are hidden, so that none fills the picture. They fade in beyond.</summary>
    public float ClearDistance { get; init; }

    /// <summary>What one particle shows. None: a soft puff.</summary>
    public Texture? Map { get; init; }

    public int MaxCount { get; init; } = 200;
}
