/*
 * Shows the settings panel of the current race camera and swaps it when the camera mode changes.
 * The field _shown holds a dummy while no panel is displayed, so it can be hidden without a null
 * check. Given panels are connected on waking, optional ones when they are built. The next-camera
 * button changes the mode, and the panel follows through onCameraModeChanged.
 */
using Slipline.Game.Driving;
using Slipline.Game.Presentation;

namespace Slipline.Game.Menu;

/// <summary>The settings of the current race camera.</summary>
public sealed class CameraSettingsTab : SettingsTab
{
    private IGameCameraService _camera = null!;
    private IPlayerCarService _playerCar = null!;
    private ISceneObjectInstantiator _instantiator = null!;
    private ICameraCustomValuesUIPanel _shown = new DummyCameraCustomValuesUIPanel();

    public required List<CameraCustomValuesUIPanel> Panels { get; init; }

    /// <summary>Panels of cameras that are not always bound. Each is created when its camera is first selected.</summary>
    public required IReadOnlyDictionary<GameCameraMode, Template<CameraCustomValuesUIPanel>> OptionalPanels { get; init; }

    public override bool WantsClearView => _playerCar.HasPlayers;

    public void SetDependencies(IGameCameraService camera, IPlayerCarService playerCar, ISceneObjectInstantiator instantiator)
    {
        _camera = camera;
        _playerCar = playerCar;
        _instantiator = instantiator;
    }

    protected override void OnWake()
    {
        foreach (var panel in Panels)
            Connect(panel);
    }

    protected override void ShowValues()
    {
        _camera.onCameraModeChanged += ShowPanel;
        // Called directly as well, because the mode may have changed while the tab was not
        // listening.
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
        // In the garage the race cameras stay hidden.
        if (!_playerCar.HasPlayers)
            _camera.HideCamera();
    }

    private void Connect(CameraCustomValuesUIPanel panel)
    {
        panel.Initialize();
        panel.Controls.NextCameraButton.Clicked += NextCamera;
    }

    private void ShowPanel()
    {
        // Hiding comes first because the old and the new panel can be the same one, which would
        // otherwise end up hidden.
        _shown.Hide();
        _shown = PanelOf(_camera.GetCameraMode());
        _shown.Show();
    }

    private ICameraCustomValuesUIPanel PanelOf(GameCameraMode mode)
    {
        // Also finds optional panels built earlier, since they are added to this list.
        if (Panels.Find(panel => panel.GetCameraMode() == mode) is { } known)
            return known;
        if (!OptionalPanels.TryGetValue(mode, out var template))
            return new DummyCameraCustomValuesUIPanel();
        var built = _instantiator.InstantiateWithDependencies(template, Transform);
        Panels.Add(built);
        // OnWake went through the list before this panel existed, so without this call it would
        // not be initialized and its button would not change the camera.
        Connect(built);
        return built;
    }
}
