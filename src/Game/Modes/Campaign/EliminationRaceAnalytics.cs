/*
 * Reports the start, leave, loss and win of a campaign race, each with the race number and a try
 * counter from the save. A start advances the counter, a leave or a loss keeps it, and a win
 * resets it, so it counts tries across sessions until the race is won.
 */
using Slipline.Game.App;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Reports each race of the campaign with the number of the try.</summary>
public sealed class EliminationRaceAnalytics(
    IDrevantAnalytics analytics,
    IAnalyticsTrackerFactory trackerFactory,
    IEliminationRaceProgressionService progressionService,
    IEliminationRaceChapterProgressService chapterProgressService,
    ISaveLoad saveLoad
) : IGameModeAnalytics
{
    private const string Mode = "elimination";
    private const string TryKey = "el.rc.try";

    /// <summary>A player's first races also report their time and distance while they run.</summary>
    private const int RacesWithTrackers = 2;

    private int Try => saveLoad.GetInt(TryKey);

    public void ReportStart()
    {
        // Comes first, because the tracker name and the parameters both read the counter back
        // through Try.
        saveLoad.IncrementInt(TryKey, 0);
        var completed = chapterProgressService.GetCompletedRacesCount();
        // Races with 0 or 1 completed before them get trackers; the third try of the second race
        // is named cam_1_3.
        if (completed < RacesWithTrackers)
            trackerFactory.CreateTrackers($"cam_{completed}_{Try}");
        analytics.ReportRaceStart(Mode, RaceParameters());
    }

    public void ReportLeave() => analytics.ReportRaceLeave(Mode, RaceParameters());

    public void ReportLose(LoseReason loseReason) => analytics.ReportRaceLose(Mode, loseReason, RaceParameters());

    public void ReportWin(WinReason winReason)
    {
        // Taken before the reset, or a win on the third try would report 0.
        var parameters = RaceParameters();
        saveLoad.SetInt(TryKey, 0);
        analytics.ReportRaceWin(Mode, winReason, parameters);
    }

    private Dictionary<string, string> RaceParameters()
    {
        var (chapter, race) = progressionService.GetCurrentRaceNumber();
        return new() { ["level"] = $"{chapter}_{race}", ["try_number"] = $"{Try}" };
    }
}
