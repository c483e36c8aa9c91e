/*
 * Builds and sends the race events: start, leave and finish, and the periodic reports on the way.
 * A start carries the common race parameters and the lifetime earnings, while leave and finish add
 * what was driven since. All three end in SendRace, which sends the pair of events. RaceDuration
 * links them: the start sets it to zero, updates increase it, and the later reports read it.
 */
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Game.Services;

// Every race is reported twice: as a race of its mode and as a race of any mode.
public sealed partial class DrevantAnalytics
{
    public float RaceDuration { get; private set; }

    public void OnUpdate() => RaceDuration += time.DeltaTime;

    /// <summary>
    /// The time parameter hides the time service that OnUpdate uses, so the value sent is the one
    /// the caller passes.
    /// </summary>
    public void ReportTimePassed(float distance, float time, float kmh, string mode) =>
        Send("ingam_t", ("dist", Text(distance)), ("t", Text(time)), ("kmh", Text(kmh)), ("mode", mode));

    public void ReportDistancePassed(float distance, float gameModeDuration, float kmh, string mode) =>
        Send("ingam_d", ("dist", Text(distance)), ("t", Text(gameModeDuration)), ("kmh", Text(kmh)), ("mode", mode));

    public void ReportRaceStart(string mode, IReadOnlyDictionary<string, string> parameters)
    {
        // Without this reset, the time of the previous race would count towards the duration of
        // this one.
        RaceDuration = 0;
        races.IncrementStartedRacesCount();
        var all = RaceParameters(parameters);
        Add(
            all,
            ("total_money", Text(money.GetLifetimeEarnedSoftCurrencyCount())),
            ("total_xp", Text(xp.GetLifetimeEarnedSoftCurrencyCount()))
        );
        SendRace("game_start_", mode, all);
    }

    public void ReportRaceLeave(string mode, IReadOnlyDictionary<string, string> parameters) =>
        SendRace("game_leave_", mode, DrivenRaceParameters(parameters));

    public void ReportRaceWin(string mode, WinReason reason, IReadOnlyDictionary<string, string> parameters) =>
        ReportFinish(mode, true, Text(reason), parameters);

    public void ReportRaceLose(string mode, LoseReason reason, IReadOnlyDictionary<string, string> parameters) =>
        ReportFinish(mode, false, Text(reason), parameters);

    /// <summary>
    /// Wins and losses share one event name and are told apart by the result parameter.
    /// </summary>
    private void ReportFinish(string mode, bool isWon, string reason, IReadOnlyDictionary<string, string> parameters)
    {
        var all = DrivenRaceParameters(parameters);
        Add(all, ("result", Text(isWon)), ("reason", reason));
        SendRace("game_finish_", mode, all);
    }

    private Dictionary<string, string> DrivenRaceParameters(IReadOnlyDictionary<string, string> given)
    {
        var all = RaceParameters(given);
        // Duration is rounded to whole seconds, with halves going to the even number: 12.5 gives
        // 12 and 13.5 gives 14. Distance is cut off instead, so 99.9 gives 99.
        Add(
            all,
            ("duration", Text((int)MathF.Round(RaceDuration, MidpointRounding.ToEven))),
            ("travel_dist", Text((int)playerCar.GetTravelDistance())),
            ("close_calls", Text(playerCar.GetCloseCallsCount())),
            ("drift_points", Text(playerCar.GetDriftPoints()))
        );
        return all;
    }

    /// <summary>
    /// Fills a new dictionary, so the caller's own is never changed by the parameters added later.
    /// </summary>
    private Dictionary<string, string> RaceParameters(IReadOnlyDictionary<string, string> given)
    {
        var all = new Dictionary<string, string>();
        // With no current map, an empty text is sent, so the parameter is present in every race
        // event.
        Add(all, ("car_name", NameOf(cars.GetSelectedSkinHash())), ("map", maps.GetCurrentRaceMap()?.MapHash ?? ""));
        Add(all, ("control", Text(input.GetSavedInputType())), ("camera", camera.GetCameraMode().ToAnalyticsText()));
        // The caller's values come after the common ones and replace those with the same key, such
        // as map.
        foreach (var (key, value) in given)
            all[key] = value;
        return all;
    }

    private void SendRace(string prefix, string mode, Dictionary<string, string> parameters)
    {
        AddBasicParameters(parameters);
        provider.SendEvent(prefix + mode, parameters);
        // Added only after the first event, whose name already contains the mode. For a mode
        // called duel, a start sends game_start_duel and then game_start_any, where this parameter
        // is what still tells the mode.
        parameters["game_mode"] = mode;
        provider.SendEvent(prefix + "any", parameters);
    }
}
