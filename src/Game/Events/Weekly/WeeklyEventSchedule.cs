/*
 * Sets the calendar of the weekly events and the condition for joining them. One class loads the
 * events' data in turn and gives the length of a week, one works out when the current week began,
 * and one waits until the player has completed enough campaign races. All three answer to the same
 * event id.
 */
using Slipline.Game.Modes.Campaign;

namespace Slipline.Game.Events;

// When a week starts and how long it lasts: from Sunday 21:00 to Sunday 21:00 on the local clock.

public sealed class WeeklyEventDataProvider(IReadOnlyList<IWeeklyEventDataLoader> weeklyEventsLoaders) : IGameEventDataProvider
{
    private const double WeekSeconds = 7 * 24 * 3600;

    public int EventId => GameEventsIds.WeeklyEvents;
    public bool IsEventEnabled => true;

    public async Task LoadAsync()
    {
        foreach (var loader in weeklyEventsLoaders)
            await loader.LoadAsync();
    }

    public double GetEventDurationSeconds(int eventIndex) => WeekSeconds;
}

public sealed class WeeklyEventCustomStartDate(IDateTimeService dateTimeService) : IGameEventCustomStartDate
{
    public const DayOfWeek StartDayOfWeek = DayOfWeek.Sunday;
    public const int StartHour = 21;

    public int GameEventId => GameEventsIds.WeeklyEvents;

    /// <summary>The latest start of a week that is not in the future.</summary>
    public DateTime GetCustomStartDate()
    {
        var now = dateTimeService.CalculateDateTime();
        // Steps back to the last Sunday. On Wednesday 10:00 that is (3 - 0 + 7) % 7 = 3 days,
        // giving Sunday 21:00. On Sunday 20:00 it is 0 days, giving 21:00 today, which is still
        // ahead, so the next line goes back 7 days. At exactly 21:00 the new week counts as
        // started.
        var start = now.Date.AddDays(-((now.DayOfWeek - StartDayOfWeek + 7) % 7)).AddHours(StartHour);
        return start > now ? start.AddDays(-7) : start;
    }
}

public sealed class WeeklyEventStarter(
    IEliminationRaceProgressionService progressionService,
    IEliminationRaceChapterProgressService chapterProgressService
) : IGameEventStarter
{
    public const int RequiredCompletedCampaignRaces = 5;

    public int GameEventId => GameEventsIds.WeeklyEvents;

    public async Task WaitForGameEventStartAsync(int eventIndex, CancellationToken cancellationToken) =>
        await new WaitForCompleteCampaignRacesForNTimes(
            progressionService,
            chapterProgressService,
            RequiredCompletedCampaignRaces,
            cancellationToken
        );
}
