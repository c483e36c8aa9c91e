namespace Slipline.Content.Maps;

/// <summary>What stands on the pavements of the city and on the barriers beside them.</summary>
internal static class StreetFurniture
{
    private static readonly uint[] Blossoms = [0xF078A0, 0xF8C850, 0xE86850, 0xC088E0];

    /// <summary>Metres of the texture of leaves: smaller than on trees, as these plants are seen from close by.</summary>
    private const float LeafMapSize = 2.2f;

    private static readonly uint[] Cloths = [0xC83848, 0x2C7C68, 0xE8A838, 0x3058A0];

    /// <summary>A trough on the top of the barrier, with bushes and flowers of several heights that grow into each other.</summary>
    public static readonly Prop FlowerTrough = new(
        "flower trough",
        DrawDistance.Near,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0x5C4C40).Block(-3, 0.86f, -0.4f, 3, 1.08f, 0.02f, top: false);
            const int sections = 12;
            const float length = 6f / sections;
            var blossom = Color.Hex(b.Pick<uint>(Blossoms));
            Span<Bloom> blooms = stackalloc Bloom[sections + 1];
            for (var i = 0; i <= sections; i += 3)
            {
                // Each bush has a broad crown between two gaps.
                blooms[i] = new(i * length - 3, b.Between(0.06f, 0.14f), Color.Hex(0x4C7434));
                var (height, isInFlower) = (b.Between(0.26f, 0.56f), b.Chance() < 0.5f);
                var color = isInFlower ? blossom : Color.Hex(0x86B450);
                for (var crown = i + 1; crown <= Math.Min(i + 2, sections); crown++)
                    blooms[crown] = new((crown + (crown == i + 1 ? -0.3f : 0.3f)) * length - 3, height * b.Between(0.88f, 1.1f), color);
            }
            b.In(b.IsFar ? SurfaceKind.Matt : SurfaceKind.Leaves, 0);
            for (var i = 0; i < sections; i++)
                b.Bush(blooms[i], blooms[i + 1]);
        }
    );

    /// <summary>Three large sunshades of a café.</summary>
    public static readonly Prop Sunshades = new(
        "sunshades",
        DrawDistance.Near,
        static b =>
        {
            var cloth = Color.Hex(b.Pick<uint>(Cloths));
            for (var i = -1; i <= 1; i++)
                b.Sunshade(new(i * 3.6f, 0, b.Between(-0.6f, 0.6f)), cloth);
        }
    );

    /// <summary>A newspaper kiosk with a poster on its front.</summary>
    public static readonly Prop Kiosk = new(
        "kiosk",
        DrawDistance.Near,
        static b =>
        {
            var paint = Color.Hex(b.Pick<uint>(Cloths));
            b.In(SurfaceKind.Matt, 0xD8CCB8).Block(-1.7f, 0, -1.1f, 1.7f, 2.5f, 1.1f, top: false);
            b.In(SurfaceKind.Matt, 0xF0E8DC).Block(-2.1f, 2.5f, -1.5f, 2.1f, 2.75f, 1.6f);
            b.In(SurfaceKind.Matt, paint).Frustum(2.75f, -1.8f, 1.8f, -1.2f, 1.2f, 3.3f, 1, -0.3f, 0.3f);
            b.Poster(PosterKind.Advert, b.AnyPoster(), new(0, 1.7f, 1.13f), Vector3.UnitZ, 2.9f);
        }
    );

    /// <summary>Half of a bush, seen from the road: its front and its top.</summary>
    private static void Bush(this PropBuilder b, Bloom from, Bloom to)
    {
        var mesh = b.Mesh;
        // From the trough's front edge up to the crown. The crown hides the back.
        ReadOnlySpan<(float Z, float Share)> profile = [(0.04f, 0), (0.1f, 0.65f), (-0.2f, 1)];
        for (var p = 0; p + 1 < profile.Length; p++)
            mesh.Quad(Corner(from, profile[p]), Corner(to, profile[p]), Corner(to, profile[p + 1]), Corner(from, profile[p + 1]));

        uint Corner(Bloom at, (float Z, float Share) point)
        {
            mesh.Color = Color.Lerp(Color.Hex(0x4C7434), at.Color, point.Share);
            var place = new Vector3(at.X, 1.04f + at.Height * point.Share, point.Z);
            return mesh.Point(place, new(0, 0.2f + point.Share, point.Z + 0.18f), new Vector2(place.X, place.Y - place.Z) / LeafMapSize);
        }
    }

    private static void Sunshade(this PropBuilder b, Vector3 foot, Color cloth)
    {
        const int sides = 8;
        const float rim = 2.25f;
        const float rise = 0.75f;
        const float radius = 1.75f;
        if (!b.IsFar)
            b.In(SurfaceKind.Matt, 0xE8E4DC).Bar(foot, foot + Vector3.UnitY * rim, 0.05f, 3);
        var tip = foot + Vector3.UnitY * (rim + rise);
        for (var i = 0; i < sides; i++)
        {
            var (first, second) = (Rim(i), Rim(i + 1));
            b.In(SurfaceKind.Matt, i % 2 == 0 ? cloth : Color.Hex(0xF4ECE0));
            Triangle(second, first, tip);
            if (b.IsFar)
                continue;
            b.In(SurfaceKind.Matt, cloth * 0.5f);
            Triangle(first, second, tip - Vector3.UnitY * 0.02f);
        }

        Vector3 Rim(int i)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            return foot + new Vector3(cos * radius, rim, sin * radius);
        }

        void Triangle(Vector3 a, Vector3 c, Vector3 top)
        {
            var normal = Vector3.Cross(c - a, top - a);
            b.Mesh.Triangle(b.Mesh.Point(a, normal), b.Mesh.Point(c, normal), b.Mesh.Point(top, normal));
        }
    }

    /// <summary>The height and colour of the plants at a place along a trough.</summary>
    private readonly record struct Bloom(float X, float Height, Color Color);
}
