/*
 * Shows one of two buttons, depending on the car's drift mode, and a click on either asks the car
 * for the opposite state. The car holds that state; Refresh reads it after a click, on enabling,
 * when a car is set and on the car's own events. The handlers are attached while the component is
 * enabled, and _isSubscribed keeps them from being attached twice.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Switches drift mode, and shows whether it is on.</summary>
public sealed class CarDriftModeButton : UiComponent
{
    private ICarController? _carController;
    private bool _isSubscribed;

    public required Button EnabledDriftModeButton { get; init; }
    public required Button DisabledDriftModeButton { get; init; }

    private bool HasCar => _carController is { IsPlatformObjectDestroyed: false };

    public void SetCarController(ICarController carController)
    {
        // Has to come before the field is replaced, because Unsubscribe works on the field: the
        // old car would otherwise keep the handlers.
        Unsubscribe();
        _carController = carController;
        // While inactive, the button just stores the car, and OnEnabled subscribes and refreshes
        // later.
        if (!SceneObject.ActiveInHierarchy)
            return;
        Subscribe();
        Refresh();
    }

    protected override void OnWake()
    {
        DisabledDriftModeButton.Clicked += () => Switch(true);
        EnabledDriftModeButton.Clicked += () => Switch(false);
    }

    protected override void OnEnabled()
    {
        Subscribe();
        Refresh();
    }

    protected override void OnDisabled() => Unsubscribe();

    private void Switch(bool isOn)
    {
        if (!HasCar)
            return;
        if (isOn)
            _carController!.TurnOnDriftMode();
        else
            _carController!.TurnOffDriftMode();
        // Updates the buttons at once, without relying on the car to raise an event for this
        // change.
        Refresh();
    }

    private void Refresh()
    {
        if (!HasCar)
            return;
        EnabledDriftModeButton.SceneObject.SetActive(_carController!.IsDriftModeTurnedOn);
        DisabledDriftModeButton.SceneObject.SetActive(!_carController.IsDriftModeTurnedOn);
    }

    private void Subscribe()
    {
        // OnEnabled may run before a car is set; SetCarController then makes up for the
        // subscription.
        if (_isSubscribed || _carController == null)
            return;
        _isSubscribed = true;
        _carController.onDriftModeEnabled += Refresh;
        _carController.onDriftModeDisabled += Refresh;
    }

    private void Unsubscribe()
    {
        if (!_isSubscribed || _carController == null)
            return;
        _isSubscribed = false;
        _carController.onDriftModeEnabled -= Refresh;
        _carController.onDriftModeDisabled -= Refresh;
    }
}
