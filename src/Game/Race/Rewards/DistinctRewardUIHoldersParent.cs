using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Race;

/// <summary>Shows one named amount for each reward.</summary>
public sealed class DistinctRewardUIHoldersParent : RewardUIHoldersParentByKey
{
    private TemplatesPoolWithCallbacks<RewardHolderWithDescription> _rewardHolderPool = null!;
    private IRewardHolderIdToNameService _rewardHolderIdToNameService = null!;

    public required Template<RewardHolderWithDescription> RewardHolderTemplate { get; init; }

    public void SetDependencies(ISceneObjectInstantiator instantiator, IRewardHolderIdToNameService rewardHolderIdToNameService)
    {
        _rewardHolderPool = new(instantiator, RewardHolderTemplate);
        _rewardHolderIdToNameService = rewardHolderIdToNameService;
    }

    protected override IReadOnlyList<CurrencyType> CurrenciesOrder { get; } =
    [CurrencyType.XP, CurrencyType.PerformancePoints, CurrencyType.gems, CurrencyType.money];
    protected override CurrencyRewardPrefix CurrencyPrefix => CurrencyRewardPrefix.PlusSign;

    protected override string CalculateHolderKey(RewardUIHolderId holderId, CurrencyType currencyType) =>
        $"{(int)currencyType}_{(int)holderId}";

    protected override ICurrencyRewardHolder RetrieveRewardHolder(RewardUIHolderId holderId, RectTransform parent)
    {
        var holder = _rewardHolderPool.RetrieveElement(Vector2.Zero, parent);
        holder.Transform.LocalScale = Vector3.One;
        holder.DescriptionLabel.Text = _rewardHolderIdToNameService.CalculateNameOf(holderId);
        return holder;
    }

    protected override void ReturnRewardHolder(ICurrencyRewardHolder holder) =>
        _rewardHolderPool.ReturnElement((RewardHolderWithDescription)holder);
}

/// <summary>A reward holder and what it was earned for.</summary>
public sealed class RewardHolderWithDescription : UiComponent, ICurrencyRewardHolder, ITemplatePoolElement
{
    private ICurrencyRewardHolderHorizontalPoolFactory _rewardHolderHorizontalPool = null!;
    private CurrencyRewardHolder _currencyRewardHolder = null!;

    public required Label DescriptionLabel { get; init; }
    public required RectTransform RewardHolderParent { get; init; }

    public CurrencyType CurrencyType => _currencyRewardHolder.CurrencyType;

    public void SetDependencies(ICurrencyRewardHolderHorizontalPoolFactory rewardHolderHorizontalPool) =>
        _rewardHolderHorizontalPool = rewardHolderHorizontalPool;

    public void OnRetrievedFromPool() =>
        _currencyRewardHolder = _rewardHolderHorizontalPool.RetrieveRewardHolderHorizontal(RewardHolderParent);

    public void OnReturnedToPool() => _rewardHolderHorizontalPool.ReturnRewardHolderHorizontal(_currencyRewardHolder);

    public Vector3 GetCurrencyIconPosition() => _currencyRewardHolder.GetCurrencyIconPosition();

    public void OverrideCurrencyOrder(CurrencyRewardHolderContentOrder order) => _currencyRewardHolder.OverrideCurrencyOrder(order);

    public void SetRewardCurrency(CurrencyType currencyType) => _currencyRewardHolder.SetRewardCurrency(currencyType);

    public void AnimateAddReward(CurrencyRewardPrefix prefix, int amount, float duration) =>
        _currencyRewardHolder.AnimateAddReward(prefix, amount, duration);

    public void ClearView() => _currencyRewardHolder.ClearView();

    public void SetAsLastSibling() => Transform.SiblingIndex = int.MaxValue;
}
