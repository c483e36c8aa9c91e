/*
 * Adds up the distance that cars travel, by one of two methods. A finished countdown turns the
 * algorithm stored on a waiting car into a tracking flag, and that flag admits the car to the
 * group of the matching update system. The cleanup system removes the stored algorithm under the
 * same countdown condition. Both updates add to the same TravelDistance, start from 0 if it is
 * missing, and pass over cars that are not grounded.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Race;

/// <summary>Starts measuring travel distance when "GO" has faded.</summary>
public sealed class StartTrackTravelDistanceAfterCountdownFinishSystem(MetaContext meta, GameContext game, IGameLogger logger)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _callbacks = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownAnimationFinished)
    );
    private readonly Group<GameEntity> _waiting = game.GetGroup(GameMatcher.TrackTravelDistanceAlgorithmAfterCountdownFinish);

    public void Execute()
    {
        if (_callbacks.Count == 0)
            return;
        foreach (var car in _waiting)
        {
            // Any value but the two below is logged and sets no flag, so it starts no measuring;
            // the cleanup drops the request all the same.
            var algorithm = car.TrackTravelDistanceAlgorithmAfterCountdownFinish;
            if (algorithm == TravelDistanceAlgorithmType.Spline)
                car.isTrackTravelDistanceFromSpline = true;
            else if (algorithm == TravelDistanceAlgorithmType.PositionChange)
                car.isTrackTravelDistanceFromPositionChange = true;
            else
                logger.LogError(GameLogType.Game, $"Trying start track Travel Distance with algorithm {algorithm} that is not implemented");
        }
    }
}

/// <summary>
/// Shares its condition with the system that starts the measuring. A request therefore stays on its
/// car until a countdown has finished, instead of being lost at the first cleanup.
/// </summary>
public sealed class CleanupStartTrackTravelDistanceAfterCountdownFinishRequestSystem(MetaContext meta, GameContext game) : ICleanupSystem
{
    private readonly Group<MetaEntity> _callbacks = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownAnimationFinished)
    );
    private readonly Group<GameEntity> _waiting = game.GetGroup(GameMatcher.TrackTravelDistanceAlgorithmAfterCountdownFinish);

    public void Cleanup()
    {
        if (_callbacks.Count == 0)
            return;
        foreach (var car in _waiting)
            car.RemoveTrackTravelDistanceAlgorithmAfterCountdownFinish();
    }
}

/// <summary>Adds new progress along the road, while the car is on its wheels.</summary>
public sealed class UpdateTravelDistanceFromSplineSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.TrackTravelDistanceFromSpline,
            GameMatcher.SplinePreviousMaxTotalTravelDistance,
            GameMatcher.SplineMaxTotalTravelDistance,
            GameMatcher.Grounded
        )
    );

    public void Execute()
    {
        // Only a new farthest distance counts: from 500 to 503 adds 3, while driving back adds 0.
        // Progress made in the air is not added on landing, because the previous maximum has moved
        // on by then.
        foreach (var car in _cars)
            car.ReplaceTravelDistance(
                (car.hasTravelDistance ? car.TravelDistance : 0)
                    + car.SplineMaxTotalTravelDistance
                    - car.SplinePreviousMaxTotalTravelDistance
            );
    }
}

/// <summary>Adds movement in any direction, while the car is on its wheels.</summary>
public sealed class UpdateTravelDistanceFromPositionChangeSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Relocated cars are left out, as the leap of a teleport would otherwise count as driving.
    /// </summary>
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.TrackTravelDistanceFromPositionChange,
                GameMatcher.PreviousWorldPosition,
                GameMatcher.WorldPosition,
                GameMatcher.Grounded
            )
            .NoneOf(GameMatcher.Relocated)
    );

    public void Execute()
    {
        // The straight line between two positions has no sign, so 2 metres back and 2 metres
        // forward add 4.
        foreach (var car in _cars)
            car.ReplaceTravelDistance(
                (car.hasTravelDistance ? car.TravelDistance : 0) + Vector3.Distance(car.PreviousWorldPosition, car.WorldPosition)
            );
    }
}

/// <summary>Runs after all systems that treat a teleport differently from driving.</summary>
public sealed class ForgetRelocationSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _moved = game.GetGroup(GameMatcher.AllOf(GameMatcher.Relocated, GameMatcher.WorldPosition));

    public void Execute()
    {
        // The loop and maximum systems read this mark too, so they have to run earlier to see it.
        foreach (var entity in _moved)
            entity.isRelocated = false;
    }
}
