/*
 * Provides the screen over which currency icons fly, and the template from which the icons are
 * made. The screen starts empty: its component gets the root as the parent for icons and BuildIcon
 * as the way to make one.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The templates of flying currency: an empty screen, and one icon.</summary>
internal static class FlyingCurrencyLayer
{
    private const float IconSize = 72;

    public static ScreenTemplate<FlyingCurrencyScreen> Template =>
        new(
            "FlyingCurrency",
            static () =>
            {
                var root = Screen("FlyingCurrency");
                return root.SceneObject.Add(
                    new FlyingCurrencyScreen
                    {
                        FlyingCurrencyParent = root.RectTransform,
                        FlyingCurrencyTemplate = new("FlyingIcon", BuildIcon),
                    }
                );
            }
        );

    private static SceneObject BuildIcon()
    {
        // The image fills an outer box of 72 units. The view sits on that box and holds the image
        // inside it, so the size is set in one place.
        var place = Layers(Element("Icon", new Image()).Filling().As(out var icon)).Sized(IconSize, IconSize).At(Anchor.Center);
        place.SceneObject.Add(new FlyingCurrencyView { Icon = icon });
        return place.SceneObject;
    }
}
