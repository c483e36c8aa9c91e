namespace Slipline.Content.Maps;

/// <summary>The road's line and its cross-section. Traffic drives on the right. Offsets are metres to the right of the line.</summary>
internal sealed record RoadPlan
{
    public required RoadKnot[] Knots { get; init; }

    /// <summary>All lanes run forward, centred on the road's line.</summary>
    public bool IsOneWay { get; init; }

    /// <summary>Lanes in each direction of the road; at most four.</summary>
    public int LaneCount { get; init; } = 2;
    public float LaneWidth { get; init; } = 3.6f;

    /// <summary>Metres between the two directions of a two-way road.</summary>
    public float MedianWidth { get; init; } = 0.7f;

    /// <summary>Metres of asphalt outside the edge line.</summary>
    public float ShoulderWidth { get; init; } = 1.3f;

    /// <summary>
    /// Metres by which the left barrier stands closer to the lanes than the right one, so that no car fits between it and the
    /// fast lane.
    /// </summary>
    public float LeftBarrierInset { get; init; }

    /// <summary>The traffic's speed in the outer lane, in km/h, and by how much each lane further in is faster.</summary>
    public float OuterLaneSpeed { get; init; } = 55;
    public float SpeedStepInwards { get; init; } = 15;

    /// <summary>Metres from the road's line to either edge line.</summary>
    public float LanesHalfWidth => IsOneWay ? LaneCount * LaneWidth / 2 : MedianWidth / 2 + LaneCount * LaneWidth;

    /// <summary>The lane in which the player starts. Opponents line up in it and in the one to its right.</summary>
    public int StartLane => Math.Min(1, LaneCount - 1);

    public float StartOffset => LaneOffset(StartLane);

    /// <summary>Offset of the middle of a forward lane. Lane 0 is the one at the right edge.</summary>
    public float LaneOffset(int lane) => LanesHalfWidth - (lane + 0.5f) * LaneWidth;

    /// <summary>A one-way road for racing: lanes of 70 to 100 km/h, barriers 0.35 m beyond the left edge line and 1.05 m beyond the right one.</summary>
    public static RoadPlan Highway(int lanes, RoadKnot[] knots) =>
        new()
        {
            Knots = knots,
            IsOneWay = true,
            LaneCount = lanes,
            ShoulderWidth = 0.3f,
            LeftBarrierInset = 0.7f,
            OuterLaneSpeed = 70,
            SpeedStepInwards = 30f / (lanes - 1),
        };
}

/// <summary>A point that the road runs through, with the height of its surface.</summary>
internal readonly record struct RoadKnot(float X, float Z, float Height = 0);
