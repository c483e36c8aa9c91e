using Slipline.Content.Maps;
using Slipline.Game.World;

namespace Slipline;

/// <summary>The lines of a shipped road that simulated drivers use, in metres to the right of its centre line.</summary>
/// <param name="Left">The leftmost useful line. On a two-way road it is in the oncoming lanes.</param>
/// <param name="Right">The centre of the rightmost lane.</param>
/// <param name="Home">The centre of the start lane.</param>
public sealed record Lanes(float Left, float Right, float Home, bool IsOneWay)
{
    private const float IntoOncomingLanes = 3.85f;

    /// <summary>Identifies the road by its first knot.</summary>
    public static Lanes Of(IRaceMapSpline road)
    {
        var start = road.CalculatePointAtDistance(0, Vector3.Zero).Position;
        return Of(MapList.Places.MinBy(place => Vector3.Distance(start, new(place.Road.Knots[0].X, 0, place.Road.Knots[0].Z)))!.Key);
    }

    /// <param name="map">A map's hash, or its first word.</param>
    public static Lanes Of(string map)
    {
        var road = MapList.Places.Single(place => map.StartsWith(place.Key)).Road;
        var left = road.IsOneWay ? road.LaneOffset(road.LaneCount - 1) : -IntoOncomingLanes;
        return new(left, road.LaneOffset(0), road.StartOffset, road.IsOneWay);
    }
}
