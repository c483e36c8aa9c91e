/*
 * Lets the player adjust one camera mode through a single set of controls that several adjustments
 * share. Initialize builds one CameraCustomValueSlider per adjustment, Show attaches the first to
 * the controls, a selection in the row of buttons swaps it for another, and Hide detaches the
 * current one. The subclasses supply the mode and the adjustments, each bound to a range and to a
 * property of the mode's service. Call SetDependencies first, then Initialize, then Show and Hide
 * in turn.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using Orbit = Slipline.Game.Presentation.OrbitRigCameraCustomValuesSaveEntity;
using Seat = Slipline.Game.Presentation.FirstPersonRigCameraCustomValuesSaveEntity;

namespace Slipline.Game.Presentation;

/// <summary>Where the player adjusts the camera of one mode.</summary>
public interface ICameraCustomValuesUIPanel
{
    GameCameraMode GetCameraMode();
    void Initialize();
    void Show();
    void Hide();
}

public sealed class DummyCameraCustomValuesUIPanel : ICameraCustomValuesUIPanel
{
    public GameCameraMode GetCameraMode() => GameCameraMode.Undefined;

    public void Initialize() { }

    public void Show() { }

    public void Hide() { }
}

/// <summary>One slider for all adjustments: a row of buttons chooses which of them it moves.</summary>
public abstract class CameraCustomValuesUIPanel : UiComponent, ICameraCustomValuesUIPanel
{
    /// <summary>
    /// Parallel to the buttons of CustomValuesSwitchers, whose reported index is used here
    /// unchanged. Empty until Initialize, so Show and Hide need that call first.
    /// </summary>
    private CameraCustomValueSlider[] _customValueSliders = [];
    private int _selectionIndex;

    public required SceneObject Holder { get; init; }

    /// <summary>In the order of the panel's adjustments.</summary>
    public required ISegmentButtonsBlock CustomValuesSwitchers { get; init; }
    public required CameraValueControls Controls { get; init; }

    public abstract GameCameraMode GetCameraMode();

    /// <summary>
    /// Run it once: a second call would subscribe the selection handler again.
    /// </summary>
    public void Initialize()
    {
        _customValueSliders = [.. CreateSliders()];
        CustomValuesSwitchers.onSelectionChanged += OnCustomParameterSelectionChanged;
        Holder.SetActive(false);
    }

    public void Show()
    {
        _selectionIndex = 0;
        Holder.SetActive(true);
        // Selects without notifying, since the next line activates the first adjustment itself.
        // The handler would activate it too, and its slider handlers would then be attached twice.
        CustomValuesSwitchers.ForceSelectAtIndexWithoutNotify(0);
        _customValueSliders[0].Activate();
    }

    public void Hide()
    {
        Holder.SetActive(false);
        // Takes the handlers off the shared controls. Show starts again at index 0, so an
        // adjustment left attached here would keep reacting to the slider beside the first one.
        _customValueSliders[_selectionIndex].Deactivate();
    }

    protected abstract IEnumerable<CameraCustomValueSlider> CreateSliders();

    private void OnCustomParameterSelectionChanged(int index)
    {
        // Detach before attaching, or one drag would write to both adjustments. Going from 0 to 2
        // detaches 0 and attaches 2; selecting the current index again detaches and reattaches it,
        // leaving it attached once.
        _customValueSliders[_selectionIndex].Deactivate();
        _selectionIndex = index;
        _customValueSliders[index].Activate();
    }
}

public abstract class OrbitRigCameraCustomValuesUIPanel<TService> : CameraCustomValuesUIPanel
    where TService : class, IOrbitRigCameraCustomValuesService
{
    private TService _values = null!;

    public void SetDependencies(TService values) => _values = values;

    /// <summary>
    /// The lambdas look up _values at each call, but the reset methods are bound to the service
    /// present now. SetDependencies must therefore come before Initialize, and a service set later
    /// would not receive the resets.
    /// </summary>
    protected override IEnumerable<CameraCustomValueSlider> CreateSliders() =>
        [
            new(Controls, Orbit.FovRange, () => _values.FOV, value => _values.FOV = value, _values.ResetFov),
            new(Controls, Orbit.HeightRange, () => _values.Height, value => _values.Height = value, _values.ResetHeight),
            new(Controls, Orbit.DistanceRange, () => _values.Distance, value => _values.Distance = value, _values.ResetDistance),
            new(Controls, Orbit.TiltRange, () => _values.Tilt, value => _values.Tilt = value, _values.ResetTilt),
            new(
                Controls,
                Orbit.OrbitDurationRange,
                () => _values.OrbitDuration,
                value => _values.OrbitDuration = value,
                _values.ResetOrbitDuration
            ),
            new(Controls, Orbit.DynamicRange, () => _values.Dynamic, value => _values.Dynamic = value, _values.ResetDynamic),
        ];
}

public sealed class ThirdPersonRigCameraCustomValuesUIPanel : OrbitRigCameraCustomValuesUIPanel<IThirdPersonRigCameraCustomValuesService>
{
    public override GameCameraMode GetCameraMode() => GameCameraMode.TPV_Rig;
}

public sealed class DistantThirdPersonRigCameraCustomValuesUIPanel
    : OrbitRigCameraCustomValuesUIPanel<IDistantThirdPersonRigCameraCustomValuesService>
{
    public override GameCameraMode GetCameraMode() => GameCameraMode.DistantTPV_Rig;
}

public sealed class FirstPersonRigCameraCustomValuesUIPanel : CameraCustomValuesUIPanel
{
    private IFirstPersonRigCameraCustomValuesService _values = null!;

    public void SetDependencies(IFirstPersonRigCameraCustomValuesService values) => _values = values;

    public override GameCameraMode GetCameraMode() => GameCameraMode.FPV_Rig;

    /// <summary>
    /// The order must match the buttons: index 2, for example, is the forward offset.
    /// </summary>
    protected override IEnumerable<CameraCustomValueSlider> CreateSliders() =>
        [
            new(Controls, Seat.FovRange, () => _values.FOV, value => _values.FOV = value, _values.ResetFov),
            new(
                Controls,
                Seat.VerticalOffsetRange,
                () => _values.VerticalOffset,
                value => _values.VerticalOffset = value,
                _values.ResetVerticalOffset
            ),
            new(
                Controls,
                Seat.HorizontalOffsetRange,
                () => _values.HorizontalOffset,
                value => _values.HorizontalOffset = value,
                _values.ResetHorizontalOffset
            ),
            new(Controls, Seat.DynamicRange, () => _values.Dynamic, value => _values.Dynamic = value, _values.ResetDynamic),
        ];
}
