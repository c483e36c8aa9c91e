namespace Slipline.Content.Cars;

/// <summary>
/// The right half of a surface as triangles, each of which belongs to a patch: paint, a pane, a lamp. Patches are cut out along
/// smooth edges, so that a coarse surface still gets clean openings. Everything keeps the surface's own normals.
/// </summary>
public sealed class PatchedSurface
{
    /// <param name="Along">The place around the ring that it lies on, from the middle of the nose (0) to that of the tail (3).</param>
    public readonly record struct Corner(Vector3 Position, Vector3 Normal, float Along = 0);

    private const float Snap = 0.0015f;

    /// <summary>How many corners each row of the untouched surface has, from its lowest line to its topmost.</summary>
    public int ColumnCount { get; init; }

    public List<Corner> Corners { get; } = [];
    public List<(int A, int B, int C, Patch Patch)> Triangles { get; } = [];

    public int Add(Vector3 position, Vector3 normal, float along = 0)
    {
        Corners.Add(new Corner(position, normal, along));
        return Corners.Count - 1;
    }

    /// <summary>Adds a triangle, turned so that it faces the way its normals do.</summary>
    public void Add(int a, int b, int c, Patch patch)
    {
        if (a == b || b == c || a == c)
            return;
        if (Facing(a, b, c) is { } facing)
            Triangles.Add(facing ? (a, b, c, patch) : (a, c, b, patch));
    }

    /// <summary>Whether a triangle faces the way its normals do; nothing where it has no area.</summary>
    private bool? Facing(int a, int b, int c)
    {
        var (p, q, r) = (Corners[a], Corners[b], Corners[c]);
        var facing = Vector3.Cross(q.Position - p.Position, r.Position - p.Position);
        return facing.LengthSquared() < 1e-14f ? null : Vector3.Dot(facing, p.Normal + q.Normal + r.Normal) >= 0;
    }

    /// <summary>Moves the part of some patches where all edge functions are negative to another patch, and splits the triangles on the border.</summary>
    public void Cut(IReadOnlyList<Patch> from, Patch to, params Func<Corner, float>[] edges)
    {
        var chosen = Triangles.Select(triangle => from.Contains(triangle.Patch)).ToList();
        foreach (var edge in edges)
        {
            var sides = new Dictionary<int, float>();
            float Side(int corner)
            {
                if (sides.TryGetValue(corner, out var side))
                    return side;
                side = edge(Corners[corner]);
                return sides[corner] = MathF.Abs(side) < Snap ? 0 : side;
            }

            var splits = new Dictionary<(int, int), int>();
            for (var i = 0; i < Triangles.Count; i++)
            {
                if (!chosen[i])
                    continue;
                var (a, b, c, _) = Triangles[i];
                Split(a, b);
                Split(b, c);
                Split(c, a);
            }
            Divide(splits, chosen);
            for (var i = 0; i < Triangles.Count; i++)
            {
                if (!chosen[i])
                    continue;
                var (a, b, c, _) = Triangles[i];
                if (Side(a) + Side(b) + Side(c) >= 0)
                    chosen[i] = false;
            }

            void Split(int a, int b)
            {
                if (a > b)
                    (a, b) = (b, a);
                if (Side(a) * Side(b) >= 0 || splits.ContainsKey((a, b)))
                    return;
                splits[(a, b)] = Crossing(a, b, edge);
            }
        }
        for (var i = 0; i < Triangles.Count; i++)
            if (chosen[i])
                Triangles[i] = Triangles[i] with { Patch = to };
    }

    public void Remove(Patch patch) => Triangles.RemoveAll(triangle => triangle.Patch == patch);

    /// <summary>The border around patches, each edge with them on its left as seen from outside. The car's middle is no border.</summary>
    public List<(int A, int B)> BorderOf(params Patch[] patches)
    {
        var edges = new HashSet<(int, int)>();
        foreach (var (a, b, c, name) in Triangles)
        {
            if (!patches.Contains(name))
                continue;
            foreach (var edge in ((int, int)[])[(a, b), (b, c), (c, a)])
                if (!edges.Remove((edge.Item2, edge.Item1)))
                    edges.Add(edge);
        }
        edges.RemoveWhere(edge => Corners[edge.Item1].Position.X < 1e-4f && Corners[edge.Item2].Position.X < 1e-4f);
        return [.. edges];
    }

    /// <summary>Moves patches into the surface or out of it, and joins them to the rest by walls, which form a patch of their own.</summary>
    public void Sink(Func<Corner, Vector3> by, Patch walls, params Patch[] patches)
    {
        var border = BorderOf(patches);
        var moved = new Dictionary<int, int>();
        int Moved(int corner)
        {
            if (moved.TryGetValue(corner, out var copy))
                return copy;
            var old = Corners[corner];
            return moved[corner] = Add(old.Position + by(old), old.Normal);
        }
        for (var i = 0; i < Triangles.Count; i++)
        {
            var (a, b, c, name) = Triangles[i];
            if (!patches.Contains(name))
                continue;
            (a, b, c) = (Moved(a), Moved(b), Moved(c));
            // Where the surface bends away sharply, slivers may turn over on their way in.
            Triangles[i] = Facing(a, b, c) == false ? (a, c, b, name) : (a, b, c, name);
        }
        foreach (var (a, b) in border)
            Wall(Corners[a].Position, Corners[b].Position, Corners[Moved(b)].Position, Corners[Moved(a)].Position, walls);
    }

    /// <summary>Displaces the surface along a direction by a height function, and adjusts the normals.</summary>
    public void Mould(Vector3 direction, Func<Vector3, float> height)
    {
        const float Step = 0.002f;
        for (var i = 0; i < Corners.Count; i++)
        {
            var (place, normal, along) = Corners[i];
            float Slope(Vector3 axis) => (height(place + axis * Step) - height(place - axis * Step)) / (2 * Step);
            var slope = new Vector3(Slope(Vector3.UnitX), Slope(Vector3.UnitY), Slope(Vector3.UnitZ));
            Corners[i] = new(
                place + direction * height(place),
                Vector3.Normalize(normal * (1 + Vector3.Dot(slope, direction)) - slope * Vector3.Dot(normal, direction)),
                along
            );
        }
        TurnSlivers();
    }

    /// <summary>Removes the triangles that are too small to face anywhere.</summary>
    public void RemoveSpecks() => Triangles.RemoveAll(triangle => Facing(triangle.A, triangle.B, triangle.C) == null);

    /// <summary>Turns the triangles around that face against their normals, as slivers may after a change of the surface.</summary>
    public void TurnSlivers()
    {
        for (var i = 0; i < Triangles.Count; i++)
            if (Triangles[i] is var (a, b, c, patch) && Facing(a, b, c) == false)
                Triangles[i] = (a, c, b, patch);
    }

    public PatchedSurface Copy()
    {
        var copy = new PatchedSurface();
        copy.Append(this, static corner => corner);
        return copy;
    }

    public void Append(PatchedSurface other, Func<Corner, Corner> changed)
    {
        var first = Corners.Count;
        Corners.AddRange(other.Corners.Select(changed));
        foreach (var (a, b, c, patch) in other.Triangles)
            Add(first + a, first + b, first + c, patch);
    }

    /// <summary>A flat face of its own, seen from the side from which its corners run anticlockwise.</summary>
    /// <param name="shine">A direction that the normals are tilted towards, so that a face seen at a flat angle does not mirror the sky.</param>
    public void Wall(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Patch patch, Vector3 shine = default)
    {
        var normal = Vector3.Cross(b - a, c - a) + Vector3.Cross(c - a, d - a);
        if (normal.LengthSquared() < 1e-14f)
            return;
        normal = Vector3.Normalize(Vector3.Normalize(normal) + shine * 2);
        var (p, q, r, s) = (Add(a, normal), Add(b, normal), Add(c, normal), Add(d, normal));
        Add(p, q, r, patch);
        Add(p, r, s, patch);
    }

    private int Crossing(int a, int b, Func<Corner, float> edge)
    {
        var (from, to) = (Corners[a], Corners[b]);
        var (low, high) = (0f, 1f);
        var sign = MathF.Sign(edge(from));
        for (var i = 0; i < 16; i++)
        {
            var middle = (low + high) / 2;
            if (MathF.Sign(edge(Between(from, to, middle))) == sign)
                low = middle;
            else
                high = middle;
        }
        Corners.Add(Between(from, to, low));
        return Corners.Count - 1;
    }

    private static Corner Between(Corner a, Corner b, float t) =>
        new(
            Vector3.Lerp(a.Position, b.Position, t),
            Vector3.Normalize(Vector3.Lerp(a.Normal, b.Normal, t)),
            float.Lerp(a.Along, b.Along, t)
        );

    /// <summary>Divides every triangle at the new corners on its edges, neighbours too: no gaps open.</summary>
    private void Divide(Dictionary<(int, int), int> splits, List<bool> chosen)
    {
        if (splits.Count == 0)
            return;
        var count = Triangles.Count;
        for (var i = 0; i < count; i++)
        {
            var (a, b, c, patch) = Triangles[i];
            var (ab, bc, ca) = (On(a, b), On(b, c), On(c, a));
            var hits = (ab >= 0 ? 1 : 0) + (bc >= 0 ? 1 : 0) + (ca >= 0 ? 1 : 0);
            if (hits == 0)
                continue;
            if (hits == 3)
            {
                Put(i, ab, bc, ca);
                Put(-1, a, ab, ca);
                Put(-1, b, bc, ab);
                Put(-1, c, ca, bc);
                continue;
            }
            // Turn the triangle until the divided edges are (a, b) and, with two of them, (c, a).
            while (hits == 1 ? ab < 0 : bc >= 0)
                (a, b, c, ab, bc, ca) = (b, c, a, bc, ca, ab);
            if (hits == 1)
            {
                Put(i, a, ab, c);
                Put(-1, ab, b, c);
                continue;
            }
            Put(i, a, ab, ca);
            if (
                Vector3.DistanceSquared(Corners[ab].Position, Corners[c].Position)
                < Vector3.DistanceSquared(Corners[b].Position, Corners[ca].Position)
            )
            {
                Put(-1, ab, b, c);
                Put(-1, ab, c, ca);
            }
            else
            {
                Put(-1, ab, b, ca);
                Put(-1, b, c, ca);
            }

            void Put(int at, int p, int q, int r)
            {
                if (at >= 0)
                {
                    Triangles[at] = (p, q, r, patch);
                    return;
                }
                Triangles.Add((p, q, r, patch));
                chosen.Add(chosen[i]);
            }
        }

        int On(int a, int b) => splits.TryGetValue(a < b ? (a, b) : (b, a), out var corner) ? corner : -1;
    }
}
