/*
 * Builds two kinds of long shed, Works and Depot, as props with the firm's sign on the front. Both
 * start with Walls, which puts up the four painted sides, and then add their own roof: a row of
 * glazed teeth, or the arch from Vault. They share the footprint set by HalfWidth and HalfDepth,
 * which also gives the collision box, and one array of lamps. The front faces +z.
 */
namespace Slipline.Content.Maps;

/// <summary>The long buildings beside the harbour's road, 44 m wide. Their fronts are painted on <see cref="WallSheet"/>.</summary>
internal static class Sheds
{
    /// <summary>
    /// Half the front is exactly one width of the sheet, so the front is two widths long.
    /// </summary>
    private const float HalfWidth = WallSheet.Width;
    private const float HalfDepth = 12;

    /// <summary>Metres from the road's edge to the middle of a shed, whose front leaves room to slide.</summary>
    public const float Beside = HalfDepth + 12;

    /// <summary>
    /// One array serves each shed that is built, so a change to an element would show on them all.
    /// </summary>
    private static readonly LampPost[] Lamps =
    [
        .. from x in (float[])[-16.5f, -5.5f, 5.5f, 16.5f] select new LampPost(new(x, 4.5f, HalfDepth + 2), 13, Color: 0xFFC078, Halo: 0),
    ];

    /// <summary>Old brick works under a saw-tooth roof, whose windows shine towards the traffic.</summary>
    public static Prop Works(string firm, uint tint, Side side) =>
        new(
            "works",
            DrawDistance.Far,
            b =>
            {
                const float eaves = ShedPainter.WorksEaves,
                    tooth = 2 * ShedPainter.Bay,
                    ridge = eaves + 3.9f;
                // On the left side of the road, the traffic comes from the front's right end.
                var isLitFromLeft = side == Side.Right;
                Walls(b, tint, eaves, WallSheet.Works);
                // The 1 m margin keeps rounding in the sum of steps from adding a tooth beyond the
                // right end.
                for (var x = -HalfWidth; x < HalfWidth - 1; x += tooth)
                {
                    var (left, right) = (new Vector3(x, eaves, HalfDepth), new Vector3(x + tooth, eaves, HalfDepth));
                    // A tooth is a right-angled triangle: the glass stands upright over one lower
                    // corner, and the roof slopes from its top down to the other. The side of the
                    // road decides which corner that is.
                    var (glass, low) = isLitFromLeft ? (left, right) : (right, left);
                    var (top, back) = (glass with { Y = ridge }, new Vector3(0, 0, -2 * HalfDepth));
                    b.In(SurfaceKind.Storehouse, tint);
                    WallSheet.Gablet(b, left, right, top, WallSheet.Works + eaves, x + HalfWidth);
                    WallSheet.Gablet(b, right + back, left + back, top + back, WallSheet.Works + eaves, x + HalfWidth);
                    b.In(SurfaceKind.Matt, 0x5C6468);
                    // Mirroring the tooth would also turn its faces round, so each case lists the
                    // corners in its own order to keep them facing outwards. The same goes for the
                    // glass.
                    if (isLitFromLeft)
                        b.Mesh.Face(top, low, low + back, top + back);
                    else
                        b.Mesh.Face(low, top, top + back, low + back);
                    var pane = b.In(SurfaceKind.LitWindow, 0xFFFFFF);
                    if (isLitFromLeft)
                        pane.Sheet(glass + back, glass, top, top + back, 2);
                    else
                        pane.Sheet(glass, glass + back, top + back, top, 2);
                }
                b.Written(firm, -5.6f, eaves - 0.2f, 5.6f, eaves + 2.6f, HalfDepth + 0.3f, isLit: true);
                Chimney(b, new(isLitFromLeft ? 17 : -17, 0, -6));
                if (b.IsFar)
                    return;
                // Each half of the front has a gate in the middle of its second bay, 1.5 bays from
                // the half's left end. The second is therefore HalfWidth further on than the
                // first.
                foreach (var gate in (ReadOnlySpan<float>)[ShedPainter.Bay * 1.5f - HalfWidth, ShedPainter.Bay * 1.5f])
                    b.In(SurfaceKind.Matt, 0x3A4448).Box(gate - 2.5f, 4.5f, HalfDepth, gate + 2.5f, 4.7f, HalfDepth + 1.9f);
            }
        )
        {
            Solids = [new(2 * HalfWidth, 9, 2 * HalfDepth)],
            Lights = Lamps,
        };

    /// <summary>A depot of sheet metal with a round roof and a canopy over its dock doors.</summary>
    public static Prop Depot(string firm, uint tint) =>
        new(
            "depot",
            DrawDistance.Far,
            b =>
            {
                const float eaves = ShedPainter.DepotEaves;
                Walls(b, tint, eaves, WallSheet.Depot);
                Vault(b, eaves, 3.4f, b.IsFar ? 3 : 6, Color.Hex(tint) * 0.8f);
                b.In(SurfaceKind.Matt, 0x444C52).Box(-HalfWidth, 5.5f, HalfDepth, HalfWidth, 5.8f, HalfDepth + 2.4f);
                // The sign's lower edge is 10 cm above the top of the canopy, so the two heights
                // belong together.
                b.Written(firm, -5.6f, 5.9f, 5.6f, 8.7f, HalfDepth + 0.3f, isLit: true);
            }
        )
        {
            Solids = [new(2 * HalfWidth, 9, 2 * HalfDepth)],
            Lights = Lamps,
        };

    private static void Walls(PropBuilder b, uint tint, float eaves, float wall)
    {
        const float x = HalfWidth;
        const float z = HalfDepth;
        b.In(SurfaceKind.Storehouse, tint);
        WallSheet.Wall(b, new(-x, 0, z), new(x, 0, z), eaves, wall, 0);
        WallSheet.Wall(b, new(x, 0, -z), new(-x, 0, -z), eaves, wall, 0);
        WallSheet.Wall(b, new(x, 0, z), new(x, 0, -z), eaves, wall, 0);
        WallSheet.Wall(b, new(-x, 0, -z), new(-x, 0, z), eaves, wall, 0);
    }

    /// <summary>A round roof along x, with the walls under its ends.</summary>
    private static void Vault(PropBuilder b, float eaves, float rise, int parts, Color wall)
    {
        const float x = HalfWidth + 0.3f;
        // Part 0 is the front eaves and the last part the back eaves, with the ridge halfway. With
        // 3 parts no point falls on the ridge, so the far roof is only 0.87 of the rise high.
        Vector3 P(float x, int part)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * part / parts);
            return new(x, eaves + rise * sin, (HalfDepth + 0.3f) * cos);
        }
        for (var i = 0; i < parts; i++)
            b.In(SurfaceKind.Matt, i % 2 == 0 ? 0x788088u : 0x707880u).Mesh.Face(P(-x, i), P(x, i), P(x, i + 1), P(-x, i + 1));
        b.In(SurfaceKind.Matt, wall);
        // Each end is filled with strips between mirrored points of the arch. With 6 parts the
        // last strip joins points 2, 4, 3 and 3, a triangle under the ridge. With 3 parts, a
        // single strip fills it.
        for (var i = 0; i < parts / 2; i++)
        {
            b.Mesh.Face(P(HalfWidth, i), P(HalfWidth, parts - i), P(HalfWidth, parts - i - 1), P(HalfWidth, i + 1));
            b.Mesh.Face(P(-HalfWidth, parts - i), P(-HalfWidth, i), P(-HalfWidth, i + 1), P(-HalfWidth, parts - i - 1));
        }
    }

    private static void Chimney(PropBuilder b, Vector3 foot)
    {
        const float height = 23;
        var (top, sides) = (foot + Vector3.UnitY * height, b.IsFar ? 5 : 8);
        b.In(SurfaceKind.Matt, 0x9C6048).Bar(foot, top, 1.4f, sides, 0.9f);
        // The shaft has narrowed to about 0.97 and 0.94 m at these heights, so the pale ring
        // stands out by 10 to 16 cm. A change to the shaft's taper has to keep it inside the ring.
        b.In(SurfaceKind.Matt, 0xD8CCB8).Bar(top - Vector3.UnitY * 3, top - Vector3.UnitY * 1.6f, 1.12f, sides, 1.04f);
    }
}
