using Slipline.Engine.Ui;
using Slipline.Game.Presentation;

namespace Slipline.Content.Screens;

/// <summary>Arranges a part of the HUD anew whenever the camera enters or leaves the driver's seat.</summary>
internal abstract class SeatLayout : UiComponent
{
    private IGameCameraService? _camera;

    public void SetDependencies(IGameCameraService camera) => _camera = camera;

    protected abstract void Arrange(bool isInSeat);

    protected override void OnEnabled()
    {
        if (_camera != null)
            _camera.onCameraModeChanged += Arrange;
        Arrange();
    }

    protected override void OnDisabled()
    {
        if (_camera != null)
            _camera.onCameraModeChanged -= Arrange;
    }

    private void Arrange() => Arrange(_camera?.ShownMode is GameCameraMode.FPV or GameCameraMode.FPV_Rig);
}
