/*
 * Builds a prop in its own coordinates, with x along the deck, y up and z across it. The draw
 * callback lays the deck, arch and stair towers first, then either one pane in place of the
 * railing when far, or bars, ribs, lamps and walkers when near. The helpers share one builder
 * whose current surface and Place carry over between calls, so the order of calls matters.
 */
namespace Slipline.Content.Maps;

/// <summary>A footbridge hung from a lit arch, with people on it, lamps under its deck and a glass stairwell at each end.</summary>
internal static class Footbridge
{
    /// <summary>
    /// Straight pieces in each half of the arch, so 16 in all.
    /// </summary>
    private const int Pieces = 8;
    private const float Reach = 26;
    private const float Under = 6.9f;
    private const float Floor = 7.5f;
    private const float RailTop = 8.6f;
    private const float HalfWide = 1.6f;
    private const uint Light = 0xC8E8FF;
    private const uint Stone = 0xA89E8E;

    public static readonly Prop Span = new(
        "footbridge",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0x4C545C).Box(-Reach - 6, Under, -HalfWide, Reach + 6, Floor, HalfWide);
            // Stands 0.04 before the deck's side, so that the two faces do not share a plane.
            b.In(SurfaceKind.Neon, Light).Pane(-Reach, Under + 0.04f, Reach, Under + 0.14f, HalfWide + 0.04f);
            b.Poster(PosterKind.Banner, b.AnyPoster(), new(0, 7.95f, HalfWide + 0.25f), Vector3.UnitZ, 13);
            Arch(b);
            Stairwells(b);
            if (b.IsFar)
                b.In(SurfaceKind.Matt, 0x7CA0AC).Pane(-Reach - 6, Floor, Reach + 6, RailTop, HalfWide);
            else
            {
                Railings(b);
                Underside(b);
                for (var i = 0; i < 6; i++)
                    b.Person(new(b.Between(-18, 18), Floor, b.Between(-0.8f, 0.8f)), walks: true);
            }
        }
    );

    private static void Arch(PropBuilder b)
    {
        // A parabola with its top at y = 20. For i = 7 it gives (22.75, 3.2) and for i = 8 (26,
        // -2), so the last pieces run down into the foot blocks.
        static Vector3 At(int i) => new(i * Reach / Pieces, 20 - 22f * i * i / (Pieces * Pieces), 0);
        // Its feet stand in blocks of stone.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            b.In(SurfaceKind.Matt, Stone).Leg(new(side * (Reach - 1), -1, 0), new(side * (Reach - 1.6f), 1.9f, 0), 1.9f, 1);
        for (var i = -Pieces; i < Pieces; i++)
        {
            b.In(SurfaceKind.Neon, Light).Bar(At(i), At(i + 1), 0.45f, 4);
            // Hangers end at 7.7, just above the deck. They fit up to i = 5, where the arch is at
            // 11.4; at i = 6 it is at 7.6, below their lower end.
            if (At(i).Y > 9)
                b.In(SurfaceKind.Matt, 0xE0E0E4).Bar(At(i), At(i) with { Y = 7.7f }, 0.07f, 3);
        }
    }

    /// <summary>Towers of glass with the stairs in them.</summary>
    private static void Stairwells(PropBuilder b)
    {
        const int floors = 3;
        var (place, outline) = (b.Place, CityShapes.Rectangle(6, 6));
        // The towers are 6 wide around x = ±34, so they begin at 31 and swallow the last metre of
        // the deck, which ends at 32.
        foreach (var x in (ReadOnlySpan<float>)[-Reach - 8, Reach + 8])
        {
            b.Place = Matrix4x4.CreateTranslation(x, 0, 0) * place;
            b.Storeys(Facade.GreenGlass, Color.White, outline, -1, floors);
            Entrance(b);
            b.In(SurfaceKind.Neon, 0x40E0D0)
                .Band(outline.Scaled(1.04f), floors * CityShapes.FloorHeight, floors * CityShapes.FloorHeight + 0.5f);
        }
        // Without this, the railings and people drawn afterwards would be shifted along with the
        // second tower.
        b.Place = place;
    }

    /// <summary>A lit door under a canopy, on a paved forecourt.</summary>
    private static void Entrance(PropBuilder b)
    {
        // Half of the 6 by 6 outline in Stairwells; the two must change together, or the door
        // leaves the wall.
        const float half = 3;
        const float paved = 0.42f;
        const float top = 3.2f;
        b.In(SurfaceKind.Matt, Stone).Block(-half - 3, -1, -half - 2, half + 3, paved, half + 2);
        b.In(SurfaceKind.Neon, 0xFFE0B0).Pane(-1.3f, paved, 1.3f, top - 0.3f, half + 0.06f);
        b.In(SurfaceKind.Matt, 0x4C545C).Box(-2, top - 0.3f, half, 2, top, half + 1.8f);
        // Splits the door in the middle, in the matt colour still set by the canopy.
        b.Box(-0.06f, paved, half + 0.05f, 0.06f, top - 0.3f, half + 0.12f);
    }

    private static void Railings(PropBuilder b)
    {
        const float every = 2.6f;
        b.In(SurfaceKind.Matt, 0xE4E8EC);
        foreach (var z in (ReadOnlySpan<float>)[-HalfWide, HalfWide])
        {
            foreach (var height in (ReadOnlySpan<float>)[Floor + 0.4f, Floor + 0.75f, RailTop])
                b.Bar(new(-Reach - 6, height, z), new(Reach + 6, height, z), height < RailTop ? 0.03f : 0.07f, 3);
            // Gives 25 posts, the last at x = 30.4, short of the tower's wall at 31.
            for (var x = -Reach - 6; x < Reach + 6; x += every)
                b.Bar(new(x, Floor, z), new(x, RailTop, z), 0.05f, 3);
        }
    }

    /// <summary>Lamps over the lanes, between the ribs of the deck.</summary>
    private static void Underside(PropBuilder b)
    {
        // Seven lamps from -9 to 9, each followed by a rib centred 1.5 further on, halfway to the
        // next lamp.
        for (var x = -9f; x <= 9; x += 3)
        {
            b.In(SurfaceKind.Neon, 0xFFE4B8)
                .Mesh.Face(
                    new(x - 0.7f, Under - 0.02f, -0.25f),
                    new(x + 0.7f, Under - 0.02f, -0.25f),
                    new(x + 0.7f, Under - 0.02f, 0.25f),
                    new(x - 0.7f, Under - 0.02f, 0.25f)
                );
            b.In(SurfaceKind.Matt, 0x30363C).Box(x + 1.4f, Under - 0.3f, -HalfWide, x + 1.6f, Under, HalfWide);
        }
    }
}
