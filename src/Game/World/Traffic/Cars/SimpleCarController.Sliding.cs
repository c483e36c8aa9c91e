using Slipline.Engine.Physics;
using Slipline.Game.Vehicle;

namespace Slipline.Game.World;

// Tyre forces while the driver has no control.
public sealed partial class SimpleCarController
{
    /// <summary>m/s² by which locked tyres slow a skidding car.</summary>
    private const float SkidFriction = 7;

    /// <summary>
    /// m/s² by which those of a heavy vehicle do, which has to get out of the player's way, or those of a car that was only bumped.
    /// </summary>
    private const float GlideFriction = 3.5f;

    /// <summary>m/s² by which a car resists being pushed.</summary>
    private const float PushedFriction = 3.5f;

    /// <summary>m/s² by which a heavy vehicle resists being pushed.</summary>
    private const float HeavyFriction = 8;

    /// <summary>Share of a tyre's slip that one step may stop, so that a car comes to rest without trembling.</summary>
    private const float MaxSlipStopped = 0.4f;

    /// <summary>m/s below which a skid is over.</summary>
    private const float MinSkidSpeed = 0.6f;

    /// <summary>Weight of a thrown car in the air, relative to its real one: it comes down quickly and hard.</summary>
    private const float WeightInFlight = 2;

    /// <summary>m/s upwards at most, or a car whose corner digs into the road would be thrown over the trees.</summary>
    private const float MaxRiseSpeed = 7.5f;

    /// <summary>rad/s² by which a heavy vehicle resists being turned.</summary>
    private const float HeavyTurnFriction = 5;

    /// <summary>m/s² by which a frightened driver pulls away, beyond what the motor gives in calm traffic.</summary>
    private const float FleeAcceleration = 5;

    private float _skidLeft;
    private float _skidFriction;
    private float _coastLeft;
    private float _stunnedLeft;
    private float _fleeLeft;

    internal TrafficCarTumble Tumble => field ??= new(Rigidbody);
    public bool IsSkidding => _skidLeft > 0;
    public bool IsStunned => _stunnedLeft > 0;

    /// <summary>Lets the car slide and spin for some seconds, whatever its driver does.</summary>
    /// <param name="isLocked">False for a car that was only bumped, which hardly slows down.</param>
    public void Skid(float seconds, bool isLocked = true)
    {
        _skidLeft = seconds;
        _skidFriction = isLocked && !Config.IsHeavy ? SkidFriction : GlideFriction;
    }

    /// <summary>Duration of a skidding car's flight.</summary>
    /// <param name="up">m/s at its start.</param>
    internal float SecondsInAir(float up) => 2 * up / (WeightInFlight * Host.Physics.Gravity.Length());

    /// <summary>Lets the car roll without brakes for some seconds, before its driver reacts to a bump.</summary>
    public void Coast(float seconds) => _coastLeft = seconds;

    /// <summary>Lets the driver brake and stand still for some seconds.</summary>
    public void Stun(float seconds) => (_stunnedLeft, _fleeLeft) = (seconds, 0);

    /// <summary>Lets the driver pull away as hard as possible for some seconds.</summary>
    public void Flee(float seconds) => _fleeLeft = seconds;

    private void PullAwayWhileFleeing()
    {
        if (_fleeLeft <= 0)
            return;
        _fleeLeft -= Seconds;
        (_throttleInput, _brakeInput) = (1, 0);
        Rigidbody.AddForce(Transform.Forward * (FleeAcceleration * Rigidbody.Mass));
    }

    private void BrakeWhileStunned()
    {
        if (!IsStunned)
            return;
        _stunnedLeft -= Seconds;
        (_steerInput, _throttleInput, _brakeInput) = (0, 0, 1);
    }

    private void ReleaseBrakesWhileCoasting()
    {
        if (_coastLeft <= 0)
            return;
        _coastLeft -= Seconds;
        _brakeInput = 0;
    }

    private void Slide()
    {
        var isGrounded = IsAnyWheelGrounded();
        if (IsSkidding)
        {
            SlideOnLockedWheels(isGrounded);
            return;
        }
        if (!isGrounded)
            return;
        var slip = Rigidbody.Velocity with { Y = 0 };
        // The car rolls forwards, but neither sideways nor backwards.
        var rolling = IsStunned ? 0 : MathF.Max(0, ForwardSpeed);
        Brake(slip - Transform.Forward * rolling, Config.IsHeavy ? HeavyFriction : PushedFriction);
        if (Config.IsHeavy)
        {
            var spin = Rigidbody.AngularVelocity;
            Rigidbody.AngularVelocity = spin with { Y = Smoothing.MoveTowards(spin.Y, 0, HeavyTurnFriction * Seconds) };
        }
    }

    private void SlideOnLockedWheels(bool isGrounded)
    {
        _skidLeft = isGrounded && Speed < MinSkidSpeed ? 0 : MathF.Max(0, _skidLeft - Seconds);
        Rigidbody.AngularDamping = IsSkidding ? 0 : _angularDrag;
        Tumble.Step(Seconds);
        if (Rigidbody.Velocity.Y > MaxRiseSpeed)
            Rigidbody.Velocity = Rigidbody.Velocity with { Y = MaxRiseSpeed };
        if (!isGrounded)
            Rigidbody.AddForce(Host.Physics.Gravity * (WeightInFlight - 1), ForceMode.Acceleration);
        // Each tyre drags against its own motion, which slows the car's turn as well.
        foreach (var wheel in Wheels)
            if (wheel.Grounded)
                Drag(wheel.HitInfo.Point);
    }

    private void Drag(Vector3 tyre)
    {
        var slip = Rigidbody.VelocityAt(tyre) with { Y = 0 };
        var speed = slip.Length();
        if (speed > 0)
            Rigidbody.AddForceAt(
                -slip * (Rigidbody.Mass / Wheels.Length * MathF.Min(MaxSlipStopped, _skidFriction * Seconds / speed)),
                tyre,
                ForceMode.Impulse
            );
    }

    private void Brake(Vector3 slip, float friction)
    {
        var speed = slip.Length();
        if (speed > 0)
            Rigidbody.Velocity -= slip * MathF.Min(1, friction * Seconds / speed);
    }
}
