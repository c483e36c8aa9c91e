namespace Slipline.Game.World;

/// <summary>
/// Width and lanes of the current map's road at a distance along it. Distances may lie outside the loop: they are
/// wrapped. Nothing here allocates.
/// </summary>
public interface IRoadLinesInfoProvider
{
    void ActualizeData(RoadLinesInfoConfig config, IRaceMapSpline spline);
    void CleanupData();
    RoadWidthData GetMainRoadWidthAtDistance(float distanceAlongSpline);
    bool HasRoadLineAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>Whether the lane goes on through every segment between two distances.</summary>
    bool HasRoadLineAtRange(float fromDistance, float toDistance, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>The traffic's speed in the lane, 0 where it does not exist.</summary>
    float GetRoadLineSpeedKmhAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>The same in metres per second.</summary>
    float GetRoadLineSpeedAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>Where the lane's middle lies across the road, 0 where the lane does not exist.</summary>
    float GetRoadLineOffsetXAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);
}
