namespace Slipline.Game.Garage;

/// <summary>Moves the garage camera between its views. Does nothing while the garage is not loaded.</summary>
public interface IMenuCameraService
{
    void OnEnterStore();
    void OnExitStore();
    void EnterRimsCameraAngle();

    /// <summary>A low view that shows the height and the camber of one axle.</summary>
    void EnterAxleCameraAngle(WheelAxisType axis);

    /// <summary>Returns to the store view from the view of the rims or of an axle.</summary>
    void ExitRimsCameraAngle();
    void RecenterCamera();

    /// <summary>Recentres without a delay.</summary>
    void ForceRecenterCamera();
    void DisableAutomaticRecentering();
    void EnableAutomaticRecentering();
}
