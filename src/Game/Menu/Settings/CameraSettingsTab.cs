using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Presentation;

namespace Slipline.Game.Menu;

/// <summary>Shows what can be adjusted about the camera that races are seen through now.</summary>
public sealed class CameraSettingsTab : SettingsTab
{
    private IGameCameraService _camera = null!;
    private IPlayerCarService _playerCar = null!;
    private ICameraCustomValuesUIPanel _shown = new DummyCameraCustomValuesUIPanel();

    public required IReadOnlyList<CameraCustomValuesUIPanel> Panels { get; init; }
    public required IReadOnlyList<Button> NextCameraButtons { get; init; }

    public override bool WantsClearView => _playerCar.HasPlayers;

    public void SetDependencies(IGameCameraService camera, IPlayerCarService playerCar) => (_camera, _playerCar) = (camera, playerCar);

    protected override void OnWake()
    {
        foreach (var panel in Panels)
            panel.Initialize();
        foreach (var button in NextCameraButtons)
            button.Clicked += NextCamera;
    }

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

    private void NextCamera()
    {
        _camera.ChangeCameraMode();
        // The garage keeps its own camera.
        if (!_playerCar.HasPlayers)
            _camera.HideCamera();
    }

    private void ShowPanel()
    {
        var mode = _camera.GetCameraMode();
        _shown.Hide();
        _shown =
            Panels.FirstOrDefault(panel => panel.GetCameraMode() == mode)
            ?? (ICameraCustomValuesUIPanel)new DummyCameraCustomValuesUIPanel();
        _shown.Show();
    }
}
