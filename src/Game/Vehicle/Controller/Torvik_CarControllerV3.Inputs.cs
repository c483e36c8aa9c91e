/*
 * Turns the raw values in rawInputs into the pedal, steering, clutch and handbrake values that the
 * physics step works with. UpdateInputs runs once per OnUpdate, and its order matters: steering
 * first slews towards its target, then is limited, and only then is new counter steer computed.
 * That counter steer therefore reaches steerInput one update later, through SlewSteering. The
 * durations come last so that they measure the finished values.
 */
namespace Slipline.Game.Vehicle;

// Converts the driver's input to the car's controls.
public sealed partial class Torvik_CarControllerV3
{
    private const float SteerRate = 9;
    private const float SwitchRate = 4;
    private const float SwitchFrom = 0.1f;

    public RawInputs rawInputs { get; } = new();

    public float throttleInput { get; private set; }
    public float brakeInput { get; private set; }
    public float steerInput { get; private set; }
    public float counterSteerInput { get; private set; }
    public bool isVisualCounterSteerAct { get; private set; }
    public float visualCounterSteerInput { get; private set; }
    public float clutchInput { get; private set; }
    public float handbrakeInput { get; private set; }

    /// <summary>Seconds without steering input.</summary>
    public float NoRawSteerInputDuration { get; private set; }
    public float NoSteerInputDuration { get; private set; }
    public float ThrottleInputDuration { get; private set; }
    public float ThrottleDuration { get; private set; }
    private float _steerDuration;

    public bool HasRawSteerInput { get; private set; }

    /// <summary>The driver is steering against the slide.</summary>
    public bool IsDriftCounterSteerInput { get; private set; }

    public SteeringSide SteerSide { get; private set; }

    /// <summary>
    /// Each value is checked on its own: one that is not finite keeps its former value while the
    /// others are still taken. Nothing is clamped here; that happens in UpdatePedals and
    /// UpdateInputs.
    /// </summary>
    public void OverrideInputs(float steer, float throttle, float brake, float handbrake)
    {
        rawInputs.steerInput = Finite(steer, rawInputs.steerInput);
        rawInputs.throttleInput = Finite(throttle, rawInputs.throttleInput);
        rawInputs.brakeInput = Finite(brake, rawInputs.brakeInput);
        rawInputs.handbrakeInput = Finite(handbrake, rawInputs.handbrakeInput);
    }

    public void EnableCounterSteering() => useCounterSteering = true;

    /// <summary>
    /// Clears the value at once, since the next SlewSteering would otherwise still add it to the
    /// target before CounterSteer had a chance to zero it.
    /// </summary>
    public void DisableCounterSteering()
    {
        useCounterSteering = false;
        counterSteerInput = 0;
    }

    private void UpdateInputs(float seconds)
    {
        UpdatePedals();
        SlewSteering(seconds);
        if (useSteeringLimiter)
            LimitSteering();
        CounterSteer();
        VisualCounterSteer();
        // A thrown car gets the full handbrake whatever the driver does, which also makes
        // UpdateGrounding weaken the steering aids.
        handbrakeInput = IsThrown ? 1 : Math.Clamp(rawInputs.handbrakeInput, 0, 1);
        // With the automatic clutch, UpdateClutch owns this value in the physics step, so it must
        // not be overwritten here.
        if (!UseAutomaticClutch)
            clutchInput = NGear ? 1 : rawInputs.clutchInput;
        // Counter steer can push the sum beyond full lock: raw 1 plus 0.3 aims at 1.3. Without the
        // limiter, nothing before this line cuts that back.
        steerInput = Math.Clamp(steerInput, -1, 1);
        UpdateDurations(seconds);
        if (AutomaticGear && !changingGear)
            ReverseAutomatically();
    }

    private void UpdatePedals()
    {
        var (gas, brake) = (Math.Clamp(rawInputs.throttleInput, 0, 1), Math.Clamp(rawInputs.brakeInput, 0, 1));
        // In reverse the brake pedal accelerates, and the throttle brakes.
        if (AutomaticGear && direction < 0)
            (gas, brake) = (brake, gas);
        throttleInput = changingGear || cutGas || IsThrown ? 0 : gas;
        brakeInput = AutomaticGear && cutGas ? 0 : brake;
    }

    private void SlewSteering(float seconds)
    {
        // While the crash recovery supplies a steering value, it replaces the driver's.
        var raw = _recovery?.SteerInput ?? rawInputs.steerInput;
        var (start, rate) = (steerInput, 1f);
        // A clear wish to steer to the other side, at least 0.1, either starts again from the
        // centre or moves four times as fast. Smaller values do not count, so noise around zero
        // changes nothing.
        if (MathF.Abs(raw) >= SwitchFrom && raw.Sign() != steerInput.Sign())
        {
            if (useInstantSteerWhenSwitchSide)
                start = 0;
            else
                rate = SwitchRate;
        }
        // The change per update is capped. With steeringSpeed 1 and 0.02 s the step is 0.18, or
        // 0.72 when switching side: from -0.5 towards 1 the way is 1.5, so steerInput becomes
        // 0.22. steeringSpeed must not be negative, since Math.Clamp throws if its minimum exceeds
        // its maximum.
        var way = raw + counterSteerInput - start;
        var step = rate * seconds * steeringSpeed * SteerRate;
        steerInput = start + Math.Clamp(way, -step, step);
    }

    /// <summary>
    /// The further the car slides, the less the driver can steer into the slide. In a full slide the wheels follow the
    /// road.
    /// </summary>
    private void LimitSteering()
    {
        // The average is signed, so wheels that slip in opposite directions cancel out.
        var slip = 0f;
        foreach (var wheel in _allWheelColliders)
            slip += wheel.SidewaysSlip / _allWheelColliders.Length;
        // Slip 0.3 leaves a range of -0.7 to 0.7. Slip 1.5 gives a room of -0.5, and the steering
        // is then forced to 0.5 on the side of the slip, whatever the driver wants. From slip 2 on
        // it is full lock.
        var room = MathF.Max(-1, 1 - MathF.Abs(slip));
        steerInput = room > 0 ? Math.Clamp(steerInput, -room, room) : -room * slip.Sign();
    }

    private void CounterSteer()
    {
        var settings = counterSteerSettings;
        // Rear slips of 0.4 and 0.2 with strength 0.5 give 0.15. The value is computed afresh each
        // time, so it drops to 0 as soon as one condition fails.
        var acts = useCounterSteering && speed > settings.activationSpeed && driftAngleAbs <= settings.maxDriftAngleToAct;
        counterSteerInput = acts ? (RearLeftWheelCollider.SidewaysSlip + RearRightWheelCollider.SidewaysSlip) / 2 * settings.strength : 0;
    }

    private void VisualCounterSteer()
    {
        var settings = visualCounterSteerSettings;
        isVisualCounterSteerAct = useVisualCounterSteering && driftAngleAbs <= settings.maxDriftAngleToAct && _driftModule.IsDrifting;
        visualCounterSteerInput = 0;
        if (!isVisualCounterSteerAct)
            return;
        // Unlike in CounterSteer, the slips are absolute and the side comes from the drift angle.
        // With steerInput 0, an average slip of 0.6, minSlipToAct 0.2, strength 1 and a positive
        // drift angle, the result is -0.4. steerInput itself stays unchanged.
        var slip = (MathF.Abs(RearLeftWheelCollider.SidewaysSlip) + MathF.Abs(RearRightWheelCollider.SidewaysSlip)) / 2;
        visualCounterSteerInput = Math.Clamp(
            steerInput - driftAngle.Sign() * settings.strength * MathF.Max(slip - settings.minSlipToAct, 0),
            -1,
            1
        );
    }

    private void UpdateDurations(float seconds)
    {
        HasRawSteerInput = MathF.Abs(rawInputs.steerInput) > 0.01f;
        var side =
            MathF.Abs(steerInput) < 0.001f ? SteeringSide.None
            : steerInput < 0 ? SteeringSide.Left
            : SteeringSide.Right;
        // After a change of side the count starts with this update's time and not at 0, since the
        // new side already applies in it.
        _steerDuration =
            side == SteeringSide.None ? 0
            : side == SteerSide ? _steerDuration + seconds
            : seconds;
        SteerSide = side;
        NoSteerInputDuration = side == SteeringSide.None ? NoSteerInputDuration + seconds : 0;
        NoRawSteerInputDuration = HasRawSteerInput ? 0 : NoRawSteerInputDuration + seconds;
        // This follows the raw pedal, while ThrottleDuration follows the effective throttle. A
        // gear change thus resets only the latter, and in automatic reverse the latter counts the
        // brake pedal.
        ThrottleInputDuration = rawInputs.throttleInput == 0 ? 0 : ThrottleInputDuration + seconds;
        ThrottleDuration = throttleInput < 1e-6f ? 0 : ThrottleDuration + seconds;
        IsDriftCounterSteerInput = HasRawSteerInput && driftAngle.Sign() != rawInputs.steerInput.Sign();
    }
}
