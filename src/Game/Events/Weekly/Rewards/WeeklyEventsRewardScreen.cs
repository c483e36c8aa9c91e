/*
 * Shows an ended week's places and rewards, and sends the currency icons flying when the player
 * claims. SetDependencies must be called before the screen is shown. The balances have already
 * changed by then, so the claim only brings the visible counters up to date.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

/// <summary>Shows the final places of the week that has ended, and their rewards.</summary>
public sealed class WeeklyEventsRewardScreen : FullScreenUI
{
    private IWeeklyEventsRewardScreenPresenter _presenter = null!;
    private IOpenWeeklyEventsButtonPresenter _places = null!;
    private IFlyingCurrencyService _flights = null!;

    /// <summary>The sum of all events.</summary>
    public required ICurrencyRewardHoldersBlock CurrencyRewardHoldersBlock { get; init; }
    public required IReadOnlyList<EventResult> Events { get; init; }
    public required Button ClaimRewardButton { get; init; }

    /// <summary>Plays while the screen is already usable.</summary>
    public required Timeline Entrance { get; init; }

    public void SetDependencies(
        IWeeklyEventsRewardScreenPresenter presenter,
        IOpenWeeklyEventsButtonPresenter places,
        IFlyingCurrencyService flights
    )
    {
        _flights = flights;
        _presenter = presenter;
        _places = places;
    }

    /// <summary>
    /// Subscribed here and not in OnShown, where each further showing would add another handler to
    /// the same button.
    /// </summary>
    public override void Initialize() => ClaimRewardButton.Clicked += Claim;

    public override void OnShown()
    {
        foreach (var (mode, place, reward) in Events)
        {
            place.SetText(_places.GetPlaceInEventSb(mode));
            // An event whose place earns nothing gives an empty array, so its block gets no
            // rewards.
            Show(reward, _presenter.GetRewardsOfEvent(mode));
        }
        // Merged by currency: 100 money from one event and 50 from another appear as a single 150.
        Show(CurrencyRewardHoldersBlock, _presenter.GetRewards());
        Entrance.PlayFromStart().Forget();
    }

    public override void OnHidden()
    {
        CurrencyRewardHoldersBlock.ClearRewards();
        foreach (var result in Events)
            result.Reward.ClearRewards();
    }

    private static void Show(ICurrencyRewardHoldersBlock block, CurrencyRewardConfigEntity[] rewards) =>
        block.ShowHorizontalRewards(
            rewards,
            CurrencyRewardPrefix.NoPrefix,
            CurrencyRewardHolderContentOrder.CurrencyFirst,
            withThousandsSeparators: true
        );

    /// <summary>The icons fly on over the menu, and arrive while its counters run up.</summary>
    private void Claim()
    {
        // Zip pairs by position, so the holders must come in the order in which OnShown passed the
        // rewards. If the counts differ, the surplus gets no flight.
        var holders = CurrencyRewardHoldersBlock.SceneObject.GetAllInChildren<CurrencyRewardHolder>();
        foreach (var (reward, holder) in _presenter.GetRewards().Zip(holders))
            _flights
                .AnimateCurrencyStraightFlyToCounterAsync(reward.CurrencyType, reward.Count, holder.GetCurrencyIconPosition(), null)
                .Forget();
        // Comes last because it hides the screen, and OnHidden clears the holders whose icon
        // positions the flights start from.
        _presenter.Click_GrantReward();
    }

    public sealed record EventResult(GameModeHash Mode, Label Place, ICurrencyRewardHoldersBlock Reward);
}
