using Slipline.Engine.Drawing;

namespace Slipline.Content.Damage;

/// <summary>
/// Cracks in a window that spread like a spider's web. Between them the glass is frosted near the middle and clear farther out. They
/// are narrow strips of the window's own mesh, so that they need no texture.
/// </summary>
internal sealed class CrackStar
{
    /// <summary>Cracks through the middle.</summary>
    private const int Lines = 8;

    /// <summary>How far each is turned out of an even star, as a share of the angle between two.</summary>
    private const float Uneven = 0.6f;

    /// <summary>Half the width of a crack in metres: wide enough to be seen from the next car.</summary>
    private const float HalfCrack = 0.0045f;

    /// <summary>Metres from the middle to each ring of cracks, and the share of frosted splinters within it. Beyond the last the glass is whole.</summary>
    private static readonly (float Radius, float Frosted)[] Rings = [(0.1f, 1), (0.2f, 0.8f), (0.34f, 0.45f), (0.52f, 0.15f), (0.8f, 0)];

    /// <summary>Longest edge in metres that the cracks split. A longer one could cross a ring twice, and is halved first.</summary>
    private const float MaxEdge = 0.4f;

    /// <summary>How often an edge is halved at most.</summary>
    private const int Halvings = 3;

    /// <summary>Cracks catch less light the farther they are from the middle.</summary>
    private static readonly Color Crack = Color.Hex(0xB4C4C0);
    private static readonly Color EndOfCrack = Color.Hex(0x4A5856);
    private static readonly Color DarkFrost = Color.Hex(0x1A2224);
    private static readonly Color PaleFrost = Color.Hex(0x434F50);

    /// <summary>The dark of the cabin, where a splinter has fallen out.</summary>
    private static readonly Color Hole = Color.Hex(0x040506);

    /// <summary>Share of the broken splinters that have fallen out.</summary>
    private const float Missing = 0.14f;

    private readonly Vector3 _aside;
    private readonly Vector2 _middle;
    private readonly Vector2[] _normals = new Vector2[Lines];

    /// <param name="window">The points of the window above the dent.</param>
    public CrackStar(Dent dent, IEnumerable<Vector3> window)
    {
        _aside = dent.Aside;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var point in window)
            (low, high) = (Vector2.Min(low, Flatten(point)), Vector2.Max(high, Flatten(point)));
        // Away from the frame, where half the star would be lost.
        var share = Vector2.Clamp((Flatten(dent.Place) - low) / (high - low), new(0.25f, 0.38f), new(0.75f, 0.5f));
        _middle = low + share * (high - low);
        for (var i = 0; i < Lines; i++)
        {
            var (sin, cos) = MathF.SinCos((i + Uneven * Noise.At(i * 3.7f + _middle.X * 5, 0.5f)) * MathF.PI / Lines);
            _normals[i] = new(-sin, cos);
        }
    }

    /// <summary>Splits triangles along the cracks.</summary>
    public uint[] Split(List<Vertex> vertices, uint[] triangles)
    {
        for (var i = 0; i < Halvings; i++)
            triangles = new MeshSplitter(vertices, static (from, to) => Vector3.Distance(from, to) > MaxEdge ? 0.5f : 0).Split(triangles);
        foreach (var side in (ReadOnlySpan<float>)[-HalfCrack, HalfCrack])
        {
            foreach (var normal in _normals)
                triangles = SplitWhere(point => Vector2.Dot(FromMiddle(point), normal) - side);
            foreach (var (radius, _) in Rings)
                triangles = SplitWhere(point => DistanceOf(point) - radius - side);
        }
        return triangles;

        uint[] SplitWhere(Func<Vector3, float> isZero) =>
            new MeshSplitter(vertices, (from, to) => (isZero(from), isZero(to)) is var (a, b) && a < 0 != b < 0 ? a / (a - b) : 0).Split(
                triangles
            );
    }

    /// <summary>The colour of a crack or of a frosted splinter, or null where one still sees through the glass.</summary>
    public Color? ColorAt(Vector3 point)
    {
        var (way, distance) = (FromMiddle(point), DistanceOf(point));
        var ring = Array.FindIndex(Rings, ring => distance < ring.Radius + HalfCrack);
        if (ring < 0)
            return null;
        var (splinter, isCrack) = (1, MathF.Abs(distance - Rings[ring].Radius) < HalfCrack);
        foreach (var normal in _normals)
        {
            var aside = Vector2.Dot(way, normal);
            isCrack |= MathF.Abs(aside) < HalfCrack;
            splinter = splinter * 2 + (aside > 0 ? 1 : 0);
        }
        if (isCrack)
            return Color.Lerp(Crack, EndOfCrack, distance / Rings[^1].Radius);
        var random = new RandomSource((ulong)(splinter * Rings.Length + ring));
        if (random.Value() >= Rings[ring].Frosted)
            return null;
        return random.Value() < Missing ? Hole : Color.Lerp(DarkFrost, PaleFrost, random.Value());
    }

    /// <summary>Uneven around the middle, so that the rings are not circles.</summary>
    private float DistanceOf(Vector3 point)
    {
        var way = FromMiddle(point);
        var length = way.Length();
        return length > 0 ? length / (0.55f + 0.9f * Noise.At(way.X / length * 2.3f + 5, way.Y / length * 2.3f)) : 0;
    }

    private Vector2 FromMiddle(Vector3 point) => Flatten(point) - _middle;

    private Vector2 Flatten(Vector3 point) => new(Vector3.Dot(point, _aside), point.Y);
}
