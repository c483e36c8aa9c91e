using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Events;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline;

public sealed partial class ScreenTour
{
    private void VisitMenus()
    {
        // Once with everything locked, and again after some races.
        SeeWaysToRace("new");
        Game.UnlockEvents();
        SeeWaysToRace("later");
        Game.PressOnce(Game.OpenRaceCards().Button);
        See("race-warning");
        GoBack(3);

        // This reward is further down the list than the screen reaches.
        Game.Get<IAchievementsService>().IncrementValue_WithoutSave(MissionType.UnlockCars, 1);
        Game.Press<MenuScreen>(static menu => menu.MissionsButton.Button);
        See("missions-daily");
        Game.Tap(Key.E);
        See("missions-achievements");
        GoBack(1);

        Game.Press<OpenWeeklyEventsButton>(static s => s.Button);
        See("events");
        GoBack(1);
        Game.OpenEvent(GameModeHash.TrafficWeaveEvent);
        See("event-weave", CameraSeconds);
        GoBack(2);
        Game.OpenEvent(GameModeHash.DriftEvent);
        See("event-drift", CameraSeconds);
        GoBack(2);

        Game.Press<CurrenciesScreenWithTopBar>(static bar => bar.SettingsButton);
        foreach (var tab in Game.Find<SettingsScreen>()!.Tabs)
        {
            See($"settings-{tab.GetType().Name}");
            Game.Tap(Key.E);
        }
        GoBack(1);
    }

    private void SeeWaysToRace(string when)
    {
        See($"garage-{when}");
        Game.Press<MenuScreen>(static s => s.PlayButton);
        See($"modes-{when}");
        GoBack(1);
        Game.ChooseFreeRide();
        See($"roads-{when}");
        // The locked roads are further down the list than the screen reaches.
        foreach (var key in new[] { Key.Down, Key.Down, Key.Down })
            Game.Tap(key);
        See($"roads-below-{when}");
        Game.Tap(Key.Tab);
        See("traffic");
        GoBack(3);
        Game.OpenRaceCards();
        See($"race-cards-{when}");
        GoBack(2);
    }

    private void SeeCompleteCampaign()
    {
        Game.CompleteCampaignRaces(Game.Get<IEliminationRaceChapterProgressService>().GetTotalRacesCount());
        Game.Press<MenuScreen>(static s => s.PlayButton);
        See("modes-complete");
        GoBack(1);
    }

    private void VisitStore()
    {
        SetMoney(Vireo.Car.Price + 1_500);
        Game.Press<MenuScreen>(static menu => menu.StoreButton);
        var store = Game.Find<SkinsStoreScreen>()!;
        var cars = store.CarSelectionTab;
        See("store-own-car");
        Game.PressOnce(cars.LiverySegmentButtons[1].Button);
        See("store-livery");
        Game.PressOnce(cars.LiverySegmentButtons[0].Button);
        Game.TryOn(Sprig.Car);
        See("store-prize-car", CameraSeconds);
        Game.TryOn(Vireo.Car);
        See("store-car-to-buy", CameraSeconds);
        Game.Press<SkinsStoreScreen>(_ => cars.BuySkinForPriceButton.AffordableButton);
        See("store-new-car", CameraSeconds);
        Game.Press<SkinsStoreScreen>(_ => store.NewCarTab.ContinueButton);
        VisitWorkshop(store);

        Game.TryOn(Aldane.Car);
        See("store-car-too-dear", CameraSeconds);
        Game.PressOnce(cars.TestDriveButton.ActiveTestDriveButton.Button);
        See("pit-stop-test-drive");
        Game.Pass(PitStopScreen.Duration);
        See("test-drive-roads");
        GoBack(1);
        See("store-test-drive");
        GoBack(1);
    }

    private void VisitWorkshop(SkinsStoreScreen store)
    {
        Game.Press<SkinsStoreScreen>(_ => store.CarSelectionTab.ModifyCarButton);
        See("workshop");
        var hub = store.ModifyCarTab;
        (string Name, Button Page)[] pages =
        [
            ("upgrades", hub.UpgradesButton),
            ("paint", hub.PaintButton),
            ("wheels", hub.RimsStoreButton),
            ("stance", hub.SuspensionButton),
        ];
        foreach (var (name, page) in pages)
        {
            Game.Press<SkinsStoreScreen>(_ => page);
            See($"workshop-{name}");
            Game.Tap(Key.E);
            Game.Tap(Key.Right);
            See($"workshop-{name}-changed");
            GoBack(1);
        }
        GoBack(1);
    }

    private void ShowNotices()
    {
        Game.Get<IInternetConnectionService>().ShowNoInternetConnectionPopUp();
        See("no-connection");
        Game.Press<NoInternetConnectionScreen>(static s => s.ClosePopUpButton);
        string[] notices =
        [
            "SaveValueDamaged",
            "SaveRestored",
            "SaveUnreadable",
            "SaveLost",
            "CannotSave",
            "SavedAgain",
            "RaceFailed",
            "NoBrowser",
        ];
        foreach (var notice in notices)
        {
            Game.Get<IToastService>().Show($"Toast.{notice}", "progress.previous.json");
            See($"notice-{notice}");
            Game.Wait("The end of the notice", () => Game.Find<ToastScreen>() is not { IsLive: true });
        }
        Game.Get<IFullScreenUIService>().InstantShow<UpdateRequiredScreen, UpdateRequiredScreenUIEntity>(new("https://example.com"));
        See("update-required");
    }
}
