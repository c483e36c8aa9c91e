/*
 * Applies the elimination rule each time it executes, as long as a race is active. The number of
 * cars left decides which gate counts, so no gate index is stored: a destructed car drops out of
 * the group, and the next execution looks at the following gate.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Eliminates the last car once all others have passed a gate. The finish decides between the last two.</summary>
public sealed class ProcessEliminationModeSystem(GameLifecycleContext lifecycle, GameContext game, IWinLoseFactory winLose) : IExecuteSystem
{
    /// <summary>The player's head start in metres when the last car is picked.</summary>
    public const float PlayerFora = 1;

    private readonly Group<GameLifecycleEntity> _races = lifecycle.ActiveEliminationRaces();
    private readonly Group<GameEntity> _cars = game.RacingCars();

    public void Execute()
    {
        foreach (var race in _races)
        {
            var distances = race.EliminationDistancesAtSpline;
            // With 3 distances, 4 cars give index 0, 3 cars index 1 and 2 cars index 2, the
            // finish.
            var gate = distances.GetElementWithClampedIndex(distances.Length - _cars.Count + 1);
            if (CountCarsBeyond(gate) < _cars.Count - 1 || FindLastCar() is not { } last)
                continue;

            if (last.isPlayer)
                winLose.TryLose(race.GameLoseReason);
            else if (_cars.Count == 2)
                winLose.TryWin(race.GameWinReason);
            else
                last.isDestructed = true;
        }
    }

    private int CountCarsBeyond(float distance)
    {
        var count = 0;
        foreach (var car in _cars)
            if (car.SplineTotalTravelDistance > distance)
                count++;
        return count;
    }

    private GameEntity? FindLastCar()
    {
        GameEntity? last = null;
        // The strict comparison keeps the car found first when two are level.
        foreach (var car in _cars)
            if (last == null || RankedDistance(car) < RankedDistance(last))
                last = car;
        return last;
    }

    /// <summary>
    /// With the player at 99.5 and the hindmost opponent at 100, the player ranks at 100.5 and the
    /// opponent is last. CountCarsBeyond uses the distance without this head start.
    /// </summary>
    private static float RankedDistance(GameEntity car) => car.SplineTotalTravelDistance + (car.isPlayer ? PlayerFora : 0);
}
