/*
 * Gives a settled car a chosen velocity, lets it run for a fraction of a second and checks what a
 * driving aid did to it. Each test builds its car through Moving, which takes the settings to
 * change as a function.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Tests.Vehicle;

/// <summary>Driving aids that no shipped car uses, each compared with the same car without it.</summary>
public class DriverHelperTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_stability_program_brakes_one_side_of_a_sliding_car(bool isOn)
    {
        // 12 m/s sideways against 20 ahead is a slide of about 31 degrees.
        var bare = Moving(new(12, 0, 20), racing => racing with { ESP = isOn });
        bare.Drive(4, gas: 0.5f);
        var (left, right) = (bare.Car.RearLeftWheelCollider.WheelCollider, bare.Car.RearRightWheelCollider.WheelCollider);
        Assert.Equal((isOn, isOn), (bare.Car.ESPAct, MathF.Abs(left.BrakeTorque - right.BrakeTorque) > 100));
    }

    [Fact]
    public void The_pro_steer_helper_takes_sideways_speed_away()
    {
        Assert.True(SidewaysSpeed(isOn: true) < SidewaysSpeed(isOn: false) / 2);

        static float SidewaysSpeed(bool isOn)
        {
            var bare = Moving(
                new(8, 0, 20),
                racing =>
                    racing with
                    {
                        steeringHelper = isOn,
                        steerHelperVersion = SteerHelperVersion.Pro,
                        steerHelperLinearVelStrength = 0.5f,
                    }
            );
            bare.Drive(8);
            // Measured in the car's own axes, because the car may turn while it slides.
            return MathF.Abs(bare.Car.InverseTransformBodyDirection(bare.Car.Body.Velocity).X);
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(6, false)]
    public void The_front_hit_helper_brakes_only_for_what_is_straight_ahead(float aside, bool brakes)
    {
        // Both curves are flat, so braking doesn't vary with speed or distance, only with whether
        // the wall is noticed.
        var settings = new AntiFrontHitHelperSettings
        {
            CheckDistance = 30,
            ObstaclesLayerMask = Layers.Mask(Layers.Wall),
            BrakeForceFromSpeed = Curve.Lines(new(0, 30), new(300, 30)),
            BrakeForceFactor01FromHitDistance = Curve.Lines(new(0, 1), new(1, 1)),
        };
        var bare = Moving(new(0, 0, 20), racing => racing with { useAntiFrontHitHelper = true, antiFrontHitHelperSettings = settings });
        bare.Car.SceneObject.Add(new Sizable());
        var wall = new SceneObject("wall") { Layer = Layers.Wall };
        // The wall is 4 m wide: at 0 it spans -2 to 2 and blocks the car, at 6 it spans 4 to 8 and
        // the car, 1.8 m wide, passes it. Its face at 24.5 m is within the check distance of 30.
        wall.Add(new BoxCollider { Size = new(4, 4, 1), Center = new(aside, 2, 25) });
        bare.Host.Scenes.Active.Add(wall);
        bare.Drive(20);
        // In 0.4 s the car covers 8 m at most, so it can't have been slowed by hitting the wall.
        Assert.Equal(brakes, bare.Car.Body.Velocity.Z < 12);
    }

    private static BareCar Moving(Vector3 velocity, Func<BehaviorType, BehaviorType> tune)
    {
        var bare = new BareCar(tune);
        // The car comes to rest on its springs first. The velocity is set afterwards, so none of
        // it is lost while settling.
        bare.Drive(120);
        bare.Car.Body.Velocity = velocity;
        return bare;
    }

    private sealed class Sizable : Component, ISizable3D
    {
        public Vector3 Size => new(1.8f, 1.2f, 4.2f);
    }
}
