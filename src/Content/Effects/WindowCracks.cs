using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Effects;

/// <summary>Cracks in a car's rear window, as slender triangles on the glass.</summary>
internal static class WindowCracks
{
    private const int Rays = 15,
        Rings = 5;

    /// <summary>Metres: the reach of the longest crack, the width of a crack, and its distance from the glass.</summary>
    private const float Reach = 0.8f,
        Width = 0.007f,
        OffGlass = 0.008f;

    /// <summary>How far aside the blow is, and how high on the window, as shares of the window's half width and its height.</summary>
    private const float Aside = 0.35f,
        High = 0.55f;

    private static readonly uint White = Color.Hex(0xC2CED4).ToRgba(),
        Frost = Color.Hex(0x6A767C).ToRgba();

    /// <param name="side">-1 for left, 1 for right.</param>
    public static void Add(List<Vertex> vertices, uint[][] parts, int side)
    {
        var glass = RearWindow(vertices, parts[(int)CarSlot.Glass]);
        if (glass.Count == 0)
            return;
        var (min, max) = (glass[0], glass[0]);
        foreach (var corner in glass)
            (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
        var centre = new Vector2((min.X + max.X) / 2 + side * Aside * (max.X - min.X) / 2, float.Lerp(min.Y, max.Y, High));
        var (cracks, random, star) = (new List<uint>(), new RandomSource(7), new Vector2[Rays, Rings + 1]);
        for (var ray = 0; ray < Rays; ray++)
        {
            var (angle, reach) = ((ray + random.Range(-0.35f, 0.35f)) / Rays * MathF.Tau, Reach * random.Range(0.3f, 1f));
            for (var ring = 0; ring <= Rings; ring++, angle += random.Range(-0.09f, 0.09f))
                star[ray, ring] =
                    centre + new Vector2(MathF.Cos(angle), MathF.Sin(angle) * 0.7f) * (reach * MathF.Pow(ring / (float)Rings, 1.6f));
        }
        for (var ray = 0; ray < Rays; ray++)
        for (var ring = 1; ring <= Rings; ring++)
        {
            var next = (ray + 1) % Rays;
            AddLine(star[ray, ring - 1], star[ray, ring]);
            if (ring is 2 or 3)
                AddLine(star[ray, ring], star[next, ring]);
            if (ring == 1)
                AddTriangle(centre, star[ray, 2], star[next, 2], Frost);
        }
        parts[(int)CarSlot.Trim] = [.. parts[(int)CarSlot.Trim], .. cracks];

        void AddLine(Vector2 from, Vector2 to)
        {
            var way = to - from;
            var half = new Vector2(-way.Y, way.X) / MathF.Max(way.Length(), 0.001f) * (Width / 2);
            AddTriangle(from - half, from + half, to + half, White);
            AddTriangle(from - half, to + half, to - half, White);
        }

        // Parts beyond the window's edge are left out.
        void AddTriangle(Vector2 a, Vector2 b, Vector2 c, uint color)
        {
            if (OnGlass(glass, a) is not { } first || OnGlass(glass, b) is not { } second || OnGlass(glass, c) is not { } third)
                return;
            var normal = Vector3.Cross(second - first, third - first);
            if (normal.Z > 0)
                (second, third, normal) = (third, second, -normal);
            normal = Vector3.Normalize(normal + new Vector3(0, 0, -1e-7f));
            foreach (var place in (ReadOnlySpan<Vector3>)[first, second, third])
            {
                cracks.Add((uint)vertices.Count);
                vertices.Add(new(place + normal * OffGlass, normal, default, color));
            }
        }
    }

    /// <summary>The corners of the panes that face backwards, three to a triangle.</summary>
    private static List<Vector3> RearWindow(List<Vertex> vertices, uint[] panes)
    {
        var found = new List<Vector3>();
        for (var i = 0; i < panes.Length; i += 3)
        {
            var (a, b, c) = (vertices[(int)panes[i]], vertices[(int)panes[i + 1]], vertices[(int)panes[i + 2]]);
            if (a.Normal.Z + b.Normal.Z + c.Normal.Z < -0.6f && a.Position.Z < 0)
                found.AddRange([a.Position, b.Position, c.Position]);
        }
        return found;
    }

    /// <summary>The point of the window behind which a place in the view from behind lies, or null beside the window.</summary>
    private static Vector3? OnGlass(List<Vector3> glass, Vector2 place)
    {
        for (var i = 0; i < glass.Count; i += 3)
        {
            var (a, ab, ac) = (glass[i], glass[i + 1] - glass[i], glass[i + 2] - glass[i]);
            var (area, from) = (ab.X * ac.Y - ab.Y * ac.X, place - new Vector2(a.X, a.Y));
            var (toB, toC) = ((from.X * ac.Y - from.Y * ac.X) / area, (ab.X * from.Y - ab.Y * from.X) / area);
            if (toB >= 0 && toC >= 0 && toB + toC <= 1)
                return a + ab * toB + ac * toC;
        }
        return null;
    }
}
