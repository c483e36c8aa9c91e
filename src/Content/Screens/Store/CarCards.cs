using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The cards of the cars, and the small ones of their liveries.</summary>
internal static class CarCards
{
    /// <summary>Six fill the screen from margin to margin.</summary>
    public static readonly Vector2 Size = new(282, StoreParts.CardsHeight);

    public static Template<PlayerCarSkinUICard> Template =>
        new(
            "Car card",
            () =>
            {
                var button = StoreParts
                    .ChoosableCard(
                        out var card,
                        Element("Car", new Image()).Sized(236, 118).At(Anchor.Center, 12, -2).As(out var icon),
                        Strong().Wide(200).At(Anchor.TopLeft, 20, 10).As(out var name),
                        StoreParts.ClassBadge(34, out var badge).At(Anchor.TopRight, 14, 14),
                        Row(8, AnyPrice(30, Theme.Text, out var price), Number(30, "VIP").Colored(Theme.Gem).As(out var vip))
                            .At(Anchor.BottomLeft, 20, 10)
                            .As(out var locked),
                        Mark(Icon.Check, "Store.Owned", Theme.QuietText).As(out var owned),
                        Mark(Icon.Wheel, "Store.Selected", Theme.Accent).As(out var driven)
                    )
                    .Sized(Size.X, Size.Y)
                    .At(Anchor.Center);
                return button
                    .SceneObject.Add(
                        new PlayerCarSkinUICard
                        {
                            SelectSkinButton = button,
                            Card = card,
                            CarName = name,
                            CarClass = new ImageCarClassHolder(badge, null),
                            CarIcon = icon,
                            Price = price,
                            VipHolder = vip.SceneObject,
                            LockedHolder = locked.SceneObject,
                            UnlockedHolder = owned.SceneObject,
                            DrivenHolder = driven.SceneObject,
                        }
                    )
                    .SceneObject;
            }
        );

    public static LiverySegmentButton Livery(bool isPlainPaint)
    {
        var button = MakeButton<ExtendedButton>(
            ButtonColors.Pill,
            72,
            14,
            [
                (isPlainPaint ? Picture(Icon.Paint, 30) : Element("Livery", new Image()).Sized(136, 68)).As(out var picture),
                isPlainPaint ? Text(TypeStyle.Strong with { Size = 27 }, "Store.Paint") : null,
                AnyPrice(26, Theme.Text, out var price),
                Element(
                        "Selection",
                        new Image
                        {
                            Color = Theme.Accent,
                            Radius = Theme.Radius,
                            Border = 3,
                        }
                    )
                    .Filling()
                    .Hidden()
                    .As(out var selection),
            ]
        );
        button.SceneObject.Require<Stack>().Gap = 10;
        return button.SceneObject.Add(
            new LiverySegmentButton
            {
                Button = button,
                Selection = selection.SceneObject,
                LiveryPreviewImage = picture,
                Price = price,
            }
        );
    }

    private static Stack Mark(Icon icon, string key, Color color) =>
        Row(8, Picture(icon, 24, color), Text(TypeStyle.Strong with { Size = 27, Color = color }, key)).At(Anchor.BottomLeft, 20, 12);
}
