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
            new(-1244.3f, -893.5f, 15), new(-1247.4f, -693.6f, 15), new(-1247.7f, -493.6f, 15), new(-1258.0f, -293.9f, 15), new(-1296.2f, -97.9f, 15),
            new(-1353.9f, 93.6f, 15), new(-1387.7f, 290.3f, 15), new(-1374.2f, 489.4f, 13), new(-1315.0f, 680.1f, 11), new(-1230.7f, 861.4f, 9),
            new(-1139.3f, 1039.2f, 6), new(-1021.6f, 1200.3f, 4), new(-864.9f, 1323.5f, 1), new(-679.9f, 1397.6f, 0), new(-482.1f, 1426.5f, -5),
            new(-284.8f, 1457.7f, -10), new(-98.0f, 1528.1f, -11), new(79.3f, 1620.5f, -13), new(268.2f, 1684.4f, -14), new(467.3f, 1694.6f, -13),
            new(661.6f, 1649.9f, -11), new(837.5f, 1555.7f, -10), new(994.3f, 1431.8f, -5), new(1127.1f, 1282.9f, 0), new(1219.8f, 1106.2f, 0),
            new(1268.2f, 912.5f, 1), new(1291.8f, 713.9f, 1), new(1312.7f, 515.0f, 6), new(1333.7f, 316.1f, 10), new(1354.6f, 117.2f, 16),
            new(1375.5f, -81.7f, 21), new(1388.9f, -281.2f, 22), new(1367.2f, -479.5f, 23), new(1296.1f, -665.8f, 19), new(1179.6f, -827.7f, 15),
            new(1035.6f, -966.4f, 10), new(899.3f, -1112.5f, 4), new(786.0f, -1277.3f, 2), new(668.2f, -1438.6f, 1), new(517.1f, -1568.8f, 1),
            new(337.9f, -1656.3f, 1), new(142.3f, -1695.4f, 1), new(-57.3f, -1688.7f, 1), new(-255.5f, -1662.1f, 1), new(-453.6f, -1634.3f, 2),
            new(-650.8f, -1601.6f, 4), new(-839.8f, -1537.7f, 8), new(-1004.8f, -1425.9f, 13), new(-1132.7f, -1272.9f, 15), new(-1213.6f, -1090.7f, 15),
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
