/*
 * Runs the free ride from the menu side: choosing a map, starting, quitting, replaying and going
 * home. EnterModeAsync swaps the mode selection for the map list, whose two actions lead to
 * PlayAsync or back again. Each journey goes through the travel service with options that name its
 * own ad break. Ending a ride depends on the countdown: before it finishes the player simply
 * leaves, afterwards the ride is closed as a win. The rule at the end lets both ways of finishing
 * a ride have their reward multiplied.
 */
using Slipline.Game.Menu;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.World;

namespace Slipline.Game.Modes.FreeRide;

/// <summary>The free ride: any map and traffic, with pay for good driving until the car is wrecked or the player ends it.</summary>
public sealed class FreeRideGameMode(
    ITravel travel,
    IGameModeSelectorUIService modeSelection,
    IRaceMapSelectorUIService mapSelection,
    ICountdownStatusService countdown,
    IWinLoseFactory winLose,
    IAdPlacementFactory placements
) : IGameMode
{
    private const string Place = "free_ride_mode";

    /// <summary>
    /// Each way in or out has its own placement, so the breaks can be told apart. They are created
    /// once, together with the mode.
    /// </summary>
    private readonly IInterstitialAdPlacement _playBreak = placements.CreateInterstitial(Place, "start_play");
    private readonly IInterstitialAdPlacement _exitBreak = placements.CreateInterstitial(Place, "exit");
    private readonly IInterstitialAdPlacement _replayBreak = placements.CreateInterstitial(Place, "replay");
    /// <summary>
    /// Belongs to the finish screen's place, not to this mode's, so the mode's name goes into the
    /// placement name to keep it distinct.
    /// </summary>
    private readonly IInterstitialAdPlacement _homeBreak = placements.CreateInterstitial("finish_screen", $"home_{GameModeHash.FreeRide}");

    public GameModeHash GameModeHash => GameModeHash.FreeRide;
    public GameModeFinishScreenUIEntity WinScreenUIEntity =>
        new(FinishLabelType.RaceFinish, GoToMenuButtonAvailability.hasButton, NextGameButtonType.replay);
    /// <summary>
    /// A ride has no real defeat, so both outcomes show the same screen with a menu and a replay
    /// button.
    /// </summary>
    public GameModeFinishScreenUIEntity LoseScreenUIEntity => WinScreenUIEntity;

    /// <summary>
    /// Both slides run together, and the task ends when both are done. The player's choice comes
    /// later through the two actions, whose tasks are not awaited.
    /// </summary>
    public Task EnterModeAsync() =>
        Task.WhenAll(
            modeSelection.AnimateSlideHideAsync(),
            mapSelection.SlideShowAsync(
                new(() => PlayAsync().Forget(), () => ReturnToModesAsync().Forget(), MapsTypes.All, TrafficSettings.Has)
            )
        );

    /// <summary>Quitting after the countdown counts as a win, so that the ride is paid.</summary>
    public Task EndGameAsync()
    {
        // Nothing has been driven yet, so the player goes to the menu without a win or a finish
        // screen.
        if (countdown.IsRunning)
            return travel.GoAsync<MenuGSM>(new() { PassesIdleState = true, Break = _exitBreak });
        // Only asks for the win; no journey starts from here, and the task is already complete on
        // return.
        winLose.TryWin(WinReason.free_ride_exit);
        return Task.CompletedTask;
    }

    public Task GoHomeAsync() => travel.GoAsync<MenuGSM>(new() { PassesIdleState = true, Break = _homeBreak });

    /// <summary>
    /// Travels to the same state machine again, so the ride is set up afresh. Unlike PlayAsync it
    /// has no map list to hide and asks for no loading screen.
    /// </summary>
    public Task ReplayGameAsync() =>
        travel.GoAsync<FreeRideGSM>(
            new()
            {
                PassesIdleState = true,
                Break = _replayBreak,
                CollectsGarbage = true,
            }
        );

    /// <summary>
    /// The map list is passed as the screen to hide, which leaves the moment of hiding to the
    /// journey.
    /// </summary>
    private Task PlayAsync() =>
        travel.GoAsync<FreeRideGSM>(
            new()
            {
                ShowsLoading = true,
                HideScreens = mapSelection.InstantHide,
                PassesIdleState = true,
                Break = _playBreak,
                CollectsGarbage = true,
            }
        );

    private Task ReturnToModesAsync() => Task.WhenAll(modeSelection.AnimateSlideShowAsync(), mapSelection.SlideHideAsync());
}

/// <summary>Offers to multiply the reward of every free ride.</summary>
public sealed class DoubleRewardWhenFreeRideRule : IDoubleRewardApplicableRule
{
    /// <summary>
    /// Lists the two reasons a free ride can end with; a new one must be added here to get the
    /// offer.
    /// </summary>
    public bool IsSatisfied(WinReason winReason) => winReason is WinReason.free_ride_exit or WinReason.free_ride_crashed;
}
