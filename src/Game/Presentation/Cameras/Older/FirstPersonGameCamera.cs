using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The older camera in the driver's seat as a camera mode.</summary>
public sealed class FirstPersonGameCamera(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator) : IGameCamera
{
    public const string CameraAssetPath = "FPVCamera";

    private FirstPersonCameraBehaviour _camera = null!;
    private IAssetHolder<Template<FirstPersonCameraBehaviour>>? _asset;

    public GameCameraMode CameraMode => GameCameraMode.FPV;
    public VirtualCamera VirtualCamera => _camera.VirtualCamera;

    public async Task LoadAsync()
    {
        (_asset, var template) = await assetProvider.LoadRequiredAssetAsync<Template<FirstPersonCameraBehaviour>>(CameraAssetPath);
        _camera = instantiator.InstantiateWithDependencies(template);
    }

    public void CleanupAfterLoad() => _asset?.ReleaseAsset();

    public void SetCameraTarget(ICarController car) => _camera.SetTarget(car);

    /// <summary>The camera is fixed to the car, so it needs no reset after a teleport.</summary>
    public void ResetCamera() { }

    public void ActivateCamera() => _camera.SceneObject.SetActive(true);

    public void DeactivateCamera() => _camera.SceneObject.SetActive(false);
}
