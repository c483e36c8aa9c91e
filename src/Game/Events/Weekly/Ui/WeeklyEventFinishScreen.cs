/*
 * Shows the result of a run step by step. OnShown fills in the score, the record mark and the
 * leaderboard, hides the button and starts PlayAnimationAsync, which brings the button back as its
 * last step. OnHidden cancels that sequence and hides the leaderboard. The button asks the current
 * game mode to go home.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

public sealed record WeeklyEventFinishScreenUIEntity(
    ILeaderboardService LeaderboardService,
    IPlayerLeaderboardStateService PlayerLeaderboardStateService,
    int RunPoints
);

/// <summary>
/// The result of an event's run: its score, the climb on the leaderboard, then a button to the garage. It runs on real time.
/// </summary>
public sealed class WeeklyEventFinishScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<WeeklyEventFinishScreenUIEntity>,
        IFullScreenHideable,
        IResultScreen
{
    private const float SecondsBeforeButton = 0.2f;

    private IDateTimeService _dateTimeService = null!;
    private IGameModeSelector _gameModeSelector = null!;
    /// <summary>
    /// Set from OnShown to OnHidden. Each showing gets its own source, so cancelling one leaves the
    /// next untouched.
    /// </summary>
    private CancellationTokenSource? _showing;

    public required IAnimatableLeaderboardView LeaderboardView { get; init; }
    public required Label RunPointsLabel { get; init; }
    public required SceneObject NewRecordHolder { get; init; }
    public required Button NextButton { get; init; }
    public required Timeline ShowTimeline { get; init; }
    public required Timeline ShowButtonTimeline { get; init; }

    public void SetDependencies(IDateTimeService dateTimeService, IGameModeSelector gameModeSelector)
    {
        _dateTimeService = dateTimeService;
        _gameModeSelector = gameModeSelector;
    }

    public override void Initialize()
    {
        LeaderboardView.Initialize();
        // The mode is looked up at the click and not here, so one subscription serves whichever
        // mode is current by then.
        NextButton.Clicked += () => _gameModeSelector.GetCurrentGameMode().GoHomeAsync().Forget();
    }

    public override void Cleanup() => LeaderboardView.Cleanup();

    public void OnShown(WeeklyEventFinishScreenUIEntity param)
    {
        RunPointsLabel.Text = param.RunPoints.WithComasBetweenThousands();
        NewRecordHolder.SetActive(param.PlayerLeaderboardStateService.IsRecordUpdated());
        // Off until the sequence ends, so the player cannot leave by it before the climb on the
        // leaderboard has played.
        NextButton.SceneObject.SetActive(false);
        LeaderboardView.Show(param.LeaderboardService, param.PlayerLeaderboardStateService, _dateTimeService.CalculateDateTime());
        _showing = new CancellationTokenSource();
        PlayAnimationAsync(_showing.Token).Forget();
    }

    public void OnHidden()
    {
        _showing?.CancelAndDispose();
        _showing = null;
        LeaderboardView.Hide();
    }

    private async Task PlayAnimationAsync(CancellationToken cancel)
    {
        await ShowTimeline.PlayFromStart();
        await LeaderboardView.AnimateNewRecordAsync();
        await Host.Tasks.RealSeconds(SecondsBeforeButton, cancel);
        // The timeline and the leaderboard animation above do not receive the token, so a
        // cancellation during either of them takes effect only from the wait onward. Without this
        // check, a screen that is already hidden would switch its button on.
        if (cancel.IsCancellationRequested)
            return;

        NextButton.SceneObject.SetActive(true);
        await ShowButtonTimeline.PlayFromStart();
    }
}
