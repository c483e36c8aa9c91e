namespace Slipline.Game.World;

/// <summary>
/// Width and lanes of the current map's road by distance. Distances outside the loop are wrapped. Nothing here allocates.
/// </summary>
public interface IRoadLinesInfoProvider
{
    void ActualizeData(RoadLinesInfoConfig config, IRaceMapSpline spline);
    void CleanupData();
    RoadWidthData GetMainRoadWidthAtDistance(float distanceAlongSpline);
    bool HasRoadLineAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>Whether the lane exists in every segment between two distances.</summary>
    bool HasRoadLineAtRange(float fromDistance, float toDistance, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>The speed of traffic in the lane, 0 where the lane does not exist.</summary>
    float GetRoadLineSpeedKmhAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>The same in metres per second.</summary>
    float GetRoadLineSpeedAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);

    /// <summary>The offset of the lane's middle, 0 where the lane does not exist.</summary>
    float GetRoadLineOffsetXAtDistance(float distanceAlongSpline, DirectionAlongSpline direction, RoadLine roadLine);
}
