/*
 * Takes the player from the menu into a run and back. EnterModeAsync reads the map from the
 * current event's config and passes it to EnterRunAsync, which selects the map, registers the race
 * state and then travels to it. EndGameAsync and GoHomeAsync both travel to the menu and differ
 * only in the interstitial they pass.
 */
using Slipline.Game.App;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Events;

/// <summary>Leads into the run of a weekly event and back to the menu. Each event's sub-container has its own instance.</summary>
public sealed class EventRunTravel(
    ITravel travel,
    IGame game,
    IGsmStateFactory stateFactory,
    IFullScreenUIService ui,
    IRaceMapSelector maps
)
{
    public Task EnterRunAsync<TState>(string raceMapHash, IInterstitialAdPlacement interstitial)
        where TState : class, IGSMState
    {
        // The map and the state must be in place before GoAsync, which is given only the type of
        // the state and no map.
        maps.SetCurrentRaceMap(raceMapHash);
        game.TryRegisterState<TState>(stateFactory);
        return travel.GoAsync<TState>(
            new()
            {
                ShowsLoading = true,
                HideScreens = ui.InstantHide<WeeklyEventStatisticsScreen>,
                PassesIdleState = true,
                Break = interstitial,
                CollectsGarbage = true,
            }
        );
    }

    /// <summary>
    /// Hides the finish screen, not the statistics screen as on the way in, and asks for neither a
    /// loading screen nor a garbage collection.
    /// </summary>
    public Task GoHomeAsync(IInterstitialAdPlacement interstitial) =>
        travel.GoAsync<MenuGSM>(
            new()
            {
                HideScreens = ui.InstantHide<WeeklyEventFinishScreen>,
                PassesIdleState = true,
                Break = interstitial,
            }
        );
}

/// <summary>A timed run on the week's map. It pays nothing by itself, and has no replay and no revive.</summary>
public abstract class WeeklyEventGameMode<TState>(
    string adPlace,
    EventRunTravel travel,
    IWeeklyEventConfigProvider config,
    IAdPlacementFactory placements
) : IGameMode
    where TState : class, IGSMState
{
    /// <summary>
    /// The three placements share the ad place and differ in the second key, one for each route:
    /// into the run, out at its end, and home by request.
    /// </summary>
    private readonly IInterstitialAdPlacement _playInterstitial = placements.CreateInterstitial(adPlace, "start_play");
    private readonly IInterstitialAdPlacement _exitModeInterstitial = placements.CreateInterstitial(adPlace, "exit");
    private readonly IInterstitialAdPlacement _goHomeInterstitial = placements.CreateInterstitial(adPlace, "go_home");

    public abstract GameModeHash GameModeHash { get; }

    /// <summary>
    /// Neither result offers a menu or next-game button. The way out is the button of
    /// WeeklyEventFinishScreen, which calls GoHomeAsync on the current mode.
    /// </summary>
    public GameModeFinishScreenUIEntity LoseScreenUIEntity =>
        GameModeFinishScreenUIEntity.Lose(GoToMenuButtonAvailability.noButton, NextGameButtonType.none);
    public GameModeFinishScreenUIEntity WinScreenUIEntity =>
        GameModeFinishScreenUIEntity.Win(GoToMenuButtonAvailability.noButton, NextGameButtonType.none);

    /// <summary>
    /// The config is read on each entry, so the map follows the event that is current at that time.
    /// </summary>
    public Task EnterModeAsync() => travel.EnterRunAsync<TState>(config.GetCurrentEventConfig().RaceMapHash, _playInterstitial);

    public bool IsLostWhenEnded => true;

    public Task EndGameAsync() => travel.GoHomeAsync(_exitModeInterstitial);

    public Task GoHomeAsync() => travel.GoHomeAsync(_goHomeInterstitial);
}
