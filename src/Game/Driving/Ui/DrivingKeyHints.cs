using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Shows the driving keys until the player has driven for a while, and again after a switch to the manual gearbox.</summary>
public sealed class DrivingKeyHints : Component, IUpdate
{
    /// <summary>Seconds on the throttle. The hints fade during the last one.</summary>
    private const float SecondsShown = 10;

    private ICarMobileInputReader _hands = null!;
    private IPlayerManualGearboxService _gearbox = null!;
    private float _secondsLeft = SecondsShown;

    public required CanvasGroup Hints { get; init; }

    public void SetDependencies(ICarMobileInputReader hands, IPlayerManualGearboxService gearbox) => (_hands, _gearbox) = (hands, gearbox);

    public void Update()
    {
        if (_secondsLeft < 1 || _hands.ThrottleInput > 0)
            _secondsLeft = MathF.Max(0, _secondsLeft - Host.Clock.DeltaTime);
        Hints.Alpha = MathF.Min(_secondsLeft, 1);
        Hints.SceneObject.SetActive(_secondsLeft > 0 && !Host.Input.IsByTouch);
    }

    protected override void OnWake() => _gearbox.onGearboxTypeChanged += OnGearboxChanged;

    protected override void OnDestroyed() => _gearbox.onGearboxTypeChanged -= OnGearboxChanged;

    private void OnGearboxChanged(GearboxType gearboxType)
    {
        if (gearboxType == GearboxType.Manual)
            _secondsLeft = SecondsShown;
    }
}
