/*
 * Sends the start, leave, loss and win of a run to the shared analytics under the mode hash given
 * to the constructor. The start carries only the event index. The three endings add the points,
 * which are read from the run entity at the moment of the call, so an ending has to be reported
 * while that entity still exists.
 */
using System.Globalization;
using Slipline.Engine.Entities;
using Slipline.Game.App;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline.Game.Events;

/// <summary>Reports the run of an event with the week's index, and at its end with the points.</summary>
public abstract class WeeklyEventAnalytics(
    string modeHash,
    IDrevantAnalytics analytics,
    IGameEventSaveData saveData,
    GameLifecycleContext lifecycle
) : IGameModeAnalytics
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Any);

    public void ReportStart() => analytics.ReportRaceStart(modeHash, RaceParameters());

    public void ReportLeave() => analytics.ReportRaceLeave(modeHash, FinishParameters());

    public void ReportLose(LoseReason loseReason) => analytics.ReportRaceLose(modeHash, loseReason, FinishParameters());

    public void ReportWin(WinReason winReason) => analytics.ReportRaceWin(modeHash, winReason, FinishParameters());

    private Dictionary<string, string> RaceParameters() =>
        new() { ["event_index"] = saveData.GetEventIndex(GameEventsIds.WeeklyEvents).ToString(CultureInfo.InvariantCulture) };

    private Dictionary<string, string> FinishParameters()
    {
        // With no run entity the points are -1, which keeps that case apart from a run that scored
        // 0.
        var points = _runs.Count == 0 ? -1 : _runs.Single().TotalPoints;
        return new(RaceParameters()) { ["points"] = points.ToString(CultureInfo.InvariantCulture) };
    }
}
