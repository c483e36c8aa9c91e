/*
 * Tests achievements and daily missions through the container wiring, from reported progress to
 * claims, saving and the daily change of set. Launch builds a new host and new services while the
 * stores and the clock stay with the test, so calling it again acts as a restart of the game.
 * Tests report progress through the aggregator, which feeds both services, and then read each
 * service's own view of it. Time passes only when a test changes the current date.
 */
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Game.Config;
using Slipline.Game.Economy;

namespace Slipline.Game.Tests.Economy;

public class MissionTests
{
    private const int Far = 12,
        Combo = 13,
        Free = 14,
        Tomorrow = 20;

    /// <summary>
    /// Serves both as the achievements list and as the first daily set, so one report can be
    /// compared in both services. Hash 20 appears only in the second daily set.
    /// </summary>
    private static readonly MissionsConfig Today = new([
        new()
        {
            MissionHash = Far,
            MissionType = MissionType.DriveMeters,
            TargetValue = 500,
            Rewards = [new(CurrencyType.money, 100), new(CurrencyType.gems, 2)],
        },
        new()
        {
            MissionHash = Combo,
            MissionType = MissionType.PerformNearMissesInRow,
            TargetValue = 10,
            IsSkipableByWatchAds = true,
            AdsCountToSkip = 2,
        },
        new()
        {
            MissionHash = Free,
            MissionType = MissionType.Undefined,
            TargetValue = 5,
        },
    ]);

    /// <summary>
    /// These outlive a launch, which is how saved state reaches the next one.
    /// </summary>
    private readonly ValueStore _settings = new(),
        _progress = new();
    private readonly List<MissionRewardConfigEntity> _paid = [];
    private DateTime _now = new(2030, 5, 1, 12, 0, 0);
    private GameHost _host = null!;
    private IMissionsAggregator _reports = null!;
    private IAchievementsService _achievements = null!;
    private IDailyMissionsService _daily = null!;

    /// <summary>
    /// 150 of 500 metres gives 0.3. Another 450 make 600, shown as 500 because the displayed value
    /// stops at the target.
    /// </summary>
    [Fact]
    public void A_mission_fills_up_pays_once_and_is_remembered()
    {
        Launch();
        var claims = new List<int>();
        _achievements.onMissionRewardClaimed += claims.Add;
        _reports.IncrementValue_WithoutSave(MissionType.DriveMeters, 150);
        Assert.Equal(
            (0.3f, MissionStatus.InProgress, "DriveMeters 500"),
            (_achievements.GetMissionProgress01(Far), _achievements.GetMissionStatus(Far), _achievements.GetMissionDescription(Far))
        );
        _reports.IncrementValue_WithoutSave(MissionType.DriveMeters, 450);
        Assert.Equal(
            (500, MissionStatus.ReadyToClaim),
            (_achievements.GetMissionProgressionValue(Far), _achievements.GetMissionStatus(Far))
        );
        _achievements.ClaimReward_WithoutSave(Far);
        // The second claim must do nothing: one event is raised and the rewards are paid once.
        _achievements.ClaimReward_WithoutSave(Far);
        Assert.Equal([Far], claims);
        Assert.Equal(Today.Missions[0].Rewards, _paid);
        _reports.SaveChanges();
        // The uncapped 600 is what gets stored, not the 500 shown.
        Assert.Equal("""{"t":[{"t":4,"v":600,"u":[]}],"r":[{"h":12,"r":true,"a":0}]}""", _progress.Get("achievements", ""));

        // After the restart the achievement stays claimed, while the daily mission with the same
        // hash is still open, since each service keeps its own claims.
        Launch();
        Assert.Equal(
            (MissionStatus.Claimed, MissionStatus.ReadyToClaim),
            (_achievements.GetMissionStatus(Far), _daily.GetMissionStatus(Far))
        );
    }

    /// <summary>
    /// Two watched ads meet AdsCountToSkip and make the mission claimable with its progress still
    /// at 0. An Undefined type is claimable from the start despite its target of 5, and a hash
    /// outside today's set counts as in progress.
    /// </summary>
    [Fact]
    public void Pit_stops_skip_a_mission_and_one_without_a_target_can_be_claimed_at_once()
    {
        Launch();
        _daily.IncrementMissionWatchedAdsCountToSkip_WithoutSave(Combo);
        Assert.Equal(MissionStatus.InProgress, _daily.GetMissionStatus(Combo));
        _daily.IncrementMissionWatchedAdsCountToSkip_WithoutSave(Combo);
        Assert.Equal((MissionStatus.ReadyToClaim, 0), (_daily.GetMissionStatus(Combo), _daily.GetMissionProgressionValue(Combo)));
        Assert.Equal(
            (MissionStatus.ReadyToClaim, MissionStatus.InProgress),
            (_daily.GetMissionStatus(Free), _daily.GetMissionStatus(Tomorrow))
        );
    }

    [Fact]
    public void Days_away_bring_one_new_set_while_achievements_keep_their_best()
    {
        Launch();
        _reports.ReplaceValueIfGreater_WithoutSave(MissionType.PerformNearMissesInRow, 8);
        _reports.SaveChanges();
        // 77 hours span three full periods, yet the day moves only from 1 to 2 and the new period
        // starts at the launch, with a full 24 hours left.
        _now = _now.AddHours(3 * 24 + 5);
        Launch();
        Assert.Equal((2, "1d 0h 0m"), (_daily.GetDailyMissionsDay(), _daily.CalculateRefreshMissionsTimerStr()));
        Assert.Equal([Tomorrow], _daily.GetMissionsHashes());
        // The achievement keeps its earlier best of 8, while the daily value was reset with the
        // new set and takes the lower 3.
        _reports.ReplaceValueIfGreater_WithoutSave(MissionType.PerformNearMissesInRow, 3);
        Assert.Equal(
            (8, 3),
            (_achievements.GetValue(MissionType.PerformNearMissesInRow), _daily.GetValue(MissionType.PerformNearMissesInRow))
        );

        // One second short of the period's end, so this launch must not bring a new set. The next
        // second then ends the period during play, which raises the event once.
        _now = _now.AddHours(24).AddSeconds(-1);
        Launch();
        var refreshes = 0;
        _daily.onDailyMissionsRefreshed += () => refreshes++;
        _now = _now.AddSeconds(1);
        _host.RunFrames(2);
        Assert.Equal((1, 3), (refreshes, _daily.GetDailyMissionsDay()));
        // There are two sets, so day 3 comes round to the first one again.
        Assert.Contains(Far, _daily.GetMissionsHashes());
    }

    /// <summary>
    /// The cases are a start one year ahead, one so near DateTime.MaxValue that adding 24 hours
    /// would overflow, and text that is no date. Each must give day 1 with a full period left.
    /// </summary>
    [Theory]
    [InlineData("2031-05-01 12:00:00")]
    [InlineData("9999-12-31 23:00:00")]
    [InlineData("soon")]
    public void A_period_that_starts_in_the_future_or_at_no_date_starts_now_with_the_same_missions(string start)
    {
        // Must be stored before the launch, as the service picks its start date up while loading.
        _settings.Set(DailyMissionsService.DailyMissionsDateSaveKey, start);
        Launch();
        Assert.Equal((1, "1d 0h 0m"), (_daily.GetDailyMissionsDay(), _daily.CalculateRefreshMissionsTimerStr()));
    }

    [Fact]
    public void Switched_off_there_are_no_missions_and_nothing_is_written()
    {
        Launch(areMissionsOn: false);
        _reports.IncrementValue_WithoutSave(MissionType.DriveMeters, 150);
        _reports.SaveChanges();
        Assert.Empty(_achievements.GetMissionsHashes().Concat(_daily.GetMissionsHashes()));
        // Reading with an empty default shows that neither key was written, even after an explicit
        // save.
        Assert.Equal(("", ""), (_progress.Get("achievements", ""), _progress.Get("DailyMis", "")));
    }

    /// <summary>
    /// Starts the game anew over the same stores. The host comes first, because the asset
    /// registrations and the calendar need it; the services are resolved last, once loading is
    /// done. Tests must read the service fields again after each call, since the old instances
    /// belong to the previous launch.
    /// </summary>
    private void Launch(bool areMissionsOn = true)
    {
        _host = TestGame.Create();
        _host.Assets.Register(AchievementsService.AchievementsConfigKey, static () => Today);
        _host.Assets.Register(
            DailyMissionsService.DailyMissionsConfigKey,
            static () =>
                new DailyMissionsConfig(
                    24,
                    [
                        Today,
                        new([
                            new()
                            {
                                MissionHash = Tomorrow,
                                MissionType = MissionType.PaintCar,
                                TargetValue = 1,
                            },
                        ]),
                    ]
                )
        );
        var game = Container.Build(
            _host,
            bind =>
            {
                bind.Instance<IRemoteConfigService>(new Switch(areMissionsOn));
                bind.Instance<IMissionRewardClaimer>(new Till(_paid));
                bind.Instance<IDateTimeService>(new Calendar(this));
                bind.Single<DebugGameLogger>();
                bind.Single<DefaultJsonParser>();
                bind.Single<PreferencesSaveLoad>(_settings).As<ISaveLoad>();
                bind.Single<SecureSaveLoad>(_progress).As<ISecureSaveLoad>();
                bind.Single<KeyedAssetProvider>();
                // Joins the builder's arguments with spaces, which is where the expected text
                // "DriveMeters 500" comes from.
                bind.Instance(Stub.Of<IMissionDescriptionBuilder>(static (_, arguments) => string.Join(' ', arguments)));
                // Real and dummy services are both bound beside the proxies, so the remote switch
                // alone decides whether the resolved services have any missions.
                bind.Single<AchievementsService>().Itself();
                bind.Single<DailyMissionsService>().Itself();
                bind.Single<DummyAchievementsService>().Itself();
                bind.Single<DummyDailyMissionsService>().Itself();
                bind.Single<AchievementsServiceProxy>();
                bind.Single<DailyMissionsServiceProxy>();
                bind.Single<MissionsAggregator>();
            }
        );
        // Each loader runs to its end before the next begins, and a few frames follow, so tests
        // see settled services.
        foreach (var loader in game.Resolve<IReadOnlyList<IFirstPassLoader>>())
            _host.Run(loader.LoadAsync());
        _host.RunFrames(5);
        _reports = game.Resolve<IMissionsAggregator>();
        _achievements = game.Resolve<IAchievementsService>();
        _daily = game.Resolve<IDailyMissionsService>();
    }

    /// <summary>
    /// Reads the test's date at each call, so assigning _now moves time at once. The base
    /// constructor takes the host's tasks, so the host must exist already.
    /// </summary>
    private sealed class Calendar(MissionTests test) : DateTimeService(test._host.Tasks, null!)
    {
        public override DateTime CalculateDateTime() => test._now;
    }

    /// <summary>
    /// Adds to the list owned by the test, so payments from several launches would pile up there.
    /// </summary>
    private sealed class Till(List<MissionRewardConfigEntity> paid) : IMissionRewardClaimer
    {
        public void ClaimRewards(MissionRewardConfigEntity[] rewards) => paid.AddRange(rewards);

        public void ClaimReward(MissionRewardConfigEntity reward) => paid.Add(reward);
    }

    /// <summary>
    /// Reports itself ready and calls subscribers back at once, so loading never waits for a remote
    /// answer. Text and numbers come back as their defaults, and only the missions key follows the
    /// switch.
    /// </summary>
    private sealed class Switch(bool isOn) : IRemoteConfigService
    {
        public bool IsRemoteConfigReady => true;

        public void SubscribeOnRemoteConfigReady(Action callback) => callback();

        public void UnsubscribeFromRemoteConfigReady(Action callback) { }

        public string GetString(string key, string defaultValue) => defaultValue;

        public int GetInt(string key, int defaultValue) => defaultValue;

        public float GetFloat(string key, float defaultValue) => defaultValue;

        public bool GetBool(string key, bool defaultValue) => key == RemoteConfigKeys.MissionsEnabled && isOn;
    }
}
