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

    public required ICurrencyRewardHoldersBlock CurrencyRewardHoldersBlock { get; init; }
    public required IReadOnlyDictionary<GameModeHash, Label> PlaceLabels { get; init; }
    public required Button ClaimRewardButton { get; init; }

    /// <summary>Plays while the screen is already usable.</summary>
    public required Timeline Entrance { get; init; }

    public void SetDependencies(IWeeklyEventsRewardScreenPresenter presenter, IOpenWeeklyEventsButtonPresenter places)
    {
        _presenter = presenter;
        _places = places;
    }

    public override void Initialize() => ClaimRewardButton.Clicked += _presenter.Click_GrantReward;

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

    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();

    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}
