namespace Slipline.Engine.Physics;

/// <summary>
/// The spin of a wheel and the slip of its tyre. Slip builds up over a short distance, since rubber bends before it slides.
/// At rest the bent tyre acts as a spring, which holds a parked car in place.
/// </summary>
internal sealed class Tyre(WheelCollider wheel)
{
    private const float ForwardBendLength = 0.10f;
    private const float SidewaysBendLength = 0.15f;
    private const float StandstillSpeed = 0.05f;
    private const float SlowSpeed = 2;

    // At low speed, the tyre's springs are damped by this many seconds of their rate of change.
    private const float DampingTime = 0.03f;
    private const float DampingSpeed = 4;

    private const float RollingResistance = 0.012f;
    private const int MaxIterations = 12;
    private const float SpinTolerance = 0.0005f;

    private float _forwardSlip;
    private float _sidewaysSlip;

    /// <summary>In radians per second.</summary>
    public float Spin { get; set; }

    public float ForwardSlip => _forwardSlip;
    public float SidewaysSlip => MathF.Atan(_sidewaysSlip);

    public void LoseGrip() => _forwardSlip = _sidewaysSlip = 0;

    /// <summary>Updates the spin of a wheel in the air.</summary>
    public void Turn(float seconds)
    {
        LoseGrip();
        var gain = seconds / wheel.SpinInertia;
        var spin = (Spin + wheel.MotorTorque * gain) / (1 + wheel.DampingRate * gain);
        var most = wheel.BrakeTorque * gain;
        Spin = MathF.Abs(spin) <= most ? 0 : spin - MathF.Sign(spin) * most;
    }

    /// <summary>Updates the spin of a wheel on the ground, and returns the tyre's forward and sideways force in N.</summary>
    public Vector2 Roll(float load, float speed, float sideSpeed, float seconds)
    {
        var gain = seconds / wheel.SpinInertia;
        var drive = wheel.MotorTorque - wheel.DampingRate * Spin;
        var drag = wheel.BrakeTorque + RollingResistance * load * wheel.Radius;

        // The brake holds the wheel still while its torque suffices; beyond that it only slows the wheel.
        var turning = Spin + gain * (drive - Force(0).X * wheel.Radius);
        var next = MathF.Abs(turning) > gain * drag ? SolveSpin(Spin + gain * (drive - MathF.Sign(turning) * drag)) : 0;
        if (next * turning < 0)
            next = 0;

        var result = Force(next);
        var contactSpeed = ContactSpeed(next, speed);
        _forwardSlip = Bend(
            _forwardSlip,
            next * wheel.Radius - speed,
            contactSpeed,
            ForwardBendLength,
            wheel.ForwardFriction.ExtremumSlip,
            seconds
        );
        _sidewaysSlip = Bend(_sidewaysSlip, sideSpeed, contactSpeed, SidewaysBendLength, wheel.SidewaysFriction.ExtremumSlip, seconds);
        Spin = next;
        return result;

        // The spin after the ground has pushed back on a freely spinning wheel. Beyond its peak the grip falls again,
        // where following the slope alone would oscillate for ever, so the solution is bracketed as well.
        float SolveSpin(float free)
        {
            const float nudge = 0.02f;
            var (lever, grip) = (gain * wheel.Radius, wheel.ForwardFriction);
            var reach = lever * load * grip.Stiffness * MathF.Max(grip.ExtremumValue, grip.AsymptoteValue) + nudge;
            var (low, high) = (free - reach, free + reach);
            var spin = Math.Clamp(Spin, low, high);
            for (var round = 0; round < MaxIterations; round++)
            {
                var push = Force(spin).X;
                var error = spin - free + lever * push;
                if (MathF.Abs(error) < SpinTolerance)
                    break;
                if (error > 0)
                    high = spin;
                else
                    low = spin;
                spin -= error / MathF.Max(1, 1 + lever * (Force(spin + nudge).X - push) / nudge);
                if (spin <= low || spin >= high)
                    spin = (low + high) / 2;
            }
            return spin;
        }

        Vector2 Force(float spin)
        {
            var (forward, sideways) = (wheel.ForwardFriction, wheel.SidewaysFriction);
            var contactSpeed = ContactSpeed(spin, speed);
            var along = Damped(
                _forwardSlip,
                Bend(_forwardSlip, spin * wheel.Radius - speed, contactSpeed, ForwardBendLength, forward.ExtremumSlip, seconds),
                contactSpeed,
                seconds
            );
            var across = Damped(
                _sidewaysSlip,
                Bend(_sidewaysSlip, sideSpeed, contactSpeed, SidewaysBendLength, sideways.ExtremumSlip, seconds),
                contactSpeed,
                seconds
            );

            // Both directions share one grip: a wheel that spins also slides sideways.
            var way = new Vector2(along / forward.ExtremumSlip, MathF.Atan(across) / sideways.ExtremumSlip);
            var slip = way.Length();
            if (slip < 1e-6f)
                return default;
            return load
                / slip
                * new Vector2(
                    forward.Evaluate(slip * forward.ExtremumSlip) * way.X,
                    -sideways.Evaluate(slip * sideways.ExtremumSlip) * way.Y
                );
        }
    }

    private float ContactSpeed(float spin, float speed) =>
        MathF.Max(0, MathF.Max(MathF.Abs(speed), MathF.Abs(spin * wheel.Radius)) - StandstillSpeed);

    private static float Bend(float slip, float slipSpeed, float contactSpeed, float length, float extremum, float seconds)
    {
        var most = MathF.Max(extremum, MathF.Abs(slipSpeed) / MathF.Max(contactSpeed, SlowSpeed));
        return Math.Clamp((slip + seconds * slipSpeed / length) / (1 + seconds * contactSpeed / length), -most, most);
    }

    private static float Damped(float before, float now, float contactSpeed, float seconds) =>
        now + (now - before) * DampingTime / seconds * MathF.Max(0, 1 - contactSpeed / DampingSpeed);
}
