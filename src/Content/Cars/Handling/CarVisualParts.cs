/*
 * Equips a car model with the parts that react to driving, and is called by Chassis.Mount once the
 * controller is on the car. Add runs through the helpers for lamps, exhaust, shadow and crash
 * effects, which attach components to the car or to new child objects. They take their meshes,
 * transforms and measures from CarModel, where calipers, lamps and the steering wheel may be
 * absent, and each absence is handled where it matters.
 */
using Slipline.Content.Damage;
using Slipline.Content.Effects;
using Slipline.Content.Sounds;
using Slipline.Engine.Sound;
using Slipline.Game.Driving;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Cars;

/// <summary>Adds what changes visibly as a car drives: tilt, lamps, exhaust, shadow, crash effects.</summary>
internal static class CarVisualParts
{
    public static void Add(SceneObject car, CarModel model)
    {
        car.Add(new CarBodyTilt { Parts = [model.Body.Transform] });
        // The unlit colour is the tail light's, so this lamp still glows when the brakes are off;
        // the reverse lamp goes fully black.
        AddLamp(car, model, CarSlot.BrakeLamp, LightType.BrakeLight, CarLook.TailLight, Color.Hex(0xFF3420) * 3.2f);
        AddLamp(car, model, CarSlot.ReverseLamp, LightType.ReverseLight, Color.Black, Color.Hex(0xFFF6E8) * 2);
        AddExhaust(car, model);
        AddShadow(car, model);
        foreach (var wheel in model.Wheels)
            wheel.Caliper?.Add(new CarCaliper());
        AddCrashEffects(car, model);
        // Cars without a steering wheel end here, so anything that every car needs must be added
        // above this line.
        if (model.SteeringWheel is not { } steering)
            return;
        // The offset is seat minus steering wheel in local positions, which only makes sense while
        // both have the same parent. A seat at height 0.5 and a wheel at 0.8 give -0.3.
        car.Add(
            new DriverPosition
            {
                SteeringWheel = steering.Transform,
                SpawnParent = model.Body.Transform,
                DriverOffset = model.Seat.Transform.LocalPosition - steering.Transform.LocalPosition,
            }
        );
    }

    private static void AddCrashEffects(SceneObject car, CarModel model)
    {
        // A caliper can be null, and OfType drops the nulls. Four wheels with calipers only at the
        // front give six parts, and the body makes seven in the list below.
        var wheelParts = model.Wheels.SelectMany(static wheel => new[] { wheel.Visuals, wheel.Caliper }).OfType<SceneObject>();
        car.Add(
            new CarCrashJolt(model.Body.Transform, [model.Body.Transform, .. wheelParts.Select(static part => part.Transform)], model.Size)
            {
                Dust = CrashDebris.LandingDust(car),
            }
        );
        CrashDebris.Add(car, model);
        EngineSmoke.Add(car, model.Size);
        EngineFire.Add(car, model.Size);
        car.Add(new CarWear(model));
        car.Add<CarScratches>();
        WindscreenCracks.Add(model);
    }

    private static void AddLamp(SceneObject car, CarModel model, CarSlot slot, LightType type, Color off, Color on)
    {
        var light = new SceneObject(type.ToString(), car);
        // A model without a lamp in this slot skips the sprite glow, but still gets the light
        // below, which colours the shell itself.
        if (model.Lamps.TryGetValue(slot, out var lamp))
        {
            lamp.Switch.SetActive(true);
            light.Add(new CarSpriteLight { SharedBrakeMaterial = lamp.Glow });
        }
        light.Add(
            new Torvik_Light
            {
                lightType = type,
                emission =
                [
                    new()
                    {
                        // The slot's number serves as the index of a material on the shell, so the
                        // order of CarSlot and that of the shell's materials must change together.
                        lightRenderer = model.Shell,
                        materialIndex = (int)slot,
                        emissionColorOnZeroIntensity = off,
                        emissionColorOnMaxIntensity = on,
                    },
                ],
            }
        );
    }

    private static void AddExhaust(SceneObject car, CarModel model)
    {
        var exhaust = new SceneObject("Exhaust", car);
        exhaust.Transform.LocalPosition = new Vector3(0, 0.3f, -model.Size.Z / 2);
        // Has no clip of its own: the controller below receives this source together with the pop
        // clips.
        var pops = exhaust.Add(
            new AudioSource
            {
                IsPositional = true,
                MinDistance = 4,
                MaxDistance = 60,
                Doppler = 0.5f,
            }
        );
        exhaust.Add<Torvik_AudioMixerAssigner>();
        exhaust.Add(
            new ExhaustController
            {
                AudioSource = pops,
                Tips = model.Exhausts,
                Config = new ExhaustConfig
                {
                    RevLimiterFlashChangeOnNeutral = 0.1f,
                    RevLimiterFlashChance = 0.02f,
                    MaxSpeedDifferenceDetection = 15,
                    DecelerationFlashChance = 0.05f,
                    GearShiftUpFlashChance = 0.07f,
                    ParticleFlashChance = 0.75f,
                    ParticleTemplate = CarEffects.Flames,
                    BaseVolume = 0.45f,
                    PopClips = [.. Enumerable.Range(1, 4).Select(static i => GameSounds.Load($"car/pop-{i}"))],
                },
            }
        );
    }

    private static void AddShadow(SceneObject car, CarModel model)
    {
        // The shadow component goes on the renderer's own object, not on the car, and gets the
        // body's transform because the body tilts apart from the car.
        var renderer = ContactShadow.Add(car, model.Size);
        renderer.SceneObject.Add(new CarShadow { ShadowRenderer = renderer, Body = model.Body.Transform });
    }
}
