/*
 * Builds one prop, the shell of an unfinished tower with its hoarding and crane. Shell draws the
 * number of floors and a net colour, stacks slabs, columns and core from them, and then hands the
 * same figures to Nets, Hoarding and Crane. Heights count from the road, while columns, core and
 * mast run on down by DeckHeight to reach the land below.
 */
namespace Slipline.Content.Maps;

/// <summary>Towers in the making, each under its own crane.</summary>
internal static class BuildingSite
{
    private const float Half = 14;
    private const uint Raw = 0xB8B0A4;
    private const uint CraneYellow = 0xF0B020;

    /// <summary>A frame of slabs and columns behind a hoarding. Nets hide some of its floors.</summary>
    public static readonly Prop Shell = CityBuildings.Plot(
        "tower shell",
        36,
        36,
        DrawDistance.Landmark,
        static b =>
        {
            // The cast drops the fraction, so the height is a whole number of floors. Nets and
            // hoarding share the one colour picked here.
            var (floors, net) = ((int)b.Between(8, 15), b.Pick<uint>([0xD8703C, 0x4C9C80, 0x5484B8]));
            var top = floors * CityShapes.FloorHeight;
            b.In(SurfaceKind.Matt, Raw);
            // Runs one past the floor count, since the last slab is the roof. Each slab's upper
            // face lies at its floor's level.
            for (var floor = 0; floor <= floors; floor++)
                b.Box(-Half, floor * CityShapes.FloorHeight - 0.4f, -Half, Half, floor * CityShapes.FloorHeight, Half);
            foreach (var x in (ReadOnlySpan<float>)[-1, -0.33f, 0.33f, 1])
            foreach (var z in (ReadOnlySpan<float>)[-1, 0, 1])
                b.Bar(
                    new(x * (Half - 0.8f), -CityBuildings.DeckHeight, z * (Half - 0.8f)),
                    new(x * (Half - 0.8f), top + (b.IsFar ? 0 : 2), z * (Half - 0.8f)),
                    0.5f
                );
            // The core stands 5 m above the top slab.
            b.In(SurfaceKind.Matt, Color.Hex(Raw) * 0.7f).Block(-5, -CityBuildings.DeckHeight, -8, 5, top + 5, 2);
            // Strings of lamps for the night shift.
            b.In(SurfaceKind.Neon, 0xFFD080);
            // The lamps run round slab floor - 1, so 8 floors light slabs 1, 3, 5 and 7. The band
            // is wider than the slab and shows in front of its edge.
            for (var floor = 2; floor <= floors + 1; floor += 2)
                b.Band(
                    CityShapes.Rectangle(2 * Half + 1, 2 * Half + 1),
                    (floor - 1) * CityShapes.FloorHeight - 0.38f,
                    (floor - 1) * CityShapes.FloorHeight - 0.1f
                );
            Nets(b, floors, Color.Hex(net));
            Hoarding(b, Color.Hex(net));
            Crane(b, new(Half + 3, 0, -4), top + b.Between(14, 24));
        }
    );

    private static void Nets(PropBuilder b, int floors, Color color)
    {
        const int netFloors = 3;
        var outline = CityShapes.Rectangle(2 * Half + 0.8f, 2 * Half + 0.8f);
        // The two topmost storeys stay open, and so do two in each five: with 12 floors the nets
        // cover 2, 3, 4, 7, 8 and 9.
        for (var floor = 2; floor + netFloors <= floors; floor++)
            if (floor % 5 != 0 && floor % 5 != 1)
                b.In(SurfaceKind.Ribbed, color * b.Between(0.78f, 1))
                    .Band(outline, floor * CityShapes.FloorHeight + 0.1f, (floor + 1) * CityShapes.FloorHeight - 0.1f);
    }

    private static void Hoarding(PropBuilder b, Color color)
    {
        const int panels = 9;
        const float front = Half + 3.5f;
        for (var i = 0; i < panels; i++)
        {
            // Nine panels of 4 m, the first from -18 to -14. The casts keep the division from
            // rounding down to 0.
            var (left, right) = (float.Lerp(-18, 18, i / (float)panels), float.Lerp(-18, 18, (i + 1f) / panels));
            b.In(SurfaceKind.Matt, i % 2 == 0 ? color : Color.Hex(0xF0ECE4)).Pane(left, 0, right, 2.6f, front);
        }
        // At 20 m wide a banner is 2.5 m high, so it spans 2.95 to 5.45 and clears the panels,
        // which end at 2.6.
        b.Poster(PosterKind.Banner, b.AnyPoster(), new(0, 4.2f, front - 0.2f), Vector3.UnitZ, 20);
    }

    private static void Crane(PropBuilder b, Vector3 foot, float height)
    {
        var head = foot + Vector3.UnitY * height;
        var turn = b.Between(-0.9f, 0.9f);
        // A level unit vector, up to 0.9 radians either way from +z. Jib, stays, rope and
        // counterweight are all measured along it from the head, so they turn together.
        var along = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn));
        b.In(SurfaceKind.Matt, CraneYellow).Leg(foot - Vector3.UnitY * CityBuildings.DeckHeight, head, 0.9f, 0.9f);
        b.Bar(head - along * 12, head + along * 34, 0.7f, 4, 0.4f);
        b.Leg(head, head + Vector3.UnitY * 7, 0.7f, 0.3f);
        b.Bar(head + Vector3.UnitY * 7, head + along * 24, 0.12f, 3);
        b.Bar(head + Vector3.UnitY * 7, head - along * 11, 0.12f, 3);
        // The rope hangs from the jib 22 m out and is 30% of the mast's height long.
        b.Bar(head + along * 22, head + along * 22 - Vector3.UnitY * (height * 0.3f), 0.08f, 3);
        b.In(SurfaceKind.Neon, 0xFFE8B0).Bar(head - along * 12 + Vector3.UnitY * 0.8f, head + along * 34 + Vector3.UnitY * 0.5f, 0.16f, 3);
        b.In(SurfaceKind.Matt, 0x706C68).Bar(head - along * 12, head - along * 8 - Vector3.UnitY * 0.01f, 1.6f);
        b.In(SurfaceKind.Neon, 0xFF3020).Bar(head + Vector3.UnitY * 7, head + Vector3.UnitY * 8, 0.5f, 3);
    }
}
