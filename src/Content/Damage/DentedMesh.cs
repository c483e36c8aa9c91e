using Slipline.Engine.Drawing;

namespace Slipline.Content.Damage;

/// <summary>Copies a car's mesh with dents in it. Around a dent the triangles are split, since smooth panels have few.</summary>
internal static class DentedMesh
{
    /// <summary>Metres by which bent metal may lie off the triangles' edges, in a mesh for the vicinity.</summary>
    public const float NearTolerance = 0.012f;

    /// <summary>The same, in a mesh for the distance and for shadows.</summary>
    public const float FarTolerance = 0.1f;

    /// <summary>How often an edge is split at most.</summary>
    private const int MaxSplits = 4;

    /// <summary>Metres: the shortest edge that is split.</summary>
    private const float MinEdge = 0.06f;

    /// <summary>Metres between the points that are tried on an edge.</summary>
    private const float TriedEvery = 0.09f;

    /// <summary>Metres: how exactly a crease is found.</summary>
    private const float CreaseAccuracy = 0.008f;

    /// <summary>Metres between the points that tell how a surface has turned.</summary>
    private const float Step = 0.012f;

    /// <summary>Share of its light that metal keeps where it was pushed in by a metre.</summary>
    private const float Shade = 0.6f;

    /// <param name="rear">Null while nothing there is loose, and for what only the driver sees.</param>
    /// <param name="glass">Null for what only the driver sees.</param>
    /// <param name="front">What is loose there. Null for what only the driver sees: an open bonnet would hide the road.</param>
    public static Mesh Of(
        Mesh whole,
        IReadOnlyList<Dent> dents,
        float tolerance,
        RearDamage? rear = null,
        BrokenGlass? glass = null,
        LoosePanel[]? front = null
    )
    {
        var vertices = new List<Vertex>(whole.Vertices);
        uint[][] parts = [.. whole.Parts.Select(static part => part.ToArray())];
        rear?.Apply(vertices, parts, tolerance);
        foreach (var panel in front ?? [])
            panel.TakeOff(vertices, parts, tolerance);
        glass?.Replace(vertices, parts);
        for (var i = 0; i < parts.Length; i++)
            parts[i] = Refine(parts[i], vertices, dents, tolerance);
        var bent = vertices.ConvertAll(vertex => Move(vertex, dents));
        return new Mesh(whole.Name + " dented", [.. bent], parts);
    }

    public static Vector3 Move(Vector3 point, IReadOnlyList<Dent> dents)
    {
        for (var i = 0; i < dents.Count; i++)
            point = dents[i].Move(point);
        return point;
    }

    /// <summary>Splits triangles where the bent metal lies farthest off their edges, which is along its creases.</summary>
    /// <param name="tolerance">In metres.</param>
    public static uint[] Refine(uint[] triangles, List<Vertex> vertices, IReadOnlyList<Dent> dents, float tolerance) =>
        new MeshSplitter(vertices, (from, to) => FarthestOff(from, to, dents, tolerance)).Split(triangles, MaxSplits);

    /// <summary>The place on an edge, from 0 to 1, at which the bent metal lies farthest off it. 0: nowhere by more than the tolerance.</summary>
    private static float FarthestOff(Vector3 from, Vector3 to, IReadOnlyList<Dent> dents, float tolerance)
    {
        var length = Vector3.Distance(from, to);
        if (length < MinEdge || !IsReached((from + to) / 2, length / 2, dents))
            return 0;
        var (start, end) = (Move(from, dents), Move(to, dents));
        var (count, farthest, share) = ((int)(length / TriedEvery) + 2, tolerance, 0f);
        for (var i = 1; i < count; i++)
            Try(i / (float)count);
        if (share == 0)
            return 0;
        for (var step = 0.5f / count; step * length > CreaseAccuracy; step /= 2)
        {
            var middle = share;
            Try(middle - step);
            Try(middle + step);
        }
        return share;

        void Try(float at)
        {
            var off = Vector3.Distance(Move(Vector3.Lerp(from, to, at), dents), Vector3.Lerp(start, end, at));
            if (off > farthest)
                (farthest, share) = (off, at);
        }
    }

    private static bool IsReached(Vector3 middle, float radius, IReadOnlyList<Dent> dents)
    {
        for (var i = 0; i < dents.Count; i++)
            if (dents[i].Reaches(middle, radius))
                return true;
        return false;
    }

    public static Vertex Move(in Vertex vertex, IReadOnlyList<Dent> dents)
    {
        var place = Move(vertex.Position, dents);
        if (place == vertex.Position)
            return vertex;
        var along = Vector3.Normalize(Vector3.Cross(MathF.Abs(vertex.Normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, vertex.Normal));
        var across = Vector3.Cross(vertex.Normal, along);
        var normal = Vector3.Cross(
            Move(vertex.Position + along * Step, dents) - place,
            Move(vertex.Position + across * Step, dents) - place
        );
        return vertex with
        {
            Position = place,
            Normal = normal.LengthSquared() > 0 ? Vector3.Normalize(normal) : vertex.Normal,
            Rgba = Darken(vertex.Rgba, MathF.Max(0.5f, 1 - Vector3.Distance(place, vertex.Position) * Shade)),
        };
    }

    private static uint Darken(uint rgba, float light)
    {
        var dark = rgba & 0xFF000000;
        for (var shift = 0; shift < 24; shift += 8)
            dark |= (uint)((rgba >> shift & 0xFF) * light) << shift;
        return dark;
    }
}
