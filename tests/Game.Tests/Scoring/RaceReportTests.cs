/*
 * Runs the missions and analytics features on entities filled by hand and compares the calls they
 * make with expected text. Both reporting services are stubs that share one recorder, so _reports
 * keeps their calls in the order they were made. The constructor builds the container and the
 * player; each test then adds trackers and a game state and executes the feature itself.
 */
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.Services;

namespace Slipline.Game.Tests.Scoring;

public class RaceReportTests
{
    private readonly List<string> _reports = [];
    private readonly TestRace _race;
    private readonly GameEntity _player;

    public RaceReportTests()
    {
        // Answers the calls of both stubs. The race duration is only read, so it is returned
        // without a record. Any other call becomes one line, made of its name up to the first
        // underscore and its arguments, such as "IncrementValue BattleWin 1".
        object Note(string name, object?[] arguments)
        {
            if (name == "get_RaceDuration")
                return 95.8f;
            _reports.Add(string.Join(' ', [name.Split('_')[0], .. arguments]));
            return name;
        }

        _race = new TestRace(bind =>
        {
            bind.Instance(Stub.Of<IMissionsAggregator>(Note));
            bind.Instance(Stub.Of<IDrevantAnalytics>(Note));
        });
        // These values come back in the reports: 2345.7 is cut to 2345 for the missions but
        // reaches the analytics whole, and 30 is the point from which the distance marks are
        // counted.
        _player = CreateEntity.Empty().AddId(1).AddTravelDistance(2345.7f).AddSpeedKmh(90).AddSplineMaxTotalTravelDistance(30);
        _player.isPlayer = true;
    }

    private Feature Create<T>()
        where T : Feature => _race.Container.Resolve<ISystemFactory>().Create<T>();

    [Fact]
    public void A_won_battle_tells_the_missions_everything_once()
    {
        var feature = Create<MissionsFeature>();
        var closeCalls = new CloseCallFactory().CreateCloseCallForEntity(1, 1);
        closeCalls.ReplaceTotalCount(12).ReplaceMaxCombination(4);
        new DriftTrackerFactory().CreateDriftTracker().ReplaceTotalPoints(350);
        new PlayerCarAnalyticsFactory().CreateTrackerForPvpBotHitsCount().ReplaceCollisionsCount(3);
        new PlayerCarAnalyticsFactory().CreateTrackerForUniqueBackgroundCarHitsCount().ReplaceCollisionsCount(5);
        // Filled trackers alone report nothing; it takes the finished game below.
        feature.Execute();
        Assert.Empty(_reports);

        var end = CreateEntity.EmptyGameLifecycle().AddGameWinReason(WinReason.battle_win);
        end.isGameFinished = end.isProcessGameFinish = true;
        feature.Execute();
        // Fractions are dropped, so 95.8 seconds count as 95. SaveChanges comes last, after the
        // values have been passed on.
        Assert.Equal(
            [
                "IncrementValue PerformNearMisses 12",
                "ReplaceValueIfGreater PerformNearMissesInRow 4",
                "IncrementValue DriveMeters 2345",
                "IncrementValue GainDriftPoints 350",
                "IncrementValue HitPvpBot_BattleModeOnly 3",
                "IncrementValue HitBackgroundCar_BattleModeOnly 5",
                "IncrementValue BattleWin 1",
                "IncrementValue PlaySeconds 95",
                "SaveChanges",
            ],
            _reports
        );
    }

    [Fact]
    public void A_repaired_ride_reports_the_points_of_drifts_and_spins_once()
    {
        var feature = Create<MissionsFeature>();
        var drifts = new DriftTrackerFactory().CreateDriftTracker().ReplaceTotalPoints(350);
        var spins = CreateEntity.EmptyMeta().AddTotalPoints(200);
        spins.isDriftPointsHolder = true;
        var end = CreateEntity.EmptyGameLifecycle();
        end.isGameFinished = end.isProcessGameFinish = true;

        // The first pass adds up both holders, 350 + 200 = 550. The end is still flagged in the
        // second pass, which reports only the growth since then, 10 + 40 = 50.
        feature.Execute();
        drifts.ReplaceTotalPoints(360);
        spins.ReplaceTotalPoints(240);
        feature.Execute();
        Assert.Equal(
            ["IncrementValue GainDriftPoints 550", "IncrementValue GainDriftPoints 50"],
            _reports.Where(static report => report.Contains("DriftPoints"))
        );
    }

    [Fact]
    public void Reports_on_the_way_name_their_marks()
    {
        var feature = Create<AnalyticsFeature>();
        new AnalyticsTrackerFactory().CreateTrackers("bat_1");
        var race = CreateEntity.EmptyGameLifecycle().AddDuration(0);
        race.isGameMode = true;
        // Counted from 30, a farthest point of 229 is 199 m and stays short of the mark at 200,
        // while 235 is 205 m and passes it; 436 is 406 m and passes 400. The step to 12.5 s
        // reports the mark 10 and not the exact time.
        foreach (var (duration, farthest) in new[] { (1f, 30f), (5.3f, 229f), (5.5f, 235f), (12.5f, 436f) })
        {
            race.ReplaceDuration(duration);
            _player.ReplaceSplineMaxTotalTravelDistance(farthest);
            feature.Execute();
        }
        Assert.Equal(
            [
                "ReportTimePassed 2345.7 5 90 bat_1",
                "ReportDistancePassed 200 5.5 90 bat_1",
                "ReportTimePassed 2345.7 10 90 bat_1",
                "ReportDistancePassed 400 12.5 90 bat_1",
            ],
            _reports
        );
    }
}
