/*
 * Tests the countdown, the two battle bars and the elapsed time. RaceStatus supplies the current
 * values at each check, except for WhenCountdown, which asks its own group. The progress checks
 * include the threshold and accept null, while the duration checks exclude it and fail on null.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

// Conditions on the race as a whole. Those on the battle's bars hold in every race that has no bars.

public sealed class WhenCountdown(MetaContext meta) : IWhen
{
    private readonly Group<MetaEntity> _countdowns = meta.GetGroup(MetaMatcher.Countdown);

    public bool IsSatisfied() => _countdowns.HasEntities();
}

public sealed class WhenBotBattleProgressLessThan(RaceStatus race, float fraction) : IWhen
{
    /// <summary>
    /// Null passes by the first half. A known progress of 0.4 or 0.5 holds for 0.5, and 0.6 does
    /// not.
    /// </summary>
    public bool IsSatisfied() => race.BotProgress is not { } progress || progress <= fraction;
}

public sealed class WhenBotBattleProgressMoreThan(RaceStatus race, float fraction) : IWhen
{
    public bool IsSatisfied() => race.BotProgress is not { } progress || progress >= fraction;
}

public sealed class WhenPlayerBattleProgressLessThan(RaceStatus race, float fraction) : IWhen
{
    public bool IsSatisfied() => race.PlayerProgress is not { } progress || progress <= fraction;
}

public sealed class WhenPlayerBattleProgressMoreThan(RaceStatus race, float fraction) : IWhen
{
    public bool IsSatisfied() => race.PlayerProgress is not { } progress || progress >= fraction;
}

public sealed class WhenDurationLessThan(RaceStatus race, float seconds) : IWhen
{
    /// <summary>
    /// At exactly the threshold neither this nor its opposite holds.
    /// </summary>
    public bool IsSatisfied() => race.Duration < seconds;
}

public sealed class WhenDurationMoreThan(RaceStatus race, float seconds) : IWhen
{
    public bool IsSatisfied() => race.Duration > seconds;
}
