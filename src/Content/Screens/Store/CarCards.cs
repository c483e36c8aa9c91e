/*
 * Builds the cards from which the store's car tab is put together. Template describes a car card
 * and leaves the building to a function, so that a list can make cards as it needs them. Livery
 * builds a finished button at once, in one of two forms. Both create the visible parts first and
 * then hand them to a component, which fills them with data and switches them.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The cards of the cars, and the small ones of their liveries.</summary>
internal static class CarCards
{
    /// <summary>
    /// The car tab gives its loading note the same height, so note and livery buttons fill the same
    /// strip.
    /// </summary>
    public const float LiveryHeight = 128;

    private const float LiveryWidth = 282;

    /// <summary>The seventh card is cut at the screen's edge, as a sign that the list scrolls.</summary>
    public static readonly Vector2 Size = new(262, StoreParts.CardsHeight);

    /// <summary>
    /// Every read makes a new Template, so keep the result if it is to be shared.
    /// </summary>
    public static Template<PlayerCarSkinUICard> Template =>
        new(
            "Car card",
            () =>
            {
                // The marks for locked, prize, owned and driven are all built here and none is
                // hidden; the component receives them as holders to switch. Price and VIP number
                // share the locked row, so hiding that row hides both.
                var button = StoreParts
                    .ChoosableCard(
                        out var card,
                        Element("Car", new Image()).Sized(236, 118).At(Anchor.Center, 12, -2).As(out var icon),
                        Strong().Wide(130).At(Anchor.TopLeft, 20, 10).As(out var name),
                        Row(8, Number(28).Colored(Theme.QuietText).As(out var points), StoreParts.ClassBadge(34, out var badge))
                            .At(Anchor.TopRight, 14, 14),
                        Row(8, AnyPrice(30, Theme.Text, out var price), Number(30, "VIP").Colored(Theme.Gem).As(out var vip))
                            .At(Anchor.BottomLeft, 20, 10)
                            .As(out var locked),
                        StoreParts
                            .CardMark(Icon.Trophy, "Store.PrizeRace", Theme.Accent)
                            .With(Number(28).Colored(Theme.Accent).As(out var race))
                            .As(out var prize),
                        StoreParts.CardMark(Icon.Check, "Store.Owned", Theme.QuietText).As(out var owned),
                        StoreParts.CardMark(Icon.Wheel, "Store.Selected", Theme.Accent).As(out var driven)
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
                            CarClass = new ImageCarClassHolder(badge, points),
                            CarIcon = icon,
                            Price = price,
                            VipHolder = vip.SceneObject,
                            PrizeNote = prize.SceneObject.Add(new PrizeCarNote { RaceNumber = race }),
                            LockedHolder = locked.SceneObject,
                            UnlockedHolder = owned.SceneObject,
                            DrivenHolder = driven.SceneObject,
                        }
                    )
                    .SceneObject;
            }
        );

    /// <summary>
    /// Plain paint gets an icon and a caption on a card 184 wide. A livery gets a picture of 270 x
    /// 93 on a card 282 wide, which leaves 6 at either side. The picture ends at 2 + 93 = 95 of the
    /// height of 128, so 33 remain for the price.
    /// </summary>
    public static LiverySegmentButton Livery(bool isPlainPaint)
    {
        var picture = isPlainPaint
            ? Picture(Icon.Paint, 44).At(Anchor.Top, 0, 22)
            : Element("Livery", new Image()).Sized(270, 93).At(Anchor.Top, 0, 2);
        // The null leaves out the caption on a livery card. The price is built in both forms.
        var button = Card(
                out var selection,
                picture,
                isPlainPaint
                    ? Text(TypeStyle.Strong with { Size = 27, MinSize = 20 }, "Store.NoLivery").Wide(164).At(Anchor.Bottom, 0, 10)
                    : null,
                AnyPrice(28, Theme.Text, out var price).At(Anchor.Bottom, 0, 4)
            )
            .Sized(isPlainPaint ? 184 : LiveryWidth, LiveryHeight);
        // In the plain form, LiveryPreviewImage is the paint icon, so the property is set for
        // either kind.
        return button.SceneObject.Add(
            new LiverySegmentButton
            {
                Button = button,
                Selection = selection,
                LiveryPreviewImage = picture,
                Price = price,
            }
        );
    }
}
