using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Presentation;

namespace Slipline.Game.Race;

/// <summary>Leads from one camera to the next, and tells the number of the present one.</summary>
public sealed class ChangeCameraButton : UiComponent
{
    private IGameCameraService _gameCamera = null!;

    public required Button CameraButton { get; init; }
    public required Label CameraNumberLabel { get; init; }

    public void SetDependencies(IGameCameraService gameCamera) => _gameCamera = gameCamera;

    protected override void OnWake() =>
        CameraButton.Clicked += () =>
        {
            _gameCamera.ChangeCameraMode();
            Refresh();
        };

    protected override void OnEnabled() => Refresh();

    private void Refresh() => CameraNumberLabel.Text = (_gameCamera.GetCameraModeIndex() + 1).ToString(CultureInfo.InvariantCulture);
}
