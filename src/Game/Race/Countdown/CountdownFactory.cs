/*
 * Builds the entities through which the race's start is run and announced. A countdown entity
 * carries the next number, the length of a step and the time left, and CountdownTikSystem advances
 * it. Callback entities are messages that other systems read before the cleanup marks them as
 * destructed. CountdownStatusService reports a countdown for as long as an entity with the
 * Countdown mark exists.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Race;

/// <summary>Creates the countdown "3, 2, 1, GO". Times are in scaled seconds; the defaults come from the static data.</summary>
public interface ICountdownFactory
{
    MetaEntity CreateCountdown();
    MetaEntity CreateCountdown(float tikDuration);
    MetaEntity CreateCountdown(float delay, float tikDuration);
}

public sealed class CountdownFactory(IStaticDataProvider staticData) : ICountdownFactory
{
    private const int FirstNumber = 3;

    public MetaEntity CreateCountdown() =>
        CreateCountdown(staticData.GetFloat(StaticDataKeys.CountdownDelay), staticData.GetFloat(StaticDataKeys.Countdown));

    public MetaEntity CreateCountdown(float tikDuration) =>
        CreateCountdown(staticData.GetFloat(StaticDataKeys.CountdownDelay), tikDuration);

    /// <summary>
    /// With a delay of 0.5 and a step of 1, "3" comes at about 0.5 s, "2" at 1.5, "1" at 2.5, "GO"
    /// at 3.5, and the countdown ends at about 4.5 s.
    /// </summary>
    public MetaEntity CreateCountdown(float delay, float tikDuration)
    {
        var countdown = CreateEntity.EmptyMeta();
        countdown.isCountdown = true;
        // This is the number to announce next, not the one now on the screen.
        countdown.AddCountdownTik(FirstNumber);
        countdown.AddCountdownTikDuration(tikDuration);
        countdown.AddTimeLeft(delay);
        return countdown;
    }
}

/// <summary>Creates the callbacks of the countdown. Each lives for one frame.</summary>
public interface ICountdownCallbackFactory
{
    MetaEntity CreateTikCallback(int tik);

    /// <summary>"GO" appears, and the player takes control of the car.</summary>
    MetaEntity CreateCountdownFinishedCallback();

    /// <summary>"GO" has faded, and the race's clock and distances start.</summary>
    MetaEntity CreateCountdownAnimationFinishedCallback();
}

public sealed class CountdownCallbackFactory : ICountdownCallbackFactory
{
    public MetaEntity CreateTikCallback(int tik)
    {
        var callback = CreateCallback();
        callback.AddCountdownTik(tik);
        return callback;
    }

    public MetaEntity CreateCountdownFinishedCallback()
    {
        var callback = CreateCallback();
        callback.isCountdownFinished = true;
        return callback;
    }

    public MetaEntity CreateCountdownAnimationFinishedCallback()
    {
        var callback = CreateCallback();
        callback.isCountdownAnimationFinished = true;
        return callback;
    }

    private static MetaEntity CreateCallback()
    {
        var callback = CreateEntity.EmptyMeta();
        // The mark tells a message from the countdown itself, which can carry CountdownTik and
        // CountdownFinished too. Readers have to match on it.
        callback.isCountdownCallback = true;
        return callback;
    }
}

public interface ICountdownStatusService
{
    bool IsRunning { get; }
}

public sealed class CountdownStatusService(MetaContext meta) : ICountdownStatusService
{
    private readonly Engine.Entities.Group<MetaEntity> _countdowns = meta.GetGroup(MetaMatcher.Countdown);

    /// <summary>
    /// Stays true while "GO" is shown, because the countdown entity outlives the finished callback
    /// by one step.
    /// </summary>
    public bool IsRunning => _countdowns.Count > 0;
}
