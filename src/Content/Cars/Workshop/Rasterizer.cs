namespace Slipline.Content.Cars;

/// <summary>Fills triangles in software, since the build runs without a graphics card.</summary>
internal static class Rasterizer
{
    /// <summary>Twice the area; negative for a triangle that runs the other way round.</summary>
    public static float Area(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    /// <summary>The barycentric coordinates of a point; one is negative if it lies outside the triangle.</summary>
    public static Vector3 Shares(Vector2 a, Vector2 b, Vector2 c, Vector2 at) =>
        new Vector3(Area(b, c, at), Area(c, a, at), Area(a, b, at)) / Area(a, b, c);

    /// <summary>Calls back for each pixel of a picture within a triangle, with its number and the shares of the three corners.</summary>
    public static void Fill(Vector2 a, Vector2 b, Vector2 c, int width, int height, Action<int, Vector3> pixel)
    {
        var (low, high, area) = (Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)), Area(a, b, c));
        if (MathF.Abs(area) < 0.01f)
            return;
        for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(height - 1, (int)high.Y); y++)
        for (var x = Math.Max(0, (int)low.X); x <= Math.Min(width - 1, (int)high.X); x++)
        {
            var shares = Shares(a, b, c, new Vector2(x + 0.5f, y + 0.5f));
            if (shares is { X: >= 0, Y: >= 0, Z: >= 0 })
                pixel(y * width + x, shares);
        }
    }

    public static Vector3 Blend(this Vector3 shares, Vector3 a, Vector3 b, Vector3 c) => a * shares.X + b * shares.Y + c * shares.Z;
}
