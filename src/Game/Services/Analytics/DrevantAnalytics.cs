using System.Globalization;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Services.Analytics;

public sealed class DrevantAnalytics(
    IAnalyticsProvider provider,
    IUserSessionService sessions,
    ITimeService time,
    IQualityService quality,
    IInternetConnectionProvider internet,
    IUserLogInService logIn,
    IRemoteConfigService remoteConfig,
    IAnyRaceAnalytics races,
    MoneyController money,
    GemsController gems) : IDrevantAnalytics
{
    public void ReportLoadingStartEvent() => Send("loading_start", ("session", Text(sessions.SessionsCount)));
    public void ReportLoadingEndEvent() => Send("loading_end", ("session", Text(sessions.SessionsCount)));

    public void ReportQuality(string quality) => Send("quality", ("quality", quality));
    public void ReportControl(string control) => Send("control", ("control", control));
    public void ReportBotGhost(bool isGhost) => Send("bot_ghost", ("bot_ghost", Text(isGhost)));

    private void Send(string name, params ReadOnlySpan<(string Key, string Value)> parameters)
    {
        var all = new Dictionary<string, string>();
        foreach (var (key, value) in parameters) all[key] = value;
        AddBasicParameters(all);
        provider.SendEvent(name, all);
    }

    private void AddBasicParameters(Dictionary<string, string> parameters)
    {
        parameters["time_since_startup"] = Text((int)time.RealtimeSinceStartup);
        parameters["quality_id"] = Text((int)quality.GetSelectedQuality());
        parameters["online"] = Text(internet.HasInternet);
        parameters["play_day"] = Text(logIn.PlayDay);
        parameters["ab_version"] = remoteConfig.GetString(RemoteConfigKeys.AbVersion, RemoteConfigKeys.AbVersionDefaultValue);
        parameters["race_number"] = Text(races.GetStartedRacesCount());
        parameters["cur_money"] = Text(money.GetActualSoftCurrencyCount());
        parameters["cur_gems"] = Text(gems.GetActualSoftCurrencyCount());
    }

    private static string Text<T>(T value) => string.Create(CultureInfo.InvariantCulture, $"{value}");
}
