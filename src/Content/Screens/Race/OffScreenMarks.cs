using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Arrows to the rivals, with names and distances.</summary>
internal static class OffScreenMarks
{
    private const int Count = 6;

    public static CanvasGroup Build(out OffScreenIndicatorsHolder holder)
    {
        var place = Layers().Filling().Named("Marks");
        holder = place.SceneObject.Add(
            new OffScreenIndicatorsHolder
            {
                // Keeps the marks of cars behind below the player's car.
                Room = new Insets(360, 70, 360, 230),
                // For the speedometer and the list of keys.
                FreeCorners = new Vector2(530, 360),
                Indicators = [.. Enumerable.Range(0, Count).Select(_ => Mark(place))],
            }
        );
        return place;
    }

    private static OffScreenTargetIndicatorWithInfo Mark(CanvasGroup place)
    {
        var pointer = Picture(Icon.Pointer, 46, Theme.Accent).At(Anchor.Center);
        pointer.Transform.LocalEulerAngles = new Vector3(0, 0, 180);
        var arrow = Layers(pointer).Sized(46, 46).At(Anchor.Center).Hidden();
        var text = Strong().Shadowed().Aligned(TextAlign.Center).Filling();
        var vip = Picture(Icon.Star, 30, Theme.Coin).At(Anchor.Center).Hidden();
        var info = Layers(text, vip).Sized(360, 84).At(Anchor.Center).Hidden();
        place.With(arrow, info);
        return arrow.SceneObject.Add(
            new OffScreenTargetIndicatorWithInfo
            {
                Indicator = arrow.RectTransform,
                InfoHolder = info.RectTransform,
                InfoOffset = new Vector2(0, 26),
                InfoLabel = text,
                VipOffset = 26,
                VipHolder = vip.RectTransform,
            }
        );
    }
}
