/*
 * Turns steering, throttle and brake values into forces on one rigid body. Initialize measures the
 * wheels and must run before any physics step. The SetRawInput methods store what the next
 * UpdatePhysics_FullCar uses, after the timers for stun, coasting and fleeing have had their
 * chance to override it. Drive then gathers side friction, motor and brakes in _totalForce and
 * applies them once. A skidding car takes UpdatePhysics_WheelsOnly instead, where Slide replaces
 * Drive. Both paths end with the wheels' own step and share _angularVelocity, which carries the
 * spin from sliding over into driving.
 */
using Slipline.Engine.Physics;
using Slipline.Game.Config;

namespace Slipline.Game.World;

/// <summary>
/// Drives a traffic car. Each wheel has its own suspension, while drive, brakes and grip act as one force on the whole body,
/// and the turning rate is set directly.
/// </summary>
public sealed partial class SimpleCarController : Component, ISimpleCarController
{
    private const float MPSToKmh = 3.6f;
    /// <summary>
    /// Floor in m/s for the forward speed in the slip angle: a car drifting sideways at 0.1 m/s
    /// from a standstill gets about 6 degrees instead of 90.
    /// </summary>
    private const float MinSpeedForSlip = 1;

    private IStaticDataProvider _staticDataProvider = null!;
    /// <summary>
    /// Friction coefficient: grip is the car's weight times this. SetBehaviour replaces it.
    /// </summary>
    private float _mu = 2;
    private float _angularVelocity;
    /// <summary>
    /// Kept beside the body's own damping, which is zero during a skid and is restored from here
    /// afterwards.
    /// </summary>
    private float _angularDrag;
    private float _motorRPM;
    private float _wheelbase;
    private float _wheelRadius;
    private float _steerInput;
    private float _throttleInput;
    private float _brakeInput;
    private float _driveTorque;
    private float _brakeTorque;
    private Vector3 _totalForce;

    public required RigidBody Rigidbody { get; init; }
    public required SimpleCarWheel[] Wheels { get; init; }
    public required SimpleCarControllerConfig Config { get; init; }
    public float FinalGearRatio { get; init; } = 8;

    public float Speed => Rigidbody.Velocity.Length();
    public float SpeedKmh => Speed * MPSToKmh;
    public float ForwardSpeed => Vector3.Dot(Rigidbody.Velocity, Transform.Forward);
    public float ForwardSpeedKmh => ForwardSpeed * MPSToKmh;
    public bool Reverse { get; private set; }

    /// <summary>0 to 1, shown by the brake lights.</summary>
    public float BrakeInput => _brakeInput;

    private float Seconds => Host.Clock.FixedDeltaTime;
    private float NormalForce => Rigidbody.Mass * Host.Physics.Gravity.Length();
    private float FastestRPM => CalcMotorRPMFromSpeedKmh(MathF.Max(Config.MaxForwardSpeedKmh, Config.MaxBackwardSpeedKmh));

    public void SetDependencies(IStaticDataProvider staticDataProvider) => _staticDataProvider = staticDataProvider;

    public void Initialize()
    {
        // Resets a car that comes from the pool.
        _angularVelocity = _motorRPM = _steerInput = _throttleInput = _brakeInput = _skidLeft = _coastLeft = _stunnedLeft = _fleeLeft = 0;
        Reverse = false;

        var (middle, nearest, farthest) = (Vector3.Zero, float.MaxValue, float.MinValue);
        _wheelRadius = 0;
        foreach (var wheel in Wheels)
        {
            var place = wheel.Transform.LocalPosition;
            (middle, nearest, farthest) = (middle + place / Wheels.Length, MathF.Min(nearest, place.Z), MathF.Max(farthest, place.Z));
            _wheelRadius += wheel.Radius / Wheels.Length;
        }
        // Turn divides by this, so the wheels must not all have the same Z.
        _wheelbase = farthest - nearest;
        Rigidbody.CenterOfMass = middle with { Y = Config.CenterOfMassHeight };

        var load = Rigidbody.Mass / Wheels.Length;
        foreach (var wheel in Wheels)
        {
            if (Config.AutoAdjustSuspensionOnInitialize)
            {
                // Spring rate from mass and frequency, k = m(2πf)². With 300 kg on a wheel and 2
                // Hz that is about 47,400 N/m, and a damping ratio of 0.5 then gives a damper of
                // about 3,770 Ns/m.
                wheel.SuspensionSpring = load * MathF.Pow(MathF.Tau * Config.SuspensionNaturalFrequency, 2);
                wheel.SuspensionDamper = Config.SuspensionDampingRatio * 2 * MathF.Sqrt(load * wheel.SuspensionSpring);
            }
            wheel.Initialize(this, NormalForce / Wheels.Length);
        }
    }

    /// <summary>
    /// Needs SetDependencies first. During a skid the new angular drag is only remembered, since
    /// each skidding step sets the body's damping to zero.
    /// </summary>
    public void SetBehaviour(SimpleCarBehaviourType behaviour)
    {
        var traffic = _staticDataProvider.GetBackgroundCarConfig();
        var physics = behaviour switch
        {
            SimpleCarBehaviourType.Normal => traffic.NormalBehaviour,
            SimpleCarBehaviourType.HitFromBack => traffic.HitFromBackBehaviour,
            _ => traffic.HitFromSideBehaviour,
        };
        Rigidbody.LinearDamping = physics.Drag;
        Rigidbody.AngularDamping = _angularDrag = physics.AngularDrag;
        _mu = physics.Mu;
    }

    /// <summary>
    /// Replaces the whole velocity, so sideways and vertical motion are lost as well.
    /// </summary>
    public void SetInstantSpeedKmh(float speedKmh) => Rigidbody.Velocity = Transform.Forward * (speedKmh / MPSToKmh);

    public void SetRawInputWithManualReverse(float steer, float throttle, float brake, bool isReverse)
    {
        _steerInput = steer;
        _throttleInput = throttle;
        _brakeInput = brake;
        Reverse = isReverse;
    }

    public void SetRawInputWithAutoReverse(float steer, float throttle, float brake)
    {
        _steerInput = steer;
        _throttleInput = throttle;
        _brakeInput = brake;
        // In the air the gear stays as it is. On the ground, a car rolling back at 5 km/h under
        // throttle stays in reverse, and so brakes, until it is slower than 1 km/h.
        if (IsAnyWheelGrounded())
        {
            if (!Reverse && brake > 0 && ForwardSpeedKmh < 1)
                Reverse = true;
            else if (Reverse && throttle > 0 && ForwardSpeedKmh > -1)
                Reverse = false;
        }
        // In reverse the pedals swap roles: the brake drives the car backwards and the throttle
        // slows it.
        if (Reverse)
            (_throttleInput, _brakeInput) = (brake, throttle);
    }

    public void UpdatePhysics_FullCar(float distanceToPlayer)
    {
        // Runs before the skid check, so a stun also counts down while the car skids. Coasting
        // comes later and releases the brakes that a stun has set, and fleeing comes last and
        // overrides both.
        BrakeWhileStunned();
        if (IsSkidding)
        {
            UpdatePhysics_WheelsOnly(distanceToPlayer);
            return;
        }
        ReleaseBrakesWhileCoasting();
        PullAwayWhileFleeing();
        _totalForce = default;
        foreach (var wheel in Wheels)
            if (wheel.Transform.LocalPosition.Z > 0)
                wheel.SteerAngle = Config.MaxSteerAngle * _steerInput;
        // GroundNormal would normalize a zero vector without a wheel on the ground.
        if (IsAnyWheelGrounded())
            Drive();
        // Cleared after use rather than at the start of the step, so torque added from outside
        // before this call still counts.
        _driveTorque = _brakeTorque = 0;
        UpdateWheels(distanceToPlayer);
    }

    public void UpdatePhysics_WheelsOnly(float distanceToPlayer)
    {
        // Slide comes first because it may change the turning rate that is copied next.
        Slide();
        // The spin of a hit continues until the tyres have stopped it.
        _angularVelocity = Rigidbody.AngularVelocity.Y;
        UpdateWheels(distanceToPlayer);
    }

    /// <summary>
    /// Metres per minute over the wheel's circumference, times the gear ratio: 72 km/h with a
    /// radius of 0.35 m and a ratio of 8 gives about 4,365. The radius is known only after
    /// Initialize.
    /// </summary>
    public float CalcMotorRPMFromSpeedKmh(float speedKmh) => speedKmh * FinalGearRatio * 1000 / (_wheelRadius * MathF.Tau * 60);

    public float CalculateMotorRpm01() => Math.Clamp(_motorRPM / FastestRPM, 0, 1);

    public bool IsExceedMaxMotorRPM() =>
        MathF.Abs(_motorRPM) > CalcMotorRPMFromSpeedKmh(Reverse ? Config.MaxBackwardSpeedKmh : Config.MaxForwardSpeedKmh);

    public void IncrementDriveTorque(float torque) => _driveTorque += torque;

    public void IncrementBrakeTorque(float torque) => _brakeTorque += torque;

    // Forces that grow with the square of the speed, or with the weight. Each acts for one step.
    public void AddDownforce(float coef) => Rigidbody.AddForce(-Transform.Up * (ForwardSpeed * ForwardSpeed * coef));

    public void AddAirResistanceForce(float coef) => Rigidbody.AddForce(-Rigidbody.Velocity * (Rigidbody.Velocity.Length() * coef));

    /// <summary>
    /// Multiplied by the radius because Drive divides the sum by it again. Counts in a step only if
    /// called before Drive.
    /// </summary>
    public void AddRollingResistanceForce(float coef) => IncrementBrakeTorque(NormalForce * coef * _wheelRadius);

    private void UpdateWheels(float distanceToPlayer)
    {
        foreach (var wheel in Wheels)
            wheel.UpdatePhysics(distanceToPlayer, Seconds);
    }

    private void Drive()
    {
        var normal = GroundNormal();
        var (forward, sideways) = (AlongGround(Transform.Forward, normal), AlongGround(Transform.Right, normal));
        var velocity = Rigidbody.Velocity;
        var (forwardSpeed, sidewaysSpeed) = (Vector3.Dot(velocity, forward), Vector3.Dot(velocity, sideways));
        var grip = NormalForce * _mu;

        // Side friction, drive and brakes are each limited to the grip on their own, not as a sum.
        Turn(forwardSpeed, grip);
        AddLateralFriction(
            sideways,
            forwardSpeed,
            sidewaysSpeed,
            grip * MathF.Cos(Angles.Between(normal, Transform.Up) * Angles.ToRadians)
        );
        // The torque limit is per wheel. This and RunMotor must come before the forces below,
        // which read the summed torques.
        IncrementBrakeTorque(_brakeInput * Config.MaxBrakeTorque * Wheels.Length);
        RunMotor();

        _totalForce += forward * Math.Clamp(_driveTorque / _wheelRadius, -grip, grip);
        // Limits the brakes so that they never push a car backwards.
        var most = MathF.Min(Rigidbody.Mass * MathF.Abs(forwardSpeed) / Seconds, grip);
        _totalForce -= forward * (MathF.Sign(forwardSpeed) * MathF.Min(MathF.Abs(_brakeTorque / _wheelRadius), most));
        // The offset from the centre of mass gives the force a lever, so the body pitches and
        // rolls under it.
        Rigidbody.AddForceAt(_totalForce, Rigidbody.WorldCenterOfMass + Transform.Up * Config.AddForceOffset);
    }

    private void Turn(float forwardSpeed, float grip)
    {
        var steerAngle = Config.MaxSteerAngle * _steerInput * Angles.ToRadians;
        var fastest = Config.MaxTurnSpeed * Angles.ToRadians;
        // The turning rate at which cornering needs all the grip, used if it is above the
        // configured one. With a coefficient of 2 at 20 m/s it is about 0.98 rad/s, or 56 degrees
        // a second.
        if (Speed > 0)
            fastest = MathF.Max(fastest, grip / (Rigidbody.Mass * Speed));
        // At 10 m/s with 15 degrees of steering and a wheelbase of 2.5 m this is about 1.04 rad/s.
        // Rolling backwards turns the sign.
        var wanted = Math.Clamp(forwardSpeed * MathF.Sin(steerAngle) / _wheelbase, -fastest, fastest);
        var torque = Math.Clamp(NormalForce * _wheelbase * (wanted - _angularVelocity) / 2, -grip, grip);
        _angularVelocity += Seconds * torque / Rigidbody.Inertia.Y;
        // Overwrites the body's own yaw, so a spin from a hit lasts only if
        // UpdatePhysics_WheelsOnly has copied it before.
        Rigidbody.AngularVelocity = Rigidbody.AngularVelocity with { Y = _angularVelocity };
    }

    private void AddLateralFriction(Vector3 sideways, float forwardSpeed, float sidewaysSpeed, float grip)
    {
        // Zero or less switches side friction off, and also keeps the division below valid.
        if (Config.PeakFrictionSlipAngle <= 0)
            return;
        var slipAngle = MathF.Atan2(sidewaysSpeed, MathF.Max(MathF.Abs(forwardSpeed), MinSpeedForSlip)) * Angles.ToDegrees;
        // Grip rises evenly up to the peak angle and then stays full: a slip of 4 degrees with a
        // peak of 8 gives half. The force is also capped at what stops the sideways motion in one
        // step, so it cannot reverse it.
        var most = Math.Clamp(MathF.Abs(slipAngle) / Config.PeakFrictionSlipAngle, 0, 1) * MathF.Abs(grip);
        _totalForce += sideways * Math.Clamp(-sidewaysSpeed * Rigidbody.Mass / Seconds, -most, most);
    }

    private void RunMotor()
    {
        // Still judged by the revs of the last step. A cut throttle also brings in the full motor
        // friction below.
        var throttle = IsExceedMaxMotorRPM() ? 0 : _throttleInput;
        _motorRPM = CalcMotorRPMFromSpeedKmh(SpeedKmh);
        var revs = CalculateMotorRpm01();
        // Full power up to half revs, then a quadratic fall without a jump: 0.25 at 0.75 and 0 at
        // 1.
        var power =
            IsExceedMaxMotorRPM() ? 0
            : revs >= 0.5f ? MathF.Pow(2 * (1 - revs), 2)
            : 1;
        var friction = float.Lerp(Config.MinMotorFrictionTorque, Config.MaxMotorFrictionTorque, revs * revs);
        IncrementDriveTorque(throttle * power * (Reverse ? -Config.MaxMotorTorque : Config.MaxMotorTorque) * FinalGearRatio);
        // Motor braking is strongest with the throttle released and vanishes at full throttle.
        IncrementBrakeTorque((1 - throttle) * friction * FinalGearRatio);
    }

    private bool IsAnyWheelGrounded()
    {
        foreach (var wheel in Wheels)
            if (wheel.Grounded)
                return true;
        return false;
    }

    /// <summary>
    /// Averages the normals under the touching wheels, so at least one must be grounded.
    /// </summary>
    private Vector3 GroundNormal()
    {
        var sum = Vector3.Zero;
        foreach (var wheel in Wheels)
            if (wheel.Grounded)
                sum += wheel.HitInfo.Normal;
        return Vector3.Normalize(sum);
    }

    /// <summary>
    /// Removes the part that points into or out of the ground, then restores length 1, so that
    /// slopes do not shorten the direction.
    /// </summary>
    private static Vector3 AlongGround(Vector3 direction, Vector3 normal) =>
        Vector3.Normalize(direction - normal * Vector3.Dot(direction, normal));
}
