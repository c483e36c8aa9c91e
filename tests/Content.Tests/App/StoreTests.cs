using Slipline.Engine.Drawing;
using Slipline.Engine.Saving;
using Slipline.Engine.Ui;
using Slipline.Game.App.Loading;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Garage.Store;
using Slipline.Game.Menu;

namespace Slipline.Content.Tests.App;

/// <summary>Shopping in the whole game, as a player does it.</summary>
[Collection("The whole game")]
public sealed class StoreTests : IDisposable
{
    private const int Vireo = 2, VireoPrice = 9_800;

    private readonly TemporaryFolder _folder = new();
    private SaveFolder? _data;

    public void Dispose()
    {
        LeaveGame();
        _folder.Dispose();
    }

    [Fact]
    public void A_car_is_paid_for_once_and_stays()
    {
        SaveMoney(12_000);
        var store = OpenStore();
        TryOn(store, "Vireo");
        var price = store.CarSelectionTab.BuySkinForPriceButton;
        Press(store, price.AffordableButton);
        Press(store, price.AffordableButton);
        Assert.Equal((12_000 - VireoPrice, true), Owned());

        var again = OpenStore();
        Assert.Equal("Vireo", again.CarSelectionTab.CarName.Text);
        Assert.True(again.CarSelectionTab.SkinUnlockedSelectedHolder.ActiveInHierarchy);
    }

    [Fact]
    public void Too_little_money_buys_nothing_and_the_own_car_comes_back()
    {
        SaveMoney(VireoPrice - 1);
        var store = OpenStore();
        TryOn(store, "Vireo");
        var price = store.CarSelectionTab.BuySkinForPriceButton;
        Press(store, price.AffordableButton);
        Press(store, price.NotAffordableButton);
        store.Click_Back();
        Assert.Equal("Pebble", store.Host.Scenes.FindInScenes<MenuScreen>()!.CarName.Text);
        Assert.Equal((VireoPrice - 1, false), Owned());
    }

    [Fact]
    public void An_upgrade_is_paid_for_but_a_livery_that_is_only_tried_comes_off()
    {
        SaveMoney(3_000);
        var store = OpenStore();
        var paint = Worn();
        Press(store, store.CarSelectionTab.LiverySegmentButtons[1].Button);
        Assert.NotSame(paint, Worn());
        store.Click_Back();
        Assert.Same(paint, Worn());

        Press(store, store.Host.Scenes.FindInScenes<MenuScreen>()!.StoreButton);
        Press(store, store.CarSelectionTab.ModifyCarButton);
        Press(store, store.ModifyCarTab.UpgradesButton);
        var button = store.CarUpgradesTab.UpgradePriceButton;
        var price = button.Price;
        Press(store, button.AffordableButton);
        Assert.True(button.Price > price);
        Assert.Equal(3_000 - price, Owned().Money);

        Material Worn() => store.Host.Scenes.FindInScenes<CarModel>()![CarSlot.Paint];
    }

    private SkinsStoreScreen OpenStore()
    {
        LeaveGame();
        Contexts.sharedInstance = new Contexts();
        var host = TestGame.Create();
        GameStart.Begin(host, _data = new SaveFolder(_folder.Path));
        host.Run(host.Tasks.Until(() => host.Scenes.FindInScenes<MenuScreen>() is { SceneObject.ActiveInHierarchy: true } && LoadingSplashView.Instance == null));
        host.RunFrames(2);
        host.Scenes.FindInScenes<MenuScreen>()!.StoreButton.Submit();
        host.RunFrames(20);
        return host.Scenes.FindInScenes<SkinsStoreScreen>()!;
    }

    private void LeaveGame()
    {
        _data?.Dispose();
        _data = null;
    }

    private void SaveMoney(int money)
    {
        using var data = new SaveFolder(_folder.Path);
        Progress(data).SetInt("coins", money);
    }

    /// <summary>What is on the disk once the game has ended.</summary>
    private (int Money, bool HasVireo) Owned()
    {
        LeaveGame();
        using var data = new SaveFolder(_folder.Path);
        return (Progress(data).GetInt("coins"), Progress(data).GetArray<int>("unlocked.character.skins", []).Contains(Vireo));
    }

    private static void TryOn(SkinsStoreScreen store, string car)
    {
        Press(store, store.SceneObject.GetAllInChildren<PlayerCarSkinUICard>().First(card => card.CarName.Text == car).SelectSkinButton);
        Assert.Equal(car, store.CarSelectionTab.CarName.Text);
    }

    private static void Press(SkinsStoreScreen store, Control control)
    {
        control.Submit();
        store.Host.RunFrames(20);
    }

    private static SecureSaveLoad Progress(SaveFolder data) => new(data.Open("progress"), new DefaultJsonParser());
}
