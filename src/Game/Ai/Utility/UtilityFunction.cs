namespace Slipline.Game.Ai;

public sealed class UtilityFunction(IWhen when, IScore score, IApplier applier) : IUtilityFunction
{
    public int CalculateScore() => when.IsSatisfied() ? score.CalculateScore() : ScoreConstants.NoScore;

    public void Apply() => applier.Apply();
}

public sealed class SimpleScore(int score) : IScore
{
    public int CalculateScore() => score;
}

/// <summary>True when all of its conditions are, and also when it has none.</summary>
public sealed class CompositeWhen(IWhen[] whens) : IWhen
{
    public bool IsSatisfied() => Array.TrueForAll(whens, static when => when.IsSatisfied());
}

/// <summary>True when all conditions of the first list are, or all of the second. An empty list is false.</summary>
public sealed class CompositeOrWhen(IWhen[] whens, IWhen[] orWhens) : IWhen
{
    private readonly IWhen _first = AllOf(whens);
    private readonly IWhen _second = AllOf(orWhens);

    public bool IsSatisfied() => _first.IsSatisfied() || _second.IsSatisfied();

    private static IWhen AllOf(IWhen[] list) => list.Length == 0 ? new WhenNever() : new CompositeWhen(list);
}

public sealed class WhenAny : IWhen
{
    public bool IsSatisfied() => true;
}

public sealed class WhenNever : IWhen
{
    public bool IsSatisfied() => false;
}

public sealed class CompositeApplier(IApplier[] appliers) : IApplier
{
    public void Apply()
    {
        foreach (var applier in appliers)
            applier.Apply();
    }
}
