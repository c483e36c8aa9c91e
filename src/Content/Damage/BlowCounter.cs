namespace Slipline.Content.Damage;

/// <summary>Adds up the blows to one end of a car since its last repair.</summary>
/// <param name="stages">The sum from which each stage of damage begins, where 1 is the hardest blow.</param>
internal sealed class BlowCounter(params float[] stages)
{
    private float _sum;

    /// <summary>0 for an end without damage.</summary>
    public int Stage { get; private set; }

    /// <returns>Whether the blow leads to the next stage.</returns>
    public bool Add(float strength)
    {
        var before = Stage;
        _sum += strength;
        Stage = stages.Count(from => _sum >= from);
        return Stage != before;
    }

    public void Reset() => (_sum, Stage) = (0, 0);
}
