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

    public required ICurrencyRewardHoldersBlock CurrencyRewardHoldersBlock { get; init; }
    public required IReadOnlyDictionary<GameModeHash, Label> PlaceLabels { get; init; }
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

    public override void Initialize() => ClaimRewardButton.Clicked += Claim;

    public override void OnShown()
    {
        foreach (var (mode, label) in PlaceLabels)
            label.SetText(_places.GetPlaceInEventSb(mode));
        CurrencyRewardHoldersBlock.ShowHorizontalRewards(
            _presenter.GetRewards(),
            CurrencyRewardPrefix.NoPrefix,
            CurrencyRewardHolderContentOrder.CurrencyFirst,
            withThousandsSeparators: true
        );
        Entrance.PlayFromStart().Forget();
    }

    public override void OnHidden() => CurrencyRewardHoldersBlock.ClearRewards();

    /// <summary>The icons fly on over the menu, and arrive while its counters run up.</summary>
    private void Claim()
    {
        var holders = CurrencyRewardHoldersBlock.SceneObject.GetAllInChildren<CurrencyRewardHolder>();
        foreach (var (reward, holder) in _presenter.GetRewards().Zip(holders))
            _flights
                .AnimateCurrencyStraightFlyToCounterAsync(reward.CurrencyType, reward.Count, holder.GetCurrencyIconPosition(), null)
                .Forget();
        _presenter.Click_GrantReward();
    }
}
