namespace Slipline.Content.Maps;

/// <summary>The road's line and its cross-section. Traffic drives on the right. Offsets are metres to the right of the line.</summary>
internal sealed record RoadPlan
{
    public required RoadKnot[] Knots { get; init; }

    /// <summary>All lanes run forward, centred on the road's line.</summary>
    public bool IsOneWay { get; init; }

    /// <summary>In each direction that the road has; at most four.</summary>
    public int LaneCount { get; init; } = 2;
    public float LaneWidth { get; init; } = 3.6f;

    /// <summary>Between the two directions of a two-way road.</summary>
    public float MedianWidth { get; init; } = 0.7f;

    /// <summary>Asphalt outside the edge line.</summary>
    public float ShoulderWidth { get; init; } = 1.3f;

    /// <summary>Metres by which the left barrier stands nearer than the right one, so that no car fits between it and the fast lane.</summary>
    public float LeftBarrierInset { get; init; }

    /// <summary>How fast the traffic drives in the lane at the edge, in km/h, and how much faster in each lane further in.</summary>
    public float OuterLaneSpeed { get; init; } = 55;
    public float SpeedStepInwards { get; init; } = 15;

    /// <summary>From the road's line to either edge line.</summary>
    public float LanesHalfWidth => IsOneWay ? LaneCount * LaneWidth / 2 : MedianWidth / 2 + LaneCount * LaneWidth;

    /// <summary>The lane in which the player starts. Opponents line up in it and in the one to its right.</summary>
    public int StartLane => Math.Min(1, LaneCount - 1);

    public float StartOffset => LaneOffset(StartLane);

    /// <summary>The middle of a forward lane; lane 0 is the one at the right edge.</summary>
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
