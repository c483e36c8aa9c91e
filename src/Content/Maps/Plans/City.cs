/*
 * Builds the single plan of the city map from a road ring, a river shore, thirteen stretches,
 * landmarks and filling blocks. Street gives a stretch its barriers, reflectors and plates, and
 * Deck calls Street and adds a viaduct; Front, Pavements and Masts supply rows that the stretches
 * mix into their own lists. The order of the static fields matters, because C# initialises them
 * from top to bottom: Flowers must come before Promenade, and Opposite, Flowers and Promenade
 * before Plan, or the later field would pick up null. The constants are free of this rule.
 */
using static Slipline.Content.Maps.CityBuildings;
using static Slipline.Content.Maps.Expressway;
using static Slipline.Content.Maps.StreetFurniture;

namespace Slipline.Content.Maps;

/// <summary>An expressway of four lanes, driven clockwise round the middle of a large city.</summary>
internal static class City
{
    /// <summary>
    /// The level of the water, used both for the land's SeaLevel and as the Height of the
    /// freighter, the two sailing boats and the fishing boat, so a new value moves river and
    /// vessels together. The pier does not follow: its deck has a height of its own, 0.5, which is
    /// 4.5 above this level and has to be changed by hand. The road goes lower than the river, to
    /// -14 at the knot 3600 m along, but that knot lies inside the tunnel stretch, which runs from
    /// 3060 to 4230.
    /// </summary>
    private const float River = -4;
    /// <summary>
    /// The third value of the 15 neighbouring shore points that trace the river and its basin, from
    /// (2300, -760) round to (2200, 300). The six points on the outer edge of the land leave it out
    /// and so take the default. Sharing one constant keeps the whole bank alike; a point added
    /// between two of these needs it as well, or the bank would change at that point. The points
    /// form one outline in order, so a new one belongs between its neighbours, not at the end.
    /// </summary>
    private const float Quay = 2;

    /// <summary>
    /// One object with two users: CityTheme receives it in its constructor, and Landmarks lists it
    /// as scenery. Both must get this same field, so that they work from the same pair of
    /// distances; a second object with other numbers would let them disagree. The second distance
    /// is larger than the lap, which ends at 10000 with the last stretch. Counted on round the
    /// loop, 11550 is 1550 m into the next lap, so the range crosses the start line: it covers the
    /// last 50 m and the first 1550 m.
    /// </summary>
    private static readonly OppositeCarriageway Opposite = new(9950, 11550);

    /// <summary>
    /// A row of troughs on both sides, one every 14 m, shared by several stretches: park, old works
    /// and quays list it directly, while glass quarter and theatres get it through Promenade. An
    /// edit here shows in all five. A stretch that spreads Promenade must not list Flowers too, or
    /// a second set of troughs would stand in the same places. Although Promenade is otherwise
    /// about the right side, this row also fills the left one. It has to stay above Promenade,
    /// whose initialiser reads it.
    /// </summary>
    private static readonly Row Flowers = new(Side.Both, 1.35f, 14, FlowerTrough) { LiftFromRoad = 0, Shift = 3 };

    /// <summary>A wide pavement with trees, cafés and people.</summary>
    private static readonly Scenery[] Promenade =
    [
        new Pavement(Side.Right, 18), Flowers, new Row(Side.Right, 5, 17, Trees.Broadleaf) { LiftFromRoad = 0, Gaps = 0.3f, Shift = 3 },
        new Row(Side.Right, 10, 34, Sunshades, Kiosk, Sunshades) { Facing = Facing.Traffic, LiftFromRoad = 0, Shift = 9 }, .. Pavements(Side.Right),
    ];

    /// <summary>
    /// Knot heights and kinds of stretch have to agree. The road is below 0 at the knots from 2800
    /// to 4400, all within trench, tunnel and ramp, which end at 3060, 4230 and 4600; moving an end
    /// or lowering another knot can put sunken road into a stretch without walls for it. Distances
    /// in scenery count from the start of the lap: the 26 lanterns of the night market hang at 8860
    /// + 43i, so the last is at 9935, 65 m before the lap closes. Masts shifts its right row by
    /// -29, half the spacing of 58, so lamps alternate.
    /// </summary>
    public static readonly MapPlan Plan = new()
    {
        Key = "city",
        Name = "City",
        Info = "Four lanes one way, between towers, through a long tunnel and over the river.",
        LockedByChapter = 0,
        TrafficWeaveMultiplier = 1,
        Theme = new CityTheme(Opposite),
        OwnSources = ["src/Content/Maps/City"],
        CardViews = [new(1010, 2, 6), new(6130, -3, 7), new(9330, 1, 6)],
        PhotoSpots = [200, 1020, 1850, 2160, 2900, 3600, 4830, 5640, 6350, 7060, 8050, 9350],
        SpawnDistances = [60, 1700, 4800, 7000, 8400],
        // A knot every 200 m; no bend is tighter than 630 m.
        Road = RoadPlan.Highway(lanes: 4,
        [
            new(-1244.3f, -893.5f, 15), new(-1247.4f, -693.6f, 15), new(-1247.7f, -493.6f, 15), new(-1258.0f, -293.9f, 15), new(-1296.2f, -97.9f, 15),
            new(-1353.9f, 93.6f, 15), new(-1387.7f, 290.3f, 15), new(-1374.2f, 489.4f, 13), new(-1315.0f, 680.1f, 11), new(-1230.7f, 861.4f, 9),
            new(-1139.3f, 1039.2f, 6), new(-1021.6f, 1200.3f, 4), new(-864.9f, 1323.5f, 1), new(-679.9f, 1397.6f, 0), new(-482.1f, 1426.5f, -5),
            new(-284.8f, 1457.7f, -10), new(-98.0f, 1528.1f, -11), new(79.3f, 1620.5f, -13), new(268.2f, 1684.4f, -14), new(467.3f, 1694.6f, -13),
            new(661.6f, 1649.9f, -11), new(837.5f, 1555.7f, -10), new(994.3f, 1431.8f, -5), new(1127.1f, 1282.9f, 0), new(1219.8f, 1106.2f, 0),
            new(1268.2f, 912.5f, 1), new(1291.8f, 713.9f, 1), new(1312.7f, 515.0f, 6), new(1333.7f, 316.1f, 10), new(1354.6f, 117.2f, 16),
            new(1375.5f, -81.7f, 21), new(1388.9f, -281.2f, 22), new(1367.2f, -479.5f, 23), new(1296.1f, -665.8f, 19), new(1179.6f, -827.7f, 15),
            new(1035.6f, -966.4f, 10), new(899.3f, -1112.5f, 4), new(786.0f, -1277.3f, 2), new(668.2f, -1438.6f, 1), new(517.1f, -1568.8f, 1),
            new(337.9f, -1656.3f, 1), new(142.3f, -1695.4f, 1), new(-57.3f, -1688.7f, 1), new(-255.5f, -1662.1f, 1), new(-453.6f, -1634.3f, 2),
            new(-650.8f, -1601.6f, 4), new(-839.8f, -1537.7f, 8), new(-1004.8f, -1425.9f, 13), new(-1132.7f, -1272.9f, 15), new(-1213.6f, -1090.7f, 15),
        ]),
        Land = new LandPlan
        {
            SeaLevel = River,
            // The river comes from the east and ends in a basin inside the loop.
            Shore =
            [
                new(-5000, -5000), new(5000, -5000), new(5000, -700), new(2300, -760, Quay), new(1700, -640, Quay), new(1290, -590, Quay),
                new(1150, -800, Quay), new(1003, -940, Quay), new(868, -1088, Quay), new(760, -1240, Quay), new(560, -1150, Quay), new(380, -760, Quay),
                new(-150, -620, Quay), new(-200, -200, Quay), new(500, 60, Quay), new(1000, 200, Quay), new(1500, 210, Quay), new(2200, 300, Quay),
                new(5000, 420), new(5000, 5000), new(-5000, 5000),
            ],
        },
        Stretches =
        [
            Deck("glass quarter", 400,
            [
                .. Masts(WhiteLight), new Row(Side.Right, 1.3f, 29, Banner) { Facing = Facing.Traffic, LiftFromRoad = 0, Shift = 7 }, .. Promenade,
                Front(Side.Right, 32.5f, Towers(24, 50, new(Facade.BlueGlass), new(Facade.WhiteGrid), new(Facade.BrassFins), new(Facade.GreenGlass), new(Facade.Ribbon, 0xC4D4E4))),
                Front(Side.Left, 40, Towers(24, 50, new(Facade.BrassFins, 0xB8D0E0), new(Facade.Ribbon), new(Facade.GreenGlass, 0xB8E8D8), new(Facade.WhiteGrid, 0xA8C4DC), new(Facade.BlueGlass, 0xC8B8E8))),
                new Overhead(Gantry(0, 2), 300),
            ]),
            // The other side of the park is a skyline of its own.
            Deck("park", 810,
            [
                .. Masts(WhiteLight), new Lawn(Side.Right, 74), Flowers, new Row(Side.Right, 5, 17, Trees.Broadleaf) { LiftFromRoad = 0, Gaps = 0.65f, Shift = 3 },
                new Row(Side.Right, 26, 23, Lawn.Shaded(Trees.Broadleaf), Lawn.Shaded(Trees.Autumn)) { LiftFromRoad = Lawn.Level, Gaps = 0.65f }, new Row(Side.Right, 47, 23, Lawn.Shaded(Trees.Broadleaf), Lawn.Shaded(Trees.Autumn)) { LiftFromRoad = Lawn.Level, Gaps = 0.5f },
                .. Pavements(Side.Right),
                Front(Side.Right, 86, Towers(8, 26, new(Facade.Terracotta), new(Facade.Limestone), new(Facade.BlueGlass), new(Facade.Brick, 0xFFD8A0), new(Facade.WhiteGrid))),
                Front(Side.Left, 40, Towers(12, 30, new(Facade.Limestone), new(Facade.GreenGlass), new(Facade.Balconies), new(Facade.WhiteGrid, 0xF8E4C8), new(Facade.Bronze))),
                new Overhead(Footbridge.Span, 560), new Overhead(LaneSignals, 760),
            ], stripe: 0x5C9C40) with { Paving = 0x7C776C },
            Deck("theatres", 1220,
            [
                .. Masts(Sodium), .. Promenade, new Row(Side.Right, 21, 27, NeonHouse) { LiftFromRoad = 0 },
                Front(Side.Left, 40, Towers(9, 24, new(Facade.Terracotta), new(Facade.Limestone, 0xFFD0B8), new(Facade.Brick), new(Facade.Balconies, 0xF8C070), new(Facade.Bronze, 0xFFD0C0))),
                new Row(Side.Right, 7.6f, 135, Billboard) { Facing = Facing.Traffic, LiftFromRoad = -3 },
                new Overhead(Gantry(0, 2), 1130), new Overhead(Footbridge.Span, 960),
            ], stripe: 0xB83428, wall: 0xB8A088) with { PaintedLane = (3, 0x9C4030) },
            Deck("building sites", 1650,
            [
                .. Masts(WhiteLight), new Pavement(Side.Right, 18), .. Pavements(Side.Right),
                Front(Side.Right, 32.5f, [BuildingSite.Shell, .. Towers(14, 30, new Look(Facade.Concrete, 0xF8E0B8)), BuildingSite.Shell, .. Towers(14, 36, new Look(Facade.BlueGlass, 0xC0E8E0))]),
                Front(Side.Left, 40, [.. Towers(14, 34, new Look(Facade.WhiteGrid)), BuildingSite.Shell, .. Towers(10, 24, new Look(Facade.Terracotta, 0xFFD8C0)), BuildingSite.Shell]),
                // Where the other carriageway has gone down to the streets.
                new Within(1470, 1650, new Pavement(Side.Left, 24), new Row(Side.Left, 5, 17, Trees.Broadleaf) { LiftFromRoad = 0, Gaps = 0.2f }),
                new Overhead(LaneSignals, 1450),
            ], stripe: 0xF08420, wall: 0xC8C0B0) with { Paving = 0x3C3D44 },
            Deck("old works", 2450,
            [
                .. Masts(Sodium), new Pavement(Side.Left, 12), new Within(1650, 2230, new Pavement(Side.Right, 44), new Row(Side.Right, 30, 19, Trees.Broadleaf) { LiftFromRoad = 0, Gaps = 0.3f }), new Within(2230, 2450, new Pavement(Side.Right, 12)), Flowers,
                .. Pavements(Side.Both),
                new Within(1650, 2130, new Row(Side.Left, 4.6f, 17, Trees.Broadleaf) { LiftFromRoad = 0, Gaps = 0.25f }),
                new Row(Side.Both, 20, 36, Loft) { LiftFromRoad = 0 }, new Row(Side.Both, 56, 50, Loft) { LiftFromRoad = 0 },
                new Overhead(Gantry(1, 2), 1960),
            ], stripe: 0x3C7464, wall: 0xB09078),
            Street("trench", 3060,
            [
                new TrenchWall(), .. Masts(Sodium), new Row(Side.Both, 24, 33, Loft), new Row(Side.Both, 7, 17, Trees.Broadleaf) { Gaps = 0.25f },
                new Overhead(StreetBridge, 2930, 2995), new Overhead(LaneSignals, 2640),
            ]),
            Street("tunnel", 4230, [new BoxTunnel()]) with { Bed = RoadBed.Tunnel },
            Street("ramp", 4600,
            [
                new TrenchWall(), .. Masts(Sodium), new Row(Side.Both, 7, 13, Trees.Broadleaf, Trees.Autumn, Trees.Poplar),
                new Overhead(StreetBridge, 4280), new Overhead(Gantry(3, 2), 4540),
            ]),
            Street("stadium", 5440,
            [
                .. Masts(WhiteLight), new Row(Side.Both, 3, 18, Banner) { Facing = Facing.Traffic, LiftFromRoad = 0 },
                new Scatter(Side.Right, 8, 70, 16, Trees.Broadleaf, Trees.Autumn, Trees.Poplar) { Grouped = 0.2f },
                new Scatter(Side.Left, 6, 24, 9, Trees.Bush, Trees.Oleander),
                new Within(4600, 4850, new Scatter(Side.Left, 8, 50, 8, Trees.Broadleaf, Trees.Autumn)), new Within(5260, 5440, new Scatter(Side.Left, 8, 60, 18, Trees.Broadleaf, Trees.Autumn, Trees.Poplar)),
                new Overhead(Footbridge.Span, 5000), new Overhead(Gantry(3, 4), 5330),
            ]) with { Soil = Soil.Forest, LeftSlope = 14, RightSlope = 14 },
            Deck("bridge", 6700, [.. Masts(WhiteLight), new SuspensionBridge(5780, 6260),
                // Gardens below the approaches.
                new Within(5440, 5690, new Scatter(Side.Both, 12, 150, 16, Trees.Copse, Trees.Copse, Trees.Poplar) { Grouped = 0.1f, Largest = 1.5f }), new Within(6330, 6700, new Scatter(Side.Left, 12, 90, 9, Trees.Copse, Trees.Poplar) { Grouped = 0.3f, Largest = 1.5f }),
                new Overhead(Gantry(5, 4), 6600)], stripe: 0xC8483C) with { Paving = 0x787470 },
            Deck("quays", 7600,
            [
                .. Masts(Sodium), Flowers, new Row(Side.Both, 5, 17, Trees.Palm) { Shift = 480 },
                new Row(Side.Left, 36, 60, OfficeBlock, Skyscraper) { LiftFromRoad = 0 },
                new Within(7360, 7600, new Pavement(Side.Right, 40), new Row(Side.Right, 13, 16, Trees.Broadleaf) { LiftFromRoad = 0, Gaps = 0.3f }), new Within(7370, 7480, new Row(Side.Right, 44, 52, OfficeBlock) { LiftFromRoad = 0 }),
                new Overhead(LaneSignals, 7150), new Overhead(Flyover, 7490, 7560),
            ], stripe: 0x3070B8) with { PaintedLane = (3, 0x3C6480) },
            Street("noise walls", 8800,
            [
                new NoiseWall(Side.Both), .. Masts(Sodium), new Row(Side.Both, 42, 56, Flats), new Row(Side.Both, 7, 16, Trees.Poplar) { Gaps = 0.4f },
                new Overhead(Gantry(7, 6), 7900, 8560), new Overhead(Footbridge.Span, 8220), new Overhead(Flyover, 8730),
            ], stripe: 0xD8A830) with { Paving = 0x3C3D44 },
            Deck("night market", 10000,
            [
                .. Masts(0xB470A8, 0x60A0BC), new Pavement(Side.Both, 10), .. Pavements(Side.Both), new Overhead(Lanterns, [.. Enumerable.Range(0, 26).Select(static i => 8860 + i * 43f)]), new Row(Side.Both, 18.5f, 27, NeonHouse) { LiftFromRoad = 0 },
                new Row(Side.Both, 52, 50, OfficeBlock, Skyscraper) { LiftFromRoad = 0 },
                new Overhead(LaneSignals, 9180), new Overhead(Gantry(7, 6), 9640),
            ], stripe: 0xA83C8C) with { PaintedLane = (3, 0x7C3C50) },
        ],
        Landmarks =
        [
            new Overhead(GateHouse.Span, 405),
            Opposite, new ElevatedRailway(1640, 2280, 2680, Height: 15),
            new Beside(CityLandmarks.Stadium, 5150, -135), new PlacedProp(CityLandmarks.TelevisionTower, 1420, -1100), new PlacedProp(CityLandmarks.LanternTower, -1225, 430, 10) { Scale = 1.5f },
            new PlacedProp(Port.Freighter, 1900, -300, 80) { Height = River }, new PlacedProp(Port.Crane, 1650, -660, 10), new PlacedProp(Port.Crane, 1760, -682, 10),
            new PlacedProp(Seaside.SailingBoat, 1150, -350, 40) { Height = River }, new PlacedProp(Seaside.SailingBoat, 900, -900, 10) { Height = River },
            new PlacedProp(Seaside.FishingBoat, 820, -1060, 40) { Height = River },
            new PlacedProp(Pier.Deck, 812, -1165, -90) { Height = 0.5f }, new PlacedMover(MoverKind.FerrisWheel, 812 - Pier.Length - 24, -1165, 30.5f),
            new PlacedMover(MoverKind.Balloon, -1203, -423, 44), new PlacedMover(MoverKind.Balloon, -1198, -330, 60), new PlacedMover(MoverKind.Balloon, -1222, -225, 47),
            new PlacedMover(MoverKind.Gulls, 1380, -150, 40), new PlacedMover(MoverKind.Gulls, 960, -1000, 22),
        ],
        Filling =
        [
            new Woodland(1050, 750, 230, 60, Trees.Copse),
            new CityBlocks(
                new(-1250, 100, 750, 48), new(-1450, -900, 450, 36), new(150, -1000, 480, 52), new(1350, -1200, 420, 40), new(100, 300, 450, 40),
                new(-900, 1750, 400, 30), new(1330, 760, 400, 0)),
        ],
    };

    /// <param name="stripe">The colour of the band along both barriers, by which a district is known.</param>
    private static Stretch Street(string name, float until, Scenery[] scenery, uint stripe = 0x2C7C80, uint wall = 0xA8A49C) =>
        new(name, until)
        {
            Soil = Soil.Paved, LeftSlope = 2, RightSlope = 2,
            Scenery =
            [
                .. Barrier(Side.Left, stripe, wall), .. Barrier(Side.Right, stripe, wall),
                new Row(Side.Both, 1.06f, 10, Reflector) { LiftFromRoad = 0, Facing = Facing.Traffic },
                new Row(Side.Both, 1.06f, 50, Plate) { LiftFromRoad = 0, Facing = Facing.Traffic, Shift = 5 },
                .. scenery,
            ],
        };

    /// <summary>
    /// Puts a Viaduct ahead of the caller's scenery, hands the list to Street, which sets its
    /// barriers, reflectors and plates before both, and then changes the bed of the result to a
    /// bridge. Both colours are passed on explicitly, so for a deck the defaults on this line count
    /// and those of Street do not; a new default colour must be entered in both places to keep them
    /// alike. The park, for example, gives only a stripe, 0x5C9C40, and gets its wall 0xA8A49C from
    /// here. A caller's own "with" runs last and can still set Paving or PaintedLane.
    /// </summary>
    private static Stretch Deck(string name, float until, Scenery[] scenery, uint stripe = 0x2C7C80, uint wall = 0xA8A49C) =>
        Street(name, until, [new Viaduct(), .. scenery], stripe, wall) with { Bed = RoadBed.Bridge };

    /// <summary>Buildings in turn, so that no two alike are neighbours.</summary>
    private static Row Front(Side side, float beside, Prop[] buildings) =>
        new(side, beside, 52, buildings) { LiftFromRoad = 0, IsInTurn = true, Shift = side == Side.Left ? 20 : 0 };

    /// <summary>Bus stops behind the barrier, and people around them.</summary>
    private static Scenery[] Pavements(Side side) =>
    [
        new Row(side, 3.2f, 136, StreetLife.BusStop) { LiftFromRoad = 0, Shift = 20 },
        new Row(side, 7.2f, 23, StreetLife.Passers) { LiftFromRoad = 0, Gaps = 0.25f, Facing = Facing.Traffic },
    ];

    /// <summary>Lamp masts on the left and the right in turn.</summary>
    private static Scenery[] Masts(uint left, uint? right = null) =>
    [
        new Row(Side.Left, 1.3f, 58, Mast(left)) { LiftFromRoad = 0 },
        new Row(Side.Right, 1.3f, 58, Mast(right ?? left)) { LiftFromRoad = 0, Shift = -29 },
    ];
}
