using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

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
    private const float Shade = 0.9f;

    /// <summary>Metres by which metal has moved before its paint comes off, and the change of its normal along a crease that does so.</summary>
    private const float BaresPaint = 0.1f,
        SharpCrease = 1.1f;

    private static readonly uint BareMetal = Color.Hex(0xB8B8B8).ToRgba();

    /// <param name="rear">Null while nothing there is loose, and for what only the driver sees.</param>
    /// <param name="glass">Null for what only the driver sees.</param>
    /// <param name="bonnet">Null while it is shut, and for what only the driver sees: it would hide the road.</param>
    public static Mesh Of(Mesh whole, IReadOnlyList<Dent> dents, RearDamage? rear, BrokenGlass? glass = null, LoosePanel? bonnet = null)
    {
        var vertices = new List<Vertex>(whole.Vertices);
        uint[][] parts = [.. whole.Parts.Select(static part => part.ToArray())];
        rear?.Apply(vertices, parts);
        bonnet?.TakeOff(vertices, parts);
        glass?.Replace(vertices, parts);
        for (var i = 0; i < parts.Length; i++)
            parts[i] = Refine(parts[i], vertices, dents);
        var bent = vertices.ConvertAll(vertex => Move(vertex, dents));
        if (glass != null)
            BareCreases(vertices, bent, parts);
        return new Mesh(whole.Name + " dented", [.. bent], parts);
    }

    /// <summary>Paint comes off where metal is folded outwards, so that the shape of a dark car can be read.</summary>
    private static void BareCreases(List<Vertex> whole, List<Vertex> bent, uint[][] parts)
    {
        var (painted, bare) = (new List<uint>(), new List<uint>(parts[(int)CarSlot.Metal]));
        foreach (var triangle in parts[(int)CarSlot.Paint].Chunk(3))
        {
            if (!IsCrease(triangle))
            {
                painted.AddRange(triangle);
                continue;
            }
            foreach (var corner in triangle)
            {
                bare.Add((uint)bent.Count);
                bent.Add(bent[(int)corner] with { Rgba = BareMetal });
            }
        }
        (parts[(int)CarSlot.Paint], parts[(int)CarSlot.Metal]) = ([.. painted], [.. bare]);

        bool IsCrease(uint[] triangle)
        {
            for (var i = 0; i < 3; i++)
            {
                var (a, b) = ((int)triangle[i], (int)triangle[(i + 1) % 3]);
                var way = bent[b].Position - bent[a].Position;
                if (
                    Vector3.Distance(whole[a].Position, bent[a].Position) > BaresPaint
                    && Vector3.Dot(bent[b].Normal - bent[a].Normal, Vector3.Normalize(way)) > SharpCrease
                )
                    return true;
            }
            return false;
        }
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
