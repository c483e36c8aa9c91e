namespace Slipline.Game.Events;

public static class GameEventsIds
{
    public const int WeeklyEvents = 0;
}

/// <summary>The saved state of one event. The start is a local date without a time zone.</summary>
public sealed class GameEventSavedEntity : ISavedRecord
{
    /// <summary>Later dates only come from damaged files, and adding a duration to them could overflow.</summary>
    private const int MaxYear = 9000;

    public int EventId { get; set; }

    /// <summary>The current occurrence, counted from 0; -1 before the first.</summary>
    public int EventIndex { get; set; } = -1;

    /// <summary>The lifecycle controllers have not yet been told of this occurrence.</summary>
    public bool EventIndexChanged { get; set; }

    public DateTime StartDateTime { get; set; }

    public bool IsValid() => EventIndex is >= -1 and < int.MaxValue && StartDateTime.Year <= MaxYear;
}

public sealed class GameEventsSavedEntity
{
    public List<GameEventSavedEntity> Events { get; set; } = [];
}

/// <summary>The start date and the index of the current occurrence of every event.</summary>
public interface IGameEventSaveData
{
    /// <summary>Raised with the event's id and its new index, after the store was written.</summary>
    event Action<int, int>? OnGameEventIndexChanged;

    bool HasLastStartDate(int gameEventId);

    /// <summary>An event with a custom start date stores that in place of the given one.</summary>
    void SaveLastStartDate(int gameEventId, DateTime dateTime);

    DateTime FindLastStartDate(int gameEventId);

    /// <summary>-1 for an event that has never started.</summary>
    int GetEventRawIndex(int gameEventId);

    /// <summary>0 for an event that has never started.</summary>
    int GetEventIndex(int gameEventId);

    void IncrementEventIndex(int gameEventId);

    /// <summary>Saves the start date and increments the index in one write, so that no saved game has only one of them.</summary>
    void StartNextOccurrence(int gameEventId, DateTime dateTime);

    bool IsEventIndexChanged(int gameEventId);
    void ClearEventIndexChangedStatus(int gameEventId);
}

public sealed class GameEventSaveData(
    IGameLogger logger,
    ISecureSaveLoad saveLoad,
    IDateTimeService dateTimeService,
    IGameEventCustomStartDatesAggregator customStartDates
) : IGameEventSaveData
{
    public const string SaveKey = "gmevntssdat";

    public event Action<int, int>? OnGameEventIndexChanged;

    private GameEventsSavedEntity Saved => field ??= saveLoad.Read<GameEventsSavedEntity>(SaveKey);

    public bool HasLastStartDate(int gameEventId) => Find(gameEventId) != null;

    public void SaveLastStartDate(int gameEventId, DateTime dateTime) => Modify(gameEventId, record => SetStart(record, dateTime));

    public DateTime FindLastStartDate(int gameEventId)
    {
        if (Find(gameEventId) is { } record)
            return record.StartDateTime;

        logger.LogError(GameLogType.Game, $"Can not load Last Start Date for game event id {gameEventId}. Returning current DateTime.");
        return dateTimeService.CalculateDateTime();
    }

    public int GetEventRawIndex(int gameEventId) => Find(gameEventId)?.EventIndex ?? -1;

    public int GetEventIndex(int gameEventId) => Find(gameEventId)?.EventIndex ?? 0;

    public void IncrementEventIndex(int gameEventId) => Advance(gameEventId, start: null);

    public void StartNextOccurrence(int gameEventId, DateTime dateTime) => Advance(gameEventId, dateTime);

    public bool IsEventIndexChanged(int gameEventId)
    {
        if (Find(gameEventId) is { } record)
            return record.EventIndexChanged;

        logger.LogError(GameLogType.Game, $"Can not load EventIndexChanged for game event id {gameEventId}. Returning false.");
        return false;
    }

    public void ClearEventIndexChangedStatus(int gameEventId) => Modify(gameEventId, static record => record.EventIndexChanged = false);

    private void Advance(int gameEventId, DateTime? start)
    {
        Modify(
            gameEventId,
            record =>
            {
                if (start is { } date)
                    SetStart(record, date);
                record.EventIndexChanged = true;
                record.EventIndex++;
            }
        );
        OnGameEventIndexChanged?.Invoke(gameEventId, GetEventIndex(gameEventId));
    }

    private void SetStart(GameEventSavedEntity record, DateTime dateTime) =>
        record.StartDateTime = customStartDates.HasCustomStartDate(record.EventId, out var custom) ? custom : dateTime;

    private void Modify(int gameEventId, Action<GameEventSavedEntity> change)
    {
        if (Find(gameEventId) is not { } record)
        {
            record = new GameEventSavedEntity { EventId = gameEventId };
            Saved.Events.Add(record);
        }
        change(record);
        saveLoad.Write(SaveKey, Saved);
    }

    private GameEventSavedEntity? Find(int gameEventId)
    {
        foreach (var record in Saved.Events)
            if (record.EventId == gameEventId)
                return record;
        return null;
    }
}
