/*
 * Checks the rules of background traffic: braking, spawn ranges, lane speed and offset, the
 * direction of view and hits. The first tests call config objects directly; the others set up
 * entities in a test race, run single systems on them and read the components afterwards. Lane and
 * config providers are stubs that answer from a lambda, so each case decides what the road looks
 * like. Two static configs are shared and only read.
 */
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Game.Tests.World;

public class TrafficTests
{
    /// <summary>
    /// Fills required members of the traffic config in the hit test, where the result does not
    /// depend on it.
    /// </summary>
    private static readonly BackgroundCarPhysicsConfigEntity AnyPhysics = new()
    {
        Drag = 0,
        AngularDrag = 0,
        Mu = 1,
        BehaviourType = SimpleCarBehaviourType.Normal,
        AutoControlConfig = new(8, 3, 25),
    };

    private static readonly BrakeReactionConfigEntity Brakes = new()
    {
        ReactDistance = 50,
        DangerDistance = 10,
        MaxDeceleration = 5,
        MaxBrakeInput = 0.5f,
        DangerZoneMaxBrakeInput = 1,
    };

    /// <summary>
    /// At 30 m, closing at 10 m/s, 20 m remain before the danger distance: 10² / (2 × 20) = 2.5 is
    /// half of the maximum deceleration, so half of the 0.5 input, 0.25. At 5 m the car is halfway
    /// into the danger zone, so the input is halfway from 0.5 to 1, whatever the closing speed. A
    /// negative distance is held at 1.
    /// </summary>
    [Theory]
    [InlineData(51, 30, 0)] // Too far to care.
    [InlineData(30, 10, 0.25f)]
    [InlineData(30, -1, 0)] // It pulls away.
    [InlineData(5, -1, 0.75f)] // Too close in any case.
    [InlineData(-1, 0, 1)]
    public void Drivers_brake_as_hard_as_they_must(float distance, float closing, float brake) =>
        Assert.Equal(brake, Brakes.BrakeFor(new FrontCarData(distance, closing)), 0.001f);

    [Fact]
    public void Ranges_and_gaps_grow_for_one_race_only()
    {
        // The first range applies during the countdown, the second during the race and the third
        // to opposite movement.
        var line = new BackgroundCarSpawnForRoadLineConfigEntity(
            RoadLine.Line1,
            DirectionAlongSpline.ForwardAlongSpline,
            new(50, 200),
            new(100, 300),
            new(120, 400),
            [new(20, 40)]
        );
        var map = new BackgroundCarsSpawnConfig
        {
            DistanceMultiplierType = DistanceMultiplierType.ComplexityAsMultiplier,
            RoadLinesSpawnConfigs = [line],
        };
        // A multiplier of 2 doubles the offsets and then caps the ends: 300 would become 600 and
        // 400 would become 800, but both stop at 500.
        var sparse = map.CreateLinesSpawnConfigs(2, maxSpawnRangeEnd: 500)[0];
        Assert.Equal(
            (200, 500, 100, 400, 500),
            (
                sparse.StartSpawnOffset,
                sparse.FinishSpawnOffset,
                sparse.StartSpawnOffsetWhileCountdown,
                sparse.FinishSpawnOffsetWhileCountdown,
                sparse.OppositeMovementFinishSpawnOffset
            )
        );
        Assert.Equal(new Vector2(40, 80), sparse.SpawnDistancesBetweenCars[0]);
        // Below 1 the start moves closer, from 100 to 50, while the end stays at 300 instead of
        // shrinking to 150.
        var dense = map.CreateLinesSpawnConfigs(0.5f, maxSpawnRangeEnd: 500)[0];
        Assert.Equal((50, 300), (dense.StartSpawnOffset, dense.FinishSpawnOffset));
        // The results are copies: the config still holds its own values after both calls, so the
        // next race does not start from scaled ones.
        Assert.Equal((100, new Vector2(20, 40)), (line.StartSpawnOffset, line.SpawnDistancesBetweenCars[0]));
    }

    [Theory]
    [InlineData(true, 30)]
    [InlineData(false, 20)]
    public void Traffic_can_take_the_speed_of_its_lane_where_there_is_one(bool hasLane, float speed)
    {
        var race = new TestRace();
        // The stub answers by member name: those beginning with Has return the flag, all others
        // 30. Without a lane the system must not take over that 30, and the car keeps its 20.
        var lanes = Stub.Of<IRoadLinesInfoProvider>((name, _) => name.StartsWith("Has") ? hasLane : 30f);
        var car = CreateEntity
            .Empty()
            .AddSplineTravelDistanceInLoop(10)
            .AddTargetMovingDirectionAlongSpline(DirectionAlongSpline.ForwardAlongSpline)
            .AddCurrentRoadLine(RoadLine.Line1)
            .AddTargetSpeed(20);
        car.isBackgroundCar = true;
        new FetchRoadLineTargetSpeedSystem(race.Contexts.game, lanes).Execute();
        Assert.Equal(speed, car.TargetSpeed);
    }

    /// <summary>
    /// The limit lies somewhere between 2 and 4 seconds of looking back without a break.
    /// </summary>
    [Theory]
    [InlineData(2, DirectionAlongSpline.ForwardAlongSpline)]
    [InlineData(4, DirectionAlongSpline.BackwardAlongSpline)]
    public void A_short_look_back_does_not_turn_the_traffic_round(float seconds, DirectionAlongSpline direction)
    {
        const float frame = 0.05f;
        var race = new TestRace();
        var camera = CreateEntity.Empty().AddSplineTotalTravelDistance(0);
        camera.isGameCamera = true;
        var system = new IgnoreShortLooksBackSystem(race.Contexts.game, race.Container.Resolve<ITimeService>());
        for (var time = 0f; time < seconds; time += frame)
        {
            race.Host.Frame(frame);
            // The system overwrites this component with its own verdict, so the raw direction has
            // to be set again before each run, or the system would read back its own result.
            camera.ReplaceMovingDirectionAlongSpline(DirectionAlongSpline.BackwardAlongSpline);
            system.Execute();
        }
        Assert.Equal(direction, camera.MovingDirectionAlongSpline);
    }

    private sealed class Step : Feature
    {
        /// <summary>
        /// Systems run in the order they are added, so both hit systems see a contact before the
        /// cleanup gets its turn.
        /// </summary>
        public Step(ISystemFactory systems)
            : base(systems)
        {
            Add<BackgroundCarEnterHitWithHitable>();
            Add<BackgroundCarExitHitWithHitable>();
            Add<CleanupCollisionCallbacksFeature>();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_car_whose_lane_has_ended_keeps_its_offset_and_speed(bool isChangingLine)
    {
        var race = new TestRace();
        // A missing lane reads as 0 for offset and speed. Taking those values would pull the car
        // to the middle and stop it, so both systems have to ask first whether the lane exists.
        var noLanes = Stub.Of<IRoadLinesInfoProvider>(static (name, _) => name.StartsWith("Has") ? false : 0f);
        var car = CreateEntity
            .Empty()
            .AddSplineTravelDistanceInLoop(10)
            .AddTargetMovingDirectionAlongSpline(DirectionAlongSpline.ForwardAlongSpline)
            .AddCurrentRoadLine(RoadLine.Line1)
            .AddSplineTargetOffsetX(5)
            .AddTargetSpeed(20)
            .AddPlaceInLine(0)
            .AddLineSpeedMultiplier(1);
        car.isBackgroundCar = true;
        car.isChangingLine = isChangingLine;
        // Gives the time service a frame to report before the systems run.
        race.Host.Frame(0.02f);

        new ProcessRoadLineChangeSystem(race.Contexts.game, noLanes, race.Container.Resolve<ITimeService>()).Execute();
        new UpdateBackgroundCarTargetOffsetXWhenNotChaningLines(race.Contexts.game, noLanes).Execute();
        Assert.Equal((5, 20), (car.SplineTargetOffsetX, car.TargetSpeed));
    }

    [Fact]
    public void A_hit_lasts_until_the_last_one_has_let_go_or_is_gone()
    {
        // The numbers merely satisfy required members; the test looks only at who touches the car.
        var traffic = new BackgroundCarBehaviourConfigEntity
        {
            MaxNumberOfCarsPerRoadLine = 1,
            DestroyDistanceBehindPlayer = 1,
            DestroyDistanceBehindPlayerWhileCountdown = 1,
            DestroyDistanceBehindPlayerMovingOpposite = 1,
            DestroyDistanceBehindPlayerMovingOppositeWhileCountdown = 1,
            AccelerationKmh = 1,
            PlayerSidewaysDetectionRadius = 0,
            PlayerBrakeReactionConfig = Brakes,
            OtherCarBrakeReactionConfig = Brakes,
            HornConfig = new()
            {
                SpeedDifferenceToAct = 1,
                DecisionDuration = new(1, 1),
                Probability01WhenBehindOtherCar = 1,
            },
            OvertakePlayerConfig = new()
            {
                OvertakeBelowSpeedKmh = 1,
                OvertakePlayerFromDistance = 1,
                OvertakeDecisionDuration = new(1, 1),
                OvertakeDuration = 1,
                OvertakeProbabilityWhenBehindOtherCar = 1,
            },
            SightDistance = 0,
            PaceSpread = 0,
            PlaceSpread = 0,
            SpeedWhileCountdownKmh = 1,
            SignalDuration = 0,
            OvertakeCarConfig = new()
            {
                SpeedDifferenceToAct = 1,
                FromDistance = 1,
                DecisionDuration = new(1, 1),
            },
            NormalBehaviour = AnyPhysics,
            HitFromBackBehaviour = AnyPhysics,
            HitFromSideBehaviour = AnyPhysics,
        };
        // Whatever is asked of the static data provider, the answer is this config.
        var race = new TestRace(bind => bind.Instance(Stub.Of<IStaticDataProvider>((_, _) => traffic)));
        var step = race.Container.Resolve<ISystemFactory>().Create<Step>();
        var car = CreateEntity.Empty().AddId(1);
        car.isBackgroundCar = car.isHitableBackgroundCar = true;
        var player = CreateEntity.Empty().AddId(2);
        var opponent = CreateEntity.Empty().AddId(3);
        player.isHitableWithBackgroundCar = opponent.isHitableWithBackgroundCar = true;
        CreateEntity.Empty().AddId(4); // Collisions between traffic cars have no effect.

        // Entity 4 is not marked as hitable, so its contact does not count. Entities 2 and 3 then
        // hold the hit together, and it outlasts the release by 2.
        Assert.False(AfterContact(4, isEnter: true));
        Assert.True(AfterContact(2, isEnter: true));
        Assert.True(AfterContact(3, isEnter: true));
        Assert.True(AfterContact(2, isEnter: false));
        opponent.Destroy();
        // The opponent was destroyed without an exit contact. The contact with 4 changes nothing
        // itself but makes the systems run, and they must notice that the last holder is gone.
        Assert.False(AfterContact(4, isEnter: false));

        // Plays one contact between the car, id 1, and another entity, named only by id as in a
        // real callback. The contact is destroyed after the step so that the next call handles its
        // own alone.
        bool AfterContact(int other, bool isEnter)
        {
            var contact = CreateEntity.Empty().AddReceiverId(1).AddOtherId(other).AddCollisionHitPoint(default);
            contact.isCollisionCallback = contact.isBackgroundCarCollisionCallback = true;
            contact.isCollisionEnterCallback = isEnter;
            contact.isCollisionExitCallback = !isEnter;
            step.Execute();
            contact.Destroy();
            return car.isHitAtFront;
        }
    }
}
