using Slipline.Engine.Entities;

namespace Slipline.Game.Modes.Battle;

/// <summary>Who leads a battle, and how fast the other's bar drains.</summary>
/// <param name="Gap">Metres along the road by which the player is ahead; negative when behind.</param>
/// <param name="DrainPerSecond">The share of a full bar that the trailing car loses in a second.</param>
public readonly record struct BattleStanding(float Gap, float DrainPerSecond)
{
    /// <summary>A tie goes to the player.</summary>
    public bool IsPlayerLeading => Gap >= 0;
}

/// <summary>Measures the standing from the cars on the road.</summary>
public sealed class BattleStandingReader(GameContext game)
{
    /// <summary>The lower limit on the curve's seconds, which the drain divides by.</summary>
    private const float MinDrainSeconds = 0.1f;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance)
    );
    private readonly Group<GameEntity> _rivals = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.SplineTotalTravelDistance)
    );

    /// <summary>Null unless both cars are on the road.</summary>
    public BattleStanding? Read(GameLifecycleEntity battle)
    {
        if (_players.Count == 0 || _rivals.Count == 0)
            return null;

        var gap = Farthest(_players) - Farthest(_rivals);
        var seconds = MathF.Max(battle.AnimationCurve.Evaluate(MathF.Abs(gap)), MinDrainSeconds);
        var multiplier = gap >= 0 ? battle.BotDecreaseProgressMultiplier : battle.PlayerDecreaseProgressMultiplier;
        return new BattleStanding(gap, multiplier / seconds);
    }

    private static float Farthest(Group<GameEntity> cars)
    {
        var farthest = float.MinValue;
        foreach (var car in cars)
            farthest = MathF.Max(farthest, car.SplineTotalTravelDistance);
        return farthest;
    }
}

/// <summary>Selects the battle's condition entity.</summary>
internal static class BattleGroups
{
    public static Group<GameLifecycleEntity> Battles(this GameLifecycleContext lifecycle) =>
        lifecycle.GetGroup(GameLifecycleMatcher.GameWinLoseConditionInPvpBotBattle);

    /// <summary>From the end of the countdown until the battle is decided.</summary>
    public static Group<GameLifecycleEntity> ActiveBattles(this GameLifecycleContext lifecycle) =>
        lifecycle.GetGroup(
            GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameWinLoseConditionInPvpBotBattle, GameLifecycleMatcher.Active)
        );

    /// <summary>Active, with a clock that has not expired.</summary>
    public static Group<GameLifecycleEntity> TimedBattles(this GameLifecycleContext lifecycle) =>
        lifecycle.GetGroup(
            GameLifecycleMatcher.AllOf(
                GameLifecycleMatcher.GameWinLoseConditionInPvpBotBattle,
                GameLifecycleMatcher.Active,
                GameLifecycleMatcher.TimeLeft
            )
        );
}
