/*
 * Passes the start and the three endings of a race to the analytics service, under the mode name
 * given by the subclass. Each ending adds the distance travelled, read at the moment of the
 * report, while the start is sent with no parameters.
 */
using System.Globalization;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline.Game.App;

/// <summary>Reports a race without rivals, with the distance driven as its result.</summary>
public abstract class RideAnalytics(string mode, IDrevantAnalytics analytics, IPlayerCarAnalyticsService playerCar) : IGameModeAnalytics
{
    public void ReportStart() => analytics.ReportRaceStart(mode, new Dictionary<string, string>());

    public void ReportLeave() => analytics.ReportRaceLeave(mode, FinishParameters());

    public void ReportLose(LoseReason loseReason) => analytics.ReportRaceLose(mode, loseReason, FinishParameters());

    public void ReportWin(WinReason winReason) => analytics.ReportRaceWin(mode, winReason, FinishParameters());

    /// <summary>
    /// The invariant culture keeps the decimal separator the same in every language.
    /// </summary>
    private Dictionary<string, string> FinishParameters() =>
        new() { ["distance"] = playerCar.GetTravelDistance().ToString(CultureInfo.InvariantCulture) };
}
