namespace Slipline.Content.Maps;

/// <summary>A highway of three lanes that climbs from dry flats through a canyon to a plateau, driven anticlockwise.</summary>
internal static class Canyon
{
    public static readonly MapPlan Plan = new()
    {
        Key = "canyon",
        Name = "Canyon",
        Info = "Three lanes one way, past red rock, a dam and the open flats.",
        LockedByChapter = 1,
        TrafficWeaveMultiplier = 1.15f,
        CardViews = [new(600, 2, 5), new(5900, 2, 5), new(1200, 2, 5)],
        PhotoSpots = [300, 1100, 2000, 2800, 3500, 4400, 5200, 6100, 6900, 7700, 8500, 9400],
        SpawnDistances = [60, 2000, 4300, 6000, 7800],
        // A knot every 200 m; no bend is tighter than 630 m.
        Road = RoadPlan.Highway(lanes: 3,
        [
            new(1590, -795, 2), new(1593, -595, 2), new(1593, -395, 2), new(1592, -195, 2), new(1571, 4, 2),
            new(1504, 192, 5), new(1390, 355, 7), new(1252, 500, 10), new(1133, 660, 14), new(1038, 836, 19),
            new(921, 998, 23), new(766, 1123, 28), new(585, 1206, 32), new(400, 1282, 36), new(230, 1388, 41),
            new(56, 1485, 46), new(-137, 1536, 50), new(-337, 1534, 52), new(-528, 1480, 55), new(-702, 1380, 58),
            new(-851, 1248, 60), new(-971, 1088, 60), new(-1061, 910, 60), new(-1145, 728, 60), new(-1257, 563, 60),
            new(-1393, 417, 60), new(-1511, 256, 60), new(-1579, 68, 63), new(-1590, -131, 65), new(-1547, -325, 68),
            new(-1470, -510, 65), new(-1389, -693, 63), new(-1308, -875, 60), new(-1221, -1056, 57), new(-1108, -1220, 55),
            new(-959, -1352, 52), new(-781, -1443, 43), new(-587, -1489, 35), new(-388, -1502, 26), new(-188, -1509, 19),
            new(12, -1516, 13), new(212, -1523, 6), new(412, -1530, 4), new(612, -1537, 2), new(812, -1541, 2),
            new(1010, -1520, 2), new(1197, -1449, 2), new(1358, -1332, 2), new(1482, -1176, 2), new(1560, -992, 2),
        ]),
        Land = new LandPlan
        {
            SeaLevel = -30,
            Shore = [new(-9000, -9000), new(9000, -9000), new(9000, 9000), new(-9000, 9000)],
        },
        Stretches =
        [
            new("highway", 10000) { Soil = Soil.Sand, LeftSlope = 150, RightSlope = 150, Scenery = [.. Rails.Steel(Side.Both), new Row(Side.Right, 1.7f, 60, Roadside.Lamp)] },
        ],
    };
}
