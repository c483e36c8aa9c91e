/*
 * Checks how a car's progress along the looped road is counted, and how speeds approach their
 * targets. The constructor creates the features that make up a frame, and Frame runs them in that
 * order. PutCar spawns a car and ends the countdown, after which Drive moves its transform in
 * small steps with a frame for each. Total distance follows the car back and forth, whereas
 * TravelDistance grows only with new ground covered on wheels.
 */
using Slipline.Game.Race;

namespace Slipline.Game.Tests.Race;

public class ProgressTests
{
    private readonly TestRace _race = new();
    /// <summary>
    /// The order matters: the view is bound first, so that the transform exists when the later
    /// features read from it.
    /// </summary>
    private readonly Feature[] _frame;

    private static readonly Template<EntityView> View = new(
        "car",
        static () =>
        {
            var car = new SceneObject("car");
            car.Add<EntityView>();
            car.Add<TransformRegistrar>();
            return car;
        }
    );

    public ProgressTests()
    {
        var systems = _race.Container.Resolve<ISystemFactory>();
        _frame =
        [
            systems.Create<BindEntityViewFeature>(),
            systems.Create<TransformFeature>(),
            systems.Create<SplineFeature>(),
            systems.Create<DistanceFeature>(),
            systems.Create<SpeedFeature>(),
        ];
    }

    /// <summary>
    /// All features execute before any of them cleans up, so a flag that a Cleanup removes is still
    /// seen by every Execute of the same frame.
    /// </summary>
    private void Frame()
    {
        foreach (var feature in _frame)
            feature.Execute();
        foreach (var feature in _frame)
            feature.Cleanup();
    }

    /// <summary>
    /// The first frame spawns the view, which gives the car its Transform. The signal for the end
    /// of the countdown comes after that, because the distance algorithm takes effect only then,
    /// and it is destroyed so that later frames don't see it again.
    /// </summary>
    private GameEntity PutCar(float z)
    {
        var car = CreateEntity
            .Empty()
            .ReadPositionFromTransform()
            .ReadForwardFromTransform()
            .TrackSplineOffsetX()
            .TrackSplineTravelDistance(z)
            .TrackMovingDirectionAlongSpline()
            .AddTrackTravelDistanceAlgorithmAfterCountdownFinish(TravelDistanceAlgorithmType.Spline)
            .ScheduleSpawnView(View, new Vector3(2, 0, z), Quaternion.Identity);
        car.isGrounded = true;
        Frame();
        CreateEntity.EmptyMeta().With(static signal => signal.isCountdownCallback = signal.isCountdownAnimationFinished = true);
        Frame();
        foreach (var signal in _race.Contexts.meta.Entities)
            signal.Destroy();
        return car;
    }

    /// <summary>
    /// Steps of 5 at most keep the movement continuous, unlike a teleport. The last step lands
    /// exactly on the target, so the comparison of floats ends the loop.
    /// </summary>
    private void Drive(GameEntity car, float to)
    {
        for (var z = car.Transform.Position.Z; z != to; )
        {
            z = Smoothing.MoveTowards(z, to, 5);
            car.Transform.Position = car.Transform.Position with { Z = z };
            Frame();
        }
    }

    [Fact]
    public void A_lap_counts_once_and_only_new_ground_on_wheels_is_travelled()
    {
        var car = PutCar(1950);
        Drive(car, 2020);
        Assert.True(
            car is { SplineTravelLoopsCount: 1, SplineTotalTravelDistance: 2020, SplineOffsetX: 2, isMovingForwardAlongSpline: true }
        );
        // 2020 - 1950 = 70; crossing the start on the way must not reset or add anything.
        Assert.Equal(70, car.TravelDistance, 0.01f);

        // Going back over the start takes the lap away again, but the farthest total stays at
        // 2020.
        Drive(car, 1980);
        Assert.True(car is { SplineTravelLoopsCount: 0, SplineTotalTravelDistance: 1980, SplineMaxTotalTravelDistance: 2020 });
        Drive(car, 2030);
        // Of the 50 driven forward again, only the 10 beyond 2020 are new: 70 + 10 = 80.
        Assert.Equal(80, car.TravelDistance, 0.01f);

        car.isGrounded = false;
        Drive(car, 2060);
        car.isGrounded = true;
        Drive(car, 2070);
        // The 30 covered in the air are lost for good; only 2060 to 2070 counts, so 80 + 10 = 90.
        Assert.Equal(90, car.TravelDistance, 0.01f);
    }

    [Theory]
    [InlineData(1500, 20, 20)] // far back in the same lap
    [InlineData(300, 900, 900)] // far ahead
    [InlineData(2010, 1990, 1990)] // back across the start
    public void A_teleport_counts_neither_as_a_lap_nor_as_distance(float from, float to, float total)
    {
        // Starts 20 behind so that the car has already travelled something, which the teleport
        // must leave as it is.
        var car = PutCar(from - 20);
        Drive(car, from);
        var travelled = car.TravelDistance;
        car.Transform.Position = new Vector3(0, 0, to);
        // Marks the jump as a relocation. Without the mark, going from 1500 to 20 would look like
        // movement along the road; the frame that handles it also clears it.
        car.isRelocated = true;
        Frame();
        Assert.Equal(total, car.SplineTotalTravelDistance, 0.01f);
        Assert.Equal(travelled, car.TravelDistance, 0.01f);
        Assert.False(car.isRelocated);
    }

    [Fact]
    public void Distances_behind_the_start_belong_to_the_lap_before()
    {
        var car = CreateEntity.Empty().TrackSplineTravelDistance(-10, 100);
        // Lap -1 of length 100 plus 90 gives -10, so the lap is rounded down and the distance
        // within it stays positive.
        Assert.True(car is { SplineTravelLoopsCount: -1, SplineTravelDistanceInLoop: 90 });
    }

    [Fact]
    public void Speed_follows_its_target_and_lands_on_it()
    {
        // Sets the frame time to 0.1 seconds, which the calls of Frame below go on using because
        // they don't advance the host.
        _race.Host.Frame(0.1f);
        var car = CreateEntity.Empty().SetSpeed(20).SetTargetSpeed(25).SetSpeedAcceleration(11).StartReachTargetSpeedWithAcceleration();
        for (var i = 0; i < 4; i++)
            Frame();
        // Each frame adds 11 * 0.1 = 1.1, so four give 20 + 4.4 = 24.4. A fifth would reach 25.5
        // and is held at 25, which is 25 * 3.6 = 90 km/h.
        Assert.Equal(24.4f, car.Speed, 0.001f);
        Frame();
        Assert.Equal((25, 90), (car.Speed, car.SpeedKmh));
    }

    [Fact]
    public void A_turn_speeds_up_towards_its_target_until_it_is_stopped()
    {
        var item = CreateEntity.Empty().SetAngularSpeedAcceleration(100).SetTargetAngularSpeed(5).SetAngularSpeed(1);
        Turn();
        // A target and an acceleration alone change nothing until the approach is started.
        Assert.Equal(1, item.AngularSpeed);
        item.StartReachTargetAngularSpeedWithAcceleration();
        Turn();
        // 100 * 0.02 = 2 a frame, so one step from 1 has to end short of the target of 5.
        Assert.InRange(item.AngularSpeed, 1.5f, 4.5f);
        for (var i = 0; i < 5; i++)
            Turn();
        Assert.Equal(5, item.AngularSpeed);
        // Stopped before the new target is set, so the speed stays at 5 and doesn't fall towards
        // 0.
        item.StopReachTargetAngularSpeedWithAcceleration().SetTargetAngularSpeed(0);
        Turn();
        Assert.Equal(5, item.AngularSpeed);

        void Turn()
        {
            _race.Host.Frame(0.02f);
            Frame();
        }
    }
}
