/*
 * Defines the canyon's plants and a lone house as static props. Low shrubs come from Trees.Low,
 * while the others are built by delegates that take their random sizes from the PropBuilder and
 * leave out detail when IsFar is set. Saguaro and PricklyPear are shared shapes that draw around a
 * given foot, so the garden can combine several of them in one prop. Random numbers that the far
 * version needs are drawn before any that only the near version uses, which keeps their order the
 * same in both.
 */
namespace Slipline.Content.Maps;

/// <summary>The canyon's plants.</summary>
internal static class DesertPlants
{
    public static readonly Prop Sagebrush = Trees.Low("sagebrush", DrawDistance.Midway, Plant.Bush, 0x8C9870, 0xA8A068, 1.6f, 3.4f, 0.5f);
    public static readonly Prop DryGrass = Trees.Low("dry grass", DrawDistance.Near, Plant.Grass, 0xD0B068, 0xE0C888, 1.4f, 2.4f, 0.45f);
    public static readonly Prop Juniper = Trees.Low("juniper", DrawDistance.Midway, Plant.Bush, 0x4C6C44, 0x6C7C48, 4, 6.5f, 0.8f);

    /// <summary>A lonely house whose lamp is seen from far across the flats at night.</summary>
    public static readonly Prop Homestead = new(
        "homestead",
        DrawDistance.Landmark,
        static b =>
        {
            // The walls go 2 m into the ground, so that no gap shows beneath them on uneven land.
            b.In(SurfaceKind.Matt, 0xB89878).Block(-5, -2, -4, 5, 3.2f, 4);
            b.Gable(-5, 5, -4, 4, 3.2f, 5.4f, 0.5f, Color.Hex(0x6C4C40), Color.Hex(0xB89878));
            // The windows lie 5 cm in front of the wall at z = 4; in the same plane the two would
            // flicker.
            b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-3.6f, 0.8f, 3.6f, 2.4f, 4.05f);
            b.In(SurfaceKind.Matt, 0x54483C).Bar(new(8, -1, 3), new(8, 7, 3), 0.14f, 3);
            b.In(SurfaceKind.Lamp, 0xB8B4AC).Box(7.3f, 6.6f, 2.3f, 8.7f, 7.6f, 3.7f);
        }
    );

    /// <summary>A column cactus with up to three raised arms.</summary>
    public static readonly Prop Cactus = new(
        "cactus",
        DrawDistance.Midway,
        static b => Saguaro(b, Vector3.Zero, b.Between(4.5f, 8.5f), (int)b.Between(1, 4))
    );

    /// <summary>Cacti of several kinds that grow together, with a rock among them.</summary>
    public static readonly Prop CactusGarden = new(
        "cactus garden",
        DrawDistance.Midway,
        static b =>
        {
            Saguaro(b, Vector3.Zero, b.Between(5, 8), 2);
            Saguaro(b, new(3.4f, 0, 1.5f), b.Between(2.2f, 3.6f), 0);
            PricklyPear(b, new(-2.4f, 0, 1.8f), b.Between(0.9f, 1.2f));
            PricklyPear(b, new(1.2f, 0, 3.2f), b.Between(0.7f, 1));
            if (b.IsFar)
                return;
            foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-0.9f, 3.1f), (-1.6f, 3.7f), (4.6f, 2.6f)])
            {
                // The centre is lower than the half height, so the ball sits in the ground: at
                // size 0.5 it reaches from -0.15 to 0.95.
                var size = b.Between(0.4f, 0.6f);
                b.In(SurfaceKind.Leaves, Color.White)
                    .Lump(new(x, size * 0.8f, z), new(size, size * 1.1f, size), 6, Color.Hex(0x54643C), Color.Hex(0xC0A860));
            }
            b.Crossed(Plant.Grass, new(2.4f, -0.1f, 2.4f), 2, 0.9f, 2, Color.Hex(0xD8BC78));
        }
    );

    /// <summary>A tree of the desert with a tuft of dagger leaves at the end of every branch.</summary>
    public static readonly Prop Joshua = new(
        "joshua tree",
        DrawDistance.Midway,
        static b =>
        {
            var (height, leaves) = (b.Between(3.4f, 5.4f), Color.Lerp(Color.Hex(0x8C9C54), Color.Hex(0xA8A45C), b.Chance()));
            var fork = new Vector3(b.Between(-0.3f, 0.3f), height * 0.45f, 0);
            Branch(new(0, -0.3f, 0), fork, 0.26f);
            var (count, turn) = (4, b.Chance() * MathF.Tau);
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(turn + MathF.Tau * i / count);
                // For a height of 4 the fork is at 1.8, the elbow at 2.4 and the tip between 3.12
                // and 3.84, so the branches end just below the full height.
                var elbow = fork + new Vector3(cos * 0.9f, height * 0.15f, sin * 0.9f);
                var tip = elbow + new Vector3(cos * 0.35f, height * b.Between(0.18f, 0.36f), sin * 0.35f);
                if (!b.IsFar)
                    Branch(fork, elbow, 0.17f);
                // From afar one straight bar from fork to tip replaces the two that meet at the
                // elbow.
                Branch(b.IsFar ? fork : elbow, tip, 0.16f);
                b.Crossed(Plant.Grass, tip - Vector3.UnitY * 0.35f, 1.7f, 1.25f, b.IsFar ? 1 : 2, leaves);
            }

            void Branch(Vector3 from, Vector3 to, float radius) => b.In(SurfaceKind.Matt, 0x7C6850).Bar(from, to, radius, b.IsFar ? 3 : 4);
        }
    );

    /// <summary>A dead tree, bleached by the sun.</summary>
    public static readonly Prop DeadTree = new(
        "dead tree",
        DrawDistance.Midway,
        static b =>
        {
            var height = b.Between(4, 6.5f);
            var top = new Vector3(b.Between(-0.9f, 0.9f), height, b.Between(-0.6f, 0.6f));
            b.In(SurfaceKind.Matt, 0xA8988A).Bar(new(0, -0.4f, 0), top, 0.24f, b.IsFar ? 3 : 5, 0.05f);
            for (var i = 0; i < 5; i++)
            {
                // Steps of 2.4 radians, about 137 degrees, keep successive branches from lining
                // up, and adding the height turns each tree differently.
                var (sin, cos) = MathF.SinCos(i * 2.4f + height);
                var root = top * (0.35f + 0.12f * i);
                var knee = root + new Vector3(cos, 0.6f, sin) * (height * b.Between(0.16f, 0.26f));
                b.Bar(root, knee, 0.1f, 3, 0.05f);
                // The twig leaves the branch's direction sideways, by 0.4 across for 0.3 along,
                // and climbs more steeply.
                if (!b.IsFar)
                    b.Bar(knee, knee + new Vector3(cos * 0.3f - sin * 0.4f, 0.9f, sin * 0.3f + cos * 0.4f), 0.05f, 3, 0.01f);
            }
        }
    );

    private static void Saguaro(PropBuilder b, Vector3 at, float height, int arms)
    {
        var sides = b.IsFar ? 3 : 6;
        b.In(SurfaceKind.Matt, Color.Lerp(Color.Hex(0x587848), Color.Hex(0x788C50), b.Chance()));
        // The foot is sunk by 0.5 and the length grows by as much, so the top stays at the given
        // height.
        Limb(at - Vector3.UnitY * 0.5f, height + 0.5f, 0.36f);
        for (var arm = 0; arm < arms; arm++)
        {
            // Arms are 2.6 radians apart, about 149 degrees, so three of them point to clearly
            // different sides.
            var (sin, cos) = MathF.SinCos(arm * 2.6f);
            var root = at + Vector3.UnitY * (height * b.Between(0.3f, 0.5f));
            var elbow = root + new Vector3(sin * 1.15f, 0.45f, cos * 1.15f);
            b.Bar(root, elbow, 0.24f, sides);
            // Starting 0.18 below the elbow closes the joint. At height 6 an arm ends at 5.55 at
            // most, below the top of the trunk.
            Limb(elbow - Vector3.UnitY * 0.18f, height * b.Between(0.22f, 0.38f), 0.26f);
        }

        void Limb(Vector3 foot, float length, float radius)
        {
            var top = foot + Vector3.UnitY * length;
            b.Bar(foot, top, radius, sides);
            // Near cacti get a rounded end: a short second bar that narrows to 0.3 of the radius.
            if (!b.IsFar)
                b.Bar(top, top + Vector3.UnitY * radius * 0.8f, radius, sides, radius * 0.3f);
        }
    }

    /// <summary>Flat pads that grow out of each other, some with a red fruit on top.</summary>
    private static void PricklyPear(PropBuilder b, Vector3 at, float size)
    {
        // Order matters: the far version draws only the first two pads, and the fruits below are
        // placed on the second and third.
        ReadOnlySpan<(float X, float Y, float Z)> pads =
        [
            (0, 0.4f, 0),
            (-0.5f, 1, 0.1f),
            (0.5f, 1.05f, -0.1f),
            (0.9f, 0.5f, 0.3f),
            (-0.95f, 0.45f, -0.2f),
        ];
        var (low, high) = (Color.Hex(0x56703C), Color.Hex(0x93A458));
        b.In(SurfaceKind.Leaves, Color.White);
        foreach (var (x, y, z) in b.IsFar ? pads[..2] : pads)
            b.Lump(at + new Vector3(x, y, z) * size, new Vector3(0.42f, 0.55f, 0.14f) * size, 4, low, high);
        if (b.IsFar)
            return;
        // The second pad's top is at 1 + 0.55 = 1.55, so a fruit that starts at 1.5 is rooted in
        // it. Positions scale with size, but the fruit's radius doesn't.
        b.In(SurfaceKind.Matt, 0xB8384C)
            .Bar(at + new Vector3(-0.5f, 1.5f, 0.1f) * size, at + new Vector3(-0.5f, 1.72f, 0.1f) * size, 0.08f, 3);
        b.Bar(at + new Vector3(0.6f, 1.55f, -0.1f) * size, at + new Vector3(0.62f, 1.78f, -0.1f) * size, 0.08f, 3);
    }
}
