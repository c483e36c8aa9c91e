using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Engine.Injection;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Menu;

namespace Slipline.Content.Tests.App;

/// <summary>A new player with some money in the car store of the whole game.</summary>
internal sealed class StoreVisit : IDisposable
{
    public static readonly PlayerCar First = CarList.All[0],
        Second = CarList.All[1];

    private readonly TemporaryFolder _folder = new();

    /// <param name="remote">The remote configuration, as JSON.</param>
    public StoreVisit(int money, Action<Bindings>? more = null, string remote = "{}")
    {
        File.WriteAllText(Path.Combine(_folder.Path, "remote.json"), remote);
        Game = new PlayedGame(_folder.Path, more);
        Game.Get<MoneyController>().IncreaseSoftCurrency(money - Money);
        Open();
    }

    public PlayedGame Game { get; private set; }
    public SkinsStoreScreen Store { get; private set; } = null!;
    public StoreCarSelectionTab Cars => Store.CarSelectionTab;

    public int Money => Game.Get<MoneyController>().GetActualSoftCurrencyCount();
    public Material Worn => Game.Find<CarModel>()![CarSlot.Paint];

    public bool Owns(PlayerCar car) => Game.Get<IPlayerCarSkinController>().IsSkinUnlockedByHash(car.Hash);

    public Button WheelCard(int index) =>
        Store.SceneObject.GetAllInChildren<PlayerSkinUICard>().First(card => card.SkinIndex == index).SelectSkinButton;

    public void Open()
    {
        Game.Press<MenuScreen>(static menu => menu.StoreButton);
        Store = Game.Find<SkinsStoreScreen>()!;
    }

    public void TryOn(PlayerCar car)
    {
        Game.TryOn(car);
        Assert.Equal(car.Name, Cars.CarName.Text);
    }

    public void Press(params ReadOnlySpan<Control> controls)
    {
        foreach (var control in controls)
        {
            Game.Wait(control.SceneObject.Name, () => control.IsUsable);
            Game.PressOnce(control);
        }
    }

    public void Restart()
    {
        Game.Dispose();
        Game = new PlayedGame(_folder.Path);
        Open();
    }

    public void Dispose()
    {
        Game.Dispose();
        _folder.Dispose();
    }
}
