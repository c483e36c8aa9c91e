using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>Shows the rewards of the race in all registered places.</summary>
public interface IRewardUIService
{
    void ClearRewardHolders();
    void RegisterRewardHolder(RewardUIHolderId holderId, CurrencyType currencyType);
    void AnimateAddRewardToHolder(RewardUIHolderId holderId, CurrencyType currencyType, int value, float duration);
    Vector3 FindRewardHolderPosition(RewardUIHolderId holderId, CurrencyType currencyType);
}

public interface IRewardUIHoldersParentRegistrar
{
    void RegisterHoldersParent(IRewardUIHoldersParent parent);
    void UnregisterHolderParent(IRewardUIHoldersParent parent);
}

public sealed class RewardUIService : IRewardUIService, IRewardUIHoldersParentRegistrar
{
    private readonly List<IRewardUIHoldersParent> _rewardHoldersParents = new(1);

    public void RegisterHoldersParent(IRewardUIHoldersParent parent) => _rewardHoldersParents.Add(parent);

    public void UnregisterHolderParent(IRewardUIHoldersParent parent) => _rewardHoldersParents.Remove(parent);

    public void ClearRewardHolders()
    {
        foreach (var parent in _rewardHoldersParents)
            parent.ClearView();
    }

    public void RegisterRewardHolder(RewardUIHolderId holderId, CurrencyType currencyType)
    {
        foreach (var parent in _rewardHoldersParents)
            parent.RegisterRewardUIHolder(holderId, currencyType);
    }

    public void AnimateAddRewardToHolder(RewardUIHolderId holderId, CurrencyType currencyType, int value, float duration)
    {
        foreach (var parent in _rewardHoldersParents)
            parent.AnimateAddRewardToHolder(holderId, currencyType, value, duration);
    }

    public Vector3 FindRewardHolderPosition(RewardUIHolderId holderId, CurrencyType currencyType) =>
        _rewardHoldersParents.Count > 0
            ? _rewardHoldersParents[0].FindRewardUIHolderPosition(holderId, currencyType)
            : throw new InvalidOperationException("No RewardUIHoldersParent to find position.");
}
