/*
 * Builds the plan of one map as plain data: a road loop through its knots, the concrete yard, the
 * shore and hills, the scenery along the road, and single landmarks. The small methods at the end
 * hold the spacings and prop lists that several stretches share, and they run once, while the
 * static Plan is being initialized. Two ways of placing are mixed. Scenery goes by metres along
 * the road and metres beside it, while landmarks, the yard and the land go by x and z on the map.
 * A change to the road therefore shifts the first kind and leaves the second where it is.
 */
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>Quays and yards for drifting, with a loop through them and a large town across the water.</summary>
internal static class Harbour
{
    /// <summary>
    /// Height of the water, with the ground at 0, so the quay stands 3.2 m above it. The land plan
    /// and the floating props share the value and move together. The lighthouse is set at Sea + 7,
    /// which is 3.8 m above the quay's level.
    /// </summary>
    private const float Sea = -3.2f;
    /// <summary>
    /// Red, green and blue, one byte each: Yellow is D8, A4, 2C. Sandstone colours both the verge
    /// and the plaza of the old basin, so a change there affects the two surfaces together.
    /// </summary>
    private const uint Yellow = 0xD8A42C, White = 0xD8D6CE, Red = 0xB8302A, Blue = 0x35587C, Green = 0x3E6850, Clinker = 0x84543F, Sandstone = 0xB4A68C, Basalt = 0x5C6068;

    /// <summary>Metres between the lanterns of the promenade.</summary>
    private const float Between = 28;

    // Pools of light that reach each other, so that the road is never lost in the dark.
    private static readonly Prop SodiumLamp = Promenade.OnFoot(Roadside.Lamp with { Lights = [Roadside.Lamp.Lights[0] with { Reach = 24, Color = 0xFFB464, Halo = 2.6f }] });
    /// <summary>
    /// The with expressions make copies, so other maps that use the roadside props keep their own
    /// lights. The new list holds just the first light, and the source prop must have at least one.
    /// Lanterns stand 28 m apart and reach 17 m, so neighbours overlap by 2 * 17 - 28 = 6 m. A
    /// wider Between needs a longer Reach.
    /// </summary>
    private static readonly Prop Lantern = Promenade.InFlowers(Roadside.Lantern with { Lights = [Roadside.Lantern.Lights[0] with { Reach = 17, Color = 0xFFC078, Halo = 2 }] });

    /// <summary>A reflector on the edge line, with a slanted face for each direction.</summary>
    private static readonly Prop Stud = new(
        "road stud",
        DrawDistance.Near,
        static b =>
        {
            // Half the width, but the full height, and the length of one slope: the stud is 0.14 m
            // wide, 0.06 m high and 0.16 m long over both slopes.
            const float half = 0.07f, height = 0.06f, length = 0.08f;
            b.In(SurfaceKind.Neon, 0xFFE0A0);
            // Each face rises from the ground at z = way * length to a ridge at z = 0 that both
            // share. The sign goes on x as well as z, which is a half turn and not a mirror image.
            // The corners therefore keep their winding: for 1 they start at (-0.07, 0, 0.08), for
            // -1 at (0.07, 0, -0.08). With the sign on z alone, one face would point the other
            // way.
            foreach (var way in (ReadOnlySpan<float>)[-1, 1])
                b.Mesh.Face(new(-way * half, 0, way * length), new(way * half, 0, way * length), new(way * half, height, 0), new(-way * half, height, 0));
        }
    );

    private static readonly Yard Concrete = new(
        new(-540, -296), new(116, -296), new(116, -36), new(264, -36), new(264, -296), new(496, -296), new(496, 250), new(420, 380), new(-540, 380));

    /// <summary>
    /// Static fields are initialized from top to bottom, so this one must stay below the lamps, the
    /// stud and the yard, which it reads directly or through the methods; above them it would find
    /// them unset. Photo spots, starts and stretches count metres along the road, so a moved knot
    /// shifts what comes after it, and those numbers need checking. The rings are tied to the
    /// Freight circles by their centres, such as -190, -20, which are written out in both lists.
    /// </summary>
    public static readonly MapPlan Plan = new()
    {
        Key = "harbour",
        Name = "Harbour",
        Info = "Quays, container yards and an empty car park: room to slide.",
        DriftType = PlayerRaceMapDriftType.FreeRoam,
        Theme = new HarbourTheme(),
        OwnSources = ["src/Content/Maps/Harbour"],
        CardViews = [new(948, -2, 4), new(30, -3, 6), new(295, -3, 5)],
        PhotoSpots = [40, 300, 560, 800, 980, 1400, 1800, 2050, 2300, 2620, 2900, 3080],
        // From each start a car that drives straight on has more than 200 m of free ground.
        SpawnDistances = [130, 230, 970, 1400],
        Road = new RoadPlan
        {
            LaneCount = 1, LaneWidth = 4.2f, MedianWidth = 0.3f, ShoulderWidth = 0.8f, OuterLaneSpeed = 45,
            Knots =
            [
                new(-430, -225), new(-180, -245), new(20, -225), new(82, -120), new(110, 10), new(210, 35), new(310, -40), new(325, -190),
                new(395, -255), new(452, -180), new(440, 20), new(430, 190), new(330, 290), new(120, 300), new(-40, 230), new(-110, 110),
                new(-220, 90), new(-290, 200), new(-400, 290), new(-490, 200), new(-495, 0), new(-490, -150),
            ],
        },
        Yard = Concrete,
        Land = new LandPlan
        {
            SeaLevel = Sea, Level = 0,
            Shore =
            [
                new(-6000, -900), new(-1500, -500, 0.5f), new(-640, -340, 0.4f), new(-560, -300, 2), new(120, -300, 2), new(120, -40, 2), new(260, -40, 2),
                new(260, -300, 2),
                new(500, -300, 2), new(500, 250, 2), new(580, 330, 0.5f), new(820, 700, 0.7f), new(900, 1600), new(1500, 6000), new(-6000, 6000),
            ],
            Hills =
            [
                new(-1400, 900, 900, 130, 0.5f), new(-600, 1500, 900, 170, 0.6f), new(500, 1700, 800, 150, 0.6f), new(-2600, 1800, 1500, 380, 0.9f),
                new(-300, 3200, 1600, 420, 0.9f),
                new(2300, -900, 800, 160, 0.7f), new(1500, -2400, 900, 190, 0.8f),
            ],
            Islands = [new(1450, -420, 430), new(2300, -900, 640), new(1150, -1450, 330), new(1500, -2400, 700), new(-300, -2300, 520)],
        },
        Stretches =
        [
            new("quay", 500)
            {
                // The number after a stretch's name is where it ends, and the next one starts
                // there: this one covers 0 to 500 m, the old basin 500 to 960. Within also counts
                // from the start of the road, not of the stretch. The two lines on the right are
                // 0.22 m wide, at 7 and 7.6, which leaves 0.38 m of bare concrete between them.
                // The arrows' step of 62 is twice the slots' 31, so the two patterns keep the same
                // rhythm.
                Scenery =
                [
                    Promenade.Verge(Side.Both, 4, Clinker), new Beside(Port.Gantry, 390, 0, Facing.Traffic), Lamps(Side.Left), Walkway(Side.Left, Green), Line(Side.Right, 7), Line(Side.Right, 7.6f),
                    new Within(0, 250, Boxes(24)), new Within(250, 500, Boxes(18.5f)), Marks(Side.Left, 10), Marks(Side.Right, 12),
                    new Row(Side.Left, 12, 34, Containers.Trailer) { Gaps = 0.5f },
                    new Scatter(Side.Right, 12, 40, 4, Port.Cargo, DockGoods.Tanks) { Smallest = 1, Largest = 1 },
                    new Within(130, 420, Vehicles(Side.Right, 15)),
                    new Row(Side.Right, 20, 31, YardPaint.Slots) { Facing = Facing.Traffic, Gaps = 0.2f }, new Row(Side.Right, 5.3f, 62, YardPaint.Arrow) { Facing = Facing.Traffic, Shift = 9 },
                    // Freight along the bend, beside the 200 m that a car may drive straight on from the second start.
                    new Within(250, 400, new Row(Side.Right, 10, 17, Port.Cargo) { Gaps = 0.25f }),
                    new Within(440, 530, new Row(Side.Right, 15, 25, Containers.Block(2, 3, 2, 4))), new Within(452, 487, ParkedAt(Side.Right, 9)),
                ],
            },
            new("old basin", 960)
            {
                Scenery =
                [
                    Promenade.Verge(Side.Both, 5.6f, Sandstone), Promenade.Paving(Side.Left, 8.4f, 13, Basalt),
                    // In its middle, the quay is close to the road.
                    new Within(500, 600, [Plaza(21.5f), .. Lawns(18)]), new Within(600, 680, Plaza(14.5f)),
                    new Within(680, 960, [Plaza(36), .. Lawns(18), .. Lawns(29)]),
                    new Row(Side.Both, 3.4f, Between / 2, Promenade.BrickBand) { Shift = Between / 4, LiftFromRoad = Promenade.PaintLift },
                    new Row(Side.Both, 5, Between, Lantern), new FestoonLights(Side.Both, 5, Between, 4.3f), Walkway(Side.Both, Promenade.Brick),
                    new Row(Side.Left, 21, 25, HarbourBuildings.Storehouses) { Gaps = 0.12f, IsInTurn = true },
                    new Row(Side.Right, 12.5f, 24, Marina.Terrace) { Gaps = 0.35f }, new Row(Side.Right, 10.8f, 12, Promenade.PalmBed),
                    .. ParkedAt(Side.Left, 10),
                ],
            },
            new("oil pier", 1640)
            {
                Scenery =
                [
                    // The bow hangs over the edge of the road.
                    Promenade.Verge(Side.Both, 4, Clinker), new Beside(Shipyard.Coaster, 1015, Shipyard.Bow + 2.5f),
                    new Within(1060, 1110, new Row(Side.Right, Sheds.Beside, 50, Sheds.Works("Line", 0xD0D8E0, Side.Right))),
                    new Beside(HarbourBuildings.PipeBridge, 1330, 0, Facing.Traffic), new Beside(HarbourBuildings.PipeBridge, 1560, 0, Facing.Traffic), new Within(1570, 1640, new Row(Side.Right, Sheds.Beside, 60, Sheds.Works("Soda", 0xE8A890, Side.Right))),
                    new Row(Side.Right, 18, 31, YardPaint.Slots) { Facing = Facing.Traffic, Gaps = 0.2f }, new Row(Side.Right, 6.4f, 62, YardPaint.Arrow) { Facing = Facing.Traffic },
                    Lamps(Side.Both), Line(Side.Both, 5), Marks(Side.Left, 9), Vehicles(Side.Right, 13),
                    Goods(Side.Right, 13, 41), Fields(Side.Right, 8.4f), new Row(Side.Left, 22.5f, 31, HarbourBuildings.Tank) { Gaps = 0.1f },
                    new Scatter(Side.Right, 12, 30, 3, Port.Cargo, DockGoods.Tanks) { Smallest = 1, Largest = 1 }, Tyres(Side.Right, 1130, 1240), Goods(Side.Left, 12, 29),
                ],
            },
            new("sheds", 2200)
            {
                Scenery =
                [
                    Promenade.Verge(Side.Both, 4, Clinker), Lamps(Side.Left), Walkway(Side.Right, Blue), Marks(Side.Both, 9),
                    new Row(Side.Left, 7.8f, 28, Promenade.YewBed), Works(Side.Right), Works(Side.Left),
                    // Where the bends leave no room for a shed.
                    new Row(Side.Left, 16.5f, 28, Containers.Block(2, 3, 2, 4)),
                    new Row(Side.Both, 10.6f, 23, Port.Cargo, DockGoods.Tanks) { Gaps = 0.45f },
                ],
            },
            new("stacks", 2820)
            {
                Scenery =
                [
                    Promenade.Verge(Side.Both, 4, Clinker), new Beside(Port.Gantry, 2370, 0, Facing.Traffic), new Beside(Port.Gantry, 2670, 0, Facing.Traffic), Lamps(Side.Right), Line(Side.Both, 8), Marks(Side.Both, 12),
                    // An alley between the stacks, which is wider at the outside of its bends.
                    new Within(2200, 2395, Stacks(Side.Left, 14.5f)), new Within(2395, 2505, Stacks(Side.Left, 17)), new Within(2505, 2820, Stacks(Side.Left, 14.5f)),
                    new Within(2200, 2675, Stacks(Side.Right, 14.5f)), new Within(2675, 2820, Stacks(Side.Right, 17)),
                    Tyres(Side.Left, 2400, 2500), Tyres(Side.Right, 2680, 2790), Vehicles(Side.Both, 9),
                ],
            },
            new("silos", 3400)
            {
                Scenery =
                [
                    Promenade.Verge(Side.Both, 4, Clinker), Lamps(Side.Both), Walkway(Side.Left, Green), new Beside(HarbourBuildings.GrainSilos, 2990, 24), new Beside(HarbourBuildings.GrainSilos, 3050, 24),
                    new Beside(HarbourBuildings.PipeBridge, 3025, 0, Facing.Traffic), new Beside(Signs.Billboard("Soda"), 3200, 50, Facing.Traffic),
                    new Within(2900, 3250, Works(Side.Left)), new Within(3085, 3250, Works(Side.Right)),
                    new Row(Side.Right, 7.8f, 28, Promenade.PalmBed), Tyres(Side.Right, 3235, 3335), Goods(Side.Both, 13, 37), Vehicles(Side.Both, 13), Fields(Side.Both, 13),
                    new Within(2820, 3000, new Row(Side.Right, 58, 13, Trees.Poplar) { Gaps = 0.1f }),
                    new Row(Side.Right, 24, 6, Containers.Trailer) { Gaps = 0.5f, Facing = Facing.Traffic },
                ],
            },
        ],
        Landmarks =
        [
            // Cranes over the ships.
            new PlacedProp(Port.Crane, -350, -282, 180), new PlacedProp(Port.Crane, -305, -282, 180), new PlacedProp(Port.Crane, -250, -282, 180),
            new PlacedProp(Port.Crane, -90, -282, 180),
            new PlacedProp(Port.Crane, -30, -282, 180), new PlacedProp(Port.Crane, 482, -20, 90), new PlacedProp(Port.Crane, 482, 70, 90),
            new PlacedProp(Port.Freighter, -300, -318, 90) { Height = Sea }, new PlacedProp(Port.Freighter, -40, -318, 270) { Height = Sea },
            new PlacedProp(Port.Freighter, 519, 30) { Height = Sea }, new PlacedProp(Port.Freighter, 412, -318, 270) { Height = Sea },
            // The old basin.
            new PlacedProp(Ferry.Ship, 190, -53, 270) { Height = Sea }, .. Berths(128, -110, -8.5f, 20, 90), .. Berths(252, -130, -8.5f, 17, 270),
            new PlacedProp(Seaside.FishingBoat, 150, -105, 200) { Height = Sea }, new PlacedProp(Seaside.SailingBoat, 190, -200, 170) { Height = Sea },
            new PlacedProp(Seaside.SailingBoat, 800, -200, 40) { Height = Sea },
            new PlacedProp(Skyline.BayBridge, 560, -2300) { Height = Sea },
            new PlacedProp(Seaside.LighthouseTower, 430, -520, 30) { Height = Sea + 7 }, new PlacedProp(Seaside.Skerry, 430, -520) { Height = Sea },

            // The drift ground in the middle: rings to slide around, and the car park.
            GroundMarking.Ring(White, Red, -190, -20, 22), GroundMarking.Ring(White, Red, -190, -20, 34), new PlacedProp(Port.Floodlight, -190, -20),
            GroundMarking.Ring(White, Blue, -350, 20, 26), new PlacedProp(Port.Floodlight, -350, 20),
            new CarPark(-50, 20, 30, 5, 0.2f), new PlacedProp(Port.Floodlight, -8, 30), new PlacedProp(Port.Floodlight, -8, 72),

            new PlacedProp(Port.Floodlight, -420, -270), new PlacedProp(Port.Floodlight, -170, -272), new PlacedProp(Port.Floodlight, 70, -262),
            new PlacedProp(Port.Floodlight, 400, -215),
            new PlacedProp(Port.Floodlight, 470, -270), new PlacedProp(Port.Floodlight, 465, 170), new PlacedProp(Port.Floodlight, 180, 200),
            new PlacedProp(Port.Floodlight, -170, 170),
            new PlacedProp(Port.Floodlight, -400, 220), new PlacedProp(Port.Floodlight, -440, -150), new PlacedProp(Port.Floodlight, -200, -130),
            new PlacedProp(Port.Floodlight, 300, 110),

            new Row(Side.Both, -0.72f, 9, Stud) { Facing = Facing.Traffic, LiftFromRoad = 0 },

            // The cranes' rails, and a siding with wagons.
            new SunkRails(new(-540, -273), new(112, -273), 0.9f), new SunkRails(new(-540, -291), new(112, -291), 0.9f), new SunkRails(new(-540, -263), new(112, -263), 1.5f),
            // A branch that crosses the road to the containers.
            new SunkRails(new(-215, -263), new(-92, -212), 1.5f),
            .. Wagons(-533, 6), .. Wagons(-150, 7), .. Wagons(-38, 9),

            new Kerbs(), new YardEdge(Concrete),
            new GroundMarking(Yellow, 0.6f, new(-540, -294), new(114, -294), new(114, -34), new(266, -34), new(266, -294), new(494, -294), new(494, 250)),
            new PlacedMover(MoverKind.Gulls, -200, -320, 26), new PlacedMover(MoverKind.Gulls, 190, -150, 18), new PlacedMover(MoverKind.Gulls, 520, 0, 30),
        ],
        Filling =
        [
            new Freight(new(-190, -20, 70), new(-350, 20, 62), new(-270, 0, 50), new(-10, 55, 80), new(190, -10, 90), new(240, 175, 80)),
            new Town(-50, 720, 760, 260), new Town(-900, 100, 380, 70),
            // The city across the water.
            new Town(1450, -420, 400, 130), new Town(1150, -1450, 300, 80),
            new Woodland(-1300, 700, 900, 130, Trees.Copse, Trees.Firs) { Largest = 1.6f }, new Woodland(-200, 480, 700, 200, Trees.Copse),
            new Woodland(-750, -150, 300, 70, Trees.Copse),
        ],
    };

    /// <summary>A train on the siding, from the x of its first wagon.</summary>
    private static IEnumerable<PlacedProp> Wagons(float x, int count) => Enumerable.Range(0, count).Select(i => new PlacedProp(Containers.Wagon, x + i * 14, -263));

    /// <summary>Moored boats side by side, from the z of the first one.</summary>
    private static IEnumerable<PlacedProp> Berths(float x, float z, float every, int count, float turn) =>
        Enumerable.Range(0, count).Select(i => new PlacedProp(Marina.Yacht, x, z + i * every, turn) { Height = Sea });

    /// <summary>Lawns with a palm each, so many metres beside the road.</summary>
    private static Scenery[] Lawns(float beside) =>
        [new Row(Side.Right, beside, 24, Promenade.Lawn) { LiftFromRoad = 0 }, new Row(Side.Right, beside, 24, Promenade.LawnPalm)];

    /// <summary>
    /// Paving from the outer edge of the walkway, 8.4 m, to the given distance, which must be
    /// larger: 21.5 gives a strip 13.1 m wide. It has to reach past the lawns laid on it. Those at
    /// 18 go with 21.5, those at 18 and 29 with 36, and the narrow part that ends at 14.5 has none.
    /// </summary>
    private static ExtrudedProfile Plaza(float to) => Promenade.Paving(Side.Right, 8.4f, to, Sandstone);

    /// <summary>Old works and depots in turn, wall to wall.</summary>
    private static Row Works(Side side)
    {
        // Works and depots alternate, and their count must stay even. Reversed for the left side,
        // place i there faces place 5 - i of this list, and one of the two is always odd: the
        // garage faces the fuel depot. With an odd count the middle shed would face itself. This
        // holds where both rows start at the same distance. The list is built anew for each side
        // because the works take the side as an argument.
        Prop[] sheds =
        [
            Sheds.Works("Garage", 0xFFFFFF, side), Sheds.Depot("Line", 0xA4BCCC), Sheds.Works("Cargo", 0xE8A890, side), Sheds.Depot("Soda", 0xE0C494),
            Sheds.Works("Tyres", 0xC8CCD0, side), Sheds.Depot("Fuel", 0xA8C0A8),
        ];
        // Nothing faces its own kind across the road.
        return new(side, Sheds.Beside, 2 * WallSheet.Width + 3, side == Side.Left ? [.. sheds.Reverse()] : sheds) { IsInTurn = true };
    }

    /// <summary>Loose blocks on the quay. By the first starts they leave room to turn round.</summary>
    private static Row Boxes(float beside) => new(Side.Left, beside, 40, Containers.Block(2, 4, 3, 5), Containers.Block(2, 3, 2, 4));

    /// <summary>
    /// The distance sets the width of the alley. With 14.5 on both sides there are 29 m besides the
    /// road itself, and 17 on one side adds 2.5 m. The wider parts, 2395 to 2505 on the left and
    /// 2675 to 2820 on the right, enclose the tyre walls at 2400 to 2500 and 2680 to 2790, which
    /// stand at 12 m. Change the two ranges together, so that the tyres keep their room in front of
    /// the containers.
    /// </summary>
    private static Row Stacks(Side side, float beside) =>
        new(side, beside, 29, Containers.Block(2, 3, 4, 5), Containers.Block(2, 3, 3, 5)) { Gaps = 0.1f };

    /// <summary>
    /// At 4.4 m the posts stand just beyond the 4 m verges and short of the walkway, which begins
    /// at 5.6. The step of 33 m depends on the lamp's reach of 24: two neighbours cover 48 m, an
    /// overlap of 15.
    /// </summary>
    private static Row Lamps(Side side) => new(side, 4.4f, 33, SodiumLamp);

    /// <summary>Trucks and forklifts at work, so many metres beside the road and farther.</summary>
    private static Scatter Vehicles(Side side, float beside) =>
        new(side, beside, beside + 16, 3.5f, DockVehicles.ReachStacker, DockVehicles.Forklift, DockVehicles.Forklift) { Grouped = 0, Smallest = 1, Largest = 1 };

    /// <summary>Parking bays along the road, so many metres beside it, some with a car.</summary>
    private static Scenery[] ParkedAt(Side side, float beside) =>
        [
            new Row(side, beside, 6.8f, YardPaint.ParkingBay) { Facing = Facing.Traffic, LiftFromRoad = Promenade.PaintLift },
            new Row(side, beside, 6.8f, ParkedCars.Van, ParkedCars.Saloon, ParkedCars.Estate) { Gaps = 0.6f, Facing = Facing.Traffic },
        ];

    /// <summary>
    /// Four kinds follow in a fixed order, with a fifth of the places left empty. The oil pier uses
    /// steps of 41 m on the right and 29 on the left, which have no common factor, so the two sides
    /// do not fall into step.
    /// </summary>
    private static Row Goods(Side side, float beside, float every) =>
        new(side, beside, every, DockGoods.Pipes, DockGoods.Tanks, DockGoods.CableDrums, Port.Cargo) { Gaps = 0.2f, IsInTurn = true };

    /// <summary>Tyres at the outside of a bend, behind room to slide.</summary>
    private static Within Tyres(Side side, float from, float to) => new(from, to, new Row(side, 12, 9, DockGoods.TyreWall));

    /// <summary>
    /// A quarter of the places stay bare. Along the 680 m of the oil pier, a step of 19 gives about
    /// 36 places, of which some 27 are painted.
    /// </summary>
    private static Row Fields(Side side, float beside) => new(side, beside, 19, YardPaint.Field) { Facing = Facing.Traffic, Gaps = 0.25f };

    /// <summary>Numbered bays and hatched boxes on the concrete, so many metres beside the road.</summary>
    private static Row Marks(Side side, float beside) =>
        new(side, beside, 21, YardPaint.Number, YardPaint.KeepClear) { Gaps = 0.25f, Facing = Facing.Traffic };

    /// <summary>A yellow line on the concrete, so many metres beside the road.</summary>
    private static ExtrudedProfile Line(Side side, float beside) => new(side, new Band(beside, 0, beside + 0.22f, 0, SurfaceKind.Paint, Yellow)) { DrawDistance = DrawDistance.Midway };

    /// <summary>
    /// A white edge of 0.2 m and a coloured path of 2.6 m, which meet at 5.8 so that no concrete
    /// shows between them. The outer limits are shared by number with other pieces: the old basin's
    /// verge is given 5.6, and the paving there starts at 8.4. Both bands lie at height 0, as does
    /// the paint from Line, so a line at 7 on the same side would fall inside the path. The thin
    /// edge is marked as near detail, while the path itself shows to middle distance.
    /// </summary>
    private static ExtrudedProfile Walkway(Side side, uint color) =>
        new(side, new Band(5.6f, 0, 5.8f, 0, SurfaceKind.Paint, White, IsOnlyNear: true), new Band(5.8f, 0, 8.4f, 0, SurfaceKind.Paint, color)) { DrawDistance = DrawDistance.Midway };
}
