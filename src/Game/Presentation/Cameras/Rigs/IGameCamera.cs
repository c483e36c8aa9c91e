using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The camera of one mode. It exists as long as the game and is moved from car to car.</summary>
public interface IGameCamera
{
    GameCameraMode CameraMode { get; }
    VirtualCamera VirtualCamera { get; }

    Task LoadAsync();
    void CleanupAfterLoad() { }
    void SetCameraTarget(ICarController car);

    /// <summary>Resets all smoothing: the next frame places the camera anew.</summary>
    void ResetCamera();
    void ActivateCamera();
    void MagicFixNanValues() { }
    void DeactivateCamera();
}
