using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The one camera that a race is seen through, and the player's choice among its modes.</summary>
public interface IGameCameraService
{
    VirtualCamera? CurrentModeVirtualCamera { get; }

    event Action? onCameraShown;
    event Action? onCameraHidden;
    event Action? onCameraModeChanged;

    /// <summary>Forgets where the cameras were, after the car has been put elsewhere.</summary>
    void ResetCamera();

    void SetCameraTarget(ICarController car);
    void ShowCamera();

    /// <summary>Repairs what a pause may have broken.</summary>
    void MagicFixNanValues();

    void HideCamera();
    GameCameraMode GetCameraMode();
    void ChangeCameraMode();
    int GetCameraModeIndex();
}
