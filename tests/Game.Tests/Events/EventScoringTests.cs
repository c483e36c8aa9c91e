/*
 * Turns hand-made contact entities into points, combo and lives by executing the fixed-update
 * feature of an event, then reads the result from the run's entity. The constructor builds a race
 * and the player, to which Trigger addresses each contact. `_step` holds the feature under test
 * and stays null until StartWeaving or the drift test assigns it, so Pass may be called only after
 * that.
 */
using Slipline.Game.Events.Drift;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Scoring;

namespace Slipline.Game.Tests.Events;

/// <summary>The points of both weekly events, without a car: the tests set the contacts that the systems read.</summary>
public class EventScoringTests
{
    private readonly TestRace _race;
    private readonly GameEntity _player;
    private Feature _step = null!;

    public EventScoringTests()
    {
        // The stub hands out a config entity with nothing set, so the points expected of traffic
        // weaving rest on that type's own defaults.
        _race = new TestRace(static bind =>
            bind.Instance(Stub.Of<ITrafficWeaveEventDataProvider>(static (_, _) => new TrafficWeaveGameBalanceConfigEntity()))
        );
        _race.Host.Frame(0.02f);
        _player = CreateEntity.Empty().AddId(1).AddSpeedKmh(200);
        _player.isPlayer = true;
    }

    [Fact]
    public void Passes_build_a_combo_and_a_car_that_has_scored_or_was_hit_does_not_score()
    {
        var run = StartWeaving();
        Pass(carId: 2);
        Assert.Equal((90, 6f, 2f), (run.TotalPoints, run.ComboMultiplier, run.RecentCloseCallMultiplier));

        Pass(carId: 2);
        // The collision exists during the same step as the exit from car 3, which is why that exit
        // pays nothing. It is destroyed afterwards so that later steps don't read it.
        var hit = CreateEntity.Empty().AddReceiverId(3).AddOtherId(_player.Id);
        hit.isBackgroundCarCollisionCallback = hit.isCollisionEnterCallback = true;
        Pass(carId: 3);
        hit.Destroy();
        Assert.Equal(90, run.TotalPoints);

        // Half a second after the first pass, the combo has decayed to 5.
        for (var i = 0; i < 22; i++)
            _step.Execute();
        // Two passes, 22 bare steps and this pass make 25 steps since the first one, and 25 × 0.02
        // s is the half second. The pass pays 450, five times the first 90, and lifts the combo
        // from 5 to 11.
        Pass(carId: 4);
        Assert.Equal(90 + 450, run.TotalPoints);
        Assert.Equal(11, run.ComboMultiplier, tolerance: 0.01);

        run.ReplaceTotalPoints(int.MaxValue - 1);
        Pass(carId: 5);
        Assert.Equal(int.MaxValue, run.TotalPoints);
    }

    /// <summary>
    /// The tenth is rounded half to even before it is taken off: 100.5 becomes 100 and leaves 905,
    /// while 1.5 becomes 2 and leaves 13. A life depends on damage divided by mass: 25 / 1000 and
    /// 32 / 1600 cost one, 25 / 1600 doesn't.
    /// </summary>
    [Theory]
    [InlineData(2, 1000, 1005, 1005, 3)]
    [InlineData(10, 1000, 1005, 905, 3)]
    [InlineData(10, 1000, 15, 13, 3)]
    [InlineData(25, 1000, 2_000_000_000, 1_800_000_000, 2)]
    // At the same change of speed, a heavier car takes more damage.
    [InlineData(25, 1600, 1005, 905, 3)]
    [InlineData(32, 1600, 1005, 905, 2)]
    public void A_hit_costs_a_tenth_of_the_points_and_a_hard_one_a_life(float damage, float mass, int before, int after, int lives)
    {
        var run = StartWeaving().ReplaceTotalPoints(before);
        _player.AddHpDamageCallback(damage).AddRigidbody(new() { Mass = mass });
        _step.Execute();
        Assert.Equal((after, lives), (run.TotalPoints, run.LeftLifesCount));
    }

    /// <summary>
    /// A gate counts from a freshness of 0.8 upwards. In the last row 200 doublings would exceed
    /// even the range of a float, so the points must stop at int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(0.8f, 1, 246.8f)]
    [InlineData(0.79f, 1, 123.4f)]
    [InlineData(1, 200, int.MaxValue)]
    public void A_gate_doubles_a_fresh_drift_once_and_the_total_never_overflows(float freshness, int gates, float points)
    {
        _step = Create<DriftEventModeFeature_FixedUpdate>();
        var run = new DriftEventWinLoseConditionFactory().CreateWinCondition(90);
        run.isActive = true;
        new DriftTrackerFactory().CreateDriftTracker().ReplaceGainedPoints(7);
        var tracker = new DriftTrackerFactory()
            .CreateDriftTracker()
            .ReplaceGainedPoints(5)
            .ReplaceCurrentPointsF(123.4f)
            .AddTimeLeftProgress01(freshness);
        for (var id = 2; id < gates + 2; id++)
        {
            CreateEntity.Empty().AddId(id).AddSpawnIndex(0).AddDriftPointsMultiplier(2).isActive = true;
            // Two enter contacts with one gate must double once: 246.8, not 493.6.
            Trigger(id).isTriggerEnterCallback = true;
            Trigger(id).isTriggerEnterCallback = true;
        }
        _step.Execute();
        new CalculateDriftTrackerTotalPointsSystem(_race.Contexts.meta).Execute();
        _step.Execute();

        Assert.Equal(points, tracker.CurrentPointsF);
        // The run adds up both trackers, gained and current points alike: 247 + 5 + 7 = 259 in the
        // first row.
        Assert.Equal(Math.Min(Math.Round(points) + 5 + 7, int.MaxValue), run.TotalPoints);
    }

    [Fact]
    public void A_map_has_one_layout_of_gates_and_one_without_a_layout_has_none()
    {
        var config = new DriftEventConfig { DriftPointsMultiplierTemplate = null!, AbVariants = [] };
        config.SetDriftPointsMultiplier(new("harbour", [new(1, [])]));
        config.SetDriftPointsMultiplier(new("coast", []));
        config.SetDriftPointsMultiplier(new("harbour", [new(2, []), new(3, [])]));

        // Setting a map again replaces its layout and keeps its place in the order. The lookup is
        // case-sensitive and answers an unknown map with an empty layout, not null.
        Assert.Equal(["harbour", "coast"], config.DriftPointsMultiplierConfigs.Select(static layout => layout.MapHash));
        Assert.Equal([2, 3], config.GetDriftPointsMultiplierConfigs("harbour").Zones.Select(static zone => zone.InitialSpawnPointsCount));
        Assert.Empty(config.GetDriftPointsMultiplierConfigs("Harbour").Zones);
    }

    private Feature Create<T>()
        where T : Feature => _race.Container.Resolve<ISystemFactory>().Create<T>();

    private GameLifecycleEntity StartWeaving()
    {
        _step = Create<TrafficWeaveModeFeature_FixedUpdate>();
        for (var id = 2; id <= 5; id++)
            CreateEntity.Empty().AddId(id).isBackgroundCar = true;
        var run = _race.Container.Construct<TrafficWeaveWinLoseConditionFactory>().CreateWinCondition(120);
        run.isActive = true;
        return run;
    }

    private void Pass(int carId)
    {
        var exit = Trigger(carId);
        exit.isTriggerExitCallback = true;
        _step.Execute();
        // Without this the next step would read the same exit again.
        exit.Destroy();
    }

    private GameEntity Trigger(int otherId)
    {
        var trigger = CreateEntity.Empty().AddReceiverId(_player.Id).AddOtherId(otherId);
        trigger.isPlayerTriggerCallback = true;
        return trigger;
    }
}
