using Slipline.Game.Garage.Store;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Store;

/// <summary>The car store over the garage.</summary>
public static class StoreView
{
    public static ScreenTemplate<SkinsStoreScreen> Template => new("Store", () =>
    {
        var (cars, modify, upgrades, paint) = (CarTabView.Build(), UpgradesTabView.BuildModify(), UpgradesTabView.Build(), PaintTabView.Build());
        var root = Screen("Store", Shade(Spot.Right, 900, 0.8f), Shade(Spot.Bottom, 420, 0.7f), Shade(Spot.Top, 200, 0.5f), cars, modify, upgrades, paint);
        return root.SceneObject.Add(new SkinsStoreScreen { CanvasGroup = root, CarSelectionTab = cars, ModifyCarTab = modify, CarUpgradesTab = upgrades, CarPaintTab = paint });
    });
}
