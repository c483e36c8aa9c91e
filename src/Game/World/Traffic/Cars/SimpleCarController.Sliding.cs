namespace Slipline.Game.World;

// Tyre forces while the driver has no control.
public sealed partial class SimpleCarController
{
    /// <summary>m/s² by which locked tyres slow a skidding car down, and by which a car and a heavy vehicle resist being pushed.</summary>
    private const float SkidFriction = 3.5f,
        PushedFriction = 3.5f,
        HeavyFriction = 8;

    /// <summary>Angular damping of a skidding car. In the air it turns freely.</summary>
    private const float SkidDamping = 0.8f;

    /// <summary>Share of its roll and pitch that a skidding car on its wheels keeps after a second, so that it lands without bouncing over.</summary>
    private const float LandingRollKept = 0.02f;

    /// <summary>rad/s² by which a heavy vehicle resists being turned.</summary>
    private const float HeavyTurnFriction = 5;

    /// <summary>m/s² by which a frightened driver pulls away, beyond what the motor gives in calm traffic.</summary>
    private const float FleeAcceleration = 5;

    private float _skidLeft;
    private float _coastLeft;
    private float _stunnedLeft;
    private float _fleeLeft;

    public bool IsSkidding => _skidLeft > 0;
    public bool IsStunned => _stunnedLeft > 0;

    /// <summary>Locks the wheels for some seconds: the car slides and spins, whatever its driver does.</summary>
    public void Skid(float seconds) => _skidLeft = seconds;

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
        var isSkidding = IsSkidding;
        var isGrounded = IsAnyWheelGrounded();
        _skidLeft = MathF.Max(0, _skidLeft - Seconds);
        if (isSkidding)
            Rigidbody.AngularDamping =
                !IsSkidding ? _angularDrag
                : isGrounded ? SkidDamping
                : 0;
        if (!isGrounded)
            return;

        var slip = Rigidbody.Velocity with { Y = 0 };
        if (isSkidding)
        {
            Brake(slip, SkidFriction);
            var turn = Rigidbody.AngularVelocity;
            Rigidbody.AngularVelocity = (turn * MathF.Pow(LandingRollKept, Seconds)) with { Y = turn.Y };
            return;
        }
        // The car rolls forwards, but neither sideways nor backwards.
        var rolling = IsStunned ? 0 : MathF.Max(0, ForwardSpeed);
        Brake(slip - Transform.Forward * rolling, Config.IsHeavy ? HeavyFriction : PushedFriction);
        if (Config.IsHeavy)
        {
            var spin = Rigidbody.AngularVelocity;
            Rigidbody.AngularVelocity = spin with { Y = Smoothing.MoveTowards(spin.Y, 0, HeavyTurnFriction * Seconds) };
        }
    }

    private void Brake(Vector3 slip, float friction)
    {
        var speed = slip.Length();
        if (speed > 0)
            Rigidbody.Velocity -= slip * MathF.Min(1, friction * Seconds / speed);
    }
}
