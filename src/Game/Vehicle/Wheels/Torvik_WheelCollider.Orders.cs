/*
 * Turns the controller's orders into torques and a steering angle on the physics wheel. Drive
 * torque passes ControlTraction, which eases it on slip, then CheckWheelOvertorque, which cuts it
 * above the speed limits. Brake torque passes the anti-lock check, also when ESP orders it at the
 * end of the physics step.
 */
namespace Slipline.Game.Vehicle;

public sealed partial class Torvik_WheelCollider
{
    private const float MinTorque = 1;

    // Ackermann steering: the inner wheel turns further than the outer one, for a wheelbase of 2.55 m.
    private const float AngleFactor = Angles.ToRadians * 2.55f;
    private const float OuterWheel = 20.695452f * AngleFactor;
    private const float InnerWheel = 25.906507f * AngleFactor;

    /// <summary>Factor of the tyre's sideways grip, which the traction aid lowers.</summary>
    public float tractionHelpedSidewaysStiffness { get; set; } = 1;

    public float wheelRPM2Speed { get; private set; }

    public void ApplyMotorTorque(float torque)
    {
        torque = CheckWheelOvertorque(ControlTraction(torque));
        WheelCollider.MotorTorque = MathF.Abs(torque) > MinTorque ? torque : 0;
    }

    public void ApplyBrakeTorque(float torque)
    {
        if (_carController.ABS && _carController.handbrakeInput <= 0.1f)
        {
            // Clamping makes a torque above 1 count as 1, so the slip alone is compared with the
            // threshold: a torque of 2000 at slip 0.4 is released if the threshold is 0.35.
            _carController.ABSAct = Math.Clamp(torque, 0, 1) * MathF.Abs(wheelHit.ForwardSlip) >= _carController.ABSThreshold;
            if (_carController.ABSAct)
                torque = 0;
        }
        WheelCollider.BrakeTorque = torque > MinTorque ? torque : 0;
    }

    /// <summary>Steering input from -1 to 1, and the angle in degrees at 1.</summary>
    public void ApplySteering(float steerInput, float angle)
    {
        // A positive input makes the left wheel the outer one. The factors come to about 0.92 and
        // 1.15, so 40 degrees at full input give 36.8 outside and 46.1 inside, before toe.
        var factor = steerInput > 0 == IsLeft ? OuterWheel : InnerWheel;
        WheelCollider.SteerAngle = steerInput * factor * angle + (IsLeft ? toe : -toe);
    }

    public void ApplyVisualSteering(float steerInput, float angle) => wheelModelVisualSteerAngle = steerInput * angle;

    private float ControlTraction(float torque)
    {
        if (!_carController.TCS)
            return torque;
        var slip = MathF.Abs(wheelSlipAmountForward);
        _carController.TCSAct = MathF.Abs(WheelCollider.Rpm) >= 1 && slip > Ground.slip;
        if (!_carController.TCSAct)
            return torque;
        var cut = slip * _carController.TCSStrength;
        var eased = torque - torque * cut;
        // The cut is taken twice and the result stops at 0, so easing never reverses the drive:
        // 1000 at a cut of 0.5 becomes 500, then 250.
        return WheelCollider.Rpm > 1 ? MathF.Max(0, eased - MathF.Max(0, eased * cut)) : MathF.Min(0, eased + MathF.Max(0, -eased * cut));
    }

    private float CheckWheelOvertorque(float torque)
    {
        var car = _carController;
        var isTooFast =
            car.direction == 1
                ? car.speed > car.maxspeed || wheelRPM2Speed > car.currentGearMaxSpeed * 1.02f
                : car.speed > car.maxReverseSpeed;
        return isTooFast ? 0 : torque;
    }

    /// <summary>Brakes single wheels of a car that understeers or oversteers.</summary>
    private void ESP()
    {
        var car = _carController;
        if (!car.ESP || car.brakeInput >= 0.5f || car.handbrakeInput >= 0.5f)
            return;
        // The sign makes one side of the axle brake at a time: slip 0.2 with brakeTorque 2000 and
        // ESPStrength 0.5 gives 200 on the right and -200, raised to 0, on the left.
        var strength = car.brakeTorque * car.ESPStrength * (IsLeft ? -1 : 1);
        if (car.underSteering && isForwardWheel)
            ApplyBrakeTorque(MathF.Max(0, car.rearSlip * strength));
        if (car.overSteering && !isForwardWheel)
            ApplyBrakeTorque(MathF.Max(0, car.frontSlip * strength));
    }
}
