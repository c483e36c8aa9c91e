using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

// A key names a text in every language. Labels that the game fills in have no key.
public static partial class Parts
{
    private const float LineHeight = 1.22f;

    public static Label Title(string key = "") => Text(TypeStyle.Title, key);

    public static Label Heading(string key = "") => Text(TypeStyle.Heading, key);

    public static Label Strong(string key = "") => Text(TypeStyle.Strong, key);

    public static Label Body(string key = "") => Text(TypeStyle.Body, key);

    public static Label Quiet(string key = "") => Text(TypeStyle.Quiet, key);

    /// <summary>A text that somebody has typed, such as a name. It is shown without colour tags, and its width is not known beforehand.</summary>
    public static Label TypedText()
    {
        var label = Text(TypeStyle.Strong with { MinSize = 16 });
        label.IsPlainText = true;
        return label;
    }

    /// <summary>A text of several lines, as high as it needs.</summary>
    public static Label Paragraph(string key, float width)
    {
        var label = Text(TypeStyle.Body, key).Wide(width);
        label.Wraps = true;
        label.MinSize = 0;
        return label;
    }

    /// <summary>A number in the display font, without a translation.</summary>
    public static Label Number(float size = 44, string text = "0") => Text(TypeStyle.Number with { Size = size }).Saying(text);

    /// <summary>A number with its small unit beside it.</summary>
    public static Stack NumberWithUnit(string unitKey, out Label number, float size = 44)
    {
        var small = size * 0.62f;
        var unit = Text(TypeStyle.Unit with { Size = small }, unitKey)
            .High(small * LineHeight + (size - small) * (LineHeight - 0.714f) / 2);
        unit.VerticalAlign = VerticalAlign.Top; // That height puts it on the number's baseline.
        var row = Row(size * 0.14f, Number(size).As(out number), unit).Named("Number");
        row.Align = StackAlign.End;
        return row;
    }

    public static Label Text(TypeStyle style, string key = "")
    {
        var label = Element(
            key.Length > 0 ? key : "Text",
            new Label
            {
                Font = style.Font(),
                Size = style.Size,
                MinSize = style.MinSize,
                Color = style.Color,
                Capitals = style.Capitals,
                LineHeight = LineHeight,
            }
        );
        label.RectTransform.Size = new Vector2(800, style.Size * 1.25f);
        if (key.Length > 0)
            label.SceneObject.Add(new TextLocalizer { Key = key });
        return label;
    }

    public static Label Saying(this Label label, string text)
    {
        label.Text = text;
        return label;
    }

    public static Label Colored(this Label label, Color color)
    {
        label.Color = color;
        return label;
    }

    public static Label Aligned(this Label label, TextAlign align)
    {
        label.Align = align;
        return label;
    }

    /// <summary>Gives shadows to all texts of the part, for use on the 3D picture.</summary>
    public static T Shadowed<T>(this T part)
        where T : UiComponent
    {
        foreach (var label in part.SceneObject.GetAllInChildren<Label>(includeInactive: true))
        {
            label.Shadow = Theme.TextShadow;
            // A shadow would show through translucent letters.
            if (label.Color == Theme.QuietText)
                label.Color = Theme.QuietOnPicture;
        }
        return part;
    }

    /// <summary>The name of the game behind its two stripes.</summary>
    public static Stack Wordmark(float size)
    {
        return Row(size * 0.09f, Stripe(Theme.Accent.WithAlpha(0.5f)), Stripe(Theme.Accent), Spacer(size * 0.1f), Number(size, "SLIPLINE"))
            .Named("Wordmark");

        Image Stripe(Color color) =>
            Element("Stripe", new Image { Color = color, Slant = size * 0.15f }).Sized(size * 0.14f, size * 0.714f);
    }

    public static Image Picture(Icon icon, float size = 36, Color? color = null) =>
        Element(icon.ToString(), new Image { Sprite = icon.Sprite(), Color = color ?? Theme.Text }).Sized(size, size);
}
