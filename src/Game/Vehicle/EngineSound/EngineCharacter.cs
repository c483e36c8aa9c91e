namespace Slipline.Game.Vehicle;

/// <summary>What makes one engine sound unlike another: how it is built, and the pipes it breathes through.</summary>
public sealed record EngineCharacter
{
    public required string Name { get; init; }

    /// <summary>The exhaust bank of each cylinder, in the order in which they fire. All fire once in two turns.</summary>
    public required int[] Banks { get; init; }

    /// <summary>How much of each bank the ear gets.</summary>
    public float[] BankGains { get; init; } = [1];

    /// <summary>Milliseconds that a pulse takes through the long and the short exhaust pipe of each bank, there and back.</summary>
    public required float[] LongPipes { get; init; }
    public required float[] ShortPipes { get; init; }

    public float Reflection { get; init; } = -0.42f;

    /// <summary>Hertz at which the car's body hums along.</summary>
    public float Body { get; init; } = 120;
    public float BodyGain { get; init; } = 0.7f;

    /// <summary>Hertz around which the exhaust rasps, and how much. It is all that small loudspeakers play of an engine.</summary>
    public float Throat { get; init; } = 800;
    public float Rasp { get; init; } = 0.8f;

    /// <summary>More lets through more of the high tones.</summary>
    public float Brightness { get; init; } = 1;

    /// <summary>How much cylinders differ from each other: uneven engines rumble.</summary>
    public float Unevenness { get; init; } = 0.2f;

    /// <summary>0 to 1: the whistle of a turbocharger, and the whine of straight-cut gears.</summary>
    public float Turbo { get; init; }
    public float Whine { get; init; }

    /// <summary>Pops in a second when the throttle closes at high revs.</summary>
    public float Crackle { get; init; } = 12;

    /// <summary>Small and eager.</summary>
    public static readonly EngineCharacter Four = new()
    {
        Name = "four",
        Banks = [0, 0, 0, 0],
        LongPipes = [7.1f],
        ShortPipes = [2.3f],
        Body = 130,
        BodyGain = 0.3f,
        Throat = 850,
        Rasp = 1.3f,
        Brightness = 1.1f,
        Unevenness = 0.28f,
        Crackle = 9,
    };

    /// <summary>Two cylinders to each side, which throb against each other.</summary>
    public static readonly EngineCharacter FourFlat = new()
    {
        Name = "flat-four",
        Banks = [0, 0, 1, 1],
        BankGains = [1, 0.7f],
        LongPipes = [6.2f, 7.7f],
        ShortPipes = [1.6f, 2.1f],
        Body = 150,
        BodyGain = 0.35f,
        Throat = 1000,
        Rasp = 1.3f,
        Brightness = 1.2f,
        Crackle = 15,
    };

    /// <summary>An odd number of cylinders warbles; a turbocharger whistles along.</summary>
    public static readonly EngineCharacter Five = new()
    {
        Name = "five",
        Banks = [0, 1, 0, 1, 0],
        BankGains = [1, 0.85f],
        LongPipes = [8.8f, 9.4f],
        ShortPipes = [2.4f, 2.6f],
        Body = 110,
        BodyGain = 0.5f,
        Throat = 620,
        Brightness = 0.9f,
        Turbo = 0.8f,
    };

    /// <summary>Smooth and singing.</summary>
    public static readonly EngineCharacter Six = new()
    {
        Name = "six",
        Banks = [0, 1, 0, 1, 0, 1],
        BankGains = [1, 0.82f],
        LongPipes = [8.3f, 8.9f],
        ShortPipes = [1.7f, 1.9f],
        Body = 120,
        BodyGain = 0.5f,
        Throat = 900,
        Brightness = 1.05f,
        Unevenness = 0.16f,
        Whine = 0.15f,
    };

    /// <summary>Deep, with the uneven beat of its crossed crankshaft.</summary>
    public static readonly EngineCharacter EightCrossed = new()
    {
        Name = "eight",
        Banks = [0, 1, 1, 0, 1, 0, 0, 1],
        BankGains = [1, 0.75f],
        LongPipes = [9.7f, 11.1f],
        ShortPipes = [2.9f, 3.3f],
        Reflection = -0.38f,
        Body = 85,
        BodyGain = 0.9f,
        Throat = 480,
        Rasp = 0.45f,
        Brightness = 0.85f,
        Unevenness = 0.12f,
        Crackle = 16,
    };

    /// <summary>A racing engine that screams.</summary>
    public static readonly EngineCharacter Ten = new()
    {
        Name = "ten",
        Banks = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1],
        BankGains = [1, 0.55f],
        LongPipes = [5.6f, 6.1f],
        ShortPipes = [1.3f, 1.45f],
        Body = 165,
        Throat = 1400,
        Rasp = 0.6f,
        Brightness = 1.3f,
        Unevenness = 0.16f,
        Whine = 0.4f,
        Crackle = 22,
    };

    /// <summary>Three cylinders and a turbocharger: a gruff thrum that pops a lot.</summary>
    public static readonly EngineCharacter Three = new()
    {
        Name = "three",
        Banks = [0, 0, 0],
        LongPipes = [6.4f],
        ShortPipes = [2.0f],
        Body = 140,
        BodyGain = 0.3f,
        Throat = 760,
        Rasp = 1.5f,
        Brightness = 1.15f,
        Unevenness = 0.3f,
        Turbo = 0.6f,
        Crackle = 18,
    };

    /// <summary>An even, high howl over the whine of its gears.</summary>
    public static readonly EngineCharacter Twelve = new()
    {
        Name = "twelve",
        Banks = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1, 0, 1],
        BankGains = [1, 0.42f],
        LongPipes = [4.9f, 5.3f],
        ShortPipes = [1.1f, 1.2f],
        Body = 190,
        Throat = 1700,
        Rasp = 0.5f,
        Brightness = 1.35f,
        Unevenness = 0.2f,
        Turbo = 0.3f,
        Whine = 0.55f,
        Crackle = 14,
    };

    public static readonly EngineCharacter[] All = [Three, Four, FourFlat, Five, Six, EightCrossed, Ten, Twelve];
}
