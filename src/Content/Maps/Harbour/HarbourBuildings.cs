/*
 * Builds the large props of a harbour: storehouses, an oil tank, a pipe bridge over the road and
 * grain silos. Each Prop joins a draw distance and a delegate that draws into a PropBuilder with
 * collision boxes, which do not follow the sizes drawn at random. A call to b.In sets the surface
 * for the shapes after it, so the order of calls matters. Where a delegate tests b.IsFar, it
 * leaves out small parts or uses fewer sides, but makes the same random draws. Storehouse hands
 * its awnings and hoists to Gate, and Tank its winding rail to Stairs.
 */
namespace Slipline.Content.Maps;

/// <summary>The buildings of a harbour.</summary>
internal static class HarbourBuildings
{
    /// <summary>
    /// The shell, the rail, the collision shape and the light in front of the tank are all measured
    /// from this radius.
    /// </summary>
    private const float TankRadius = 10;

    private const uint Slate = 0x44484E;
    private const uint Tiles = 0x8C4630;
    private const uint Copper = 0x4E7C6C;

    /// <summary>Neighbours on a quay, each with its own firm, height, brick and roof.</summary>
    public static readonly Prop[] Storehouses =
    [
        Storehouse("Hotel", floors: 5, 0xFFFFFF, Slate),
        Storehouse("Surf", floors: 3, 0xFFE8B8, Copper),
        Storehouse("Cargo", floors: 4, 0xA8A8B0, Tiles),
        Storehouse("Garage", floors: 3, 0xE8D8D0, Slate),
        Storehouse("Line", floors: 5, 0xB8A498, Copper),
        Storehouse("Soda", floors: 4, 0xFFFFFF, Tiles),
    ];

    /// <summary>
    /// An old brick storehouse with two gables towards the quay. Doors and windows are painted on its walls; those that are lit
    /// at night lie on them.
    /// </summary>
    /// <param name="firm">The sign on the large board between its gables.</param>
    private static Prop Storehouse(string firm, int floors, uint tint, uint roof) =>
        new(
            "storehouse",
            DrawDistance.Far,
            b =>
            {
                // x and z are half the width and half the depth. A front is thus as long as the
                // whole texture, and a side wall takes the stretch from x - z to x + z of it.
                const float x = StorehousePainter.Size / 2,
                    z = 8,
                    rise = 5,
                    beside = StorehousePainter.WindowBeside,
                    half = StorehousePainter.WindowWidth / 2,
                    // The side walls show the middle of the texture, between two columns of hatches.
                    sideFrom = x - z;
                // Half the texture shows other doors.
                var (eaves, from, sign) = (
                    floors * StorehousePainter.FloorHeight,
                    b.Chance() < 0.5f ? 0 : x,
                    b.Pick(["Café", "Fish", "Books", "Bakery", "Dock"])
                );
                b.In(SurfaceKind.Storehouse, tint);
                // Each wall runs from its left to its right end as seen from outside. The same
                // shift is in the start of each, so the windows that are laid on the walls further
                // down fit for both values of it.
                WallSheet.Wall(b, new(-x, 0, z), new(x, 0, z), eaves, WallSheet.Storehouse, from);
                WallSheet.Wall(b, new(x, 0, -z), new(-x, 0, -z), eaves, WallSheet.Storehouse, from);
                WallSheet.Wall(b, new(x, 0, z), new(x, 0, -z), eaves, WallSheet.Storehouse, from + sideFrom);
                WallSheet.Wall(b, new(-x, 0, -z), new(-x, 0, z), eaves, WallSheet.Storehouse, from + sideFrom);
                // The last argument keeps a gable in step with the wall below it. On the front,
                // the gable at -x/2 starts at from + x - x/2 - x/2 = from, and the one at x/2
                // starts at from + x. On the back, left and right are swapped, so there the gable
                // at x/2 comes first and gets from. The height in the texture is counted from
                // MaxFloors, not from the floors of this house.
                foreach (var facing in (ReadOnlySpan<int>)[1, -1])
                foreach (var middle in (ReadOnlySpan<float>)[-x / 2, x / 2])
                    WallSheet.Gablet(
                        b,
                        new(middle - facing * x / 2, eaves, facing * z),
                        new(middle + facing * x / 2, eaves, facing * z),
                        new(middle, eaves + rise, facing * z),
                        StorehousePainter.MaxFloors * StorehousePainter.FloorHeight,
                        from + x + facing * middle - x / 2
                    );
                foreach (var middle in (ReadOnlySpan<float>)[-x / 2, x / 2])
                    b.Roof(middle - x / 2, middle + x / 2, -z, z, eaves, eaves + rise, 0.25f, Color.Hex(roof));

                b.In(SurfaceKind.LitWindow, 0xFFFFFF);
                // One draw for each window decides whether it is lit. The panes lie 6 cm outside
                // the wall, as they would flicker if they shared its plane.
                for (var floor = 0; floor < floors; floor++)
                {
                    var low = floor * StorehousePainter.FloorHeight + StorehousePainter.WindowFoot;
                    var high = low + StorehousePainter.WindowHeight;
                    foreach (var at in (ReadOnlySpan<float>)[-x / 2 - beside, -x / 2 + beside, x / 2 - beside, x / 2 + beside])
                        if (b.Chance() < 0.4f)
                            b.Pane(at - half, low, at + half, high, z + 0.06f);
                    // The side walls show just the two inner columns of windows. Those are at x/2
                    // + beside and 3x/2 - beside in the texture, which is x/2 - beside to either
                    // side of the wall's middle.
                    foreach (var at in (ReadOnlySpan<float>)[beside - x / 2, x / 2 - beside])
                    foreach (var side in (ReadOnlySpan<float>)[-x - 0.06f, x + 0.06f])
                        if (b.Chance() < 0.4f)
                            b.SidePane(side, at - half, low, at + half, high);
                }
                // Only Gate needs the cloth, but it is picked before the test of IsFar, so the
                // number of draws does not depend on the distance.
                var cloth = b.Pick<uint>([0xB83440, 0x2C6C5C, 0xD8982C, 0x2C5088]);
                // The two gables meet at x = 0 at the height of the eaves, and the board fills the
                // gap between their slopes.
                b.Written(firm, -4.2f, eaves - 0.5f, 4.2f, eaves + 1.6f, z + 0.3f, isLit: true);
                if (!b.IsFar)
                {
                    b.Written(sign, -1.15f, 2.45f, 1.15f, 3.6f, z + 0.12f, isLit: true);
                    foreach (var middle in (ReadOnlySpan<float>)[-x / 2, x / 2])
                        Gate(b, middle, z, eaves + rise, cloth);
                }
            }
        )
        {
            Solids = [new(22, 10, 16)],
            // The light of its windows falls on the quay.
            Lights = [new(new(-6, 3, 12), 15, Color: 0xFFB868, Halo: 0), new(new(6, 3, 12), 15, Color: 0xFFB868, Halo: 0)],
        };

    /// <summary>What stands out above a storehouse's gate: an awning with a lamp on either side, and the beam of the hoist under the ridge.</summary>
    private static void Gate(PropBuilder b, float middle, float z, float ridge, uint cloth)
    {
        const float half = 1.9f;
        const float top = 3.5f;
        // A float, since 2 * i / stripes would be cut to a whole number if both were integers.
        const float stripes = 6;
        for (var i = 0; i < stripes; i++)
        {
            // Stripe i covers one sixth of the width from -half to half. For i = 0 that is -1.9 to
            // 1.9 * (2/6 - 1) = -1.27 from the middle, and for i = 5 it ends at 1.9.
            var (left, right) = (middle + half * (2 * i / stripes - 1), middle + half * (2 * (i + 1) / stripes - 1));
            b.In(SurfaceKind.Matt, i % 2 == 0 ? cloth : 0xF0E8DC)
                .Mesh.Face(
                    new(left, top - 0.7f, z + 1.6f),
                    new(right, top - 0.7f, z + 1.6f),
                    new(right, top, z + 0.1f),
                    new(left, top, z + 0.1f)
                );
        }
        b.In(SurfaceKind.Lamp, 0xFFE8C0);
        foreach (var side in (ReadOnlySpan<float>)[-2.3f, 2.3f])
            b.Box(middle + side - 0.12f, 2.6f, z, middle + side + 0.12f, 3, z + 0.3f);
        b.In(SurfaceKind.Matt, 0x2C3034).Box(middle - 0.14f, ridge - 1.3f, z - 0.5f, middle + 0.14f, ridge - 1, z + 1.7f);
        // The rope starts at the underside of the beam and ends on top of the load, so these
        // heights must be changed together.
        b.Bar(new(middle, ridge - 1.3f, z + 1.5f), new(middle, ridge - 5, z + 1.5f), 0.04f, 3);
        b.Box(middle - 0.2f, ridge - 5.4f, z + 1.35f, middle + 0.2f, ridge - 5, z + 1.65f);
    }

    public static readonly Prop Tank = new(
        "oil tank",
        DrawDistance.Far,
        static b =>
        {
            var (height, sides, white) = (b.Between(10, 17), b.IsFar ? 10 : 20, Color.Hex(0xC4C2BA));
            // Upper edges of the bands from the ground up. They have to rise, because each band
            // starts where the one before it ended. With a height of 12, the edges are at 1, 8.6,
            // 10.2 and 12.
            ReadOnlySpan<(float Up, Color Paint)> bands =
            [
                (1, Color.Hex(0x44484C)),
                (height - 3.4f, white),
                (height - 1.8f, Color.Hex(b.Pick<uint>([0x24559C, 0xB8402C]))),
                (height, white),
            ];
            var low = 0f;
            foreach (var (up, paint) in bands)
            {
                // From afar the dark foot is dropped. As low stays 0, the white band then reaches
                // down to the ground and leaves no gap.
                if (b.IsFar && up <= 1)
                    continue;
                b.In(SurfaceKind.Satin, paint).Bar(new(0, low, 0), new(0, up, 0), TankRadius, sides);
                low = up;
            }
            // An end radius of 0 turns the bar into a flat cone, the roof. It keeps the white of
            // the last band.
            b.Bar(new(0, height, 0), new(0, height + 1.8f, 0), TankRadius, sides, 0);
            Stairs(b, height, b.IsFar ? 4 : 9);
            // The lamp is on the rim, about 10 m from the axis, in the direction in which the
            // stairs arrive at the top.
            b.In(SurfaceKind.Lamp, 0xFFF4DC).Bar(new(9.5f, height + 1, 3.2f), new(9.5f, height + 1.4f, 3.2f), 0.25f, 3);
        }
    )
    {
        Solids = CollisionBox.Round(TankRadius, 10),
        Lights = [new(new(0, 5, TankRadius + 1), 24, Color: 0xFFB868, Halo: 0)],
    };

    /// <summary>Stairs with a high rail that wind up the front of a tank.</summary>
    private static void Stairs(PropBuilder b, float height, int parts)
    {
        const float rail = 1.2f;
        const float halfTurn = 1.25f;
        // A point of the rail: the angle goes from -1.25 to 1.25 radians around +z, while the foot
        // climbs evenly from 0 to the full height. Neighbouring parts share their corners, so the
        // band has no gaps.
        Vector3 P(int part, float up, float radius)
        {
            var (sin, cos) = MathF.SinCos(halfTurn * (2f * part / parts - 1));
            return new(sin * radius, height * part / parts + up, cos * radius);
        }
        b.In(SurfaceKind.Matt, 0xC8962C);
        for (var i = 0; i < parts; i++)
            b.Mesh.Face(
                P(i, 0, TankRadius + 0.9f),
                P(i + 1, 0, TankRadius + 0.9f),
                P(i + 1, rail, TankRadius + 0.9f),
                P(i, rail, TankRadius + 0.9f)
            );
    }

    /// <summary>Pipes that cross the road, which runs along z.</summary>
    public static readonly Prop PipeBridge = new(
        "pipe bridge",
        DrawDistance.Far,
        static b =>
        {
            const float x = 13;
            const float high = 7;
            b.In(SurfaceKind.Satin, 0x4A5A64);
            foreach (var z in (ReadOnlySpan<float>)[-1.5f, 1.5f])
            {
                foreach (var side in (ReadOnlySpan<float>)[-x, x])
                    b.Leg(new(side, 0, z), new(side, high + 2, z), 0.2f, 0.2f);
                foreach (var y in (ReadOnlySpan<float>)[high, high + 2])
                    b.Bar(new(-x, y, z), new(x, y, z), 0.16f);
                // Ten diagonals of 2.6 m zigzag between the two chords: i % 2 * 2 is 0 or 2, so
                // the first climbs from 7 to 9 m and the next comes down again.
                for (var i = 0; i < 10; i++)
                    b.Bar(new(-x + i * x / 5, high + i % 2 * 2, z), new(-x + (i + 1) * x / 5, high + (i + 1) % 2 * 2, z), 0.09f, 3);
            }
            foreach (var (z, paint) in (ReadOnlySpan<(float, uint)>)[(-0.9f, 0xB8BCC0), (0, 0xB8402C), (0.9f, 0xC8962C)])
            {
                b.In(SurfaceKind.Satin, paint).Bar(new(-x - 1.2f, high + 0.6f, z), new(x + 1.2f, high + 0.6f, z), 0.38f, 6);
                foreach (var side in (ReadOnlySpan<float>)[-x - 0.9f, x + 0.9f])
                    b.Bar(new(side, 0, z), new(side, high + 0.9f, z), 0.38f, 6);
            }
            b.Written("Slow", -1.6f, high + 0.2f, 1.6f, high + 1.8f, 1.75f, isLit: true);
        }
    )
    {
        // Only the legs and the pipes that come down beside them are solid, from 12.7 to 14.3 m on
        // either side. The road between them stays free.
        Solids = [new(1.6f, 4, 3.4f, -13.5f), new(1.6f, 4, 3.4f, 13.5f)],
    };

    /// <summary>Tall bins of concrete in a row, with the lift's house at one end.</summary>
    public static readonly Prop GrainSilos = new(
        "grain silos",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0xB4AC9A);
            // Four bins, at -18, -8, 2 and 12. Their radius of 5.2 is more than half the step of
            // 10, so neighbours overlap slightly and no slit shows between them.
            for (var x = -18; x <= 12; x += 10)
                b.Bar(new(x, 0, 0), new(x, 30, 0), 5.2f, b.IsFar ? 8 : 14);
            b.In(SurfaceKind.Ribbed, 0x6A7C84).Box(-23, 30, -5, 17, 33.5f, 5);
            b.In(SurfaceKind.Stone, 0xA49C8C).Walls(16, 0, -5, 24, 42, 5, 9);
            b.In(SurfaceKind.LitWindow, 0xFFFFFF);
            for (var y = 6; y < 40; y += 6)
                b.Pane(19, y, 21, y + 2, 5.1f);
            b.Written("Cargo", -9, 30.2f, 3.4f, 33.3f, 5.15f, isLit: true);
        }
    )
    {
        // The box is 47 m wide around x = 0.5, so it reaches from the gallery's end at -23 to the
        // far wall of the lift's house at 24.
        Solids = [new(47, 10, 10, 0.5f)],
        Lights = [new(new(-14, 5, 8), 26, Color: 0xFFB868, Halo: 0), new(new(8, 5, 8), 26, Color: 0xFFB868, Halo: 0)],
    };
}
