using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>
/// A car's texture atlas. It holds the details that are too fine for triangles: lamps, grilles, plates, dials.
/// Painted lines stay smooth at every distance, where thin shapes would flicker.
/// </summary>
public sealed class PrintSheet
{
    public const int Width = 1024;

    private const int Border = 8;
    private const float PixelsAMetre = 400;

    private readonly List<(int X, int Y, int Width, int Height, Func<Vector2, Color> Color)> _prints = [];
    private readonly Dictionary<object, Func<Vector2, Vector2>> _known = [];
    private int _rowX;
    private int _rowY;

    public int Height { get; private set; }

    /// <summary>Adds a part of a view to the atlas, once for each key, and returns the function from its places to pixels.</summary>
    /// <param name="color">By the place and the size of a pixel.</param>
    public Func<Vector2, Vector2> Add(
        object key,
        Vector2 low,
        Vector2 high,
        Func<Vector2, float, Color> color,
        float pixelsAMetre = PixelsAMetre
    )
    {
        if (_known.TryGetValue(key, out var known))
            return known;
        var scale = MathF.Min(pixelsAMetre, (Width - 3 * Border) / (high.X - low.X));
        var (width, height) = (Padded((high.X - low.X) * scale), Padded((high.Y - low.Y) * scale));
        if (_rowX + width > Width)
            (_rowX, _rowY) = (0, Height);
        var corner = new Vector2(_rowX + Border, _rowY + Border);
        _prints.Add(
            (
                _rowX,
                _rowY,
                width,
                height,
                pixel => color(new(low.X + (pixel.X - corner.X) / scale, high.Y - (pixel.Y - corner.Y) / scale), 1 / scale)
            )
        );
        (_rowX, Height) = (_rowX + width, Math.Max(Height, _rowY + height));
        return _known[key] = place => corner + new Vector2(place.X - low.X, high.Y - place.Y) * scale;

        static int Padded(float pixels) => ((int)pixels / Border + 3) * Border;
    }

    public Texture Paint(string name) =>
        Pictures.Paint(
            name,
            Width,
            Height,
            (u, v) =>
            {
                var pixel = new Vector2(u * Width, v * Height);
                foreach (var (x, y, width, height, color) in _prints)
                    if (pixel.X >= x && pixel.X < x + width && pixel.Y >= y && pixel.Y < y + height)
                        return color(pixel);
                return Color.Clear;
            }
        );
}
