/*
 * Builds one traffic car as an entity and schedules its view from the pool of the lane's
 * templates. CreateBackgroundCar draws a sideways shift and a pace for the car, combines them with
 * the lane's offset and speed at the spawn distance, and stores the results as components. It then
 * takes the point on the road's spline and turns the view to the driving direction. A race map
 * with a spline must be current.
 */
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Race;

namespace Slipline.Game.World;

public interface IBackgroundCarFactory
{
    /// <param name="splineSpawnDistance">Metres along the road, including laps.</param>
    GameEntity CreateBackgroundCar(
        BackgroundCarVisualForRoadLineConfigEntity visualConfigForRoadLine,
        BackgroundCarSpawnForRoadLineConfigEntity spawnForRoadLineConfig,
        float splineSpawnDistance
    );
}

public sealed class BackgroundCarFactory(
    IIdentifierService identifiers,
    IStaticDataProvider staticData,
    IRaceMapSelector maps,
    IRoadLinesInfoProvider roadLines
) : IBackgroundCarFactory
{
    /// <summary>
    /// Turns cars that drive against the spline. It is multiplied on the right, so the turn is
    /// about the car's own up axis and also fits a sloping road.
    /// </summary>
    private static readonly Quaternion HalfTurn = Angles.About(Vector3.UnitY, 180);
    private static readonly RegisterCollisionType[] Contacts = [RegisterCollisionType.Enter, RegisterCollisionType.Exit];
    private static readonly Action<GameEntity> MarkContact = static contact => contact.isBackgroundCarCollisionCallback = true;

    public GameEntity CreateBackgroundCar(
        BackgroundCarVisualForRoadLineConfigEntity visualConfigForRoadLine,
        BackgroundCarSpawnForRoadLineConfigEntity spawnForRoadLineConfig,
        float splineSpawnDistance
    )
    {
        var (line, direction) = (spawnForRoadLineConfig.RoadLine, spawnForRoadLineConfig.DirectionAlongSpline);
        // The null-forgiving marks check nothing: without a current map or spline this method
        // throws.
        var road = maps.GetCurrentRaceMap()!.MapSpline!;
        var traffic = staticData.GetBackgroundCarConfig();
        // Drawn once for each car and kept in PlaceInLine. With a PlaceSpread of 0.3 the car sits
        // up to 0.3 to either side of the lane's offset.
        var placeInLine = RandomSource.Rules.Range(-traffic.PlaceSpread, traffic.PlaceSpread);
        var offsetX = roadLines.GetRoadLineOffsetXAtDistance(splineSpawnDistance, direction, line) + placeInLine;
        // With a SpeedMultiplier of 1.2 and a PaceSpread of 0.1 the pace lies between 1.08 and
        // 1.32, so a lane speed of 20 m/s gives 21.6 to 26.4 m/s.
        var pace = spawnForRoadLineConfig.SpeedMultiplier * (1 + RandomSource.Rules.Range(-traffic.PaceSpread, traffic.PaceSpread));
        var speed = roadLines.GetRoadLineSpeedAtDistance(splineSpawnDistance, direction, line) * pace;
        var isForward = direction == DirectionAlongSpline.ForwardAlongSpline;

        var car = CreateEntity.Empty().AddId(identifiers.Next());
        car.isBackgroundCar = true;
        car.isPathfindObstacle = true;
        car.AddInitialRoadLine(line)
            .AddCurrentRoadLine(line)
            .AddPlaceInLine(placeInLine)
            .TrackSplineTravelDistance(splineSpawnDistance, road.SplineLengthFloat)
            .TrackSplineBounds()
            .AddAutoControl(traffic.NormalBehaviour.AutoControlConfig, offsetX, direction)
            .ReadPositionFromTransform()
            .ReadForwardFromTransform();
        car.isMovingForwardAlongSpline = isForward;
        car.isMovingBackwardAlongSpline = !isForward;
        // Speed and target speed start equal, so the car enters at full pace instead of
        // accelerating from rest.
        car.SetSpeed(speed)
            .SetSpeedAcceleration(traffic.AccelerationKmh.FromKMHToMeterPerSecond())
            .SetTargetSpeed(speed)
            .StartReachTargetSpeedWithAcceleration()
            .AddLineSpeedMultiplier(pace)
            .AddBackgroundCarFrontOffsetToDestroy(spawnForRoadLineConfig.FrontOffsetToDestroy)
            .RegisterCollisionCallbacks(MarkContact, Contacts);

        var place = road.CalculatePointAtDistance(splineSpawnDistance, new Vector3(offsetX, 0, 0));
        return car.ScheduleSpawnViewFromPoolSnappedToGround(
            visualConfigForRoadLine.GetBackgroundCarTemplates().PoolKey,
            place.Position,
            isForward ? place.Rotation : place.Rotation * HalfTurn
        );
    }
}
