/*
 * Fills a fixed row of slots from a mission's rewards and starts the flights of those rewards to
 * the currency counters. Both match reward and slot by index, so each flight starts at the icon
 * that shows its reward.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Menu;

/// <summary>The reward slots of a card. Rewards beyond the last slot are not shown.</summary>
public sealed class MissionCardRewardsViewHolder : UiComponent
{
    private ICurrencyIcons _icons = null!;
    private IFlyingCurrencyService _flights = null!;

    public required MissionCardRewardView[] RewardsViews { get; init; }

    public void SetDependencies(ICurrencyIcons icons, IFlyingCurrencyService flights)
    {
        _icons = icons;
        _flights = flights;
    }

    public void SetRewards(MissionRewardConfigEntity[] rewards)
    {
        // Runs over the slots, not the rewards: with three slots and one reward, slots 1 and 2 are
        // switched off, whatever an earlier call showed there.
        for (var i = 0; i < RewardsViews.Length; i++)
        {
            RewardsViews[i].SceneObject.SetActive(i < rewards.Length);
            if (i < rewards.Length)
                RewardsViews[i].SetReward(_icons.FindCounterCurrency(rewards[i].Currency), rewards[i].Count);
        }
    }

    /// <summary>The straight flight arrives while the counters run up; a burst would arrive after that.</summary>
    public void FlyToCounters(MissionRewardConfigEntity[] rewards)
    {
        // Zip stops at the shorter list, so a reward without a slot gets no flight. The flights
        // are not awaited, and the caller can claim at once.
        foreach (var (reward, view) in rewards.Zip(RewardsViews))
            _flights
                .AnimateCurrencyStraightFlyToCounterAsync(reward.Currency, reward.Count, view.CurrencyIcon.Transform.Position, null)
                .Forget();
    }
}

public sealed class MissionCardRewardView : UiComponent
{
    public required Image CurrencyIcon { get; init; }
    public required Label CurrencyAmountLabel { get; init; }

    public void SetReward(Sprite icon, int amount)
    {
        CurrencyIcon.Sprite = icon;
        CurrencyAmountLabel.Text = amount.WithComasBetweenThousands();
    }
}
