/*
 * Takes a decided race to its finish screen. A notification starts a flow that hides the race UI,
 * plays a wreck in slow motion, and then either hands over to the mode's strategy or shows the
 * finish screen itself. A strategy can come back through the two show methods, which close the
 * analytics session, stop time if asked and build the screen's entity. The player may leave during
 * any wait, so IsRaceLeft is checked after the waits and again in the show methods. Rewards go out
 * as requests, created when the screen calls the entity's actions.
 */
using Slipline.Engine.Entities;
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Presentation;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>
/// Runs the finish flow: stops the race, shows the mode's own presentation or the finish screen, and leads on from
/// there.
/// </summary>
public interface IGameWinLoseProcessorService
{
    /// <summary>
    /// True if the player has left the decided race, whose result must not be shown any more. The player can even leave before
    /// the decision: a pause takes a moment to stop the cars.
    /// </summary>
    bool IsRaceLeft { get; }

    /// <summary>
    /// Both notifications return while the flow is still running, so the caller must not expect a
    /// screen to be up afterwards.
    /// </summary>
    void NotifyWin(WinReason winReason);
    void NotifyLose(LoseReason loseReason);
    Task ShowWinScreenAsync(GameTimeAction timeAction, BackgroundAnimationType background, WinReason winReason);
    Task ShowLoseScreenAsync(GameTimeAction timeAction, BackgroundAnimationType background, LoseReason loseReason);
}

public sealed class GameWinLoseProcessorService : IGameWinLoseProcessorService
{
    private const float SilenceDuration = 0.3f;
    /// <summary>
    /// Act does not wait for this, so the finish screen can come up while the race is still slowing
    /// down.
    /// </summary>
    private const float StopDuration = 2;
    /// <summary>
    /// The two wreck durations run one after the other: 0.1 down to a scale of 0.3, then 1.3 up to
    /// 0.55, which delays the screen by 1.4 in all.
    /// </summary>
    private const float WreckSlowDownDuration = 0.1f;
    private const float WreckDuration = 1.3f;
    private const float WreckTimeScale = 0.3f;
    private const float WreckEndTimeScale = 0.55f;
    /// <summary>
    /// Serves as both the length of the grant and the wait of the screen, so the two stay in step.
    /// </summary>
    private const float GrantDuration = AnimationConstants.RewardHoldersOnFinishScreenAnimationDuration;

    private readonly ITimeService _time;
    private readonly IFullScreenUIService _ui;
    private readonly ICarMobileInputHUD _carMobileInputHUD;
    private readonly ICarSoundService _carSound;
    private readonly IGameModeSelector _modes;
    private readonly IGameModeAnalyticsService _analytics;
    private readonly IRewardRequestsFactory _rewardRequests;
    private readonly IDoubleRewardApplicableService _doubleReward;
    private readonly IFinishScreenRewardPreviewService _rewardPreview;
    private readonly IBeforeFinishScreenWinStrategyController _winStrategies;
    private readonly IBeforeFinishScreenLoseStrategyController _loseStrategies;
    private readonly INoAdsStarterPackOffer _offer;
    private readonly ITravel _travel;
    /// <summary>
    /// Tells IsRaceLeft whether a decided race still stands: a count of 0 means that there is none.
    /// </summary>
    private readonly Group<GameLifecycleEntity> _results;

    public GameWinLoseProcessorService(
        ITimeService time,
        IFullScreenUIService ui,
        ICarMobileInputHUD carMobileInputHUD,
        ICarSoundService carSound,
        IGameModeSelector modes,
        IGameModeAnalyticsService analytics,
        IRewardRequestsFactory rewardRequests,
        IDoubleRewardApplicableService doubleReward,
        IFinishScreenRewardPreviewService rewardPreview,
        IBeforeFinishScreenWinStrategyController winStrategies,
        IBeforeFinishScreenLoseStrategyController loseStrategies,
        INoAdsStarterPackOffer offer,
        ITravel travel,
        GameLifecycleContext lifecycle
    )
    {
        _time = time;
        _ui = ui;
        _carMobileInputHUD = carMobileInputHUD;
        _carSound = carSound;
        _modes = modes;
        _analytics = analytics;
        _offer = offer;
        _rewardRequests = rewardRequests;
        _doubleReward = doubleReward;
        _rewardPreview = rewardPreview;
        _travel = travel;
        _results = lifecycle.GetGroup(GameLifecycleMatcher.GameFinished);
        _winStrategies = winStrategies;
        _loseStrategies = loseStrategies;
        // The strategies call this service, so neither could be constructed first if they took it as a dependency.
        _winStrategies.SetGameWinLoseProcessor(this);
        _loseStrategies.SetGameWinLoseProcessor(this);
    }

    /// <summary>
    /// Either sign is enough. The first catches a player on the way out while the finished entity
    /// still exists. The second makes that entity a precondition of the whole flow: without it the
    /// race UI is hidden and no screen follows.
    /// </summary>
    public bool IsRaceLeft => _travel.IsUnderWay || _results.Count == 0;

    public void NotifyWin(WinReason winReason) => ProcessWinAsync(winReason).Forget();

    public void NotifyLose(LoseReason loseReason) => ProcessLoseAsync(loseReason).Forget();

    public Task ShowWinScreenAsync(GameTimeAction timeAction, BackgroundAnimationType background, WinReason winReason)
    {
        // Repeated here because a strategy can call long after its Show. It stands before the
        // analytics call, so that a race the player has left is neither reported as a win nor
        // given a screen.
        if (IsRaceLeft)
            return Task.CompletedTask;
        _analytics.FinishSessionWithWin(winReason);
        Act(timeAction);
        var mode = _modes.GetCurrentGameMode();
        var entity = Describe(mode.WinScreenUIEntity, background, GrantRewardCondition.GameWin);
        // Without a satisfied rule the entity keeps a null MultiplyRewardAction, and the screen
        // then hides the offer.
        return ShowFinishScreenAsync(_doubleReward.HasDoubleReward(winReason) ? WithMultiplication(entity, mode) : entity);
    }

    /// <summary>
    /// Follows the win path with the lose wishes and the GameLose condition, but never adds a
    /// multiplication.
    /// </summary>
    public Task ShowLoseScreenAsync(GameTimeAction timeAction, BackgroundAnimationType background, LoseReason loseReason)
    {
        if (IsRaceLeft)
            return Task.CompletedTask;
        _analytics.FinishSessionWithLose(loseReason);
        Act(timeAction);
        return ShowFinishScreenAsync(Describe(_modes.GetCurrentGameMode().LoseScreenUIEntity, background, GrantRewardCondition.GameLose));
    }

    private async Task ProcessWinAsync(WinReason winReason)
    {
        await HideRaceUIAsync();
        // Looked up before the wreck, because the strategy's time action decides whether the slow
        // motion is played at all.
        var strategy = _winStrategies.FindApplicableStrategy(winReason);
        if (winReason.IsWreck())
            await ShowWreckAsync(strategy?.GetTimeActionBeforeShow());
        // Hiding the UI and the slow motion both take time in which the player can leave. Without
        // this check a strategy would present a race that is already gone.
        if (IsRaceLeft)
            return;
        if (strategy != null)
        {
            // Comes before Show, so that time and sound are already easing out when the
            // presentation starts. Without a strategy, ShowWinScreenAsync does this itself.
            Act(strategy.GetTimeActionBeforeShow());
            strategy.Show(winReason);
        }
        else
            await ShowWinScreenAsync(GameTimeAction.Pause, BackgroundAnimationType.Fade, winReason);
    }

    /// <summary>
    /// Takes the same steps in the same order as ProcessWinAsync, so a change to the order there
    /// usually belongs here too.
    /// </summary>
    private async Task ProcessLoseAsync(LoseReason loseReason)
    {
        await HideRaceUIAsync();
        var strategy = _loseStrategies.FindApplicableStrategy(loseReason);
        if (loseReason.IsWreck())
            await ShowWreckAsync(strategy?.GetTimeActionBeforeShow());
        if (IsRaceLeft)
            return;
        if (strategy != null)
        {
            Act(strategy.GetTimeActionBeforeShow());
            strategy.Show(loseReason);
        }
        else
            await ShowLoseScreenAsync(GameTimeAction.Pause, BackgroundAnimationType.Fade, loseReason);
    }

    /// <summary>Plays the crash in slow motion before a screen covers it, unless a strategy keeps the race running.</summary>
    private async Task ShowWreckAsync(GameTimeAction? strategyAction)
    {
        // With no strategy the action is null, which does not equal Nothing, so the wreck is
        // played.
        if (strategyAction == GameTimeAction.Nothing)
            return;
        await _time.SetTimeScaleAsync(WreckTimeScale, WreckSlowDownDuration);
        // Leaves the scale at 0.55, from which a Pause then eases on to 0. Nothing in this flow
        // sets it back to 1.
        await _time.SetTimeScaleAsync(WreckEndTimeScale, WreckDuration);
    }

    /// <summary>
    /// Includes the pause and settings screens, because a race can still be decided while a pause
    /// is easing the cars to a stop.
    /// </summary>
    private async Task HideRaceUIAsync()
    {
        _carMobileInputHUD.Hide();
        await _ui.HideAsync<SettingsScreen>();
        await _ui.HideAsync<PauseScreen>();
        await _ui.HideAsync<GameScreen>();
    }

    private void Act(GameTimeAction timeAction)
    {
        // Any action but Pause leaves time and sound as they are. Neither of the eases below is
        // awaited, so the caller goes on at once.
        if (timeAction != GameTimeAction.Pause)
            return;
        _carSound.SetVolume01Async(0, SilenceDuration).Forget();
        _time.SetTimeScaleAsync(0, StopDuration).Forget();
    }

    private Task ShowFinishScreenAsync(FinishScreenUIEntity entity)
    {
        var screen = _ui.FindUI<FinishScreen>() ?? throw new InvalidOperationException("The finish screen is not registered.");
        // Has to come before ShowAsync, because the screen's OnShown reads the entity.
        screen.SetScreenEntity(entity);
        return _ui.ShowAsync<FinishScreen>();
    }

    private FinishScreenUIEntity Describe(
        GameModeFinishScreenUIEntity wishes,
        BackgroundAnimationType background,
        GrantRewardCondition condition
    )
    {
        // The offer overrides the mode: when it forces the way to the menu, wishes of noButton and
        // replay end up as a home button alone.
        var next = _offer.IsForceToMenuToShowOffer ? NextGameButtonType.none : wishes.NextGameButtonType;
        // The labels and button types are fixed now, but the click actions look up the current
        // mode only when they run. The next action follows the overridden type, so with none it is
        // null.
        return new FinishScreenUIEntity
        {
            BackgroundAnimationType = background,
            FinishLabelType = wishes.FinishLabelType,
            NextGameButtonType = next,
            HasGoToMenuButton =
                _offer.IsForceToMenuToShowOffer || wishes.GoToMenuButtonAvailability == GoToMenuButtonAvailability.hasButton,
            CreateRewardHoldersAction = () =>
            {
                // The clear request is created first, so that holders from before are meant to go
                // before those of this condition are registered.
                _rewardRequests.CreateClearRewardsUIHoldersRequest();
                _rewardRequests.CreateRegisterRewardsUIHoldersRequest(condition);
            },
            GrantRewardsDuration = GrantDuration,
            GrantRewardsAction = () => _rewardRequests.CreateGrantRewardRequest(condition, RewardFactory.FinishScreenId, GrantDuration),
            ClickGoToMenuAction = () => _modes.GetCurrentGameMode().GoHomeAsync().Forget(),
            ClickNextGameAction = next switch
            {
                NextGameButtonType.next => () => _modes.GetCurrentGameMode().NextGameAsync().Forget(),
                NextGameButtonType.replay => () => _modes.GetCurrentGameMode().ReplayGameAsync().Forget(),
                _ => null,
            },
        };
    }

    /// <summary>
    /// Returns a copy with the offer added. Setting MultiplyRewardAction is what makes
    /// HasRewardMultiplication true. The label and the preview use the multiplier read now, while
    /// the action reads it again from the current mode when it runs. The preview is tied to
    /// GameWin, since only the win path calls this.
    /// </summary>
    private FinishScreenUIEntity WithMultiplication(FinishScreenUIEntity entity, IGameMode mode) =>
        entity with
        {
            RewardMultiplier = mode.RV_RewardMultiplier,
            MultiplyRewardAction = () =>
                _rewardRequests.CreateMultiplyGrantedRewardsRequest(
                    _modes.GetCurrentGameMode().RV_RewardMultiplier,
                    AnimationConstants.DoubleRewardAnimationDuration
                ),
            CurrenciesAfterDoubleReward = _rewardPreview.CreateCurrenciesAfterRewardMultiplier(
                GrantRewardCondition.GameWin,
                mode.RV_RewardMultiplier
            ),
        };
}
