namespace Slipline.Content.Maps;

/// <summary>
/// A depth buffer that looks from one point in the four level directions, and is drawn without a graphics card. Draw all that
/// hides something first, then ask what is visible.
/// </summary>
internal sealed class DepthPanorama
{
    /// <summary>Pixels along each side of the four pictures, which cover 90 degrees each.</summary>
    private const int Size = 512;
    private const int Faces = 4;
    private const float Near = 0.3f;

    /// <summary>How much farther than the nearest surface something may be and still count as visible, as a share.</summary>
    private const float Tolerance = 0.004f;

    // The nearest surface in each pixel as 1 / depth, which is linear across a triangle on the screen.
    private readonly float[][] _nearest = [.. Enumerable.Range(0, Faces).Select(static _ => new float[Size * Size])];
    private Vector3 _eye;

    public void Clear(Vector3 eye)
    {
        _eye = eye;
        foreach (var face in _nearest)
            Array.Clear(face);
    }

    /// <param name="triangles">Three corners for each. Their backs are not drawn.</param>
    public void Draw(ReadOnlySpan<Vector3> triangles) => Any(triangles, isTest: false, hasBacks: false);

    /// <summary>Whether any pixel of these triangles is in front of what was drawn.</summary>
    public bool Sees(ReadOnlySpan<Vector3> triangles, bool hasBacks) => Any(triangles, isTest: true, hasBacks);

    private bool Any(ReadOnlySpan<Vector3> triangles, bool isTest, bool hasBacks)
    {
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i] - _eye, triangles[i + 1] - _eye, triangles[i + 2] - _eye);
            if (!hasBacks && Vector3.Dot(Vector3.Cross(b - a, c - a), a) >= 0)
                continue;
            for (var face = 0; face < Faces; face++)
                if (Triangle(_nearest[face], Turned(a, face), Turned(b, face), Turned(c, face), isTest))
                    return true;
        }
        return false;
    }

    /// <summary>A point in the space of a face: x to one side, y up and z ahead.</summary>
    private static Vector3 Turned(Vector3 point, int face) =>
        face switch
        {
            0 => point,
            1 => new(-point.Z, point.Y, point.X),
            2 => new(-point.X, point.Y, -point.Z),
            _ => new(point.Z, point.Y, -point.X),
        };

    private static bool Triangle(float[] nearest, Vector3 a, Vector3 b, Vector3 c, bool isTest)
    {
        if (
            MathF.Max(a.Z, MathF.Max(b.Z, c.Z)) < Near
            || a.X > a.Z && b.X > b.Z && c.X > c.Z
            || -a.X > a.Z && -b.X > b.Z && -c.X > c.Z
            || a.Y > a.Z && b.Y > b.Z && c.Y > c.Z
            || -a.Y > a.Z && -b.Y > b.Z && -c.Y > c.Z
        )
            return false;
        if (a.Z >= Near && b.Z >= Near && c.Z >= Near)
            return Fill(nearest, OnScreen(a), OnScreen(b), OnScreen(c), isTest);

        // Cut off what lies behind the eye: three or four corners remain.
        Span<Vector3> corners = [a, b, c];
        Span<Vector3> kept = new Vector3[4];
        var count = 0;
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % 3]);
            if (from.Z >= Near)
                kept[count++] = OnScreen(from);
            if (from.Z >= Near != to.Z >= Near)
                kept[count++] = OnScreen(Vector3.Lerp(from, to, (Near - from.Z) / (to.Z - from.Z)));
        }
        return Fill(nearest, kept[0], kept[1], kept[2], isTest) || count == 4 && Fill(nearest, kept[0], kept[2], kept[3], isTest);
    }

    /// <summary>Pixels across and down, and 1 / depth.</summary>
    private static Vector3 OnScreen(Vector3 point) =>
        new((point.X / point.Z + 1) * Size / 2, (point.Y / point.Z + 1) * Size / 2, 1 / point.Z);

    private static bool Fill(float[] nearest, Vector3 a, Vector3 b, Vector3 c, bool isTest)
    {
        if (a.Y > b.Y)
            (a, b) = (b, a);
        if (b.Y > c.Y)
            (b, c) = (c, b);
        if (a.Y > b.Y)
            (a, b) = (b, a);
        var area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
        if (MathF.Abs(area) < 1e-6f)
            return false;
        var across = ((b.Z - a.Z) * (c.Y - a.Y) - (c.Z - a.Z) * (b.Y - a.Y)) / area;
        var down = ((c.Z - a.Z) * (b.X - a.X) - (b.Z - a.Z) * (c.X - a.X)) / area;
        var (first, last) = (Math.Max(0, (int)MathF.Ceiling(a.Y - 0.5f)), Math.Min(Size - 1, (int)MathF.Ceiling(c.Y - 0.5f) - 1));
        var hasPixel = false;
        for (var row = first; row <= last; row++)
        {
            var y = row + 0.5f;
            var one = a.X + (c.X - a.X) * (y - a.Y) / (c.Y - a.Y);
            var other = y < b.Y ? a.X + (b.X - a.X) * (y - a.Y) / (b.Y - a.Y) : b.X + (c.X - b.X) * (y - b.Y) / (c.Y - b.Y);
            var from = Math.Max(0, (int)MathF.Ceiling(MathF.Min(one, other) - 0.5f));
            var to = Math.Min(Size - 1, (int)MathF.Ceiling(MathF.Max(one, other) - 0.5f) - 1);
            if (from > to)
                continue;
            hasPixel = true;
            var line = nearest.AsSpan(row * Size + from, to - from + 1);
            var depth = a.Z + across * (from + 0.5f - a.X) + down * (y - a.Y);
            for (var x = 0; x < line.Length; x++, depth += across)
            {
                if (!isTest)
                    line[x] = MathF.Max(line[x], depth);
                else if (depth * (1 + Tolerance) >= line[x])
                    return true;
            }
        }
        // A distant lamp is smaller than a pixel, but shines at night.
        return isTest && !hasPixel && IsInFront(nearest, (a + b + c) / 3);
    }

    private static bool IsInFront(float[] nearest, Vector3 point) =>
        (int)point.X is >= 0 and < Size and var x
        && (int)point.Y is >= 0 and < Size and var y
        && point.Z * (1 + Tolerance) >= nearest[y * Size + x];
}
