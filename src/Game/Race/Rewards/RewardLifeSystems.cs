using Slipline.Engine.Entities;
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>Stops rewards from growing when the race ends.</summary>
public sealed class DeactivateRewardsOnGameFinishSystem(GameLifecycleContext lifecycle, MetaContext meta) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _finishes = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameFinish);
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.Reward, MetaMatcher.Active));

    public void Execute()
    {
        if (_finishes.Count == 0)
            return;
        foreach (var reward in _rewards)
            reward.isActive = false;
    }
}

/// <summary>Takes paid rewards back after a revive. They are paid again when the race ends.</summary>
public sealed class DiscardGrantedRewardsOnReviveSystem(GameLifecycleContext lifecycle, MetaContext meta, ICurrencyAggregator currencies)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.Reward, MetaMatcher.RewardGranted, MetaMatcher.RewardCurrency, MetaMatcher.RewardValue)
    );

    public void Execute()
    {
        if (_revives.Count == 0)
            return;
        foreach (var reward in _rewards)
        {
            reward.isRewardGranted = false;
            currencies.FindCurrencyController(reward.RewardCurrency).DecreaseSoftCurrency(reward.RewardValue);
        }
    }
}

public sealed class ActivateRewardsOnReviveSystem(GameLifecycleContext lifecycle, MetaContext meta) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _revives = lifecycle.GetGroup(GameLifecycleMatcher.ReviveCallback);
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.Reward).NoneOf(MetaMatcher.Active));

    public void Execute()
    {
        if (_revives.Count == 0)
            return;
        foreach (var reward in _rewards)
            reward.isActive = true;
    }
}

public sealed class DestroyRewardsWithIdSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _requests = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DestroyRewardRequest, MetaMatcher.RewardId));
    private readonly Group<MetaEntity> _rewards = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.Reward, MetaMatcher.RewardId));

    public void Execute()
    {
        foreach (var request in _requests)
        foreach (var reward in _rewards)
            if (reward.RewardId == request.RewardId)
                reward.Destroy();
    }
}

public sealed class DestructRewardRequestsSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _requests = meta.GetGroup(MetaMatcher.RewardRequest);

    public void Execute()
    {
        foreach (var request in _requests)
            request.isDestructed = true;
    }
}
