using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Events;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Bench;

/// <summary>
/// Plays until the saved game has values of every kind: campaign, battles, a customised car, a running week and settings.
/// </summary>
internal static class FullSave
{
    private const int Plenty = 100_000;

    public static PlayedGame Start(string folder) => new(folder, StoppedClock.At(new(2030, 1, 1)));

    /// <param name="racesWon">Number of campaign races that count as won.</param>
    public static void Create(string folder, int racesWon)
    {
        File.WriteAllText(Path.Combine(folder, "remote.json"), $$"""{ "{{RemoteConfigKeys.MissionsEnabled}}": true }""");
        using var game = Start(folder);
        game.Get<MoneyController>().IncreaseSoftCurrency(Plenty);
        game.Get<GemsController>().IncreaseSoftCurrency(Plenty);
        game.Get<IPlayerCarSkinController>().ForceUnlockAllSkins();
        Restyle(game);
        WinRaces(game, racesWon);
        game.WaitForTheWeek();
        foreach (var weeklyEvent in game.Get<IReadOnlyList<IWeeklyEvent>>())
            weeklyEvent.LeaderboardService.TryUpdatePlayerRecord(1000);
        RidePay.Of(game, WayToDrive.Good, seconds: 10);
        GameTour.Go(game);
        game.Get<IPlayerCarSkinController>().TrySaveSelectedSkinByHash(CarList.All[0].Hash);
        ChangeSettings(game);
    }

    /// <summary>Customises the first car, which is also selected when the saved selection is damaged.</summary>
    private static void Restyle(PlayedGame game)
    {
        var car = CarList.All[0];
        game.Get<IStatInfoService>().UpgradeStatForCar(StatType.MaxSpeed, car.Hash);
        game.Press<MenuScreen>(static menu => menu.StoreButton);
        var store = game.Find<SkinsStoreScreen>()!;
        var cars = store.CarSelectionTab;
        var hub = store.ModifyCarTab;
        var paint = store.CarPaintTab;
        var swatches = paint.Controls.ColorPicker.Swatches;

        Press(cars.LiverySegmentButtons[1].Button, cars.BuySkinForPriceButton.AffordableButton, cars.ModifyCarButton);
        Press(hub.PaintButton, paint.RemoveLiveryButton, swatches[7].Button);
        Tap(Key.E);
        Press(swatches[2].Button, paint.PaintButton.AffordableButton);
        Tap(Key.Escape);
        Press(hub.RimsStoreButton);
        Tap(Key.Right, Key.Enter, Key.Enter, Key.Escape);
        Press(hub.SuspensionButton);
        Tap(Key.Right, Key.Down, Key.Right, Key.Down, Key.Right);
        Press(store.CarSuspensionTab.ApplyModificationsButton.AffordableButton);
        Tap(Key.Escape, Key.Escape, Key.Escape);

        void Press(params Control[] controls)
        {
            foreach (var control in controls)
            {
                game.Wait(control.SceneObject.Name, () => control.IsUsable);
                game.PressOnce(control);
            }
        }

        void Tap(params Key[] keys) => Array.ForEach(keys, game.Tap);
    }

    private static void WinRaces(PlayedGame game, int racesWon)
    {
        game.OpenRaceCards();
        game.StartCampaignRace();
        game.Drive(new KeyHolder(), seconds: 6);
        game.DecideCampaignRace(isWon: true);
        game.LeaveCampaignResult();
        game.CompleteCampaignRaces(racesWon - 1);

        game.OpenRivalSelection();
        game.Challenge(Difficulty.Easy);
        game.Drive(new KeyHolder(), seconds: 6);
        game.Tap(Key.C);
        game.Get<IWinLoseFactory>().TryWin(WinReason.battle_win);
        game.GoHome();
    }

    private static void ChangeSettings(PlayedGame game)
    {
        game.Host.Run(game.Get<IChangeLanguageService>().SelectLanguageAsync(1));
        game.Get<IQualityService>().SelectQuality(GameGraphicsQuality.Low);
        game.Get<IDistanceUnitService>().SelectUnitType(DistanceUnitType.miles);
        game.Get<ISoundService>().SaveSoundVolume01(0.5f);
        game.Get<ISoundService>().SaveMusicVolume01(0.5f);
        game.Get<IPlayerLineAssistService>().SetLineAssistEnabled(true);
        game.Get<IThirdPersonRigCameraCustomValuesService>().Height = 0.2f;
        game.Get<IDistantThirdPersonRigCameraCustomValuesService>().Height = 0.2f;
        game.Get<IFirstPersonRigCameraCustomValuesService>().FOV = 5;
        game.Pass(2);
    }
}
