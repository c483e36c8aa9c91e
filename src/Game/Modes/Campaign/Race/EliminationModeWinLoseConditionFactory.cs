using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.Campaign;

public interface IEliminationModeWinLoseConditionFactory
{
    /// <param name="startDistance">Metres along the road.</param>
    /// <param name="eliminationDistances">The lengths of the stretches; the last one ends at the finish.</param>
    GameLifecycleEntity CreateRaceWinLoseCondition(float startDistance, float[] eliminationDistances);
}

public sealed class EliminationModeWinLoseConditionFactory(IEliminationRaceProgressBarUIService progressBar)
    : IEliminationModeWinLoseConditionFactory
{
    public GameLifecycleEntity CreateRaceWinLoseCondition(float startDistance, float[] eliminationDistances)
    {
        var distances = eliminationDistances.AccumulatedFrom(startDistance);
        progressBar.SetCheckpointsDistances(startDistance, distances);

        var condition = CreateEntity.EmptyGameLifecycle();
        condition.isGameFinishCondition = true;
        condition.isGameWinLoseConditionInEliminationRaceMode = true;
        condition.isActive = true;
        return condition
            .AddGameWinReason(WinReason.elimination_race_win)
            .AddGameLoseReason(LoseReason.elimination_race_lose)
            .AddEliminationStartDistanceAtSpline(startDistance)
            .AddEliminationDistancesAtSpline(distances);
    }
}

public static class EliminationRaceExtensions
{
    /// <summary>Turns the lengths of consecutive stretches into the distances along the road at which they end.</summary>
    public static float[] AccumulatedFrom(this float[] stretches, float start) => [.. stretches.Select(length => start += length)];

    /// <summary>The condition entity, for as long as the race state lasts.</summary>
    public static Group<GameLifecycleEntity> EliminationRaces(this GameLifecycleContext lifecycle) =>
        lifecycle.GetGroup(GameLifecycleMatcher.GameWinLoseConditionInEliminationRaceMode);

    /// <summary>The condition entity, until the race is decided.</summary>
    public static Group<GameLifecycleEntity> ActiveEliminationRaces(this GameLifecycleContext lifecycle) =>
        lifecycle.GetGroup(
            GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameWinLoseConditionInEliminationRaceMode, GameLifecycleMatcher.Active)
        );

    /// <summary>The player's car and the opponents that are still in the race.</summary>
    public static Group<GameEntity> RacingCars(this GameContext game) =>
        game.GetGroup(GameMatcher.AllOf(GameMatcher.GameCharacter, GameMatcher.SplineTotalTravelDistance).NoneOf(GameMatcher.Destructed));
}
