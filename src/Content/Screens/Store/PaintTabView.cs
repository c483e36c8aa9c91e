using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab with the paints.</summary>
internal static class PaintTabView
{
    private const int PerRow = 6;
    private const float SwatchGap = 14,
        SwatchWidth = (StoreParts.ColumnWidth + SwatchGap) / PerRow - SwatchGap;

    private static readonly uint[] Colors =
    [
        0xC8102E,
        0xFF5A1F,
        0xF0A800,
        0xF2E205,
        0x7BC043,
        0x0B6E4F,
        0x00A6A6,
        0x1E6FE0,
        0x14213D,
        0x6A3FC8,
        0xE0509A,
        0x6B3E26,
        0xF4F4F0,
        0xD9C9A3,
        0xB9BEC4,
        0x6C7178,
        0x2E3136,
        0x0E0F11,
    ];

    public static StoreCarPaintTab Build()
    {
        ColorPicker.Swatch[] swatches = [.. Colors.Select(static rgb => Swatch(Color.Hex(rgb)))];
        var tab = StoreParts.Tab(
            "Paint",
            StoreParts.RightColumn(
                Spacer(16),
                Row(
                        16,
                        Picture(Icon.Paint, 60, Theme.Accent),
                        Text(TypeStyle.Heading with { Size = 76 }, "Store.Paint").Shadowed().Growing()
                    )
                    .High(92),
                Column(
                        0,
                        Column(
                            SwatchGap,
                            [
                                .. swatches
                                    .Chunk(PerRow)
                                    .Select(static row => Row(SwatchGap, [.. row.Select(static swatch => swatch.Button)])),
                            ]
                        ),
                        Spacer(20),
                        Line("Store.Hue", out var hue),
                        Line("Store.Saturation", out var saturation),
                        Line("Store.Brightness", out var brightness),
                        Line("Store.Metallic", out var metallic),
                        Line("Store.Gloss", out var gloss),
                        Spacer(20),
                        SecondaryButton("Store.FactoryPaint", Icon.Replay).As(out var reset)
                    )
                    .As(out var controls),
                Paragraph("Store.PaintIsCovered", StoreParts.ColumnWidth).Shadowed().As(out var covered),
                PriceButton("Store.Repaint", out var price)
            )
        );
        return tab.SceneObject.Add(
            new StoreCarPaintTab
            {
                ColorPickerHolder = controls.SceneObject,
                ColorPickerUnavailableHolder = covered.SceneObject,
                MetallicSlider = metallic,
                SmoothnessSlider = gloss,
                ColorPicker = controls.SceneObject.Add(
                    new ColorPicker
                    {
                        Hue = hue,
                        Saturation = saturation,
                        Brightness = brightness,
                        Swatches = swatches,
                    }
                ),
                ResetColorButton = reset,
                PaintButton = price,
            }
        );
    }

    private static ColorPicker.Swatch Swatch(Color color) =>
        new(
            MakeButton<ExtendedButton>(
                    new ButtonColors(color, Color.Lerp(color, Color.White, 0.12f), color, Theme.Accent),
                    62,
                    0,
                    [
                        // Black would not be seen in the garage without an edge.
                        Element(
                                "Edge",
                                new Image
                                {
                                    Color = Color.White.WithAlpha(0.22f),
                                    Radius = Theme.Radius,
                                    Border = 2,
                                }
                            )
                            .Filling(),
                        Picture(Icon.Check, 32, color.G > 0.55f ? Theme.OnAccent : Theme.Text).Hidden().As(out var tick),
                    ]
                )
                .Wide(SwatchWidth),
            color,
            tick.SceneObject
        );

    private static Stack Line(string key, out Slider slider) => SettingLine(key, Slider().Wide(290).As(out slider)).High(60).Shadowed();
}
