using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>Copies a car's mesh with dents in it. Around a dent the triangles are split, since smooth panels have few.</summary>
internal static class DentedMesh
{
    /// <summary>Metres between the vertices of bent metal at most, and how often an edge is halved for that.</summary>
    private const float LongestEdge = 0.13f;
    private const int Halvings = 4;

    /// <summary>Metres between the points that tell how a surface has turned.</summary>
    private const float Step = 0.012f;

    /// <summary>Share of its light that metal keeps where it was pushed in by a metre.</summary>
    private const float Shade = 0.6f;

    /// <summary>Metres by which metal has to fold for a sharp crease, and the share of an edge that no crease cuts off.</summary>
    private const float SharpFrom = 0.05f,
        LeastCut = 0.06f;

    /// <param name="rear">Null while nothing there is loose, and for what only the driver sees.</param>
    /// <param name="glass">Null for what only the driver sees.</param>
    /// <param name="front">What is loose there. Null for what only the driver sees: an open bonnet would hide the road.</param>
    public static Mesh Of(Mesh whole, IReadOnlyList<Dent> dents, RearDamage? rear, BrokenGlass? glass = null, LoosePanel[]? front = null)
    {
        var vertices = new List<Vertex>(whole.Vertices);
        uint[][] parts = [.. whole.Parts.Select(static part => part.ToArray())];
        rear?.Apply(vertices, parts);
        foreach (var panel in front ?? [])
            panel.TakeOff(vertices, parts);
        glass?.Replace(vertices, parts);
        for (var i = 0; i < parts.Length; i++)
            parts[i] = Refine(parts[i], vertices, dents);
        var bent = vertices.ConvertAll(vertex => Move(vertex, dents));
        return new Mesh(whole.Name + " dented", [.. bent], parts);
    }

    public static Vector3 Move(Vector3 point, IReadOnlyList<Dent> dents)
    {
        for (var i = 0; i < dents.Count; i++)
            point = dents[i].Move(point);
        return point;
    }

    public static uint[] Refine(uint[] triangles, List<Vertex> vertices, IReadOnlyList<Dent> dents)
    {
        for (var i = 0; i < Halvings; i++)
        {
            var finer = new MeshSplitter(vertices, Halve).Split(triangles);
            if (finer == triangles)
                break;
            triangles = finer;
        }
        // Along the creases, so that they are sharp and the metal between them is smooth.
        foreach (var dent in dents)
            for (var axis = 0; axis < 3 && dent.Depth * dent.Folding > SharpFrom; axis++)
                triangles = new MeshSplitter(vertices, (from, to) => CreaseBetween(dent, axis, from, to)).Split(triangles);
        return triangles;

        float Halve(Vector3 from, Vector3 to)
        {
            var length = Vector3.Distance(from, to);
            for (var i = 0; length > LongestEdge && i < dents.Count; i++)
                if (dents[i].Reaches((from + to) / 2, length / 2))
                    return 0.5f;
            return 0;
        }
    }

    private static float CreaseBetween(Dent dent, int axis, Vector3 from, Vector3 to)
    {
        if (dent.FoldingAt((from + to) / 2) < SharpFrom)
            return 0;
        var (a, b) = (dent.FoldsAt(from)[axis] * 2, dent.FoldsAt(to)[axis] * 2);
        var crease = MathF.Floor(MathF.Max(a, b));
        var share = crease > MathF.Min(a, b) ? (crease - a) / (b - a) : 0;
        return share is > LeastCut and < 1 - LeastCut ? share : 0;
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
