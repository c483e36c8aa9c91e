using Slipline.Engine.Entities;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Game.Race;

/// <summary>Unlocks and selects a car in the frame in which it is won.</summary>
public sealed class GrantCarRewardOnWinSystem(GameLifecycleContext lifecycle, MetaContext meta, IPlayerCarSkinController cars)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameWin);
    private readonly Group<MetaEntity> _carRewards = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CarReward, MetaMatcher.RewardValue).NoneOf(MetaMatcher.RewardGranted)
    );

    public void Execute()
    {
        if (_wins.Count == 0)
            return;
        foreach (var reward in _carRewards)
        {
            cars.TryForceUnlockSkinByHash(reward.RewardValue);
            cars.TrySaveSelectedSkinByHash(reward.RewardValue);
            reward.isRewardGranted = true;
        }
    }
}

public sealed class GrantRewardsWithIdSystem(MetaContext meta, ICurrencyAggregator currencies, IRewardUIService rewardUI) : IExecuteSystem
{
    private readonly Group<MetaEntity> _requests = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.GrantRewardRequest,
            MetaMatcher.GrantRewardCondition,
            MetaMatcher.RewardId,
            MetaMatcher.AnimationDuration
        )
    );

    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher
            .AllOf(
                MetaMatcher.Reward,
                MetaMatcher.GrantRewardConditions,
                MetaMatcher.RewardCurrency,
                MetaMatcher.RewardValue,
                MetaMatcher.RewardId,
                MetaMatcher.RewardUIHolderId
            )
            .NoneOf(MetaMatcher.RewardGranted)
    );

    public void Execute()
    {
        foreach (var request in _requests)
        {
            foreach (var reward in _rewards)
            {
                if (reward.RewardId != request.RewardId || !reward.GrantRewardConditions.Contains(request.GrantRewardCondition))
                    continue;
                reward.isRewardGranted = true;
                currencies.Pay(rewardUI, reward, reward.RewardValue, request.AnimationDuration);
            }
        }
    }
}

public sealed class MultiplyGrantedRewardsSystem(MetaContext meta, ICurrencyAggregator currencies, IRewardUIService rewardUI)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _requests = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.MultiplyGrantedRewardsRequest, MetaMatcher.RewardMultiplier, MetaMatcher.AnimationDuration)
    );

    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.Reward,
            MetaMatcher.RewardGranted,
            MetaMatcher.RewardCurrency,
            MetaMatcher.RewardValue,
            MetaMatcher.RewardUIHolderId
        )
    );

    public void Execute()
    {
        foreach (var request in _requests)
        {
            foreach (var reward in _rewards)
            {
                var before = reward.RewardValue;
                reward.ReplaceRewardValue(before.Times(request.RewardMultiplier));
                currencies.Pay(rewardUI, reward, reward.RewardValue - before, request.AnimationDuration);
            }
        }
    }
}

internal static class PayExtensions
{
    /// <summary>Adds the money at once. Only the displays count up.</summary>
    public static void Pay(
        this ICurrencyAggregator currencies,
        IRewardUIService rewardUI,
        MetaEntity reward,
        int amount,
        float animationDuration
    )
    {
        var controller = currencies.FindCurrencyController(reward.RewardCurrency);
        controller.IncreaseSoftCurrencyWithoutNotify(amount);
        controller.AnimateUpdateVisualToActualAsync(animationDuration).Forget();
        rewardUI.AnimateAddRewardToHolder(reward.RewardUIHolderId, reward.RewardCurrency, amount, animationDuration);
    }
}
