using Slipline.Engine.Cameras;
using Slipline.Game.Presentation;

namespace Slipline.Content.Cameras;

/// <summary>
/// The tuning of every effect on the race cameras. With speed the car slowly gets smaller, and keeps its place in the
/// picture. Nothing sways for long, which would cause motion sickness.
/// </summary>
public static class CameraFeel
{
    // N·s: a car of 1.3 t that hits a wall with 9 m/s.
    private const float FullImpact = 12_000;

    // km/h from which the picture widens. Half of each effect is reached below the first car's top speed, or that car would never feel
    // fast.
    private const float Calm = 66;

    // km/h from which the camera shakes.
    private const float ShakesFrom = 80;

    // km/h from which the picture behind the car widens more.
    private const float Brisk = 110;

    // km/h at which the first widening is complete.
    private const float Fast = 135;

    // km/h at which the second widening behind the car is complete.
    private const float VeryFast = 215;

    // km/h from which the picture behind the car widens for the third time.
    private const float Racing = 235;

    // km/h at which the second and last widening in the driver's seat is complete.
    private const float Fastest = 300;

    // km/h at which the shake and the last widening behind the car are complete.
    private const float TopSpeed = 350;

    /// <summary>Top speed in km/h of a car that feels as fast as it is. Slower cars feel a little faster than they are.</summary>
    private const float UsualTopSpeed = 260;

    /// <summary>The shake is soon felt, and grows once more from 200 km/h to the top speed.</summary>
    private static readonly Curve SoonFelt = Curve.Lines(new(0, 0), new(0.2f, 0.45f), new(0.45f, 0.7f), new(1, 1.9f));

    public static void AddBehindTheCar(SceneObject camera, OrbitBody orbit)
    {
        // The wider picture would shrink the car too much: the camera closes up by some of that, and sinks along the line over the roof.
        camera.Add(Widening(Calm, Fast, degrees: 8, closer: 0.6f, sink: 0.15f));
        camera.Add(Widening(Brisk, VeryFast, degrees: 22, closer: 1.45f, sink: 0.42f));
        camera.Add(Widening(Racing, TopSpeed, degrees: 28, closer: 1.2f, sink: 0.5f));
        camera.Add(
            new RigCarAccelerationEffects
            {
                AccelerationMultiplier = new ValueFromSpeed(0, 0.14f, 200, 0.3f),
                BrakeMultiplier = 0.08f,
                Smooth = 0.35f,
                BrakeSmooth = 0.22f,
                MaxAccelPitch = -0.5f,
                MaxBrakePitch = 2.4f,
                MaxAccelFOV = 3,
                MaxBrakeFOV = new ValueFromSpeed(30, 0, 150, -3),
                MaxAccelZOffset = -0.55f,
                MaxBrakeZOffset = 0.9f,
                AccelerationShake = new PushShake { Amplitude = new CameraShake(new Vector3(0.012f), new Vector3(0.12f)), Frequency = 14 },
                BrakeShake = new PushShake
                {
                    Amplitude = new CameraShake(new Vector3(0.014f), new Vector3(0.14f)),
                    Frequency = 16,
                    SpeedWindow = new(20, 400),
                    SpeedBlend = 40,
                },
            }
        );
        camera.Add(
            new RigCarSpeedShake
            {
                MinSpeed = ShakesFrom,
                MaxSpeed = TopSpeed,
                UsualTopSpeed = UsualTopSpeed,
                AmplitudeCurve = SoonFelt,
                BaseFrequency = 7,
                Amplitude = new CameraShake(new Vector3(0.022f, 0.026f, 0), new Vector3(0.16f, 0.12f, 0.2f)),
            }
        );
        camera.Add(new RigCarClosePassNudge { Offset = 0.22f, Roll = 1.5f });
        camera.Add(new RigCarDriftShake { Amplitude = new CameraShake(new Vector3(0.012f), new Vector3(0.1f)), ShakeFrequency = 12 });
        camera.Add(
            new RigCarDrift
            {
                SmoothTime = 0.35f,
                MaxTiltAngle = 2.2f,
                TiltMultiplier = 7,
            }
        );
        // Reversing a short way out of a wall needs no new view.
        camera.Add(new RigCarReverseLook { OrbitalFollow = orbit, ReverseSpeedKmhThreshold = 22 });
        camera.Add(Crash(1));
        camera.Add(new RigCarCrashLook());
        camera.Add(new RigCarStayOnRoad { Orbit = orbit });
        camera.Add(new RigCarResultFraming());
    }

    public static void AddInTheSeat(SceneObject camera)
    {
        camera.Add(Widening(Calm, Fast, degrees: 6));
        camera.Add(Widening(Fast, Fastest, degrees: 11));
        camera.Add(
            new RigCarSpeedShake
            {
                MinSpeed = ShakesFrom,
                MaxSpeed = TopSpeed,
                UsualTopSpeed = UsualTopSpeed,
                AmplitudeCurve = SoonFelt,
                BaseFrequency = 9,
                Amplitude = new CameraShake(new Vector3(0.003f, 0.005f, 0), new Vector3(0.1f, 0.05f, 0.12f)),
            }
        );
        camera.Add(
            new RigCarCockpitLook
            {
                MotionDamping = 0.2f,
                MaxAngle = 6,
                PitchMultiplierFromSpeed = 1.6f,
                BrakePitchMultiplierFromSpeed = 1.8f,
                RollMultiplierFromSpeed = new ValueFromSpeed(10, 0, 60, 2.5f),
                DriftRollMultiplierFromSpeed = 1,
                YawMultiplierFromSpeed = new ValueFromSpeed(10, 0, 60, 1.2f),
            }
        );
        camera.Add(new RigCarClosePassNudge { Offset = 0.02f, Roll = 1 });
        camera.Add(
            new RigCarDriftLook
            {
                DriftModeAngle = 20,
                RotationTime = 0.3f,
                MaxRotationSpeed = 60,
            }
        );
        // The same kick would push the driver's view through the windscreen.
        camera.Add(Crash(0.2f));
    }

    /// <param name="from">km/h.</param>
    /// <param name="closer">Metres towards the car, which keep its size in the wider picture.</param>
    /// <param name="sink">Metres.</param>
    private static RigCarSpeedEffects Widening(float from, float to, float degrees, float closer = 0, float sink = 0) =>
        new()
        {
            MinSpeed = from,
            MaxSpeed = to,
            UsualTopSpeed = UsualTopSpeed,
            MaxAdditionalFOV = degrees,
            MaxZOffset = closer,
            MaxSink = sink,
            EffectSpace = EffectSpace.Target,
        };

    private static RigCarCollisionEffect Crash(float scale)
    {
        const float fullStrength = 8;
        return new()
        {
            FullImpactStrength = fullStrength,
            ImpulseToStrength = fullStrength / FullImpact,
            EffectMultiplier = 3.3f * scale,
            // A soft spring lets the camera lunge a metre towards the hit. A stiff one would only vibrate.
            SpringFrequency = 2.6f,
            MaxPositionKick = new(5, 1.5f, 9),
            MaxRotationKick = new(48, 20, 60),
            ImpactDampingRatio = 0.3f,
            Shake = new CameraShake(new Vector3(0.16f, 0.12f, 0.08f), new Vector3(1.8f, 1.4f, 3.2f)),
            ShakeFrequency = 22,
            ShakeDecay = 5,
        };
    }
}
