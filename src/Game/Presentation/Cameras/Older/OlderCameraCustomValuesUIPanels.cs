/*
 * Builds the sliders with which the player adjusts the older chase and seat cameras. A slider gets
 * a range, a getter, a setter and a reset that work on the value service; the camera takes a
 * change over when its parameters fetcher hears onModificationChanged. SetDependencies must come
 * before CreateSliders, which already uses the service. The chase panel also reads the camera
 * script, for its labels.
 */
using static Slipline.Game.Presentation.FirstPersonCameraCustomValuesSaveEntity;
using static Slipline.Game.Presentation.ThirdPersonCameraCustomValuesSaveEntity;

namespace Slipline.Game.Presentation;

public sealed class ThirdPersonCameraCustomValuesUIPanel : CameraCustomValuesUIPanel
{
    // The labels show the camera's own value plus the adjustment, shifted by these amounts.
    private const float HeightLabelShift = 0.23f;
    private const float DistanceLabelShift = -0.64f;
    private const float AngleLabelShift = 4.23f;
    /// <summary>
    /// With the default Fov of 63 the label offset is 49.25, so an adjustment of 2 reads as 51.25.
    /// </summary>
    private const float FovLabelShift = -13.75f;

    private IThirdPersonGameCameraScriptProvider _cameras = null!;
    private IThirdPersonCameraCustomValuesService _values = null!;

    /// <summary>
    /// Looked up at each use, so the labels follow the CameraScript that the provider gives at that
    /// moment.
    /// </summary>
    private TPVBaseVariables Base => _cameras.CameraScript.BaseVariables;

    public void SetDependencies(IThirdPersonGameCameraScriptProvider cameras, IThirdPersonCameraCustomValuesService values)
    {
        _cameras = cameras;
        _values = values;
    }

    public override GameCameraMode GetCameraMode() => GameCameraMode.TPV;

    /// <summary>
    /// The lambdas read _values when they run, but the reset method groups bind to the service held
    /// now. Sliders built before another SetDependencies call would still reset the earlier
    /// service.
    /// </summary>
    protected override IEnumerable<CameraCustomValueSlider> CreateSliders() =>
        [
            new(Controls, HeightRange, () => _values.Height, value => _values.Height = value, _values.ResetHeight)
            {
                // The fetcher puts the player's adjustment into BaseModifiers and not into Base,
                // so the label counts it once.
                LabelOffset = () => Base.Height + HeightLabelShift,
            },
            new(Controls, DistanceRange, () => _values.Distance, value => _values.Distance = value, _values.ResetDistance)
            {
                LabelOffset = () => Base.Distance + DistanceLabelShift,
            },
            new(Controls, AngleRange, () => _values.Angle, value => _values.Angle = value, _values.ResetAngle)
            {
                LabelOffset = () => Base.Pitch + AngleLabelShift,
            },
            new(Controls, FovRange, () => _values.FOV, value => _values.FOV = value, _values.ResetFov)
            {
                LabelOffset = () => _cameras.CameraScript.FovVariables.Fov + FovLabelShift,
            },
            new(Controls, DynamicRange, () => _values.Dynamic, value => _values.Dynamic = value, _values.ResetDynamic),
            new(
                Controls,
                OrbitDurationRange,
                () => _values.OrbitDuration,
                value => _values.OrbitDuration = value,
                _values.ResetOrbitDuration
            ),
        ];
}

public sealed class FirstPersonCameraCustomValuesUIPanel : CameraCustomValuesUIPanel
{
    private IFirstPersonCameraCustomValuesService _values = null!;

    public void SetDependencies(IFirstPersonCameraCustomValuesService values) => _values = values;

    public override GameCameraMode GetCameraMode() => GameCameraMode.FPV;

    /// <summary>
    /// The ranges match the inclusive limits of IsValid, 6 either way and 0 to 1, so a value within
    /// them passes that check.
    /// </summary>
    protected override IEnumerable<CameraCustomValueSlider> CreateSliders() =>
        [
            new(Controls, new(-MaxFovChange, MaxFovChange), () => _values.FOV, value => _values.FOV = value, _values.ResetFov),
            new(Controls, new(0, 1), () => _values.Dynamic, value => _values.Dynamic = value, _values.ResetDynamic),
        ];
}
