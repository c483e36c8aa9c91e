namespace Slipline.Engine.Ui;

public enum FillKind
{
    None,
    ToRight,
    ToLeft,
    ToTop,
    ToBottom,
    Radial,
}

/// <summary>A coloured box or a sprite, with optional round corners, border, shadow and partial fill.</summary>
public sealed class Image : Graphic
{
    /// <summary>Null: a plain box.</summary>
    public Sprite? Sprite
    {
        get;
        set => Redraw(ref field, value);
    }

    /// <summary>Colour of the bottom edge, for a gradient from the top.</summary>
    public Color? ColorBelow
    {
        get;
        set => Redraw(ref field, value);
    }

    /// <summary>The gradient runs from left to right.</summary>
    public bool ShadesSideways
    {
        get;
        set => Redraw(ref field, value);
    }

    public float Radius
    {
        get;
        set => Redraw(ref field, value);
    }

    /// <summary>Draws only a border of this width.</summary>
    public float Border
    {
        get;
        set => Redraw(ref field, value);
    }

    /// <summary>A blurred shadow under the box.</summary>
    public Shadow? Shadow
    {
        get;
        set => Redraw(ref field, value);
    }

    public FillKind Fill
    {
        get;
        set => Redraw(ref field, value);
    }

    /// <summary>Visible part, 0 to 1, in the direction of <see cref="Fill"/>. Radial fills go clockwise from the top.</summary>
    public float FillAmount
    {
        get;
        set => Redraw(ref field, Math.Clamp(value, 0, 1));
    } = 1;

    /// <summary>Fits the sprite into the rectangle without distortion.</summary>
    public bool KeepsAspect
    {
        get;
        set => Redraw(ref field, value);
    } = true;

    /// <summary>Shifts the top edge to the right by this many units, relative to the bottom.</summary>
    public float Slant
    {
        get;
        set => Redraw(ref field, value);
    }

    public override void Draw(UiPen pen)
    {
        if (Fill != FillKind.None && FillAmount <= 0)
            return;
        var rect = RectTransform.Rect;
        var style = new BoxStyle
        {
            Radius = Radius,
            Border = Border,
            Sideways = ShadesSideways,
            Turn = Fill == FillKind.Radial ? FillAmount : 1,
        };
        if (Shadow is { } shadow)
            pen.Box(shadow.Under(rect), shadow.Color, new BoxStyle { Radius = Radius + shadow.Softness / 2, Softness = shadow.Softness });
        if (Color.A <= 0 && (ColorBelow?.A ?? 0) <= 0)
            return;
        pen.Slant = Slant / MathF.Max(rect.Height, 1);
        if (Sprite == null)
            pen.Box(rect, FilledPart(), Color, ColorBelow ?? Color, style);
        else
            DrawSprite(pen, KeepsAspect ? FitInto(rect, Sprite.Size) : rect, Sprite, style);
        pen.Slant = 0;
    }

    private void DrawSprite(UiPen pen, Rect rect, Sprite sprite, BoxStyle style)
    {
        var shown = FilledPart();
        var cut = new Rect(
            rect.Min + rect.Size * new Vector2(shown.X, 1 - shown.W),
            rect.Size * new Vector2(shown.Z - shown.X, shown.W - shown.Y)
        );
        var size = new Vector2(sprite.Part.Z - sprite.Part.X, sprite.Part.W - sprite.Part.Y);
        var part = new Vector4(
            sprite.Part.X + size.X * shown.X,
            sprite.Part.Y + size.Y * shown.Y,
            sprite.Part.X + size.X * shown.Z,
            sprite.Part.Y + size.Y * shown.W
        );
        if (sprite.Atlas is { } atlas)
            pen.Glyph(cut, atlas, part, rect.Width / sprite.Size.X, Color, ColorBelow ?? Color, turn: style.Turn);
        else
            pen.Sprite(cut, sprite.Texture!, part, Color, style);
    }

    private Vector4 FilledPart() =>
        Fill switch
        {
            FillKind.ToRight => new Vector4(0, 0, FillAmount, 1),
            FillKind.ToLeft => new Vector4(1 - FillAmount, 0, 1, 1),
            FillKind.ToTop => new Vector4(0, 1 - FillAmount, 1, 1),
            FillKind.ToBottom => new Vector4(0, 0, 1, FillAmount),
            _ => new Vector4(0, 0, 1, 1),
        };

    private static Rect FitInto(Rect rect, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0)
            return rect;
        var fitted = size * MathF.Min(rect.Width / size.X, rect.Height / size.Y);
        return new Rect(rect.Center - fitted / 2, fitted);
    }
}

/// <summary>A blurred copy of a shape, behind it. The offset points right and up.</summary>
public sealed record Shadow(Color Color, float Softness, Vector2 Offset = default)
{
    internal Rect Under(Rect rect) => rect with { Min = rect.Min + Offset };
}
