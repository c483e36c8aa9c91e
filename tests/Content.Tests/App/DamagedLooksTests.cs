using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Foundation;
using static Slipline.Content.Tests.App.StoreVisit;

namespace Slipline.Content.Tests.App;

/// <summary>The whole game with invalid saved paint, wheels and stance.</summary>
public sealed class DamagedLooksTests
{
    [Theory]
    [InlineData("null", "null", "null")]
    [InlineData("""{"_color":null,"Metallic":"x"}""", """{"CarsModifications":[{"C":1,"A":[0,7],"V":["NaN",null]}]}""", "[3]")]
    [InlineData(
        """{"_color":{"r":1e39,"g":-4,"b":0,"a":0},"Metallic":-1e39}""",
        """{"CarsModifications":[{"C":1,"A":[0,1],"V":[1e39,-1e30]}]}""",
        """{"c":[{"h":1,"c":[{"t":0,"s":9},{"t":1,"s":-1},{"t":2,"s":2147483647},{"t":8}]}]}"""
    )]
    public void The_car_can_be_restyled_and_driven(string paint, string axles, string customization)
    {
        using var visit = new StoreVisit(10_000);
        var settings = visit.Game.Get<ISaveLoad>();
        settings.SetString($"v2_bdclr_p0_{First.Hash}", paint);
        settings.SetString("rm_clrs_v3", $$"""{"c":[{"c":{{First.Hash}},"cl":{{paint}}},{"c":{{Second.Hash}},"cl":{{paint}}}]}""");
        foreach (var key in (string[])["cr.ax.angl", "cr.ax.ofst", "cr.ax.susp"])
            settings.SetString(key, axles);
        visit.Game.Get<ISecureSaveLoad>().SetString("cars_customization", customization);
        visit.Restart();

        var (game, store, hub) = (visit.Game, visit.Store, visit.Store.ModifyCarTab);
        Assert.Equal(1, visit.Worn.BaseColor.A);
        visit.Press(visit.Cars.ModifyCarButton, hub.PaintButton, store.CarPaintTab.Controls.ColorPicker.Swatches[3].Button);
        visit.Press(store.CarPaintTab.PaintButton.AffordableButton);
        game.Tap(Key.Escape);
        visit.Press(hub.RimsStoreButton);
        visit.Press(visit.WheelCard(0), store.RimsSelectionTab.BuySkinForPriceButton.AffordableButton);
        game.Tap(Key.Escape);
        visit.Press(hub.SuspensionButton);
        foreach (var slider in store.CarSuspensionTab.SceneObject.GetAllInChildren<Slider>())
            slider.Steer(Vector2.UnitX);
        visit.Press(store.CarSuspensionTab.ApplyModificationsButton.AffordableButton);
        Assert.Equal(10_000 - 400 - 300 - 1_000, visit.Money);
        for (var i = 0; i < 3; i++)
            game.Tap(Key.Escape);

        game.StartFreeRide(0);
        game.Drive(new KeyHolder(), 6);
        Assert.InRange(game.Player!.CarController.SpeedKmh, 20, 200);
    }
}
