namespace Slipline.Game.Race;

/// <summary>The outcome of a race that pays a reward.</summary>
public enum GrantRewardCondition
{
    GameWin = 0,
    GameLose = 1,
}

public static class GrantRewardConditionExtensions
{
    /// <summary>Pays after any outcome.</summary>
    public static readonly GrantRewardCondition[] All = [GrantRewardCondition.GameWin, GrantRewardCondition.GameLose];
}
