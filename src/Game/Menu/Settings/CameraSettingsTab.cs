using Slipline.Game.Presentation.Cameras;

namespace Slipline.Game.Menu;

/// <summary>Shows what can be adjusted about the camera that races are seen through now.</summary>
public sealed class CameraSettingsTab : SettingsTab
{
    private IGameCameraService _camera = null!;
    private ICameraCustomValuesUIPanel _shown = new DummyCameraCustomValuesUIPanel();

    public required IReadOnlyList<CameraCustomValuesUIPanel> Panels { get; init; }

    public void SetDependencies(IGameCameraService camera) => _camera = camera;

    protected override void OnWake() { foreach (var panel in Panels) panel.Initialize(); }

    protected override void ShowValues()
    {
        _camera.onCameraModeChanged += ShowPanel;
        ShowPanel();
    }

    protected override void OnDisabled()
    {
        _camera.onCameraModeChanged -= ShowPanel;
        _shown.Hide();
        _shown = new DummyCameraCustomValuesUIPanel();
    }

    private void ShowPanel()
    {
        var mode = _camera.GetCameraMode();
        _shown.Hide();
        _shown = Panels.FirstOrDefault(panel => panel.GetCameraMode() == mode) ?? (ICameraCustomValuesUIPanel)new DummyCameraCustomValuesUIPanel();
        _shown.Show();
    }
}
