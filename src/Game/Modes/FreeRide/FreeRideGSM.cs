using System.Globalization;
using Slipline.Game.App.Race;
using Slipline.Game.Ecs.Modes;
using Slipline.Game.Race;
using Slipline.Game.Services.Analytics;

namespace Slipline.Game.Modes.FreeRide;

public sealed class FreeRideGSM(RaceServices services)
    : BaseGameModeGSM<FreeRideGameInitializeSystem, FreeRideGameModeAnalytics, FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>(services);

public sealed class FreeRideGameModeAnalytics(IDrevantAnalytics analytics, IPlayerCarAnalyticsService playerCar) : IGameModeAnalytics
{
    private const string Mode = "FreeRide";

    public void ReportStart() => analytics.ReportRaceStart(Mode, new Dictionary<string, string>());
    public void ReportLeave() => analytics.ReportRaceLeave(Mode, FinishParameters());
    public void ReportLose(LoseReason loseReason) => analytics.ReportRaceLose(Mode, loseReason, FinishParameters());
    public void ReportWin(WinReason winReason) => analytics.ReportRaceWin(Mode, winReason, FinishParameters());

    private Dictionary<string, string> FinishParameters() => new() { ["distance"] = playerCar.GetTravelDistance().ToString(CultureInfo.InvariantCulture) };
}
