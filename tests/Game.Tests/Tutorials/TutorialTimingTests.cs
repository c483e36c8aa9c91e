/*
 * Checks when TutorialTiming allows the race to be stopped: not with a car close ahead in the
 * player's path, and not right after a crash. Entities are placed directly in the shared contexts,
 * and the two services are stubs with constant answers. The time service answers 1 to each call,
 * so one OnUpdate stands for one second.
 */
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Tutorials;

public class TutorialTimingTests
{
    /// <summary>The player drives at 30 m/s. A negative speed is oncoming traffic.</summary>
    [Theory]
    [InlineData(25, 0, 30, false)]
    [InlineData(40, 0, 30, true)]
    [InlineData(70, 0, 15, false)]
    [InlineData(90, 0, 15, true)]
    [InlineData(150, 0, -15, false)]
    [InlineData(8, 3.6f, 15, true)]
    [InlineData(-8, 0, 15, true)]
    public void The_race_is_not_stopped_with_a_car_just_ahead(float ahead, float aside, float speed, bool canStop)
    {
        TestGame.Create();
        var contexts = Contexts.sharedInstance;
        var timing = new TutorialTiming(
            contexts.game,
            contexts.gameLifecycle,
            Stub.Of<IFullScreenUIService>(static (_, _) => true),
            Stub.Of<ITimeService>(static (_, _) => 1f)
        );
        // The player is at 500 along the spline and 2 across, so the other car is judged by its
        // distance from the player and not by its absolute place.
        Car(0, 0, 30).isPlayer = true;
        Car(ahead, aside, speed).isBackgroundCar = true;

        Assert.Equal(canStop, timing.CanStopRace());

        GameEntity Car(float along, float across, float metresPerSecond)
        {
            var car = contexts.game.CreateEntity().AddSplineTotalTravelDistance(500 + along).AddSplineOffsetX(2 + across);
            // Speed is stored without a sign; the direction is kept in this flag.
            car.isMovingBackwardAlongSpline = metresPerSecond < 0;
            return car.AddSpeed(MathF.Abs(metresPerSecond));
        }
    }

    [Fact]
    public void The_player_sees_a_crash_before_a_tutorial_covers_it()
    {
        TestGame.Create();
        var contexts = Contexts.sharedInstance;
        var timing = new TutorialTiming(
            contexts.game,
            contexts.gameLifecycle,
            Stub.Of<IFullScreenUIService>(static (_, _) => true),
            Stub.Of<ITimeService>(static (_, _) => 1f)
        );
        var player = contexts.game.CreateEntity().AddSplineTotalTravelDistance(500).AddSplineOffsetX(2).AddSpeed(0).AddHp(100);
        player.isPlayer = true;
        // The answer is true at 100 hp, so the refusal that follows can only come from the drop to
        // 70.
        timing.OnUpdate();
        Assert.True(timing.CanStopRace());

        player.ReplaceHp(70);
        timing.OnUpdate();
        Assert.False(timing.CanStopRace());

        for (var second = 0; second < TutorialTiming.SecondsToSeeCrash; second++)
            timing.OnUpdate();
        Assert.True(timing.CanStopRace());
    }
}
