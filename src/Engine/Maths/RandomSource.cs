namespace Slipline.Engine.Maths;

/// <summary>
/// A random number generator that repeats exactly for the same seed, on every machine. The rules of a race use <see
/// cref="Rules"/>, graphics and sounds use <see cref="Looks"/>, so that frame rate and quality level never change a race.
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

    /// <summary>Restarts the sequence that belongs to a seed.</summary>
    public void Seed(ulong seed)
    {
        _state = Increment + seed;
        NextBits();
    }

    /// <summary>A number from 0 to 1, both included.</summary>
    public float Value() => (NextBits() >> 8) / (float)0xFFFFFF;

    /// <summary>A number between two ends, both included.</summary>
    public float Range(float min, float max) => min + (max - min) * Value();

    /// <summary>A whole number from the first, included, to the second, excluded. If both are equal, the first.</summary>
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
        // A permuted congruential generator: small, fast, and statistically sound.
        var old = _state;
        _state = old * Multiplier + Increment;
        return uint.RotateRight((uint)((old >> 18 ^ old) >> 27), (int)(old >> 59));
    }
}
