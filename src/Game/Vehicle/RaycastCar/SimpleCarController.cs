/*
 * Simulates a car as one rigid body that is held up and driven by forces at its tyre positions.
 * Each fixed step reads the keys, turns the steerable tyres and casts a ray down from each tyre;
 * Push applies forces where the ray hits, and Turn poses the visible wheel. OnStart must run
 * before the first step, because FixedUpdate indexes the arrays that it fills.
 */
using Slipline.Engine.Input;
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle.RaycastCar;

/// <summary>A minimal car on four ray casts, driven by the arrow keys, for trying out maps and shapes. It cannot reverse.</summary>
public sealed class SimpleCarController : Component, IFixedUpdate
{
    private Quaternion[] _steerableTireOriginalLocalRotations = [];
    private Quaternion[] _visualWheelOriginalLocalRotations = [];
    private float[] _visualWheelSpinAngles = [];
    private float _maxSteerAngle;

    public required RigidBody carRigidBody { get; init; }
    public required IReadOnlyList<Transform> tireTransforms { get; init; }
    public IReadOnlyList<Transform> steerableTireTransforms { get; init; } = [];

    /// <summary>In the order of the tyres.</summary>
    public IReadOnlyList<Transform> visualWheelTransforms { get; init; } = [];

    public float raycastExtraDistance { get; init; } = 0.1f;
    public float suspensionRestDist { get; init; } = 0.5f;
    public float springStrength { get; init; } = 30000;
    public float springDamper { get; init; } = 4500;

    /// <summary>Share of the sideways speed that a tyre removes per step.</summary>
    public float tireGripFactor { get; init; } = 0.8f;
    public float tireMass { get; init; } = 20;
    public float visualWheelRadius { get; init; } = 0.35f;

    public float carTopSpeedKmh { get; init; } = 160;
    public Curve powerCurve { get; init; } = Curve.Lines(new(0, 1), new(1, 0));
    public float powerCurveMultiplier { get; init; } = 4000;
    public float brakeForce { get; init; } = 8000;
    public float stopForce { get; init; } = 2000;

    public float steerAngleCurveMultiplier { get; init; } = 1;
    /// <summary>
    /// Maps speed in km/h to the largest steering angle in degrees: 40 at standstill, 10 at 120 and
    /// 7 at 200.
    /// </summary>
    public Curve steerAngleCurve { get; init; } = new(new CurveKey(0, 40, 0, -0.3f), new(120, 10, -0.115f, -0.1f), new(200, 7));

    public void FixedUpdate()
    {
        var input = Host.Input;
        // Opposite keys cancel each other, so both inputs are -1, 0 or 1.
        var throttle = (input.IsDown(Key.Up) ? 1 : 0) - (input.IsDown(Key.Down) ? 1 : 0);
        var steer = (input.IsDown(Key.Right) ? 1 : 0) - (input.IsDown(Key.Left) ? 1 : 0);
        _maxSteerAngle = steerAngleCurve.Evaluate(carRigidBody.Velocity.Length().FromMeterPerSecondToKMH()) * steerAngleCurveMultiplier;
        // The angle is applied to the rotation saved at the start, not to the current one, so it
        // does not add up from step to step.
        for (var i = 0; i < steerableTireTransforms.Count; i++)
            steerableTireTransforms[i].LocalRotation =
                _steerableTireOriginalLocalRotations[i] * Angles.FromEuler(0, _maxSteerAngle * steer, 0);

        for (var i = 0; i < tireTransforms.Count; i++)
        {
            var tire = tireTransforms[i];
            // The ray reaches 0.1 beyond the rest length by default. In that last stretch the
            // spring term is negative and pulls the body towards the ground.
            var isGrounded = Host.Physics.RayCast(
                tire.Position,
                -tire.Up,
                suspensionRestDist + raycastExtraDistance,
                out var hit,
                ignored: carRigidBody
            );
            var velocity = carRigidBody.VelocityAt(tire.Position);
            if (isGrounded)
                Push(tire, velocity, hit.Distance, throttle);
            // There may be fewer visible wheels than tyres. A wheel in the air hangs at the rest
            // length.
            if (i < visualWheelTransforms.Count)
                Turn(i, tire, velocity, isGrounded ? hit.Distance : suspensionRestDist);
        }
    }

    protected override void OnStart()
    {
        _steerableTireOriginalLocalRotations = [.. steerableTireTransforms.Select(static tire => tire.LocalRotation)];
        _visualWheelOriginalLocalRotations = [.. visualWheelTransforms.Select(static wheel => wheel.LocalRotation)];
        _visualWheelSpinAngles = new float[visualWheelTransforms.Count];
    }

    private void Push(Transform tire, Vector3 velocity, float distance, int throttle)
    {
        // Spring force minus damping along the tyre's up axis. A distance of 0.4 gives 0.1 * 30000
        // = 3000, and rising at 0.2 m/s takes away 900, which leaves 2100.
        var spring = (suspensionRestDist - distance) * springStrength - Vector3.Dot(tire.Up, velocity) * springDamper;
        // The force that removes the grip share of the sideways speed from the tyre's mass in one
        // step: 1 m/s at a step of 0.02 s gives 0.8 / 0.02 * 20 = 800.
        var grip = -Vector3.Dot(tire.Right, velocity) * tireGripFactor / Host.Clock.FixedDeltaTime * tireMass;

        var speed = Vector3.Dot(Transform.Forward, carRigidBody.Velocity);
        // With the default curve the drive falls evenly to zero at top speed: at 80 of 160 km/h,
        // half of 4000 remains for each tyre on the ground.
        var drive =
            powerCurve.Evaluate(Math.Clamp(MathF.Abs(speed).FromMeterPerSecondToKMH() / carTopSpeedKmh, 0, 1))
            * powerCurveMultiplier
            * throttle;
        if (throttle <= 0)
        {
            // The brakes must not reverse the motion.
            var all = MathF.Abs(speed) * carRigidBody.Mass / Host.Clock.FixedDeltaTime / tireTransforms.Count;
            // The limit is the tyre's share of the force that stops the body in one step. For 1000
            // kg at 0.1 m/s, steps of 0.02 s and four tyres it is 1250, which is used instead of
            // the larger stopForce.
            drive = -speed.Sign() * MathF.Min(throttle < 0 ? brakeForce : stopForce, all);
        }
        carRigidBody.AddForceAt(tire.Up * spring + tire.Right * grip + tire.Forward * drive, tire.Position);
    }

    private void Turn(int index, Transform tire, Vector3 velocity, float distance)
    {
        // Distance divided by radius gives radians: 3.5 m/s for 0.02 s on a radius of 0.35 turns
        // the wheel by 0.2, about 11.5 degrees.
        _visualWheelSpinAngles[index] +=
            Host.Clock.FixedDeltaTime * Vector3.Dot(tire.Forward, velocity) / visualWheelRadius * Angles.ToDegrees;
        // The wheel's centre lies one radius above the contact point. The model's own rotation is
        // applied first, then the spin about the axle, then the tyre's pose, so the model's
        // orientation does not tilt the axle.
        visualWheelTransforms[index]
            .SetPositionAndRotation(
                tire.Position - tire.Up * (distance - visualWheelRadius),
                tire.Rotation * Angles.About(Vector3.UnitX, _visualWheelSpinAngles[index]) * _visualWheelOriginalLocalRotations[index]
            );
    }
}
