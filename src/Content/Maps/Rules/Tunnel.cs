namespace Slipline.Content.Maps;

/// <summary>Lines the whole stretch with lit walls and a vault, and adds a portal at both ends.</summary>
/// <param name="Name">The sign over its mouths: see <see cref="SignSheet"/>.</param>
internal sealed record Tunnel(string Name) : Scenery
{
    /// <summary>
    /// The vault's cross-section from the foot of a wall to the crown: metres from the asphalt's edge, and above it. The
    /// crown lies over the road's middle.
    /// </summary>
    private static readonly (float Out, float Up)[] Vault =
    [
        (RoadCollision.WallBeside, -0.4f),
        (RoadCollision.WallBeside, 3.4f),
        (-0.7f, 5.3f),
        (-4, 6.7f),
    ];

    private const float Crown = 7.1f;

    /// <summary>Stations from one lamp to the next.</summary>
    private const int Bay = 4;

    /// <summary>Lamps from one set of fans to the next.</summary>
    private const int FansEvery = 9;

    /// <summary>Lamps from one exit to the next.</summary>
    private const int ExitEvery = 5;

    /// <summary>The texture coordinate v of each corner of the vault, and of its crown.</summary>
    private static readonly float[] InPicture = [0.004f, TunnelPainter.WallTop, 0.62f, 0.84f, 0.996f];

    public override void Build(Site site)
    {
        var stations = site.Road.Stations;
        new ExtrudedProfile(Side.Both, new Band(0, 0.02f, 0.76f, 0.16f, SurfaceKind.Matt, 0x55524C)) { Step = 3 }.Build(site);
        var (first, last) = (stations.At(site.From), stations.At(site.To));
        for (var bay = 0; first + bay * Bay < last; bay++)
        {
            var (from, to) = (stations[first + bay * Bay], stations[Math.Min(first + (bay + 1) * Bay, last)]);
            var middle = (from + to) / 2;
            site.Diorama.Shape(
                site.Road.Point(middle, 0),
                DrawDistance.Far,
                bay,
                b =>
                {
                    Line(site.Road, b, from, to);
                    b.Place = site.Road.Place(middle, 0);
                    if (!b.IsShadow)
                        Furnish(b, site.Road.HalfWidth, bay);
                }
            );
            if (bay > 0)
                site.Lamps.Add(new LampPost(site.Road.Point(middle, 0, Crown - 1), 16, IsInTunnel: true, Color: 0xD0A068));
        }
        (float X, float Y)[] mouth = [.. Vault.Select(p => (site.Road.HalfWidth + p.Out, p.Up)), (0, Crown)];
        new TunnelPortal(mouth, Name).Build(site, site.From, turn: 180);
        new TunnelPortal(mouth, Name).Build(site, site.To, turn: 0);
    }

    private static void Line(RoadLayout road, PropBuilder b, float from, float to)
    {
        (float X, float Y)[] profile = [.. Vault.Select(p => (road.HalfWidth + p.Out, p.Up)), (0, Crown)];
        b.In(SurfaceKind.Tiles, Color.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i + 1 < profile.Length; i++)
            {
                uint P(float along, int corner) =>
                    b.Mesh.Point(
                        road.Point(float.Lerp(from, to, along), side * profile[corner].X, profile[corner].Y),
                        -Vector3.UnitY,
                        new(along, InPicture[corner])
                    );
                var (p, q, r, s) = (P(0, i), P(1, i), P(1, i + 1), P(0, i + 1));
                // The shadow mesh faces outwards, since the sun shines on the tunnel from outside.
                if (side > 0 != b.IsShadow)
                    b.Mesh.Quad(p, q, r, s);
                else
                    b.Mesh.Quad(s, r, q, p);
            }
    }

    /// <summary>A steel rib from wall to wall, which flicks past at speed.</summary>
    private static void Rib(PropBuilder b, float half)
    {
        const float depth = 0.16f;
        const float halfLength = 0.3f;
        (float X, float Y)[] profile = [.. Vault.Select(p => (half + p.Out, p.Up)), (0, Crown)];
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i + 1 < profile.Length; i++)
            {
                // Darker towards the crown, away from the lamps on the walls.
                var steel = Color.Hex(0x9C8468) * (1 - 0.16f * i);
                Vector3 P(int corner, float z, float inwards) =>
                    new(side * (profile[corner].X - (corner < 2 ? inwards : 0)), profile[corner].Y - (corner < 2 ? 0 : inwards), z);
                var (left, right) = side > 0 ? (-halfLength, halfLength) : (halfLength, -halfLength);
                b.In(SurfaceKind.Neon, steel)
                    .Mesh.Face(P(i, left, depth), P(i, right, depth), P(i + 1, right, depth), P(i + 1, left, depth));
                foreach (var z in (ReadOnlySpan<float>)[-halfLength, halfLength])
                {
                    var (from, to) = side > 0 == z < 0 ? (i, i + 1) : (i + 1, i);
                    b.In(SurfaceKind.Neon, steel * 0.6f).Mesh.Face(P(from, z, 0), P(from, z, depth), P(to, z, depth), P(to, z, 0));
                }
            }
    }

    private static void Furnish(PropBuilder b, float half, int bay)
    {
        if (!b.IsFar)
            Rib(b, half);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wall = side * (half + RoadCollision.WallBeside - 0.3f);
            b.In(SurfaceKind.AlwaysLit, 0xFFE3B0).Box(wall - 0.25f, 3.5f, -1.6f, wall + 0.25f, 3.68f, 1.6f);
            b.Box(side * 3.6f - 0.14f, 6.62f, -4, side * 3.6f + 0.14f, 6.72f, 4);
            if (bay % ExitEvery == 2 && side > 0 == (bay % 2 == 0))
                TunnelNiche.Add(b, side * (half + RoadCollision.WallBeside), 5);
            if (bay % FansEvery != 4)
                continue;
            b.In(SurfaceKind.Matt, 0x6A6C70).Drum(new(side * 1.5f, 6.25f, -2), new(side * 1.5f, 6.25f, 2), 0.65f, 8, Color.Hex(0x18191B));
        }
        if (bay % FansEvery != 1)
            return;
        // Lane signals: green on this side of the road, red on the other.
        b.In(SurfaceKind.Matt, 0x202226).Box(-7, 5.1f, -0.15f, 7, 5.8f, 0.15f);
        foreach (var x in (ReadOnlySpan<float>)[-5.7f, -2.1f, 2.1f, 5.7f])
        foreach (var z in (ReadOnlySpan<float>)[-0.2f, 0.2f])
            b.In(x * z < 0 ? SurfaceKind.GreenLight : SurfaceKind.RedLight, 0x000000)
                .Box(x - 0.24f, 5.22f, z - 0.03f, x + 0.24f, 5.68f, z + 0.03f);
    }
}
