namespace Slipline.Game.Ai;

/// <summary>Decides once a frame which of its functions to apply.</summary>
public interface IUtilityAI
{
    /// <summary>Indexes of the functions that the last decision applied. The next decision rewrites the list.</summary>
    IReadOnlyList<int> GetLastExecutedFunctionIndexes();

    void ApplyBestAction();
}

public interface IUtilityFunction
{
    /// <summary><see cref="ScoreConstants.NoScore"/> while its condition does not hold.</summary>
    int CalculateScore();

    void Apply();
}

public interface IScore
{
    int CalculateScore();
}

/// <summary>A condition without side effects.</summary>
public interface IWhen
{
    bool IsSatisfied();
}

public interface IApplier
{
    void Apply();
}

public static class ScoreConstants
{
    public const int NoScore = 0;
}
