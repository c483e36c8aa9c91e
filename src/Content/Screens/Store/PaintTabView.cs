/*
 * Builds the paint tab: a choice of body or rims, a choice of main or accent paint, the colour
 * picker with its finish sliders, and a price button. Two further blocks, for a car that cannot be
 * painted and for one covered by a livery, are built next to the controls. StoreCarPaintTab
 * receives all blocks as holders, and AddCircle gives each paint segment a spot that shows its
 * colour.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab for the paint of body and rims.</summary>
internal static class PaintTabView
{
    public static StoreCarPaintTab Build()
    {
        var parts = TabRow("Store.MainPaint", "Store.AccentPaint").Even();
        // Finish lies inside controls, so hiding controls hides the metallic and gloss sliders
        // too, while finish can also be hidden alone. The price button is outside these blocks and
        // has to be switched separately.
        var tab = StoreParts.Tab(
            "Paint",
            StoreParts.RightColumn(
                StoreParts.TabTitle(Icon.Paint, "Store.Paint"),
                TabRow("Store.Body", "Store.Rims").Even().As(out var types).WithTabKeys(),
                parts,
                Column(
                        0,
                        ColorPickerView.Build().As(out var picker),
                        Column(
                                0,
                                StoreParts.SliderLine("Store.Metallic", Slider().Wide(ColorPickerView.SliderWidth).As(out var metallic)),
                                StoreParts.SliderLine("Store.Gloss", Slider().Wide(ColorPickerView.SliderWidth).As(out var gloss))
                            )
                            .As(out var finish),
                        Spacer(10),
                        SecondaryButton("Store.FactoryPaint", Icon.Replay).High(64).As(out var reset)
                    )
                    .As(out var controls),
                Paragraph("Store.NotPaintable", StoreParts.ColumnWidth).As(out var notPaintable),
                Column(
                        20,
                        Paragraph("Store.PaintIsCovered", StoreParts.ColumnWidth),
                        SecondaryButton("Store.RemoveLivery", Icon.Cross).Main().As(out var removeLivery)
                    )
                    .As(out var covered),
                PriceButton("Store.Repaint", out var price)
            )
        );
        // BodyPartCircles follows the order of the segments: index 0 is the main paint, 1 the
        // accent paint.
        return tab.SceneObject.Add(
            new StoreCarPaintTab
            {
                PartTypeSegments = types,
                BodyPartSegments = parts,
                BodyPartCircles = [.. parts.Buttons.Select(AddCircle)],
                ColorPickerHolder = controls.SceneObject,
                MaterialPropertiesHolder = finish.SceneObject,
                Controls = new(picker, metallic, gloss, reset),
                PaintButton = price,
                NotPaintableHolder = notPaintable.SceneObject,
                LiveryHolder = covered.SceneObject,
                RemoveLiveryButton = removeLivery,
            }
        );
    }

    private static ColorCircleSegmentButton AddCircle(ISegmentButton segment)
    {
        // Two boxes make a ringed disc: the outer is 38 wide with radius 19, the inner is inset by
        // 3, thus 32 wide with radius 16. Just the inner one is handed on as circle, so the ring
        // keeps its colour.
        segment.With(Box(Theme.Text, 19).Sized(38, 38).At(Anchor.Left, 10).With(Box(Theme.Text, 16).Filling(3).As(out var circle)));
        // The disc reaches from 10 to 48, so a left padding of 52 keeps the label 4 clear of it.
        segment.SceneObject.Require<Stack>().Padding = new Insets(52, 0, 12, 0);
        return segment.SceneObject.Add(new ColorCircleSegmentButton { Images = [circle] });
    }
}
