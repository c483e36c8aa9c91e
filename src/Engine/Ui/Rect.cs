/*
 * Models UI rectangles and edge distances as immutable values; a rectangle stores its lower left
 * corner and size, and derives its other edges from them.
 */
namespace Slipline.Engine.Ui;

/// <summary>An axis-aligned rectangle. Y points up, as everywhere in the UI.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public Rect(float x, float y, float width, float height)
        : this(new Vector2(x, y), new Vector2(width, height)) { }

    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;
    public float Width => Size.X;
    public float Height => Size.Y;
    public bool IsEmpty => Size.X <= 0 || Size.Y <= 0;

    public static Rect Between(Vector2 a, Vector2 b) => new(Vector2.Min(a, b), Vector2.Abs(b - a));

    /// <summary>
    /// Left and bottom edges are inside, right and top are not, so a point on the border between
    /// two adjacent rectangles hits only one.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    public Rect CutBy(Rect other)
    {
        var (min, max) = (Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
        // Without overlap the size would be negative: spans 0 to 10 and 20 to 30 give 10 - 20,
        // clamped to 0, so IsEmpty holds.
        return new Rect(min, Vector2.Max(max - min, Vector2.Zero));
    }

    /// <summary>Moves every edge inward.</summary>
    public Rect Inset(Insets by) =>
        new(Min + new Vector2(by.Left, by.Bottom), Vector2.Max(Size - new Vector2(by.Left + by.Right, by.Bottom + by.Top), Vector2.Zero));
}

/// <summary>Distances from the four edges of a rectangle.</summary>
public readonly record struct Insets(float Left, float Bottom, float Right, float Top)
{
    public Insets(float all)
        : this(all, all, all, all) { }

    public Insets(float horizontal, float vertical)
        : this(horizontal, vertical, horizontal, vertical) { }

    /// <summary>
    /// Lets a plain number serve as equal insets on all edges.
    /// </summary>
    public static implicit operator Insets(float all) => new(all);
}
