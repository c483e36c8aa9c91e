/*
 * Leads the player through a battle by asking the travel service for the next state.
 * EnterModeAsync swaps the mode list for the map screen, a chosen map leads to the rival
 * selection, and confirming there starts the race. From the finish screen the way goes to a
 * replay, to another rival or to the menu. The options given to each trip say what happens on the
 * way, such as which ad break belongs to it.
 */
using Slipline.Game.Menu;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Battle;

/// <summary>Leaves the rival selection: back to the menu, or into the battle.</summary>
public interface IBattleGameMode
{
    void ExitPvpBotSelection();
    void ConfirmPvpBotSelectionAndEnterGame();
}

/// <summary>The battle against one rival: map screen, rival selection, race, and back to the selection after a win.</summary>
public sealed class BattleGameMode(
    ITravel travel,
    IGameModeSelectorUIService modeSelection,
    IRaceMapSelectorUIService mapSelection,
    IBattleModeTutorial tutorial,
    IAdPlacementFactory placements
) : IGameMode, IBattleGameMode
{
    private const string Place = "battle_mode";
    private const string FinishPlace = "finish_screen";

    /// <summary>
    /// One placement for each route, created along with the mode and reused for each battle, so
    /// that the breaks can be told apart by place and action.
    /// </summary>
    private readonly IInterstitialAdPlacement _playBreak = placements.CreateInterstitial(Place, "start_play");
    private readonly IInterstitialAdPlacement _exitBreak = placements.CreateInterstitial(Place, "exit");
    private readonly IInterstitialAdPlacement _homeBreak = placements.CreateInterstitial(FinishPlace, $"home_{GameModeHash.Battle}");
    private readonly IInterstitialAdPlacement _nextBreak = placements.CreateInterstitial(FinishPlace, $"next_{GameModeHash.Battle}");
    private readonly IInterstitialAdPlacement _replayBreak = placements.CreateInterstitial(FinishPlace, $"replay_{GameModeHash.Battle}");

    public GameModeHash GameModeHash => GameModeHash.Battle;

    public GameModeFinishScreenUIEntity WinScreenUIEntity =>
        GameModeFinishScreenUIEntity.Win(GoToMenuButtonAvailability.hasButton, NextGameButtonType.next);

    public GameModeFinishScreenUIEntity LoseScreenUIEntity =>
        GameModeFinishScreenUIEntity.Lose(GoToMenuButtonAvailability.hasButton, NextGameButtonType.replay);

    /// <summary>
    /// Both slides run at the same time, and the task completes when both have ended. The first
    /// callback goes on to the rivals and the second returns to the modes; they start their task
    /// without waiting for it.
    /// </summary>
    public Task EnterModeAsync() =>
        Task.WhenAll(
            modeSelection.AnimateSlideHideAsync(),
            mapSelection.SlideShowAsync(
                new(
                    () => ChooseRivalAsync().Forget(),
                    () => ReturnToModesAsync().Forget(),
                    MapsTypes.ShowOnlyHighways,
                    TrafficSettings.None
                )
            )
        );

    public void ExitPvpBotSelection() => travel.GoAsync<MenuGSM>(new()).Forget();

    /// <summary>
    /// Until the tutorial is completed, the race starts without an ad break. A replay passes its
    /// own break without this check.
    /// </summary>
    public void ConfirmPvpBotSelectionAndEnterGame() => RaceAsync(tutorial.IsCompleted ? _playBreak : null).Forget();

    public Task ReplayGameAsync() => RaceAsync(_replayBreak);

    /// <summary>
    /// Returns to the rival selection instead of starting a race, so the next battle passes through
    /// ConfirmPvpBotSelectionAndEnterGame again.
    /// </summary>
    public Task NextGameAsync() => travel.GoAsync<PvpBotSelectionGSM>(new() { PassesIdleState = true, Break = _nextBreak });

    public Task GoHomeAsync() => travel.GoAsync<MenuGSM>(new() { PassesIdleState = true, Break = _homeBreak });

    public bool IsLostWhenEnded => true;

    /// <summary>
    /// Goes to the menu as GoHomeAsync does, but with the exit break in place of the finish
    /// screen's.
    /// </summary>
    public Task EndGameAsync() => travel.GoAsync<MenuGSM>(new() { PassesIdleState = true, Break = _exitBreak });

    /// <summary>
    /// The map screen is not hidden here. Its hide method goes along with the trip, which leaves
    /// the moment to the travel service.
    /// </summary>
    private Task ChooseRivalAsync() =>
        travel.GoAsync<PvpBotSelectionGSM>(new() { ShowsLoading = true, HideScreens = mapSelection.InstantHide });

    /// <summary>
    /// Shared by the first start and the replay, which differ only in the break; null means that
    /// none is passed on.
    /// </summary>
    private Task RaceAsync(IInterstitialAdPlacement? adBreak) =>
        travel.GoAsync<BattleModeGSM>(
            new()
            {
                PassesIdleState = true,
                Break = adBreak,
                CollectsGarbage = true,
            }
        );

    /// <summary>
    /// The reverse of EnterModeAsync: the modes slide in while the map screen slides out.
    /// </summary>
    private Task ReturnToModesAsync() => Task.WhenAll(modeSelection.AnimateSlideShowAsync(), mapSelection.SlideHideAsync());
}

public sealed class DoubleRewardWhenBattleWinRule : IDoubleRewardApplicableRule
{
    public bool IsSatisfied(WinReason winReason) => winReason == WinReason.battle_win;
}
