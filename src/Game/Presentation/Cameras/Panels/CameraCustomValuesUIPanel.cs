using Slipline.Engine.Ui;
using Slipline.Game.Ui;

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
    private CameraCustomValueSlider[] _customValueSliders = [];
    private int _selectionIndex;

    public required SceneObject Holder { get; init; }

    /// <summary>In the order of the panel's adjustments.</summary>
    public required ISegmentButtonsBlock CustomValuesSwitchers { get; init; }
    public required CameraValueControls Controls { get; init; }

    public abstract GameCameraMode GetCameraMode();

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
        CustomValuesSwitchers.ForceSelectAtIndexWithoutNotify(0);
        _customValueSliders[0].Activate();
    }

    public void Hide()
    {
        Holder.SetActive(false);
        _customValueSliders[_selectionIndex].Deactivate();
    }

    protected abstract IEnumerable<CameraCustomValueSlider> CreateSliders();

    protected CameraCustomValueSlider Value(float least, float most, Func<float> get, Action<float> set, Action reset) =>
        new(Controls, new(least, most), get, set, reset);

    private void OnCustomParameterSelectionChanged(int index)
    {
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

    protected override IEnumerable<CameraCustomValueSlider> CreateSliders() =>
        [
            Value(-20, 40, () => _values.FOV, value => _values.FOV = value, _values.ResetFov),
            Value(-1.15f, 1, () => _values.Height, value => _values.Height = value, _values.ResetHeight),
            Value(-2, 2, () => _values.Distance, value => _values.Distance = value, _values.ResetDistance),
            Value(-3, 3, () => _values.Tilt, value => _values.Tilt = value, _values.ResetTilt),
            Value(0, 60, () => _values.OrbitDuration, value => _values.OrbitDuration = value, _values.ResetOrbitDuration),
            Value(0, 2, () => _values.Dynamic, value => _values.Dynamic = value, _values.ResetDynamic),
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

    protected override IEnumerable<CameraCustomValueSlider> CreateSliders() =>
        [
            Value(-20, 20, () => _values.FOV, value => _values.FOV = value, _values.ResetFov),
            Value(-0.1f, 0.1f, () => _values.VerticalOffset, value => _values.VerticalOffset = value, _values.ResetVerticalOffset),
            Value(0, 0.3f, () => _values.HorizontalOffset, value => _values.HorizontalOffset = value, _values.ResetHorizontalOffset),
            Value(0, 2, () => _values.Dynamic, value => _values.Dynamic = value, _values.ResetDynamic),
        ];
}
