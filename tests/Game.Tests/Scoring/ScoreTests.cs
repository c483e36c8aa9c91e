/*
 * Covers drift points, spins, close passes and damage by running their features step by step on
 * entities made by hand. The constructor supplies fixed settings through a stub, runs one host
 * frame of 0.02 s and creates a player with id 1 who is already drifting. From then on the tests
 * run the features themselves, and the expected numbers count 0.02 s a step. Contacts are entities
 * addressed to id 1: Step destroys them after the run, whereas Run leaves them in place.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Race;
using Slipline.Game.Scoring;

namespace Slipline.Game.Tests.Scoring;

/// <summary>Driving points without a car: the tests set the values that the systems read.</summary>
public class ScoreTests
{
    /// <summary>
    /// Settings that the stub looks up by key for GetFloat. A missing key makes the lookup throw,
    /// so a system that reads a further setting needs an entry here.
    /// </summary>
    private static readonly Dictionary<string, float> Numbers = new()
    {
        [StaticDataKeys.HitDamageMultiplier] = 0.01f,
        [StaticDataKeys.MinHitDamage] = 5,
        [StaticDataKeys.MaxHitDamage] = 40,
        [StaticDataKeys.CloseCallReward] = 10,
        [StaticDataKeys.CloseCallIncreaseMultiplier] = 0.25f,
    };

    private readonly TestRace _race;
    private readonly GameEntity _player;

    public ScoreTests()
    {
        // The object is made without running a constructor, and the with expression sets two
        // members on a copy. The others keep their defaults, null for references, so a system that
        // reads another member needs it set here.
        var player = (PlayerConfigEntity)
            System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(typeof(PlayerConfigEntity)) with
        {
            DriftTrackerConfig = new()
            {
                MinDriftSlipValue = 1,
                DriftSlipValueMultiplier = 1,
                DriftSlipValueDonutsMultiplier = 3,
                DriftComboDuration = 0.2f,
                MinHpDamageToGrantReward = 10,
                CooldownAfterHpHit = 0.1f,
                ComboValueForMultiplierIncrease = [10, 20],
                Multipliers = [1.5f, 2],
            },
            Drift360TrackerConfig = new()
            {
                AnglesForDetection = 360,
                TimeForDetection = 3,
                PointsForSpin = 50,
                ComboTimeoutDuration = 0.5f,
            },
        };
        var data = Stub.Of<IStaticDataProvider>(
            (name, arguments) => name == nameof(IStaticDataProvider.GetFloat) ? Numbers[(string)arguments[0]!] : player
        );
        _race = new TestRace(bind => bind.Instance(data));
        _race.Host.Frame(0.02f);
        _player = CreateEntity.Empty().AddId(1).AddSpeedKmh(90).AddDriftSlip(2).ReplaceDriftSide(DriftSide.left);
        _player.isPlayer = _player.isDoingDrift = true;
    }

    private Feature Create<T>()
        where T : Feature => _race.Container.Resolve<ISystemFactory>().Create<T>();

    /// <summary>
    /// One step is Execute followed by Cleanup, so what a feature clears at the end of a step is
    /// gone before the next step or assertion.
    /// </summary>
    private static void Run(Feature feature, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            feature.Execute();
            feature.Cleanup();
        }
    }

    [Fact]
    public void Drifts_gather_points_multiply_and_are_safe_after_a_while()
    {
        var (tracker, step) = (new DriftTrackerFactory().CreateDriftTracker(), Create<DriftTrackerFeature_FixedUpdate>());
        // A slip of 2 gives 2 points a step, 8 after four. The fifth step reaches the first combo
        // value of 10, which raises the multiplier to 1.5 and empties the combo. The sixth adds 2
        // × 1.5, so 10 + 3 = 13.
        Run(step, 4);
        Assert.Equal((8, 1), (tracker.CurrentPointsF, tracker.PointsMultiplier));
        Run(step);
        Assert.Equal((1.5f, 0), (tracker.PointsMultiplier, tracker.ComboPoints));
        Run(step);
        Assert.Equal(13, tracker.CurrentPointsF);

        // A slip of 0.9 is below the minimum of 1. The combo time of 0.2 s is ten steps long, so
        // after twelve it has run out, the 13 points have moved to the total and the multiplier is
        // back at 1.
        _player.ReplaceDriftSlip(0.9f);
        Run(step, 12);
        Assert.True(tracker is { GainedPoints: 13, TotalPoints: 13, CurrentPointsF: 0, PointsMultiplier: 1, hasTimeLeft: false });
    }

    [Fact]
    public void A_hard_hit_ends_a_drift_and_none_counts_for_a_while()
    {
        var (tracker, step) = (new DriftTrackerFactory().CreateDriftTracker(), Create<DriftTrackerFeature_FixedUpdate>());
        Run(step, 2);
        // Damage of 9 is below the limit of 10, so the drift goes on: 4 + 2 = 6. At 10 it ends,
        // but the 2 points of that step still count and 8 go to the total.
        _player.AddHpDamageCallback(9);
        Run(step);
        Assert.Equal(6, tracker.CurrentPointsF);
        _player.ReplaceHpDamageCallback(10);
        Run(step);
        _player.RemoveHpDamageCallback();
        Assert.Equal((8, 0, false), (tracker.TotalPoints, tracker.CurrentPointsF, tracker.isActive));
        // The cooldown of 0.1 s is five steps long: nothing is gathered in the first three, and by
        // the end of the fifth points are coming in again.
        Run(step, 3);
        Assert.Equal(0, tracker.CurrentPointsF);
        Run(step, 2);
        Assert.True(tracker.isActive && tracker.CurrentPointsF > 0);
    }

    [Theory]
    [InlineData(150, 1)]
    [InlineData(-150, 1)]
    [InlineData(60, 0)]
    public void Only_a_quick_turn_is_a_spin(float degreesPerSecond, int spins)
    {
        var (tracker, frame) = (
            _race.Container.Construct<DriftSpinTrackerFactory>().CreateDrift360Tracker(),
            Create<DriftSpinTrackerFeature>()
        );
        var heading = 0f;
        // At 150 degrees a second each step turns 3 degrees, so 360 are complete after 120 steps
        // or 2.4 s, within the 3 s allowed; the last 30 degrees make no second spin. At 60 degrees
        // a second the whole run covers only 156.
        for (var i = 0; i < 130; i++)
        {
            _player.ReplaceForwardPreviousFrame(Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, heading)));
            heading += degreesPerSecond * 0.02f;
            _player.ReplaceForward(Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, heading)));
            Run(frame);
        }
        Assert.Equal((spins, spins * 50), (tracker.TotalCount, tracker.TotalPoints));
    }

    private static void Meet(int other, Action<GameEntity> kind) => CreateEntity.Empty().AddReceiverId(1).AddOtherId(other).With(kind);

    /// <summary>
    /// Lets each car enter and leave the player's trigger within one step. An entity is created
    /// only for an id that has none yet, so a repeated id means the same car again.
    /// </summary>
    private void Pass(Feature step, params int[] cars)
    {
        foreach (var car in cars)
        {
            if (_race.Contexts.game.GetEntityWithId(car) == null)
                CreateEntity.Empty().AddId(car).isBackgroundCar = true;
            Meet(car, static contact => contact.isTriggerEnterCallback = true);
            Meet(car, static contact => contact.isTriggerExitCallback = true);
        }
        Step(step);
    }

    /// <summary>
    /// Contacts last for one step. If they stayed, the next step would find the same passes and
    /// hits again.
    /// </summary>
    private void Step(Feature step)
    {
        Run(step);
        foreach (var contact in _race.Contexts.game.GetGroup(GameMatcher.ReceiverId))
            contact.Destroy();
    }

    [Fact]
    public void Close_passes_count_once_grow_in_a_row_and_end_with_a_hit()
    {
        var (tracker, step) = (
            new CloseCallFactory().CreateCloseCallForEntity(1, combinationDuration: 0.1f),
            Create<CloseCallFeature_FixedUpdate>()
        );
        // The second pass in a row is worth a quarter more: 10 + 12.5 = 22.5, held as 22.
        Pass(step, 10, 11);
        Assert.Equal((22, 2, 2), (tracker.RewardValue, tracker.CountInRow, tracker.TotalCount));
        Pass(step, 10);
        Assert.Equal(2, tracker.TotalCount);

        _player.ReplaceSpeedKmh(49);
        Pass(step, 14);
        Assert.Equal(2, tracker.TotalCount);
        _player.ReplaceSpeedKmh(90);

        // A car that was hit does not count as passed, although its trigger is entered and left in
        // the same step.
        Meet(12, static contact => contact.isCollisionEnterCallback = true);
        Pass(step, 12);
        Assert.Equal(2, tracker.TotalCount);

        var wall = new SceneObject("wall");
        wall.Add<HpHitMarker>();
        var collider = wall.Add(new BoxCollider());
        CreateEntity.Empty().AddReceiverId(1).AddCollisionOtherCollider(collider).isCollisionEnterCallback = true;
        // This pass starts a new row and brings the plain 10, so 22 + 10 = 32. Only four steps or
        // 0.08 s have gone by since the row of two, less than the 0.1 s allowed, so it was a hit
        // and not the time that ended it.
        Pass(step, 13);
        Assert.Equal((32, 1, 2), (tracker.RewardValue, tracker.CountInRow, tracker.MaxCombination));
        for (var i = 0; i < 5; i++)
            Step(step);
        Assert.Equal(0, tracker.CountInRow);
    }

    [Fact]
    public void Damage_depends_on_the_impulse_and_on_the_obstacle()
    {
        var (step, frame) = (Create<HpFixedUpdateFeature>(), Create<HpUpdateFeature>());
        _player.InitializeHp(100).AddRigidbody(new RigidBody());
        // Step destroys the contact before the frame feature runs, so that feature works with what
        // the fixed step left on the player. A null multiplier means an obstacle without
        // HpHitMarker.
        void Hit(float impulse, float? multiplier)
        {
            var other = new SceneObject("other");
            if (multiplier is { } value)
                other.Add(new HpHitMarker { DamageMultiplier = value });
            CreateEntity
                .Empty()
                .AddReceiverId(1)
                .AddCollisionOtherCollider(other.Add(new BoxCollider()))
                .AddCollisionImpulse(new Vector3(impulse, 0, 0))
                .isCollisionEnterCallback = true;
            Step(step);
            Run(frame);
        }

        // Damage is the impulse × 0.01 × the multiplier. 500 gives 5, which does not exceed the
        // minimum and takes nothing; 1000 takes 10, or 20 when doubled; 90000 would give 900 and
        // is capped at 40. An obstacle without a marker takes nothing.
        foreach (
            var (impulse, multiplier, left) in new (float, float?, float)[]
            {
                (500, 1, 100),
                (1000, 1, 90),
                (1000, 2, 70),
                (90000, 1, 30),
                (90000, null, 30),
            }
        )
        {
            Hit(impulse, multiplier);
            Assert.Equal(left, _player.Hp, 0.001f);
        }
        Assert.False(_player.isHpBelowZero);
        // A damage of 40 meets the 30 hp left, and hp stops at 0 instead of going negative.
        Hit(90000, 1);
        Assert.True(_player is { Hp: 0, isHpBelowZero: true, isProcessHpBelowZero: false, hasHpDamageCallback: false });
        Assert.True(_player.ReviveHpToMax() is { Hp: 100, isHpBelowZero: false });
    }
}
