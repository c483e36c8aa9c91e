/*
 * Lists the events that game code can report, so that callers need to know neither event names nor
 * parameter keys. Cars, rims and liveries are passed by hash, and race events take a mode and a
 * dictionary of further parameters. The progress events at the end are driven by the report
 * systems, which call them as marks are passed.
 */
using Slipline.Game.Garage;
using Slipline.Game.Race;

namespace Slipline.Game.Services;

/// <summary>All analytics events of the game.</summary>
public interface IDrevantAnalytics
{
    void ReportLoadingStartEvent();
    void ReportLoadingEndEvent();

    void ReportAdViewStart(string place, string name);
    void ReportAdViewFinish(string place, string name, RewardedAdResult result);

    void ReportQuality(string quality);
    void ReportControl(string control);
    void ReportBotGhost(bool isGhost);
    void ReportTutorial(string name, bool isSkipped);

    /// <summary>Levels start at 1, so the first upgrade leads to level 2.</summary>
    void ReportCarUpgrade(int carHash, StatType statType, int level);
    void ReportCarBuy(int carHash);
    void ReportCarBodyPaint(int carHash);
    void ReportCarRimPaint(int carHash);
    void ReportCarSuspensionModification(int carHash);
    void ReportCarPreview(int carHash);
    void ReportRimBuy(int rimHash);
    void ReportEventRewardClaimed(string eventName, int place);
    void ReportCarTestDrive(int carHash);

    /// <summary>Livery numbers start at 1.</summary>
    void ReportLiveryBuy(int carHash, int liveryHash);

    void ReportRaceStart(string mode, IReadOnlyDictionary<string, string> parameters);
    void ReportRaceLeave(string mode, IReadOnlyDictionary<string, string> parameters);
    void ReportRaceWin(string mode, WinReason reason, IReadOnlyDictionary<string, string> parameters);
    void ReportRaceLose(string mode, LoseReason reason, IReadOnlyDictionary<string, string> parameters);

    /// <summary>Seconds since the start of the latest race.</summary>
    float RaceDuration { get; }

    /// <summary>
    /// The time is the mark that was passed, such as 20, and not the exact duration; distance and
    /// speed are those of the frame that reports it.
    /// </summary>
    void ReportTimePassed(float distance, float time, float kmh, string mode);
    /// <summary>
    /// Here the distance is the rounded mark, a multiple of the interval, while the duration is the
    /// race's actual one at that frame.
    /// </summary>
    void ReportDistancePassed(float distance, float gameModeDuration, float kmh, string mode);
}
