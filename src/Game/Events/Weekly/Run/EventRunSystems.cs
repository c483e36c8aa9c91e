using Slipline.Engine.Entities;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Game.Events;

// The clock and the end of a timed run, for both events.

/// <summary>Selects the entity that holds the state of an event's run.</summary>
public static class EventRun
{
    public static readonly Matcher<GameLifecycleEntity> Any = GameLifecycleMatcher.AllOf(
        GameLifecycleMatcher.GameFinishCondition,
        GameLifecycleMatcher.GameWinReason,
        GameLifecycleMatcher.TimeLeft,
        GameLifecycleMatcher.TotalPoints
    );

    /// <summary>From the end of the countdown to the end of the run.</summary>
    public static readonly Matcher<GameLifecycleEntity> Active = Any.WithAllOf(GameLifecycleMatcher.Active);

    /// <summary>Exists for the one frame in which the countdown's animation ends.</summary>
    public static readonly Matcher<MetaEntity> Start = MetaMatcher.AllOf(
        MetaMatcher.CountdownCallback,
        MetaMatcher.CountdownAnimationFinished
    );
}

public sealed class ActivateModeOnCountdownFinishSystem(GameLifecycleContext lifecycle, MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(EventRun.Start);
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Any);

    public void Execute()
    {
        if (_starts.Count == 0)
            return;

        foreach (var run in _runs)
            run.isActive = true;
    }
}

public sealed class DecreaseLeftTimeSystem(GameLifecycleContext lifecycle, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Active);

    public void Execute()
    {
        foreach (var run in _runs)
            run.ReplaceTimeLeft(run.TimeLeft - time.DeltaTime);
    }
}

/// <summary>Beeps once for each of the last seconds.</summary>
public sealed class LastSecondsSoundSystem(GameLifecycleContext lifecycle, ITimeService time, RaceSpeaker speaker) : IExecuteSystem
{
    private const int Seconds = 5;

    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Active);

    public void Execute()
    {
        foreach (var run in _runs)
            if (run.TimeLeft is > 0 and <= Seconds && MathF.Ceiling(run.TimeLeft) < MathF.Ceiling(run.TimeLeft + time.DeltaTime))
                speaker.Play(speaker.Clips.LastSeconds, 0.7f);
    }
}

public sealed class FinishGameWhenTimeExpiredSystem(GameLifecycleContext lifecycle, IWinLoseFactory winLose) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Active);

    public void Execute()
    {
        foreach (var run in _runs)
        {
            if (run.TimeLeft > 0)
                continue;

            run.isActive = false;
            winLose.TryWin(run.GameWinReason);
        }
    }
}

/// <summary>Offers the points as a record, however the run has ended.</summary>
public sealed class UpdateLeaderboardPointsOnGameFinishSystem(GameLifecycleContext lifecycle, ILeaderboardService leaderboard)
    : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _finishes = lifecycle.GetGroup(GameLifecycleMatcher.ProcessGameFinish);
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Any);

    public void Execute()
    {
        if (_finishes.Count == 0)
            return;

        foreach (var run in _runs)
            leaderboard.TryUpdatePlayerRecord(run.TotalPoints);
    }
}
