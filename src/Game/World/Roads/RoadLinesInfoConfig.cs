namespace Slipline.Game.World;

/// <summary>The lane table of a map: segments that cover the road from its start, in order.</summary>
public sealed record RoadLinesInfoConfig(RoadSegmentData[] RoadSegments);

/// <summary>A segment of road with the same lanes. Its length is ignored if it runs to the road's end.</summary>
public readonly record struct RoadSegmentData(bool TillSplineEnd, float Length, RoadWidthData Width, RoadLineData[] Lines);

/// <summary>The edges of the main road, in metres from its spline; positive is to the right of the forward direction.</summary>
public readonly record struct RoadWidthData(float FromX, float ToX)
{
    public float CenterX => FromX + (ToX - FromX) * 0.5f;

    public bool IsInRange(float x) => FromX <= x && x <= ToX;
}

/// <summary>A lane of traffic: its direction, the offset of its middle, and its speed in km/h.</summary>
public readonly record struct RoadLineData(bool IsForwardAlongSpline, float OffsetX, float TrafficSpeed, RoadLine RoadLine);
