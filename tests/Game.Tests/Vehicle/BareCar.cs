/*
 * Builds a drivable car from colliders, wheels, gears and a config, and steps it together with the
 * game host. The constructor makes the floor and the car, passes in the dependencies and then sets
 * up the drift module with drift mode off. Tests call Drive to hold one set of inputs for a number
 * of frames and then read the state from Car or Host. A tuning function can change the handling
 * values before the car gets them.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.Tests.Vehicle;

/// <summary>A car without a visible model on a flat floor, updated frame by frame.</summary>
internal sealed class BareCar
{
    public BareCar(Func<BehaviorType, BehaviorType>? tune = null)
    {
        Host = TestGame.Create();
        var floor = new SceneObject("floor") { Layer = Layers.Ground };
        // The box is 10 high and centred at -5, so its top, the ground, is at y = 0.
        floor.Add(new BoxCollider { Size = new Vector3(2000, 10, 2000), Center = new Vector3(0, -5, 0) });
        Host.Scenes.Active.Add(floor);

        var item = new SceneObject("car") { Layer = Layers.Player };
        item.Add(new BoxCollider { Size = new Vector3(1.8f, 0.8f, 4.2f), Center = new Vector3(0, 0.75f, 0) });
        item.Add(new RigidBody { Mass = 1200 });
        // The drift module is a real one and takes its time from the host's clock, so it moves on
        // with the frames that Drive runs.
        var drift = new CarControllerDriftModuleV2(new TimeService(Host.Clock, Host.Tweens));
        Car = item.Add(
            new Torvik_CarControllerV3
            {
                Config = Config(tune),
                COM = new SceneObject("centre of mass", item) { Transform = { LocalPosition = new Vector3(0, 0.45f, 0) } }.Transform,
                FrontLeftWheelCollider = Wheel(item, -0.8f, 1.3f),
                FrontRightWheelCollider = Wheel(item, 0.8f, 1.3f),
                RearLeftWheelCollider = Wheel(item, -0.8f, -1.3f),
                RearRightWheelCollider = Wheel(item, 0.8f, -1.3f),
                gears = [new Gear(3.5f), new Gear(2.1f), new Gear(1.4f)],
                engineTorqueCurve = Curve.Lines(new(800, 500), new(7000, 600)),
            }
        );
        // The car gets its services before it enters the scene. The update service is an empty
        // one, which is why Drive calls the car's update methods itself.
        Car.SetDependencies(
            NullService.Of<IUpdateService>(),
            NullService.Of<IRaceMapSelector>(),
            NullService.Of<IRoadLinesInfoProvider>(),
            drift
        );
        Host.Scenes.Active.Add(item);
        Car.InitializeDriftModule(isDriftModeTurnedOn: false);
    }

    public GameHost Host { get; }
    public Torvik_CarControllerV3 Car { get; }

    /// <summary>
    /// Holds the same inputs for the given number of frames; inputs left out are 0, and with 0
    /// frames nothing happens.
    /// </summary>
    public void Drive(int frames, float steer = 0, float gas = 0, float brake = 0, float handbrake = 0)
    {
        for (var i = 0; i < frames; i++)
        {
            // The inputs are set again in every frame, ahead of the fixed update that works with
            // them. The host frame follows, and OnUpdate comes last, so it sees the state after
            // that frame.
            Car.OverrideInputs(steer, gas, brake, handbrake);
            Car.OnFixedUpdate(null);
            Host.Frame(TestGame.FrameSeconds);
            Car.OnUpdate();
        }
    }

    private static Torvik_WheelCollider Wheel(SceneObject car, float x, float z)
    {
        var wheel = new SceneObject("wheel", car) { Transform = { LocalPosition = new Vector3(x, 0.49f, z) } };
        wheel.Add(new WheelCollider { Radius = 0.35f, Spring = 47000 });
        return wheel.Add(
            new Torvik_WheelCollider
            {
                alignWheelModel = false,
                canSteer = z > 0,
                canBrake = true,
                canHandbrake = z < 0,
            }
        );
    }

    private static CarControllerConfig Config(Func<BehaviorType, BehaviorType>? tune)
    {
        // All four wheels' settings share these values in both directions, so a difference between
        // front and rear has to come from the tuning function.
        var tyre = new WheelParams(0.12f, 1.4f, 0.5f, 1.2f);
        var racing = new BehaviorType
        {
            frontWheelForward = tyre,
            frontWheelSideways = tyre,
            rearWheelForward = tyre,
            rearWheelSideways = tyre,
            steeringHelper = false,
            tractionHelper = false,
        };
        // Without a tuning function the values stay as they are. The drift behaviours below are
        // copies of the tuned result with ABS and antiRollForce set on top, so tuning those two
        // affects only the racing behaviours.
        racing = tune?.Invoke(racing) ?? racing;
        return new CarControllerConfig
        {
            HighwayRacing = new(racing),
            FreeSpaceRacing = new(racing),
            HighwayDrift = new(racing with { ABS = true, antiRollForce = 2000 }),
            FreeSpaceDrift = new(racing with { ABS = true, antiRollForce = 2000 }),
            DriftModuleConfig = new()
            {
                SteerDelayToLoseControlWhenTcsDisabled = 0.2f,
                SteerDurationToLoseControlWhenTcsDisabled = 0.3f,
                TractionStabilizationMinSlip = 0.3f,
            },
        };
    }
}
