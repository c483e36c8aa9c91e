namespace Slipline.Game.Vehicle;

public sealed partial class Torvik_CarControllerV3
{
    private const int Reverse = -1;

    /// <summary>Sideways speed in m/s above which a car does not count as stopped.</summary>
    private const float ReverseBelow = 3;

    /// <summary>
    /// A car that scrapes along a wall spins its wheels and never quite reaches the speed to shift up. After these seconds at the end of
    /// the rev range, less speed is enough.
    /// </summary>
    private const float MaxSecondsAtLimiter = 0.5f;

    /// <summary>The share of the speed to shift up that is enough then.</summary>
    private const float EnoughSpeedAtLimiter = 0.85f;

    /// <summary>The share of the rev range from which the engine is at its end.</summary>
    private const float LimiterRevs = 0.98f;

    private int _targetGear;
    private float _secondsAtLimiter;
    private float _gearChangeLeft;
    private bool _isLastShiftRequestUp;

    public Gear[] gears { get; set; } = [];
    public float finalRatio { get; set; } = 3.23f;

    /// <summary>Index into the gears. 0 is first gear, and reverse uses its ratio.</summary>
    public int currentGear { get; private set; }

    /// <summary>1 for forward, -1 for reverse.</summary>
    public int direction { get; private set; } = 1;
    public bool NGear { get; private set; }
    public bool changingGear { get; private set; }

    public bool AutomaticGear { get; private set; } = true;
    public bool UseAutomaticClutch { get; private set; } = true;
    public float gearShiftingDelay { get; set; } = 0.35f;
    public float gearShiftUpRPM { get; set; } = 6500;
    public float gearShiftDownRPM { get; set; } = 3500;
    public float gearShiftDownSpeedMargin { get; set; } = 10;

    /// <summary>In km/h.</summary>
    public float currentGearMaxSpeed { get; private set; }
    public float currentGearShiftUpSpeed { get; private set; }

    public float currentGearRatio => gears[currentGear].maxRatio;

    public void SetIsNeutralGear(bool isNeutralGear) => NGear = isNeutralGear;

    public void SetIsAutomaticGearbox(bool isAutomaticGearbox)
    {
        AutomaticGear = UseAutomaticClutch = isAutomaticGearbox;
        var racing = GetRacingBehaviour();
        gearShiftingDelay = isAutomaticGearbox ? racing.gearShiftingDelay : racing.gearShiftingDelayManualGearbox;
    }

    public void ShiftGearUp()
    {
        if (!changingGear && currentGear < gears.Length - 1)
            ChangeGear(direction < 0 ? 0 : currentGear + 1);
    }

    /// <summary>Shifting down from first gear selects reverse.</summary>
    public void ShiftGearDown()
    {
        if (!changingGear)
            ChangeGear(currentGear - 1);
    }

    public void GearShiftTo(int gear)
    {
        if (gear >= Reverse && gear < gears.Length && gear != currentGear)
            ChangeGear(gear);
    }

    private void ChangeGear(int gear)
    {
        if (NGear)
            return;
        (_targetGear, _gearChangeLeft, changingGear) = (gear, gearShiftingDelay, true);
        _isLastShiftRequestUp = currentGear < gear;
        // The automatic gearbox shifts down by this speed, so an early manual shift must not lower it.
        if (_isLastShiftRequestUp)
            gears[currentGear].gearShiftUpSpeed = AutomaticGear ? speed : MathF.Max(speed, currentGearShiftUpSpeed);
    }

    private void AdvanceGearChange(float step)
    {
        if (!changingGear || (_gearChangeLeft -= step) > 1e-5f)
            return;
        (currentGear, direction, changingGear) = (Math.Max(0, _targetGear), _targetGear == Reverse ? -1 : 1, false);
    }

    private void DropGearChange()
    {
        (currentGear, direction) = (0, 1);
        changingGear = _isLastShiftRequestUp = false;
    }

    private void UpdateGearSpeeds()
    {
        var circumference = FrontLeftWheelCollider.WheelCollider.Radius * MathF.Tau;
        currentGearMaxSpeed = maxEngineRPM * circumference * 60 / (currentGearRatio * finalRatio * 1000);
        currentGearShiftUpSpeed = currentGearMaxSpeed * gearShiftUpRPM / maxEngineRPM;
    }

    private void ShiftAutomatically(float step)
    {
        _secondsAtLimiter = engineRPM >= LimiterRevs * maxEngineRPM && !_driftModule.IsDrifting ? _secondsAtLimiter + step : 0;
        if (direction < 0 || changingGear || !isAllWheelGrounded)
            return;
        var speedToShiftUp = currentGearShiftUpSpeed * (_secondsAtLimiter < MaxSecondsAtLimiter ? 1 : EnoughSpeedAtLimiter);
        if (currentGear < gears.Length - 1 && engineRPM >= gearShiftUpRPM && speed >= speedToShiftUp)
            ChangeGear(currentGear + 1);
        else if (
            currentGear >= 1
            && speed < gears[currentGear - 1].gearShiftUpSpeed - gearShiftDownSpeedMargin
            && (!_driftModule.IsDrifting || engineRPM <= gearShiftDownRPM)
        )
            ChangeGear(currentGear - 1);
    }

    /// <summary>Holding the brake of a stopped car selects reverse. Releasing it or pressing the throttle selects first gear.</summary>
    private void ReverseAutomatically()
    {
        var forwardSpeed = LocalVelocity.Z;
        if (brakeInput > 0.9f && direction == 1 && forwardSpeed < 1 && Body.Velocity.Length() < ReverseBelow)
            ChangeGear(Reverse);
        else if (throttleInput < 0.1f && direction == -1 && forwardSpeed > -1)
            ChangeGear(0);
    }
}
