/*
 * Holds two props for an abandoned town: a shop with random size, colour and sag, and a fixed
 * railway bridge that crosses above the road. The bridge is put together by Trestle, which draws
 * girders, deck and wagons and calls Bent for each support and Truss for the long span. Their
 * heights hang on the deck constant, so the supports always end at the underside of the girders.
 * Both props drop small parts when IsFar is set.
 */
namespace Slipline.Content.Maps;

/// <summary>What a mining town has left behind: its main street, and the bridge of its railway.</summary>
internal static class GhostTown
{
    private const uint Rust = 0x6E4434;
    private const uint Timber = 0x6C523E;

    /// <summary>A shop of weathered boards. Its front is higher than its roof, and its porch has sagged.</summary>
    public static readonly Prop House = new(
        "ghost town house",
        DrawDistance.Far,
        static b =>
        {
            const float deep = 9;
            const float eaves = 3.5f;
            const float foot = -2.5f;
            const float porch = 2.4f;
            // The front is at least 5.2 high, above the roof's upper edge at 4.5, so it hides the
            // roof from the street.
            var (half, front, wall) = (
                b.Between(3.4f, 4.8f),
                b.Between(5.2f, 7.4f),
                Color.Hex(b.Pick<uint>([0xA48A70, 0x8C6C54, 0x9C5C44, 0x7C9490, 0xC0A47C]))
            );
            b.In(SurfaceKind.Ribbed, wall * 0.85f).Walls(-half, foot, -deep, half, eaves, 0, 2.4f);
            b.In(SurfaceKind.Matt, Rust)
                .Mesh.Face(
                    new(-half - 0.3f, eaves + 1, 0),
                    new(half + 0.3f, eaves + 1, 0),
                    new(half + 0.3f, eaves, -deep - 0.4f),
                    new(-half - 0.3f, eaves, -deep - 0.4f)
                );
            b.In(SurfaceKind.Ribbed, wall).Walls(-half - 0.2f, foot, 0, half + 0.2f, front, 0.2f, 2.4f);
            b.Walls(-half * 0.5f, front, 0, half * 0.5f, front + 0.9f, 0.2f, 2.4f);
            b.In(SurfaceKind.Matt, wall * 1.15f).Box(-half - 0.4f, front - 0.15f, -0.1f, half + 0.4f, front + 0.1f, 0.4f);
            // One value tilts the whole porch: at 0.4 its roof's outer edge is 2.3 high on the
            // left and 3.1 on the right, while the edge at the wall stays level at 3.5.
            var sag = b.Between(-0.5f, 0.5f);
            b.In(SurfaceKind.Matt, Timber).Block(-half, foot, 0.2f, half, 0.3f, porch);
            b.In(SurfaceKind.Matt, Rust)
                .Mesh.Face(
                    new(-half - 0.2f, 2.7f - sag, porch + 0.3f),
                    new(half + 0.2f, 2.7f + sag, porch + 0.3f),
                    new(half + 0.2f, 3.5f, 0.2f),
                    new(-half - 0.2f, 3.5f, 0.2f)
                );
            // Door and windows lie 3 cm in front of the wall's face at 0.2, and the boards further
            // out at 0.27, so that the layers don't flicker.
            b.In(SurfaceKind.Matt, 0x241C1A).Pane(-0.6f, 0.3f, 0.6f, 2.5f, 0.23f);
            foreach (var x in (ReadOnlySpan<float>)[-half * 0.62f, half * 0.62f])
            {
                b.Pane(x - 0.75f, 1, x + 0.75f, 2.4f, 0.23f);
                b.Pane(x - 0.5f, 4, x + 0.5f, 5, 0.23f);
            }
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, Timber);
            // The posts follow the tilted roof: their tops are at 2.8 - sag, 2.8 and 2.8 + sag,
            // which is the roof's height above them.
            foreach (var x in (ReadOnlySpan<float>)[-half, 0, half])
                b.Bar(new(x, 0.3f, porch), new(x, 2.8f + sag * x / half, porch), 0.09f, 3);
            // Boards across a window and the door.
            b.In(SurfaceKind.Matt, wall * 1.2f);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(half * 0.62f, 1.3f), (half * 0.62f, 1.9f), (0, 1.2f)])
                b.Mesh.Face(
                    new(x - 0.95f, y - 0.1f, 0.27f),
                    new(x + 0.95f, y + 0.1f, 0.27f),
                    new(x + 0.95f, y + 0.32f, 0.27f),
                    new(x - 0.95f, y + 0.12f, 0.27f)
                );
        }
    );

    /// <summary>A rusted railway bridge over the road, for <see cref="Overhead"/>. It ends in the air, with two wagons on it.</summary>
    public static readonly Prop Trestle = new(
        "railway trestle",
        DrawDistance.Landmark,
        static b =>
        {
            const float deck = 11.5f;
            const float right = -50;
            const float left = 66;
            const float spanFrom = -10;
            const float spanTo = 32;
            b.In(SurfaceKind.Matt, Rust);
            foreach (var z in (ReadOnlySpan<float>)[-2.3f, 2.3f])
                b.Box(right, deck - 1.4f, z - 0.2f, left, deck, z + 0.2f);
            b.In(SurfaceKind.Matt, Timber).Box(right - 3, deck, -2.7f, left + 2, deck + 0.3f, 2.7f);
            // The torn rails.
            b.In(SurfaceKind.Matt, 0x5A3C30);
            // Adding z to the lower end bends the two rails by different amounts, to 8.95 and
            // 10.45.
            foreach (var z in (ReadOnlySpan<float>)[-0.75f, 0.75f])
                b.Bar(new(right, deck + 0.35f, z), new(right - 6, deck - 1.8f + z, z), 0.1f, 3);
            // No support stands between spanFrom and spanTo, which leaves 42 m open for the road;
            // the truss covers just this gap.
            foreach (var x in (ReadOnlySpan<float>)[-48, -36, -23, spanFrom, spanTo, 44, 56])
                Bent(b, x, deck - 1.4f);
            Truss(b, spanFrom, spanTo, deck, b.IsFar ? 4 : 7);
            // Each wagon is 12.4 m long, so these centres leave 1.1 m between the two and keep
            // both off the truss.
            foreach (var (x, paint) in (ReadOnlySpan<(float, uint)>)[(-41, 0x8C4A34), (-27.5f, 0x6C6A58)])
            {
                b.In(SurfaceKind.Ribbed, paint).Walls(x - 6.2f, deck + 1.2f, -1.5f, x + 6.2f, deck + 4.3f, 1.5f, 4);
                b.In(SurfaceKind.Matt, 0x4C3C34).Box(x - 6.4f, deck + 4.3f, -1.6f, x + 6.4f, deck + 4.5f, 1.6f);
                b.Block(x - 5.4f, deck + 0.3f, -1, x + 5.4f, deck + 1.2f, 1, top: false);
            }
        }
    );

    /// <summary>Four leaning timbers with their braces.</summary>
    private static void Bent(PropBuilder b, float x, float top)
    {
        const float foot = -9;
        const float spread = 4.6f;
        b.In(SurfaceKind.Matt, Timber);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Bar(new(x, foot, side * spread), new(x, top, side * 2), 0.42f, 4);
            if (b.IsFar)
                continue;
            b.Bar(new(x, foot, side * 1.4f), new(x, top, side * 0.8f), 0.36f, 4);
            // Each pass draws one brace from the other side's foot to its own top, so the two
            // passes make a cross. The shift of 0.3 puts it beside the timbers.
            b.Bar(new(x + 0.3f, 0.5f, -side * 3.4f), new(x + 0.3f, top - 0.5f, side * 2.2f), 0.16f, 3);
        }
        b.Box(x - 0.5f, top - 0.5f, -3, x + 0.5f, top, 3);
    }

    /// <summary>The lattice over the widest span, between two portals.</summary>
    private static void Truss(PropBuilder b, float from, float to, float deck, int panels)
    {
        const float high = 6.4f;
        var step = (to - from) / panels;
        b.In(SurfaceKind.Matt, 0x7C4C3A);
        foreach (var z in (ReadOnlySpan<float>)[-2.6f, 2.6f])
            for (var i = 0; i < panels; i++)
            {
                var (x, next) = (from + i * step, from + (i + 1) * step);
                // The top chord starts and ends at the deck, which makes the first and last bars
                // slant. With seven panels of 6 m it climbs from x = -10 to -4 and comes down from
                // 26 to 32.
                var (up, nextUp) = (i == 0 ? 0 : high, i == panels - 1 ? 0 : high);
                b.Bar(new(x, deck + up, z), new(next, deck + nextUp, z), 0.26f, 4);
                if (i == 0)
                    continue;
                b.Bar(new(x, deck, z), new(x, deck + high, z), 0.16f, 3);
                // Diagonals take turns: panel 1 falls to the deck at x = 2 and panel 2 rises from
                // there, so they form a zigzag. The last panel is closed by its slanting chord.
                if (i < panels - 1)
                    b.Bar(
                        i % 2 == 0 ? new(x, deck, z) : new(x, deck + high, z),
                        i % 2 == 0 ? new(next, deck + high, z) : new(next, deck, z),
                        0.14f,
                        3
                    );
            }
        for (var i = 1; i < panels; i++)
            b.Bar(new(from + i * step, deck + high, -2.6f), new(from + i * step, deck + high, 2.6f), 0.16f, 3);
    }
}
