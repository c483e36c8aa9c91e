using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Arrows to the rivals, with names and distances.</summary>
internal static class OffScreenMarks
{
    private const int Count = 6;
    private const float ArrowSize = 36;

    private const float SideMargin = 24;

    public static CanvasGroup Build(out OffScreenIndicatorsHolder holder)
    {
        var place = Layers().Filling().Named("Marks");
        holder = place.SceneObject.Add(
            new OffScreenIndicatorsHolder
            {
                Room = new Insets(SideMargin, HudLowestRow, SideMargin, 230),
                FreeCorners = new Vector2(540, 290),
                Indicators = [.. Enumerable.Range(0, Count).Select(_ => Mark(place)).Reverse()],
            }
        );
        var marks = holder;
        // In the seat the mirrors show the cars behind, and the wheel is at the lower edge.
        place.SceneObject.Add(new SeatSwitch { Switched = isInSeat => marks.MarksCarsBehind = !isInSeat });
        return place;
    }

    private static OffScreenTargetIndicatorWithInfo Mark(CanvasGroup place)
    {
        // The icon's tip reaches 0.8 of the way to its edge.
        var pointer = Picture(Icon.Pointer, ArrowSize, Theme.Accent).At(Anchor.Center, 0, ArrowSize * 0.4f);
        pointer.Transform.LocalEulerAngles = new Vector3(0, 0, 180);
        var arrow = Layers(pointer).Sized(ArrowSize, ArrowSize).At(Anchor.Center).Hidden();
        var backing = Box(Theme.Dark.WithAlpha(0.8f), 10).At(Anchor.Center);
        var text = Number(36, "").Shadowed().Aligned(TextAlign.Center).Filling();
        var vip = Picture(Icon.Star, 30, Theme.Coin).At(Anchor.Center).Hidden();
        var info = Layers(backing, text, vip).Sized(360, 84).At(Anchor.Center).Hidden();
        place.With(info, arrow);
        return arrow.SceneObject.Add(
            new OffScreenTargetIndicatorWithInfo
            {
                Indicator = arrow,
                InfoHolder = info,
                ArrowLength = ArrowSize * 0.65f,
                InfoLabel = text,
                VipOffset = 26,
                VipHolder = vip.RectTransform,
                TextBacking = backing.RectTransform,
            }
        );
    }
}
