namespace Slipline.Game.Driving;

/// <summary>Puts together what the driver's hands do, by whatever means. Switched off, it reads nothing.</summary>
public sealed class CarMobileInputReader : Component, ICarMobileInputReader
{
    private DriverKeys _keys = null!;

    public float ThrottleInput { get; private set; }
    public float BrakeInput { get; private set; }
    public float HandbrakeInput { get; private set; }
    public float SteerInput { get; private set; }
    public bool IsGearShiftUpClicked { get; private set; }
    public bool IsGearShiftDownClicked { get; private set; }

    public void ReadInput()
    {
        if (!SceneObject.ActiveInHierarchy)
        {
            ResetInput();
            return;
        }
        _keys.Read(Host.Clock.DeltaTime);
        (ThrottleInput, BrakeInput, HandbrakeInput, SteerInput) = (_keys.Throttle, _keys.Brake, _keys.Handbrake, _keys.Steer);
        (IsGearShiftUpClicked, IsGearShiftDownClicked) = (_keys.IsGearUpPressed, _keys.IsGearDownPressed);
    }

    public void ResetInput()
    {
        _keys?.Release();
        ThrottleInput = BrakeInput = HandbrakeInput = SteerInput = 0;
        IsGearShiftUpClicked = IsGearShiftDownClicked = false;
    }

    protected override void OnWake() => _keys = new DriverKeys(Host.Input);
    protected override void OnEnabled() => ResetInput();
    protected override void OnDisabled() => ResetInput();
}
