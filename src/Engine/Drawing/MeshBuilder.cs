/*
 * Collects vertices in one shared list and triangle indices in one list for each material slot,
 * until Build copies both into a mesh. Every shape goes through Point or Append, which apply Place
 * at that moment, so Place, Color and Part must be set before the shape they are meant for.
 * Triangles refer to vertices by their index in the shared list, so parts may share vertices.
 */
namespace Slipline.Engine.Drawing;

/// <summary>Builds a mesh from points, quads, boxes and tubes. <see cref="Place"/> transforms everything that is added.</summary>
public sealed class MeshBuilder
{
    private readonly List<Vertex> _vertices = [];
    /// <summary>
    /// Starts with one empty list, so that triangles can be added before Part is ever set.
    /// </summary>
    private readonly List<List<uint>> _parts =
    [
        [],
    ];
    private int _part;

    /// <summary>The material slot that the next triangles belong to.</summary>
    public int Part
    {
        get => _part;
        set
        {
            _part = value;
            // Fills gaps too: setting 3 on a new builder creates slots 1 to 3, and those left
            // empty still reach the mesh, so part numbers keep matching materials.
            while (_parts.Count <= value)
                _parts.Add([]);
        }
    }

    /// <summary>Vertex colour of the points added next. The material's colour is multiplied by it.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Transform of the shapes added next.</summary>
    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    public int VertexCount => _vertices.Count;

    public uint Point(Vector3 position, Vector3 normal, Vector2 uv = default)
    {
        // A zero normal is kept as it is, since normalizing it would give NaN.
        var placed = Vector3.TransformNormal(normal, Place);
        _vertices.Add(
            new Vertex(Vector3.Transform(position, Place), placed == Vector3.Zero ? placed : Vector3.Normalize(placed), uv, Color.ToRgba())
        );
        return (uint)_vertices.Count - 1;
    }

    public void Triangle(uint a, uint b, uint c) => _parts[_part].AddRange([a, b, c]);

    /// <summary>
    /// The corners must follow the outline, because the quad is split along the diagonal from a to
    /// c.
    /// </summary>
    public void Quad(uint a, uint b, uint c, uint d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Adds a flat quad with vertices of its own. (b − a) × (c − a) points to its front.</summary>
    public void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var normal = Vector3.Cross(b - a, c - a);
        // If b coincides with a or c, the first triangle has no area, so the normal comes from a,
        // c, d instead.
        if (normal.LengthSquared() < 1e-14f)
            normal = Vector3.Cross(c - a, d - a);
        Quad(Point(a, normal, new(0, 0)), Point(b, normal, new(1, 0)), Point(c, normal, new(1, 1)), Point(d, normal, new(0, 1)));
    }

    public void Box(Vector3 centre, Vector3 size)
    {
        var h = size / 2;
        Vector3 P(float x, float y, float z) => centre + h * new Vector3(x, y, z);
        Face(P(-1, -1, 1), P(1, -1, 1), P(1, 1, 1), P(-1, 1, 1));
        Face(P(1, -1, -1), P(-1, -1, -1), P(-1, 1, -1), P(1, 1, -1));
        Face(P(1, -1, 1), P(1, -1, -1), P(1, 1, -1), P(1, 1, 1));
        Face(P(-1, -1, -1), P(-1, -1, 1), P(-1, 1, 1), P(-1, 1, -1));
        Face(P(-1, 1, 1), P(1, 1, 1), P(1, 1, -1), P(-1, 1, -1));
        Face(P(-1, -1, -1), P(1, -1, -1), P(1, -1, 1), P(-1, -1, 1));
    }

    /// <summary>Adds a round bar between two points, with a radius for each end and optional caps.</summary>
    public void Tube(Vector3 from, Vector3 to, float fromRadius, float toRadius, int sides = 8, bool caps = true)
    {
        var axis = Vector3.Normalize(to - from);
        // The helper axis must not be parallel to the bar, or the cross product would vanish; a
        // nearly vertical bar therefore uses X.
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX, axis));
        var other = Vector3.Cross(axis, side);
        var first = (uint)_vertices.Count;
        // The first and last pairs share a position but have u = 0 and u = 1, so the texture
        // closes. Eight sides give 18 vertices.
        for (var i = 0; i <= sides; i++)
        {
            var angle = MathF.Tau * i / sides;
            var outward = side * MathF.Cos(angle) + other * MathF.Sin(angle);
            Point(from + outward * fromRadius, outward, new(i / (float)sides, 0));
            Point(to + outward * toRadius, outward, new(i / (float)sides, 1));
        }
        // Even offsets lie on the from end, odd ones on the to end: the first quad is 0, 2, 3, 1.
        for (uint i = 0; i < sides; i++)
            Quad(first + i * 2, first + i * 2 + 2, first + i * 2 + 3, first + i * 2 + 1);
        if (!caps)
            return;
        Cap(from, -axis, fromRadius, reversed: true);
        Cap(to, axis, toRadius, reversed: false);

        void Cap(Vector3 centre, Vector3 normal, float radius, bool reversed)
        {
            if (radius <= 0)
                return;
            var middle = Point(centre, normal, new(0.5f, 0.5f));
            for (var i = 0; i <= sides; i++)
            {
                var angle = MathF.Tau * i / sides;
                var corner = Point(centre + (side * MathF.Cos(angle) + other * MathF.Sin(angle)) * radius, normal);
                // The first rim point has no predecessor; corner - 1 would be the middle.
                if (i == 0)
                    continue;
                // The rim runs the same way round at both ends, so the from cap swaps two corners
                // to face outward.
                if (reversed)
                    Triangle(middle, corner, corner - 1);
                else
                    Triangle(middle, corner - 1, corner);
            }
        }
    }

    /// <summary>Adds a finished mesh, with its parts moved to other material slots.</summary>
    public void Append(Mesh mesh, int firstPart = 0)
    {
        // The mesh counts its indices from 0, so each is shifted by the vertices already here.
        var first = (uint)_vertices.Count;
        foreach (var vertex in mesh.Vertices)
        {
            _vertices.Add(
                vertex with
                {
                    Position = Vector3.Transform(vertex.Position, Place),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, Place)),
                }
            );
        }
        for (var i = 0; i < mesh.Parts.Length; i++)
        {
            // Part stays at the last slot used here once the method returns.
            Part = firstPart + i;
            foreach (var index in mesh.Parts[i])
                _parts[_part].Add(first + index);
        }
    }

    public Mesh Build(string name) => new(name, [.. _vertices], [.. _parts.Select(static part => part.ToArray())]);
}
