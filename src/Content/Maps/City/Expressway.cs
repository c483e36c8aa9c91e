/*
 * Builds the props that line and span the city's road, each with a function that draws into a
 * PropBuilder. In what spans the road, x is 0 on its line, y goes up and signs show towards +z. A
 * call to In sets the surface for the shapes after it, so the order of calls matters. Fixed props
 * are shared static fields, while Mast and Gantry make a new one on each call. LaneSignals and
 * Gantry both start from Truss, which leaves the surface on steel, and some props drop details
 * when IsFar is set.
 */
namespace Slipline.Content.Maps;

/// <summary>The furniture of the city's road: masts beside it, and what spans it.</summary>
internal static class Expressway
{
    public const uint WhiteLight = 0x8E9CB4;
    public const uint Sodium = 0xBC9060;

    private const uint Steel = 0x8C929A;
    private const uint Dark = 0x2C2E34;
    private const uint Concrete = 0xB4B0A8;

    /// <summary>From the road's line to the posts of what spans it.</summary>
    private const float Post = 9.1f;

    private static readonly float[] Lanes = [-5.4f, -1.8f, 1.8f, 5.4f];

    /// <summary>A reflector on the barrier, facing the traffic.</summary>
    public static readonly Prop Reflector = new(
        "reflector",
        DrawDistance.Near,
        static b => b.In(SurfaceKind.Neon, 0xFFA030).Block(-0.07f, 0.9f, -0.04f, 0.07f, 1.02f, 0.04f, top: false)
    );

    /// <summary>A small distance plate on the barrier, facing the traffic.</summary>
    public static readonly Prop Plate = new(
        "distance plate",
        DrawDistance.Near,
        static b =>
        {
            b.In(SurfaceKind.Neon, 0x246648).Pane(-0.3f, 0.95f, 0.3f, 1.4f, 0);
            // Lies 0.02 in front of the green pane, as two panes in one plane would flicker.
            b.In(SurfaceKind.Neon, 0xD8DCD8).Pane(-0.22f, 1.1f, 0.22f, 1.25f, 0.02f);
        }
    );

    /// <summary>The gap between two pieces of the barrier.</summary>
    public static readonly Prop Joint = new(
        "barrier joint",
        DrawDistance.Near,
        static b =>
        {
            // From afar the joint has no faces at all. Near, the strip leans back like the
            // barrier: set at face + 0.16 with +z to the road, it runs from face - 0.06 at the
            // foot to face + 0.14 at the top.
            if (!b.IsFar)
                b.In(SurfaceKind.Matt, 0x4C4A48)
                    .Mesh.Face(new(-0.03f, 0.02f, 0.22f), new(0.03f, 0.02f, 0.22f), new(0.03f, 0.9f, 0.02f), new(-0.03f, 0.9f, 0.02f));
        }
    );

    /// <summary>A concrete barrier with an enamelled stripe under a pale coping.</summary>
    public static Scenery[] Barrier(Side side, uint stripe, uint wall)
    {
        const float face = RoadCollision.WallBeside;
        // Strips go from the road outwards: wall up to 0.56, stripe to 0.74, coping to 0.92, then
        // the back down to -0.5. Each starts at the height where the last one ended, so a change
        // to one must be carried to its neighbour. The coping starts 0.04 nearer the road than the
        // stripe's top and so overhangs it.
        return
        [
            new ExtrudedProfile(
                side,
                new(side == Side.Right ? 0 : face - 0.06f, 0.01f, face, 0.02f, SurfaceKind.Matt, 0x6C6A68, IsOnlyNear: true),
                new(face, 0, face + 0.17f, 0.56f, SurfaceKind.Plaster, wall),
                new(face + 0.17f, 0.56f, face + 0.19f, 0.74f, SurfaceKind.Matt, stripe),
                new(face + 0.15f, 0.74f, face + 0.15f, 0.92f, SurfaceKind.Matt, 0xDCD8CC),
                new(face + 0.15f, 0.92f, face + 0.46f, 0.92f, SurfaceKind.Matt, 0xE4E0D4, IsOnlyNear: true),
                new(face + 0.46f, 0.92f, face + 0.6f, -0.5f, SurfaceKind.Plaster, 0xB4B0A8)
            )
            {
                Step = 3,
            },
            new Row(side, face + 0.16f, 7, Joint) { LiftFromRoad = 0 },
        ];
    }

    public static readonly Prop LaneSignals = new(
        "lane signals",
        DrawDistance.Far,
        static b =>
        {
            Truss(b);
            foreach (var x in Lanes)
            {
                b.In(SurfaceKind.Matt, Dark).Box(x - 0.75f, 6.2f, 0.1f, x + 0.75f, 7.7f, 0.4f);
                // At size 0.5 the arrow reaches from 6.45 to 7.45, inside the box's 6.2 to 7.7,
                // and lies 0.05 in front of it.
                GreenArrow(b, new(x, 6.95f, 0.45f), 0.5f);
            }
        }
    );

    /// <summary>A street that crosses the sunken road.</summary>
    public static readonly Prop StreetBridge = new(
        "street bridge",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Plaster, Concrete).Box(-22, 7.4f, -7, 22, 9.6f, 7);
            b.In(SurfaceKind.Matt, 0x2E6C68).Box(-Post, 6.6f, 6.9f, Post, 7.9f, 7.2f);
            b.In(SurfaceKind.Neon, 0xFFD8A0).Pane(-Post, 6.45f, Post, 6.6f, 7.1f);
            b.Poster(PosterKind.Advert, b.AnyPoster(), new(b.Between(-4, 4), 9.3f, 7.3f), Vector3.UnitZ, 6);
        }
    );

    /// <summary>The curved ramp of an interchange, crossing at a slant on round piers.</summary>
    public static readonly Prop Flyover = new(
        "flyover",
        DrawDistance.Far,
        static b =>
        {
            const int pieces = 7;
            // Rolled once for the whole ramp, or neighbouring pieces would not meet.
            var (slant, height) = (b.Between(-0.6f, 0.6f), b.Between(10, 14));
            // Height falls and the line bends with the square of i: at i = 7 or -7 the deck is
            // 12.74 lower than in the middle and, besides the slant, 73.5 further along z.
            Vector3 At(float i, float z, float up) => new(i * 24, height + up - i * i * 0.26f, i * 24 * slant + i * i * 1.5f + z);
            for (var i = -pieces; i < pieces; i++)
            {
                b.In(SurfaceKind.Matt, Concrete).Mesh.Face(At(i, 5, -0.6f), At(i + 1, 5, -0.6f), At(i + 1, 5, 1), At(i, 5, 1));
                b.Mesh.Face(At(i + 1, -5, -0.6f), At(i, -5, -0.6f), At(i, -5, 1), At(i + 1, -5, 1));
                b.In(SurfaceKind.Matt, 0x94908A).Mesh.Face(At(i, 2.5f, -2), At(i + 1, 2.5f, -2), At(i + 1, 5, -0.6f), At(i, 5, -0.6f));
                b.Mesh.Face(At(i, -5, -0.6f), At(i + 1, -5, -0.6f), At(i + 1, 2.5f, -2), At(i, 2.5f, -2));
                b.In(SurfaceKind.Neon, 0xFFC070)
                    .Mesh.Face(At(i, 5.1f, 0.2f), At(i + 1, 5.1f, 0.2f), At(i + 1, 5.1f, 0.42f), At(i, 5.1f, 0.42f));
                // The 0.55 keeps piers off the road: the nearest stand at x = -10.8 and 13.2,
                // where a whole i would put one at 0.
                b.In(SurfaceKind.Matt, Concrete).Bar(At(i + 0.55f, 0, -22), At(i + 0.55f, 0, -1), 1.1f, 6);
            }
        }
    );

    /// <summary>Paper lanterns on a rope across the road.</summary>
    public static readonly Prop Lanterns = new(
        "paper lanterns",
        DrawDistance.Far,
        static b =>
        {
            const int count = 10;
            // The rope sags as a parabola: 8.6 at both posts, where i is 0 or 10, and 8.6 - 1.5 =
            // 7.1 in the middle.
            static Vector3 At(int i) => new((2f * i / count - 1) * (Post + 0.4f), 8.6f - 6f * i * (count - i) / (count * count), 0);
            foreach (var x in (ReadOnlySpan<float>)[-Post - 0.4f, Post + 0.4f])
                b.In(SurfaceKind.Matt, 0x4C2C2C).Bar(new(x, -1, 0), new(x, 8.8f, 0), 0.12f, 4);
            for (var i = 1; i < count; i++)
            {
                var (top, radius) = (At(i) - Vector3.UnitY * 0.2f, i % 2 == 0 ? 0.42f : 0.32f);
                // Two tapered bars meet at the middle, where the lantern is widest. The lowest
                // ones, at i = 4 and 6, hang down to 6.12: 7.16 for the rope, less 0.2 and twice
                // 0.42.
                var (middle, foot) = (top - Vector3.UnitY * radius, top - Vector3.UnitY * (2 * radius));
                b.In(SurfaceKind.Neon, i % 3 == 0 ? 0xFFB040u : 0xF04838).Bar(middle, top, radius, 6, radius * 0.45f);
                b.Bar(foot, middle, radius * 0.45f, 6, radius);
            }
            // The rope comes last, since anything added after this is missing from the far
            // version.
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0x2C2428);
            for (var i = 0; i < count; i++)
                b.Bar(At(i), At(i + 1), 0.025f, 3);
        }
    );

    /// <summary>A tall mast whose arm reaches over the road.</summary>
    public static Prop Mast(uint light) =>
        new(
            "mast",
            DrawDistance.Far,
            b =>
            {
                b.In(SurfaceKind.Matt, Steel).Bar(new(0, -0.4f, 0), new(0, 9.4f, 0), 0.14f, b.IsFar ? 3 : 5, 0.09f);
                b.Bar(new(0, 9.3f, 0), new(0, 10.6f, 3.2f), 0.07f, 3);
                b.In(SurfaceKind.Neon, Color.Lerp(Color.Hex(light), Color.White, 0.65f))
                    .Bar(new(0, 10.5f, 2.9f), new(0, 10.6f, 4.1f), 0.13f, 3);
            }
        )
        {
            // The light sits at the middle of the lamp drawn above, so the two must move together.
            Lights = [new(new(0, 10.55f, 3.5f), 21, Color: light)],
        };

    /// <summary>Two boards over the road, by their places among the poster sheet's directions.</summary>
    public static Prop Gantry(int ahead, int exit) =>
        new(
            "sign gantry",
            DrawDistance.Far,
            b =>
            {
                Truss(b);
                foreach (var (x, sign) in (ReadOnlySpan<(float, int)>)[(3.6f, ahead), (-3.6f, exit)])
                {
                    // The boards reach from 0.3 to 6.9 on each side, which leaves a gap of 0.6
                    // between them and stays inside the posts at 9.1.
                    b.In(SurfaceKind.Matt, Dark).Box(x - 3.3f, 5.95f, 0.1f, x + 3.3f, 9.25f, 0.3f);
                    b.Poster(PosterKind.Direction, sign, new(x, 7.6f, 0.45f), Vector3.UnitZ, 6.5f);
                }
            }
        );

    /// <summary>A large advert on one leg, for <see cref="Facing.Traffic"/>; it shows on both faces.</summary>
    public static readonly Prop Billboard = new(
        "billboard",
        DrawDistance.Far,
        static b =>
        {
            // Picked once before the loop, so that both faces show the same advert.
            var poster = b.AnyPoster();
            b.In(SurfaceKind.Matt, Steel).Bar(new(0, -18, 0), new(0, 9, 0), 0.5f, 5);
            b.In(SurfaceKind.Matt, Dark).Box(-6.3f, 8.7f, -0.3f, 6.3f, 15.3f, 0.3f);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                b.Poster(PosterKind.Advert, poster, new(0, 12, side * 0.5f), Vector3.UnitZ * side, 12);
        }
    );

    /// <summary>A pole with a long flag in the home team's colours.</summary>
    public static readonly Prop Banner = new(
        "banner",
        DrawDistance.Midway,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0xE0E0E4).Bar(new(0, -1, 0), new(0, 9, 0), 0.07f, 3);
            // Cloth and stripe are picked as a pair, so that they match. The four panes below can
            // share one plane because they only touch, at 5.6, 5.1 and 4.6.
            var (cloth, stripe) = b.Pick<(uint, uint)>([(0x2C58D0, 0xF0F0F4), (0xF0F0F4, 0x2C58D0), (0xE84898, 0xF8D8E8)]);
            b.In(SurfaceKind.Cloth, cloth).Pane(0.1f, 5.6f, 1.3f, 8.8f, 0);
            b.Pane(0.1f, 4.6f, 1.3f, 5.1f, 0);
            b.In(SurfaceKind.Cloth, stripe).Pane(0.1f, 5.1f, 1.3f, 5.6f, 0);
            b.Pane(0.1f, 4, 1.3f, 4.6f, 0);
        }
    );

    /// <summary>An open lane's signal, facing +z.</summary>
    public static void GreenArrow(PropBuilder b, Vector3 at, float size)
    {
        // The arrow points down, with its tip one size below the given place and its shaft one
        // size above. Both shapes go anticlockwise as seen from +z, and a new one should too.
        var mesh = b.In(SurfaceKind.Neon, 0x40FF90).Mesh;
        uint Corner(float x, float y) => mesh.Point(at + new Vector3(x, y, 0) * size, Vector3.UnitZ);
        mesh.Quad(Corner(-0.25f, 0), Corner(0.25f, 0), Corner(0.25f, 1), Corner(-0.25f, 1));
        mesh.Triangle(Corner(0, -1), Corner(0.85f, 0), Corner(-0.85f, 0));
    }

    private static void Truss(PropBuilder b)
    {
        b.In(SurfaceKind.Matt, Steel);
        foreach (var x in (ReadOnlySpan<float>)[-Post, Post])
            b.Leg(new(x, -2, 0), new(x, 8.2f, 0), 0.26f, 0.2f);
        b.Bar(new(-Post, 6.7f, 0), new(Post, 6.7f, 0), 0.12f);
        b.Bar(new(-Post, 8, 0), new(Post, 8, 0), 0.12f);
        if (b.IsFar)
            return;
        // 14 pieces of 1.3 make 18.2, just the width between the posts at -9.1 and 9.1, so a new
        // Post needs new numbers here. Even pieces rise to the upper bar and odd ones fall back.
        for (var i = 0; i < 14; i++)
            b.Bar(new(-Post + i * 1.3f, i % 2 == 0 ? 6.7f : 8, 0), new(-Post + (i + 1) * 1.3f, i % 2 == 0 ? 8 : 6.7f, 0), 0.06f, 3);
    }
}
