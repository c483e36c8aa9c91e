/*
 * Shows a list of rewards in holders borrowed from one of two pools, and returns them before the
 * next list is shown. Both public show methods end in Show, which clears the block, notes the
 * orientation, fills one holder per reward and then sets delimiters and layout. The holder list
 * and _currentOrientation belong together: the listed holders share that orientation, and
 * ClearRewards picks the pool by it. SetDependencies has to run before the first reward is shown.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>A list of rewards, side by side, each above or beside its icon.</summary>
public abstract class ICurrencyRewardHoldersBlock : UiComponent
{
    public abstract void ShowHorizontalRewards(
        IReadOnlyList<CurrencyRewardConfigEntity> rewards,
        CurrencyRewardPrefix prefix,
        CurrencyRewardHolderContentOrder order,
        bool withThousandsSeparators
    );

    public abstract void ShowVerticalRewards(
        IReadOnlyList<CurrencyRewardConfigEntity> rewards,
        CurrencyRewardPrefix prefix,
        CurrencyRewardHolderContentOrder order,
        bool withThousandsSeparators
    );

    public abstract void ClearRewards();
}

public sealed class CurrencyRewardHoldersBlock : ICurrencyRewardHoldersBlock
{
    /// <summary>
    /// The holders now on loan, in display order. One missing from this list would not get back to
    /// its pool.
    /// </summary>
    private readonly List<CurrencyRewardHolder> _rewardHolders = new(1);
    private ICurrencyRewardHolderHorizontalPoolFactory _horizontal = null!;
    private ICurrencyRewardHolderVerticalPoolFactory _vertical = null!;
    /// <summary>
    /// Describes the holders in the list, so it may change only while the list is empty.
    /// </summary>
    private RewardHoldersOrientation _currentOrientation;

    private enum RewardHoldersOrientation
    {
        Horizontal = 0,
        Vertical = 1,
    }

    public required RectTransform RewardsParent { get; init; }
    public LayoutDelimiterStrategy? RewardsDelimiter { get; init; }

    public void SetDependencies(ICurrencyRewardHolderHorizontalPoolFactory horizontal, ICurrencyRewardHolderVerticalPoolFactory vertical) =>
        (_horizontal, _vertical) = (horizontal, vertical);

    public override void ShowHorizontalRewards(
        IReadOnlyList<CurrencyRewardConfigEntity> rewards,
        CurrencyRewardPrefix prefix,
        CurrencyRewardHolderContentOrder order,
        bool withThousandsSeparators
    ) => Show(RewardHoldersOrientation.Horizontal, rewards, prefix, order, withThousandsSeparators);

    public override void ShowVerticalRewards(
        IReadOnlyList<CurrencyRewardConfigEntity> rewards,
        CurrencyRewardPrefix prefix,
        CurrencyRewardHolderContentOrder order,
        bool withThousandsSeparators
    ) => Show(RewardHoldersOrientation.Vertical, rewards, prefix, order, withThousandsSeparators);

    /// <summary>
    /// Can be called with nothing shown; then just the delimiters are cleared.
    /// </summary>
    public override void ClearRewards()
    {
        foreach (var holder in _rewardHolders)
        {
            if (_currentOrientation == RewardHoldersOrientation.Vertical)
                _vertical.ReturnRewardHolderVertical(holder);
            else
                _horizontal.ReturnRewardHolderHorizontal(holder);
        }
        // Without this the next call would return the same holders a second time.
        _rewardHolders.Clear();
        RewardsDelimiter?.ClearDelimiters();
    }

    private void Show(
        RewardHoldersOrientation orientation,
        IReadOnlyList<CurrencyRewardConfigEntity> rewards,
        CurrencyRewardPrefix prefix,
        CurrencyRewardHolderContentOrder order,
        bool withThousandsSeparators
    )
    {
        // Must come before the orientation changes: going from vertical to horizontal, the old
        // holders would otherwise be returned to the horizontal pool.
        ClearRewards();
        _currentOrientation = orientation;
        // An empty list leaves the block cleared.
        foreach (var reward in rewards)
        {
            var holder =
                orientation == RewardHoldersOrientation.Vertical
                    ? _vertical.RetrieveRewardHolderVertical(RewardsParent)
                    : _horizontal.RetrieveRewardHolderHorizontal(RewardsParent);
            holder.SetReward(reward, prefix, withThousandsSeparators);
            // A holder goes back to text first whenever it is enabled, so the order is set after
            // it has left the pool.
            holder.OverrideCurrencyOrder(order);
            _rewardHolders.Add(holder);
        }
        // Runs once all holders are in place, so that delimiters are set for the full row; the
        // layout is rebuilt last to take them in.
        RewardsDelimiter?.RespawnDelimiters(RewardsParent);
        LayoutGroup.RebuildLayout(RewardsParent);
    }
}
