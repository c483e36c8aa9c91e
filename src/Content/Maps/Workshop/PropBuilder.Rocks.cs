using static Slipline.Engine.Maths.Smoothing;

namespace Slipline.Content.Maps;

/// <summary>The colours of a rock: where it touches the ground, of its faces, and of the moss or dust that lies on it.</summary>
internal readonly record struct RockColors(Color Foot, Color Face, Color Top);

internal sealed partial class PropBuilder
{
    /// <summary>Metres of a rock that its texture covers.</summary>
    private const float RockMapSize = 5;

    /// <summary>
    /// A broken rock: a block with a flat head that random planes have cut, so that its faces have many sizes. The foot is the middle
    /// of its base, which reaches into the ground.
    /// </summary>
    /// <param name="sides">Up to 5: a stone with few faces. From 9: a large rock whose outline stays detailed in the distance.</param>
    public void Rock(Vector3 foot, Vector3 radii, RockColors colors, int sides = 8)
    {
        // The shadow's coarser shape must not stick out of the rock, or it would darken it.
        if (IsShadow)
            radii *= 0.84f;
        const int flanks = 7;
        Span<(Vector3 Normal, float Away)> cuts = stackalloc (Vector3, float)[flanks + 1];
        var turn = Chance() * MathF.Tau;
        for (var i = 0; i < flanks; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + MathF.Tau * (i + Between(-0.35f, 0.35f)) / flanks);
            cuts[i] = (Vector3.Normalize(new(cos, Between(-0.1f, 0.75f), sin)), Between(0.68f, 0.95f));
        }
        cuts[flanks] = (Vector3.Normalize(new(Between(-0.35f, 0.35f), 1, Between(-0.35f, 0.35f))), 0.9f);

        // Directions from the foot, in radians above the level.
        ReadOnlySpan<float> rings = sides < 6 || isFar && sides < 9 ? [-0.6f, 0.7f] : [-0.6f, 0.3f, 0.85f];
        var count = isFar && sides < 9 ? 5 : sides;
        var points = new Vector3[rings.Length, count];
        for (var r = 0; r < rings.Length; r++)
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + MathF.Tau * (i + r * 0.5f) / count);
            var (up, outward) = MathF.SinCos(rings[r]);
            points[r, i] = Surface(new(cos * outward, up, sin * outward), cuts);
        }
        var summit = Surface(Vector3.UnitY, cuts);
        In(SurfaceKind.Boulder, colors.Face);
        for (var i = 0; i < count; i++)
        {
            var next = (i + 1) % count;
            for (var r = 0; r + 1 < rings.Length; r++)
            {
                Facet(points[r, i], points[r + 1, i], points[r, next]);
                Facet(points[r, next], points[r + 1, i], points[r + 1, next]);
            }
            Facet(points[rings.Length - 1, i], summit, points[rings.Length - 1, next]);
        }

        Vector3 Surface(Vector3 towards, ReadOnlySpan<(Vector3 Normal, float Away)> planes)
        {
            var reach = 1.25f;
            foreach (var (normal, away) in planes)
                if (Vector3.Dot(towards, normal) is > 0 and var share)
                    reach = MathF.Min(reach, away / share);
            return foot + towards * reach * radii;
        }

        void Facet(Vector3 a, Vector3 b, Vector3 c)
        {
            var facing = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            mesh.Triangle(Corner(a), Corner(b), Corner(c));

            uint Corner(Vector3 at)
            {
                var face = Color.Lerp(colors.Face, colors.Top, Ramp(facing.Y, 0.55f, 0.9f));
                mesh.Color = Color.Lerp(colors.Foot, face, Ramp((at.Y - foot.Y) / radii.Y, -0.1f, 0.4f)) * (isFar ? 0.88f : 1);
                var side = MathF.Abs(facing.X) > MathF.Abs(facing.Z) ? new Vector2(at.Z, at.Y) : new(at.X, at.Y);
                return mesh.Point(at, facing, (facing.Y > 0.7f ? new(at.X, at.Z) : side) / RockMapSize);
            }
        }
    }
}
