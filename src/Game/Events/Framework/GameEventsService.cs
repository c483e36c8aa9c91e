/*
 * Drives each enabled event through its occurrences. InitializeAsync must finish before Run, which
 * starts one independent loop per event. A loop derives the state from the save, runs the finished
 * callbacks and waits for the next start where needed, then tells the controllers, waits for the
 * end and tells them again. Since progress lives in the save data, a relaunch picks up a running
 * occurrence where the clock now stands.
 */
namespace Slipline.Game.Events;

/// <summary>
/// Derived from the save, the clock and the completions at each pass of the loop, not stored.
/// </summary>
public enum GameEventState
{
    NeverStarted = 0,
    Running = 1,
    Completed = 2,
}

public enum GameEventDebugState
{
    WaitForFirstStart = 0,
    FinishedCallback = 1,
    WaitForStart = 2,
    EventStarting = 3,
    EventRunning = 4,
    EventFinishing = 5,
    DelayAfterEventFinished = 6,
}

/// <summary>Runs every enabled event in a loop: wait for its start, let it run, finish it.</summary>
public interface IGameEventsService
{
    Task InitializeAsync();
    void Run();
}

public interface IGameEventsDebugService
{
    IReadOnlyDictionary<int, GameEventDebugState> DebugStateByEventId { get; }
}

public sealed class GameEventsService(
    FrameTasks tasks,
    IDateTimeService dateTimeService,
    IGameCancellationTokenServices tokens,
    IGameEventSaveData saveData,
    IGameEventDataProvidersAggregator dataProviders,
    IGameEventStartersAggregator starters,
    IGameEventLifecycleControllerAggregator controllers,
    IGameEventCompletionAggregator completions,
    IGameEventFinishedCallbackAggregator finishedCallbacks
) : IGameEventsService, IGameEventsDebugService
{
    private const float SecondsAfterFinish = 0.2f;

    /// <summary>
    /// Shared by the loops, each writing under its own event id. An event has no entry until its
    /// loop first sets one, and the public property is a live view of this dictionary.
    /// </summary>
    private readonly Dictionary<int, GameEventDebugState> _debugStates = [];

    public IReadOnlyDictionary<int, GameEventDebugState> DebugStateByEventId => _debugStates;

    public async Task InitializeAsync()
    {
        await dataProviders.LoadAsync();
        starters.Initialize();
        controllers.Initialize();
        completions.Initialize();
        finishedCallbacks.Initialize();
    }

    public void Run()
    {
        // The same filter as in the aggregator's LoadAsync, so a loop runs on a provider that was
        // loaded.
        foreach (var provider in dataProviders.GetEventDataProviders())
            if (provider.IsEventEnabled)
                RunEventAsync(provider.EventId).Forget();
    }

    private async Task RunEventAsync(int id)
    {
        var cancel = tokens.GetGameRestartCancellationToken();
        while (!cancel.IsCancellationRequested)
        {
            // Running has no case: an occurrence still under way after a relaunch goes straight to
            // AwaitGameEventAsync, without a new start or index.
            switch (GetGameEventState(id))
            {
                case GameEventState.NeverStarted:
                    _debugStates[id] = GameEventDebugState.WaitForFirstStart;
                    await StartAsync(id, eventIndex: 0, cancel);
                    break;
                case GameEventState.Completed:
                    _debugStates[id] = GameEventDebugState.FinishedCallback;
                    // Must come before StartAsync, which increments the index that the callbacks
                    // are given. If the game closes before the next start is saved, a relaunch
                    // that still finds this occurrence completed calls them again.
                    await NotifyGameEventFinishedCallbackAsync(id);
                    _debugStates[id] = GameEventDebugState.WaitForStart;
                    await StartAsync(id, saveData.GetEventIndex(id) + 1, cancel);
                    break;
            }
            await AwaitGameEventAsync(id, cancel);

            _debugStates[id] = GameEventDebugState.DelayAfterEventFinished;
            // The expiry check is strict: at exactly 3600 of 3600 seconds an occurrence still
            // counts as Running. The pause lets the clock pass the end before the state is read
            // again.
            await tasks.RealSeconds(SecondsAfterFinish, CancellationToken.None);
        }
    }

    private GameEventState GetGameEventState(int id)
    {
        if (!saveData.HasLastStartDate(id))
            return GameEventState.NeverStarted;

        // The difference has no sign, so a clock set back by more than the duration also ends the occurrence.
        var isExpired = dateTimeService.CalculateSecondsDifferenceWithCurrentDateTimeAbs(saveData.FindLastStartDate(id)) > DurationOf(id);
        // Completions are asked only while time remains, and one that is completed is enough.
        var isCompleted =
            isExpired || completions.GetGameEventCompletions(id).Any(completion => completion.IsEventCompleted(saveData.GetEventIndex(id)));
        return isCompleted ? GameEventState.Completed : GameEventState.Running;
    }

    private async Task StartAsync(int id, int eventIndex, CancellationToken cancel)
    {
        await starters.FindEventStarter(id).WaitForGameEventStartAsync(eventIndex, cancel);
        // StartNextOccurrence increments the saved index itself, so eventIndex must be one above
        // it: a new record goes from -1 to 0, a saved 2 becomes 3. After a cancelled wait nothing
        // is saved.
        if (!cancel.IsCancellationRequested)
            saveData.StartNextOccurrence(id, dateTimeService.CalculateDateTime());
    }

    private async Task NotifyGameEventFinishedCallbackAsync(int id)
    {
        var eventIndex = saveData.GetEventIndex(id);
        foreach (var callback in finishedCallbacks.GetCallbacks(id))
            await callback.OnEventFinishedAsync(eventIndex);
    }

    private async Task AwaitGameEventAsync(int id, CancellationToken cancel)
    {
        // StartAsync also returns after a cancellation, when there may be no new occurrence to
        // announce to the controllers.
        if (cancel.IsCancellationRequested)
            return;

        var eventIndex = saveData.GetEventIndex(id);
        var isIndexChanged = saveData.IsEventIndexChanged(id);
        _debugStates[id] = GameEventDebugState.EventStarting;
        foreach (var controller in controllers.GetEntryPointsInAscendingPriority(id))
            await controller.OnEventStartedAsync(isIndexChanged, eventIndex);
        // Cleared after the controllers have finished starting, so a game closed in between
        // reports the index as changed again at the next launch.
        saveData.ClearEventIndexChangedStatus(id);

        _debugStates[id] = GameEventDebugState.EventRunning;
        await WaitForEventFinishAsync(id, eventIndex, cancel);

        _debugStates[id] = GameEventDebugState.EventFinishing;
        foreach (var controller in controllers.GetEntryPointsInDescendingPriority(id))
            await controller.OnEventFinishedAsync();
    }

    private async Task WaitForEventFinishAsync(int id, int eventIndex, CancellationToken cancel)
    {
        using var waiting = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        // Counted from the saved start: with a start at 10:00 and 3600 seconds, a relaunch at
        // 10:40 waits until 11:00.
        var end = dateTimeService.CalculateDateTimeWithAdditionalSeconds(saveData.FindLastStartDate(id), DurationOf(id));
        var first = await Task.WhenAny([
            dateTimeService.WaitUntilDateTimeAsync(end, waiting.Token),
            .. completions
                .GetGameEventCompletions(id)
                .Select(completion => completion.WaitForEventCompletionAsync(eventIndex, waiting.Token)),
        ]);
        // Stops the waits that lost, through the linked token, without cancelling the restart
        // token.
        waiting.Cancel();
        // WhenAny does not throw for a failed task, so this await passes on the winner's exception
        // or cancellation.
        await first;
    }

    private double DurationOf(int id) => dataProviders.FindEventDataProvider(id).GetEventDurationSeconds(saveData.GetEventIndex(id));
}
