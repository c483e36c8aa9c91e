/*
 * Turns things that happen in the game into named analytics events whose parameters are all
 * strings. A report method picks the event name and its own keys, converts the values with Text
 * and hands them to Send. Send copies them at once, then waits for the provider before it adds the
 * parameters common to these events and passes the result on. An event's own values therefore
 * describe the moment of the report, while the common ones describe the moment of sending.
 */
using System.Globalization;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Services;

public sealed partial class DrevantAnalytics(
    IAnalyticsProvider provider,
    IUserSessionService sessions,
    ITimeService time,
    IQualityService quality,
    IInternetConnectionProvider internet,
    IUserLogInService logIn,
    IRemoteConfigService remoteConfig,
    IAnyRaceAnalytics races,
    MoneyController money,
    GemsController gems,
    XPController xp,
    IPendingRewardService pendingRewards,
    IPlayerCarSkinController cars,
    IVipClubService vipClub,
    IRaceMapSelector maps,
    IInputTypeSettings input,
    IGameCameraService camera,
    IPlayerCarAnalyticsService playerCar
) : IDrevantAnalytics, IUpdatable
{
    public void ReportLoadingStartEvent() => Send("loading_start", ("session", Text(sessions.SessionsCount)));

    public void ReportLoadingEndEvent() => Send("loading_end", ("session", Text(sessions.SessionsCount)));

    public void ReportAdViewStart(string place, string name) => Send("ad_view_start", ("place", place), ("name", name));

    public void ReportAdViewFinish(string place, string name, RewardedAdResult result) =>
        Send("ad_view_finish", ("place", place), ("name", name), ("result", Text(result)));

    /// <summary>
    /// The caller's text goes out as it is, under "quality"; the number of the selected quality is
    /// added separately as "quality_id".
    /// </summary>
    public void ReportQuality(string quality) => Send("quality", ("quality", quality));

    public void ReportControl(string control) => Send("control", ("control", control));

    public void ReportBotGhost(bool isGhost) => Send("bot_ghost", ("bot_ghost", Text(isGhost)));

    public void ReportTutorial(string name, bool isSkipped) => Send("tutorial", ("name", name), ("skipped", Text(isSkipped)));

    public void ReportCarUpgrade(int carHash, StatType statType, int level) =>
        Send("upgrade_car", ("car_name", NameOf(carHash)), ("upgrade_type", Text(statType)), ("upgrade_level", Text(level)));

    public void ReportCarBuy(int carHash) => Send("buy_car", ("car_name", NameOf(carHash)));

    public void ReportCarBodyPaint(int carHash) => Send("paint_car", ("car_name", NameOf(carHash)));

    public void ReportCarRimPaint(int carHash) => Send("paint_car_rims", ("car_name", NameOf(carHash)));

    public void ReportCarSuspensionModification(int carHash) => Send("car_suspension", ("car_name", NameOf(carHash)));

    public void ReportCarPreview(int carHash) => Send("car_preview", ("car_name", NameOf(carHash)));

    /// <summary>
    /// Rims are identified by their hash, unlike cars, whose hash is turned into a name first.
    /// </summary>
    public void ReportRimBuy(int rimHash) => Send("buy_rim", ("rim_hash", Text(rimHash)));

    public void ReportEventRewardClaimed(string eventName, int place) =>
        Send("claim_event_reward", ("event_name", eventName), ("place", Text(place)));

    /// <summary>
    /// Membership is read here and not when the event is sent, so joining the club while the event
    /// waits does not change "vip_t".
    /// </summary>
    public void ReportCarTestDrive(int carHash) =>
        Send("test_drive", ("vip_t", Text(vipClub.IsVipActivated)), ("car_name", NameOf(carHash)));

    public void ReportLiveryBuy(int carHash, int liveryHash) =>
        Send("buy_livery", ("car_name", NameOf(carHash)), ("livery_index", Text(liveryHash)));

    /// <summary>
    /// Spaces are removed from the configured name, so "Road Star" would be sent as "RoadStar".
    /// Renaming a car in the configuration also changes the name in later events.
    /// </summary>
    private string NameOf(int carHash) => cars.FindSkinSettingsByHash(carHash).Config.CarName.Replace(" ", "");

    private void Send(string name, params ReadOnlySpan<(string Key, string Value)> parameters)
    {
        // The span cannot be captured by the callback below, so its pairs are copied into a
        // dictionary that can outlive this call.
        var all = new Dictionary<string, string>();
        Add(all, parameters);
        // Before that, the balances and the remote configuration are not loaded either.
        provider.WhenReady(() =>
        {
            AddBasicParameters(all);
            provider.SendEvent(name, all);
        });
    }

    private static void Add(Dictionary<string, string> all, params ReadOnlySpan<(string Key, string Value)> parameters)
    {
        // Setting by index lets a repeated key overwrite the earlier value, where Dictionary.Add
        // would throw.
        foreach (var (key, value) in parameters)
            all[key] = value;
    }

    /// <summary>
    /// Runs after the event's own pairs are in the dictionary, so an event key with one of these
    /// names would lose its value. Choose other names for the parameters of new events.
    /// </summary>
    private void AddBasicParameters(Dictionary<string, string> parameters)
    {
        // The cast cuts off the fraction: 12.9 is sent as 12.
        parameters["time_since_startup"] = Text((int)time.RealtimeSinceStartup);
        // Sent as the enum's number, so reordering the quality values would change the meaning of
        // the reports.
        parameters["quality_id"] = Text((int)quality.GetSelectedQuality());
        parameters["online"] = Text(internet.HasInternet);
        parameters["play_day"] = Text(logIn.PlayDay);
        parameters["ab_version"] = remoteConfig.GetString(RemoteConfigKeys.AbVersion, RemoteConfigKeys.AbVersionDefaultValue);
        parameters["race_number"] = Text(races.GetStartedRacesCount());
        // Rewards that are still pending count as owned. The cast comes before the addition, so
        // the sum is made in 64 bits: 2,000,000,000 and 500,000,000 give 2,500,000,000 instead of
        // wrapping around.
        parameters["cur_money"] = Text((long)money.GetActualSoftCurrencyCount() + pendingRewards.GetPendingRewardValue(CurrencyType.money));
        parameters["cur_gems"] = Text((long)gems.GetActualSoftCurrencyCount() + pendingRewards.GetPendingRewardValue(CurrencyType.gems));
    }

    /// <summary>
    /// The invariant culture keeps numbers alike on all devices: 1.5 is "1.5" even where the
    /// player's language writes "1,5". Enums become their names, and null becomes an empty string.
    /// </summary>
    private static string Text<T>(T value) => string.Create(CultureInfo.InvariantCulture, $"{value}");
}
