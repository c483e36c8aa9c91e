namespace Slipline.Game.Garage;

/// <summary>Guides the garage's camera. Where there is none, nothing happens.</summary>
public interface IMenuCameraService
{
    void OnEnterStore();
    void OnExitStore();
    void EnterRimsCameraAngle();

    /// <summary>A low view that shows the height and the camber of one axle.</summary>
    void EnterAxleCameraAngle(WheelAxisType axis);

    /// <summary>Back to the store view, from the rims or from an axle.</summary>
    void ExitRimsCameraAngle();
    void RecenterCamera();

    /// <summary>At once.</summary>
    void ForceRecenterCamera();
    void DisableAutomaticRecentering();
    void EnableAutomaticRecentering();
}
