/*
 * Decides which camera of a race is active, from the player's saved choice and from whether the
 * seat is left. _gameCameraIndex points into Modes, ShownMode turns the choice into the mode on
 * the screen, and Current looks up the camera for it. LoadAsync must finish before a camera is
 * shown, since it loads the cameras and reads the saved index. The events are raised after a
 * switch, so listeners already read the new ShownMode.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Config;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

public sealed class GameCameraService(ISaveLoad saveLoad, IStaticDataProvider staticDataProvider, IReadOnlyList<IGameCamera> gameCameras)
    : IGameCameraService,
        IFirstPassLoader
{
    private const string GameCameraIndexSaveKey = "gm.cam.idx";

    private int _gameCameraIndex;
    private bool _isOutside;

    public event Action? onCameraShown;
    public event Action? onCameraHidden;
    public event Action? onCameraModeChanged;

    public int LoadPriority => 52;
    public VirtualCamera CurrentModeVirtualCamera => Current.VirtualCamera;

    /// <summary>The modes of the player's configuration that have a camera.</summary>
    private List<GameCameraMode> Modes =>
        field ??= [.. staticDataProvider.GetPlayerConfig().CameraModes.Where(mode => gameCameras.Any(camera => camera.CameraMode == mode))];

    /// <summary>
    /// While the seat is left, FPV_Rig gives way to TPV_Rig if that mode is available; other
    /// choices, FPV included, stay as they are.
    /// </summary>
    public GameCameraMode ShownMode =>
        _isOutside && GetCameraMode() == GameCameraMode.FPV_Rig && Modes.Contains(GameCameraMode.TPV_Rig)
            ? GameCameraMode.TPV_Rig
            : GetCameraMode();

    private IGameCamera Current => gameCameras.First(camera => camera.CameraMode == ShownMode);

    public async Task LoadAsync()
    {
        _gameCameraIndex = saveLoad.GetInt(GameCameraIndexSaveKey);
        // A saved index may not fit the configured modes: with three modes, a saved 3 falls back
        // to 0. The save keeps its number until ChangeCameraMode writes a new one.
        if (_gameCameraIndex < 0 || _gameCameraIndex >= Modes.Count)
            _gameCameraIndex = 0;
        foreach (var camera in gameCameras)
        {
            await camera.LoadAsync();
            camera.DeactivateCamera();
        }
    }

    public void CleanupAfterLoad()
    {
        foreach (var camera in gameCameras)
            camera.CleanupAfterLoad();
    }

    public void ResetCamera()
    {
        foreach (var camera in gameCameras)
            camera.ResetCamera();
    }

    public void SetCameraTarget(ICarController car)
    {
        foreach (var camera in gameCameras)
            camera.SetCameraTarget(car);
    }

    public void ShowCamera()
    {
        Current.ActivateCamera();
        onCameraShown?.Invoke();
    }

    public void MagicFixNanValues() => Current.MagicFixNanValues();

    public void HideCamera()
    {
        // Current depends on _isOutside, so the camera is switched off before the flag is cleared.
        // In the other order, a TPV_Rig camera standing in for FPV_Rig would stay active.
        Current.DeactivateCamera();
        _isOutside = false;
        onCameraHidden?.Invoke();
    }

    public void LeaveSeat(bool isOutside)
    {
        if (_isOutside == isOutside)
            return;
        var before = Current;
        _isOutside = isOutside;
        // The flag is kept even when nothing switches, so a hidden camera comes up in the right
        // mode at the next ShowCamera.
        if (Current == before || !before.VirtualCamera.SceneObject.ActiveSelf)
            return;
        before.DeactivateCamera();
        Current.ActivateCamera();
        onCameraModeChanged?.Invoke();
    }

    public GameCameraMode GetCameraMode() => Modes[_gameCameraIndex];

    public int GetCameraModeIndex() => _gameCameraIndex;

    public void ChangeCameraMode()
    {
        // The old camera must go before the index moves, since Current follows the index. The
        // index wraps: with three modes, 2 leads to 0.
        Current.DeactivateCamera();
        _gameCameraIndex = (_gameCameraIndex + 1) % Modes.Count;
        saveLoad.SetInt(GameCameraIndexSaveKey, _gameCameraIndex);
        Current.ActivateCamera();
        onCameraModeChanged?.Invoke();
    }
}
