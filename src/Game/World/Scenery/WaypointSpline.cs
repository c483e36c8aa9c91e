/*
 * Maps a distance along a railway line to a place and rotation, by wrapping it into the loop and
 * interpolating between the two waypoints around it. Waypoints have to be sorted by ascending
 * distance, and the last has to repeat the place of the first, or trains jump where the loop
 * closes.
 */
namespace Slipline.Game.World;

/// <summary>The closed line that trains run along.</summary>
public sealed class WaypointSpline(Waypoint[] waypoints) : Component
{
    public float From => waypoints[0].DistanceAtSpline;
    public float To => waypoints[^1].DistanceAtSpline;
    public float Length => To - From;
    public bool IsValid => waypoints.Length >= 2 && Length > 0;

    /// <summary>
    /// With From 200 and Length 1000, 1250 gives 250, 150 gives 1150, and To gives From. IsValid
    /// has to hold, since Length is a divisor.
    /// </summary>
    public float LoopDistance(float distanceAtSpline)
    {
        var along = distanceAtSpline - From;
        return From + Math.Clamp(along - Length * MathF.Floor(along / Length), 0, Length);
    }

    /// <summary>A place beside the line; a positive offset lies to the right of its direction.</summary>
    public WorldPoint GetPointAt(float distanceAtSpline, float offsetX)
    {
        var distance = LoopDistance(distanceAtSpline);
        var (low, high) = (0, waypoints.Length - 1);
        // With waypoints at 0, 100, 300 and 600, a distance of 250 narrows to 100 and 300, so t
        // becomes 0.75.
        while (high - low >= 2)
        {
            var middle = (low + high) / 2;
            if (distance >= waypoints[middle].DistanceAtSpline)
                low = middle;
            else
                high = middle;
        }
        var (from, to) = (waypoints[low], waypoints[high]);
        var span = to.DistanceAtSpline - from.DistanceAtSpline;
        var t = span == 0 ? 0 : Math.Clamp((distance - from.DistanceAtSpline) / span, 0, 1);
        var rotation = Quaternion.Slerp(Angles.LookRotation(from.Direction), Angles.LookRotation(to.Direction), t);
        return new WorldPoint(Vector3.Lerp(from.Position, to.Position, t) + Vector3.Transform(Vector3.UnitX, rotation) * offsetX, rotation);
    }
}
