namespace Slipline.Engine.Maths;

/// <summary>
/// Random numbers that a seed repeats exactly, on every machine. The rules of a race draw from <see cref="Rules"/>,
/// pictures and sounds from <see cref="Looks"/>: so the frame rate and the quality level never change a race.
/// </summary>
public sealed class RandomSource
{
    private const ulong Multiplier = 6364136223846793005;
    private const ulong Increment = 1442695040888963407;

    private static readonly PerGame<RandomSource> RulesOfGame = new(static () => new());
    private static readonly PerGame<RandomSource> LooksOfGame = new(static () => new());

    private ulong _state;

    public RandomSource(ulong seed) => Seed(seed);

    public RandomSource()
        : this((ulong)Random.Shared.NextInt64()) { }

    public static RandomSource Rules => RulesOfGame.Value;
    public static RandomSource Looks => LooksOfGame.Value;

    /// <summary>Begins the series of numbers that belongs to the seed.</summary>
    public void Seed(ulong seed)
    {
        _state = Increment + seed;
        NextBits();
    }

    /// <summary>0 to 1, both ends reachable.</summary>
    public float Value() => (NextBits() >> 8) / (float)0xFFFFFF;

    /// <summary>From one end to the other, both reachable.</summary>
    public float Range(float min, float max) => min + (max - min) * Value();

    /// <summary>A whole number from the first up to, but without, the second; the first where both are equal.</summary>
    public int Range(int min, int max)
    {
        if (min == max)
            return min;
        var span = (ulong)Math.Abs((long)max - min);
        var steps = (int)(NextBits() * span >> 32);
        return max > min ? min + steps : min - steps;
    }

    private uint NextBits()
    {
        // A permuted congruential generator: small, quick, and its numbers stand the usual tests.
        var old = _state;
        _state = old * Multiplier + Increment;
        return uint.RotateRight((uint)((old >> 18 ^ old) >> 27), (int)(old >> 59));
    }
}
