/*
 * Builds the single plan of the canyon map as static data: a ring of road knots, land shaped by
 * CanyonLand, and scenery in three layers. Stretches dress the road by distance along it, Filling
 * spreads homesteads away from it, and Landmarks stand at fixed x and z. Desert makes every
 * stretch but the two bridges, with plants from Scrub and rock banks from Cut in its list, while
 * Rock and Turbines fill the landmarks. These helpers run while the Plan field is being
 * initialised, when it is still null, so none of them may read it. An edit to a helper reaches all
 * its callers.
 */
using static Slipline.Content.Maps.DesertPlants;
using static Slipline.Content.Maps.Rocks;

namespace Slipline.Content.Maps;

/// <summary>A highway of three lanes that climbs from dry flats through a canyon to a plateau, driven anticlockwise.</summary>
internal static class Canyon
{
    /// <summary>From the road's line to the mast of a sign.</summary>
    private const float SignPost = 7.9f;

    /// <summary>
    /// The ends of the stretches must rise, since each begins where the one before stops; the last,
    /// 10000, is one lap of 50 knots about 200 m apart. Distances inside a stretch count from the
    /// start of the lap, so moving an end means checking its contents too. At the truck stop, for
    /// example, the right side has no scrub from 340 to 650, which keeps the concrete of 350 to 640
    /// clear by 10 m at both ends. On the left, 415 to 485 gets a mix without cacti, 35 m either
    /// way from the motel at 450; negative offsets lie left.
    /// </summary>
    public static readonly MapPlan Plan = new()
    {
        Key = "canyon",
        Name = "Canyon",
        Info = "Three lanes one way, past red rock, a dam and the open flats.",
        LockedByChapter = 1,
        TrafficWeaveMultiplier = 1.15f,
        Theme = new CanyonTheme(),
        OwnSources = ["src/Content/Maps/Canyon"],
        CardViews = [new(1975, 0, 5), new(4930, 0, 5), new(5960, 0, 4)],
        PhotoSpots = [330, 1250, 1990, 2560, 3150, 4150, 4950, 5560, 5930, 6900, 7900, 8700],
        SpawnDistances = [60, 2000, 4300, 6000, 7800],
        // A knot every 200 m; no bend is tighter than 630 m.
        Road = RoadPlan.Highway(lanes: 3,
        [
            new(1589.9f, -794.8f, 2), new(1592.8f, -594.9f, 2), new(1592.8f, -394.9f, 2), new(1591.7f, -194.9f, 2), new(1571.0f, 3.8f, 2),
            new(1504.2f, 191.6f, 5), new(1390.1f, 355.3f, 7), new(1252.4f, 500.2f, 10), new(1133.4f, 660.5f, 14), new(1037.9f, 836.2f, 19),
            new(921.3f, 998.0f, 23), new(766.2f, 1123.3f, 28), new(584.5f, 1206.2f, 32), new(399.6f, 1282.0f, 36), new(230.2f, 1388.1f, 41),
            new(55.8f, 1485.2f, 46), new(-137.1f, 1535.9f, 50), new(-336.5f, 1533.9f, 52), new(-528.4f, 1479.6f, 55), new(-701.6f, 1380.4f, 58),
            new(-850.8f, 1247.7f, 60), new(-971.0f, 1088.3f, 60), new(-1061.2f, 910.0f, 60), new(-1144.7f, 728.3f, 60), new(-1256.7f, 563.1f, 60),
            new(-1393.3f, 417.0f, 60), new(-1510.6f, 255.8f, 60), new(-1578.5f, 68.4f, 63), new(-1590.3f, -130.6f, 65), new(-1546.7f, -325.2f, 68),
            new(-1470.4f, -510.0f, 65), new(-1389.0f, -692.7f, 63), new(-1307.7f, -875.4f, 60), new(-1221.3f, -1055.7f, 57), new(-1108.2f, -1220.2f, 55),
            new(-958.8f, -1352.3f, 52), new(-781.4f, -1443.5f, 43), new(-587.0f, -1488.8f, 35), new(-387.5f, -1502.2f, 26), new(-187.7f, -1509.1f, 19),
            new(12.2f, -1516.1f, 13), new(212.1f, -1523.1f, 6), new(412.0f, -1530.1f, 4), new(611.8f, -1537.1f, 2), new(811.8f, -1541.4f, 2),
            new(1010.2f, -1519.7f, 2), new(1196.7f, -1449.2f, 2), new(1357.8f, -1331.7f, 2), new(1482.0f, -1175.6f, 2), new(1560.2f, -992.2f, 2),
        ]),
        Land = new LandPlan
        {
            // There is no sea: the shore lies beyond the horizon.
            SeaLevel = -60,
            Shore = [new(-9500, -9500), new(9500, -9500), new(9500, 9500), new(-9500, 9500)],
            Relief = CanyonLand.Height,
            Tint = CanyonLand.Tint,
        },
        Stretches =
        [
            Desert("truck stop", 1250,
            [
                new Within(350, 640,
                    new ExtrudedProfile(Side.Right, new Band(3, -0.2f, 44, -0.2f, SurfaceKind.Concrete, 0x746C68)) { Step = 4 },
                    new Row(Side.Right, 20, 6.5f, ParkedCars.Lorry, TruckStop.Trailer, ParkedCars.Lorry) { Gaps = 0.5f, LiftFromRoad = -0.2f, Shift = 180 }),
                new Beside(TruckStop.Totem, 385, 22, Facing.Traffic), new Beside(TruckStop.Pumps, 418, 19), new Beside(TruckStop.Shop, 420, 38),
                new Beside(TruckStop.Prices, 384, 10.5f, Facing.Traffic),
                new Within(402, 438, new Row(Side.Right, 10.6f, 12, ParkedCars.Estate, ParkedCars.Saloon) { LiftFromRoad = -0.2f, Facing = Facing.Traffic }),
                new Beside(TruckStop.Diner, 470, 19), new Beside(ParkedCars.Lorry, 510, 15, Facing.Traffic), new Beside(TruckStop.Motel, 450, -24),
                new Beside(TruckStop.WaterTower, 520, -36), new Beside(Port.Floodlight, 575, 34), new Beside(Signs.Billboard("Soda"), 180, -17, Facing.Traffic),
                new Beside(Signs.Gantry("Narrows"), 800, SignPost, Facing.Traffic), new Wires(Side.Left, 6, 48),
                // The last houses of a mining town, a ranch, and two buttes that the road passes between.
                new Within(648, 733, new Row(Side.Right, 13, 10.5f, GhostTown.House)),
                new Beside(Signs.Billboard("Tyres"), 690, -17, Facing.Traffic), new Beside(Country.Barn, 770, 52), new Beside(Country.Silo, 790, 50),
                new Beside(Country.Cabin, 745, 34), new Beside(Roadside.Lantern, 757, 27), new Beside(TruckStop.WaterTower, 812, 46),
                new Beside(Mesa(15, 62), 960, -74), new Beside(Mesa(14, 54), 1040, 72), new Within(880, 1180, new Scatter(Side.Both, 20, 60, 5, Hoodoo)),
                new Beside(Signs.Billboard("Motel"), 1130, 17, Facing.Traffic), new Overhead(GhostTown.Trestle, 1195),
                .. Ranch.At(110, Side.Right), new Beside(Ranch.Pickup, 250, -15), new Beside(Ranch.WindPump, 215, -32, Facing.Traffic),
                // Where the road was cut through low spurs of rock.
                Cut(Side.Left, 30, 170), Cut(Side.Right, 190, 330), Cut(Side.Left, 555, 680), Cut(Side.Right, 850, 990),
                new Within(0, 340, Scrub(Cactus)), new Within(650, 1250, Scrub(Cactus)),
                new Within(340, 415, Scrub(Cactus, Side.Left)), new Within(415, 485, new Scatter(Side.Left, 3, 14, 45, Sagebrush, Boulder, DryGrass, DryGrass) { Grouped = 0 }), new Within(485, 650, Scrub(Cactus, Side.Left)),
            ]) with { RightSlope = 140 },
            Desert("narrows", 2950,
            [
                new Cliff(Side.Right, 1250, 2960, Beside: 4, Height: 58), new Cliff(Side.Left, 1500, 2450, Beside: 6, Height: 40) { Bays = 34 },
                new Overhead(Arch, 2070, 2680), new Scatter(Side.Both, 3, 18, 5, Boulder), new Scatter(Side.Both, 2.5f, 24, 12, Sagebrush, Sagebrush, Juniper),
                new Scatter(Side.Both, 1.6f, 5, 40, Stones, DryGrass) { Grouped = 0.1f }, new Within(2450, 2950, new Scatter(Side.Left, 12, 120, 8, Juniper, Boulder, Cactus)),
            ]),
            Desert("gallery", 3600,
            [
                new Cliff(Side.Right, 2820, 3760, Beside: 3, Height: 70) { Bays = 4 }, new RockGallery(),
                new Scatter(Side.Left, 5, 110, 14, Juniper, Sagebrush, Boulder),
            ], hasLamps: false),
            Desert("lakeside", CanyonLand.DamFrom, [.. Scrub(Juniper), new Wires(Side.Left, 8, 48), new Beside(Signs.Board("Dam", 5), 3960, 10, Facing.Traffic), Cut(Side.Left, 3770, 3950)]),
            new("dam", CanyonLand.DamTo) { Bed = RoadBed.Bridge, Soil = Soil.Sand, Scenery = [new Dam(), .. Rails.Parapet(Side.Both)] },
            Desert("mesas", 5930,
            [
                Cut(Side.Right, 4860, 5040), Cut(Side.Left, 5060, 5220), Cut(Side.Left, 5400, 5600), Cut(Side.Right, 5460, 5640),
                .. Scrub(Cactus), .. Ranch.At(5150, Side.Right), new Wires(Side.Left, 8, 48), new Beside(Signs.Board("Mesas", 5), 4800, 10, Facing.Traffic), new Beside(Signs.Gantry("Gorge"), 5680, SignPost, Facing.Traffic),
            ]),
            new("arch bridge", 6400)
            {
                Bed = RoadBed.Bridge, Soil = Soil.Sand,
                Scenery = [new ArchBridge(), .. Rails.Parapet(Side.Both), new Row(Side.Both, 1.4f, 67, Roadside.Lamp) { LiftFromRoad = 0 }],
            },
            Desert("hoodoos", 7400,
            [
                new Scatter(Side.Both, 11, 90, 7, Hoodoo) { Grouped = 0.2f }, Cut(Side.Left, 6640, 6820), Cut(Side.Right, 7060, 7260),
                .. Scrub(Juniper), new Beside(Signs.Billboard("Tyres"), 7340, 17, Facing.Traffic),
            ]),
            // A last gap in the rock, before the view opens.
            Desert("gap", 7780,
            [
                new Cliff(Side.Right, 7400, 7800, Beside: 4, Height: 54) { Bays = 12 }, new Cliff(Side.Left, 7470, 7740, Beside: 6, Height: 42) { Bays = 12 },
                new Overhead(Arch, 7620), new Scatter(Side.Both, 3, 18, 5, Boulder), new Scatter(Side.Both, 1.6f, 5, 40, Stones, DryGrass) { Grouped = 0.1f },
                new Scatter(Side.Both, 2.5f, 12, 8, Sagebrush, Sagebrush, Juniper),
            ]),
            Desert("flats", 10000,
            [
                Cut(Side.Right, 8080, 8260), Cut(Side.Right, 8900, 9060), Cut(Side.Right, 9180, 9360),
                .. Ranch.At(7860, Side.Right), new Within(8280, 8440, new Row(Side.Right, 13, 10.5f, GhostTown.House) { Gaps = 0.1f }), new Beside(TruckStop.WaterTower, 8450, 34),
                new Beside(Ranch.Pickup, 8330, 14.5f, Facing.Traffic), new Overhead(GhostTown.Trestle, 8640), new Beside(Mesa(15, 64), 9540, 66), new Beside(Mesa(13, 52), 9660, -92), .. Ranch.At(8760, Side.Right), .. Ranch.At(9640, Side.Right),
                new Railway(Side.Left, 14) { Until = 9950 }, new Wires(Side.Right, 7, 48), .. Scrub(Cactus),
                new Beside(Signs.Billboard("Motel"), 8500, 21, Facing.Traffic), new Beside(Signs.Billboard("Fuel"), 9100, 21, Facing.Traffic),
                new Beside(Signs.Gantry("Services"), 9400, SignPost, Facing.Traffic),
            ]),
        ],
        Filling =
        [
            new Woodland(1900, -250, 700, 18, Homestead) { FromRoad = 170, Grouped = 0 }, new Woodland(900, -1000, 600, 8, Homestead) { FromRoad = 170, Grouped = 0 },
        ],
        Landmarks =
        [
            // Around the start.
            Rock(1950, 700, 260, 150), Rock(1560, 1150, 200, 170), Rock(1150, -150, 150, 120), Rock(2350, -150, 45, 160), Rock(1290, -620, 30, 110),
            Rock(2700, 1700, 520, 230), Rock(3300, -900, 480, 200), Rock(700, 400, 260, 150),
            // Beyond the gallery and the lake.
            Rock(-150, 1050, 170, 130), Rock(-1000, 2150, 330, 170), Rock(-2050, 1750, 380, 190), Rock(-2400, 800, 300, 160), Rock(100, 2700, 520, 240),
            // The Sentinels.
            Rock(-1640, 380, 36, 150), Rock(-1800, 130, 30, 125), Rock(-1330, 130, 60, 135), Rock(-1800, -260, 90, 150), Rock(-1400, -170, 22, 100),
            Rock(-2500, -200, 330, 190), Rock(-1950, -1500, 280, 170), Rock(-1250, -1700, 50, 170), Rock(-3600, 600, 600, 260),
            // Around the flats.
            Rock(-500, -1000, 190, 130), Rock(-700, -2700, 520, 210), Rock(1300, -3100, 560, 200), Rock(2700, -2100, 380, 190), Rock(2150, -1300, 40, 140),
            Rock(450, -500, 280, 140),
            .. Turbines(new(100, -1600), new(190, -10), 7), .. Turbines(new(380, -1790), new(210, -10), 6), .. Turbines(new(420, -1380), new(200, 20), 4),
        ],
    };

    /// <summary>
    /// Puts the common furniture first and the caller's scenery after it: steel rails, a marker
    /// every 12.5 m on both sides and, unless hasLamps is false as in the gallery, a lamp every 62
    /// m on the right. The cast on the empty list is needed because a spread gives the conditional
    /// no target type; with it both branches become Scenery[]. A caller may adjust the result using
    /// "with", as the truck stop does for RightSlope, but replacing Scenery that way would drop the
    /// rails, markers and lamps. Only the end is given here; the start follows from the stretch
    /// before.
    /// </summary>
    private static Stretch Desert(string name, float until, Scenery[] scenery, bool hasLamps = true) =>
        new(name, until)
        {
            Soil = Soil.Sand,
            Scenery =
            [
                .. Rails.Steel(Side.Both), new Row(Side.Both, 1.2f, 12.5f, Roadside.Marker) { Facing = Facing.Traffic },
                .. hasLamps ? [new Row(Side.Right, 1.7f, 62, Roadside.Lamp)] : (Scenery[])[], .. scenery,
            ],
        };

    /// <summary>Grass, bushes and stones, with one larger plant among them.</summary>
    private static Scenery[] Scrub(Prop larger, Side side = Side.Both) =>
    [
        // What is close behind the rail shows how fast the car is.
        new Row(side, 2.5f, Ranch.FenceLength, Ranch.WireFence), new Scatter(side, 1.5f, 4, 18, Stones, DryGrass, DryGrass) { Grouped = 0.1f },
        new Scatter(side, 4, 26, 26, DryGrass) { Grouped = 0.4f }, new Scatter(side, 4, 70, 34, Sagebrush) { Grouped = 0.4f },
        new Scatter(side, 3.5f, 13, 10, Sagebrush) { Grouped = 0.3f, Largest = 1.6f },
        new Scatter(side, 9, 60, 5, larger, larger, CactusGarden, Tor) { Grouped = 0.3f },
        new Scatter(side, 6, 50, 3, Joshua, Joshua, Boulder, DeadTree) { Grouped = 0.2f },
        new Scatter(side, 22, 170, 2, Ledge) { Grouped = 0 }, new Scatter(side, 70, 240, 6, Sagebrush, Juniper) { Grouped = 0.5f, Largest = 1.8f },
    ];

    /// <summary>A bank of rock close behind the rail, or behind the wires on the left.</summary>
    private static Cliff Cut(Side side, float from, float to) => new(side, from, to, Beside: side == Side.Left ? 9.5f : 3.5f, Height: 13) { Bays = 5 };

    /// <summary>
    /// Stands a mesa of the given radius and height at a fixed place in the world instead of at a
    /// distance along the road. The turn is worked out from the position, so rocks differ without a
    /// list of angles and look the same on each run: Rock(1950, 700, 260, 150) gets 1950 + 700 =
    /// 2650, and Rock(-1640, 380, 36, 150) gets -1260. Moving a rock therefore turns it as well,
    /// unless x and z change by opposite amounts: at (1960, 690) the first would keep its 2650. Two
    /// rocks with equal sums would share a turn.
    /// </summary>
    private static PlacedProp Rock(float x, float z, float radius, float height) => new(Mesa(radius, height), x, z, Turn: x + z);

    /// <summary>
    /// Yields two entries for each turbine, a fixed mast and a moving rotor, along a straight line
    /// that starts at first and advances by step. With (100, -1600), (190, -10) and 7, the masts
    /// run from (100, -1600) at i = 0 to (1240, -1660) at i = 6, giving 14 entries. Both parts take
    /// their place from the same "at" and share the turn -100, so change them together or the rotor
    /// leaves its mast; it sits 3 off along x, at 60.5. A count of 0 yields nothing and a negative
    /// one throws in Range. The query runs when Landmarks spreads it.
    /// </summary>
    private static IEnumerable<Scenery> Turbines(Vector2 first, Vector2 step, int count) =>
        from i in Enumerable.Range(0, count)
        let at = first + step * i
        from part in (Scenery[])[new PlacedProp(Country.TurbineMast, at.X, at.Y, -100), new PlacedMover(MoverKind.TurbineRotor, at.X - 3, at.Y, 60.5f, -100)]
        select part;
}
