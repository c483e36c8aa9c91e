namespace Slipline.Content.Maps;

/// <summary>An expressway of four lanes, driven clockwise round the middle of a large city.</summary>
internal static class City
{
    public static readonly MapPlan Plan = new()
    {
        Key = "city",
        Name = "City",
        Info = "Four lanes one way, between towers, through a long tunnel and over the river.",
        LockedByChapter = 0,
        TrafficWeaveMultiplier = 1,
        CardViews = [new(600, 2, 5), new(5900, 2, 5), new(1200, 2, 5)],
        PhotoSpots = [300, 1100, 2000, 2800, 3500, 4400, 5200, 6100, 6900, 7700, 8500, 9400],
        SpawnDistances = [60, 1700, 4800, 7000, 8400],
        // A knot every 200 m; no bend is tighter than 630 m.
        Road = RoadPlan.Highway(lanes: 4,
        [
            new(-1242, -893, 15), new(-1243, -693, 15), new(-1243, -493, 15), new(-1252, -293, 15), new(-1290, -97, 15),
            new(-1352, 93, 15), new(-1387, 289, 15), new(-1373, 488, 13), new(-1313, 678, 11), new(-1227, 859, 9),
            new(-1137, 1038, 6), new(-1021, 1200, 4), new(-865, 1323, 1), new(-680, 1398, 0), new(-482, 1422, -5),
            new(-284, 1451, -10), new(-97, 1521, -11), new(77, 1619, -13), new(266, 1684, -14), new(465, 1694, -13),
            new(659, 1650, -11), new(835, 1555, -10), new(992, 1431, -5), new(1126, 1283, 0), new(1218, 1106, 0),
            new(1266, 913, 1), new(1288, 714, 1), new(1309, 515, 6), new(1329, 316, 10), new(1350, 117, 16),
            new(1371, -82, 21), new(1388, -281, 22), new(1367, -479, 23), new(1296, -666, 19), new(1179, -828, 15),
            new(1032, -963, 10), new(895, -1109, 4), new(784, -1275, 2), new(669, -1438, 1), new(518, -1568, 1),
            new(339, -1656, 1), new(143, -1695, 1), new(-56, -1686, 1), new(-254, -1658, 1), new(-452, -1631, 2),
            new(-650, -1600, 4), new(-839, -1538, 8), new(-1004, -1426, 13), new(-1132, -1273, 15), new(-1213, -1091, 15),
        ]),
        Land = new LandPlan
        {
            SeaLevel = -30,
            Shore = [new(-9000, -9000), new(9000, -9000), new(9000, 9000), new(-9000, 9000)],
        },
        Stretches =
        [
            new("expressway", 10000) { Soil = Soil.Meadow, LeftSlope = 60, RightSlope = 60, Scenery = [.. Rails.Concrete(Side.Left), .. Rails.Concrete(Side.Right), new Row(Side.Both, 1.6f, 40, Roadside.Lamp)] },
        ],
    };
}
