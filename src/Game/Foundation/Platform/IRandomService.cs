/*
 * Serves rule decisions from the one shared source RandomSource.Rules, so each call also shifts
 * what later callers draw.
 */
namespace Slipline.Game.Foundation;

/// <summary>Random numbers for the game's rules, repeatable by a seed.</summary>
public interface IRandomService
{
    /// <summary>Both limits are included.</summary>
    float Range(float inclusiveMin, float inclusiveMax);
    int Range(int inclusiveMin, int exclusiveMax);
    bool RandomBool();
    bool IsTrueWithProbability01(float probability01);
}

public sealed class PlatformRandomService : IRandomService
{
    public float Range(float inclusiveMin, float inclusiveMax) => RandomSource.Rules.Range(inclusiveMin, inclusiveMax);

    public int Range(int inclusiveMin, int exclusiveMax) => RandomSource.Rules.Range(inclusiveMin, exclusiveMax);

    /// <summary>
    /// Integer literals choose the int overload: 0 to 99, of which 50 values count as true.
    /// </summary>
    public bool RandomBool() => Range(0, 100) < 50;

    /// <summary>
    /// The f suffixes select the float overload; a probability of 1 always succeeds.
    /// </summary>
    public bool IsTrueWithProbability01(float probability01) => Range(0f, 1f) <= probability01;
}
