namespace Slipline.Game.World;

/// <summary>The lanes of one direction of travel.</summary>
public static class Carriageway
{
    /// <summary>Metres between the middle of a car and the edge of the lanes that leave the whole car inside.</summary>
    private const float EdgeDistance = 1.5f;

    public static bool HasOncomingLanesAtDistance(this IRoadLinesInfoProvider road, float distance) =>
        road.HasRoadLineAtDistance(distance, DirectionAlongSpline.BackwardAlongSpline, RoadLine.Line1);

    /// <summary>
    /// The range from the inner edge of the forward lanes to the right edge line. On a one-way road that is the whole main
    /// road.
    /// </summary>
    public static RoadWidthData GetForwardWidthAtDistance(this IRoadLinesInfoProvider road, float distance) =>
        road.GetLanesWidthAtDistance(distance, DirectionAlongSpline.ForwardAlongSpline);

    /// <summary>The same for either direction.</summary>
    public static RoadWidthData GetLanesWidthAtDistance(this IRoadLinesInfoProvider road, float distance, DirectionAlongSpline direction)
    {
        var whole = road.GetMainRoadWidthAtDistance(distance);
        if (!road.HasOncomingLanesAtDistance(distance))
            return whole;

        var innermost = RoadLine.Line1;
        while (innermost.TryGetLineAt(1, out var next) && road.HasRoadLineAtDistance(distance, direction, next))
            innermost = next;
        var isForward = direction == DirectionAlongSpline.ForwardAlongSpline;
        var halfLane = (isForward ? whole.ToX : whole.FromX) - road.GetRoadLineOffsetXAtDistance(distance, direction, RoadLine.Line1);
        var innerEdge = road.GetRoadLineOffsetXAtDistance(distance, direction, innermost) - halfLane;
        return isForward ? whole with { FromX = innerEdge } : whole with { ToX = innerEdge };
    }

    /// <summary>Where the middle of a car can be without the car leaving these lanes.</summary>
    public static RoadWidthData WithoutEdges(this RoadWidthData lanes)
    {
        var room = MathF.Min(EdgeDistance, (lanes.ToX - lanes.FromX) / 2);
        return new(lanes.FromX + room, lanes.ToX - room);
    }
}
