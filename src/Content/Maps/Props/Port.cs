/*
 * Defines the harbour props as shared static objects, each with a callback that draws into a
 * builder. Solids and Lights stand beside the callback with literal coordinates, so when a shape
 * moves, its solid or light has to be moved by hand. Both cranes draw their driver's place through
 * Cab. The freighter leaves its shape to ContainerShip and takes its light positions from the same
 * class.
 */
namespace Slipline.Content.Maps;

/// <summary>Cranes, ships and cargo of a port.</summary>
internal static class Port
{
    // Amber light on the quay, cold light on the yards.
    private const uint Sodium = 0xFFA648;
    private const uint Cold = 0xA4C8FF;

    /// <summary>The two lamps of a yard crane shine on the same few metres of the road.</summary>
    private const uint DimCold = 0x5C7490;

    /// <summary>A crane that reaches out over the ships, to its +z.</summary>
    public static readonly Prop Crane = new(
        "quay crane",
        DrawDistance.Landmark,
        static b =>
        {
            // The red is listed twice, so an even pick gives it two chances in three.
            var paint = Color.Hex(b.Pick<uint>([0xC8482A, 0x2A66A0, 0xC8482A]));
            b.In(SurfaceKind.Satin, paint);
            foreach (var x in (ReadOnlySpan<float>)[-9, 9])
            {
                foreach (var z in (ReadOnlySpan<float>)[-9, 9])
                {
                    // The legs lean inwards, from x = 9 on the ground to 6.75 at 34 m. The factors
                    // of x further down put braces and struts near that slope, so they depend on
                    // the 0.75 here.
                    b.Leg(new(x, 0, z), new(x * 0.75f, 34, z), 0.9f, 0.7f);
                    if (!b.IsFar)
                        b.Block(x - 1.6f, 0, z - 1.2f, x + 1.6f, 1.3f, z + 1.2f);
                }
                b.Box(x * 0.85f - 0.6f, 15, -9, x * 0.85f + 0.6f, 16.4f, 9);
                b.Bar(new(x * 0.75f, 32, -9), new(x * 0.85f, 16, 9), 0.35f, 4);
                b.Box(x * 0.3f - 0.5f, 33, -26, x * 0.3f + 0.5f, 35, 48);
                b.Bar(new(x * 0.3f, 52, 4), new(x * 0.3f, 35, 44), 0.22f, 3);
                b.Bar(new(x * 0.3f, 52, 4), new(x * 0.3f, 35, -22), 0.22f, 3);
                b.Leg(new(x * 0.75f, 34, 7), new(x * 0.3f, 52, 4), 0.6f, 0.4f);
            }
            b.Box(-8, 32.6f, -9, 8, 34, -7.6f);
            b.Box(-8, 32.6f, 7.6f, 8, 34, 9);
            b.In(SurfaceKind.Matt, 0xE8E4DA).Box(-3.4f, 35, -24, 3.4f, 39, -14);
            b.In(SurfaceKind.Matt, 0x3A3E44).Box(-3.2f, 32.4f, 17, 3.2f, 33, 22);
            // The cab hangs from the trolley: 29.6 + 2.8 = 32.4, the underside of the box drawn
            // just before.
            Cab(b, new(0, 29.6f, 19.5f), 1.6f, 2.8f);
            b.In(SurfaceKind.RedLight, 0xFF3A2A).Box(-0.3f, 52, 3.7f, 0.3f, 52.7f, 4.3f);
            b.In(SurfaceKind.Lamp, 0xFFF4DC);
            // Six lamps start at z = -20 to 40, each 1.4 m long. Lights holds one light for every
            // second lamp, at its middle: the lamp from 16 to 17.4 gives z = 16.7. Change the step
            // and Lights together.
            for (var z = -20; z < 48; z += 12)
                b.Bar(new(0, 32.8f, z), new(0, 32.8f, z + 1.4f), 0.5f, 3);
            // Strips of light draw its outline at night.
            b.In(SurfaceKind.Neon, 0xFFD890);
            foreach (var x in (ReadOnlySpan<float>)[-3.3f, 3.3f])
                b.Bar(new(x, 34, -26), new(x, 34, 48), 0.16f, 3);
            // These strips follow the lean of the legs: at 6 m a leg has come in to about 0.96 of
            // x, at 32 m to about 0.77.
            foreach (var x in (ReadOnlySpan<float>)[-9, 9])
                b.Bar(new(x * 0.95f, 6, -9.9f), new(x * 0.77f, 32, -9.9f), 0.16f, 3);
        }
    )
    {
        // One box per foot, 3.2 by 2.4 m like the blocks drawn there, so the ground between the
        // legs stays open.
        Solids = [new(3.2f, 4, 2.4f, -9, -9), new(3.2f, 4, 2.4f, 9, -9), new(3.2f, 4, 2.4f, -9, 9), new(3.2f, 4, 2.4f, 9, 9)],
        Lights =
        [
            new(new(0, 32.6f, -7.3f), 40, Color: Sodium, Halo: 5),
            new(new(0, 32.6f, 16.7f), 26, Color: Sodium, Halo: 4),
            new(new(0, 32.6f, 40.7f), 34, Color: Sodium, Halo: 5),
        ],
    };

    /// <summary>A crane on wheels that stands astride the road, which runs along z, with a container on its ropes.</summary>
    public static readonly Prop Gantry = new(
        "yard crane",
        DrawDistance.Landmark,
        static b =>
        {
            // Half the distance between the two wheel beams. They are 1.2 m wide, which leaves
            // 28.8 m free for the road.
            const float x = 15;
            const float high = 19;
            foreach (var side in (ReadOnlySpan<float>)[-x, x])
            {
                b.In(SurfaceKind.Satin, 0xD8A020).Box(side - 0.6f, 1.2f, -6, side + 0.6f, 2.6f, 6);
                foreach (var z in (ReadOnlySpan<float>)[-4, 4])
                {
                    b.In(SurfaceKind.Satin, 0xD8A020).Leg(new(side, 2.6f, z), new(side, high, z), 0.55f, 0.7f);
                    // The top is left out because the beam lies on it at 1.2 m and hides it.
                    b.In(SurfaceKind.Matt, 0x18191B).Block(side - 0.5f, 0, z * 1.2f - 1, side + 0.5f, 1.2f, z * 1.2f + 1, top: false);
                }
            }
            foreach (var z in (ReadOnlySpan<float>)[-4, 4])
                b.In(SurfaceKind.Satin, 0xD8A020).Box(-x - 1, high, z - 0.7f, x + 1, high + 2, z + 0.7f);
            // The girder's face is at z = 4.7, so the writing stands 10 cm in front of it.
            b.Written("Line", -4, high, 4, high + 2, 4.8f, isLit: true);
            // The trolley's position along the girders and the height of the container's
            // underside. Trolley, cab, ropes and container are all placed from these two values,
            // so the load stays under its trolley wherever they fall.
            var (at, low) = (b.Between(-5, 5), b.Between(8, 11));
            b.In(SurfaceKind.Matt, 0xC8C4BA).Box(at - 3.5f, high + 2, -4.5f, at + 3.5f, high + 4, 4.5f);
            b.Box(at + 2.8f, high, -0.5f, at + 3.4f, high + 2, 0.5f);
            Cab(b, new(at + 4, high - 2.4f, 0), 1.2f, 2.4f);
            b.In(SurfaceKind.Lamp, 0xFFF4DC);
            foreach (var lamp in (ReadOnlySpan<float>)[-10, 10])
                b.Box(lamp - 0.6f, high - 0.3f, 3.5f, lamp + 0.6f, high, 4.5f);
            b.In(SurfaceKind.Matt, 0x8A5A3C)
                .Box(at - Containers.Length / 2, low - 0.1f, -Containers.Width / 2, at + Containers.Length / 2, low, Containers.Width / 2);
            foreach (var end in (ReadOnlySpan<float>)[-1, 1])
                b.Bar(new(at + end * 5, low + Containers.Height, 0), new(at + end * 2, high + 2, 0), 0.07f, 3);
            Containers.Stack(
                b,
                new(at - Containers.Length / 2, low, -Containers.Width / 2),
                1,
                (int)b.Between(0, ContainerPainter.Rows),
                [0, 0, 0, 0]
            );
        }
    )
    {
        // Only the two wheel beams are solid, 1.2 by 12 m each. The lights below repeat the lamp
        // boxes' place, x = -10 and 10, z = 4 and height 19 - 0.3 = 18.7, because the callback's
        // constants can't be used here.
        Solids = [new(1.2f, 3, 12, -15), new(1.2f, 3, 12, 15)],
        Lights = [new(new(-10, 18.7f, 4), 30, Color: DimCold, Halo: 4), new(new(10, 18.7f, 4), 30, Color: DimCold, Halo: 4)],
    };

    /// <summary>A ship with containers on deck; its bow points to +z, its water line is at height 0.</summary>
    public static readonly Prop Freighter = new("freighter", DrawDistance.Landmark, ContainerShip.Build)
    {
        Lights = [.. ContainerShip.Lamps.Select(static lamp => new LampPost(lamp, 30, Color: Sodium, Halo: 3))],
    };

    /// <summary>A tall mast with a ring of lights.</summary>
    public static readonly Prop Floodlight = new(
        "floodlight",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Satin, 0x8A8F94).Bar(new(0, 0, 0), new(0, 22, 0), 0.3f, b.IsFar ? 4 : 7, 0.16f);
            b.Box(-1.5f, 21.6f, -1.5f, 1.5f, 21.9f, 1.5f);
            b.In(SurfaceKind.Lamp, 0xFFF4DC);
            // The lamp widens upwards from 0.9 to 1.4 m and so stays under the platform, which
            // reaches 1.5 m. Its light sits at 21.35, halfway between 21.1 and 21.6.
            b.Bar(new(0, 21.1f, 0), new(0, 21.6f, 0), 0.9f, 6, 1.4f);
            b.In(SurfaceKind.Matt, 0xE0B23A).Block(-0.8f, 0, -0.8f, 0.8f, 1, 0.8f);
        }
    )
    {
        Solids = [new(1.6f, 2, 1.6f)],
        Lights = [new(new(0, 21.35f, 0), 44, Color: Cold, Halo: 7)],
    };

    /// <summary>Crates and drums on a quay.</summary>
    public static readonly Prop Cargo = new(
        "cargo",
        DrawDistance.Midway,
        static b =>
        {
            var (wood, paint) = (Color.Hex(0xA88454), b.Pick<uint>([0x24548A, 0xA8402A, 0x2F6E52]));
            b.In(SurfaceKind.Ribbed, wood).Block(-2.4f, 0, -1, -0.5f, 1.5f, 1);
            b.In(SurfaceKind.Ribbed, wood * 0.85f).Block(-2.2f, 1.5f, -0.7f, -0.9f, 2.5f, 0.6f);
            for (var i = 0; i < 4; i++)
            {
                // The remainder puts the drums at z = -0.5 and 0.5 in turn. Neighbours are then
                // about 1.19 m apart, more than their 0.84 m width, though x grows by only 0.65.
                var foot = new Vector3(0.1f + i * 0.65f, 0, i % 2 - 0.5f);
                if (b.IsFar)
                    b.In(SurfaceKind.Satin, paint).Bar(foot, foot + Vector3.UnitY * 1.1f, 0.42f, 4);
                else
                    b.In(SurfaceKind.Satin, paint).Drum(foot, foot + Vector3.UnitY * 1.1f, 0.42f, 8);
            }
        }
    )
    {
        // Spans the lower crate and the drums, and ends at the lower crate's top; the upper crate
        // rises above it.
        Solids = [new(4.8f, 1.5f, 2)],
    };

    /// <summary>A crane driver's cab: two windows in a painted frame on each of its four sides.</summary>
    private static void Cab(PropBuilder b, Vector3 foot, float half, float height)
    {
        const float frame = 0.22f;
        const float post = 0.07f;
        // Place is the transform for all shapes that follow, so it is kept here and put back at
        // the end. Otherwise the rest of the crane would be drawn relative to the cab.
        var place = b.Place;
        b.Place = Matrix4x4.CreateTranslation(foot) * place;
        b.In(SurfaceKind.Matt, 0xC8C4BA).Box(-half, 0, -half, half, height, half);
        b.In(SurfaceKind.LitWindow, 0xFFFFFF);
        for (var side = 0; side < 4; side++)
        {
            // The leftmost matrix acts first: the windows turn about the cab's own axis, then move
            // to its foot, then follow the crane. Turning after the move would swing them around
            // the crane's origin.
            b.Place = Matrix4x4.CreateRotationY(side * MathF.PI / 2) * Matrix4x4.CreateTranslation(foot) * place;
            b.Pane(-half + frame, height * 0.45f, -post, height - frame, half + 0.03f);
            b.Pane(post, height * 0.45f, half - frame, height - frame, half + 0.03f);
        }
        // Only the transform is restored. The lit window surface stays selected, so a caller must
        // call In before it draws on.
        b.Place = place;
    }
}
