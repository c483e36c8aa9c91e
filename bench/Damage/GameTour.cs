using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Events;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;

namespace Slipline.Bench;

/// <summary>Opens every page of the garage and starts every mode. Throws if that fails.</summary>
internal static class GameTour
{
    private const float CountdownAndStart = 7;

    public static void Go(PlayedGame game)
    {
        // Damage may have reset the campaign, which unlocks the other modes, or ended the week.
        game.Wait(
            "The menu",
            () =>
            {
                game.Find<WeeklyEventsRewardScreen>()?.ClaimRewardButton.Submit();
                return game.Find<MenuScreen>()?.PlayButton.IsUsable == true;
            }
        );
        game.UnlockEvents();
        VisitPages(game);

        game.StartFreeRide(0);
        DriveOff(game);
        game.OpenRivalSelection();
        game.Press<PvpBotSelectionScreen>(static s => s.PlayButton);
        DriveOff(game);
        foreach (var mode in (GameModeHash[])[GameModeHash.TrafficWeaveEvent, GameModeHash.DriftEvent])
        {
            game.OpenEvent(mode);
            game.Press<WeeklyEventStatisticsScreen>(static s => s.PlayButton);
            DriveOff(game);
        }

        // Later chapters require a car of a higher class.
        var cars = game.Get<IPlayerCarSkinController>();
        cars.ForceUnlockAllSkins();
        cars.TrySaveSelectedSkinByHash(Ixion.Car.Hash);
        game.OpenRaceCards();
        // An index beyond the last race means that the campaign is complete, and only the cards can be viewed.
        if (!game.Get<IEliminationRaceConfigProvider>().HasRace(game.Get<IEliminationRaceProgressionService>().GetCurrentRaceNumber()))
            return;
        game.StartCampaignRace();
        DriveOff(game);
    }

    private static void VisitPages(PlayedGame game)
    {
        game.Press<CurrenciesScreenWithTopBar>(static bar => bar.SettingsButton);
        foreach (var _ in game.Find<SettingsScreen>()!.Tabs)
            game.Tap(Key.E);
        game.Tap(Key.Escape);
        game.Press<MenuScreen>(static menu => menu.MissionsButton.Button);
        game.Tap(Key.E);
        game.Tap(Key.Escape);

        game.Press<MenuScreen>(static menu => menu.StoreButton);
        game.Press<SkinsStoreScreen>(static store => store.CarSelectionTab.ModifyCarButton);
        var hub = game.Find<SkinsStoreScreen>()!.ModifyCarTab;
        foreach (var page in (Button[])[hub.UpgradesButton, hub.PaintButton, hub.RimsStoreButton, hub.SuspensionButton])
        {
            game.Press<SkinsStoreScreen>(_ => page);
            game.Tap(Key.E);
            game.Tap(Key.Escape);
        }
        game.Tap(Key.Escape);
        game.Tap(Key.Escape);
    }

    private static void DriveOff(PlayedGame game)
    {
        game.Drive(new KeyHolder(Key.Up), CountdownAndStart);
        if (game.Player is not { isGrounded: true, CarController.SpeedKmh: > 5 and < 400 })
            throw new InvalidOperationException($"The car does not drive: {game.Player?.CarController.SpeedKmh} km/h.");

        game.EndRide();
        game.Wait(
            "The way back to the garage",
            () =>
            {
                game.Find<FinishScreen>()?.HomeButton.Submit();
                game.Find<WeeklyEventFinishScreen>()?.NextButton.Submit();
                if (game.Get<ITravel>().IsUnderWay || game.Player != null)
                    return false;
                if (game.Find<MenuScreen>()?.PlayButton.IsUsable == true)
                    return true;
                game.Tap(Key.Escape);
                return false;
            }
        );
    }
}
