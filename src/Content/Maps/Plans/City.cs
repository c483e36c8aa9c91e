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
            new(-1244, -894, 15), new(-1247, -694, 15), new(-1248, -494, 15), new(-1258, -294, 15), new(-1296, -98, 15),
            new(-1354, 94, 15), new(-1388, 290, 15), new(-1374, 489, 13), new(-1315, 680, 11), new(-1231, 861, 9),
            new(-1139, 1039, 6), new(-1022, 1200, 4), new(-865, 1324, 1), new(-680, 1398, 0), new(-482, 1426, -5),
            new(-285, 1458, -10), new(-98, 1528, -11), new(79, 1620, -13), new(268, 1684, -14), new(467, 1695, -13),
            new(662, 1650, -11), new(838, 1556, -10), new(994, 1432, -5), new(1127, 1283, 0), new(1220, 1106, 0),
            new(1268, 912, 1), new(1292, 714, 1), new(1313, 515, 6), new(1334, 316, 10), new(1355, 117, 16),
            new(1375, -82, 21), new(1389, -281, 22), new(1367, -479, 23), new(1296, -666, 19), new(1180, -828, 15),
            new(1036, -966, 10), new(899, -1113, 4), new(786, -1277, 2), new(668, -1439, 1), new(517, -1569, 1),
            new(338, -1656, 1), new(142, -1695, 1), new(-57, -1689, 1), new(-256, -1662, 1), new(-454, -1634, 2),
            new(-651, -1602, 4), new(-840, -1538, 8), new(-1005, -1426, 13), new(-1133, -1273, 15), new(-1214, -1091, 15),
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
