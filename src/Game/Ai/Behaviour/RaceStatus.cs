using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>Reads the state of the race for behaviours. A value is null in a race that does not have it.</summary>
public sealed class RaceStatus(GameLifecycleContext gameLifecycle)
{
    private readonly Group<GameLifecycleEntity> _battles = gameLifecycle.GetGroup(GameLifecycleMatcher.GameWinLoseConditionInPvpBotBattle);
    private readonly Group<GameLifecycleEntity> _modes = gameLifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.GameMode, GameLifecycleMatcher.Duration)
    );

    /// <summary>Seconds.</summary>
    public float? Duration => _modes.First?.Duration;

    public float? BotProgress => _battles.First is { hasBotProgress01: true } battle ? battle.BotProgress01 : null;
    public float? PlayerProgress => _battles.First is { hasPlayerProgress01: true } battle ? battle.PlayerProgress01 : null;
}
