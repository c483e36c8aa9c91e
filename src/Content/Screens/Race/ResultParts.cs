using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>Parts of the screens that end a race. They stand in a column at the left and leave the car in view.</summary>
internal static class ResultParts
{
    public const float Width = 780;

    private const float HeadlineSize = 140;
    private const float Lean = 0.21f;

    private const float SideWidth = 820;
    private const float SideSoftness = 200;

    private static readonly Color Alarm = Color.Hex(0xE5312B);

    /// <summary>Darkens the picture behind the column.</summary>
    public static CanvasGroup Backdrop() =>
        Layers(
                Element("Dim", new Image { Color = Theme.Dark.WithAlpha(0.05f), IsTarget = true }).Filling(),
                Layers(DarkSide()).Along(Anchor.Left, SideWidth)
            )
            .Filling();

    /// <summary>A red glow, and hazard tape along the top and bottom edges.</summary>
    public static CanvasGroup Hazard() =>
        Layers(Shade(Anchor.Bottom, 360, 0).Glowing(Alarm, 0.2f), Tape().Across(Anchor.Top, 18), Tape().Across(Anchor.Bottom, 18))
            .Filling();

    /// <summary>A soft edge on the right; the others lie outside the screen.</summary>
    private static Image DarkSide() =>
        Element("Side", new Image { Color = Color.Clear, Shadow = new Shadow(Theme.Dark.WithAlpha(0.74f), SideSoftness) })
            .Filling(new Insets(-2 * SideSoftness, -2 * SideSoftness, 0, -2 * SideSoftness));

    /// <summary>The headline behind two leaning stripes.</summary>
    public static Stack Headline(string key, Color color) =>
        Headline(Text(TypeStyle.Title with { Size = HeadlineSize, Color = color }, key), color);

    public static Stack Headline(Label text, Color color)
    {
        const float height = HeadlineSize * 0.714f;
        return Row(12, Leaning(color.WithAlpha(0.5f), 18, height), Leaning(color, 18, height), Spacer(8), text.Wide(0).Growing());
    }

    /// <summary>A card with a result and its pay.</summary>
    public static Stack Card(Icon icon, string key, out Label detail, out Label pay) =>
        Card(icon, HudCaption(key), out detail).With(PriceTag(Money.Coins, out pay, 46, Theme.Coin));

    /// <summary>A card with a result that has no pay of its own.</summary>
    public static Stack Card(Icon icon, Label caption, out Label detail)
    {
        var card = Row(
                22,
                Picture(icon, 50, Theme.Accent),
                Column(0, caption, Text(TypeStyle.Number with { Size = 42, MinSize = 26 }).As(out detail)).Wide(0).Growing()
            )
            .High(100);
        card.Padding = new Insets(26, 0);
        card.SceneObject.Add(
            new Image
            {
                Color = Color.White.WithAlpha(0.13f),
                ColorBelow = Color.Hex(0x1C1E29, 0.6f),
                ShadesSideways = true,
                Radius = Theme.Radius,
            }
        );
        return card;
    }

    private static Image Leaning(Color color, float width, float height)
    {
        var stripe = Box(color, 0).Sized(width, height);
        stripe.Slant = height * Lean;
        return stripe;
    }

    private static Image Glowing(this Image shade, Color color, float strength)
    {
        shade.Color = color.WithAlpha(0);
        shade.ColorBelow = color.WithAlpha(strength);
        return shade;
    }

    private static Image Tape()
    {
        const int stripes = 48;
        var tape = Box(Color.Hex(0x14090A), 0);
        for (var i = 0; i < stripes; i++)
        {
            var stripe = Box(Alarm, 0).Sized(44, 18).At(Anchor.Left, 88 * i - 18);
            stripe.Slant = 18;
            tape.With(stripe);
        }
        return tape;
    }
}
