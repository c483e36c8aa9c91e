using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.World;
using static Slipline.Content.Tests.App.StoreVisit;

namespace Slipline.Content.Tests.App;

/// <summary>The car store in the whole game, played by keys and buttons.</summary>
public sealed class StoreTests
{
    private const int Plenty = 1_000_000;

    [Fact]
    public void A_car_with_its_livery_and_an_upgrade_is_paid_for_once_and_stays_and_is_faster()
    {
        using var visit = new StoreVisit(Plenty);
        visit.TryOn(Second);
        var buy = visit.Cars.BuySkinForPriceButton.AffordableButton;
        visit.Press(visit.Cars.LiverySegmentButtons[1].Button, buy);
        visit.Game.PressOnce(buy);
        visit.Press(visit.Store.NewCarTab.ContinueButton, visit.Cars.ModifyCarButton, visit.Store.ModifyCarTab.UpgradesButton);
        var upgrade = visit.Store.CarUpgradesTab.UpgradePriceButton;
        var price = upgrade.Price;
        visit.Press(upgrade.AffordableButton);
        Assert.True(upgrade.Price > price);

        visit.Restart();
        Assert.Equal(Plenty - Second.Price - Second.Liveries[0].Price - price, visit.Money);
        Assert.Equal(
            (Second.Name, true, 1),
            (
                visit.Cars.CarName.Text,
                visit.Cars.SkinUnlockedSelectedHolder.ActiveInHierarchy,
                visit.Cars.LiverySegmentButtonsBlock.SelectionIndex
            )
        );
        visit.Game.Tap(Key.Escape);
        visit.Game.StartFreeRide(0);
        visit.Game.Drive(new KeyHolder(), 0.1f);
        Assert.InRange(visit.Game.Player!.MaxSpeed * 3.6f, Second.MaxSpeed.Bought + 1, Second.MaxSpeed.Full - 1);
    }

    [Fact]
    public void Without_enough_money_nothing_is_bought_and_the_player_keeps_the_own_car()
    {
        using var visit = new StoreVisit(Second.Price - 1);
        visit.TryOn(Second);
        var price = visit.Cars.BuySkinForPriceButton;
        visit.Game.PressOnce(price.AffordableButton);
        visit.Press(price.NotAffordableButton);
        Assert.Equal("1 more needed", price.SceneObject.Require<Game.Economy.MissingMoneyLabel>().Label.Text);
        visit.Game.Tap(Key.Escape);
        Assert.Equal((First.Name, Second.Price - 1, false), (visit.Game.Find<MenuScreen>()!.CarName.Text, visit.Money, visit.Owns(Second)));
    }

    [Fact]
    public void A_prize_car_names_its_race_and_sells_nothing_until_it_is_won()
    {
        using var visit = new StoreVisit(Plenty);
        var cars = visit.Cars;
        visit.TryOn(Sprig.Car);
        visit.Press(cars.LiverySegmentButtons[1].Button);
        Assert.Equal((true, "3"), (cars.PrizeNote.IsLive, cars.PrizeNote.RaceNumber.Text));
        Assert.All<Component>(
            [cars.BuySkinForPriceButton, cars.SelectSkinButton, cars.ModifyCarButton],
            static part => Assert.False(part.IsLive)
        );

        visit.TryOn(First);
        Assert.True(visit.Game.Get<IPlayerCarSkinController>().TryForceUnlockSkinByHash(Sprig.Car.Hash));
        visit.TryOn(Sprig.Car);
        Assert.Equal((false, true), (cars.PrizeNote.IsLive, cars.SelectSkinButton.IsLive));
    }

    [Fact]
    public void Arrows_try_cars_on_and_it_takes_two_presses_to_buy_one()
    {
        using var visit = new StoreVisit(Plenty);
        // The store lists the cars by their points.
        for (var before = CarList.All.Count(static car => car.Points < Second.Points); before > 0; before--)
            visit.Game.Tap(Key.Right);
        visit.Game.Wait("The second car", () => visit.Cars.BuySkinForPriceButton.IsLive);
        visit.Game.Tap(Key.Enter);
        Assert.Equal((Second.Name, false), (visit.Cars.CarName.Text, visit.Owns(Second)));
        visit.Game.Tap(Key.Enter);
        Assert.True(visit.Owns(Second));
    }

    [Fact]
    public void It_takes_three_presses_to_choose_and_buy_a_livery()
    {
        using var visit = new StoreVisit(Plenty);
        foreach (var key in new[] { Key.Up, Key.Right, Key.Enter, Key.Enter })
            visit.Game.Tap(key);
        Assert.Equal((1, Plenty), (visit.Cars.LiverySegmentButtonsBlock.SelectionIndex, visit.Money));
        visit.Game.Tap(Key.Enter);
        Assert.Equal(Plenty - First.Liveries[0].Price, visit.Money);
    }

    [Fact]
    public void Previewed_looks_are_removed_and_bought_looks_stay()
    {
        using var visit = new StoreVisit(Plenty);
        var (paint, color) = (visit.Worn, visit.Worn.BaseColor);
        visit.Press(
            visit.Cars.ModifyCarButton,
            visit.Store.ModifyCarTab.PaintButton,
            visit.Store.CarPaintTab.Controls.ColorPicker.Swatches[7].Button
        );
        Assert.NotEqual(color, paint.BaseColor);
        visit.Game.Tap(Key.Escape);
        Assert.Equal(color, paint.BaseColor);
        visit.Press(visit.Store.ModifyCarTab.PaintButton, visit.Store.CarPaintTab.Controls.ResetButton);
        Assert.False(visit.Store.CarPaintTab.PaintButton.IsLive);
        visit.Game.Tap(Key.Escape);
        visit.Game.Tap(Key.Escape);

        visit.Press(visit.Cars.LiverySegmentButtons[1].Button);
        Assert.NotSame(paint, visit.Worn);
        visit.Game.Tap(Key.Escape);
        Assert.Same(paint, visit.Worn);

        visit.Open();
        visit.Press(visit.Cars.LiverySegmentButtons[1].Button, visit.Cars.BuySkinForPriceButton.AffordableButton);
        var livery = visit.Worn;
        visit.TryOn(Second);
        visit.Press(visit.Cars.LiverySegmentButtons[2].Button);
        visit.TryOn(First);
        Assert.Same(livery, visit.Worn);
    }

    [Fact]
    public void A_test_drive_costs_a_pit_stop_and_leaves_nothing_behind()
    {
        using var visit = new StoreVisit(0);
        var (game, button) = (visit.Game, visit.Cars.TestDriveButton);
        visit.TryOn(Second);
        visit.Press(visit.Cars.LiverySegmentButtons[1].Button, button.ActiveTestDriveButton.Button);
        game.Pass(PitStopScreen.Duration);
        game.Wait("The selection of a road", () => game.Find<RaceMapsSelectionScreen>() is { IsLive: true });
        game.Tap(Key.Escape);
        Assert.Equal((Second.Name, 1), (visit.Cars.CarName.Text, visit.Cars.LiverySegmentButtonsBlock.SelectionIndex));

        visit.Press(button.EnterTestDriveButton);
        game.ChooseRoad(0);
        game.Drive(new LaneDriver(2.15f, 60), 12);
        Assert.Equal(Second.MaxSpeed.Bought, game.Player!.MaxSpeed * 3.6f, 0.1f);
        game.EndRide();
        game.Wait("The finish", () => game.Find<FinishScreen>()?.HomeButton.IsUsable == true);
        Assert.False(game.Find<FinishScreen>()!.ReplayButton.IsLive);
        Assert.Same(game.Find<FinishScreen>()!.HomeButton, game.Host.Ui.Focused);
        game.GoHome();

        Assert.Equal((First.Name, false), (game.Find<MenuScreen>()!.CarName.Text, visit.Owns(Second)));
        Assert.Equal(0, game.Get<IPlayerCustomizationService>().GetSelectedCustomizationHash(Second.Hash, CustomizationType.Livery));
        visit.Open();
        visit.TryOn(Second);
        Assert.False(button.EnterTestDriveButton.IsLive);
    }

    [Fact]
    public void The_preview_clears_the_screen_and_leads_back_to_the_same_car()
    {
        using var visit = new StoreVisit(0, remote: """{ "car_preview_enabled": true }""");
        visit.TryOn(Second);
        visit.Press(visit.Cars.EnterPreviewModeButton);
        Assert.Equal((false, false), (visit.Store.IsLive, visit.Game.Find<CurrenciesScreenWithTopBar>()!.IsLive));
        visit.Game.Tap(Key.Escape);
        Assert.Equal((true, Second.Name), (visit.Cars.IsLive, visit.Cars.CarName.Text));
        visit.Game.Tap(Key.Escape);
        Assert.Equal(First.Name, visit.Game.Find<MenuScreen>()!.CarName.Text);
    }
}
