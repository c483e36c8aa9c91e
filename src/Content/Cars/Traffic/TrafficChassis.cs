/*
 * Turns a traffic car that has been built as meshes into one that can drive, crash, sound and
 * signal. TrafficList.TemplateOf calls Mount on a fresh copy, after its CarModel is in place;
 * TrafficList.Look leaves the step out for pictures. Mount derives mass, torque, steering and
 * springs from the model's measurements and the TrafficCar's figures. It builds in order of need:
 * the rigid body goes into the controller, the controller into the crash, skid and brake light
 * components, and the crash component into the sway.
 */
using Slipline.Content.Damage;
using Slipline.Content.Effects;
using Slipline.Content.Sounds;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;
using Slipline.Game.Ai;
using Slipline.Game.Ecs;
using Slipline.Game.Garage;
using Slipline.Game.Race;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Content.Cars;

/// <summary>Adds physics, sounds and lights to a traffic vehicle.</summary>
internal static class TrafficChassis
{
    private const float Gravity = 9.81f;
    private const float GearRatio = 8;
    /// <summary>
    /// Hz, not a stiffness: it is handed on as the suspension's natural frequency, which makes the
    /// sag at rest independent of the car's mass.
    /// </summary>
    private const float SpringRate = 2;
    private const float SpringTravel = 0.16f;

    /// <summary>Metres. Buses turn in as willingly as vans, or they would need more than their lane in bends.</summary>
    private const float MaxLengthInTurns = 5;

    /// <summary>Degrees of lock for each metre between the axles, for the same reason.</summary>
    private const float SteerPerMetre = 15;
    private const float SignalSize = 1.5f;
    private const float FlashSize = 3.4f;

    /// <summary>Seconds. Quick, since the player sees a car for a few seconds only.</summary>
    private const float BlinkInterval = 0.3f;

    /// <summary>m/s².</summary>
    private const float Brakes = 10;

    /// <summary>Hz at which a heavy body rolls on its springs after a crash.</summary>
    private const float HeavySway = 0.95f;

    /// <summary>Hz at which a light body does.</summary>
    private const float LightSway = 1.5f;

    /// <summary>
    /// The car must already carry a CarModel with wheels and head lamps: average, maximum and
    /// minimum throw on an empty wheel list, and AddFlash looks the head lamps up without a
    /// fallback.
    /// </summary>
    public static void Mount(SceneObject car, TrafficCar kind)
    {
        var (model, mass, acceleration) = (car.Require<CarModel>(), kind.Mass, kind.Acceleration);
        // An object with several colliders is listed once, so it gets a single HpHitMarker. The
        // array is complete before the loop starts adding components to the objects being
        // searched.
        foreach (
            var item in car.GetAllInChildren<Collider>(includeInactive: true)
                .Select(static collider => collider.SceneObject)
                .Distinct()
                .ToArray()
        )
        {
            item.Layer = Layers.Traffic;
            item.Add<HpHitMarker>();
        }
        // Only the length used for the inertia is capped, while the mass stays whole. For a
        // vehicle 10 m long, the length's share of the turning inertia drops to a quarter.
        var body = car.Add(
            new RigidBody { Mass = mass, Inertia = InertiaOf(model.Size with { Z = MathF.Min(model.Size.Z, MaxLengthInTurns) }, mass) }
        );
        var radius = model.Wheels.Average(static wheel => wheel.Radius);
        var wheelbase =
            model.Wheels.Max(static wheel => wheel.Hub.Transform.LocalPosition.Z)
            - model.Wheels.Min(static wheel => wheel.Hub.Transform.LocalPosition.Z);
        // Torque is force times radius, with the motor's divided by the gear ratio that multiplies
        // it again. At 1900 kg, 3 m/s² and a radius of 0.35 m, the motor gets 1900 * 3 * 0.35 / 8
        // = 249 Nm. Brake torque is split among the wheels instead. Lock follows the wheelbase:
        // 3.27 m gives 49 degrees, and anything beyond 5 m stays at 75.
        var controller = car.Add(
            new SimpleCarController
            {
                Rigidbody = body,
                Wheels = [.. model.Wheels.Select(wheel => AddWheel(car, wheel))],
                FinalGearRatio = GearRatio,
                Config = new()
                {
                    MaxForwardSpeedKmh = 260,
                    MaxMotorTorque = mass * acceleration * radius / GearRatio,
                    MaxBrakeTorque = mass * Brakes * radius / model.Wheels.Count,
                    SuspensionNaturalFrequency = SpringRate,
                    SuspensionDampingRatio = 0.5f,
                    PeakFrictionSlipAngle = 2,
                    IsHeavy = kind.IsHeavy,
                    MaxSteerAngle = Math.Clamp(wheelbase * SteerPerMetre, 40, 75),
                },
            }
        );
        var impact = car.Add(new TrafficCarImpact(controller));
        car.Add(new TrafficCarSway(impact, model.Body.Transform, kind.IsHeavy ? HeavySway : LightSway));
        car.Add(new TrafficCarSkid(controller));
        car.Add(new TrafficWear(model));
        car.Add<CarScratches>();
        car.Add<CarVisibility>();
        CarSounds.AddTraffic(car, kind.Sound);
        car.Add(
            new CarLightsController
            {
                HeadLights = [AddFlash(model)],
                Horn = AddHorn(car, kind.IsHeavy),
                LeftTurnLights = SwitchOf(CarSlot.TurnLeft),
                RightTurnLights = SwitchOf(CarSlot.TurnRight),
                BlinkInterval = BlinkInterval,
            }
        );
        // A model without brake lamps has no switch to hand over, so the component is left out.
        if (SwitchOf(CarSlot.BrakeLamp) is { } brakeLamps)
            car.Add(new BrakeLights { Car = controller, Lights = brakeLamps });
        // Turn signals start growing nearer than brake lamps do. At 60 m a turn signal has the
        // scale 1.5 * 60 / 20 = 4.5, a brake lamp 1.5 * 60 / 45 = 2.
        foreach (
            var (lamp, growsFrom) in (ReadOnlySpan<(CarSlot, float)>)
                [(CarSlot.TurnLeft, 20), (CarSlot.TurnRight, 20), (CarSlot.BrakeLamp, 45)]
        )
        foreach (var place in model.Lamps.GetValueOrDefault(lamp)?.Places ?? [])
            place.Add(new SignalGlow(SignalSize, growsFrom));

        car.Add<TransformRegistrar>();
        car.Add<RigidbodyRegistrar>();
        car.Add<SimpleCarControllerRegistrar>();
        car.Add<CarTurnLightsRegistrar>();
        car.Add<HitableBackgroundCarRegistrar>();
        car.Add(new Size3DRegistrar(model.Size));

        SceneObject? SwitchOf(CarSlot lamp) => model.Lamps.GetValueOrDefault(lamp)?.Switch;
    }

    private static Vector3 InertiaOf(Vector3 size, float mass)
    {
        // The moments of a solid box: about an axis, only the two sides across it count.
        var square = size * size * (mass / 12);
        return new(square.Y + square.Z, square.X + square.Z, square.X + square.Y);
    }

    /// <summary>Sets the spring so that, at rest, the wheel is where the model shows it.</summary>
    private static SimpleCarWheel AddWheel(SceneObject car, CarWheel wheel)
    {
        // A spring of frequency f sinks by g / (2πf)² under its load: 9.81 / 12.57² = 0.062 m
        // here. The mount therefore sits 0.16 - 0.062 = 0.098 m above the hub, and a wheel at rest
        // hangs exactly that far below it. Changing the rate or the travel moves the mount along.
        var sag = Gravity / MathF.Pow(MathF.Tau * SpringRate, 2);
        var spring = new SceneObject("Spring " + wheel.Hub.Name, car)
        {
            Transform = { LocalPosition = wheel.Hub.Transform.LocalPosition + new Vector3(0, SpringTravel - sag, 0) },
        };
        return spring.Add(
            new SimpleCarWheel
            {
                SuspensionStroke = SpringTravel,
                Radius = wheel.Radius,
                Model = wheel.Visuals.Transform,
            }
        );
    }

    /// <summary>Varies the pitch from car to car.</summary>
    private static AudioSource AddHorn(SceneObject car, bool isHeavy)
    {
        var horn = new SceneObject("Horn", car);
        var source = horn.Add(
            new AudioSource
            {
                Clip = GameSounds.Load(isHeavy ? "traffic/horn-truck" : "traffic/horn-car"),
                Pitch = RandomSource.Looks.Range(0.88f, 1.15f),
                Volume = 0.5f,
                IsPositional = true,
                MinDistance = 22,
                MaxDistance = 260,
                Doppler = 1,
            }
        );
        horn.Add<Torvik_AudioMixerAssigner>();
        return source;
    }

    /// <summary>Full beam, which shows by day too.</summary>
    public static SceneObject AddFlash(CarModel model)
    {
        var flash = new SceneObject("Flash", model.Body);
        foreach (var lamp in model.Lamps[CarSlot.HeadLamp].Places)
        {
            // The lamp's local position is reused under a new parent, so the light meets the lamp
            // only while both parents share one frame.
            var place = new SceneObject("Light", flash) { Transform = { LocalPosition = lamp.Transform.LocalPosition } };
            place.Add(new SignalGlow(FlashSize, growsFrom: 35));
            place.Add(
                new MeshRenderer
                {
                    Mesh = LampGlow.Quad,
                    Materials = [HeadlampFlare.Material],
                    CastsShadow = false,
                    VisibleTo = 400,
                }
            );
        }
        return flash;
    }
}
