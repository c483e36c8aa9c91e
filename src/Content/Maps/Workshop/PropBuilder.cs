using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>
/// Builds props from few triangles. Every shape is transformed by <see cref="Place"/> and has the current surface kind and
/// colour.
/// </summary>
internal sealed partial class PropBuilder(MeshBuilder mesh, bool isFar, int seed)
{
    private const float LeafMapSize = 7;

    private int _draws;

    /// <summary>The simplified mesh for the distance is being built: leave out small details.</summary>
    public bool IsFar => isFar;

    /// <summary>Only the shadow mesh is being built, from the far shape.</summary>
    public bool IsShadow { get; init; }

    public MeshBuilder Mesh => mesh;
    public Matrix4x4 Place
    {
        get => mesh.Place;
        set => mesh.Place = value;
    }

    public PropBuilder In(SurfaceKind kind, Color color)
    {
        // Far meshes replace glossy and textured surfaces by plain ones of the mean shade, which saves draw calls.
        if (isFar)
        {
            (kind, color) = kind switch
            {
                SurfaceKind.Satin => (SurfaceKind.Matt, color),
                SurfaceKind.Plaster or SurfaceKind.Ribbed or SurfaceKind.Rail => (SurfaceKind.Matt, color * 0.89f),
                SurfaceKind.Boulder => (SurfaceKind.Matt, color),
                SurfaceKind.Stone => (SurfaceKind.Matt, color * 0.83f),
                SurfaceKind.Glass => (SurfaceKind.Matt, Color.Hex(0x2C3846)),
                _ => (kind, color),
            };
        }
        mesh.Part = IsShadow ? 0 : (int)kind;
        mesh.Color = color;
        return this;
    }

    public PropBuilder In(SurfaceKind kind, uint rgb) => In(kind, Color.Hex(rgb));

    /// <summary>The next random number, 0 to 1. The near and the far mesh of a prop get the same sequence.</summary>
    public float Chance() => PositionRandom.Roll(seed, _draws++, 11);

    public float Between(float low, float high) => float.Lerp(low, high, Chance());

    public T Pick<T>(ReadOnlySpan<T> choices) => choices[(int)(Chance() * choices.Length)];

    /// <summary>A box between two opposite corners.</summary>
    public void Box(float x0, float y0, float z0, float x1, float y1, float z1) =>
        mesh.Box(new Vector3(x0 + x1, y0 + y1, z0 + z1) / 2, new Vector3(x1 - x0, y1 - y0, z1 - z0));

    /// <summary>A box on the ground, without its bottom.</summary>
    public void Block(float x0, float y0, float z0, float x1, float y1, float z1, bool top = true)
    {
        mesh.Face(new(x0, y0, z1), new(x1, y0, z1), new(x1, y1, z1), new(x0, y1, z1));
        mesh.Face(new(x1, y0, z0), new(x0, y0, z0), new(x0, y1, z0), new(x1, y1, z0));
        mesh.Face(new(x1, y0, z1), new(x1, y0, z0), new(x1, y1, z0), new(x1, y1, z1));
        mesh.Face(new(x0, y0, z0), new(x0, y0, z1), new(x0, y1, z1), new(x0, y1, z0));
        if (top)
            mesh.Face(new(x0, y1, z1), new(x1, y1, z1), new(x1, y1, z0), new(x0, y1, z0));
    }

    /// <summary>A rectangle whose texture keeps its size, however large the rectangle is. u runs along its first edge.</summary>
    public void Sheet(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float mapSize)
    {
        var normal = Vector3.Cross(b - a, c - a);
        var (wide, high) = (Vector3.Distance(a, b) / mapSize, Vector3.Distance(b, c) / mapSize);
        mesh.Quad(
            mesh.Point(a, normal, new(0, 0)),
            mesh.Point(b, normal, new(wide, 0)),
            mesh.Point(c, normal, new(wide, high)),
            mesh.Point(d, normal, new(0, high))
        );
    }

    public void Bar(Vector3 from, Vector3 to, float radius, int sides = 4, float endRadius = -1) =>
        mesh.Tube(from, to, radius, endRadius < 0 ? radius : endRadius, sides, caps: false);

    /// <summary>An upright cone, darker at its foot.</summary>
    public void Cone(Vector3 foot, float radius, float height, int sides, Color low, Color high)
    {
        var tip = foot + Vector3.UnitY * height;
        var turn = Chance() * MathF.Tau;
        for (var i = 0; i < sides; i++)
        {
            var (a, b) = (turn + MathF.Tau * i / sides, turn + MathF.Tau * (i + 1) / sides);
            var (va, vb) = (new Vector3(MathF.Cos(a), 0, MathF.Sin(a)), new Vector3(MathF.Cos(b), 0, MathF.Sin(b)));
            mesh.Color = low;
            var first = Leaf(foot + va * radius, va + Vector3.UnitY * 0.35f);
            var second = Leaf(foot + vb * radius, vb + Vector3.UnitY * 0.35f);
            mesh.Color = high;
            mesh.Triangle(second, first, Leaf(tip, va + vb + Vector3.UnitY));
        }
    }

    /// <summary>A rounded lump: a crown of leaves, a bush, a rock.</summary>
    public void Lump(Vector3 centre, Vector3 radii, int sides, Color low, Color high, float uneven = 0)
    {
        Span<float> heights = isFar || sides < 5 ? [0.05f] : [-0.45f, 0.45f];
        var turn = Chance() * MathF.Tau;
        mesh.Color = low;
        var bottom = Leaf(centre - Vector3.UnitY * radii.Y, -Vector3.UnitY);
        mesh.Color = high;
        var top = Leaf(centre + Vector3.UnitY * radii.Y, Vector3.UnitY);
        var rings = new uint[heights.Length][];
        for (var r = 0; r < rings.Length; r++)
        {
            var around = MathF.Sqrt(1 - heights[r] * heights[r]);
            mesh.Color = Color.Lerp(low, high, heights[r] * 0.5f + 0.5f);
            rings[r] = new uint[sides];
            for (var i = 0; i < sides; i++)
            {
                var angle = turn + MathF.Tau * (i + r * 0.5f) / sides;
                var normal = new Vector3(MathF.Cos(angle) * around, heights[r], MathF.Sin(angle) * around);
                rings[r][i] = Leaf(centre + normal * radii * (1 + uneven * (Chance() - 0.5f)), normal / radii);
            }
        }
        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            mesh.Triangle(bottom, rings[0][i], rings[0][next]);
            mesh.Triangle(top, rings[^1][next], rings[^1][i]);
            if (rings.Length == 1)
                continue;
            mesh.Triangle(rings[0][i], rings[1][i], rings[0][next]);
            mesh.Triangle(rings[0][next], rings[1][i], rings[1][next]);
        }
    }

    /// <summary>A vertex whose texture coordinates follow from its position, so that round shapes have no seam.</summary>
    private uint Leaf(Vector3 at, Vector3 normal) =>
        mesh.Point(at, normal, new Vector2(at.X + at.Z * 0.6f, at.Y + at.Z * 0.5f) / LeafMapSize);
}
