using Slipline.Engine.Drawing;

namespace Slipline.Content.Damage;

/// <summary>Splits triangles at points on their edges.</summary>
/// <param name="vertices">Of the mesh; those on split edges are added to them.</param>
/// <param name="place">
/// Where the edge between two points is split, as the share of the way from one to the other, or 0. As it depends on nothing
/// else, not even on the direction of the edge, panels that meet there stay closed.
/// </param>
internal sealed class MeshSplitter(List<Vertex> vertices, Func<Vector3, Vector3, float> place)
{
    private readonly Dictionary<(uint, uint), uint> _added = [];

    /// <param name="times">How often an edge is split at most.</param>
    public uint[] Split(uint[] triangles, int times = 1)
    {
        var whole = new List<uint>(triangles.Length);
        var parts = triangles;
        for (; times > 0 && parts.Length > 0; times--)
            parts = SplitOnce(parts, whole);
        return whole.Count == triangles.Length ? triangles : [.. whole, .. parts];
    }

    /// <param name="whole">Takes the triangles without a point on their edges, which no later pass has to look at.</param>
    /// <returns>The parts of the others.</returns>
    private uint[] SplitOnce(uint[] triangles, List<uint> whole)
    {
        var parts = new List<uint>();
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            var (ab, bc, ca) = (PointOn(a, b), PointOn(b, c), PointOn(c, a));
            // Turned so that the first edge is split, and the last one only if all are.
            if (ab == null && bc == null && ca == null)
                whole.AddRange(triangles.AsSpan(i, 3));
            else if (ab == null && bc != null)
                Add(parts, (b, c, a), (bc, ca, ab));
            else if (ca != null && bc == null)
                Add(parts, (c, a, b), (ca, ab, bc));
            else
                Add(parts, (a, b, c), (ab, bc, ca));
        }
        return [.. parts];
    }

    private static void Add(List<uint> parts, (uint A, uint B, uint C) corners, (uint? AB, uint? BC, uint? CA) on)
    {
        var (a, b, c) = corners;
        var ab = on.AB!.Value;
        if (on.BC is not { } bc)
            parts.AddRange([a, ab, c, ab, b, c]);
        else if (on.CA is not { } ca)
            parts.AddRange([a, ab, c, ab, b, bc, ab, bc, c]);
        else
            parts.AddRange([a, ab, ca, ab, b, bc, bc, c, ca, ab, bc, ca]);
    }

    private uint? PointOn(uint a, uint b)
    {
        var key = a < b ? (a, b) : (b, a);
        if (_added.TryGetValue(key, out var known))
            return known;
        var (one, other) = (vertices[(int)a], vertices[(int)b]);
        if (IsBefore(other.Position, one.Position))
            (one, other) = (other, one);
        var share = place(one.Position, other.Position);
        if (share is <= 0 or >= 1)
            return null;
        vertices.Add(
            one with
            {
                Position = Vector3.Lerp(one.Position, other.Position, share),
                Normal = Vector3.Normalize(Vector3.Lerp(one.Normal, other.Normal, share)),
                Uv = Vector2.Lerp(one.Uv, other.Uv, share),
            }
        );
        return _added[key] = (uint)vertices.Count - 1;
    }

    private static bool IsBefore(Vector3 a, Vector3 b) =>
        a.X != b.X ? a.X < b.X
        : a.Y != b.Y ? a.Y < b.Y
        : a.Z < b.Z;
}
