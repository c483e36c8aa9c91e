/*
 * Lists the events with the player's places and the time left, and passes clicks to the presenter.
 * The presenters show and hide the screen and then choose the matching timeline: in from the menu,
 * out to an event's statistics, or back from them. Places are refreshed on each showing, the time
 * in each Update.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

/// <summary>One card for each weekly event. The screen is shown and hidden at once, and takes no presses while one of its timelines plays.</summary>
public sealed class WeeklyEventSelectionScreen : FullScreenUI, IUpdate
{
    private IWeeklyEventSelectionScreenPresenter _presenter = null!;
    private ITopBarButtonsService _topBar = null!;

    public required Label TimerLabel { get; init; }
    public required IReadOnlyList<WeeklyEventButton> Buttons { get; init; }
    public required Timeline ShowFromMenuTimeline { get; init; }
    public required Timeline HideTimeline { get; init; }
    public required Timeline ShowBackTimeline { get; init; }

    private bool IsAnimationPlaying => ShowFromMenuTimeline.IsPlaying || HideTimeline.IsPlaying || ShowBackTimeline.IsPlaying;

    public void SetDependencies(IWeeklyEventSelectionScreenPresenter presenter, ITopBarButtonsService topBar)
    {
        _presenter = presenter;
        _topBar = topBar;
    }

    public override void Initialize()
    {
        // Subscribed once here, since doing it in OnShown would add another handler with each
        // showing. Each lambda keeps its own row, so a click passes the mode of its own card.
        foreach (var row in Buttons)
            row.Button.Clicked += () => Click_OpenEvent(row.GameModeHash);
    }

    public override void OnShown()
    {
        UpdateEventsPlaces();
        _topBar.ShowBackButton<WeeklyEventSelectionScreen>(Click_BackButton);
    }

    public override void OnHidden() => _topBar.HideBackButton<WeeklyEventSelectionScreen>();

    public void Update() => TimerLabel.SetText(_presenter.GetEventLeftDurationSb());

    public Task PlayShowFromMenuAnimationAsync() => ShowFromMenuTimeline.PlayFromStart();

    public Task PlayHideAnimationAsync() => HideTimeline.PlayFromStart();

    public Task PlayShowBackAnimationAsync() => ShowBackTimeline.PlayFromStart();

    private void UpdateEventsPlaces()
    {
        // Each text goes into its label before the next is requested, because all of them come
        // from the same shared builder.
        foreach (var row in Buttons)
            row.PlaceLabel.SetText(_presenter.GetPlaceInEventSb(row.GameModeHash));
    }

    private void Click_BackButton()
    {
        // Closing while HideTimeline plays would bring up the menu, and the opening already under
        // way would then show the statistics over it.
        if (!IsAnimationPlaying)
            _presenter.Click_CloseScreen();
    }

    private void Click_OpenEvent(GameModeHash gameModeHash)
    {
        // A second click during HideTimeline would start another opening beside the first.
        if (!IsAnimationPlaying)
            _presenter.Click_OpenEventAsync(gameModeHash).Forget();
    }

    public sealed record WeeklyEventButton(GameModeHash GameModeHash, Button Button, Label PlaceLabel);
}
