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
            SeaLevel = -30,
            Shore = [new(-9000, -9000), new(9000, -9000), new(9000, 9000), new(-9000, 9000)],
        },
        Stretches =
        [
            new("highway", 10000) { Soil = Soil.Sand, LeftSlope = 150, RightSlope = 150, Scenery = [.. Rails.Steel(Side.Both), new Row(Side.Right, 1.7f, 60, Roadside.Lamp)] },
        ],
    };
}
