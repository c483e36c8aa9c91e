using Slipline.Content.Maps.Props;
using Slipline.Content.Maps.Rules;

namespace Slipline.Content.Maps;

/// <summary>A highway loop between the sea and the hills. It is driven with the sea on the right.</summary>
internal static class Coast
{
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
                Soil = Soil.Heath, LeftSlope = 9, RightSlope = 16,
                Scenery =
                [
                    new Scatter(Side.Left, 8, 90, 7, Trees.Pine, Trees.Bush, Trees.Rock),
                    new Scatter(Side.Right, 4, 30, 5, Trees.Bush, Trees.Rock),
                ],
            },
            new("bridge", 1640) { Bed = RoadBed.Bridge, Soil = Soil.Heath },
            new("town", 2560) { Soil = Soil.Town, Scenery = [new Row(Side.Both, 4, 22, Trees.Palm)] },
            new("tunnel", 3330) { Bed = RoadBed.Ground, Soil = Soil.Heath, LeftSlope = 10, RightSlope = 12 },
            new("woods", 5000)
            {
                Soil = Soil.Forest,
                Scenery = [new Scatter(Side.Both, 5, 70, 40, Trees.Pine, Trees.Pine, Trees.Broadleaf) { Grouped = 0 }],
            },
            new("plain", 7500)
            {
                Soil = Soil.Fields,
                Scenery = [new Row(Side.Left, 9, 18, Trees.Poplar), new Scatter(Side.Right, 20, 160, 1.5f, Trees.Broadleaf)],
            },
            new("dunes", 9000) { Soil = Soil.Sand, Scenery = [new Scatter(Side.Both, 6, 60, 4, Trees.Palm, Trees.Bush)] },
        ],
    };
}
