/*
 * Runs the campaign as a set of trips between the menu and the race state. The race cards start a
 * race through Play; the finish screen leads home, to a replay or to the next race. Each route
 * passes its own interstitial placement as the trip's Break. The way to the next race goes through
 * the menu, where ShowRaceCards puts the cards in front, so that race too begins with Play.
 */
using Slipline.Game.Menu;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>The campaign: race cards, race, and back to the cards after a win.</summary>
public sealed class EliminationRaceGameMode(
    ITravel travel,
    IPriorityScheduler scheduler,
    IFullScreenUIService ui,
    IEliminationRaceProgressionService progression,
    IEliminationRaceSelectionUIService selection,
    IAdPlacementFactory placements
) : IGameMode
{
    private const string Place = "elimination_race_mode";
    private const string FinishPlace = "finish_screen";

    private readonly IInterstitialAdPlacement _playBreak = placements.CreateInterstitial(Place, "start_play");
    private readonly IInterstitialAdPlacement _endBreak = placements.CreateInterstitial(Place, "end_game");
    /// <summary>
    /// The names at the finish screen carry the mode's hash, as the place itself does not say which
    /// mode it belongs to.
    /// </summary>
    private readonly IInterstitialAdPlacement _homeBreak = placements.CreateInterstitial(FinishPlace, $"home_{GameModeHash.Campaign}");
    private readonly IInterstitialAdPlacement _replayBreak = placements.CreateInterstitial(FinishPlace, $"replay_{GameModeHash.Campaign}");
    private readonly IInterstitialAdPlacement _nextBreak = placements.CreateInterstitial(FinishPlace, $"next_{GameModeHash.Campaign}");

    public GameModeHash GameModeHash => GameModeHash.Campaign;

    public GameModeFinishScreenUIEntity WinScreenUIEntity =>
        GameModeFinishScreenUIEntity.Win(
            GoToMenuButtonAvailability.hasButton,
            IsChapterCompleted ? NextGameButtonType.none : NextGameButtonType.next
        );

    public GameModeFinishScreenUIEntity LoseScreenUIEntity =>
        GameModeFinishScreenUIEntity.Lose(GoToMenuButtonAvailability.hasButton, NextGameButtonType.replay);

    /// <summary>
    /// True when the next race lies in another chapter, for instance current 1_4 and next 2_0. The
    /// win screen then has no Next button, and the player goes on by way of the menu.
    /// </summary>
    private bool IsChapterCompleted => progression.GetCurrentRaceNumber().ChapterIndex != progression.GetNextRaceNumber().ChapterIndex;

    public Task EnterModeAsync()
    {
        // The task is complete once the cards have been requested; the race starts later, when the
        // screen calls Play.
        selection.ShowScreenFromGameModeSelection(Play);
        return Task.CompletedTask;
    }

    public bool IsLostWhenEnded => true;

    /// <summary>
    /// Makes the same trip as GoHomeAsync, but with its own placement, which keeps the two exits
    /// apart.
    /// </summary>
    public Task EndGameAsync() => travel.GoAsync<MenuGSM>(new() { PassesIdleState = true, Break = _endBreak });

    public Task GoHomeAsync() => travel.GoAsync<MenuGSM>(new() { PassesIdleState = true, Break = _homeBreak });

    /// <summary>
    /// Returns straight to the race state without showing the cards.
    /// </summary>
    public Task ReplayGameAsync() =>
        travel.GoAsync<EliminationRaceModeGSM>(
            new()
            {
                PassesIdleState = true,
                Break = _replayBreak,
                CollectsGarbage = true,
            }
        );

    /// <summary>Holds the scheduler's turn, so that no menu pop-up opens before the race cards are shown.</summary>
    public async Task NextGameAsync()
    {
        var turn = await scheduler.WaitForExecutionAsync(PriorityConst.AppFlow, static () => true);
        try
        {
            // Awaited inside the try, so the turn is held for the whole trip and not just for its
            // start.
            await travel.GoAsync<MenuGSM>(
                new()
                {
                    PassesIdleState = true,
                    Break = _nextBreak,
                    CollectsGarbage = true,
                    OnArrival = ShowRaceCards,
                }
            );
        }
        finally
        {
            // Also runs when the trip fails; otherwise the turn would stay taken and hold up
            // whatever waits for it.
            turn.Complete();
        }
    }

    /// <summary>
    /// The screen takes a plain callback, so the trip is started without being awaited. The cards
    /// are not hidden here: HideScreen goes along with the request, and the trip calls it.
    /// </summary>
    private void Play() =>
        travel
            .GoAsync<EliminationRaceModeGSM>(
                new()
                {
                    ShowsLoading = true,
                    HideScreens = selection.HideScreen,
                    PassesIdleState = true,
                    Break = _playBreak,
                    CollectsGarbage = true,
                }
            )
            .Forget();

    private void ShowRaceCards()
    {
        // The trip ends in the menu, so its screen is hidden before the cards appear. They get the
        // same Play callback as in EnterModeAsync.
        ui.InstantHide<MenuScreen>();
        selection.InstantShow(Play);
    }
}

/// <summary>
/// Lets a campaign win qualify for the double reward by its win reason alone; any other reason
/// fails this rule.
/// </summary>
public sealed class DoubleRewardWhenEliminationRaceWin : IDoubleRewardApplicableRule
{
    public bool IsSatisfied(WinReason winReason) => winReason == WinReason.elimination_race_win;
}
