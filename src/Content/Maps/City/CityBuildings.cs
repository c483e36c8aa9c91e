using static Slipline.Content.Maps.CityShapes;

namespace Slipline.Content.Maps;

/// <summary>A facade in a colour of its own.</summary>
internal readonly record struct Look(Facade Facade, uint Tint = 0xFFFFFF);

/// <summary>
/// The buildings along the expressway, each around the middle of its plot. Those on a street start with shops at the height of
/// the road.
/// </summary>
internal static class CityBuildings
{
    private const int Cellar = -1;
    private const uint Roof = 0x6C6E74;

    /// <summary>What falls on the pavement from the windows of the shops.</summary>
    private const uint ShopLight = 0xE0A458;

    /// <summary>Metres from the road down to the land under its deck, and more.</summary>
    public const float DeckHeight = 17;

    private static readonly Facade[] Offices =
    [
        Facade.BlueGlass,
        Facade.GreenGlass,
        Facade.Bronze,
        Facade.Ribbon,
        Facade.Limestone,
        Facade.BrassFins,
        Facade.WhiteGrid,
    ];
    private static readonly uint[] Tints = [0xFFFFFF, 0xD0E4FF, 0xFFE4C4, 0xC8D4D0, 0xF8D0C4];

    /// <summary>Older houses are painted in stronger colours.</summary>
    private static readonly uint[] Plasters = [0xFFFFFF, 0xFFD0A0, 0xC8E0D0, 0xF8B8A0, 0xC0D0E8];
    private static readonly uint[] Crowns = [0x58C8FF, 0xFFFFFF, 0xFFC060, 0xFF58A0, 0x70FFD8];

    public static readonly Prop Skyscraper = Plot(
        "skyscraper",
        36,
        36,
        DrawDistance.Landmark,
        static b => Tower(b, AnyLook(b), (int)b.Between(22, 52), isOnStreet: true)
    );
    public static readonly Prop OfficeBlock = Plot(
        "office block",
        36,
        36,
        DrawDistance.Landmark,
        static b => Tower(b, AnyLook(b), (int)b.Between(10, 19), isOnStreet: true)
    );

    /// <summary>Towers with a number of floors, one for each look: taken in turn, no two alike are neighbours.</summary>
    public static Prop[] Towers(int lowest, int highest, params Look[] looks) =>
        [
            .. looks.Select(look =>
                Plot("tower", 36, 36, DrawDistance.Landmark, b => Tower(b, look, (int)b.Between(lowest, highest), isOnStreet: true))
            ),
        ];

    /// <summary>A brick works with a water tank or an advert on its roof.</summary>
    public static readonly Prop Loft = Plot(
        "loft",
        30,
        22,
        DrawDistance.Far,
        static b =>
        {
            var (outline, floors) = (Rectangle(b.Between(24, 30), 22), (int)b.Between(5, 10));
            var (top, roofing, poster) = (floors * FloorHeight, b.Chance(), b.AnyPoster());
            Front(
                b,
                b.Pick([Facade.Brick, Facade.Terracotta, Facade.Limestone, Facade.Balconies, Facade.Concrete]),
                Color.Hex(b.Pick(Plasters)) * b.Between(0.8f, 1),
                outline,
                floors
            );
            b.Ledge(outline, top, 1.1f, 0.9f, Color.Hex(0xC8B89C));
            if (roofing < 0.5f)
                WaterTank(b, new(b.Between(-8, 8), top, 6));
            else if (roofing < 0.75f)
                RoofAdvert(b, poster, top + 1);
            else if (roofing < 0.87f)
                b.In(SurfaceKind.Matt, 0x8C4C38).Bar(new(6, top - 1, 4), new(6, top + 24, 4), 1.8f, 7, 1.1f);
        }
    );

    /// <summary>A slab of flats, end on to the road.</summary>
    public static readonly Prop Flats = Plot(
        "flats",
        20,
        52,
        DrawDistance.Landmark,
        static b =>
        {
            var (outline, floors) = (Rectangle(17, b.Between(40, 52)), (int)b.Between(10, 21));
            var top = floors * FloorHeight;
            var (facade, tint) = (b.Chance() < 0.65f ? Facade.Balconies : Facade.Concrete, Color.Hex(b.Pick(Tints)));
            b.Storeys(facade, tint, outline, Cellar, floors);
            b.Relief(facade, tint, outline, floors);
            b.In(SurfaceKind.Matt, b.Pick<uint>([0xC8643C, 0x4C8490, 0xD8A848, 0xE0DCD0])).Band(outline, top, top + 1.5f);
            b.Block(-9.4f, 0, -2.5f, 9.4f, top + 4, 2.5f, top: false);
        }
    );

    /// <summary>A house with neon signs at the height of the deck and above it.</summary>
    public static readonly Prop NeonHouse = Plot(
        "neon house",
        22,
        20,
        DrawDistance.Far,
        static b =>
        {
            const float front = 10;
            var (half, floors) = (b.Between(9, 11), (int)b.Between(9, 15));
            var (outline, top) = (Rectangle(2 * half, 2 * front), floors * FloorHeight);
            Front(
                b,
                b.Pick([Facade.Concrete, Facade.Ribbon, Facade.Brick, Facade.Limestone, Facade.Bronze]),
                Color.Hex(b.Pick(Tints)),
                outline,
                floors
            );
            b.In(SurfaceKind.Neon, b.Pick(Crowns)).Band(outline.Scaled(1.01f), top, top + 0.6f);
            b.Poster(PosterKind.Advert, b.AnyPoster(), new(0, b.Between(21, 27), front + 0.8f), Vector3.UnitZ, 15);
            b.Poster(PosterKind.NeonWord, b.AnyPoster(), new(0, b.Between(9, 14), front + 0.8f), Vector3.UnitZ, 14);
            var (blade, bladeAt, word, wordAt) = (b.AnyPoster(), b.Between(19, 29), b.AnyPoster(), b.Between(19, 30));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                b.Poster(PosterKind.Blade, blade, new(half - 1 + side * 0.15f, bladeAt, front + 2.4f), Vector3.UnitX * side, 3.4f);
                b.Poster(PosterKind.NeonWord, word, new(side * (half + 0.8f), wordAt, 3.5f), Vector3.UnitX * side, 12);
            }
            if (b.Chance() < 0.4f)
                RoofAdvert(b, b.AnyPoster(), top + 0.6f);
        }
    );

    /// <summary>A plain block far from the road: it has no roof, since it is never seen from above.</summary>
    public static Prop Distant(int floors) =>
        new(
            "distant block",
            DrawDistance.Landmark,
            b =>
            {
                if (floors > 24)
                {
                    Tower(b, AnyLook(b), floors, isOnStreet: false);
                    return;
                }
                var outline = Rectangle(b.Between(26, 38), b.Between(22, 38));
                b.Storeys((Facade)b.Between(floors > 12 ? 0 : 3, (int)Facade.Shops), Color.Hex(b.Pick(Tints)), outline, Cellar, floors);
            }
        );

    public static Prop Plot(string name, float wide, float deep, DrawDistance seen, Action<PropBuilder> shape) =>
        new(name, seen, shape)
        {
            Solids = [new(wide, 3, deep)],
            Lights = [new(new(0, 3, deep / 2 + 1), 0.55f * wide, Color: ShopLight, Halo: 0)],
        };

    /// <summary>
    /// Lifts the origin above a storey of shops that stands out from the building, and adds the walls above it with their relief.
    /// </summary>
    private static void Front(PropBuilder b, Facade facade, Color tint, Vector2[] outline, int floors, float taper = 1)
    {
        b.Place = Matrix4x4.CreateTranslation(0, ShopPainter.Height, 0) * b.Place;
        b.Shops(Color.White, outline, -ShopPainter.Height - DeckHeight);
        b.AwningRow(outline, -1.2f);
        b.Ledge(outline, -0.25f, 0.5f, 0.7f, FacadePainter.TrimOf(facade));
        b.Storeys(facade, tint, outline, 0, floors, taper);
        if (taper == 1)
            b.Relief(facade, tint, outline, floors);
        ShopSigns(b, outline);
    }

    /// <summary>A neon word over the shops, and an upright sign that the traffic sees from afar.</summary>
    private static void ShopSigns(PropBuilder b, Vector2[] outline)
    {
        if (b.IsFar)
            return;
        var (half, front) = (outline.Max(static corner => corner.X), outline.Max(static corner => corner.Y));
        b.Poster(PosterKind.NeonWord, b.AnyPoster(), new(half * b.Between(-0.5f, 0.1f), 2.2f, front + 0.9f), Vector3.UnitZ, 9);
        var (blade, at) = (b.AnyPoster(), half * b.Between(0.3f, 0.6f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            b.Poster(PosterKind.Blade, blade, new(at + side * 0.12f, 5.4f, front + 2), Vector3.UnitX * side, 2.3f);
    }

    private static Look AnyLook(PropBuilder b) => new(b.Pick(Offices), b.Pick(Tints));

    private static void Tower(PropBuilder b, Look look, int floors, bool isOnStreet)
    {
        var (facade, tint, form) = (look.Facade, Color.Hex(look.Tint), b.Chance());
        var (wide, deep, crown, top) = (b.Between(26, 35), b.Between(26, 35), b.Pick(Crowns), floors * FloorHeight);
        var outline = form < 0.25f ? Chamfered(wide, deep, 6.5f) : Rectangle(wide, deep);
        // Only glass can lean: on a wall with piers it would look warped.
        var isTapered = form is >= 0.25f and < 0.45f && facade is Facade.BlueGlass or Facade.GreenGlass;
        if (form < 0.45f)
        {
            var taper = isTapered ? 0.75f : 1;
            Foot(floors, taper);
            outline = outline.Scaled(taper);
        }
        else
        {
            // A tower that steps back twice.
            var (first, second) = ((int)(floors * b.Between(0.3f, 0.7f)), (int)(floors * 0.88f));
            Foot(first);
            b.Storeys(facade, tint, outline.Scaled(0.8f), first, second);
            outline = outline.Scaled(0.58f);
            b.Storeys(facade, tint, outline, second, floors);
        }

        void Foot(int to, float taper = 1)
        {
            if (isOnStreet)
            {
                Front(b, facade, tint, outline, to, taper);
                if (FacadePainter.HasCornice(facade))
                    b.Ledge(outline, to * FloorHeight - 0.6f, 1.3f, 0.9f, FacadePainter.TrimOf(facade));
            }
            else
                b.Storeys(facade, tint, outline, Cellar, to, taper);
        }

        b.In(SurfaceKind.Neon, crown).Band(outline, top, top + 1.3f);
        if (floors < 34)
            return;
        if (form > 0.8f)
            b.In(SurfaceKind.Neon, Color.Hex(crown) * 0.55f).Band(outline, top + 1.3f, top + 20, taper: 0.02f);
        b.In(SurfaceKind.Neon, 0x70747C).Bar(new(0, top, 0), new(0, top + 30, 0), 0.7f, 3, 0.25f);
        b.In(SurfaceKind.Neon, 0xFF3020).Bar(new(0, top + 30, 0), new(0, top + 32, 0), 1, 3);
    }

    private static void WaterTank(PropBuilder b, Vector3 foot)
    {
        b.In(SurfaceKind.Matt, 0x34302E).Leg(foot, foot + Vector3.UnitY * 3.4f, 1.5f, 1.2f);
        b.In(SurfaceKind.Matt, 0x7C5C40).Bar(foot + Vector3.UnitY * 3.4f, foot + Vector3.UnitY * 7.6f, 2.4f, 7);
        b.In(SurfaceKind.Matt, Roof).Bar(foot + Vector3.UnitY * 7.6f, foot + Vector3.UnitY * 9.2f, 2.7f, 7, 0);
    }

    /// <summary>An advert on a roof, visible from both directions of the road.</summary>
    private static void RoofAdvert(PropBuilder b, int poster, float foot)
    {
        b.In(SurfaceKind.Matt, 0x2C2E34).Box(-0.3f, foot + 1.3f, -5.8f, 0.3f, foot + 9.4f, 9.8f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.In(SurfaceKind.Matt, 0x2C2E34).Bar(new(0, foot - 2, 2 + side * 5), new(0, foot + 1.4f, 2 + side * 5), 0.25f, 3);
            b.Poster(PosterKind.Advert, poster, new(side * 0.5f, foot + 5.35f, 2), Vector3.UnitX * side, 15);
        }
    }
}
