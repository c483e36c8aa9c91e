/*
 * Adds cars to the lanes ahead of the traffic reference. Execute picks a distance calculator, and
 * TrySpawn takes each active spawner through the distance, the car limit, hiding and the lane
 * check before BackgroundCarFactory builds the car. The two subclasses split the spawners by
 * direction relative to the player and choose the matching spawn offsets. The isFillingEmptyRoad
 * flag, set on creation and on revive, allows cars in plain view until the spawner's first failed
 * attempt.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.World;

/// <summary>Adds at most one car a frame to each lane.</summary>
public abstract class SpawnBackgroundCarsSystem(
    GameContext game,
    Matcher<GameEntity> direction,
    IBackgroundCarFactory factory,
    IBackgroundCarInfoProvider cars,
    ICountdownStatusService countdown,
    IRoadLinesInfoProvider roadLines,
    IStaticDataProvider staticData,
    IRaceMapSelector maps
) : IExecuteSystem
{
    /// <summary>Metres between the places that are tried for a car that would otherwise appear in view.</summary>
    private const float HidingStep = 20;

    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);
    private readonly Group<GameEntity> _spawners = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCarSpawner, GameMatcher.Active, direction)
    );
    private readonly RoomInLanes _room = new(game);
    private readonly BackgroundCarSpawnDistanceCalculatorForwardAlongSpline _forward = new(countdown, cars);
    private readonly BackgroundCarSpawnDistanceCalculatorBackwardsAlongSpline _backward = new(countdown, cars);

    public void Execute()
    {
        foreach (var reference in _references)
        {
            // The choice follows the reference's direction and not the lane's, so columns of
            // oncoming lanes also grow ahead of the player. For another direction value nothing is
            // spawned and the filling flags stay.
            IBackgroundCarSpawnDistanceCalculator? calculator = reference.MovingDirectionAlongSpline switch
            {
                DirectionAlongSpline.ForwardAlongSpline => _forward,
                DirectionAlongSpline.BackwardAlongSpline => _backward,
                _ => null,
            };
            if (calculator == null)
                continue;
            // A lane fills by one car a frame. The first refusal, for whatever reason, ends the
            // filling, and from then on new cars have to be hidden.
            foreach (var spawner in _spawners)
                if (!TrySpawn(spawner, reference, calculator))
                    spawner.isFillingEmptyRoad = false;
        }
    }

    /// <summary>
    /// On true, distance is the proposed place along the road including laps, which TryHide may
    /// still move.
    /// </summary>
    protected abstract bool CanSpawn(
        IBackgroundCarSpawnDistanceCalculator calculator,
        GameEntity spawner,
        GameEntity reference,
        out float distance
    );

    private bool TrySpawn(GameEntity spawner, GameEntity reference, IBackgroundCarSpawnDistanceCalculator calculator)
    {
        if (!CanSpawn(calculator, spawner, reference, out var distance))
            return false;
        // SpawnedCount is raised later, in the cleanup, so a car created in this frame is not yet
        // included.
        if (spawner.SpawnedCount >= staticData.GetBackgroundCarConfig().MaxNumberOfCarsPerRoadLine)
            return false;
        // While the road is being filled, TryHide is not called and the distance stays as
        // calculated.
        if (!spawner.isFillingEmptyRoad && !TryHide(spawner, reference, ref distance))
            return false;
        // Checked after hiding, because TryHide may have moved the car to a stretch where its lane
        // has to be left.
        if (roadLines.IsLineChangeRequired(distance, spawner.TargetMovingDirectionAlongSpline, spawner.InitialRoadLine))
            return false;
        factory.CreateBackgroundCar(spawner.BackgroundCarVisualConfigForRoadLine, spawner.BackgroundCarSpawnConfigForRoadLine, distance);
        // Advances only after a car was created, so a refused spawner tries again with the same
        // gap range.
        spawner.ReplaceSpawnIndex(spawner.SpawnIndex + 1);
        return true;
    }

    /// <summary>Moves the place away from the player until it is out of view and clear of cars from other lanes.</summary>
    private bool TryHide(GameEntity spawner, GameEntity reference, ref float distance)
    {
        var (road, sight) = (maps.GetCurrentRaceMap()!.MapSpline!, staticData.GetBackgroundCarConfig().SightDistance);
        var line = spawner.BackgroundCarSpawnConfigForRoadLine;
        var finish = spawner.isMovingSameDirectionAsPlayer ? line.FinishSpawnOffset : line.OppositeMovementFinishSpawnOffset;
        var way = reference.MovingDirectionAlongSpline.Way();
        // With the player at 1000 driving forwards, a finish of 300 and a proposed distance of
        // 1250, the places tried are 1250, 1270 and 1290. At 1310 the car would be 310 ahead, so
        // the search ends without a place.
        for (; way * (distance - reference.SplineTotalTravelDistance) <= finish; distance += way * HidingStep)
        {
            // Tests the point on the spline itself, without the lane's sideways offset.
            var isSeen = reference.Sees(road.CalculatePointAtDistance(distance, Vector3.Zero).Position, sight);
            if (!isSeen && _room.IsFreeAt(distance, line.DirectionAlongSpline, line.RoadLine))
                return true;
        }
        return false;
    }
}

public sealed class SpawnBackgroundCarsOppositeToPlayerSystem(
    GameContext game,
    IBackgroundCarFactory factory,
    IBackgroundCarInfoProvider cars,
    ICountdownStatusService countdown,
    IRoadLinesInfoProvider roadLines,
    IStaticDataProvider staticData,
    IRaceMapSelector maps
) : SpawnBackgroundCarsSystem(game, GameMatcher.MovingOppositeDirectionToPlayer, factory, cars, countdown, roadLines, staticData, maps)
{
    /// <summary>
    /// These offsets are the same during the countdown and after it.
    /// </summary>
    protected override bool CanSpawn(
        IBackgroundCarSpawnDistanceCalculator calculator,
        GameEntity spawner,
        GameEntity reference,
        out float distance
    ) => calculator.CanSpawnNextCarOppositeMovement(spawner, reference, out distance);
}

public sealed class SpawnBackgroundCarsSameDirectionAsPlayerSystem(
    GameContext game,
    IBackgroundCarFactory factory,
    IBackgroundCarInfoProvider cars,
    ICountdownStatusService countdown,
    IRoadLinesInfoProvider roadLines,
    IStaticDataProvider staticData,
    IRaceMapSelector maps
) : SpawnBackgroundCarsSystem(game, GameMatcher.MovingSameDirectionAsPlayer, factory, cars, countdown, roadLines, staticData, maps)
{
    /// <summary>
    /// This calculation switches to separate offsets while the countdown runs.
    /// </summary>
    protected override bool CanSpawn(
        IBackgroundCarSpawnDistanceCalculator calculator,
        GameEntity spawner,
        GameEntity reference,
        out float distance
    ) => calculator.CanSpawnNextCar(spawner, reference, out distance);
}
