namespace Slipline.Game.Garage;

/// <summary>Guides the garage's camera. Where there is none, nothing happens.</summary>
public interface IMenuCameraService
{
    void OnEnterStore();
    void OnExitStore();
    void EnterRimsCameraAngle();
    void ExitRimsCameraAngle();
    void RecenterCamera();

    /// <summary>At once.</summary>
    void ForceRecenterCamera();
    void DisableAutomaticRecentering();
    void EnableAutomaticRecentering();
}
