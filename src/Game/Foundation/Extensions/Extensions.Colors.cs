/*
 * Reads and changes a colour through its hue, saturation and brightness, and turns colours into
 * text and back. The getters convert with ToHsv and take one part; the Update methods replace that
 * part as given and convert back. The Increase methods read a part, add to it and pass the clamped
 * sum to the matching Update.
 */
using System.Globalization;

namespace Slipline.Game.Foundation;

// Hue, saturation and brightness range from 0 to 1. Colours made from them are opaque.
public static partial class Extensions
{
    public static Color NewSetAlpha01(this Color color, float alpha) => color.WithAlpha(alpha);

    public static float GetHue01(this Color color) => color.ToHsv().Hue;

    public static float GetSaturation1(this Color color) => color.ToHsv().Saturation;

    public static float GetBrightness01(this Color color) => color.ToHsv().Value;

    public static Color UpdateHue01(this Color color, float hue) => (color.ToHsv() with { Hue = hue }).ToColor();

    public static Color UpdateSaturation01(this Color color, float saturation) =>
        (color.ToHsv() with { Saturation = saturation }).ToColor();

    public static Color UpdateBrightness01(this Color color, float brightness) => (color.ToHsv() with { Value = brightness }).ToColor();

    /// <summary>
    /// The sum stops at the ends and doesn't wrap round the colour circle: 0.9 + 0.2 gives 1, not
    /// 0.1.
    /// </summary>
    public static Color IncreaseHue01(this Color color, float value) => color.UpdateHue01((color.GetHue01() + value).Clamp(0, 1));

    public static Color IncreaseSaturation01(this Color color, float value) =>
        color.UpdateSaturation01((color.GetSaturation1() + value).Clamp(0, 1));

    public static Color IncreaseBrightness01(this Color color, float value) =>
        color.UpdateBrightness01((color.GetBrightness01() + value).Clamp(0, 1));

    /// <summary>The format in which colours are saved: "1,0.5,0.25,1".</summary>
    public static string ConvertColorToString(this Color color) => $"{Text(color.R)},{Text(color.G)},{Text(color.B)},{Text(color.A)}";

    /// <summary>
    /// Needs at least four parts in the order ConvertColorToString writes them. Fewer throw, as
    /// does a part that isn't a number; parts after the fourth are ignored.
    /// </summary>
    public static Color ConvertStringToColor(this string text)
    {
        var channels = text.Split(',');
        return new Color(Channel(0), Channel(1), Channel(2), Channel(3));

        float Channel(int index) => float.Parse(channels[index], NumberStyles.Float, CultureInfo.InvariantCulture);
    }
}
