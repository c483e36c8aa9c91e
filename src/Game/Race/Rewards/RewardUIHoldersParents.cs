using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>A place on a screen that shows the rewards of the race.</summary>
public abstract class IRewardUIHoldersParent : UiComponent
{
    public abstract void RegisterRewardUIHolder(RewardUIHolderId holderId, CurrencyType currencyType);
    public abstract void ClearView();
    public abstract void AnimateAddRewardToHolder(RewardUIHolderId holderId, CurrencyType currencyType, int value, float duration);
    public abstract Vector3 FindRewardUIHolderPosition(RewardUIHolderId holderId, CurrencyType currencyType);
}

public abstract class RewardUIHoldersParentByKey : IRewardUIHoldersParent
{
    private readonly Dictionary<string, ICurrencyRewardHolder> _rewardHolders = new(4);

    public required RectTransform HoldersParent { get; init; }
    public LayoutDelimiterStrategy? DelimiterStrategy { get; init; }

    /// <summary>The last currency of the list is shown first.</summary>
    protected abstract IReadOnlyList<CurrencyType> CurrenciesOrder { get; }
    protected abstract CurrencyRewardPrefix CurrencyPrefix { get; }
    protected abstract string CalculateHolderKey(RewardUIHolderId holderId, CurrencyType currencyType);
    protected abstract ICurrencyRewardHolder RetrieveRewardHolder(RewardUIHolderId holderId, RectTransform parent);
    protected abstract void ReturnRewardHolder(ICurrencyRewardHolder holder);

    public override void RegisterRewardUIHolder(RewardUIHolderId holderId, CurrencyType currencyType)
    {
        var key = CalculateHolderKey(holderId, currencyType);
        if (_rewardHolders.ContainsKey(key))
            return;
        var holder = RetrieveRewardHolder(holderId, HoldersParent);
        holder.SetRewardCurrency(currencyType);
        _rewardHolders.Add(key, holder);
        DelimiterStrategy?.ClearDelimiters();
        for (var i = CurrenciesOrder.Count - 1; i >= 0; i--)
            foreach (var other in _rewardHolders.Values)
                if (other.CurrencyType == CurrenciesOrder[i])
                    other.SetAsLastSibling();
        DelimiterStrategy?.RespawnDelimiters(HoldersParent);
    }

    public override void ClearView()
    {
        DelimiterStrategy?.ClearDelimiters();
        foreach (var holder in _rewardHolders.Values)
            ReturnRewardHolder(holder);
        _rewardHolders.Clear();
    }

    public override void AnimateAddRewardToHolder(RewardUIHolderId holderId, CurrencyType currencyType, int value, float duration) =>
        Find(holderId, currencyType, "animate AddRewardToHolder").AnimateAddReward(CurrencyPrefix, value, duration);

    public override Vector3 FindRewardUIHolderPosition(RewardUIHolderId holderId, CurrencyType currencyType) =>
        Find(holderId, currencyType, "find position").GetCurrencyIconPosition();

    private ICurrencyRewardHolder Find(RewardUIHolderId holderId, CurrencyType currencyType, string purpose) =>
        _rewardHolders.TryGetValue(CalculateHolderKey(holderId, currencyType), out var holder)
            ? holder
            : throw new InvalidOperationException(
                $"Can not {purpose} for currency {currencyType} with id {holderId} as UI Holder for this currency was not registered"
            );
}

/// <summary>Shows one total for each currency.</summary>
public sealed class TotalRewardUIHoldersParent : RewardUIHoldersParentByKey
{
    private ICurrencyRewardHolderHorizontalPoolFactory _rewardHolderHorizontalPool = null!;

    public void SetDependencies(ICurrencyRewardHolderHorizontalPoolFactory rewardHolderHorizontalPool) =>
        _rewardHolderHorizontalPool = rewardHolderHorizontalPool;

    protected override IReadOnlyList<CurrencyType> CurrenciesOrder { get; } =
    [CurrencyType.money, CurrencyType.gems, CurrencyType.PerformancePoints, CurrencyType.XP];
    protected override CurrencyRewardPrefix CurrencyPrefix => CurrencyRewardPrefix.NoPrefix;

    protected override string CalculateHolderKey(RewardUIHolderId holderId, CurrencyType currencyType) => $"{(int)currencyType}";

    protected override ICurrencyRewardHolder RetrieveRewardHolder(RewardUIHolderId holderId, RectTransform parent) =>
        _rewardHolderHorizontalPool.RetrieveRewardHolderHorizontal(parent);

    protected override void ReturnRewardHolder(ICurrencyRewardHolder holder) =>
        _rewardHolderHorizontalPool.ReturnRewardHolderHorizontal((CurrencyRewardHolder)holder);
}
