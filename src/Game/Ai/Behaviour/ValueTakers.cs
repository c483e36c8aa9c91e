/*
 * Supplies the number that a step starts from. The factory maps a type to a taker, which reads
 * through Racers or RaceStatus at each call, so it follows the cars and the race as they change.
 * Speeds stored in m/s are converted to km/h, the unit in which BotTargetSpeedApplier expects its
 * input. Since a missing value becomes 0, a step cannot tell it from a real zero and still applies
 * its result.
 */
namespace Slipline.Game.Ai;

/// <summary>Reads one value of the race: a speed in km/h, a distance in metres or a time in seconds. A missing value is 0.</summary>
public interface IValueTaker
{
    float TakeValue();
}

public interface IValueTakerFactory
{
    IValueTaker Create(TakeValueType type, int botId);
}

public sealed class ValueTakerFactory(GameContext game, GameLifecycleContext gameLifecycle) : IValueTakerFactory
{
    /// <summary>
    /// An unsupported type throws here, while the behaviour is being built, and not at the first
    /// read.
    /// </summary>
    public IValueTaker Create(TakeValueType type, int botId)
    {
        // Holds the id and not the car, so the taker can be created before the opponent exists.
        var racers = new Racers(game, botId);
        // None gets a working taker as well, because steps such as ResetPlayerMaxReachedSpeed take
        // nothing but still pass through the whole chain.
        return type switch
        {
            TakeValueType.None or TakeValueType.ZeroValue => new ZeroValueTaker(),
            TakeValueType.BotTargetSpeed => new PvpBotTargetSpeedTaker(racers),
            TakeValueType.BotRelativePower => new PvpBotRelativePowerTaker(racers),
            TakeValueType.BotDefaultRelativePower => new PvpBotDefaultRelativePowerTaker(racers),
            TakeValueType.RelativeDistanceToPlayer => new PvpBotRelativeDistanceToPlayerTaker(racers),
            TakeValueType.RelativeSpeedToPlayer => new PvpBotRelativeSpeedToPlayerTaker(racers),
            TakeValueType.PlayerSpeed => new PlayerSpeedTaker(racers),
            TakeValueType.PlayerMaxReachedSpeed => new PlayerMaxReachedSpeedTaker(racers),
            TakeValueType.PlayerMaxSpeed => new PlayerMaxSpeedTaker(racers),
            TakeValueType.BotSecondsBeforePlayer => new BotSecondsBeforePlayerTaker(racers),
            TakeValueType.BotSecondsAfterPlayer => new BotSecondsAfterPlayerTaker(racers),
            TakeValueType.GameDuration => new GameDurationTaker(new RaceStatus(gameLifecycle)),
            _ => throw new NotImplementedException($"Not implemented for {type}"),
        };
    }
}

public sealed class ZeroValueTaker : IValueTaker
{
    public float TakeValue() => 0;
}

public sealed class PvpBotTargetSpeedTaker(Racers racers) : IValueTaker
{
    public float TakeValue() => racers.BotTargetKmh ?? 0;
}

public sealed class PvpBotRelativePowerTaker(Racers racers) : IValueTaker
{
    /// <summary>
    /// The power in force now, which BotRelativePowerApplier overwrites. The next taker reads a
    /// separate component that no applier here writes, so a step can use it to return to the
    /// default.
    /// </summary>
    public float TakeValue() => racers.Bot is { hasAdaptiveBehaviourRelativePower: true } bot ? bot.AdaptiveBehaviourRelativePower : 0;
}

public sealed class PvpBotDefaultRelativePowerTaker(Racers racers) : IValueTaker
{
    public float TakeValue() =>
        racers.Bot is { hasAdaptiveBehaviourDefaultRelativePower: true } bot ? bot.AdaptiveBehaviourDefaultRelativePower : 0;
}

public sealed class PvpBotRelativeDistanceToPlayerTaker(Racers racers) : IValueTaker
{
    /// <summary>
    /// Positive while the opponent leads and negative while it is behind: 300 metres against 350
    /// gives -50.
    /// </summary>
    public float TakeValue() => racers.BotLead ?? 0;
}

public sealed class PvpBotRelativeSpeedToPlayerTaker(Racers racers) : IValueTaker
{
    /// <summary>
    /// "-" binds more tightly than "??", so the 0 replaces the whole difference. If either speed is
    /// missing the result is 0, and not the other car's speed.
    /// </summary>
    public float TakeValue() => racers.BotKmh - racers.PlayerKmh ?? 0;
}

public sealed class PlayerSpeedTaker(Racers racers) : IValueTaker
{
    public float TakeValue() => racers.PlayerKmh ?? 0;
}

public sealed class PlayerMaxReachedSpeedTaker(Racers racers) : IValueTaker
{
    /// <summary>
    /// Read from the component directly and converted here: 10 m/s gives 36.
    /// </summary>
    public float TakeValue() => racers.Player is { hasMaxReachedSpeed: true } player ? player.MaxReachedSpeed.FromMeterPerSecondToKMH() : 0;
}

public sealed class PlayerMaxSpeedTaker(Racers racers) : IValueTaker
{
    public float TakeValue() => racers.PlayerMaxKmh ?? 0;
}

public sealed class BotSecondsBeforePlayerTaker(Racers racers) : IValueTaker
{
    /// <summary>
    /// "Before" means behind on the road, hence BotSecondsBehind. The seconds are not negated.
    /// </summary>
    public float TakeValue() => racers.BotSecondsBehind ?? 0;
}

public sealed class BotSecondsAfterPlayerTaker(Racers racers) : IValueTaker
{
    public float TakeValue() => racers.BotSecondsAhead ?? 0;
}

public sealed class GameDurationTaker(RaceStatus race) : IValueTaker
{
    /// <summary>
    /// In seconds; 0 while no game mode with a duration exists.
    /// </summary>
    public float TakeValue() => race.Duration ?? 0;
}
