using Slipline.Content.Fonts;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>
/// The common style of all screens: colours, sizes and type. Lengths are units of a screen that is 1080 high. Numbers are
/// large and their units small; what is better is in the accent, what is worse in warm red.
/// </summary>
public static class Theme
{
    public static readonly Color Accent = Color.Hex(0xD9FF00);
    public static readonly Color AccentBright = Color.Hex(0xE4FF4D);
    public static readonly Color AccentDeep = Color.Hex(0xB4D400);
    public static readonly Color OnAccent = Color.Hex(0x14160A);
    public static readonly Color Worse = Color.Hex(0xFF6B57);

    public static readonly Color Text = Color.White;
    public static readonly Color QuietText = Color.White.WithAlpha(0.66f);
    public static readonly Color QuietOnPicture = Color.Hex(0xDFE1E8);
    public static readonly Color FaintText = Color.White.WithAlpha(0.4f);

    /// <summary>Darkens the 3D picture: shades, shadows and the dimmed scene.</summary>
    public static readonly Color Dark = Color.Hex(0x07080D);

    /// <summary>The plate behind text on the 3D picture.</summary>
    public static readonly Color Panel = Color.Hex(0x0B0C13, 0.8f);

    /// <summary>An opaque panel for longer texts and lists.</summary>
    public static readonly Color Sheet = Color.Hex(0x12131C);
    public static readonly Color Pill = Color.Hex(0x1C1E29, 0.84f);
    public static readonly Color Dim = Dark.WithAlpha(0.72f);
    public static readonly Color Raised = Color.Hex(0x31333F, 0.92f);
    public static readonly Color Line = Color.White.WithAlpha(0.13f);
    public static readonly Color Track = Color.Hex(0x7D808C, 0.45f);

    public static readonly Color Coin = Color.Hex(0xFFC02E);
    public static readonly Color Gem = Color.Hex(0x2FC6FF);

    /// <summary>The distance of controls from the sides and the lower edge of the screen.</summary>
    public const float Margin = 72;

    /// <summary>The distance of controls from the upper edge of the screen.</summary>
    public const float TopMargin = 38;

    public const float Gap = 16;
    public const float WideGap = 32;
    public const float Radius = 12;
    public const float SheetRadius = 18;

    /// <summary>Keeps text readable on a bright picture.</summary>
    public static readonly Shadow TextShadow = new(Dark.WithAlpha(0.6f), 6, new Vector2(0, -2));
}

/// <summary>A font with size and colour. A text that does not fit shrinks down to the smallest size.</summary>
public sealed record TypeStyle(Func<Font> Font, float Size, Color Color, bool Capitals = false, float MinSize = 0)
{
    /// <summary>A car's or a screen's name.</summary>
    public static readonly TypeStyle Title = new(() => GameFonts.Display, 120, Theme.Text, Capitals: true, MinSize: 64);
    public static readonly TypeStyle Heading = new(() => GameFonts.Display, 60, Theme.Text, Capitals: true, MinSize: 30);
    public static readonly TypeStyle Strong = new(() => GameFonts.Strong, 34, Theme.Text, MinSize: 24);
    public static readonly TypeStyle Body = new(() => GameFonts.Text, 32, Theme.Text, MinSize: 24);
    public static readonly TypeStyle Quiet = new(() => GameFonts.Text, 29, Theme.QuietText, MinSize: 22);
    public static readonly TypeStyle Number = new(() => GameFonts.Display, 44, Theme.Text);
    public static readonly TypeStyle Unit = new(() => GameFonts.Display, 30, Theme.QuietText);
}
