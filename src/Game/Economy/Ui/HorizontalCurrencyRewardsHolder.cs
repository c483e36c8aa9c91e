/*
 * Shows rewards as a row of holders borrowed from the horizontal pool. ShowView returns the
 * earlier holders, borrows one per reward and then sets the delimiters anew. The filtered variant
 * only picks and sorts the rewards before handing them to ShowView. SetDependencies must run
 * before the first reward is shown.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>A row of reward holders.</summary>
public abstract class ICurrencyRewardsHolder : UiComponent
{
    public abstract void ShowView(IEnumerable<CurrencyRewardConfigEntity> rewards, CurrencyRewardPrefix prefix);

    /// <summary>Shows only the rewards in these currencies, in the order of the array.</summary>
    public abstract void ShowViewWithFilter(
        IEnumerable<CurrencyRewardConfigEntity> rewards,
        CurrencyRewardPrefix prefix,
        CurrencyType[] currencies
    );

    public abstract void ClearView();
}

public sealed class HorizontalCurrencyRewardsHolder : ICurrencyRewardsHolder
{
    /// <summary>
    /// The holders on loan, kept so that ClearView can return them.
    /// </summary>
    private readonly List<CurrencyRewardHolder> _rewardHolders = new(3);
    private ICurrencyRewardHolderHorizontalPoolFactory _pool = null!;

    public required RectTransform RewardsParent { get; init; }
    public LayoutDelimiterStrategy? RewardsDelimiter { get; init; }

    public void SetDependencies(ICurrencyRewardHolderHorizontalPoolFactory pool) => _pool = pool;

    public override void ShowView(IEnumerable<CurrencyRewardConfigEntity> rewards, CurrencyRewardPrefix prefix)
    {
        ClearView();
        foreach (var reward in rewards)
        {
            var holder = _pool.RetrieveRewardHolderHorizontal(RewardsParent);
            holder.SetReward(reward, prefix, withThousandsSeparators: true);
            _rewardHolders.Add(holder);
        }
        RewardsDelimiter?.RespawnDelimiters(RewardsParent);
    }

    /// <summary>
    /// For the currencies B, A and the rewards 5 A, 2 B, 1 A the row is 2 B, 5 A, 1 A. The rewards
    /// are walked once per currency, so the sequence must allow repeated enumeration; a currency
    /// listed twice shows its rewards twice.
    /// </summary>
    public override void ShowViewWithFilter(
        IEnumerable<CurrencyRewardConfigEntity> rewards,
        CurrencyRewardPrefix prefix,
        CurrencyType[] currencies
    ) => ShowView(currencies.SelectMany(currency => rewards.Where(reward => reward.CurrencyType == currency)), prefix);

    public override void ClearView()
    {
        foreach (var holder in _rewardHolders)
            _pool.ReturnRewardHolderHorizontal(holder);
        // Keeps a later call from returning the same holders again.
        _rewardHolders.Clear();
        RewardsDelimiter?.ClearDelimiters();
    }
}
