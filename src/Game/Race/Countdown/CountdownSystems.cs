/*
 * Advances the countdown and carries its steps to the screen by way of callback entities.
 * CountdownTikSystem creates a callback at each step, the notifying system hands it to the screen
 * it finds, and CleanupCountdownCallbackSystem then marks it as destructed. A win or a loss
 * removes the countdown itself.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

public sealed class CountdownTikSystem(MetaContext meta, ITimeService time, ICountdownCallbackFactory callbacks) : IExecuteSystem
{
    /// <summary>
    /// Below 1 the tick is a state and not a number to show: 0 means that "GO" is due, and -1 that
    /// "GO" has had its time.
    /// </summary>
    private const int Go = 0;
    private const int AfterGo = -1;

    private readonly Group<MetaEntity> _countdowns = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.Countdown, MetaMatcher.CountdownTik, MetaMatcher.TimeLeft, MetaMatcher.CountdownTikDuration)
    );

    public void Execute()
    {
        foreach (var countdown in _countdowns)
        {
            // A run either takes time off or makes a step, so the step follows in the run after
            // the time has reached 0.
            if (countdown.TimeLeft > 0)
                countdown.ReplaceTimeLeft(countdown.TimeLeft - time.DeltaTime);
            else
                Step(countdown);
        }
    }

    /// <summary>
    /// Starting from 3, successive calls announce 3, 2 and 1, then the finish at 0, and at -1 they
    /// end the countdown.
    /// </summary>
    private void Step(MetaEntity countdown)
    {
        var tik = countdown.CountdownTik;
        if (tik == AfterGo)
        {
            countdown.isDestructed = true;
            callbacks.CreateCountdownAnimationFinishedCallback();
            return;
        }
        if (tik == Go)
        {
            countdown.isCountdownFinished = true;
            callbacks.CreateCountdownFinishedCallback();
        }
        else
            callbacks.CreateTikCallback(tik);
        countdown.ReplaceCountdownTik(tik - 1);
        // This also runs after "GO", which gives it one full step before the last callback.
        countdown.ReplaceTimeLeft(countdown.CountdownTikDuration);
    }
}

/// <summary>A screen that shows the countdown.</summary>
public interface ICountdownScreen
{
    void OnCountdownTik(int tik);
    void OnCountdownFinished();
}

/// <summary>
/// Passes callbacks to the screen that the subclass finds. If FindUI returns null the message is
/// dropped, as the cleanup leaves no second chance.
/// </summary>
public abstract class NotifyUIAboutCountdownTikCallbacksSystem(MetaContext meta) : IExecuteSystem
{
    /// <summary>
    /// Destructed callbacks are excluded, so that one already delivered is not shown again while
    /// its entity still exists.
    /// </summary>
    private readonly Group<MetaEntity> _tiks = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownTik).NoneOf(MetaMatcher.Destructed)
    );
    private readonly Group<MetaEntity> _finishes = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownFinished).NoneOf(MetaMatcher.Destructed)
    );

    protected abstract ICountdownScreen? FindUI();

    public void Execute()
    {
        foreach (var callback in _tiks)
            FindUI()?.OnCountdownTik(callback.CountdownTik);
        foreach (var _ in _finishes)
            FindUI()?.OnCountdownFinished();
    }
}

public sealed class NotifyGameScreenUIAboutCountdownTikCallbacksSystem(MetaContext meta, IFullScreenUIService fullScreenUIService)
    : NotifyUIAboutCountdownTikCallbacksSystem(meta)
{
    protected override ICountdownScreen? FindUI() => fullScreenUIService.FindUI<GameScreen>();
}

public sealed class CleanupCountdownCallbackSystem(MetaContext meta) : ICleanupSystem
{
    private readonly Group<MetaEntity> _callbacks = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback).NoneOf(MetaMatcher.Destructed)
    );

    public void Cleanup()
    {
        foreach (var callback in _callbacks)
            callback.isDestructed = true;
    }
}

/// <summary>
/// Ends a countdown without creating any callback, so a race that is already decided is not
/// announced as started. The matcher asks only for Countdown, so it takes camera flights as well.
/// </summary>
public sealed class DestructCountdownOnWinOrLoseCleanupSystem(MetaContext meta, GameLifecycleContext lifecycle) : ICleanupSystem
{
    private readonly Group<MetaEntity> _countdowns = meta.GetGroup(MetaMatcher.Countdown);
    private readonly Group<GameLifecycleEntity> _wins = lifecycle.GetGroup(GameLifecycleMatcher.GameWin);
    private readonly Group<GameLifecycleEntity> _loses = lifecycle.GetGroup(GameLifecycleMatcher.GameLose);

    public void Cleanup()
    {
        if (_wins.Count == 0 && _loses.Count == 0)
            return;
        foreach (var countdown in _countdowns)
            countdown.isDestructed = true;
    }
}
