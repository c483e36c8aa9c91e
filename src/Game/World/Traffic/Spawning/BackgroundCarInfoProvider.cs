/*
 * Scans the traffic of a lane on each call and keeps no state of its own. FindFarthest picks the
 * car at one end of the column, and the two Has methods compare just that car with the passed
 * distance.
 */
namespace Slipline.Game.World;

/// <summary>Finds the first and last car of a lane's column. Distances are along the road, including laps.</summary>
public interface IBackgroundCarInfoProvider
{
    bool HasCarsInLineAfterPassedDistance(DirectionAlongSpline direction, RoadLine roadLine, float passedDistance);
    bool HasCarsInLineBeforePassedDistance(DirectionAlongSpline direction, RoadLine roadLine, float passedDistance);
    GameEntity? FindLastCarInLine(DirectionAlongSpline direction, RoadLine roadLine);
    GameEntity? FindFirstCarInLine(DirectionAlongSpline direction, RoadLine roadLine);
}

public sealed class BackgroundCarInfoProvider(GameContext game) : IBackgroundCarInfoProvider
{
    /// <summary>
    /// With cars at 100 and 250 and a passed distance of 200, the last car at 250 makes this true.
    /// In an empty lane the comparison with null is false.
    /// </summary>
    public bool HasCarsInLineAfterPassedDistance(DirectionAlongSpline direction, RoadLine roadLine, float passedDistance) =>
        FindLastCarInLine(direction, roadLine)?.SplineTotalTravelDistance >= passedDistance;

    public bool HasCarsInLineBeforePassedDistance(DirectionAlongSpline direction, RoadLine roadLine, float passedDistance) =>
        FindFirstCarInLine(direction, roadLine)?.SplineTotalTravelDistance <= passedDistance;

    public GameEntity? FindLastCarInLine(DirectionAlongSpline direction, RoadLine roadLine) => FindFarthest(direction, roadLine, 1);

    public GameEntity? FindFirstCarInLine(DirectionAlongSpline direction, RoadLine roadLine) => FindFarthest(direction, roadLine, -1);

    /// <summary>
    /// The sign of way selects the end: 1 finds the greatest distance, -1 the smallest. On a tie
    /// the car found first stays.
    /// </summary>
    private GameEntity? FindFarthest(DirectionAlongSpline direction, RoadLine roadLine, int way)
    {
        GameEntity? farthest = null;
        foreach (var car in game.GetBackgroundCarsAtInitialRoadLine(roadLine))
        {
            // The lane number alone is not enough, since a lane can have traffic in either
            // direction.
            if (car.TargetMovingDirectionAlongSpline != direction)
                continue;
            if (farthest == null || way * (car.SplineTotalTravelDistance - farthest.SplineTotalTravelDistance) > 0)
                farthest = car;
        }
        return farthest;
    }
}
