namespace Slipline.Game.Ai;

public enum UtilityAIFunctionsExecutionWay
{
    /// <summary>Only the function with the highest score is applied; of equals, the first.</summary>
    FirstSatisfiedWhen = 0,

    /// <summary>Every function whose condition holds is applied, in order.</summary>
    AllSatisfiedWhen = 1,
}

/// <summary>
/// Scores all functions first and applies the chosen ones afterwards, so an action cannot change the choice it is part
/// of.
/// </summary>
public sealed class UtilityAI(UtilityAIFunctionsExecutionWay executionWay, IUtilityFunction[] functions) : IUtilityAI
{
    private readonly List<int> _chosen = new(functions.Length);

    public IReadOnlyList<int> GetLastExecutedFunctionIndexes() => _chosen;

    public void ApplyBestAction()
    {
        switch (executionWay)
        {
            case UtilityAIFunctionsExecutionWay.AllSatisfiedWhen:
                ChooseAllSatisfied();
                break;
            case UtilityAIFunctionsExecutionWay.FirstSatisfiedWhen:
                ChooseBest();
                break;
            default:
                throw new NotImplementedException();
        }
        foreach (var index in _chosen)
            functions[index].Apply();
    }

    private void ChooseAllSatisfied()
    {
        _chosen.Clear();
        for (var i = 0; i < functions.Length; i++)
            if (functions[i].CalculateScore() != ScoreConstants.NoScore)
                _chosen.Add(i);
    }

    private void ChooseBest()
    {
        _chosen.Clear();
        var bestScore = ScoreConstants.NoScore;
        for (var i = 0; i < functions.Length; i++)
        {
            var score = functions[i].CalculateScore();
            if (score <= bestScore)
                continue;
            bestScore = score;
            _chosen.Clear();
            _chosen.Add(i);
        }
    }
}
