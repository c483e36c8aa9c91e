using Slipline.Content.Cars;
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.App;

/// <summary>Loads files that earlier versions of the game have written. Never regenerate them.</summary>
public sealed class EarlierSaveTests
{
    [Fact]
    public void A_save_from_the_free_ride_version_loads_completely()
    {
        using var folder = new TemporaryFolder();
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "App/EarlierSaves/free-ride-only")))
            File.Copy(file, Path.Combine(folder.Path, Path.GetFileName(file)));
        using var game = new PlayedGame(folder.Path);

        var money = game.Get<MoneyController>();
        Assert.Equal((6704, 632), (money.GetActualSoftCurrencyCount(), money.GetLifetimeEarnedSoftCurrencyCount()));
        Assert.Equal("Vireo", game.Find<MenuScreen>()!.CarName.Text);
        Assert.Equal([Pebble.Car.Hash, Vireo.Car.Hash], game.Get<IPlayerCarSkinController>().GetUnlockedSkinHashes());
        Assert.Equal(1, game.Get<IStatInfoService>().GetStatUpgradeIndexForCar(StatType.MaxSpeed, Vireo.Car.Hash));
        Assert.Equal(2, game.Get<IPlayerCustomizationService>().GetSelectedCustomizationHash(Vireo.Car.Hash, CustomizationType.Livery));
        Assert.Equal(Color.Hex(0xF2E205), game.Get<IPlayerCarBodyPaintService>().GetSavedColorForSelectedCar(0).Color);

        Assert.Equal("uk", game.Get<IChangeLanguageService>().SelectedLanguageCode);
        Assert.Equal(DistanceUnitType.miles, game.Get<IDistanceUnitService>().GetSelectedUnitType());
        Assert.Equal(GameGraphicsQuality.Low, game.Get<IQualityService>().GetSelectedQuality());
        Assert.Equal(0.15f, game.Get<ISoundService>().GetSavedMusicVolume01());
        Assert.Equal(-10.9f, game.Get<IThirdPersonRigCameraCustomValuesService>().FOV, 0.01f);
        Assert.Equal(InputType.Gyroscope, game.Get<IInputTypeSettings>().GetSavedInputType());

        game.StartFreeRide(0);
        game.Drive(new KeyHolder(), seconds: 0.1f);
        game.Data.Flush();
        Assert.All(Directory.GetFiles(folder.Path, "*.json"), static file => Assert.DoesNotContain("damaged", File.ReadAllText(file)));
    }
}
