/*
 * Finds the point and blended normal where a straight line first meets a surface. The constructor
 * resolves the sheet's corner indices into triples, and each From method turns two view
 * coordinates into a line towards the car, which Hit tests against the triangles. The result is
 * null where the line misses.
 */
namespace Slipline.Content.Cars;

/// <summary>The uncut surface, to find where a point of a blueprint view lies on the car.</summary>
public sealed class UncutSurface
{
    private readonly (PatchedSurface.Corner A, PatchedSurface.Corner B, PatchedSurface.Corner C)[] _triangles;

    public UncutSurface(PatchedSurface sheet) =>
        _triangles = [.. sheet.Triangles.Select(t => (sheet.Corners[t.A], sheet.Corners[t.B], sheet.Corners[t.C]))];

    /// <summary>
    /// The line starts at x = 5 and runs towards -x, so it meets the +x flank first; a surface
    /// beyond the start would be missed.
    /// </summary>
    public PatchedSurface.Corner? FromSide(float z, float y) => Hit(new Vector3(5, y, z), -Vector3.UnitX);

    public PatchedSurface.Corner? FromTop(float x, float z) => Hit(new Vector3(x, 9, z), -Vector3.UnitY);

    public PatchedSurface.Corner? FromFront(float x, float y) => Hit(new Vector3(x, y, 20), -Vector3.UnitZ);

    public PatchedSurface.Corner? FromRear(float x, float y) => Hit(new Vector3(x, y, -20), Vector3.UnitZ);

    /// <summary>The first place that a straight line meets from outside.</summary>
    public PatchedSurface.Corner? Hit(Vector3 from, Vector3 along)
    {
        var (best, found) = (float.MaxValue, default(PatchedSurface.Corner?));
        foreach (var (a, b, c) in _triangles)
        {
            var (ab, ac) = (b.Position - a.Position, c.Position - a.Position);
            var p = Vector3.Cross(along, ac);
            var det = Vector3.Dot(ab, p);
            // The line runs parallel to the triangle, or the triangle has no area, and the
            // divisions by det would blow up.
            if (MathF.Abs(det) < 1e-12f)
                continue;
            var t = from - a.Position;
            // u and v are the shares of b and c, and a has the rest; the tolerance keeps a line
            // from slipping between two triangles at their common edge.
            var u = Vector3.Dot(t, p) / det;
            if (u < -1e-4f || u > 1.0001f)
                continue;
            var q = Vector3.Cross(t, ab);
            var v = Vector3.Dot(along, q) / det;
            if (v < -1e-4f || u + v > 1.0001f)
                continue;
            var distance = Vector3.Dot(ac, q) / det;
            if (distance < 0 || distance >= best)
                continue;
            var normal = a.Normal * (1 - u - v) + b.Normal * u + c.Normal * v;
            // A blended normal that points along the line belongs to a side seen from behind; the
            // margin still admits surfaces seen edge-on.
            if (Vector3.Dot(normal, along) > 0.05f)
                continue;
            (best, found) = (distance, new PatchedSurface.Corner(from + along * distance, Vector3.Normalize(normal)));
        }
        return found;
    }
}
