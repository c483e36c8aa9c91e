/*
 * Holds the plants and rocks that a map can place, each as a Prop whose delegate draws one
 * specimen into a PropBuilder. A delegate first rolls its main measures, derives the others from
 * them, and then adds pictures, bars or stones. Round, Slim, Low and Grove supply the delegate for
 * kinds that differ only in picture, colours and measures; the other props bring their own. The
 * builder's IsFar and IsShadow flags decide how much is drawn, so one delegate serves near, far
 * and shadow builds alike.
 */
namespace Slipline.Content.Maps;

/// <summary>Trees, bushes and grass: mostly crossed pictures, with a trunk and more leaves close by.</summary>
internal static class Trees
{
    private const uint Bark = 0x54402F;

    /// <summary>
    /// Where pictures and trunks begin: 0.25 m under the ground, so that a slope does not bare
    /// their lower edge. Low scales it to 0.1 m for small plants, Grove to 1.5 m for pictures up to
    /// 46 m wide.
    /// </summary>
    private static readonly Vector3 Sunk = new(0, -0.25f, 0);

    public static readonly Prop Pine = new(
        "pine",
        DrawDistance.Far,
        static b =>
        {
            var (height, tint) = (b.Between(12, 19), Tint(b, 0x456E4A, 0x627E48));
            // The width follows from the height: a fir of 15 m is 7.8 m wide.
            b.Crossed(Plant.Fir, Sunk, height * 0.52f, height, b.IsFar ? 2 : 3, tint);
            if (b.IsShadow)
                b.Cone(new(0, height * 0.12f, 0), height * 0.19f, height * 0.86f, 5, tint, tint);
        }
    )
    {
        IsTurnedToRoad = true,
    };

    public static readonly Prop Broadleaf = Round("broadleaf", 0x5C8640, 0x869844, 8, 12);
    public static readonly Prop Autumn = Round("autumn tree", 0xC8A03C, 0xC07430, 8, 11);
    public static readonly Prop Olive = Round("olive tree", 0x7C9460, 0x92A064, 4, 5.5f);

    /// <summary>
    /// An old tree whose crown reaches over the road, which runs along x. Its leaves are layers across the road: seen from there,
    /// no picture of leaves stands edge on.
    /// </summary>
    public static readonly Prop Plane = new(
        "plane tree",
        DrawDistance.Far,
        static b =>
        {
            var (height, width, tint) = (b.Between(12.5f, 15), b.Between(11, 13), Tint(b, 0x7CA03C, 0xB4AC3E));
            // The two shares add up to 1, so the leaves end exactly at the tree's height: at 14 m
            // they begin at 4.48 m and are 9.52 m high.
            var (crown, foot) = (height * 0.68f, height * 0.32f);
            b.In(SurfaceKind.Matt, 0x867A62).Bar(Sunk, new(0, height * 0.45f, 0), 0.42f, b.IsFar ? 3 : 6, 0.3f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // Rolled in the far build too, although only the near one draws the bough. Both
                // builds have thus made equally many rolls when the first layer is turned.
                var bough = new Vector3(0, height * b.Between(0.52f, 0.62f), side * width * 0.26f);
                if (!b.IsFar)
                    b.In(SurfaceKind.Matt, 0x867A62).Bar(new(0, height * 0.3f, 0), bough, 0.2f, 3, 0.07f);
            }

            b.ShadeLevel(new(0, height * 0.6f, 0), width * 0.42f, width * 0.5f);
            Layer(0, foot, width, crown, 0.88f);
            // Seen from the side of the road, the crown is not flat either.
            b.Card(Plant.Clump, new(0, foot + crown * 0.2f, 0), Vector3.UnitX * (width * 0.5f), Vector3.UnitY * (crown * 0.6f), tint);
            // From afar, the middle layer and the one picture along the road must do; the four
            // smaller layers are for the near build.
            if (b.IsFar)
                return;
            // Each end of the crown gets a low and a high layer, moved to opposite sides of the
            // trunk. With a width of 12 m the low ones stand 3.24 m from the trunk along the road.
            // The high ones end at 0.96 of the crown at most, so none rises above the middle
            // layer.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                Layer(side * 0.27f, foot + crown * b.Between(0.02f, 0.1f), width * 0.66f, crown * 0.62f, 1, b.Between(0.06f, 0.16f));
                Layer(side * 0.2f, foot + crown * b.Between(0.3f, 0.4f), width * 0.6f, crown * 0.56f, 1.05f, -b.Between(0.06f, 0.16f));
            }

            // Here along and aside are shares of the tree's width, while low, wide and high are
            // metres.
            void Layer(float along, float low, float wide, float high, float shade, float aside = 0)
            {
                // Up to 0.2 radians, about 11 degrees, either way from square across the road, so
                // that the layers are not parallel.
                var (sin, cos) = MathF.SinCos(b.Between(-0.2f, 0.2f));
                b.Card(
                    Plant.Clump,
                    new(along * width, low, aside * width),
                    new Vector3(sin, 0, cos) * wide,
                    Vector3.UnitY * high,
                    tint * shade
                );
            }
        }
    );

    /// <summary>A stone pine: a bare, leaning trunk under a flat crown.</summary>
    public static readonly Prop StonePine = new(
        "stone pine",
        DrawDistance.Far,
        static b =>
        {
            var (height, width, tint) = (b.Between(6, 9), b.Between(8, 11), Tint(b, 0x4E7842, 0x688440));
            // The trunk leans along x only. Crown, boughs and shade are all placed from this
            // point, so they follow the lean.
            var top = new Vector3(b.Between(-1.2f, 1.2f), height, 0);
            b.Crossed(Plant.Clump, top - Vector3.UnitY * 1.3f, width, width * 0.5f, b.IsFar ? 2 : 3, tint);
            // The boughs further down name no surface of their own: they rely on the bark set
            // here.
            b.In(SurfaceKind.Matt, Bark).Bar(Sunk, top, 0.28f, b.IsFar ? 3 : 5, 0.14f);
            b.ShadeLevel(top + Vector3.UnitY, width * 0.45f, width * 0.45f);
            if (b.IsFar)
                return;
            // The boughs leave the trunk at 0.62 of its length and part towards opposite corners.
            // With a width of 10 m they end 2.2 m aside in z, 1.32 m in x and 0.3 m above the
            // trunk's top.
            foreach (var z in (ReadOnlySpan<float>)[-0.22f, 0.22f])
                b.Bar(top * 0.62f, top + new Vector3(z * 0.6f, 0.03f, z) * width, 0.13f, 3, 0.06f);
            // This picture lies flat and closes the crown for a view from above or below. Its
            // upward edge runs along z, so it starts 0.45 widths behind the trunk and, being 0.9
            // long, ends as far in front of it.
            b.Card(
                Plant.Clump,
                top + new Vector3(0, 0.7f, -0.45f * width),
                Vector3.UnitX * (0.9f * width),
                Vector3.UnitZ * (0.9f * width),
                tint * 0.85f
            );
        }
    )
    {
        IsTurnedToRoad = true,
    };

    public static readonly Prop Poplar = Slim("poplar", Plant.Poplar, 0x648C40, 0x8C9C44, 15, 21, 0.27f);
    public static readonly Prop Cypress = Slim("cypress", Plant.Cypress, 0x44683C, 0x587840, 8, 12, 0.2f);

    public static readonly Prop Palm = new(
        "palm",
        DrawDistance.Far,
        static b =>
        {
            var (height, lean, tint) = (b.Between(7, 10.5f), b.Between(-1.1f, 1.1f), Tint(b, 0x547E40, 0x708A40));
            // The knee has half the height but only 0.3 of the lean, which bends the trunk: with a
            // lean of 1 m and a height of 8 m it passes 0.3 m at 4 m up. The far build's single
            // straight bar ends at the same top, so the fronds fit both.
            var (knee, top) = (new Vector3(lean * 0.3f, height * 0.5f, 0), new Vector3(lean, height, 0));
            b.In(SurfaceKind.Matt, 0x7A6449);
            if (b.IsFar)
                b.Bar(Sunk, top, 0.24f, 3, 0.15f);
            else
            {
                b.Bar(Sunk, knee, 0.26f, 5, 0.18f);
                // Starts with the 0.18 at which the lower piece ends, so that no step shows at the
                // knee.
                b.Bar(knee, top, 0.18f, 5, 0.15f);
            }
            const int fronds = 11;
            for (var i = 0; i < fronds; i++)
            {
                // 2.4 radians are about 137.5 degrees, close to the golden angle, so no frond
                // comes to lie right above another.
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                // Dividing by one less than the count lets the last frond reach the end of the
                // range: the values run from 1.15 through 0.45 at the sixth to -0.25, while the
                // tint falls to 0.78. The float keeps this from being a whole-number division,
                // which would give 0 for all but the last.
                b.Frond(top, new Vector3(cos, 0, sin), float.Lerp(1.15f, -0.25f, i / (fronds - 1f)), 3.9f, tint * (1 - 0.022f * i));
            }
        }
    )
    {
        Solids = [new(0.5f, 4, 0.5f)],
    };

    public static readonly Prop Bush = Low("bush", DrawDistance.Midway, Plant.Bush, 0x587C3A, 0x8C9A44, 2.6f, 5, 0.5f);
    public static readonly Prop Broom = Low("broom in bloom", DrawDistance.Midway, Plant.Bush, 0xD8B830, 0xB4AC38, 2, 3.4f, 0.55f);
    public static readonly Prop Oleander = Low("oleander", DrawDistance.Midway, Plant.Bush, 0xD8588C, 0xE08098, 2.2f, 3.2f, 0.65f);
    public static readonly Prop Grass = Low("long grass", DrawDistance.Near, Plant.Grass, 0x8C9C48, 0xB8A85C, 1.8f, 3, 0.42f);
    public static readonly Prop Lavender = Low("lavender", DrawDistance.Midway, Plant.Lavender, 0xD0D0E0, 0xFFFFFF, 2.2f, 2.7f, 0.5f);
    public static readonly Prop Poppies = Low("corn with poppies", DrawDistance.Near, Plant.Poppies, 0xD0D0C0, 0xFFFFFF, 2.2f, 3, 0.5f);

    /// <summary>A dozen trees in one prop, for distant woods.</summary>
    public static readonly Prop Firs = Grove("stand of firs", Plant.Firs, 0x44704A, 0x62844A, 46);
    public static readonly Prop Copse = Grove("copse", Plant.Copse, 0x527E3C, 0x889A42, 30);

    public static readonly Prop Rock = new(
        "rock",
        DrawDistance.Midway,
        static b =>
        {
            var size = b.Between(0.7f, 1.9f);
            b.Rock(Vector3.Zero, new(size, size * 0.75f, size * 0.8f), Hillside.Limestone);
            if (!b.IsFar)
                b.Rock(new(size * 1.1f, 0, size * 0.5f), new Vector3(0.5f, 0.35f, 0.45f) * size, Hillside.Limestone, sides: 5);
        }
    )
    {
        Spread = 1.5f,
        SinksIntoSlopes = true,
    };

    /// <summary>
    /// One roll picks a place between the two colours, a second one darkens it by up to 14 percent.
    /// </summary>
    private static Color Tint(PropBuilder b, uint one, uint other) =>
        Color.Lerp(Color.Hex(one), Color.Hex(other), b.Chance()) * b.Between(0.86f, 1);

    private static Prop Round(string name, uint one, uint other, float lowest, float highest) =>
        new(
            name,
            DrawDistance.Far,
            b =>
            {
                var (height, tint) = (b.Between(lowest, highest), Tint(b, one, other));
                var width = height * b.Between(0.85f, 1.1f);
                b.Crossed(Plant.Tree, Sunk, width, height, b.IsFar ? 2 : 3, tint);
                b.Shade(new(0, height * 0.6f, 0), new(width * 0.42f, height * 0.34f, width * 0.42f));
                // The trunk is left out only in a far build that is not for the shadow. It ends at
                // 0.3 of the height, inside the picture of the tree.
                if (!b.IsFar || b.IsShadow)
                    b.In(SurfaceKind.Matt, Bark).Bar(Sunk, new(0, height * 0.3f, 0), width * 0.03f, 4, width * 0.02f);
            }
        )
        {
            IsTurnedToRoad = true,
        };

    private static Prop Slim(string name, Plant plant, uint one, uint other, float lowest, float highest, float slimness) =>
        new(
            name,
            DrawDistance.Far,
            b =>
            {
                var (height, tint) = (b.Between(lowest, highest), Tint(b, one, other));
                b.Crossed(plant, Sunk, height * slimness, height, b.IsFar ? 2 : 3, tint);
                // Half the width and half the height around the middle, so the shade just fills
                // the picture: a poplar of 20 m gets 2.7 m to each side and 10 m up and down.
                b.Shade(new(0, height / 2, 0), new Vector3(slimness, 1, slimness) * (height / 2));
            }
        )
        {
            IsTurnedToRoad = true,
        };

    public static Prop Low(
        string name,
        DrawDistance seen,
        Plant plant,
        uint one,
        uint other,
        float narrowest,
        float widest,
        float tallness
    ) =>
        new(
            name,
            seen,
            b =>
            {
                var (width, tint) = (b.Between(narrowest, widest), Tint(b, one, other));
                // The && binds first: grass is drawn in tufts at every distance, bushes only when
                // near. Other plants, and bushes from afar, are two crossed pictures.
                if (plant == Plant.Grass || plant == Plant.Bush && !b.IsFar)
                    b.Tufts(plant, Sunk * 0.4f, width, width * tallness, tint);
                else
                    b.Crossed(plant, Sunk * 0.4f, width, width * tallness, 2, tint);
            }
        )
        {
            // Half of the widest plant that can be rolled, since the Prop is made before any width
            // is known: 2.5 m for a bush.
            Spread = widest / 2,
            SinksIntoSlopes = true,
            // On steeper ground, it would seem to grow sideways.
            MaxLean = 0.7f,
            IsTurnedToRoad = true,
        };

    /// <summary>
    /// One pair of crossed pictures stands for the whole group, as each picture shows many trees. A
    /// width of 46 m gives a height of 19.3 m.
    /// </summary>
    private static Prop Grove(string name, Plant plant, uint one, uint other, float width) =>
        new(name, DrawDistance.Far, b => b.Crossed(plant, Sunk * 6, width, width * 0.42f, 2, Tint(b, one, other), spread: 1.9f))
        {
            Spread = width * 0.45f,
        };
}
