/*
 * Turns the stages of a battle into analytics reports that share one mode name and one set of
 * parameters, built afresh for each report. ReportStart has to come first, because it raises the
 * session count that the later reports send as try_count. A win or a loss also moves the saved
 * score, while leaving does not.
 */
using System.Globalization;
using Slipline.Game.App;
using Slipline.Game.Race;
using Slipline.Game.Services;

namespace Slipline.Game.Modes.Battle;

/// <summary>Reports one battle, and counts it.</summary>
public sealed class BattleGameModeAnalytics(
    IDrevantAnalytics analytics,
    IAnalyticsTrackerFactory trackers,
    IPvpBotConfigSelector rivals,
    IPlayerCarAnalyticsFactory hitTrackers,
    IBattleModeSessionsAnalytics sessions,
    IBattleModeWinRateAnalytics winRate
) : IGameModeAnalytics
{
    private const string Mode = "battle";

    /// <summary>A player's first battles also report their time and distance while they run.</summary>
    private const int TrackedBattles = 2;

    public void ReportStart()
    {
        hitTrackers.CreateTrackerForPvpBotHitsCount();
        hitTrackers.CreateTrackerForUniqueBackgroundCarHitsCount();
        // Counts before the number is read, so a player's first battle is 1. Battles 1 and 2 get
        // the trackers bat_1 and bat_2, and the third gets none.
        sessions.OnBattleModeSessionStarted();
        if (sessions.SessionsCount is > 0 and <= TrackedBattles)
            trackers.CreateTrackers($"bat_{sessions.SessionsCount}");
        analytics.ReportRaceStart(Mode, CreateRaceParameters());
    }

    public void ReportLeave() => analytics.ReportRaceLeave(Mode, CreateRaceParameters());

    public void ReportLose(LoseReason loseReason)
    {
        winRate.OnLose();
        analytics.ReportRaceLose(Mode, loseReason, CreateRaceParameters());
    }

    public void ReportWin(WinReason winReason)
    {
        winRate.OnWin();
        analytics.ReportRaceWin(Mode, winReason, CreateRaceParameters());
    }

    private Dictionary<string, string> CreateRaceParameters() =>
        new()
        {
            ["difficulty"] = rivals.GetSelectedBotConfig().Difficulty.ToString(),
            ["try_count"] = sessions.SessionsCount.ToString(CultureInfo.InvariantCulture),
        };
}
