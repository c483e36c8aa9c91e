using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>
/// Cracks in a window that spread like a spider's web. They are the borders of splinters in different tones, so that they need no
/// texture.
/// </summary>
internal sealed class CrackStar
{
    /// <summary>Lines through the middle, and how far each is turned out of an even star, as a share of the angle between two.</summary>
    private const int Lines = 8;
    private const float Uneven = 0.6f;

    /// <summary>Metres from the middle to each ring of cracks. Beyond the last the glass is whole.</summary>
    private static readonly float[] Rings = [0.14f, 0.32f, 0.56f, 0.88f];

    /// <summary>Metres of an edge at most before the cracks split it, or one could cross a ring twice; and how often it is halved.</summary>
    private const float LongestEdge = 0.4f;
    private const int Halvings = 3;

    private static readonly Color Dark = Color.Hex(0x303A42),
        White = Color.Hex(0xDCE6EC);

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

    public bool Reaches(Vector3 point) => RingOf(point) < Rings.Length;

    /// <summary>Splits triangles along the cracks.</summary>
    public uint[] Split(List<Vertex> vertices, uint[] triangles)
    {
        for (var i = 0; i < Halvings; i++)
            triangles = new MeshSplitter(vertices, static (from, to) => Vector3.Distance(from, to) > LongestEdge ? 0.5f : 0).Split(
                triangles
            );
        foreach (var normal in _normals)
            triangles = SplitWhere(point => Vector2.Dot(FromMiddle(point), normal));
        foreach (var ring in Rings)
            triangles = SplitWhere(point => DistanceOf(point) - ring);
        return triangles;

        uint[] SplitWhere(Func<Vector3, float> isZero) =>
            new MeshSplitter(vertices, (from, to) => (isZero(from), isZero(to)) is var (a, b) && a < 0 != b < 0 ? a / (a - b) : 0).Split(
                triangles
            );
    }

    /// <summary>One tone for each splinter: nearly white in the middle, and darker outwards.</summary>
    public uint ColorAt(Vector3 point)
    {
        var (splinter, ring) = (1, RingOf(point));
        foreach (var normal in _normals)
            splinter = splinter * 2 + (Vector2.Dot(FromMiddle(point), normal) > 0 ? 1 : 0);
        var white = 0.95f - 0.22f * ring + (Noise.At(splinter * 0.37f, ring * 1.7f + 0.3f) - 0.5f) * 0.9f;
        return Color.Lerp(Dark, White, Math.Clamp(white, 0, 1)).ToRgba();
    }

    private int RingOf(Vector3 point)
    {
        var distance = DistanceOf(point);
        var ring = Array.FindIndex(Rings, radius => distance < radius);
        return ring < 0 ? Rings.Length : ring;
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
