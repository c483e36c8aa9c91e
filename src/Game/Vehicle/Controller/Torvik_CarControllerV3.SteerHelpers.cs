/*
 * Steers the body itself, beyond what the tyres achieve. OnFixedUpdate calls SteerHelper, unless
 * the car is thrown, and then TractionHelper; both rely on the grounding and the pose found
 * earlier in the step. steerHelperVersion picks one of two models, of which the Pro one shares
 * Turn with ApplyAngularSteerHelper. Velocities are partly written directly, so later aids in the
 * same step already see the changed values.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

// Aids that turn the car towards the steering direction.
public sealed partial class Torvik_CarControllerV3
{
    private const float VelocityTurnRate = 20;
    /// <summary>
    /// Degrees. A larger change of heading within one call is taken for a jump, such as a teleport,
    /// and does not turn the velocity.
    /// </summary>
    private const float PerStepJump = 10;

    private float _velocityDirection;
    private float _steeringDirection;
    private float oldRotation;
    private float velocityAngle;
    private float angularVelo;

    private void SteerHelper(float step)
    {
        if (!isAnyWheelGrounded)
            return;
        switch (steerHelperVersion)
        {
            case SteerHelperVersion.Default:
                DefaultSteerHelper(step);
                break;
            case SteerHelperVersion.Pro:
                ProSteerHelper();
                break;
            default:
                throw new NotImplementedException($"Steer helper {steerHelperVersion}");
        }
    }

    /// <summary>Turns the car's heading, and then its velocity, towards the steering direction.</summary>
    private void DefaultSteerHelper(float step)
    {
        // oldRotation is not updated on this path, so the first call after a landing sees the
        // whole turn made in the air. PerStepJump rejects it if it is 10 degrees or more.
        if (!isAllWheelGrounded)
            return;
        var forwardSpeed = LocalVelocity.Z;
        // Yaw rate in degrees per second, reversed when rolling backwards and faded out below 1
        // m/s. At 1 rad/s the smoothed direction heads for about 19 degrees, covering 40 % of the
        // gap in a step of 0.02 s.
        velocityAngle = Body.AngularVelocity.Y * Math.Clamp(forwardSpeed, -1, 1) * Angles.ToDegrees;
        _velocityDirection = float.Lerp(
            _velocityDirection,
            Math.Clamp(velocityAngle / 3, -45, 45),
            Math.Clamp(step * VelocityTurnRate, 0, 1)
        );
        _steeringDirection = FrontLeftWheelCollider.WheelCollider.SteerAngle;
        // A gap of 10 degrees at 10 m/s or more adds 0.1 times the strength as yaw speed. In
        // reverse the sign flips.
        var gap = _steeringDirection - _velocityDirection;
        Body.AddRelativeTorque(
            new Vector3(0, gap * Math.Clamp(forwardSpeed, -10, 10) / 1000 * steerHelperAngularVelStrength, 0),
            ForceMode.VelocityChange
        );

        // The velocity follows the nose by half the turn times the strength: 2 degrees at strength
        // 1 turn it by 1 degree.
        var turned = Angles.Delta(oldRotation, _bodyEulerAngles.Y);
        if (MathF.Abs(turned) < PerStepJump)
            Body.Velocity = Vector3.Transform(Body.Velocity, Angles.About(Vector3.UnitY, turned * steerHelperLinearVelStrength * 0.5f));
        oldRotation = _bodyEulerAngles.Y;
    }

    /// <summary>Removes sideways speed and rotation, and adds the rotation that the driver steers.</summary>
    private void ProSteerHelper()
    {
        if (Body.IsKinematic)
            return;
        // The factor enters linear and then the blend below, so the sideways speed loses 0.25 *
        // strength * grounded²: at strength 1 that is 25 % with full grounding but only 6.25 % at
        // 0.5.
        var grounded = _groundedFactor;
        var linear = steerHelperLinearVelStrength * 0.25f * grounded;
        var angular = steerHelperAngularVelStrength * 0.25f * grounded;

        var local = LocalVelocity;
        local.X *= 1 - linear;
        Body.Velocity = Vector3.Lerp(Body.Velocity, TransformBodyDirection(local), grounded);
        // The steering share starts at 10 km/h and is full at 60 km/h. local.X is already reduced
        // here.
        var push = -local.X * 0.25f + steerInput * Math.Clamp((speed - 10) / 50, 0, 1);
        Body.AddForce(_bodyRight * (linear * grounded * push), ForceMode.VelocityChange);
        Turn(angular, steerInput, local.Z < 0 ? -1 : 1);
    }

    private void ApplyAngularSteerHelper(float strength, float factor) => Turn(strength * 0.25f * _groundedFactor, factor, 1);

    /// <summary>
    /// First damps the present yaw, then adds the wanted one, less a part of what remains. At
    /// strength 0.25, full grounding, yaw 1, wanted 1 and 80 km/h, the yaw falls to 0.975 and the
    /// added torque is about 0.157.
    /// </summary>
    private void Turn(float strength, float wanted, int side)
    {
        var grounded = _groundedFactor;
        var spin = Body.AngularVelocity;
        var damped = (1 - 0.1f * strength) * spin.Y;
        Body.AngularVelocity = spin with { Y = float.Lerp(spin.Y, damped, grounded) };
        var torque = side * grounded * strength * (wanted * Math.Clamp(speed / 80, 0, 1) * 0.75f - damped * 0.125f);
        Body.AddRelativeTorque(new Vector3(0, torque, 0), ForceMode.VelocityChange);
    }

    /// <summary>Reduces the grip of front wheels that steer into the car's rotation, so that it does not turn in too far.</summary>
    private void TractionHelper()
    {
        if (!isAnyWheelGrounded)
            return;
        // Only movement in the car's own plane counts. A car at rest gets a zero direction, hence
        // angle 0 and full grip, instead of a division by zero.
        var way = Body.Velocity - _bodyUp * Vector3.Dot(Body.Velocity, _bodyUp);
        var length = way.Length();
        way = length > 1e-5f ? way / length : default;
        var angle = MathF.Asin(Math.Clamp(Vector3.Dot(Vector3.Cross(_bodyForward, way), _bodyUp), -1, 1));
        angularVelo = Body.AngularVelocity.Y;
        Help(FrontLeftWheelCollider);
        Help(FrontRightWheelCollider);

        // Grip falls if the wheel's angle has the same sign as the angle from the nose to the
        // direction of travel. Strength 0.1 at a yaw of 2 rad/s leaves 0.8; otherwise the value
        // returns to 1.
        void Help(Torvik_WheelCollider wheel) =>
            wheel.tractionHelpedSidewaysStiffness =
                wheel.WheelCollider.SteerAngle * angle > 0 ? 1 - Math.Clamp(tractionHelperStrength * MathF.Abs(angularVelo), 0, 1) : 1;
    }
}
