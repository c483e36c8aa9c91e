using System.Runtime.CompilerServices;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Ui;

/// <summary>The style of a box. Lengths are in canvas units.</summary>
public readonly record struct BoxStyle
{
    public BoxStyle() { }

    public float Radius { get; init; }

    /// <summary>Draws only a border of this width.</summary>
    public float Border { get; init; }

    /// <summary>Blurs the edge by this distance to both sides, for shadows and glows.</summary>
    public float Softness { get; init; }

    /// <summary>The gradient runs from left to right.</summary>
    public bool Sideways { get; init; }

    /// <summary>Visible sector, clockwise from the top; 1 is the whole box.</summary>
    public float Turn { get; init; } = 1;
}

/// <summary>Draws into a canvas's picture, in the space of the current element.</summary>
public sealed class UiPen
{
    /// <summary>Boxes with more pixels than this are split into edges and a plain interior, which is much cheaper to draw.</summary>
    private const float LargeArea = 10_000;

    /// <summary>How far inside a round corner's square its arc lies, as a part of the radius.</summary>
    private const float InsetOfRoundCorner = 0.293f;

    private Vector2 _right;
    private Vector2 _up;
    private Vector2 _origin;
    private float _scale;

    internal UiPicture Picture { get; set; } = null!;

    /// <summary>In pixels from the top left corner.</summary>
    internal Rect Clip { get; set; }

    internal float Alpha { get; set; } = 1;

    /// <summary>Shifts the upper edges to the right by this factor of the height.</summary>
    public float Slant { get; set; }

    /// <summary>Pixels per unit of the element.</summary>
    public float Scale => _scale;

    internal void MoveTo(in Matrix4x4 place, float canvasScale, float screenHeight)
    {
        _right = new Vector2(place.M11, -place.M12) * canvasScale;
        _up = new Vector2(place.M21, -place.M22) * canvasScale;
        _origin = new Vector2(place.M41 * canvasScale, screenHeight - place.M42 * canvasScale);
        _scale = MathF.Max(_right.Length(), _up.Length());
    }

    /// <summary>A rectangle with straight or round corners, in one colour or with a gradient from top to bottom.</summary>
    public void Box(Rect rect, Color color, BoxStyle style, Color? below = null) =>
        Box(rect, new Vector4(0, 0, 1, 1), color, below ?? color, style);

    /// <summary>Draws only a part of a box: left, top, right and bottom in 0 to 1.</summary>
    public void Box(Rect rect, Vector4 part, Color color, Color below, BoxStyle style)
    {
        if (!Start(rect, style.Softness + 1, out var quad))
            return;
        quad.Part = part;
        quad.Shape = new Vector4(rect.Size, style.Radius, style.Border) * _scale;
        quad.Style = new Vector4((float)UiQuadKind.Box, style.Softness * _scale, style.Turn, style.Sideways ? 1 : 0);
        var isUpright = quad.Across.Y == 0 && quad.Down.X == 0;
        if (isUpright && style is { Softness: 0, Turn: 1 } && quad.Across.X * quad.Down.Y > LargeArea)
            FinishLarge(ref quad, color, below);
        else
            Finish(ref quad, color, below, null, null);
    }

    public void Line(Vector2 from, Vector2 to, float width, Color color)
    {
        var length = Vector2.Distance(from, to);
        if (length <= float.Epsilon)
            return;
        // A box in axes along the line.
        var along = (to - from) / length;
        var saved = (_right, _up, _origin);
        _origin += saved._right * from.X + saved._up * from.Y;
        _right = saved._right * along.X + saved._up * along.Y;
        _up = saved._up * along.X - saved._right * along.Y;
        Box(new Rect(0, -width / 2, length, width), color, new BoxStyle());
        _right = saved._right;
        _up = saved._up;
        _origin = saved._origin;
    }

    private void FinishLarge(ref UiQuad quad, Color color, Color below)
    {
        // Split at whole pixels, so that no seam shows.
        var (size, part) = (new Vector2(quad.Across.X, quad.Down.Y), quad.Part);
        var (radius, border) = (MathF.Min(quad.Shape.Z, MathF.Min(size.X, size.Y) / 2), quad.Shape.W);
        var edge = border + MathF.Max(radius - border, 0) * InsetOfRoundCorner + 1;
        var min = (Ceiling(quad.Corner + new Vector2(part.X, part.Y) * size + new Vector2(edge)) - quad.Corner) / size;
        var max = (Floor(quad.Corner + new Vector2(part.Z, part.W) * size - new Vector2(edge)) - quad.Corner) / size;
        if (min.X >= max.X || min.Y >= max.Y)
        {
            Finish(ref quad, color, below, null, null);
            return;
        }
        if (quad.Shape.W == 0)
            Piece(quad, new Vector4(min, max.X, max.Y), UiQuadKind.Plain);
        Piece(quad, part with { W = min.Y }, UiQuadKind.Box);
        Piece(quad, part with { Y = max.Y }, UiQuadKind.Box);
        Piece(quad, new Vector4(part.X, min.Y, min.X, max.Y), UiQuadKind.Box);
        Piece(quad, new Vector4(max.X, min.Y, part.Z, max.Y), UiQuadKind.Box);

        void Piece(UiQuad piece, Vector4 shown, UiQuadKind kind)
        {
            (piece.Part, piece.Style.X) = (shown, (float)kind);
            Finish(ref piece, color, below, null, null);
        }

        static Vector2 Floor(Vector2 v) => new(MathF.Floor(v.X), MathF.Floor(v.Y));
        static Vector2 Ceiling(Vector2 v) => new(MathF.Ceiling(v.X), MathF.Ceiling(v.Y));
    }

    /// <summary>A part of a texture, given as left, top, right and bottom in 0 to 1.</summary>
    public void Sprite(Rect rect, Texture texture, Vector4 part, Color color, BoxStyle style)
    {
        if (!Start(rect, 0, out var quad))
            return;
        quad.Part = part;
        quad.Shape = new Vector4(rect.Size, style.Radius, 0) * _scale;
        quad.Style = new Vector4((float)UiQuadKind.Picture, 0, style.Turn, 0);
        Finish(ref quad, color, color, null, texture);
    }

    /// <summary>A shape from a distance-field atlas, sharp at every size.</summary>
    /// <param name="weight">Makes the shape bolder by this factor of the field's range; negative values make it thinner.</param>
    public void Glyph(
        Rect rect,
        GlyphAtlas atlas,
        Vector4 part,
        float unitsPerTexel,
        Color color,
        Color below,
        float softness = 0,
        float weight = 0,
        float turn = 1
    )
    {
        if (!Start(rect, 0, out var quad))
            return;
        quad.Part = part;
        quad.Shape = new Vector4(atlas.Channel, atlas.Range * unitsPerTexel * _scale, weight, 0);
        quad.Style = new Vector4((float)UiQuadKind.Glyph, softness * _scale, turn, 0);
        Finish(ref quad, color, below, atlas.Texture, null);
    }

    /// <summary>Sets the quad's position. False if it is outside the clipping rectangle.</summary>
    private bool Start(Rect rect, float margin, out UiQuad quad)
    {
        Unsafe.SkipInit(out quad);
        if (Alpha <= 0)
            return false;
        quad.Across = _right * rect.Width;
        var up = _up + _right * Slant;
        quad.Down = -up * rect.Height;
        quad.Corner = _origin + _right * rect.Min.X + _up * rect.Min.Y - quad.Down;
        var far = quad.Corner + quad.Across + quad.Down;
        var room = new Vector2(margin * _scale);
        var (a, b) = (quad.Corner + quad.Across, quad.Corner + quad.Down);
        var min = Vector2.Min(Vector2.Min(quad.Corner, far), Vector2.Min(a, b)) - room;
        var max = Vector2.Max(Vector2.Max(quad.Corner, far), Vector2.Max(a, b)) + room;
        return min.X < Clip.Max.X && min.Y < Clip.Max.Y && max.X > Clip.Min.X && max.Y > Clip.Min.Y;
    }

    private void Finish(ref UiQuad quad, Color color, Color below, Texture? atlas, Texture? picture)
    {
        quad.Color = Pack(color, Alpha);
        quad.ColorBelow = color == below ? quad.Color : Pack(below, Alpha);
        Picture.Add(quad, atlas, picture, Clip);
    }

    private static uint Pack(Color c, float alpha)
    {
        return Byte(c.R) | Byte(c.G) << 8 | Byte(c.B) << 16 | Byte(c.A * alpha) << 24;
        static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
    }
}
