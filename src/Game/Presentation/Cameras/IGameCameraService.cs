using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The camera of a race, and the player's choice among its modes.</summary>
public interface IGameCameraService
{
    VirtualCamera? CurrentModeVirtualCamera { get; }

    event Action? onCameraShown;
    event Action? onCameraHidden;
    event Action? onCameraModeChanged;

    /// <summary>Resets all smoothing after the car has been moved to another place.</summary>
    void ResetCamera();

    void SetCameraTarget(ICarController car);
    void ShowCamera();

    /// <summary>Repairs camera values that became NaN during a pause.</summary>
    void MagicFixNanValues();

    void HideCamera();

    /// <summary>The player's choice.</summary>
    GameCameraMode GetCameraMode();
    void ChangeCameraMode();
    int GetCameraModeIndex();

    /// <summary>Shows the car from outside while the player's choice is the driver's seat, which shows little of a wreck or a result.</summary>
    void LeaveSeat(bool isOutside);

    /// <summary>The mode on the screen. It differs from the player's choice while the seat is left.</summary>
    GameCameraMode ShownMode => GetCameraMode();
}
