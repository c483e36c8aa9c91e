/*
 * Connects four number fields to the pitch, distance, height and field of view of the chase
 * camera. SetDependencies stores the camera provider, OnWake attaches the fields to it, and Show
 * fills them with the camera's current values. From then on, each edit goes straight to the
 * camera. Hide raises onHidden, by which DevPanelScreen brings its own content back.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Developer;

/// <summary>Edits the older chase camera while the game runs. The values are not saved.</summary>
public sealed class DevPanelCameraInfo : Component
{
    private IThirdPersonGameCameraScriptProvider? _cameras;

    public event Action? onHidden;

    public required SceneObject Holder { get; init; }
    public required Button CloseButton { get; init; }
    public required NumberField AngleField { get; init; }
    public required NumberField DistanceField { get; init; }
    public required NumberField HeightField { get; init; }
    public required NumberField FovField { get; init; }

    /// <summary>Shown if the older cameras are bound. Otherwise <see cref="NoCameraNotice"/> is shown.</summary>
    public required SceneObject Fields { get; init; }
    public required SceneObject NoCameraNotice { get; init; }

    /// <summary>
    /// An empty list gives null, which selects the notice. More than one provider makes
    /// SingleOrDefault throw.
    /// </summary>
    public void SetDependencies(IReadOnlyList<IThirdPersonGameCameraScriptProvider> cameras) => _cameras = cameras.SingleOrDefault();

    public void Show()
    {
        Holder.SetActive(true);
        Fields.SetActive(_cameras != null);
        NoCameraNotice.SetActive(_cameras == null);
        // Without a camera script, the fields keep what they last held.
        if (_cameras?.CameraScript is not { } camera)
            return;
        // Setting without notifying keeps ValueChanged from writing the values just read back to
        // the camera.
        AngleField.SetValueWithoutNotify(camera.BaseVariables.Pitch);
        DistanceField.SetValueWithoutNotify(camera.BaseVariables.Distance);
        HeightField.SetValueWithoutNotify(camera.BaseVariables.Height);
        FovField.SetValueWithoutNotify(camera.FovVariables.Fov);
    }

    public void Hide()
    {
        Holder.SetActive(false);
        onHidden?.Invoke();
    }

    protected override void OnWake()
    {
        CloseButton.Clicked += Hide;
        // SetDependencies must have run by now, as the fields are attached nowhere else.
        if (_cameras is not { } cameras)
            return;
        // The handlers ask the provider for the script at each edit, so a replaced camera is
        // followed.
        AngleField.ValueChanged += value => cameras.CameraScript.BaseVariables.Pitch = value;
        DistanceField.ValueChanged += value => cameras.CameraScript.BaseVariables.Distance = value;
        HeightField.ValueChanged += value => cameras.CameraScript.BaseVariables.Height = value;
        FovField.ValueChanged += value => cameras.CameraScript.FovVariables.Fov = value;
    }
}
