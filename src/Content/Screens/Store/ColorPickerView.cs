/*
 * Builds a colour picker from rows of swatches and three sliders for hue, saturation and
 * brightness. The hue track is a fixed rainbow, while the other two tracks are tinted anew
 * whenever a slider changes, so that they preview what moving them would give. Build keeps the
 * swatches and sliders in local variables, lays them out and hands the same objects to
 * ColorPicker, which does the choosing.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A colour picker: swatches, and sliders whose tracks show the resulting colours.</summary>
internal static class ColorPickerView
{
    public const float SliderWidth = 320;

    /// <summary>
    /// Must equal the length of each row in Palette, or the swatches no longer fill the column.
    /// </summary>
    private const int PerRow = 6;
    private const int HueSections = 6;
    private const float SwatchGap = 12;
    /// <summary>
    /// Six swatches and the five gaps between them fill the column exactly. With a column of 600 it
    /// would be (600 + 12) / 6 - 12 = 90, and 6 x 90 + 5 x 12 = 600.
    /// </summary>
    private const float SwatchWidth = (StoreParts.ColumnWidth + SwatchGap) / PerRow - SwatchGap;

    private static readonly uint[][] Palette =
    [
        [0xC8102E, 0xFF5A1F, 0xF0A800, 0xF2E205, 0x7BC043, 0x0B6E4F],
        [0x00A6A6, 0x1E6FE0, 0x14213D, 0x6A3FC8, 0xE0509A, 0x6B3E26],
        [0xF4F4F0, 0xD9C9A3, 0xB9BEC4, 0x6C7178, 0x2E3136, 0x0E0F11],
    ];

    public static ColorPicker Build()
    {
        // The arrays matter: rows is read several times below, and a lazy query would build new
        // buttons on each pass, so the picker would hold others than those on screen.
        ColorPicker.Swatch[][] rows = [.. Palette.Select(static row => row.Select(Swatch).ToArray())];
        var hue = GradientSlider(HueSections, out var rainbow);
        var saturation = GradientSlider(1, out var towardsVivid);
        var brightness = GradientSlider(1, out var towardsBright);
        foreach (var (i, section) in rainbow.Index())
            Tint(section, new Hsv(i / (float)HueSections, 0.9f, 1), new Hsv((i + 1) % HueSections / (float)HueSections, 0.9f, 1));
        // Each track depends on the other sliders, so a change of any one repaints both.
        foreach (var slider in (Slider[])[hue, saturation, brightness])
            slider.Changed += _ => TintTracks();
        // Gives the tracks their first colours, before any slider has changed.
        TintTracks();

        var picker = Column(
            0,
            Column(SwatchGap, [.. rows.Select(static row => Row(SwatchGap, [.. row.Select(static swatch => swatch.Button)]))]),
            Spacer(14),
            StoreParts.SliderLine("Store.Hue", hue),
            StoreParts.SliderLine("Store.Saturation", saturation),
            StoreParts.SliderLine("Store.Brightness", brightness)
        );
        rows[0][0].Button.IsMain = true;
        return picker.SceneObject.Add(
            new ColorPicker
            {
                Hue = hue,
                Saturation = saturation,
                Brightness = brightness,
                Swatches = [.. rows.SelectMany(static row => row)],
            }
        );

        void TintTracks()
        {
            // A minimum brightness keeps the tracks of very dark colours readable.
            var value = MathF.Max(brightness.Value, 0.45f);
            // From grey to the full colour at the current hue. With a brightness of 0.1, the track
            // is still painted with 0.45.
            Tint(towardsVivid[0], new Hsv(hue.Value, 0, value), new Hsv(hue.Value, 1, value));
            // The left end is black for any hue, since its brightness is 0; the right end is the
            // current hue and saturation at full brightness.
            Tint(towardsBright[0], new Hsv(0, 0, 0), new Hsv(hue.Value, saturation.Value, 1));
        }
    }

    /// <summary>
    /// The second colour goes to ColorBelow, yet appears on the right, because GradientSlider sets
    /// ShadesSideways on its images.
    /// </summary>
    private static void Tint(Image section, Hsv left, Hsv right)
    {
        section.Color = left.ToColor();
        section.ColorBelow = right.ToColor();
    }

    /// <summary>Covers the slider's track with a gradient of several segments.</summary>
    private static Slider GradientSlider(int sections, out Image[] gradients)
    {
        var slider = Slider().Wide(SliderWidth);
        gradients = [.. Enumerable.Range(0, sections).Select(static _ => Element("Gradient", new Image { ShadesSideways = true }))];
        var track = Element("Track", new Image { Color = Theme.Track, Radius = 4 }).Across(Anchor.Left, 22);
        // Width 0 plus Growing lets the sections share the track evenly. Their height of 18 is the
        // track's 22 less the inset of 2 above and below.
        track.With(Row(0, [.. gradients.Select(static gradient => gradient.Sized(0, 18).Growing())]).Filling(2));
        slider.With(track);
        // Takes the handle's place among the siblings and pushes the handle one further, so the
        // handle stays on top of the gradient.
        track.Transform.SiblingIndex = slider.Handle!.SiblingIndex;
        slider.Handle.SceneObject.Require<Image>().Shadow = new(Color.Black.WithAlpha(0.7f), 6);
        return slider;
    }

    private static ColorPicker.Swatch Swatch(uint rgb)
    {
        var color = Color.Hex(rgb);
        // The edge makes black swatches visible.
        var edge = Box(Color.White.WithAlpha(0.22f)).Filling();
        edge.Border = 2;
        // Green counts most for how bright a colour looks, so it decides the tick's colour.
        // 0xF2E205 is far above the limit and gets OnAccent; 0xC8102E is far below and gets Text.
        var tick = Picture(Icon.Check, 32, color.G > 0.55f ? Theme.OnAccent : Theme.Text).Hidden();
        var colors = new ButtonColors(color, Color.Lerp(color, Color.White, 0.12f), color, Theme.Accent);
        return new(MakeButton<ExtendedButton>(colors, 52, 0, [edge, tick]).Wide(SwatchWidth), color, tick.SceneObject);
    }
}
