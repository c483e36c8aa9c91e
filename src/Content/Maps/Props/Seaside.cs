/*
 * Draws what stands in or beside the sea, one prop per object, around an origin at water or ground
 * level. Colours and sizes that vary are drawn from the builder inside the callback, so one prop
 * gives objects that differ. The rocks share SeaRock and the painted things share Gay. The
 * lighthouse is a prop of its own, separate from Skerry, and has to be placed on the rock by
 * whoever sets the scene.
 */
namespace Slipline.Content.Maps;

/// <summary>Boats, beach furniture and rocks in the water.</summary>
internal static class Seaside
{
    /// <summary>
    /// The boats, parasols and huts pick from this one array, so a change of colour here affects
    /// them all.
    /// </summary>
    private static readonly uint[] Gay = [0xD8483E, 0x2E7FA0, 0xEDB63E, 0x3F8F72, 0xE57B46, 0xF3EFE4];

    public static readonly Prop SailingBoat = new(
        "sailing boat",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Satin, 0xF6F3EC);
            b.Hull(7.5f, 2.2f, 1.1f, Color.Hex(0xF6F3EC));
            b.In(SurfaceKind.Matt, 0x8A6A48).Bar(new(0, 0.8f, 0.4f), new(0, 10.5f, 0.2f), 0.07f, 3);
            // White is listed twice, so an even pick gives it half of the boats.
            var sail = Color.Hex(b.Pick<uint>([0xFFFBF2, 0xFFFBF2, 0xF0D9B0, 0xE9A07A]));
            b.In(SurfaceKind.Cloth, sail);
            var m = b.Mesh;
            // All six sail corners get this one unit direction, mostly along +x, instead of one
            // worked out for each triangle.
            var leeward = Vector3.Normalize(new Vector3(1, 0.1f, 0.2f));
            m.Triangle(
                m.Point(new(0, 1.7f, 0.1f), leeward),
                m.Point(new(0.7f, 1.7f, -3.4f), leeward),
                m.Point(new(0.1f, 10.2f, 0.1f), leeward)
            );
            m.Triangle(
                m.Point(new(0, 1.3f, 3.5f), leeward),
                m.Point(new(0.5f, 1.5f, 0.7f), leeward),
                m.Point(new(0.1f, 8.6f, 0.5f), leeward)
            );
        }
    );

    public static readonly Prop FishingBoat = new(
        "fishing boat",
        DrawDistance.Far,
        static b =>
        {
            var color = Color.Hex(b.Pick(Gay));
            b.In(SurfaceKind.Satin, color).Hull(8, 2.8f, 1.3f, color);
            b.In(SurfaceKind.Matt, 0xF5F0E3).Block(-0.9f, 0.9f, -2, 0.9f, 2.9f, 0.3f);
            if (b.IsFar)
                return;
            // The wheelhouse front is at z = 0.3; the window stands 3 cm before it so that it
            // isn't hidden.
            b.In(SurfaceKind.Glass, 0xFFFFFF).Pane(-0.75f, 2, 0.75f, 2.6f, 0.33f);
            b.In(SurfaceKind.Matt, 0x6A5238).Bar(new(0, 0.9f, 1.4f), new(0, 5.5f, 1.2f), 0.06f, 4);
            b.Bar(new(0, 4.2f, 1.2f), new(0, 2.6f, 3.6f), 0.04f, 3);
        }
    );

    public static readonly Prop Parasol = new(
        "parasol",
        DrawDistance.Midway,
        static b =>
        {
            var color = Color.Hex(b.Pick(Gay));
            b.In(SurfaceKind.Matt, 0xE8E0D0).Bar(new(0, -0.2f, 0), new(0, 2.2f, 0), 0.03f, 3);
            // The canopy rises from 1.95 to 2.5 m, so the pole, which ends at 2.2, stops inside
            // it.
            b.In(SurfaceKind.Cloth, color)
                .Cone(new(0, 1.95f, 0), 1.5f, 0.55f, b.IsFar ? 5 : 8, color, Color.Lerp(color, Color.White, 0.3f));
            // This second pick comes after the canopy's, so leaving it out from afar doesn't
            // change the canopy's colour.
            if (!b.IsFar)
                b.In(SurfaceKind.Matt, b.Pick(Gay)).Box(0.5f, 0.02f, -0.9f, 1.2f, 0.1f, 0.9f);
        }
    );

    public static readonly Prop BeachHut = new(
        "beach hut",
        DrawDistance.Far,
        static b =>
        {
            var (wall, roof) = (Color.Hex(b.Pick(Gay)), Color.Hex(0xF4EFE4));
            // The front wall is at z = 0, with the door and step on its +z side. The walls go down
            // to -0.5 to hide gaps on sloping sand.
            b.In(SurfaceKind.Matt, wall).Block(-1.1f, -0.5f, -2.4f, 1.1f, 2.3f, 0);
            b.Gable(-1.1f, 1.1f, -2.4f, 0, 2.3f, 3.2f, 0.2f, roof, wall);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0xF4EFE4).Pane(-0.55f, 0, 0.55f, 1.95f, 0.03f);
            b.Block(-1.2f, -0.5f, 0, 1.2f, 0.05f, 0.9f);
        }
    );

    /// <summary>Dark where the waves wet it, with dry grass on top.</summary>
    private static readonly RockColors SeaRock = new(Color.Hex(0x4A423A), Color.Hex(0xB09C82), Color.Hex(0x98945C));

    /// <summary>A group of rocks in the sea, the tallest in the middle.</summary>
    public static readonly Prop SeaStack = new(
        "sea stack",
        DrawDistance.Landmark,
        static b =>
        {
            // Rock uses both values, so they must be set before its first call. With height 10 and
            // width 8, the second rock stands at x = 7.6, z = 4 and is 6 high, the third is 2.5
            // high.
            var (height, width) = (b.Between(7, 15), b.Between(6, 10));
            Rock(0, 0, 1, 1);
            Rock(0.95f, 0.5f, 0.7f, 0.6f);
            Rock(-0.9f, -0.5f, 0.55f, 0.25f);

            // Everything in shares of the tallest one.
            void Rock(float x, float z, float wide, float high) =>
                b.Rock(new(x * width, 0, z * width), new(wide * width, high * height, wide * width * 0.85f), SeaRock, sides: 9);
        }
    );

    /// <summary>A low rock with room for a lighthouse, 7 m above the water.</summary>
    public static readonly Prop Skerry = new(
        "skerry",
        DrawDistance.Landmark,
        static b => b.Rock(Vector3.Zero, new(28, 7.8f, 28), SeaRock, sides: 10)
    );

    public static readonly Prop LighthouseTower = new(
        "lighthouse",
        DrawDistance.Landmark,
        static b =>
        {
            var (white, red) = (Color.Hex(0xF7F2E8), Color.Hex(0xC93A30));
            // Bands take their lower and upper radius from this one line, so neighbours meet
            // without a step: 3.6 at the ground, 3.275 at 5 m, 1.975 at 25 m.
            float Radius(float y) => 3.6f - y * 0.065f;
            for (var i = 0; i < 5; i++)
                b.In(SurfaceKind.Matt, i % 2 == 0 ? white : red)
                    .Bar(new(0, i * 5, 0), new(0, i * 5 + 5, 0), Radius(i * 5), b.IsFar ? 8 : 14, Radius(i * 5 + 5));
            b.In(SurfaceKind.Matt, 0x33383C).Bar(new(0, 25, 0), new(0, 25.5f, 0), 3, 12, 3);
            // An inner radius of 0 makes the ring a full floor for the gallery.
            b.Ring(25.5f, 0, 3, 12);
            b.In(SurfaceKind.AlwaysLit, 0xFFF3D0).Bar(new(0, 25.5f, 0), new(0, 28, 0), 1.3f, 8);
            b.In(SurfaceKind.Matt, red).Cone(new(0, 28, 0), 2, 1.9f, 10, red * 0.8f, red);
            b.In(SurfaceKind.Matt, white).Block(4, -1, -4, 12, 4, 3);
            b.Gable(4, 12, -4, 3, 4, 6.6f, 0.4f, Color.Hex(0xA94B35), white);
            if (!b.IsFar)
                b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(6, 1.2f, 7.2f, 2.8f, 3.05f);
            // The base reaches 8 m down. On a rock 7 m above the water it ends 1 m below the
            // surface, so no gap shows under the tower.
            b.In(SurfaceKind.Matt, 0x8B7D6C).Bar(new(0, -8, 0), new(0, 0, 0), 5.2f, 10, 4.4f);
        }
    )
    {
        // Close to the middle of the lamp, which runs from 25.5 to 28 m.
        Lights = [new(new(0, 26.8f, 0), 20, Halo: 5)],
    };
}
