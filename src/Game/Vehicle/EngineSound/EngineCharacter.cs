namespace Slipline.Game.Vehicle.EngineSound;

/// <summary>What makes one engine sound unlike another: how it is built, and the pipes it breathes through.</summary>
public sealed record EngineCharacter
{
    public required string Name { get; init; }

    /// <summary>The exhaust bank of each cylinder, in the order in which they fire. They fire evenly over two turns.</summary>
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

    /// <summary>More lets through more of the high tones.</summary>
    public float Brightness { get; init; } = 1;

    /// <summary>How much cylinders differ from each other: uneven engines rumble.</summary>
    public float Unevenness { get; init; } = 0.07f;

    /// <summary>0 to 1: the whistle of a turbocharger, and the whine of straight-cut gears.</summary>
    public float Turbo { get; init; }
    public float Whine { get; init; }

    /// <summary>Pops when the throttle closes at high revs.</summary>
    public float Crackle { get; init; } = 0.22f;

    /// <summary>A quick engine that lives from its revs.</summary>
    public static readonly EngineCharacter Four = new()
    {
        Name = "four", Banks = [0, 0, 0, 0], LongPipes = [7.1f], ShortPipes = [2.3f], Body = 140, Brightness = 1.1f, Turbo = 0.5f,
    };

    /// <summary>Smooth and singing.</summary>
    public static readonly EngineCharacter Six = new()
    {
        Name = "six", Banks = [0, 1, 0, 1, 0, 1], BankGains = [1, 0.82f], LongPipes = [8.3f, 8.9f], ShortPipes = [1.7f, 1.9f],
        Body = 120, Brightness = 1.05f, Unevenness = 0.05f, Whine = 0.15f,
    };

    /// <summary>Deep, with the uneven beat of its crossed crankshaft.</summary>
    public static readonly EngineCharacter EightCrossed = new()
    {
        Name = "eight", Banks = [0, 1, 1, 0, 1, 0, 0, 1], BankGains = [1, 0.75f], LongPipes = [9.7f, 11.1f], ShortPipes = [2.9f, 3.3f],
        Reflection = -0.38f, Body = 85, BodyGain = 0.9f, Brightness = 0.85f, Crackle = 0.3f,
    };

    /// <summary>A racing engine that screams.</summary>
    public static readonly EngineCharacter Ten = new()
    {
        Name = "ten", Banks = [0, 1, 0, 1, 0, 1, 0, 1, 0, 1], BankGains = [1, 0.7f], LongPipes = [5.6f, 6.1f], ShortPipes = [1.3f, 1.45f],
        Body = 165, Brightness = 1.3f, Unevenness = 0.06f, Whine = 0.4f, Crackle = 0.35f,
    };

    public static readonly EngineCharacter[] All = [Four, Six, EightCrossed, Ten];
}
