using Slipline.Engine.Ui;
using Slipline.Game.Services;

namespace Slipline.Game.Driving;

/// <summary>
/// Shows the driving keys on the first rides until the player has driven for a while, and again after a switch to the manual gearbox.
/// </summary>
public sealed class DrivingKeyHints : Component, IUpdate
{
    /// <summary>Seconds on the throttle. The hints fade during the last one.</summary>
    private const float SecondsShown = 7;

    /// <summary>Rides with the hints. The settings list all keys.</summary>
    private const int FirstRides = 2;

    private ICarMobileInputReader _hands = null!;
    private IPlayerManualGearboxService _gearbox = null!;
    private IAnyRaceAnalytics _rides = null!;
    private float _secondsLeft;

    public required CanvasGroup Hints { get; init; }

    public void SetDependencies(ICarMobileInputReader hands, IPlayerManualGearboxService gearbox, IAnyRaceAnalytics rides) =>
        (_hands, _gearbox, _rides) = (hands, gearbox, rides);

    public void Update()
    {
        if (_secondsLeft < 1 || _hands.ThrottleInput > 0)
            _secondsLeft = MathF.Max(0, _secondsLeft - Host.Clock.DeltaTime);
        Hints.Alpha = MathF.Min(_secondsLeft, 1);
        Hints.SceneObject.SetActive(_secondsLeft > 0 && !Host.Input.IsByTouch);
    }

    protected override void OnWake()
    {
        _gearbox.onGearboxTypeChanged += OnGearboxChanged;
        _secondsLeft = _rides.GetStartedRacesCount() <= FirstRides ? SecondsShown : 0;
    }

    protected override void OnDestroyed() => _gearbox.onGearboxTypeChanged -= OnGearboxChanged;

    private void OnGearboxChanged(GearboxType gearboxType)
    {
        if (gearboxType == GearboxType.Manual)
            _secondsLeft = SecondsShown;
    }
}
