/*
 * Moves its element up by Rise while the camera shows a view from the seat, and back otherwise. It
 * listens to the camera only while enabled, so SetDependencies has to come before that.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Presentation;

namespace Slipline.Content.Screens;

/// <summary>Raises an element at the lower left in the driver's seat, where it would hide the door mirror.</summary>
internal sealed class AboveDoorMirror : UiComponent
{
    private const float Rise = 362;

    private IGameCameraService? _camera;
    private Vector2 _place;

    public void SetDependencies(IGameCameraService camera) => _camera = camera;

    protected override void OnWake() => _place = RectTransform.AnchoredPosition;

    protected override void OnEnabled()
    {
        if (_camera != null)
            _camera.onCameraModeChanged += Arrange;
        // The mode may have changed while nothing was listening.
        Arrange();
    }

    protected override void OnDisabled()
    {
        if (_camera != null)
            _camera.onCameraModeChanged -= Arrange;
    }

    private void Arrange()
    {
        // Without a camera this is false, and the element keeps its place.
        var isInSeat = _camera?.ShownMode is GameCameraMode.FPV or GameCameraMode.FPV_Rig;
        RectTransform.AnchoredPosition = isInSeat ? _place + new Vector2(0, Rise) : _place;
    }
}
