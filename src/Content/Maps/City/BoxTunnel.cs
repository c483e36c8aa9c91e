/*
 * Lines the road from site.From to site.To with a lit tunnel. Build cuts that stretch into bays,
 * and each bay becomes a shape that Line fills with walls and ceiling, while some bays also get
 * signals or niches. Portal then closes both ends. PaintLining draws the grey picture of one bay,
 * and Line's profile says which height of that picture lands on which corner, so the two must
 * change together. The colour comes from Hues, by the bay's place along the site.
 */
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Maps;

/// <summary>A square tunnel with bright panels and ribs of light whose colour changes along its length.</summary>
internal sealed record BoxTunnel : Scenery
{
    private const float Wall = 1.4f;
    private const float Height = 6.9f;
    private const int StationsPerBay = 4;
    private const int SignalsEvery = 12;
    private const int NicheEvery = 5;

    // Where the profile's corners lie in the lining's texture, from the foot of a wall to the middle of the ceiling.
    private const float WallTop = 0.45f;
    /// <summary>
    /// Both the painter and the profile in Line read these two limits, so moving one shifts picture
    /// and mesh alike.
    /// </summary>
    private const float HaunchTop = 0.6f;

    /// <summary>
    /// Positions are shares of the site's length and must rise from 0 to 1. The first and last
    /// colours are equal, so the tunnel ends in the hue it began with, which is also that of the
    /// portals' light frame.
    /// </summary>
    private static readonly (float At, uint Rgb)[] Hues =
    [
        (0, 0xFFC880),
        (0.2f, 0xFFE8D0),
        (0.35f, 0x60D8FF),
        (0.55f, 0x7080FF),
        (0.72f, 0xF070E0),
        (0.88f, 0xFFE0D0),
        (1, 0xFFC880),
    ];

    /// <summary>Paints one bay with its light, in grey: x runs along the road, y up the wall and across the ceiling.</summary>
    public static Texture PaintLining() =>
        Painter.Grey(
            "lining",
            512,
            static (x, y) =>
            {
                // Distance to the nearer end of the bay, from 0 to 0.5. A rib is therefore painted
                // half at each end, and two neighbouring bays complete it.
                var fromRib = MathF.Min(x, 1 - x);
                if (fromRib < 0.012f && y > 0.1f || y is > 0.8f and < 0.825f && fromRib > 0.2f)
                    return 1;
                var light = 0.62f + 0.38f * Pictures.Bell(fromRib, 0.2f);
                // Eight upright joints per bay, and four level ones up the wall at y = 0, 0.1125,
                // 0.225 and 0.3375.
                var isJoint = x * 8 % 1 < 0.03f || y < WallTop && y / WallTop * 4 % 1 < 0.03f;
                // The first match wins, so the dark stripe at 0.2 to 0.225 has to stand before the
                // general wall case. At y = 0.3 the wall gives 0.3 + 0.4 * 0.3 = 0.42.
                var surface = y switch
                {
                    < 0.1f => 0.14f,
                    > 0.2f and < 0.225f => 0.16f,
                    < WallTop => 0.3f + 0.4f * y,
                    < HaunchTop => y % 0.04f < 0.012f ? 0.1f : 0.24f,
                    _ => 0.15f + 0.1f * Pictures.Bell(y - 0.81f, 0.1f),
                };
                return surface * light * (isJoint ? 0.65f : 1);
            }
        );

    public override void Build(Site site)
    {
        var stations = site.Road.Stations;
        var (first, last) = (stations.At(site.From), stations.At(site.To));
        for (var station = first; station < last; station += StationsPerBay)
        {
            // The last bay is cut at the site's end: with stations 10 to 17 the bays are 10 to 14
            // and 14 to 17.
            var (from, to) = (stations[station], stations[Math.Min(station + StationsPerBay, last)]);
            var hue = Pictures.Between((from - site.From) / site.Length, Hues);
            // Counts bays, not stations: signals hang in bays 2, 14, 26 and niches open in bays 1,
            // 6, 11. Bay 26 has both.
            var hasSignals = (station - first) / StationsPerBay % SignalsEvery == 2;
            var hasNiche = (station - first) / StationsPerBay % NicheEvery == 1;
            site.Diorama.Shape(
                site.Road.Point(from, 0),
                DrawDistance.Far,
                station,
                b =>
                {
                    // Line takes its points straight from the road, so it must run before b.Place
                    // moves the origin for the signals and niches.
                    Line(site.Road, b.In(SurfaceKind.Tiles, hue), from, to);
                    b.Place = site.Road.Place(from + 5, 0, turn: 180);
                    // Only the lining goes into the shadow mesh.
                    if (b.IsShadow)
                        return;
                    if (hasSignals)
                        Signals(b);
                    if (hasNiche)
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                            TunnelNiche.Add(b, -site.Road.Beside(side, Wall), -4);
                }
            );
            // Lamps hang at the joints between bays, a metre under the ceiling. The first bay's
            // start has none, as a portal stands there.
            if (station > first)
                site.Lamps.Add(
                    new LampPost(
                        site.Road.Point(from, 0, Height - 1),
                        19,
                        IsInTunnel: true,
                        ToHex(Color.Lerp(hue, Color.White, 0.35f) * 0.8f)
                    )
                );
        }
        // Portal builds its lit front towards +z and its house towards -z, so the two ends need
        // opposite turns.
        Portal(site, site.From, turn: 180);
        Portal(site, site.To, turn: 0);
    }

    private static uint ToHex(Color color) => (uint)(Painter.Byte(color.R) << 16 | Painter.Byte(color.G) << 8 | Painter.Byte(color.B));

    private static void Line(RoadLayout road, PropBuilder b, float from, float to)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wall = road.Beside(side, Wall);
            // X is the offset across the road, Y the height and Z the height in the texture, kept
            // just inside 0 and 1. Each side ends at offset 0, where the two halves of the ceiling
            // meet.
            Vector3[] profile =
            [
                new(wall, -0.3f, 0.004f),
                new(wall, Height - 1.7f, WallTop),
                new(wall - side * 1.7f, Height, HaunchTop),
                new(0, Height, 0.996f),
            ];
            foreach (var (low, high) in profile.Zip(profile.Skip(1)))
            {
                // The share along the bay also serves as the texture's x, so a shortened last bay
                // still shows the whole picture, squeezed.
                uint Corner(float along, Vector3 corner) =>
                    b.Mesh.Point(road.Point(float.Lerp(from, to, along), corner.X, corner.Y), -Vector3.UnitY, new(along, corner.Z));
                // The shadow mesh faces outwards, since the sun shines on the tunnel from outside.
                var start = side > 0 != b.IsShadow ? 0 : 1;
                // Starting from 1 instead of 0 swaps the bay's ends and so reverses the winding.
                // The two sides mirror each other and need opposite starts.
                b.Mesh.Quad(Corner(start, low), Corner(1 - start, low), Corner(1 - start, high), Corner(start, high));
            }
        }
    }

    private static void Signals(PropBuilder b)
    {
        // The beam's face lies at z = 0.2, and the arrows at 0.25 stay just in front of it.
        b.In(SurfaceKind.Matt, 0x18191C).Box(-7, 5.6f, -0.2f, 7, Height, 0.2f);
        for (var lane = 0; lane < 4; lane++)
            Expressway.GreenArrow(b, new((lane - 1.5f) * 3.6f, 6.2f, 0.25f), 0.42f);
    }

    /// <summary>A concrete front with a frame of light, under the house that airs the tunnel.</summary>
    private static void Portal(Site site, float at, float turn) =>
        site.Diorama.Shape(
            site.Road.Point(at, 0),
            DrawDistance.Far,
            (int)at,
            b =>
            {
                // Half the width of the opening. The blocks below reach from 16.1 - 7.9 = 8.2 to
                // 24, so their numbers must follow when this changes.
                const float mouth = 8.2f;
                b.Place = site.Road.Place(at, 0, turn: turn);
                b.In(SurfaceKind.Plaster, 0xC8C0B0).Box(-24, Height - 0.3f, -3, 24, 14, 1);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    b.In(SurfaceKind.Plaster, 0xC8C0B0).Block(side * 16.1f - 7.9f, -1, -3, side * 16.1f + 7.9f, Height, 0.9f, top: false);
                    b.In(SurfaceKind.Neon, 0xFFC880).Pane(side * mouth - 0.1f, 0.9f, side * mouth + 0.1f, Height, 1.1f);
                }
                // Still in the neon surface that the loop set last.
                b.Pane(-mouth, Height - 0.2f, mouth, Height + 0.1f, 1.1f);
                b.Poster(PosterKind.Direction, 1, new(0, 10.2f, 1.2f), Vector3.UnitZ, 9);
                // Moves the origin to the top of the front and 12 m back for the house, so
                // whatever belongs to the front has to come before it.
                b.Place = Matrix4x4.CreateTranslation(0, 14, -12) * b.Place;
                b.Storeys(Facade.Limestone, Color.White, CityShapes.Rectangle(46, 24), 0, 7);
            }
        );
}
