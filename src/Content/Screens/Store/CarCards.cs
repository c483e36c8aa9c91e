using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage.Store;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Store;

/// <summary>The cards of the cars, and the small ones of their liveries.</summary>
internal static class CarCards
{
    public static readonly Vector2 Size = new(300, StoreParts.CardsHeight);

    public static Template<PlayerCarSkinUICard> Template => new("Car card", () =>
    {
        var card = Card(out var selection,
            Element("Car", new Image()).Sized(212, 106).At(Spot.BottomRight, 10, 34).As(out var icon),
            Strong().Wide(200).At(Spot.TopLeft, 22, 14).As(out var name),
            StoreParts.ClassLetter(34, out var letter).At(Spot.TopRight, 16, 16),
            Row(8, AnyPrice(30, Look.Text, out var price), Number(30, "VIP").Colored(Look.Gem).As(out var vip)).At(Spot.BottomLeft, 22, 12).As(out var locked),
            Row(8, Picture(Icon.Check, 24, Look.Accent), Quiet("Store.Owned").Colored(Look.Accent)).At(Spot.BottomLeft, 22, 12).As(out var owned)).Sized(Size.X, Size.Y).At(Spot.Center);
        return card.SceneObject.Add(new PlayerCarSkinUICard
        {
            SelectSkinButton = card, CarName = name, CarClass = new ClassLabels(letter, null), CarIcon = icon, Price = price, VipHolder = vip.SceneObject,
            LockedHolder = locked.SceneObject, UnlockedHolder = owned.SceneObject, SelectedSceneObject = selection,
        }).SceneObject;
    });

    public static LiverySegmentButton Livery(bool isPlainPaint)
    {
        var card = Card(out var selection,
            (isPlainPaint ? Picture(Icon.Paint, 44) : Element("Livery", new Image { Radius = 6 }).Sized(126, 44)).At(Spot.Top, 0, 14).As(out var picture),
            AnyPrice(24, Look.Text, out var price).At(Spot.Bottom, 0, 8)).Sized(150, 100);
        return card.SceneObject.Add(new LiverySegmentButton { Button = card, Selection = selection, LiveryPreviewImage = picture, Price = price });
    }
}
