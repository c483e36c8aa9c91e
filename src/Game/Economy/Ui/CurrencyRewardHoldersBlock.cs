using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy.Ui;

/// <summary>A list of rewards, side by side, each above or beside its icon.</summary>
public sealed class CurrencyRewardHoldersBlock : UiComponent
{
    private readonly List<CurrencyRewardHolder> _rewardHolders = new(1);
    private ICurrencyRewardHolderHorizontalPoolFactory _horizontal = null!;
    private ICurrencyRewardHolderVerticalPoolFactory _vertical = null!;
    private bool _isVertical;

    public required RectTransform RewardsParent { get; init; }
    public LayoutDelimiterStrategy? RewardsDelimiter { get; init; }

    public void SetDependencies(ICurrencyRewardHolderHorizontalPoolFactory horizontal, ICurrencyRewardHolderVerticalPoolFactory vertical) =>
        (_horizontal, _vertical) = (horizontal, vertical);

    public void ShowHorizontalRewards(IReadOnlyList<CurrencyRewardConfigEntity> rewards, CurrencyRewardPrefix prefix, CurrencyRewardHolderContentOrder order, bool withThousandsSeparators) =>
        Show(false, rewards, prefix, order, withThousandsSeparators);

    public void ShowVerticalRewards(IReadOnlyList<CurrencyRewardConfigEntity> rewards, CurrencyRewardPrefix prefix, CurrencyRewardHolderContentOrder order, bool withThousandsSeparators) =>
        Show(true, rewards, prefix, order, withThousandsSeparators);

    public void ClearRewards()
    {
        foreach (var holder in _rewardHolders)
        {
            if (_isVertical) _vertical.ReturnRewardHolderVertical(holder);
            else _horizontal.ReturnRewardHolderHorizontal(holder);
        }
        _rewardHolders.Clear();
        RewardsDelimiter?.ClearDelimiters();
    }

    private void Show(bool isVertical, IReadOnlyList<CurrencyRewardConfigEntity> rewards, CurrencyRewardPrefix prefix, CurrencyRewardHolderContentOrder order, bool withThousandsSeparators)
    {
        ClearRewards();
        _isVertical = isVertical;
        foreach (var reward in rewards)
        {
            var holder = isVertical ? _vertical.RetrieveRewardHolderVertical(RewardsParent) : _horizontal.RetrieveRewardHolderHorizontal(RewardsParent);
            holder.SetReward(reward, prefix, withThousandsSeparators);
            holder.OverrideCurrencyOrder(order);
            _rewardHolders.Add(holder);
        }
        RewardsDelimiter?.RespawnDelimiters(RewardsParent);
    }
}
