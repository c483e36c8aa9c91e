/*
 * Presents one event and offers two ways out, play and back. OnShown fills the page from the
 * entity it receives, whose two actions decide where the buttons lead. Both buttons go through
 * Leave, which accepts a click only after the show animation has finished and only once. OnHidden
 * undoes what OnShown set up in the leaderboard and the top bar.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

public sealed record WeeklyEventStatisticsScreenUIEntity(
    GameModeHash GameModeHash,
    ILeaderboardService LeaderboardService,
    IRewardService RewardService,
    string EventName,
    string EventDescription,
    Action ClickPlayAction,
    Action ClickCloseAction
);

/// <summary>The rules, the leaderboard and the rewards of one event, with the button that starts a run.</summary>
public sealed class WeeklyEventStatisticsScreen
    : FullScreenUIBase,
        IFullScreenShowableWithParam<WeeklyEventStatisticsScreenUIEntity>,
        IFullScreenHideable
{
    private IDateTimeService _dateTimeService = null!;
    private ITopBarButtonsService _topBar = null!;
    /// <summary>
    /// Null until the first OnShown and replaced by each later one.
    /// </summary>
    private WeeklyEventStatisticsScreenUIEntity _uiEntity = null!;
    /// <summary>
    /// True from the end of the show animation until the first accepted click or the start of
    /// hiding, whichever comes first.
    /// </summary>
    private bool _isButtonsClickable;

    /// <summary>Behind the page, one for each event.</summary>
    public required IReadOnlyDictionary<GameModeHash, SceneObject> Pictures { get; init; }
    public required Label EventNameLabel { get; init; }
    public required Label EventDescriptionLabel { get; init; }
    public required ILeaderboardView LeaderboardView { get; init; }
    public required IRewardTableView RewardTableView { get; init; }
    public required Button PlayButton { get; init; }
    public required Timeline ShowTimeline { get; init; }
    public required Timeline HideTimeline { get; init; }

    public void SetDependencies(IDateTimeService dateTimeService, ITopBarButtonsService topBar)
    {
        _dateTimeService = dateTimeService;
        _topBar = topBar;
    }

    public override void Initialize()
    {
        LeaderboardView.Initialize();
        // The entity is read at the click, so this one subscription starts the event that is shown
        // at that time and not an earlier one.
        PlayButton.Clicked += () => Leave(_uiEntity.ClickPlayAction);
    }

    public override void Cleanup() => LeaderboardView.Cleanup();

    public void OnShown(WeeklyEventStatisticsScreenUIEntity param)
    {
        _uiEntity = param;
        // Read once, so that the leaderboard and the reward table are worked out for the same
        // moment.
        var now = _dateTimeService.CalculateDateTime();
        // Goes through all the pictures, because the one of the event shown before may still be
        // on. A mode without a picture leaves them all off.
        foreach (var (mode, picture) in Pictures)
            picture.SetActive(mode == param.GameModeHash);
        EventNameLabel.Text = param.EventName;
        EventDescriptionLabel.Text = param.EventDescription;
        LeaderboardView.Show(param.LeaderboardService, now);
        RewardTableView.Show(param.LeaderboardService, param.RewardService, now);
        // Unlike the play button, the back button is registered on each showing, so it can hold
        // this showing's own close action. OnHidden takes it away again.
        _topBar.ShowBackButton<WeeklyEventStatisticsScreen>(() => Leave(param.ClickCloseAction));
    }

    public override void OnShowAnimationFinished() => _isButtonsClickable = true;

    /// <summary>
    /// Also covers a hide that no click on this page began.
    /// </summary>
    public override void OnBeforeHideAnimationStarted() => _isButtonsClickable = false;

    public void OnHidden()
    {
        LeaderboardView.Hide();
        _topBar.HideBackButton<WeeklyEventStatisticsScreen>();
    }

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);

    protected override UIAnimation CreateHideAnimation() => new TimelineUIAnimation(HideTimeline);

    /// <summary>Accepts one click each time the screen is shown, as a double click would start two changes of state.</summary>
    private void Leave(Action action)
    {
        if (!_isButtonsClickable)
            return;

        // Cleared before the action runs, so that a click on back just after one on play finds it
        // false and does nothing.
        _isButtonsClickable = false;
        action();
    }
}
