namespace Slipline.Game.Race;

/// <summary>Which end of a race pays a reward.</summary>
public enum GrantRewardCondition
{
    GameWin = 0,
    GameLose = 1,
}

public static class GrantRewardConditionExtensions
{
    /// <summary>However the race ends.</summary>
    public static readonly GrantRewardCondition[] All = [GrantRewardCondition.GameWin, GrantRewardCondition.GameLose];
}
