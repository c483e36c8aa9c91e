using Slipline.Engine.Data;
using Slipline.Game.Economy;

namespace Slipline.Game.Events;

/// <summary>The reward of all places down to <paramref name="TopPlace"/> that no row above covers.</summary>
public sealed record RewardConfigEntity([AtLeast(1)] int TopPlace, CurrencyType CurrencyType, [AtLeast(1)] int CurrencyAmount);

public interface IRewardServiceDataProvider
{
    /// <summary>From the top place downwards.</summary>
    RewardConfigEntity[] GetRewardConfigs();
}

/// <summary>The reward table of one event, and the player's row in it.</summary>
public interface IRewardService
{
    int GetRewardsCount();

    /// <summary>The index is clamped into the table.</summary>
    RewardConfigEntity GetRewardConfig(int index);

    bool IsPlayerEligibleForReward(DateTime dateTime);

    /// <summary>-1 if the player's place earns nothing.</summary>
    int FindPlayerEligibleRewardIndex(DateTime dateTime);
}

public sealed class RewardService(ILeaderboardService leaderboard, IRewardServiceDataProvider data) : IRewardService
{
    public int GetRewardsCount() => data.GetRewardConfigs().Length;

    public RewardConfigEntity GetRewardConfig(int index) => data.GetRewardConfigs().GetElementWithClampedIndex(index);

    public bool IsPlayerEligibleForReward(DateTime dateTime) => FindPlayerEligibleRewardIndex(dateTime) >= 0;

    public int FindPlayerEligibleRewardIndex(DateTime dateTime)
    {
        var place = leaderboard.GetPlayerInfo(dateTime).Place;
        return Array.FindIndex(data.GetRewardConfigs(), row => row.TopPlace >= place);
    }
}
