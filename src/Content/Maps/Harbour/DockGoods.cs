/*
 * Builds the loose goods of the quays as static props, each from a function that adds shapes to
 * the builder b. The builder keeps the surface and colour of the last call to In, so the order of
 * calls decides how a shape looks. When b.IsFar is set, a function draws fewer shapes that fill
 * about the same space. Solids are written by hand next to the drawing, so a change of size has to
 * be made in both.
 */
namespace Slipline.Content.Maps;

/// <summary>Loose goods on the quays, stacked along x.</summary>
internal static class DockGoods
{
    private const uint Wood = 0xB08C5C;

    /// <summary>Large pipes in a pyramid between two stakes.</summary>
    public static readonly Prop Pipes = new(
        "pipes",
        DrawDistance.Midway,
        static b =>
        {
            const float radius = 0.62f;
            const float half = 6;
            var (paint, mouth) = (Color.Hex(b.Pick<uint>([0x4C7C94, 0xB86838, 0x70787C, 0x3C7458])), Color.Hex(0x1C2024));
            for (var row = 0; row < 3; row++)
            {
                // Each row has one pipe fewer and lies in the gaps of the row below. Touching
                // circles stacked that way rise by the square root of 3, about 1.73, times their
                // radius. The rows get 4, 3 and 2 pipes, with middles at 0.62, 1.69 and 2.77 and
                // half widths of 2.48, 1.86 and 1.24.
                var (middle, halfRow) = (radius * (1 + 1.73f * row), (4 - row) * radius);
                b.In(SurfaceKind.Matt, paint);
                if (b.IsFar)
                {
                    b.Block(-half, middle - radius, -halfRow, half, middle + radius, halfRow);
                    continue;
                }
                // Starts one radius inside the row's edge and steps by a diameter: -1.86, -0.62,
                // 0.62 and 1.86 for the lowest row. The next value, 3.1, is a full radius past the
                // limit of 2.48, so rounding cannot add or drop a pipe.
                for (var z = radius - halfRow; z < halfRow; z += 2 * radius)
                    b.In(SurfaceKind.Matt, paint).Drum(new(-half, middle, z), new(half, middle, z), radius, 7, mouth);
            }
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0xD8A028);
            // The stakes' inner faces are at 2.5, just clear of the lowest row, which ends at
            // 2.48. A larger radius needs them further out.
            foreach (var x in (ReadOnlySpan<float>)[-4, 4])
            foreach (var z in (ReadOnlySpan<float>)[-2.6f, 2.6f])
                b.Block(x - 0.1f, 0, z - 0.1f, x + 0.1f, 2.2f, z + 0.1f);
        }
    )
    {
        Solids = [new(12, 3, 5)],
    };

    /// <summary>Wooden drums with cable, on their rims.</summary>
    public static readonly Prop CableDrums = new(
        "cable drums",
        DrawDistance.Midway,
        static b =>
        {
            for (var i = 0; i < 3; i++)
            {
                // Drawn before the test for IsFar, like the colour, so both views take the same
                // picks in the same order. The drums stand 2.9 apart, which leaves 0.1 between two
                // of the largest radius, 1.4. The radius is also the height of the axis, which
                // puts the rim on the ground.
                var (radius, x) = (b.Between(1, 1.4f), (i - 1) * 2.9f);
                var cable = b.Pick<uint>([0x20242A, 0xC84830, 0x2C68A0]);
                if (b.IsFar)
                {
                    b.In(SurfaceKind.Matt, cable).Drum(new(x, radius, -0.7f), new(x, radius, 0.7f), radius, 6, Color.Hex(Wood));
                    continue;
                }
                b.In(SurfaceKind.Matt, cable).Bar(new(x, radius, -0.6f), new(x, radius, 0.6f), radius * 0.75f, 7);
                // The two discs fill -0.7 to -0.6 and 0.6 to 0.7, right against the ends of the
                // cable.
                foreach (var z in (ReadOnlySpan<float>)[-0.7f, 0.6f])
                    b.In(SurfaceKind.Matt, Wood).Drum(new(x, radius, z), new(x, radius, z + 0.1f), radius, 9);
            }
        }
    )
    {
        // The length fits the widest case: 5.8 between the outer axes plus a radius of 1.4 at each
        // end.
        Solids = [new(8.6f, 2.4f, 1.5f)],
    };

    /// <summary>Stacks of old tyres, painted red and white in turn, as a soft wall.</summary>
    public static readonly Prop TyreWall = new(
        "tyre wall",
        DrawDistance.Midway,
        static b =>
        {
            const int stacks = 8;
            const int tyres = 3;
            const int sides = 5;
            const float radius = 0.5f;
            const float tread = 0.4f;
            for (var i = 0; i < stacks; i++)
            {
                var foot = new Vector3((i - (stacks - 1) / 2f) * 2 * radius, 0, 0);
                // Whole division by 2 keeps the colour for two stacks: 0 and 1 are red, 2 and 3
                // white, 4 and 5 red again.
                b.In(SurfaceKind.Matt, i / 2 % 2 == 0 ? 0xC03428u : 0xD8D4CC);
                if (b.IsFar)
                {
                    // One block stands for a pair of stacks, from the left edge of the even one to
                    // the right edge of the next. This works only while both stacks of a pair
                    // share a colour.
                    if (i % 2 == 0)
                        b.Block(foot.X - radius, 0, -radius, foot.X + 3 * radius, tyres * tread, radius, top: false);
                    continue;
                }
                // Moves foot up by one tread for each tyre, and the narrower top of each makes the
                // groove between them.
                for (var tyre = 0; tyre < tyres; tyre++, foot.Y += tread)
                    b.Bar(foot, foot + Vector3.UnitY * tread, radius, sides, radius * 0.82f);
                // The dark hollow of the top tyre. It needs the loop before it, which has left
                // foot at the top of the stack, at 3 * 0.4 = 1.2.
                b.In(SurfaceKind.Matt, 0x2A2C30).Bar(foot, foot - Vector3.UnitY * 0.1f, radius * 0.82f, sides, 0);
            }
        }
    )
    {
        Solids = [new(8, 1.2f, 1)],
    };

    /// <summary>White tanks in steel cages on pallets, some on top of others.</summary>
    public static readonly Prop Tanks = new(
        "caged tanks",
        DrawDistance.Midway,
        static b =>
        {
            const float size = 1.1f;
            const float pallet = 0.16f;
            const float every = 1.25f;
            const int row = 5;
            var pallets = b.Pick<uint>([0x2C62A8, 0xC86828, 0x3A7C58]);
            for (var i = 0; i < row; i++)
            {
                // Gives the left edge of a tank, not its middle: -3.125 for the first and 1.875
                // for the last.
                var (x, levels) = ((i - row / 2f) * every, b.Chance() < 0.45f ? 2 : 1);
                for (var level = 0; level < levels; level++)
                {
                    var foot = level * (size + pallet);
                    if (!b.IsFar)
                        b.In(SurfaceKind.Matt, pallets).Block(x, foot, -0.6f, x + 1.15f, foot + pallet, 0.6f, top: false);
                    // From afar the pallet is not drawn, so the tank reaches down to foot and
                    // closes the gap.
                    b.In(SurfaceKind.Ribbed, 0xE0E4E4)
                        .Block(x, foot + (b.IsFar ? 0 : pallet), -0.55f, x + size, foot + pallet + size, 0.55f);
                }
            }
        }
    )
    {
        Solids = [new(6.3f, 2.4f, 1.2f)],
    };
}
