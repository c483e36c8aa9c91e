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
            new(1579, -806, 2), new(1580, -606, 2), new(1580, -406, 2), new(1580, -206, 2), new(1562, -7, 2),
            new(1496, 181, 5), new(1382, 345, 7), new(1241, 487, 10), new(1125, 650, 14), new(1045, 833, 19),
            new(939, 1001, 23), new(788, 1131, 28), new(606, 1212, 32), new(420, 1286, 36), new(254, 1396, 41),
            new(80, 1494, 46), new(-113, 1544, 50), new(-312, 1541, 52), new(-504, 1487, 55), new(-677, 1387, 58),
            new(-826, 1254, 60), new(-947, 1095, 60), new(-1036, 916, 60), new(-1115, 732, 60), new(-1222, 564, 60),
            new(-1361, 421, 60), new(-1485, 265, 60), new(-1560, 80, 63), new(-1579, -119, 65), new(-1541, -314, 68),
            new(-1465, -499, 65), new(-1383, -682, 63), new(-1302, -864, 60), new(-1219, -1046, 57), new(-1111, -1214, 55),
            new(-965, -1350, 52), new(-790, -1446, 43), new(-597, -1496, 35), new(-398, -1508, 26), new(-198, -1515, 19),
            new(2, -1522, 13), new(202, -1529, 6), new(402, -1536, 4), new(602, -1543, 2), new(802, -1549, 2),
            new(1000, -1530, 2), new(1187, -1460, 2), new(1348, -1342, 2), new(1472, -1186, 2), new(1551, -1003, 2),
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
