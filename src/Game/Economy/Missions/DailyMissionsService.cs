/*
 * Runs the daily missions as a rotation of configured sets. The settings hold the start of the
 * current period and a running index of the set, while the base class keeps the progress.
 * LoadAsync checks the config, resumes the saved progress and starts a loop. At the end of each
 * period the loop moves to the next set, clears the progress and tells listeners.
 */
namespace Slipline.Game.Economy;

/// <summary>The daily missions. After any absence the next set follows, and its period starts at that launch.</summary>
public sealed class DailyMissionsService(
    ISaveLoad settings,
    ISecureSaveLoad progress,
    IAssetProvider assets,
    IDateTimeService calendar,
    IMissionDescriptionBuilder descriptions,
    IMissionRewardClaimer claimer
) : MissionsService(progress, DailyMissionsSaveKey, descriptions, claimer), IDailyMissionsService
{
    public const string DailyMissionsConfigKey = "DailyMissions";
    public const string DailyMissionsSaveKey = "DailyMis";
    public const string DailyMissionsDateSaveKey = "DailyMisDate";
    public const string DailyMissionsDayIndexSaveKey = "DailyMisDay";

    private DailyMissionsConfig _config = null!;

    public event Action? onDailyMissionsRefreshed;

    /// <summary>
    /// Grows with each refresh and is only wrapped when a set is picked: with 3 sets, index 4 picks
    /// the set at position 1. A negative saved index counts as 0.
    /// </summary>
    private int DayIndex => Math.Max(0, settings.GetInt(DailyMissionsDayIndexSaveKey));
    private MissionsConfig CurrentDayMissions => _config.DailyMissions[DayIndex % _config.DailyMissions.Length];
    /// <summary>
    /// Read from the settings on each use, so it moves on as soon as BeginPeriod has run.
    /// </summary>
    private DateTime NextRefresh =>
        settings.GetDateTime(DailyMissionsDateSaveKey, calendar.CalculateDateTime()).AddHours(_config.RefreshEachHours);

    public override async Task LoadAsync()
    {
        (_, _config) = await assets.LoadRequiredAssetAsync<DailyMissionsConfig>(DailyMissionsConfigKey);
        if (_config is not { DailyMissions.Length: > 0, RefreshEachHours: > 0 })
            throw new InvalidDataException($"\"{DailyMissionsConfigKey}\" needs a set of missions and at least an hour for it.");
        // Has to come before the loop, which needs a loaded record to clear if the period has
        // already run out.
        Continue(CurrentDayMissions);
        WaitAndRefreshDailyMissionsAsync().Forget();
    }

    public int GetDailyMissionsDay() => DayIndex + 1;

    public string CalculateRefreshMissionsTimerStr() =>
        calendar.CalculateLeftDuration(NextRefresh).Duration().ToFormattedTime_DHM_HMS_MS_WithPrefix();

    private async Task WaitAndRefreshDailyMissionsAsync()
    {
        // A missing start reads as the latest possible date and fails this check, so a first
        // launch begins its period now.
        if (!HasUsablePeriodStart())
            BeginPeriod();
        while (true)
        {
            await calendar.WaitUntilDateTimeAsync(NextRefresh, CancellationToken.None);
            BeginPeriod();
            // Has to come before StartOver, because CurrentDayMissions is picked by this index.
            settings.SetInt(DailyMissionsDayIndexSaveKey, DayIndex + 1);
            StartOver(CurrentDayMissions);
            // Raised last, so that listeners already read the new set and its empty progress.
            onDailyMissionsRefreshed?.Invoke();
        }
    }

    /// <summary>A start more than a period ahead was saved under a wrong clock, and would hold back new missions until that date.</summary>
    private bool HasUsablePeriodStart() =>
        settings.GetDateTime(DailyMissionsDateSaveKey, DateTime.MaxValue)
        <= calendar.CalculateDateTime().AddHours(_config.RefreshEachHours);

    private void BeginPeriod() => settings.SetDateTime(DailyMissionsDateSaveKey, calendar.CalculateDateTime());
}
