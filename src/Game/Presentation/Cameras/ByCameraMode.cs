/*
 * Two components that react to a change of camera mode, one by switching objects and one by moving
 * its own object. Both get the camera service through SetDependencies, subscribe to its mode event
 * while they are in use, and read ShownMode at once so that they need not wait for the first
 * change. The switching one must also be told to listen; the moving one needs no more than to be
 * enabled.
 */
namespace Slipline.Game.Presentation;

/// <summary>
/// Shows one of several objects depending on the camera mode, such as parts that are visible only from the driver's seat. It
/// follows the mode only in the car that the player races; elsewhere the fallback is shown.
/// </summary>
public sealed class UpdateSceneObjectActivationFromGameCameraMode : Component
{
    private IGameCameraService? _camera;
    private bool _isListening;
    private bool _isTurnedOn;

    public readonly record struct Activator(GameCameraMode CameraMode, SceneObject Obj);

    public required IReadOnlyList<Activator> Activators { get; init; }
    public SceneObject? FallbackActiveObject { get; init; }

    /// <summary>
    /// Has to run before StartListen or enabling, since the camera's arrival does not itself start
    /// anything.
    /// </summary>
    public void SetDependencies(IGameCameraService camera) => _camera = camera;

    public void StartListen()
    {
        _isListening = true;
        TryTurnOn();
    }

    public void StopListen()
    {
        _isListening = false;
        TryTurnOff();
    }

    protected override void OnEnabled()
    {
        // The wish to listen outlives a disabled spell, so enabling picks it up again. Without it,
        // the fallback is shown.
        if (_isListening)
            TryTurnOn();
        else
            Show(null);
    }

    protected override void OnDisabled() => TryTurnOff();

    private void TryTurnOn()
    {
        // StartListen and OnEnabled can both lead here; the flag keeps the handler from being
        // subscribed twice.
        if (_isTurnedOn || _camera == null)
            return;
        _isTurnedOn = true;
        _camera.onCameraModeChanged += ShowForMode;
        ShowForMode();
    }

    private void TryTurnOff()
    {
        if (!_isTurnedOn)
            return;
        _isTurnedOn = false;
        _camera!.onCameraModeChanged -= ShowForMode;
        Show(null);
    }

    private void ShowForMode()
    {
        var mode = _camera!.ShownMode;
        // The first entry for the mode wins, and later duplicates are ignored.
        foreach (var activator in Activators)
        {
            if (activator.CameraMode != mode)
                continue;
            Show(activator.Obj);
            return;
        }
        Show(null);
    }

    private void Show(SceneObject? chosen)
    {
        // Switches everything off first and the chosen object on last. An object listed for two
        // modes, or one that is also the fallback, therefore ends up active when it is chosen.
        foreach (var activator in Activators)
            activator.Obj.SetActive(false);
        FallbackActiveObject?.SetActive(chosen == null);
        chosen?.SetActive(true);
    }
}

/// <summary>Moves its object to another place for each camera mode.</summary>
public sealed class UpdatePositionFromGameCameraMode : Component
{
    private IGameCameraService? _camera;

    public readonly record struct Pos(GameCameraMode CameraMode, Vector3 Position);

    public IReadOnlyList<Pos> PositionsFromMode { get; init; } = [new(GameCameraMode.FPV, new(0, 0, 4))];
    public Vector3 FallbackPosition { get; init; }

    public void SetDependencies(IGameCameraService camera) => _camera = camera;

    protected override void OnEnabled()
    {
        if (_camera == null)
            return;
        UpdatePositionFromMode();
        _camera.onCameraModeChanged += UpdatePositionFromMode;
    }

    protected override void OnDisabled()
    {
        if (_camera != null)
            _camera.onCameraModeChanged -= UpdatePositionFromMode;
    }

    private void UpdatePositionFromMode()
    {
        var mode = _camera!.ShownMode;
        var position = FallbackPosition;
        // Runs backwards so that the earliest of several entries for one mode is written last and
        // wins.
        for (var i = PositionsFromMode.Count - 1; i >= 0; i--)
            if (PositionsFromMode[i].CameraMode == mode)
                position = PositionsFromMode[i].Position;
        Transform.LocalPosition = position;
    }
}
