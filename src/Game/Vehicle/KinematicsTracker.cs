/*
 * Derives a car's speeds, accelerations and drift angle from its rigid body, by comparing the
 * velocity in each UpdateKinematics call with the one stored by the call before. The smoothed
 * values are means over a ring of the last six steps. ResetKinematics empties all of this, so that
 * the velocity from before a teleport does not count as a sudden braking.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>A car's measured motion, for driving aids and cameras. Accelerations are in m/s².</summary>
public sealed class KinematicsTracker(RigidBody body)
{
    private const int Samples = 6;
    private const float StandstillSpeedSquared = 0.1f;

    private readonly float[] _smoothedAccelerationFSamples = new float[Samples];
    private readonly Vector3[] _smoothedAccelerationSamples = new Vector3[Samples];
    private int _sample;

    public Vector3 Velocity { get; private set; }

    /// <summary>In the car's space: x right, y up, z forward.</summary>
    public Vector3 LocalVelocity { get; private set; }

    public Vector3 Acceleration { get; private set; }
    public float ForwardAccelerationF { get; private set; }
    public Vector3 LateralAcceleration { get; private set; }
    public float Speed { get; private set; }
    public float SpeedKmh { get; private set; }

    /// <summary>Angle in degrees from the car's motion to its heading. Positive when it slides to its left.</summary>
    public float DriftAngle { get; private set; }

    /// <summary>Averages over the last steps.</summary>
    public float SmoothedAccelerationF { get; private set; }
    public Vector3 SmoothedAcceleration { get; private set; }

    /// <summary>
    /// Below about 0.32 m/s the direction means little, so the angle is 0. A local velocity of (-5,
    /// 0, 5), forward and to the left, gives 45.
    /// </summary>
    public static float CalculateDriftAngle(Vector3 localVelocity) =>
        localVelocity.LengthSquared() > StandstillSpeedSquared ? -MathF.Atan2(localVelocity.X, localVelocity.Z) * Angles.ToDegrees : 0;

    public void UpdateKinematics(float deltaTime)
    {
        // Prevents a division by zero; the values of the last step stay.
        if (deltaTime <= 0)
            return;
        var (previousSpeed, previousVelocity) = (Speed, Velocity);
        Velocity = body.Velocity;
        LocalVelocity = Vector3.Transform(Velocity, Quaternion.Conjugate(body.Rotation));
        DriftAngle = CalculateDriftAngle(LocalVelocity);
        Speed = Velocity.Length();
        SpeedKmh = Speed.FromMeterPerSecondToKMH();

        Acceleration = (Velocity - previousVelocity) / deltaTime;
        var forward = Vector3.Transform(Vector3.UnitZ, body.Rotation);
        ForwardAccelerationF = Vector3.Dot(Acceleration, forward);
        // The remainder includes vertical acceleration too.
        LateralAcceleration = Acceleration - forward * ForwardAccelerationF;

        // Uses the change of speed, so a steady bend gives 0, and braking in reverse is negative
        // here though ForwardAccelerationF is positive.
        _smoothedAccelerationFSamples[_sample] = (Speed - previousSpeed) / deltaTime;
        _smoothedAccelerationSamples[_sample] = Acceleration;
        _sample = (_sample + 1) % Samples;
        (SmoothedAccelerationF, SmoothedAcceleration) = (0, default);
        for (var i = 0; i < Samples; i++)
        {
            // Empty slots count as zero: a first step of 6 m/s² after a reset yields 1.
            SmoothedAccelerationF += _smoothedAccelerationFSamples[i] / Samples;
            SmoothedAcceleration += _smoothedAccelerationSamples[i] / Samples;
        }
    }

    /// <summary>Resets the history after a teleport.</summary>
    public void ResetKinematics()
    {
        Array.Clear(_smoothedAccelerationFSamples);
        Array.Clear(_smoothedAccelerationSamples);
        // The next update measures from zero: a body moving at 10 m/s would then show 500 m/s²
        // over 0.02 s.
        Velocity = LocalVelocity = Acceleration = LateralAcceleration = SmoothedAcceleration = default;
        ForwardAccelerationF = Speed = SpeedKmh = DriftAngle = SmoothedAccelerationF = 0;
        _sample = 0;
    }
}
