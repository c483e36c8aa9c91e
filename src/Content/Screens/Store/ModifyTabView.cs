/*
 * Builds the tab with four large buttons that lead to the parts of the car's tuning. Workshop
 * makes each button from an icon and two text keys, and Build passes them to StoreModifyCarTab. No
 * click is handled here; that is left to the component.
 */
using Slipline.Content.Icons;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab that leads to upgrades, paint, wheels and stance.</summary>
internal static class ModifyTabView
{
    /// <summary>
    /// The names differ between layout and component: wheels becomes RimsStoreButton and stance
    /// becomes SuspensionButton. Upgrades alone is marked as the main button.
    /// </summary>
    public static StoreModifyCarTab Build() =>
        StoreParts
            .Tab(
                "Modify",
                StoreParts.RightColumn(
                    StoreParts.SelectedCar(),
                    Spacer(8),
                    Workshop(Icon.Wrench, "Menu.Upgrades", "Store.Upgrades.Info").Main().As(out var upgrades),
                    Workshop(Icon.Paint, "Store.Paint", "Store.Paint.Info").As(out var paint),
                    Workshop(Icon.Wheel, "Store.Wheels", "Store.Wheels.Info").As(out var wheels),
                    Workshop(Icon.Spring, "Store.Stance", "Store.Stance.Info").As(out var stance)
                )
            )
            .SceneObject.Add(
                new StoreModifyCarTab
                {
                    UpgradesButton = upgrades,
                    PaintButton = paint,
                    RimsStoreButton = wheels,
                    SuspensionButton = stance,
                }
            );

    /// <summary>
    /// The text column grows and so pushes the arrow to the right edge. The key is both the title's
    /// text key and the name of the object, so changing it also renames the button.
    /// </summary>
    private static ExtendedButton Workshop(Icon icon, string key, string infoKey) =>
        MakeButton<ExtendedButton>(
                ButtonColors.Secondary,
                148,
                28,
                [
                    Picture(icon, 56, Theme.Accent),
                    Spacer(1),
                    Column(0, Text(TypeStyle.Heading with { Size = 50 }, key), Quiet(infoKey)).Wide(320).Growing(),
                    Picture(Icon.Next, 26, Theme.QuietText),
                ]
            )
            .Named(key);
}
