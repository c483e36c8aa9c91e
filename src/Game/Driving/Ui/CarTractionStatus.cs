/*
 * Offers the drift indicator in two forms: one that ignores the car, and one that follows its
 * events. The lit state is not stored here: Refresh reads IsDoingDrift when traction becomes
 * stable, a drift starts, the component is enabled or a car is set. Handlers are attached while
 * the component is active, and _isSubscribed pairs each attachment with one removal.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Shows whether the car is drifting.</summary>
public abstract class ICarTractionStatusIndicator : UiComponent
{
    public abstract void SetCarController(ICarController carController);
}

/// <summary>For dashboards without the indicator.</summary>
public sealed class DummyCarTractionStatusIndicator : ICarTractionStatusIndicator
{
    public override void SetCarController(ICarController carController) { }
}

/// <summary>Lights up while the car drifts.</summary>
public sealed class CarTractionStatusButton : ICarTractionStatusIndicator
{
    private ICarController? _carController;
    private bool _isSubscribed;

    public required SceneObject DoingDriftIndicator { get; init; }

    public override void SetCarController(ICarController carController)
    {
        // The old car has to lose the handlers before the field changes, since Unsubscribe reaches
        // it through the field.
        Unsubscribe();
        _carController = carController;
        if (!SceneObject.ActiveInHierarchy)
            return;
        Subscribe();
        Refresh();
    }

    protected override void OnEnabled()
    {
        Subscribe();
        Refresh();
    }

    protected override void OnDisabled() => Unsubscribe();

    private void Refresh()
    {
        // A missing or destroyed car leaves the indicator as it was.
        if (_carController is { IsPlatformObjectDestroyed: false } car)
            DoingDriftIndicator.SetActive(car.IsDoingDrift);
    }

    private void Subscribe()
    {
        if (_isSubscribed || _carController == null)
            return;
        _isSubscribed = true;
        // Both events share one handler, which asks the car for its state instead of inferring it
        // from the event.
        _carController.onStableTraction += Refresh;
        _carController.onStartDrift += Refresh;
    }

    private void Unsubscribe()
    {
        if (!_isSubscribed || _carController == null)
            return;
        _isSubscribed = false;
        _carController.onStableTraction -= Refresh;
        _carController.onStartDrift -= Refresh;
    }
}
