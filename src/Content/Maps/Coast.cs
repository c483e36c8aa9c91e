/*
 * Describes the coast map as one MapPlan of plain data, with no code of its own that runs after
 * the plan is built. Knots, shore, hills and landmarks are given in map coordinates, while
 * stretches and the props beside them are given by distance along the road, counted from the first
 * knot. The number of a stretch is where it ends, and it begins where the one before it ended. So
 * the two kinds of number have to agree: moving a knot changes the road's length and shifts what
 * follows against the land.
 */
using Slipline.Content.Maps.Props;
using Slipline.Content.Maps.Rules;

namespace Slipline.Content.Maps;

/// <summary>A highway loop between the sea and the hills. It is driven with the sea on the right.</summary>
internal static class Coast
{
    /// <summary>
    /// To check a stretch, add up the straight legs between knots. The first four give 288 + 329 +
    /// 310 + 304 = 1231, so the bridge, from 1290 to 1640, falls between the knots (880, -380) and
    /// (890, 40). There the shore turns inland as far as x 560, which makes the inlet it spans. A
    /// Beside must lie within its own stretch: the church at 2130 is inside the town, from 1640 to
    /// 2560. Landmarks with a Height of -16 repeat the SeaLevel, so a new sea level must be copied
    /// to each of them.
    /// </summary>
    public static readonly MapPlan Plan = new()
    {
        Key = "coast",
        Road = new RoadPlan
        {
            Knots =
            [
                // Up the coast.
                new(860, -1560, 1), new(960, -1290, 4), new(850, -980, 7), new(930, -680, 6), new(880, -380, 4),
                // Over the inlet, through the town.
                new(890, 40, 4), new(835, 340, 0), new(850, 690, 0), new(770, 990, 2),
                // Through the headland and the woods.
                new(560, 1280, 4), new(200, 1440, 5), new(-180, 1400, 6), new(-520, 1170, 7), new(-560, 820, 5),
                new(-340, 520, 7), new(-420, 170, 4),
                // Across the plain, back to the sea.
                new(-700, -120, 1), new(-770, -560, 0), new(-640, -1000, -1), new(-360, -1390, 0), new(60, -1610, -1), new(500, -1740, 0),
            ],
        },
        Land = new LandPlan
        {
            SeaLevel = -16,
            Shore =
            [
                new(-3000, -3400), new(-1100, -2350, 0.3f), new(-300, -1830, 0), new(200, -1800, 0), new(560, -1900, 0), new(860, -1850, 0.2f),
                new(985, -1620), new(1050, -1330), new(1010, -1200), new(905, -1010), new(1000, -960), new(1160, -900), new(1130, -800), new(990, -730),
                new(1005, -560), new(950, -360), new(760, -270), new(560, -180), new(620, -60), new(790, -40), new(960, 30, 0.7f),
                new(905, 300, 0.1f), new(915, 560, 0.1f), new(990, 760, 0.3f), new(960, 1040), new(1020, 1250), new(860, 1520), new(500, 1720), new(300, 2200), new(900, 3600),
                new(-6000, 6000), new(-6000, -3000),
            ],
            Hills =
            [
                new(350, 1330, 420, 62, 0.3f), new(560, -900, 460, 95, 0.6f), new(300, 300, 520, 90, 0.5f), new(600, -1300, 260, 45, 0.4f),
                new(-150, 900, 360, 55, 0.3f), new(-1500, 900, 1100, 270, 0.9f), new(-900, 1900, 1000, 240, 0.9f), new(-2300, -300, 1300, 330, 0.9f),
                new(-3400, 1500, 1500, 420, 0.95f), new(-1900, -1900, 900, 150, 0.7f), new(100, -500, 420, 48, 0.3f),
            ],
        },
        Stretches =
        [
            new("cliffs", 1290)
            {
                // Covers the road from 0 to 1290. The road heads towards larger z here and the sea
                // lies at larger x, which is the right. The right-hand scatter has a range of 2.5
                // to 40 against 8 to 110 on the left, because the water is close: from the knot
                // (850, -980) to the shore point (905, -1010) it is only about 63. Widen that
                // range only with the shore in view. Trees.Bush is listed twice so that it takes
                // up two of the four entries on the left, and two of three on the right.
                Soil = Soil.Heath, LeftSlope = 9, RightSlope = 16,
                Scenery =
                [
                    .. Rails.StoneWall(Side.Right), .. Rails.Steel(Side.Left),
                    new Row(Side.Left, 1.7f, 46, Roadside.Lamp) { Light = (8.6f, 2.6f) },
                    new Scatter(Side.Left, 8, 110, 14, Trees.Pine, Trees.Bush, Trees.Bush, Trees.Rock) { Grouped = 0.6f },
                    new Scatter(Side.Right, 2.5f, 40, 12, Trees.Bush, Trees.Bush, Trees.Rock),
                ],
            },
            new("bridge", 1640)
            {
                Bed = RoadBed.Bridge, Soil = Soil.Heath,
                Scenery = [new Bridge(0.28f, 0.72f), .. Rails.Parapet(Side.Both), new Row(Side.Both, 1.05f, 35, Roadside.Lamp) { LiftFromRoad = 0, Light = (8.6f, 2.6f) }],
            },
            new("town", 2560)
            {
                Soil = Soil.Town,
                Scenery =
                [
                    .. Rails.Parapet(Side.Both),
                    new Row(Side.Right, 2.2f, 24, Trees.Palm), new Row(Side.Both, 1.5f, 24, Roadside.Lantern) { Shift = 12, Light = (4.6f, 0) },
                    new Row(Side.Left, 9, 11, Houses.Terrace) { Gaps = 0.12f, Shift = 60 },
                    new Row(Side.Left, 24, 18, Houses.Cottage) { Gaps = 0.15f, Shift = 60 },
                    new Row(Side.Left, 45, 19, Houses.Cottage) { Gaps = 0.2f, Shift = 90 },
                    new Row(Side.Left, 70, 23, Houses.Cottage) { Gaps = 0.3f, Shift = 90 },
                    new Row(Side.Left, 5, 6.3f, ParkedCars.Hatchback, ParkedCars.Saloon, ParkedCars.Hatchback, ParkedCars.Van) { Gaps = 0.4f, Facing = Facing.Traffic },
                    new Row(Side.Right, 5, 9, Roadside.Bench, Roadside.Planter) { Gaps = 0.2f },
                    new Beside(Houses.Church, 2130, -60),
                ],
            },
            new("tunnel", 3330) { Bed = RoadBed.Tunnel, Soil = Soil.Heath, LeftSlope = 10, RightSlope = 12, Scenery = [new Tunnel()] },
            new("woods", 5000)
            {
                Soil = Soil.Forest,
                Scenery =
                [
                    .. Rails.Steel(Side.Both),
                    new Row(Side.Both, 1.4f, 50, Roadside.Marker) { Facing = Facing.Traffic },
                    new Scatter(Side.Both, 5, 70, 46, Trees.Pine, Trees.Pine, Trees.Broadleaf) { Grouped = 0 },
                    new Scatter(Side.Both, 3, 12, 14, Trees.Bush),
                    new Beside(Country.Cabin, 3900, 42), new Beside(Country.LogPile, 3940, 28), new Beside(Country.LogPile, 4300, -26),
                ],
            },
            new("plain", 7500)
            {
                Soil = Soil.Fields,
                Scenery =
                [
                    .. Rails.Steel(Side.Both),
                    new Row(Side.Left, 9, 18, Trees.Poplar), new Scatter(Side.Right, 60, 260, 1.5f, Trees.Broadleaf),
                    new Wires(Side.Right, 7, 46),
                    new Scatter(Side.Both, 18, 120, 8, Country.HayBale) { Grouped = 0.7f },
                    new Beside(Country.Barn, 5700, 70), new Beside(Country.Silo, 5712, 82), new Beside(Country.Barn, 6800, -80), new Beside(Houses.Cottage, 6770, -60),
                ],
            },
            new("dunes", 9000)
            {
                Soil = Soil.Sand,
                Scenery =
                [
                    .. Rails.Parapet(Side.Right), .. Rails.Steel(Side.Left),
                    new Row(Side.Right, 1.6f, 40, Roadside.Lamp) { Light = (8.6f, 2.6f) },
                    new Row(Side.Right, 4, 16, Trees.Palm) { Gaps = 0.3f }, new Scatter(Side.Left, 6, 90, 12, Trees.Palm, Trees.Bush, Trees.Bush),
                    new Row(Side.Right, 14, 3.2f, Seaside.BeachHut) { Gaps = 0.25f }, new Scatter(Side.Right, 22, 45, 12, Seaside.Parasol) { Grouped = 0 },
                ],
            },
        ],
        Landmarks =
        [
            new Spot(Seaside.LighthouseTower, 1125, -850, 200),
            new Spot(Seaside.SeaStack, 1130, -1180) { Height = -16 }, new Spot(Seaside.SeaStack, 1190, -1130) { Height = -16 }, new Spot(Seaside.SeaStack, 1080, -520) { Height = -16, Scale = 1.3f },
            new Spot(Seaside.SailingBoat, 1300, -600, 30) { Height = -16 }, new Spot(Seaside.SailingBoat, 1480, -380, 50) { Height = -16 }, new Spot(Seaside.SailingBoat, 1250, 300, 10) { Height = -16 },
            new Spot(Seaside.SailingBoat, 1150, 620, 80) { Height = -16 }, new Spot(Seaside.FishingBoat, 1010, 420, 120) { Height = -16 }, new Spot(Seaside.FishingBoat, 1000, 520, 170) { Height = -16 },
            new Spot(Country.TurbineMast, -1050, -250, 120), new Spot(Country.TurbineMast, -1130, -480, 120), new Spot(Country.TurbineMast, -1080, -720, 120),
        ],
    };
}
