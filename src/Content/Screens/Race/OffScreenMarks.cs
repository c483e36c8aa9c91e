/*
 * Builds a full-size layer with six marks, each an arrow and an info plate, and the two components
 * that work on them. The holder receives the marks, and IndicatorAreas receives the holder, so the
 * holder has to exist first.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Arrows to the rivals, with names and distances.</summary>
internal static class OffScreenMarks
{
    private const int Count = 6;
    private const float ArrowSize = 28;
    private const float TextSize = 25;

    public static CanvasGroup Build(out OffScreenIndicatorsHolder holder)
    {
        var place = Layers().Filling().Named("Marks");
        // The marks join the place one by one and are then listed in reverse, so the first
        // indicator in the list is the last layer added.
        holder = place.SceneObject.Add(
            new OffScreenIndicatorsHolder { Indicators = [.. Enumerable.Range(0, Count).Select(_ => Mark(place)).Reverse()] }
        );
        place.SceneObject.Add(new IndicatorAreas { Indicators = holder });
        return place;
    }

    private static OffScreenTargetIndicatorWithInfo Mark(CanvasGroup place)
    {
        // The icon's tip reaches 0.8 of the way to its edge.
        var pointer = Picture(Icon.Pointer, ArrowSize, Theme.Accent).At(Anchor.Center, 0, ArrowSize * 0.4f);
        // The half turn swings the tip back over the offset: the picture sits 28 * 0.4 = 11.2 off
        // the centre, and its tip reaches 14 * 0.8 = 11.2, so the tip lands on the arrow's centre.
        pointer.Transform.LocalEulerAngles = new Vector3(0, 0, 180);
        var arrow = Layers(pointer).Sized(ArrowSize, ArrowSize).At(Anchor.Center).Hidden();
        var backing = Box(Theme.Dark.WithAlpha(0.55f), 8).At(Anchor.Center);
        var text = Number(TextSize, "").Shadowed().Aligned(TextAlign.Center).Filling();
        text.LineHeight = 1;
        var vip = Picture(Icon.Star, 24, Theme.Coin).At(Anchor.Center).Hidden();
        var info = Layers(backing, text, vip).Sized(360, 84).At(Anchor.Center).Hidden();
        // The arrow goes in after the info, which makes it the upper layer of the two.
        place.With(info, arrow);
        return arrow.SceneObject.Add(
            new OffScreenTargetIndicatorWithInfo
            {
                Indicator = arrow,
                InfoHolder = info,
                ArrowLength = ArrowSize * 0.8f,
                InfoLabel = text,
                VipOffset = 20,
                VipHolder = vip.RectTransform,
                TextBacking = backing.RectTransform,
            }
        );
    }
}
