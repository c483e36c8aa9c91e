using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The car store over the garage.</summary>
public static class StoreView
{
    public static ScreenTemplate<SkinsStoreScreen> Template =>
        new(
            "Store",
            () =>
            {
                var root = Screen(
                    "Store",
                    Shade(Anchor.Right, 900, 0.9f),
                    Shade(Anchor.Right, 700, 0.6f),
                    Shade(Anchor.Bottom, 340, 0.9f),
                    Shade(Anchor.Top, 220, 0.6f),
                    CarTabView.Build().As(out var cars),
                    UpgradesTabView.BuildModify().As(out var modify),
                    UpgradesTabView.Build().As(out var upgrades),
                    PaintTabView.Build().As(out var paint),
                    NewCarView.Build().As(out var newCar)
                );
                return root.SceneObject.Add(
                    new SkinsStoreScreen
                    {
                        CanvasGroup = root,
                        CarSelectionTab = cars,
                        ModifyCarTab = modify,
                        CarUpgradesTab = upgrades,
                        CarPaintTab = paint,
                        NewCarTab = newCar,
                    }
                );
            }
        );

    public static ScreenTemplate<MenuCarPreviewScreen> CarPreview =>
        new(
            "CarPreview",
            () =>
            {
                var root = Screen(
                    "CarPreview",
                    BackButton().At(Anchor.TopLeft, Theme.Margin, Theme.TopMargin).As(out var close),
                    Element("Blocker", new Image { Color = Color.Clear, IsTarget = true }).Filling().As(out var blocker)
                );
                return root.SceneObject.Add(
                    new MenuCarPreviewScreen
                    {
                        CanvasGroup = root,
                        CloseButton = close,
                        Blocker = blocker.SceneObject,
                    }
                );
            }
        );
}
