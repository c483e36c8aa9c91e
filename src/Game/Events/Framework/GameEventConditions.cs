using System.Runtime.CompilerServices;

namespace Slipline.Game.Events;

// Building blocks for starters and completions that depend on another event.

/// <summary>An awaitable that completes once an event has reached an index.</summary>
public sealed class WhenGameEventIndexMin(IGameEventSaveData saveData, int gameEventId, int targetEventIndex) : INotifyCompletion
{
    private Action? _continuation;

    public bool IsCompleted => saveData.GetEventRawIndex(gameEventId) >= targetEventIndex;

    public WhenGameEventIndexMin GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        saveData.OnGameEventIndexChanged += ContinueIfReached;
    }

    private void ContinueIfReached(int changedEventId, int eventIndex)
    {
        if (changedEventId != gameEventId || eventIndex < targetEventIndex)
            return;

        saveData.OnGameEventIndexChanged -= ContinueIfReached;
        _continuation!();
    }
}

/// <summary>Waits for the end of one occurrence of an event.</summary>
public sealed class WhenGameEventExpired(
    IDateTimeService dateTimeService,
    IGameEventSaveData saveData,
    IGameEventDataProvider dataProvider,
    int gameEventId,
    int eventIndex
)
{
    public async Task WaitAsync(CancellationToken cancellationToken)
    {
        if (eventIndex < saveData.GetEventIndex(gameEventId))
            return;

        await new WhenGameEventIndexMin(saveData, gameEventId, eventIndex);
        var end = saveData.FindLastStartDate(gameEventId).AddSeconds(dataProvider.GetEventDurationSeconds(eventIndex));
        await dateTimeService.WaitUntilDateTimeAsync(end, cancellationToken);
    }
}

/// <summary>Waits until some time after the end of an event's current occurrence, or of its first if it has not started yet.</summary>
public sealed class WhenTimePassedSinceGameEventExpiration(
    IDateTimeService dateTimeService,
    IGameEventSaveData saveData,
    IGameEventDataProvider dataProvider,
    int gameEventId,
    double waitSecondsAfterGameEventFinish
)
{
    public async Task WaitAsync(CancellationToken cancellationToken)
    {
        await new WhenGameEventIndexMin(saveData, gameEventId, targetEventIndex: 0);
        var seconds = dataProvider.GetEventDurationSeconds(saveData.GetEventIndex(gameEventId)) + waitSecondsAfterGameEventFinish;
        await dateTimeService.WaitUntilDateTimeAsync(saveData.FindLastStartDate(gameEventId).AddSeconds(seconds), cancellationToken);
    }
}
