/*
 * Works out durations and remaining time from the saved start date, the saved index and the
 * event's data provider. Nothing is cached, so each call reflects the current save and clock.
 */
using System.Text;

namespace Slipline.Game.Events;

/// <summary>The duration and the time left of an event's current occurrence.</summary>
public interface IGameEventInfoProvider
{
    double GetEventDurationSeconds(int gameEventId);

    /// <summary>Zero before the first start and after the end.</summary>
    TimeSpan GetEventLeftDuration(int gameEventId);

    StringBuilder AppendEventLeftDurationStr(int gameEventId, StringBuilder text);
}

public sealed class GameEventInfoProvider(
    IDateTimeService dateTimeService,
    IGameEventSaveData saveData,
    IGameEventDataProvidersAggregator dataProviders
) : IGameEventInfoProvider
{
    /// <summary>
    /// An event that has not started counts as index 0 here, so this gives its first occurrence's
    /// duration.
    /// </summary>
    public double GetEventDurationSeconds(int gameEventId) =>
        dataProviders.FindEventDataProvider(gameEventId).GetEventDurationSeconds(saveData.GetEventIndex(gameEventId));

    public TimeSpan GetEventLeftDuration(int gameEventId)
    {
        // Without this check FindLastStartDate would log an error and return the current time,
        // showing a full duration as left.
        if (!saveData.HasLastStartDate(gameEventId))
            return TimeSpan.Zero;

        var end = dateTimeService.CalculateDateTimeWithAdditionalSeconds(
            saveData.FindLastStartDate(gameEventId),
            GetEventDurationSeconds(gameEventId)
        );
        var left = dateTimeService.CalculateLeftDuration(end);
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    public StringBuilder AppendEventLeftDurationStr(int gameEventId, StringBuilder text) =>
        text.AppendTime_DH_HM_MS_WithPrefix(GetEventLeftDuration(gameEventId));
}
