using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Presentation;

namespace Slipline.Game.Race;

/// <summary>Switches to the next camera, and shows the number of the current one.</summary>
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
