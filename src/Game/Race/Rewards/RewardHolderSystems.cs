using Slipline.Engine.Entities;

namespace Slipline.Game.Race;

public sealed class ClearRewardUIHoldersSystem(MetaContext meta, IRewardUIService rewardUI) : IExecuteSystem
{
    private readonly Group<MetaEntity> _requests = meta.GetGroup(MetaMatcher.ClearRewardUIHoldersRequest);

    public void Execute()
    {
        foreach (var _ in _requests)
            rewardUI.ClearRewardHolders();
    }
}

public sealed class RegisterRewardUIHoldersSystem(MetaContext meta, IRewardUIService rewardUI) : IExecuteSystem
{
    private readonly Group<MetaEntity> _requests = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.RegisterRewardUIHoldersRequest, MetaMatcher.GrantRewardCondition)
    );

    private readonly Group<MetaEntity> _rewards = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.Reward,
            MetaMatcher.RewardValue,
            MetaMatcher.RewardCurrency,
            MetaMatcher.RewardUIHolderId,
            MetaMatcher.GrantRewardConditions
        )
    );

    public void Execute()
    {
        foreach (var request in _requests)
        foreach (var reward in _rewards)
            if (reward.GrantRewardConditions.Contains(request.GrantRewardCondition))
                rewardUI.RegisterRewardHolder(reward.RewardUIHolderId, reward.RewardCurrency);
    }
}
