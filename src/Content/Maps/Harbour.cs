/*
 * Lays out the harbour as one MapPlan: a loop with a single lane each way over an open concrete
 * yard, with water around the quays and in a basin between them. The plan draws on the fields
 * above it and on Lamps, which builds the same row of lamps for each stretch. The yard, the shore
 * and the striped edge are three separate outlines of the same quays, so a change to one has to be
 * carried over to the others. Most props are landmarks at map coordinates and do not move with the
 * road.
 */
using Slipline.Content.Maps.Props;
using Slipline.Content.Maps.Rules;
using Slipline.Content.Maps.Workshop;
using Slipline.Game.World.Maps;

namespace Slipline.Content.Maps;

/// <summary>Quays and yards to slide about on, with a loop through them and a large town across the water.</summary>
internal static class Harbour
{
    /// <summary>
    /// Height of the water, 3.2 below the quays, which are at Level 0. The land plan and the ships
    /// and boats all read it, so they stay afloat together when it changes.
    /// </summary>
    private const float Sea = -3.2f;
    /// <summary>
    /// Alternates with Black along the edge of the quays, where Black is the OtherColor of the
    /// stripe.
    /// </summary>
    private const uint Yellow = 0xF0B72B;
    private const uint White = 0xF0EEE6;
    private const uint Black = 0x2A2B2E;

    /// <summary>
    /// The corners run round the yard in order. The notch from x 116 to 264, up to z -36, is the
    /// basin. Along the quays the shore lies 4 further out, at 120 and 260, and the painted stripe
    /// 2 further in, at 114 and 266, so the concrete ends before the land does and the stripe lies
    /// on it. This field must stay above Plan: static fields are set in the order they are written,
    /// and Plan reads it twice, as Yard and for YardEdge.
    /// </summary>
    private static readonly Yard Concrete = new(
        new(-540, -296), new(116, -296), new(116, -36), new(264, -36), new(264, -296), new(496, -296), new(496, 250), new(420, 380), new(-540, 380));

    /// <summary>
    /// The knots lead round the basin: down its west side at x 82, past its end at z 10 to 35, and
    /// back up its east side at x 310 to 325. A knot moved into x 116 to 264 with z below -36 would
    /// put the road over water. The drift ground shares its centres: (-190, -20) holds two rings of
    /// radius 22 and 34, a floodlight and the first circle of Freight with radius 62, and (-350,
    /// 20) is made in the same way. Move all of these together. Each spawn distance has to be
    /// shorter than the loop, whose straight legs add up to about 3270.
    /// </summary>
    public static readonly MapPlan Plan = new()
    {
        Key = "harbour",
        Name = "Harbour",
        Info = "Quays, container yards and an empty car park: room to slide.",
        DriftType = PlayerRaceMapDriftType.FreeRoam,
        CardView = new(1290, -2, 6),
        SpawnDistances = [40, 620, 1300, 1900],
        Road = new RoadPlan
        {
            LanesEachWay = 1, LaneWidth = 4.2f, MedianWidth = 0.3f, ShoulderWidth = 0.8f, OuterLaneSpeed = 45,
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
                new(-6000, -900), new(-1500, -500, 0.5f), new(-640, -340, 0.4f), new(-560, -300, 2), new(120, -300, 2), new(120, -40, 2), new(260, -40, 2), new(260, -300, 2),
                new(500, -300, 2), new(500, 250, 2), new(580, 330, 0.5f), new(820, 700, 0.7f), new(900, 1600), new(1500, 6000), new(-6000, 6000),
            ],
            Hills =
            [
                new(-1400, 900, 900, 130, 0.5f), new(-600, 1500, 900, 170, 0.6f), new(500, 1700, 800, 150, 0.6f), new(-2600, 1800, 1500, 380, 0.9f), new(-300, 3200, 1600, 420, 0.9f),
                new(2300, -900, 800, 160, 0.7f), new(1500, -2400, 900, 190, 0.8f),
            ],
            Islands = [new(2300, -900, 640), new(1500, -2400, 700), new(-300, -2300, 520)],
        },
        Stretches =
        [
            new("quay", 700) { Soil = Soil.Concrete, Scenery = [Lamps(Side.Left)] },
            new("basin", 1500) { Soil = Soil.Concrete, Scenery = [Lamps(Side.Right)] },
            new("yard", 3000) { Soil = Soil.Concrete, Scenery = [Lamps(Side.Left)] },
        ],
        Landmarks =
        [
            // Along the long quay: cranes over a ship, and the containers they have unloaded.
            new Obstacle(Port.Crane, -380, -282, 180, 20, 4, 20), new Obstacle(Port.Crane, -250, -282, 180, 20, 4, 20), new Obstacle(Port.Crane, -60, -282, 180, 20, 4, 20),
            new Spot(Port.Freighter, -300, -318, 90) { Height = Sea }, new Spot(Port.Freighter, 1000, -560, 60) { Height = Sea },
            new ContainerBlock(-330, -160, 0, 4, 6, 4), new ContainerBlock(-255, -160, 0, 4, 6, 3), new ContainerBlock(-330, -125, 0, 4, 5, 3), new ContainerBlock(-180, -165, 0, 4, 5, 4),
            new ContainerBlock(-110, -170, 0, 3, 6, 2), new ContainerBlock(-255, -120, 0, 4, 5, 4), new ContainerBlock(-420, -150, 90, 4, 4, 3),
            new ContainerBlock(-20, -150, 90, 3, 5, 4), new ContainerBlock(-60, -60, 0, 4, 4, 3), new ContainerBlock(20, -60, 90, 4, 3, 2),

            // The drift ground in the middle: rings to slide around, and a place to watch from.
            Painted.Ring(White, 0xC8322B, -190, -20, 22), Painted.Ring(White, 0xC8322B, -190, -20, 34), new Obstacle(Port.Floodlight, -190, -20, 0, 1.8f, 2, 1.8f) { Light = (21, 46) },
            Painted.Ring(White, 0x2E5E8C, -350, 20, 26), new Obstacle(Port.Floodlight, -350, 20, 0, 1.8f, 2, 1.8f) { Light = (21, 46) },
            new CarPark(-30, 20, 30, 5, 0.14f), new Obstacle(Port.Floodlight, 12, 34, 0, 1.8f, 2, 1.8f) { Light = (21, 46) }, new Obstacle(Port.Floodlight, 12, 76, 0, 1.8f, 2, 1.8f) { Light = (21, 46) },

            // Warehouses on the town's side.
            new Obstacle(Port.Warehouse("Garage"), -440, 350, 180, 48, 8, 30), new Obstacle(Port.Warehouse(null), -385, 350, 180, 48, 8, 30), new Obstacle(Port.Warehouse("Line"), -240, 345, 180, 48, 8, 30),
            new Obstacle(Port.Warehouse("Tyres"), -180, 345, 180, 48, 8, 30), new Obstacle(Port.Warehouse("Cargo"), 40, 358, 180, 48, 8, 30), new Obstacle(Port.Warehouse(null), 100, 358, 180, 48, 8, 30),
            new Obstacle(Port.Warehouse("Fuel"), 210, 358, 180, 48, 8, 30), new Obstacle(Port.Warehouse("Soda"), -330, 120, 90, 48, 8, 30), new Obstacle(Port.Warehouse("Cargo"), 230, 190, 0, 48, 8, 30),
            new Obstacle(Port.Warehouse("Line"), 300, 190, 0, 48, 8, 30), new Obstacle(Port.Warehouse(null), 230, 130, 180, 48, 8, 30),

            // The eastern pier.
            new ContainerBlock(390, -130, 90, 5, 5, 4), new ContainerBlock(390, -50, 90, 4, 5, 3), new ContainerBlock(375, 60, 90, 5, 4, 4), new ContainerBlock(290, -250, 0, 2, 3, 2),
            new Obstacle(Port.Crane, 482, -60, 90, 20, 4, 20), new Obstacle(Port.Crane, 482, 90, 90, 20, 4, 20), new Spot(Port.Freighter, 519, 30, 0) { Height = Sea },
            new Spot(Seaside.FishingBoat, 135, -120, 0) { Height = Sea }, new Spot(Seaside.FishingBoat, 136, -150, 180) { Height = Sea }, new Spot(Seaside.SailingBoat, 200, -70, 90) { Height = Sea },
            new Spot(Seaside.FishingBoat, 246, -100, 0) { Height = Sea }, new Spot(Seaside.SailingBoat, 190, -200, 170) { Height = Sea }, new Spot(Seaside.SailingBoat, 800, -200, 40) { Height = Sea },

            new Obstacle(Port.Floodlight, -300, -250, 0, 1.8f, 2, 1.8f) { Light = (21, 50) }, new Obstacle(Port.Floodlight, -130, -262, 0, 1.8f, 2, 1.8f) { Light = (21, 50) },
            new Obstacle(Port.Floodlight, 60, -262, 0, 1.8f, 2, 1.8f) { Light = (21, 50) }, new Obstacle(Port.Floodlight, 190, 0, 0, 1.8f, 2, 1.8f) { Light = (21, 50) },
            new Obstacle(Port.Floodlight, 350, -120, 0, 1.8f, 2, 1.8f) { Light = (21, 50) }, new Obstacle(Port.Floodlight, 470, -240, 0, 1.8f, 2, 1.8f) { Light = (21, 50) },
            new Obstacle(Port.Floodlight, 400, 130, 0, 1.8f, 2, 1.8f) { Light = (21, 50) }, new Obstacle(Port.Floodlight, 180, 260, 0, 1.8f, 2, 1.8f) { Light = (21, 50) },
            new Obstacle(Port.Floodlight, -60, 310, 0, 1.8f, 2, 1.8f) { Light = (21, 50) }, new Obstacle(Port.Floodlight, -320, 290, 0, 1.8f, 2, 1.8f) { Light = (21, 50) },
            new Obstacle(Port.Floodlight, -460, 100, 0, 1.8f, 2, 1.8f) { Light = (21, 50) }, new Obstacle(Port.Floodlight, -460, -90, 0, 1.8f, 2, 1.8f) { Light = (21, 50) },

            new Kerbs(), new YardEdge(Concrete),
            new Freight(new(-190, -20, 62), new(-350, 20, 56), new(30, 55, 74), new(300, -130, 30)),

            // The edge of the quays, striped.
            new Painted(Yellow, 0.6f, new(-540, -294), new(114, -294), new(114, -34), new(266, -34), new(266, -294), new(494, -294), new(494, 250)) { OtherColor = Black },

            // The town on the hills, and what flies over it.
            new Town(-300, 620, 900, 260), new Town(650, 900, 500, 90),
            new Woodland(-1400, 900, 900, 500, Trees.Broadleaf, Trees.Pine) { FromRoad = 300 }, new Woodland(2300, -900, 560, 300, Trees.Pine),
            new Moves(MoverKind.Gulls, -200, -320, 26), new Moves(MoverKind.Gulls, 190, -150, 18), new Moves(MoverKind.Gulls, 520, 0, 30),
        ],
    };

    /// <summary>
    /// Gives a row of lamps on one side, 2.6 out and 48 apart, so that the three stretches differ
    /// only in the side. It sets Solid, a thin box of 0.4 by 3 by 0.4, which the coast's lamp rows
    /// do not. The stretches here put no rail between the road and the lamps, so a sliding car can
    /// reach them.
    /// </summary>
    private static Row Lamps(Side side) => new(side, 2.6f, 48, Roadside.Lamp) { LiftFromRoad = 0, Light = (8.6f, 2.6f), Solid = new(0.4f, 3, 0.4f) };
}
