namespace Slipline.Engine.Maths;

/// <summary>A colour in the screen's own values (sRGB). Each channel is 0 to 1; values above 1 glow.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From 0xRRGGBB.</summary>
    public static Color Hex(uint rgb, float alpha = 1) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Packs the colour with one byte per channel, red lowest.</summary>
    public uint ToRgba()
    {
        static uint Byte(float v) => (uint)MathF.Round(Math.Clamp(v, 0, 1) * 255);
        return Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;
    }

    public Hsv ToHsv()
    {
        var max = MathF.Max(R, MathF.Max(G, B));
        var span = max - MathF.Min(R, MathF.Min(G, B));
        if (span <= 0)
            return new Hsv(0, 0, max);
        var hue =
            max == R ? (G - B) / span
            : max == G ? 2 + (B - R) / span
            : 4 + (R - G) / span;
        return new Hsv((hue < 0 ? hue + 6 : hue) / 6, span / max, max);
    }

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(Color c, float f) => new(c.R * f, c.G * f, c.B * f, c.A);

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);
}
