namespace Slipline.Game.World;

/// <summary>The forward lanes of a road.</summary>
public static class Carriageway
{
    public static bool HasOncomingLanesAtDistance(this IRoadLinesInfoProvider road, float distance) =>
        road.HasRoadLineAtDistance(distance, DirectionAlongSpline.BackwardAlongSpline, RoadLine.Line1);

    /// <summary>
    /// The range from the inner edge of the forward lanes to the right edge line. On a one-way road that is the whole main
    /// road.
    /// </summary>
    public static RoadWidthData GetForwardWidthAtDistance(this IRoadLinesInfoProvider road, float distance)
    {
        const DirectionAlongSpline forward = DirectionAlongSpline.ForwardAlongSpline;
        var whole = road.GetMainRoadWidthAtDistance(distance);
        if (!road.HasOncomingLanesAtDistance(distance))
            return whole;

        var innermost = RoadLine.Line1;
        while (innermost.TryGetLineAt(1, out var next) && road.HasRoadLineAtDistance(distance, forward, next))
            innermost = next;
        var halfLane = whole.ToX - road.GetRoadLineOffsetXAtDistance(distance, forward, RoadLine.Line1);
        return whole with { FromX = road.GetRoadLineOffsetXAtDistance(distance, forward, innermost) - halfLane };
    }
}
