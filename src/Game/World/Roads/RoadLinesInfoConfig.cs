namespace Slipline.Game.World;

/// <summary>The lane table of a map: segments that cover the road from its start, in order.</summary>
public sealed record RoadLinesInfoConfig(RoadSegmentData[] RoadSegments);

/// <summary>A stretch of road with the same lanes. Its length is ignored when it runs to the road's end.</summary>
public readonly record struct RoadSegmentData(bool TillSplineEnd, float Length, RoadWidthData Width, RoadLineData[] Lines);

/// <summary>How far the main road reaches to both sides of its spline; positive is to the right of the forward direction.</summary>
public readonly record struct RoadWidthData(float FromX, float ToX)
{
    public float CenterX => FromX + (ToX - FromX) * 0.5f;

    public bool IsInRange(float x) => FromX <= x && x <= ToX;
}

/// <summary>A lane of the traffic: its direction, the offset of its middle, and how fast it flows in km/h.</summary>
public readonly record struct RoadLineData(bool IsForwardAlongSpline, float OffsetX, float TrafficSpeed, RoadLine RoadLine);
