/*
 * Turns a bare car model into one that drives. Mount reads the model, the setup by name and the
 * bought upgrades, then adds the rigid body, the four sprung wheels and the controller that ties
 * them together, and at last the visuals, entity parts and sound. AddWheel derives each spring
 * from the car's mass and the setup's frequency, and AxleRatio fits the gears to the top speed.
 * Opponents take the same path, but with their own handling preset, a quieter engine and no
 * NearZone.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Adds suspension, engine and controls to a car model.</summary>
public static class Chassis
{
    private const float HandbrakeShare = 1.5f;
    /// <summary>
    /// Against 1 at the front, this leaves the front wheels 2 of 3.2 parts of the braking, or
    /// 62.5%.
    /// </summary>
    private const float RearBrakeShare = 0.6f;
    /// <summary>
    /// Moves drive from front to rear under all-wheel drive: 0.65 for each front wheel and 1.35 for
    /// each rear one. The average stays 1.
    /// </summary>
    private const float RearBias = 0.35f;
    private const float Gravity = 9.81f;

    /// <summary>Low enough for the body to lean in a bend and to dive on the brakes.</summary>
    private const float PushHeight = 0.1f;

    /// <summary>The car must not be in a scene yet. Its colliders begin on the player's layer.</summary>
    public static Torvik_CarControllerV3 Mount(SceneObject car, PlayerCar card, bool isOpponent = false)
    {
        // Comes before any change to the car, so a missing model or setup fails while the car is
        // still untouched.
        var (model, setup, mass) = (car.Require<CarModel>(), CarSetups.Of(card), card.Weight.Bought);
        car.Add(
            new RigidBody
            {
                Mass = mass,
                LinearDamping = 0.01f,
                IsContinuous = true,
            }
        );
        // Reaches only the colliders that exist by now, hidden ones included; later additions keep
        // their own layer.
        foreach (var collider in car.GetAllInChildren<Collider>(includeInactive: true))
            collider.SceneObject.Layer = Layers.Player;
        // The model must list its wheels as front left, front right, rear left, rear right, since
        // the controller picks them by index. ToArray makes AddWheel run just once for each.
        var wheels = model.Wheels.Select(wheel => AddWheel(car, wheel, setup, mass)).ToArray();
        // The axle ratio uses the fully upgraded top speed, but maxspeed the bought one, so
        // upgrades do not change the gearing. Shifting down at 0.6 of the upshift revs stays below
        // the widest gear step, 0.62: a car that shifts up at 6300 lands near 3906, above the 3780
        // that would send it back.
        var controller = car.Add(
            new Torvik_CarControllerV3
            {
                Config = isOpponent ? HandlingPresets.ForOpponent(setup, mass) : HandlingPresets.For(setup, mass),
                FrontLeftWheelCollider = wheels[0],
                FrontRightWheelCollider = wheels[1],
                RearLeftWheelCollider = wheels[2],
                RearRightWheelCollider = wheels[3],
                FrontLeftWheelTransform = model.Wheels[0].Visuals.Transform,
                FrontRightWheelTransform = model.Wheels[1].Visuals.Transform,
                RearLeftWheelTransform = model.Wheels[2].Visuals.Transform,
                RearRightWheelTransform = model.Wheels[3].Visuals.Transform,
                SteeringWheel = model.SteeringWheel?.Transform,
                steeringWheelAngleMultiplier = 5,
                COM = model.CentreOfMass.Transform,
                wheelTypeChoise = setup.Drive,
                maxEngineTorqueAtRPM = setup.BestRpm,
                minEngineRPM = setup.IdleRpm,
                maxEngineRPM = setup.MaxRpm,
                engineInertia = 0.075f,
                gears = [.. setup.Gears.Select(static ratio => new Gear(ratio))],
                finalRatio = AxleRatio(setup, card.MaxSpeed.Full, model.Wheels[0].Radius),
                gearShiftingDelay = setup.ShiftDelay,
                gearShiftUpRPM = setup.ShiftRpm,
                gearShiftDownRPM = setup.ShiftRpm * 0.6f,
                maxspeed = card.MaxSpeed.Bought,
                maxReverseSpeed = 30,
                ReverseThrottleFromSpeedCurve = Curve.Lines(new(10, 1), new(18, 0.4f), new(30, 0.25f)),
                brakeTorque = card.Brake.Bought,
                ABSThreshold = 0.12f,
            }
        );
        controller.SetMaxEngineTorque(card.Torque.Bought);
        CarVisualParts.Add(car, model);
        EntityParts.Add(car, model.Size);
        if (!isOpponent)
            NearZone.Add(car, model.Size);
        CarSounds.AddEngine(car, setup.Engine, model.Size.Z, isOpponent);
        return controller;
    }

    /// <summary>Revs for each turn of the wheels in a gear of ratio 1: the last gear has room for every upgrade.</summary>
    private static float AxleRatio(CarSetup setup, float topSpeed, float radius)
    {
        const float reserve = 1.03f;
        // From km/h to m/s, to radians per second, to turns per minute: 216 km/h on a radius of
        // 0.3 is 200 rad/s, or about 1910 rpm.
        var wheelRpm = topSpeed / 3.6f / radius * 60 / MathF.Tau;
        // The reserve keeps the engine at about 97% of the limiter at top speed. With 7200 revs
        // and a last gear of 0.98, those 1910 rpm give about 3.73.
        return setup.MaxRpm / (wheelRpm * reserve * setup.Gears[^1]);
    }

    private static Torvik_WheelCollider AddWheel(SceneObject car, CarWheel wheel, CarSetup setup, float mass)
    {
        var load = mass / 4;
        var swing = setup.SpringRate * MathF.Tau;
        // Stiffness is mass times angular frequency squared, so heavy and light cars bounce at the
        // same rate. With 300 on a wheel and 2 Hz it is about 47,400.
        var spring = load * swing * swing;
        // Raises the mount by the travel left after the car's weight has pressed the spring, so
        // that the wheel rests at its modelled height. At 2 Hz the spring gives 0.062, which
        // leaves 0.138 of 0.2. A rate below about 1.1 Hz would use up the whole travel.
        var restsAt = setup.Travel - load * Gravity / spring;
        var item = new SceneObject("Spring " + wheel.Hub.Name, car)
        {
            Transform = { LocalPosition = wheel.Hub.Transform.LocalPosition + new Vector3(0, restsAt, 0) },
        };
        item.Add(
            new WheelCollider
            {
                Radius = wheel.Radius,
                SuspensionDistance = setup.Travel,
                Spring = spring,
                Damper = 2 * setup.Damping * load * swing,
                PushHeight = PushHeight,
            }
        );
        return item.Add(
            new Torvik_WheelCollider
            {
                canSteer = wheel.IsFront,
                canBrake = true,
                canHandbrake = !wheel.IsFront,
                brakingMultiplier = wheel.IsFront ? 1 : RearBrakeShare,
                handbrakeMultiplier = HandbrakeShare,
                wheelWidth = wheel.Width,
                // All-wheel drive leans on the rear, or the car could not be slid.
                powerMultiplier =
                    setup.Drive != WheelType.AWD ? 1
                    : wheel.IsFront ? 1 - RearBias
                    : 1 + RearBias,
            }
        );
    }
}
