/*
 * Counts laps on a looped road and turns them into one continuous distance. Relocated cars come
 * first: their previous distance is set to the current one, so that the two counting systems see
 * no leap. These compare the distance in the loop with that of the previous frame. The total is
 * then built from laps and distance, and the farthest total is recorded from it, so each step
 * relies on the ones before.
 */
using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Race;

// The road is a loop. A jump in the distance along it means that the car has crossed its start.

/// <summary>Keeps the lap count of a teleported car, unless it was moved just across the start.</summary>
public sealed class KeepLoopOfRelocatedSystem(GameContext game, IRaceMapSelector mapSelector) : IExecuteSystem
{
    private const float NearStart = 200;

    private readonly Group<GameEntity> _moved = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.Relocated,
            GameMatcher.SplineTravelDistanceInLoop,
            GameMatcher.SplinePreviousTravelDistanceInLoop,
            GameMatcher.SplineTravelLoopsCount
        )
    );

    public void Execute()
    {
        if (_moved.Count == 0 || mapSelector.GetCurrentRaceMap()?.MapSpline is not { } road)
            return;
        foreach (var car in _moved)
        {
            var leap = car.SplineTravelDistanceInLoop - car.SplinePreviousTravelDistanceInLoop;
            // On a road of 5000, a move from 4950 to 30 is a leap of -4920. That leaves 80, less
            // than 200, so the car gains a lap. A move from 3000 to 1000 leaves 3000 and keeps the
            // count.
            if (road.SplineLength - MathF.Abs(leap) < NearStart)
                car.ReplaceSplineTravelLoopsCount(car.SplineTravelLoopsCount - MathF.Sign(leap));
            car.ReplaceSplinePreviousTravelDistanceInLoop(car.SplineTravelDistanceInLoop);
        }
    }
}

public sealed class IncreaseSplineTravelLoopsCountSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Crossing the start drops the distance from about the road's length to about 0, far below
    /// this limit. Reversing from 100 to 97 gives only -3 and counts nothing.
    /// </summary>
    private const float DistanceDifferenceToCountLoop = -50;

    private readonly Group<GameEntity> _tracked = game.GetGroup(LapMaths.Matcher);

    public void Execute()
    {
        foreach (var entity in _tracked)
            if (LapMaths.Leap(entity) < DistanceDifferenceToCountLoop)
                entity.ReplaceSplineTravelLoopsCount(entity.SplineTravelLoopsCount + 1);
    }
}

public sealed class DecreaseSplineTravelLoopsCountSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Backing over the start from 3 to 4990 leaps by 4987 and takes a lap away, so the count can
    /// become -1.
    /// </summary>
    private const float DistanceDifferenceToCountLoop = 50;

    private readonly Group<GameEntity> _tracked = game.GetGroup(LapMaths.Matcher);

    public void Execute()
    {
        foreach (var entity in _tracked)
            if (LapMaths.Leap(entity) > DistanceDifferenceToCountLoop)
                entity.ReplaceSplineTravelLoopsCount(entity.SplineTravelLoopsCount - 1);
    }
}

public sealed class RecalculateSplineTotalTravelDistanceSystem(GameContext game, IRaceMapSelector mapSelector) : IExecuteSystem
{
    private readonly Group<GameEntity> _tracked = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TrackSplineTravelDistance, GameMatcher.SplineTravelDistanceInLoop, GameMatcher.SplineTravelLoopsCount)
    );

    public void Execute()
    {
        if (_tracked.Count == 0 || mapSelector.GetCurrentRaceMap()?.MapSpline is not { } road)
            return;
        // The sum is made in double precision and rounded to float once. With a length of 5000, 2
        // laps and 30 give 10030, and -1 laps and 4990 give -10.
        double length = road.SplineLength;
        foreach (var entity in _tracked)
            entity.ReplaceSplineTotalTravelDistance((float)(length * entity.SplineTravelLoopsCount + entity.SplineTravelDistanceInLoop));
    }
}

/// <summary>Records the farthest distance so far and that of the previous frame. Their difference is new progress.</summary>
public sealed class UpdateSplineMaxTotalTravelDistanceSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _tracked = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TrackSplineTravelDistance, GameMatcher.SplineTotalTravelDistance)
    );

    public void Execute()
    {
        foreach (var entity in _tracked)
        {
            var total = entity.SplineTotalTravelDistance;
            var farthest = entity.hasSplineMaxTotalTravelDistance ? entity.SplineMaxTotalTravelDistance : 0;
            // A car first measured at 300 gets 300 as its previous value too, so its starting
            // place is no progress. A teleport from 500 to 800 likewise sets both to 800, and one
            // back to 200 leaves both at 500.
            entity.ReplaceSplinePreviousMaxTotalTravelDistance(farthest == 0 || entity.isRelocated ? MathF.Max(total, farthest) : farthest);
            // A car that starts at -10 gets no maximum until its total exceeds 0.
            if (total > farthest)
                entity.ReplaceSplineMaxTotalTravelDistance(total);
        }
    }
}

internal static class LapMaths
{
    /// <summary>
    /// Without a previous distance there is no leap to compare, so such entities are left out of
    /// both counts.
    /// </summary>
    public static readonly Matcher<GameEntity> Matcher = GameMatcher.AllOf(
        GameMatcher.TrackSplineTravelDistance,
        GameMatcher.SplineTravelDistanceInLoop,
        GameMatcher.SplinePreviousTravelDistanceInLoop,
        GameMatcher.SplineTravelLoopsCount
    );

    public static float Leap(GameEntity entity) => entity.SplineTravelDistanceInLoop - entity.SplinePreviousTravelDistanceInLoop;
}
