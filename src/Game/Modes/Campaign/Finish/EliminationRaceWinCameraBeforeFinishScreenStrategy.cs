/*
 * Leads from a won elimination race to its result. A map's scene hands over its camera through
 * IEliminationRaceWinCamera, and the strategy keeps it until the win, so both interfaces must be
 * served by one object. Show then plays the camera's shot, checks that the race has not been left,
 * and opens either the prize screen or the processor's win screen. The processor must be set
 * before Show.
 */
using Slipline.Engine.Entities;
using Slipline.Game.App;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

public interface IEliminationRaceWinCamera
{
    /// <summary>Keeps the camera for the next win, in place of an earlier one.</summary>
    void SetCameraBehaviour(FinishCameraBehaviour behaviour);
}

/// <summary>After a win: the slow-motion camera, then the prize car or the finish screen.</summary>
public sealed class EliminationRaceWinCameraBeforeFinishScreenStrategy(
    GameContext game,
    IEliminationRaceConfigProvider configs,
    IEliminationRaceProgressionService progression,
    IGameModeAnalyticsService analytics,
    ITimeService time,
    ICarSoundService carSound,
    IFullScreenUIService ui,
    IGameModeSelector modes,
    IPlayerCarSkinController cars,
    IRewardRequestsFactory rewardRequests
) : IBeforeFinishScreenWinStrategy, IEliminationRaceWinCamera
{
    private const float SilenceSeconds = 0.3f;
    private const float StopSeconds = 2;

    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Transform));
    private FinishCameraBehaviour? _camera;
    private IGameWinLoseProcessorService _processor = null!;

    public void SetCameraBehaviour(FinishCameraBehaviour behaviour) => _camera = behaviour;

    public void SetParentWinLoseProcessorServiceDependency(IGameWinLoseProcessorService processor) => _processor = processor;

    public bool IsApplicable(WinReason reason) => reason == WinReason.elimination_race_win;

    public GameTimeAction GetTimeActionBeforeShow() => GameTimeAction.Nothing;

    public void Show(WinReason reason) => ShowAsync(reason).Forget();

    private async Task ShowAsync(WinReason reason)
    {
        // Without a camera or a player there is no shot, and the result follows at once.
        if (!_camera.IsGone() && _players.First is { } player)
            await _camera.AnimateCameraAsync(player.Transform);
        // The race can be left during the awaited shot; then neither a screen nor a reward may
        // follow.
        if (_processor.IsRaceLeft)
            return;

        // The current number still names the won race, although the win may already be saved, so
        // this finds the prize of that race and not of the next. A race without a config gets the
        // finish screen.
        if (configs.FindRaceConfig(progression.GetCurrentRaceNumber()) is { HasCarReward: true } race)
            await ShowPrizeAsync(race.CarRewardHash, reason);
        else
            await _processor.ShowWinScreenAsync(GameTimeAction.Pause, BackgroundAnimationType.Fade, reason);
    }

    /// <summary>The car already belongs to the player. This screen replaces the finish screen, so it pays the money too.</summary>
    private Task ShowPrizeAsync(int carHash, WinReason reason)
    {
        analytics.FinishSessionWithWin(reason);
        carSound.SetVolume01Async(0, SilenceSeconds).Forget();
        // Not awaited: the screen opens while time slows to a stop over 2 seconds.
        time.SetTimeScaleAsync(0, StopSeconds).Forget();
        rewardRequests.CreateGrantRewardRequest(
            GrantRewardCondition.GameWin,
            RewardFactory.FinishScreenId,
            AnimationConstants.RewardHoldersOnFinishScreenAnimationDuration
        );
        return ui.ShowAsync<FinishScreenClaimCar, ClaimCarOnFinishScreenUIEntity>(
            new(cars.FindSkinSettingsByHash(carHash).Config.Icon, () => modes.GetCurrentGameMode().GoHomeAsync().Forget())
        );
    }
}
