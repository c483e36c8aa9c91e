namespace Slipline.Game.Ai;

/// <summary>The mind of an opponent.</summary>
public interface IUtilityAI
{
    /// <summary>Places in the configuration of what was done last. The next decision rewrites the list.</summary>
    IReadOnlyList<int> GetLastExecutedFunctionIndexes();

    void ApplyBestAction();
}
