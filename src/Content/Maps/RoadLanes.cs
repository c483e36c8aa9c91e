/*
 * Walks the lanes from the right edge inwards and, on a two-way road, mirrors each one to the
 * other side of the road's line.
 */
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>Derives the lane table from a road's plan.</summary>
internal static class RoadLanes
{
    public static RoadLinesInfoConfig Of(RoadPlan road)
    {
        var half = road.LanesHalfWidth;
        var lines = new List<RoadLineData>();
        for (var line = 0; line < road.LaneCount; line++)
        {
            var offset = road.LaneOffset(line);
            // With the plan's defaults, lane 0 lies at 5.75 m with 55 km/h and lane 1 at 2.15 m
            // with 70.
            var speed = road.OuterLaneSpeed + line * road.SpeedStepInwards;
            lines.Add(new(true, offset, speed, (RoadLine)line));
            if (!road.IsOneWay)
                lines.Add(new(false, -offset, speed, (RoadLine)line));
        }
        return new RoadLinesInfoConfig([new(true, 0, new(-half, half), [.. lines])]);
    }
}
