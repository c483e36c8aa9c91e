namespace Slipline.Game.Vehicle;

/// <summary>The parameters that distinguish the sounds of engines: cylinders, firing order and exhaust pipes.</summary>
public sealed record EngineCharacter
{
    public required string Name { get; init; }

    /// <summary>The exhaust bank of each cylinder, in firing order. Every cylinder fires once in two turns of the crankshaft.</summary>
    public required int[] Banks { get; init; }

    /// <summary>Volume of each bank at the listener.</summary>
    public float[] BankGains { get; init; } = [1];

    /// <summary>Milliseconds of a pulse's way through the long and the short exhaust pipe of each bank, there and back.</summary>
    public required float[] LongPipes { get; init; }
    public required float[] ShortPipes { get; init; }

    public float Reflection { get; init; } = -0.21f;

    /// <summary>Resonance frequency of the car's body, in hertz.</summary>
    public float Body { get; init; } = 120;
    public float BodyGain { get; init; } = 0.7f;

    /// <summary>Frequency in hertz and strength of the exhaust's rasp. Small speakers play little else of an engine.</summary>
    public float Throat { get; init; } = 800;
    public float Rasp { get; init; } = 0.8f;

    /// <summary>Higher values let through more high frequencies.</summary>
    public float Brightness { get; init; } = 1;

    /// <summary>Differences between the cylinders. Uneven engines rumble.</summary>
    public float Unevenness { get; init; } = 0.2f;

    /// <summary>Volume of the turbocharger's whistle and of the straight-cut gears' whine, 0 to 1.</summary>
    public float Turbo { get; init; }
    public float Whine { get; init; }

    /// <summary>Pops per second when the throttle closes at high revs.</summary>
    public float Crackle { get; init; } = 12;

    /// <summary>Four cylinders in line: small and eager.</summary>
    public static readonly EngineCharacter Four = new()
    {
        Name = "four",
        Banks = [0, 0, 0, 0],
        LongPipes = [4.6f],
        ShortPipes = [2.3f],
        Body = 130,
        BodyGain = 0.3f,
        Throat = 850,
        Rasp = 1.3f,
        Brightness = 1.1f,
        Unevenness = 0.28f,
        Crackle = 9,
    };

    /// <summary>A flat four: two cylinders on each side, with a throbbing beat.</summary>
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

    /// <summary>Five cylinders and a turbocharger: an uneven warble and a whistle.</summary>
    public static readonly EngineCharacter Five = new()
    {
        Name = "five",
        Banks = [0, 1, 0, 1, 0],
        BankGains = [1, 0.85f],
        LongPipes = [7.4f, 8.0f],
        ShortPipes = [2.4f, 2.6f],
        Body = 110,
        BodyGain = 0.5f,
        Throat = 620,
        Brightness = 0.9f,
        Turbo = 0.8f,
    };

    /// <summary>Six cylinders in line: smooth.</summary>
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

    /// <summary>A V8 with a crossplane crankshaft: deep, with an uneven beat.</summary>
    public static readonly EngineCharacter EightCrossed = new()
    {
        Name = "eight",
        Banks = [0, 1, 1, 0, 1, 0, 0, 1],
        BankGains = [1, 0.45f],
        LongPipes = [9.7f, 12.9f],
        ShortPipes = [2.9f, 3.3f],
        Body = 90,
        BodyGain = 0.6f,
        Throat = 800,
        Rasp = 0.7f,
        Brightness = 0.85f,
        Unevenness = 0.25f,
        Crackle = 16,
    };

    /// <summary>A ten-cylinder racing engine: high and loud.</summary>
    public static readonly EngineCharacter Ten = new()
    {
        Name = "ten",
        Banks = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1],
        BankGains = [1, 0.55f],
        LongPipes = [5.6f, 6.1f],
        ShortPipes = [1.3f, 1.45f],
        Body = 165,
        BodyGain = 0.4f,
        Throat = 1400,
        Rasp = 0.6f,
        Brightness = 1.3f,
        Unevenness = 0.16f,
        Whine = 0.4f,
        Crackle = 22,
    };

    /// <summary>Three cylinders and a turbocharger: rough, with many pops.</summary>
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

    /// <summary>Twelve cylinders: an even, high howl, and whining gears.</summary>
    public static readonly EngineCharacter Twelve = new()
    {
        Name = "twelve",
        Banks = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1, 0, 1],
        BankGains = [1, 0.5f],
        LongPipes = [4.9f, 5.3f],
        ShortPipes = [1.1f, 1.2f],
        Body = 190,
        BodyGain = 0.25f,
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
