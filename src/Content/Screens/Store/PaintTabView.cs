using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Garage.Store;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Store;

/// <summary>The tab with the paints.</summary>
internal static class PaintTabView
{
    private const int PerRow = 6;
    private const float SwatchSize = 70;

    private static readonly uint[] Colors =
        [0xC8102E, 0xFF5A1F, 0xF0A800, 0xF2E205, 0x7BC043, 0x0B6E4F, 0x00A6A6, 0x1E6FE0, 0x14213D, 0x6A3FC8, 0xE0509A, 0x6B3E26, 0xF4F4F0, 0xB9BEC4, 0x6C7178, 0x2E3136, 0x0E0F11, 0xD9C9A3];

    public static StoreCarPaintTab Build()
    {
        (Button Button, Color Color)[] swatches = [.. Colors.Select(static rgb => (Swatch(Color.Hex(rgb)), Color.Hex(rgb)))];
        var tab = Layers(
            StoreParts.RightColumn(
                Heading("Store.Paint").Shadowed(),
                Column(12,
                    Column(12, [.. swatches.Chunk(PerRow).Select(static row => (UiComponent)Row(16, [.. row.Select(static swatch => (UiComponent)swatch.Button)]))]),
                    Spacer(4),
                    Line("Store.Hue", out var hue), Line("Store.Saturation", out var saturation), Line("Store.Brightness", out var brightness),
                    Line("Store.Metallic", out var metallic), Line("Store.Gloss", out var gloss),
                    SecondaryButton("Store.FactoryPaint", Icon.Replay).High(72).As(out var reset)).As(out var controls),
                Paragraph("Store.PaintIsCovered", StoreParts.ColumnWidth).Shadowed().As(out var covered),
                PriceButton("Store.Paint", out var price))).Filling().Named("Paint");
        return tab.SceneObject.Add(new StoreCarPaintTab
        {
            ColorPickerHolder = controls.SceneObject, ColorPickerUnavailableHolder = covered.SceneObject, MetallicSlider = metallic, SmoothnessSlider = gloss,
            ColorPicker = controls.SceneObject.Add(new ColorPicker { Hue = hue, Saturation = saturation, Brightness = brightness, Swatches = swatches }),
            ResetColorButton = reset, PaintButton = price,
        });
    }

    private static Button Swatch(Color color) =>
        MakeButton<ExtendedButton>(new ButtonColors(color, color, color, Look.Accent), SwatchSize, 0, [], SwatchSize / 2).Sized(SwatchSize, SwatchSize);

    private static Stack Line(string key, out Slider slider) => Row(16, Quiet(key).Shadowed().Growing(), Slider().Wide(290).As(out slider)).High(50);
}
