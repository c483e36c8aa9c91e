/*
 * Bakes ambient occlusion into vertex colours by casting a fixed set of rays from a vertex at the
 * occluders' triangles. The constructor flattens the occluders into one array, which Split sorts
 * in place while it lays out a tree of boxes; after that both are only read, so Shade can query
 * them from parallel workers. Shade weighs what Distance finds along the rays, and Distance walks
 * the tree and leaves the exact test to Hit. Darken needs no occluders and scales colours by a
 * given function. Both return a new mesh with copied vertices.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

/// <summary>Darkens vertices by how much of the light from outside the surfaces around them keep away.</summary>
internal sealed class AmbientOcclusion
{
    private const int Directions = 160;
    /// <summary>
    /// Split and Distance must share this limit: nothing else in a node tells a leaf from a node
    /// with children.
    /// </summary>
    private const int TrianglesInLeaf = 4;

    /// <summary>Metres from a surface at which its neighbours are looked for.</summary>
    private const float Lift = 0.0015f;

    /// <summary>Metres at which neighbours count as far away.</summary>
    private const float FarAway = 0.16f;

    private static readonly Vector3[] Around = [.. Enumerable.Range(0, Directions).Select(Spread)];

    /// <summary>
    /// Split reorders these, so an index here says nothing about the triangle's place in its mesh.
    /// </summary>
    private readonly (Vector3 Corner, Vector3 Edge, Vector3 OtherEdge)[] _triangles;
    /// <summary>
    /// Depth first: a node's first child directly follows it, and Next leads past its whole
    /// subtree.
    /// </summary>
    private readonly List<Node> _nodes = [];

    public AmbientOcclusion(params Mesh[] occluders)
    {
        _triangles =
        [
            .. occluders.SelectMany(static mesh =>
                mesh.Parts.SelectMany(part =>
                    part.Chunk(3)
                        .Select(corners =>
                        {
                            var corner = mesh.Vertices[corners[0]].Position;
                            return (corner, mesh.Vertices[corners[1]].Position - corner, mesh.Vertices[corners[2]].Position - corner);
                        })
                )
            ),
        ];
        // Without triangles the root is an empty leaf, and rays find nothing.
        Split(0, _triangles.Length);
    }

    /// <param name="skyLight">The light that comes from a direction, if nothing is in the way.</param>
    /// <param name="inside">The share of light that distant surfaces reflect.</param>
    public Mesh Shade(Mesh mesh, IEnumerable<int> parts, Func<Vector3, float> skyLight, float inside)
    {
        var vertices = mesh.Vertices.ToArray();
        var sky = Around.Select(skyLight).ToArray();
        // Distinct keeps a vertex that several triangles share from being darkened repeatedly, and
        // from being written by two workers at once.
        Parallel.ForEach(
            parts.Where(part => part < mesh.Parts.Length).SelectMany(part => mesh.Parts[part]).Distinct(),
            i =>
            {
                // Starting off the surface keeps the triangles that meet at the vertex from
                // counting as hits at almost no distance.
                var (from, normal) = (vertices[i].Position + vertices[i].Normal * Lift, vertices[i].Normal);
                var (light, most) = (0f, 0f);
                for (var d = 0; d < Directions; d++)
                {
                    var share = Vector3.Dot(normal, Around[d]);
                    if (share <= 0)
                        continue;
                    // Dividing by the summed weights turns the light into a share. With a zero
                    // normal no direction counts, and the floor of 0.001 yields 0 instead of NaN.
                    most += share;
                    var free = Distance(from, Around[d]);
                    // With inside at 0.5, a hit at 0.04 m gives 0.5 * 0.25 = 0.125 of the weight;
                    // from 0.16 m on it gives 0.5.
                    light += share * (free == float.MaxValue ? sky[d] : inside * MathF.Min(1, free / FarAway));
                }
                // The shader squares the colours of vertices.
                var shade = MathF.Sqrt(Math.Clamp(light / MathF.Max(most, 0.001f), 0, 1));
                var color = vertices[i].Rgba;
                vertices[i] = vertices[i] with { Rgba = Darker(color, shade) };
            }
        );
        return new(mesh.Name, vertices, mesh.Parts);
    }

    /// <summary>Darkens a part of a mesh.</summary>
    /// <param name="shareAt">The share of its light that a place keeps.</param>
    public static Mesh Darken(Mesh mesh, int part, Func<Vector3, float> shareAt)
    {
        var vertices = mesh.Vertices.ToArray();
        foreach (var i in mesh.Parts[part].Distinct())
            vertices[i] = vertices[i] with { Rgba = Darker(vertices[i].Rgba, shareAt(vertices[i].Position)) };
        return new(mesh.Name, vertices, mesh.Parts);
    }

    /// <summary>
    /// Scales the three low bytes, rounding down, and keeps the top one. The share must lie within
    /// 0 to 1: 200 * 1.5 = 300 would spill into the next byte.
    /// </summary>
    private static uint Darker(uint rgba, float share) =>
        (uint)((rgba & 255) * share)
        | (uint)((rgba >> 8 & 255) * share) << 8
        | (uint)((rgba >> 16 & 255) * share) << 16
        | rgba & 0xFF000000;

    /// <summary>Directions that are spread evenly over a sphere.</summary>
    private static Vector3 Spread(int i)
    {
        const float GoldenAngle = 2.3999632f;
        // Runs from 0.99375 to -0.99375 in equal steps; bands of equal height on a sphere have
        // equal area, which makes the spread even.
        var height = 1 - (i + 0.5f) * 2 / Directions;
        var (sin, cos) = MathF.SinCos(i * GoldenAngle);
        return new Vector3(cos, 0, sin) * MathF.Sqrt(1 - height * height) + Vector3.UnitY * height;
    }

    /// <summary>Builds a tree of boxes over the triangles, halved along the longest side of each box.</summary>
    private void Split(int first, int count)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (corner, edge, other) in _triangles.AsSpan(first, count))
        {
            min = Vector3.Min(min, Vector3.Min(corner, Vector3.Min(corner + edge, corner + other)));
            max = Vector3.Max(max, Vector3.Max(corner, Vector3.Max(corner + edge, corner + other)));
        }
        var node = _nodes.Count;
        _nodes.Add(new(min, max, first, count, 0));
        if (count > TrianglesInLeaf)
        {
            var size = max - min;
            var axis =
                size.X >= MathF.Max(size.Y, size.Z) ? 0
                : size.Y >= size.Z ? 1
                : 2;
            // Sorting stays within this node's range, so the ranges of its ancestors keep their
            // triangles. Halving by count ends even if all middles coincide: 9 become 4 and 5,
            // then 5 become 2 and 3.
            _triangles.AsSpan(first, count).Sort((a, b) => Middle(a)[axis].CompareTo(Middle(b)[axis]));
            Split(first, count / 2);
            Split(first + count / 2, count - count / 2);
        }
        // Known only once the children are appended. For a leaf it is simply the following index.
        _nodes[node] = _nodes[node] with { Next = _nodes.Count };

        static Vector3 Middle((Vector3 Corner, Vector3 Edge, Vector3 OtherEdge) triangle) =>
            triangle.Corner + (triangle.Edge + triangle.OtherEdge) / 3;
    }

    /// <returns>Metres to the nearest triangle; MaxValue if there is none.</returns>
    private float Distance(Vector3 from, Vector3 direction)
    {
        // A zero component, as Z in the first direction, gives an infinite inverse: that axis then
        // rules out a box the ray runs beside and does not limit one it runs between.
        var (nearest, inverse) = (float.MaxValue, Vector3.One / direction);
        for (var i = 0; i < _nodes.Count; )
        {
            var node = _nodes[i];
            var (a, b) = ((node.Min - from) * inverse, (node.Max - from) * inverse);
            var (enters, leaves) = (Vector3.Min(a, b), Vector3.Max(a, b));
            var entry = MathF.Max(MathF.Max(enters.X, enters.Y), enters.Z);
            // Skips the subtree if the ray leaves one pair of sides before it enters another, if
            // the box starts beyond the nearest hit, or if it lies behind.
            if (
                entry > MathF.Min(MathF.Min(leaves.X, leaves.Y), leaves.Z)
                || entry > nearest
                || MathF.Min(leaves.X, MathF.Min(leaves.Y, leaves.Z)) < 0
            )
            {
                i = node.Next;
                continue;
            }
            if (node.Count <= TrianglesInLeaf)
                foreach (var triangle in _triangles.AsSpan(node.First, node.Count))
                    nearest = MathF.Min(nearest, Hit(triangle, from, direction));
            i++;
        }
        return nearest;
    }

    /// <summary>
    /// Solves from + direction * distance = Corner + u * Edge + v * OtherEdge. The determinant's
    /// sign is not tested, so both faces block light; the result is in metres only for a unit
    /// direction.
    /// </summary>
    private static float Hit((Vector3 Corner, Vector3 Edge, Vector3 OtherEdge) triangle, Vector3 from, Vector3 direction)
    {
        var across = Vector3.Cross(direction, triangle.OtherEdge);
        var determinant = Vector3.Dot(triangle.Edge, across);
        // The ray runs parallel to the triangle, or the triangle has no area.
        if (MathF.Abs(determinant) < 1e-12f)
            return float.MaxValue;
        var offset = from - triangle.Corner;
        var u = Vector3.Dot(offset, across) / determinant;
        var other = Vector3.Cross(offset, triangle.Edge);
        var v = Vector3.Dot(direction, other) / determinant;
        var distance = Vector3.Dot(triangle.OtherEdge, other) / determinant;
        return u < 0 || v < 0 || u + v > 1 || distance <= 0 ? float.MaxValue : distance;
    }

    /// <param name="Next">The node after this one's children.</param>
    private readonly record struct Node(Vector3 Min, Vector3 Max, int First, int Count, int Next);
}
