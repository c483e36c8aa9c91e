/*
 * Builds the single plan of the coast map as one static initialiser without helper methods, so
 * each stretch spells out its own soil, slopes, rails and scenery. The road is a closed ring of
 * knots, and the land around it comes from a shore outline, a list of hills and a list of islands.
 * Stretches place things by distance along the road and offset from it, whereas Landmarks and
 * Filling use fixed x and z. Nothing ties the two systems together: if a knot moves, the roadside
 * scenery goes with it, but hills, shore, landmarks and woods stay and must be checked by hand.
 */
namespace Slipline.Content.Maps;

/// <summary>A highway loop between the sea and the hills. It is driven with the sea on the right.</summary>
internal static class Coast
{
    /// <summary>
    /// The level of the sea, used for SeaLevel and as the Height of all the sea stacks, sailing
    /// boats and fishing boats in Landmarks, so they follow when it changes. The fishing boats of
    /// the town do not use it, because they are rows on the beach placed from the road. The pier
    /// deck keeps its own height of 0.5, which is 5.5 above this level. The lowest road knots are
    /// also at 0.5, so raising the sea by that much would bring it level with the road near the
    /// plain and the beach.
    /// </summary>
    private const float Sea = -5;

    /// <summary>
    /// Several numbers are repeated and must change together. The island at (2600, -300) is an
    /// entry in Islands, a hill and a wood, with radii 560, 700 and 520, and the one at (3300, 900)
    /// likewise. The lighthouse and its beam share (975, -790), each turbine mast shares x, z and
    /// turn with its rotor, and the Ferris wheel stands 24 past the end of the pier. The ends of
    /// the stretches must rise. Straight lines between the 22 knots add up to about 8370 m, so the
    /// last end, 9000, reaches past that sum and leaves room for the curves.
    /// </summary>
    public static readonly MapPlan Plan = new()
    {
        Key = "coast",
        Name = "Coast",
        Info = "Cliffs, a bridge and a town by the sea, then woods and open country.",
        Theme = new CoastTheme(),
        CardViews = [new(610, 3, 6), new(1265, -6, 6), new(2010, 2, 4)],
        PhotoSpots = [290, 575, 1260, 1950, 2490, 2800, 3640, 4500, 5330, 6200, 6950, 8000],
        SpawnDistances = [60, 1700, 3450, 5300, 7700],
        Road = new RoadPlan
        {
            // Too narrow for a car to pass the traffic along the rail or down the centre line.
            ShoulderWidth = 0.25f, MedianWidth = 0.3f,
            Knots =
            [
                // Up the coast.
                new(860, -1560, 6), new(960, -1290, 15), new(850, -980, 21), new(930, -680, 20), new(880, -380, 15),
                // Over the inlet, through the town.
                new(890, 40, 11), new(835, 340, 2), new(850, 690, 1), new(770, 990, 3),
                // Through the headland and the woods.
                new(560, 1280, 8), new(200, 1440, 12), new(-180, 1400, 17), new(-520, 1170, 22), new(-560, 820, 17),
                new(-340, 520, 20), new(-420, 170, 11),
                // Across the plain, back to the sea.
                new(-700, -120, 3), new(-770, -560, 1), new(-640, -1000, 0.5f), new(-360, -1390, 1), new(60, -1610, 0.5f), new(500, -1740, 1),
            ],
        },
        Land = new LandPlan
        {
            SeaLevel = Sea,
            Shore =
            [
                new(-3000, -3400), new(-1100, -2350, 0.3f), new(-300, -1830, 0), new(200, -1790, 0), new(560, -1870, 0), new(840, -1800, 0.2f),
                new(960, -1620), new(1010, -1330), new(965, -1180), new(892, -1020), new(930, -940), new(1110, -930), new(1150, -860), new(1080, -780),
                new(975, -700),
                new(985, -560), new(930, -360), new(760, -270), new(560, -180), new(620, -60), new(790, -40), new(960, 30, 0.7f),
                new(898, 300, 0.1f), new(908, 560, 0.1f), new(960, 760, 0.3f), new(930, 1040), new(1020, 1250), new(860, 1520), new(500, 1720), new(300, 2200),
                new(900, 3600),
                new(-6000, 6000), new(-6000, -3000),
            ],
            Hills =
            [
                // The cliffs and what stands behind them.
                new(930, -1260, 300, 20, 0.15f), new(900, -950, 330, 25, 0.15f), new(980, -860, 260, 18, 0.1f), new(930, -560, 330, 12, 0.15f),
                new(560, -900, 460, 105, 0.6f), new(600, -1300, 280, 55, 0.4f), new(640, -480, 300, 60, 0.5f),
                // Around the town, and the headland of the tunnel.
                new(480, 380, 380, 95, 0.5f), new(350, 1330, 420, 70, 0.3f), new(560, 900, 260, 50, 0.4f), new(770, 1090, 210, 58, 0.3f),
                new(-150, 900, 360, 65, 0.3f), new(100, -500, 420, 40, 0.3f),
                // Rolling fields.
                new(-1200, -350, 400, 42, 0.1f), new(-330, -430, 330, 40, 0.1f), new(-1090, -1020, 360, 36, 0.1f), new(-330, -900, 290, 32, 0.1f),
                new(-800, -1560, 330, 26, 0.1f),
                // Dunes behind the beach.
                new(-330, -1250, 190, 9, 0.2f), new(-60, -1470, 170, 11, 0.2f), new(220, -1560, 180, 12, 0.2f), new(520, -1600, 180, 10, 0.2f),
                // The mountains.
                new(-1500, 900, 1100, 290, 0.9f), new(-900, 1900, 1000, 260, 0.9f), new(-2300, -300, 1300, 360, 0.9f),
                new(-3400, 1500, 1500, 460, 0.95f), new(-1900, -1900, 900, 170, 0.7f), new(-1900, -1000, 700, 120, 0.7f),
                // Islands.
                new(2600, -300, 700, 120, 0.8f), new(3300, 900, 900, 190, 0.85f),
            ],
            Islands = [new(2600, -300, 560), new(3300, 900, 720), new(1750, -1500, 160)],
        },
        Stretches =
        [
            new("cliffs", 1290)
            {
                // Of all the stretches here, this one alone sets HasSeaView; the others keep the
                // default. The terraces on the left depend on offsets that interleave: from 20 to
                // 285 the walls stand at 17, 26, 36 and 48, and the olives halfway between them at
                // 21.5, 31 and 42, so moving a wall means moving the trees beside it. The second
                // group starts at 285, exactly where the first stops, with fewer walls. Cypresses
                // at 58 then divide the walls from the hamlet, whose houses lie at -74 and beyond.
                // Beside takes a negative offset for the left, while Row takes a side and a
                // positive one.
                Soil = Soil.Heath, LeftSlope = 14, RightSlope = 10, HasSeaView = true, Paving = 0x685A54,
                Scenery =
                [
                    .. Rails.StoneWall(Side.Right), .. Rails.Steel(Side.Left), new Bends(),
                    new Row(Side.Left, 1.7f, 46, Roadside.Lamp),
                    new Scatter(Side.Left, 6, 70, 11, Trees.StonePine, Trees.StonePine, Trees.Cypress, Trees.Olive) { Grouped = 0.5f, Steepest = 0.7f },
                    new Scatter(Side.Both, 3, 50, 46, Trees.Bush, Trees.Bush, Trees.Broom, Trees.Bush, Trees.Rock) { Grouped = 0.3f, Steepest = 0.68f, Smallest = 0.6f },
                    new Scatter(Side.Left, 1.7f, 8, 70, Trees.Grass, Trees.Grass, Trees.Grass, Trees.Broom) { Grouped = 0.1f, Largest = 1.1f },
                    // Terraces with olives above the start, under a hamlet.
                    new Within(20, 285,
                        new Row(Side.Left, 17, Hillside.WallLength, Hillside.DryWall) { Gaps = 0.08f }, new Row(Side.Left, 26, Hillside.WallLength, Hillside.DryWall) { Gaps = 0.12f },
                        new Row(Side.Left, 36, Hillside.WallLength, Hillside.DryWall) { Gaps = 0.12f }, new Row(Side.Left, 48, Hillside.WallLength, Hillside.DryWall) { Gaps = 0.2f },
                        new Row(Side.Left, 21.5f, 9, Trees.Olive) { Gaps = 0.3f }, new Row(Side.Left, 31, 10, Trees.Olive) { Gaps = 0.25f }, new Row(Side.Left, 42, 11, Trees.Olive) { Gaps = 0.25f }),
                    new Within(285, 430,
                        new Row(Side.Left, 22, Hillside.WallLength, Hillside.DryWall) { Gaps = 0.15f }, new Row(Side.Left, 38, Hillside.WallLength, Hillside.DryWall) { Gaps = 0.2f },
                        new Row(Side.Left, 13, 8, Trees.Olive) { Gaps = 0.4f }, new Row(Side.Left, 29, 10, Trees.Olive) { Gaps = 0.3f }),
                    new Scatter(Side.Left, 11, 110, 6, Hillside.Outcrop) { Grouped = 0.3f, Steepest = 0.55f },
                    new Beside(Houses.Church, 262, -104), new Beside(Houses.Cottage, 205, -74), new Beside(Houses.Cottage, 222, -88), new Beside(Houses.Cottage, 240, -76),
                    new Beside(Houses.Cottage, 286, -84), new Beside(Houses.Cottage, 300, -98), new Within(200, 300, new Row(Side.Left, 58, 12, Trees.Cypress) { Gaps = 0.3f }),
                    // An old fence above the sea, between flowers.
                    new Row(Side.Right, 11, 3, Roadside.FencePost), new Scatter(Side.Right, 3, 30, 46, Trees.Broom, Trees.Oleander, Trees.Grass) { Grouped = 0, Steepest = 0.68f },
                    new Scatter(Side.Right, 5, 40, 3, Trees.StonePine),
                    new Beside(Signs.Gantry("Ahead"), 260, 10.9f, Facing.Traffic), new Beside(Signs.Board("Lookout"), 560, 11.5f, Facing.Traffic),
                    new Beside(Roadside.Limit, 40, 10.8f, Facing.Traffic), new Beside(Houses.Cottage, 330, -60), new Beside(Houses.Cottage, 370, -78),
                    new Beside(Houses.Cottage, 900, -66),
                    // An olive grove with its farm, on the last slope before the bridge.
                    new Within(970, 1230, new Row(Side.Left, 20, 9, Trees.Olive) { Gaps = 0.15f }, new Row(Side.Left, 29, 9, Trees.Olive) { Gaps = 0.15f }, new Row(Side.Left, 38, 9, Trees.Olive) { Gaps = 0.15f }),
                    new Beside(Houses.Cottage, 1090, -62), new Beside(Houses.Cottage, 1112, -66), new Within(1040, 1180, new Row(Side.Left, 47, 10, Trees.Cypress)),
                ],
            },
            new("bridge", 1640)
            {
                Bed = RoadBed.Bridge, Soil = Soil.Heath, Paving = 0x78746C,
                Scenery = [new Bridge(0.28f, 0.72f), .. Rails.Parapet(Side.Both), new Row(Side.Both, 1.05f, 50, Roadside.Lamp) { LiftFromRoad = 0 }],
            },
            new("town", 2560)
            {
                Soil = Soil.Town, LeftSlope = 40, RightSlope = 22, Paving = 0x4C4A4E,
                Scenery =
                [
                    .. Rails.Promenade(Side.Right, 6.5f), .. Rails.Promenade(Side.Left, 9.5f),
                    new Row(Side.Right, 2.4f, 24, Trees.Palm), new Row(Side.Both, 1.5f, 24, Roadside.Lantern) { Shift = 12, LiftFromRoad = 0 },
                    new Row(Side.Left, 9, 11, Houses.Terrace) { Gaps = 0.08f, LiftFromRoad = 0.03f, Shift = 60 },
                    new Row(Side.Left, 28, 24, Houses.Cottage) { Gaps = 0.3f, Shift = 60 },
                    new Row(Side.Left, 50, 24, Houses.Cottage) { Gaps = 0.2f, Shift = 70 },
                    new Row(Side.Right, 3, 24, Trees.Oleander) { Shift = 6, Gaps = 0.4f, LiftFromRoad = 0.1f },
                    new Scatter(Side.Left, 22, 110, 9, Trees.StonePine, Trees.Cypress, Trees.Broadleaf),
                    new Row(Side.Left, 72, 19, Houses.Cottage, Houses.Cottage, Trees.Cypress) { Gaps = 0.2f, Shift = 80 },
                    new Row(Side.Left, 100, 23, Houses.Cottage, Trees.Cypress, Trees.Broadleaf) { Gaps = 0.2f, Shift = 80 },
                    new Row(Side.Left, 5, 6.3f, ParkedCars.Estate, ParkedCars.Saloon, ParkedCars.Estate, ParkedCars.Van) { Gaps = 0.55f, LiftFromRoad = 0.03f, Facing = Facing.Traffic },
                    new Row(Side.Right, 4.6f, 16, Roadside.Bench, Roadside.Planter) { Gaps = 0.2f, LiftFromRoad = 0.03f },
                    new Within(1640, 2540, new Scatter(Side.Right, 10, 34, 13, Seaside.Parasol) { Grouped = 0.3f }), new Scatter(Side.Right, 8, 20, 8, Trees.Grass) { Grouped = 0.5f },
                    // Huts and boats stand in groups, with a view of the sea between them.
                    new Within(1850, 1885, new Row(Side.Right, 13, 3.2f, Seaside.BeachHut)), new Within(2060, 2100, new Row(Side.Right, 14, 3.2f, Seaside.BeachHut)), new Within(2270, 2300, new Row(Side.Right, 13, 3.2f, Seaside.BeachHut)),
                    new Within(1930, 1990, new Row(Side.Right, 24, 13, Seaside.FishingBoat)), new Within(2180, 2230, new Row(Side.Right, 22, 13, Seaside.FishingBoat)), new FlagRow(6, 48),
                    new Beside(Houses.Church, 2130, -64), new Beside(Signs.Board("Town"), 1700, 10.9f, Facing.Traffic),
                    new Beside(Signs.Gantry("Beach"), 1980, 11.4f, Facing.Traffic),
                    new Beside(Signs.Billboard("Soda"), 2440, -24, Facing.Traffic),
                ],
            },
            new("tunnel", 3330) { Bed = RoadBed.Tunnel, Soil = Soil.Heath, LeftSlope = 10, RightSlope = 12, Scenery = [new Tunnel("Tunnel")] },
            new("woods", 5000)
            {
                Soil = Soil.Forest, Paving = 0x484A4C,
                Scenery =
                [
                    .. Rails.Steel(Side.Both), new Bends(),
                    new Row(Side.Both, 1.4f, 50, Roadside.Marker) { Facing = Facing.Traffic }, new Row(Side.Right, 1.7f, 60, Roadside.Lamp),
                    new Scatter(Side.Both, 5, 36, 19, Trees.Pine, Trees.Pine, Trees.Pine, Trees.Pine, Trees.Pine, Trees.Broadleaf, Trees.Autumn) { Grouped = 0, Steepest = 0.6f },
                    new Scatter(Side.Both, 40, 80, 3, Trees.Firs) { Grouped = 0, Steepest = 0.6f, Smallest = 0.9f },
                    new Scatter(Side.Both, 2.5f, 8, 9, Trees.Bush), new Scatter(Side.Both, 1.7f, 4, 26, Trees.Grass) { Grouped = 0.2f, Largest = 1 },
                    new Beside(Signs.Gantry("Woods"), 3420, 10.9f, Facing.Traffic), new Overhead(Country.Aqueduct, 4130),
                    new Beside(Country.Cabin, 3900, 34), new Beside(Country.LogPile, 3925, 22), new Beside(Country.LogPile, 4300, -20),
                    new Beside(Country.Cabin, 4560, -36),
                ],
            },
            new("fields", 5950)
            {
                Soil = Soil.Fields, RightSlope = 60, Paving = 0x746E64,
                Scenery =
                [
                    .. Rails.Steel(Side.Both), new Railway(Side.Right, 16) { Until = 7300 },
                    new Row(Side.Both, 1.4f, 50, Roadside.Marker) { Facing = Facing.Traffic }, new Wires(Side.Left, 7, 46),
                    new Row(Side.Right, 1.7f, 60, Roadside.Lamp),
                    new Scatter(Side.Left, 20, 130, 10, Country.HayBale) { Grouped = 0.6f },
                    new Scatter(Side.Right, 40, 160, 8, Country.HayBale) { Grouped = 0.6f },
                    new Scatter(Side.Both, 30, 200, 4, Trees.Broadleaf, Trees.Poplar, Trees.Poplar) { Grouped = 0.6f },
                    new Scatter(Side.Both, 2.2f, 9, 44, Trees.Poppies) { Grouped = 0.2f },
                    new Beside(Country.Barn, 5400, -60), new Beside(Country.Silo, 5414, -70), new Beside(Country.Silo, 5421, -70),
                    new Beside(Houses.Cottage, 5365, -48),
                    new Beside(Signs.Billboard("Tyres"), 5250, -19, Facing.Traffic), new Beside(Country.Barn, 5800, 90),
                ],
            },
            new("lavender", 6650)
            {
                Soil = Soil.Meadow, LeftSlope = 110, RightSlope = 60,
                Scenery =
                [
                    .. Rails.Steel(Side.Both),
                    new Rows(Side.Left, 8, 66, 2.9f, 0.5f, 0x7450B0, 0x9C74DC), new Row(Side.Both, 3.4f, 2.4f, Trees.Lavender) { Facing = Facing.Any },
                    new Row(Side.Left, 1.6f, 52, Roadside.Lantern), new Row(Side.Left, 5.6f, 2.4f, Trees.Lavender) { Facing = Facing.Any },
                    new Row(Side.Left, 7.5f, 26, Trees.Cypress) { Gaps = 0.2f }, new Row(Side.Left, 72, 9, Trees.Cypress) { Gaps = 0.1f },
                    new Row(Side.Both, 1.4f, 50, Roadside.Marker) { Facing = Facing.Traffic },
                    new Beside(Houses.Cottage, 6250, -84), new Beside(Houses.Cottage, 6264, -92), new Beside(Country.Barn, 6225, -88),
                    new Row(Side.Right, 30, 11, Trees.Olive) { Gaps = 0.1f }, new Row(Side.Right, 42, 11, Trees.Olive) { Gaps = 0.1f },
                ],
            },
            new("avenue", 7500)
            {
                Soil = Soil.Meadow, RightSlope = 50, Paving = 0x6C5C54,
                Scenery =
                [
                    .. Rails.StoneWall(Side.Both),
                    new Row(Side.Both, 3.4f, 17, Trees.Plane), new Row(Side.Both, 1.5f, 39, Roadside.Lantern),
                    new Scatter(Side.Both, 1.8f, 5, 22, Trees.Grass, Trees.Grass, Trees.Broom) { Grouped = 0.2f, Largest = 1 },
                    new Scatter(Side.Both, 20, 140, 5, Trees.Broadleaf, Trees.Bush) { Grouped = 0.6f },
                    new Beside(Houses.Cottage, 6900, -34), new Beside(Houses.Cottage, 7120, -30), new Beside(Country.Barn, 7150, -52),
                    new Beside(Signs.Billboard("Fuel"), 7440, -17, Facing.Traffic),
                ],
            },
            new("dunes", 9000)
            {
                Soil = Soil.Sand, RightSlope = 16,
                Scenery =
                [
                    .. Rails.Parapet(Side.Right), .. Rails.Steel(Side.Left),
                    new Row(Side.Right, 1.6f, 40, Roadside.Lamp),
                    new Row(Side.Right, 4, 16, Trees.Palm) { Gaps = 0.3f }, new Scatter(Side.Left, 5, 90, 7, Trees.Palm, Trees.Palm, Trees.StonePine),
                    new Scatter(Side.Left, 2.5f, 40, 50, Trees.Grass, Trees.Grass, Trees.Grass, Trees.Bush), new Scatter(Side.Right, 2.5f, 12, 14, Trees.Grass),
                    new Row(Side.Right, 14, 3.2f, Seaside.BeachHut) { Gaps = 0.6f }, new Scatter(Side.Right, 22, 45, 16, Seaside.Parasol) { Grouped = 0 },
                    new Beside(Signs.Gantry("Port"), 7700, 10.9f, Facing.Traffic), new Beside(Signs.Board("Surf", 5), 8200, 14, Facing.Traffic),
                    new Beside(Houses.Terrace, 8500, -30), new Beside(Houses.Terrace, 8511, -30),
                    new Beside(Signs.Billboard("Hotel"), 8470, -26, Facing.Traffic),
                ],
            },
        ],
        Landmarks =
        [
            new PlacedProp(Seaside.LighthouseTower, 975, -790, 200) { Scale = 1.4f }, new PlacedMover(MoverKind.LighthouseBeam, 975, -790, 37.5f),
            new PlacedProp(Seaside.SeaStack, 1070, -1180) { Height = Sea }, new PlacedProp(Seaside.SeaStack, 1120, -1120) { Height = Sea },
            new PlacedProp(Seaside.SeaStack, 1050, -520) { Height = Sea, Scale = 1.3f },
            new PlacedProp(Seaside.SailingBoat, 1100, -1420, 20) { Height = Sea }, new PlacedProp(Seaside.SailingBoat, 1210, -1290, 140) { Height = Sea },
            new PlacedProp(Seaside.SailingBoat, 1170, -1010, 60) { Height = Sea }, new PlacedProp(Seaside.FishingBoat, 1065, -1370, 40) { Height = Sea },
            new PlacedProp(Seaside.SeaStack, 1035, -1300) { Height = Sea, Scale = 0.7f }, new PlacedProp(Seaside.SeaStack, 1150, -1390) { Height = Sea },
            new PlacedProp(Seaside.SailingBoat, 1300, -600, 30) { Height = Sea }, new PlacedProp(Seaside.SailingBoat, 1480, -380, 50) { Height = Sea },
            new PlacedProp(Seaside.SailingBoat, 1250, 250, 10) { Height = Sea },
            new PlacedProp(Seaside.SailingBoat, 1150, 720, 80) { Height = Sea }, new PlacedProp(Seaside.FishingBoat, 960, 420, 120) { Height = Sea },
            new PlacedProp(Seaside.FishingBoat, 950, 480, 170) { Height = Sea },
            new PlacedProp(Seaside.SailingBoat, 1330, -1300, 70) { Height = Sea }, new PlacedProp(Seaside.SailingBoat, 700, -2100, 120) { Height = Sea },
            new PlacedProp(Pier.Deck, 893, 640, 90) { Height = 0.5f }, new PlacedMover(MoverKind.FerrisWheel, 893 + Pier.Length + 24, 640, 31.5f),
            new PlacedProp(Country.TurbineMast, -1050, -250, 120), new PlacedMover(MoverKind.TurbineRotor, -1050, -250, 60.5f, 120),
            new PlacedProp(Country.TurbineMast, -1130, -480, 120), new PlacedMover(MoverKind.TurbineRotor, -1130, -480, 60.5f, 120),
            new PlacedProp(Country.TurbineMast, -1080, -720, 120), new PlacedMover(MoverKind.TurbineRotor, -1080, -720, 60.5f, 120),
            new PlacedMover(MoverKind.Balloon, -520, -700, 120), new PlacedMover(MoverKind.Balloon, -350, -480, 170), new PlacedMover(MoverKind.Balloon, -980, -900, 210),
            new PlacedMover(MoverKind.Gulls, 950, -1380, 16), new PlacedMover(MoverKind.Gulls, 950, -830, 20), new PlacedMover(MoverKind.Gulls, 890, -200, 32),
            new PlacedMover(MoverKind.Gulls, 880, 500, 18), new PlacedMover(MoverKind.Gulls, 300, -1720, 16),
        ],
        Filling =
        [
            new Woodland(500, -900, 400, 170, Trees.Copse, Trees.Copse, Trees.Firs), new Woodland(600, -1300, 280, 70, Trees.Copse),
            new Woodland(640, -480, 300, 70, Trees.Copse), new Woodland(480, 380, 380, 150, Trees.Copse, Trees.Copse, Trees.Firs),
            new Woodland(350, 1330, 420, 230, Trees.Firs) { Grouped = 0.2f, FromRoad = 20 }, new Woodland(560, 900, 260, 70, Trees.Copse, Trees.Firs),
            new Woodland(770, 1090, 150, 190, Trees.StonePine, Trees.Cypress, Trees.Broadleaf) { Grouped = 0, FromRoad = 4, Steepest = 0.6f },
            new Woodland(-150, 900, 460, 260, Trees.Firs, Trees.Firs, Trees.Firs, Trees.Copse) { Grouped = 0.2f },
            new Woodland(-1050, 700, 700, 330, Trees.Firs) { Grouped = 0.3f, Largest = 1.6f },
            new Woodland(-600, 1600, 500, 230, Trees.Firs) { Grouped = 0.3f, Largest = 1.6f },
            new Woodland(-1600, -500, 700, 130, Trees.Firs, Trees.Copse) { Largest = 1.6f },
            new Woodland(-100, -650, 650, 150, Trees.Copse, Trees.Copse, Trees.Poplar),
            new Woodland(-1000, -1200, 600, 110, Trees.Copse, Trees.Copse, Trees.Poplar), new Woodland(200, -1350, 400, 60, Trees.Copse) { FromRoad = 130 },
            // The headland of the lighthouse, and the heights above the cliffs.
            new Woodland(1050, -860, 100, 70, Trees.StonePine, Trees.Cypress, Trees.Olive, Trees.Bush, Hillside.Outcrop, Hillside.Outcrop) { FromRoad = 26, Grouped = 0.2f },
            new Woodland(1075, -860, 60, 9, Houses.Cottage) { FromRoad = 70, Grouped = 0 },
            new Woodland(800, -1020, 170, 60, Trees.StonePine, Trees.Cypress, Trees.Olive, Hillside.Outcrop) { FromRoad = 30, Grouped = 0.3f, Steepest = 0.65f },
            // The islands across the water.
            new Woodland(2600, -300, 520, 130, Trees.Copse, Trees.Copse, Trees.Firs) { Grouped = 0.3f, Largest = 1.8f }, new Woodland(2300, -420, 240, 40, Houses.Cottage) { Largest = 1.5f },
            new Woodland(3300, 900, 640, 110, Trees.Copse, Trees.Firs) { Grouped = 0.3f, Largest = 1.8f },
            new Woodland(560, 430, 300, 60, Houses.Cottage) { Grouped = 0.4f }, new Woodland(620, -480, 260, 26, Houses.Cottage),
        ],
    };
}
