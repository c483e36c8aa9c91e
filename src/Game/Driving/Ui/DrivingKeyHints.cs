using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Tells the keys until the player has driven for a while, and again when he takes over the gears.</summary>
public sealed class DrivingKeyHints : Component, IUpdate
{
    /// <summary>On the throttle. In the last one they fade.</summary>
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
