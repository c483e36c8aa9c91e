/*
 * Leads from the car store over the map selection into a test drive and back. EnterModeAsync
 * replaces the store with the map screen, whose callbacks either start the race through ITravel or
 * bring the store back. Both finish screens are the same, since a test drive has no separate way
 * to lose.
 */
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Modes.TestDrive;

/// <summary>A free ride in a car from the store that the player does not own yet.</summary>
public sealed class TestDriveGameMode(
    ITravel travel,
    IFullScreenUIService ui,
    IRaceMapSelectorUIService mapSelection,
    ICountdownStatusService countdown,
    IWinLoseFactory winLose
) : IGameMode
{
    public GameModeHash GameModeHash => GameModeHash.TestDrive;
    public GameModeFinishScreenUIEntity WinScreenUIEntity =>
        new(FinishLabelType.RaceFinish, GoToMenuButtonAvailability.hasButton, NextGameButtonType.none);
    public GameModeFinishScreenUIEntity LoseScreenUIEntity => WinScreenUIEntity;

    public Task EnterModeAsync()
    {
        // The store's state is saved here because ReturnToStore restores it when the player backs
        // out of the map selection.
        ui.InstantHide<SkinsStoreScreen, SkinsStoreScreenHideUIEntity>(SkinsStoreScreenHideUIEntity.SaveStateEntity);
        mapSelection.InstantShow(new(() => PlayAsync().Forget(), ReturnToStore, MapsTypes.All, TrafficSettings.Has));
        return Task.CompletedTask;
    }

    public Task EndGameAsync()
    {
        // During the countdown the drive has not begun, so the player goes to the menu without a
        // result. Later, leaving counts as a win.
        if (countdown.IsRunning)
            return GoHomeAsync();
        winLose.TryWin(WinReason.free_ride_exit);
        return Task.CompletedTask;
    }

    public Task GoHomeAsync() => travel.GoAsync<MenuGSM>(new());

    /// <summary>
    /// The map screen is hidden by the journey, which does so only once the curtain has closed.
    /// </summary>
    private Task PlayAsync() => travel.GoAsync<TestDriveGSM>(new() { ShowsLoading = true, HideScreens = mapSelection.InstantHide });

    private void ReturnToStore()
    {
        mapSelection.InstantHide();
        ui.InstantShow<SkinsStoreScreen, SkinsStoreScreenShowUIEntity>(SkinsStoreScreenShowUIEntity.RestoreState());
    }
}
