/*
 * Loads the camera variants, keeps them aimed at the same car and switches one of them on.
 * LoadAsync must finish before the other calls, since it creates the instances and sets
 * CameraScript. CleanupAfterLoad then releases the loaded assets, while the instances stay in use.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Config;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

public interface IThirdPersonGameCameraScriptProvider
{
    /// <summary>The variant that was activated last.</summary>
    ThirdPersonCameraBehaviour CameraScript { get; }
}

/// <summary>The older chase camera as a camera mode. The remote configuration chooses between its two templates.</summary>
public sealed class ThirdPersonGameCamera(
    IAssetProvider assetProvider,
    ISceneObjectInstantiator instantiator,
    IRemoteConfigService remoteConfigService
) : IGameCamera, IThirdPersonGameCameraScriptProvider
{
    /// <summary>
    /// The order matters, because the configured variant is an index into this list.
    /// </summary>
    public static readonly IReadOnlyList<string> CamerasAssetPaths = ["TPVCameraControl", "TPVCameraNoDynamic"];

    private readonly List<ThirdPersonCameraBehaviour> _cameras = [];
    private readonly List<IAssetHolder<Template<ThirdPersonCameraBehaviour>>> _assets = [];

    public ThirdPersonCameraBehaviour CameraScript { get; private set; } = null!;
    public GameCameraMode CameraMode => GameCameraMode.TPV;
    public VirtualCamera VirtualCamera => CameraScript.VirtualCamera;

    public async Task LoadAsync()
    {
        foreach (var path in CamerasAssetPaths)
        {
            var (asset, template) = await assetProvider.LoadRequiredAssetAsync<Template<ThirdPersonCameraBehaviour>>(path);
            _assets.Add(asset);
            _cameras.Add(instantiator.InstantiateWithDependencies(template));
        }
        // Gives CameraScript and VirtualCamera a value before the first activation.
        CameraScript = _cameras[0];
    }

    public void CleanupAfterLoad()
    {
        foreach (var asset in _assets)
            asset.ReleaseAsset();
        // Emptied so that a second call does not release the same assets again.
        _assets.Clear();
    }

    public void SetCameraTarget(ICarController car)
    {
        // Includes the variants that are switched off, so that ActivateCamera can choose any of
        // them without setting the target again.
        foreach (var camera in _cameras)
            camera.SetTarget(car);
    }

    /// <summary>The camera's position hangs on the car's, so it needs no reset after a teleport.</summary>
    public void ResetCamera() { }

    public void ActivateCamera()
    {
        var variant = remoteConfigService.GetInt(RemoteConfigKeys.CameraVariantIndex, 0);
        // An index outside the list, such as -1 or 2, gives null here and falls back to the first
        // variant.
        CameraScript = _cameras.ElementAtOrDefault(variant) ?? _cameras[0];
        CameraScript.SceneObject.SetActive(true);
    }

    public void MagicFixNanValues()
    {
        foreach (var camera in _cameras)
            camera.FixNanValues();
    }

    public void DeactivateCamera()
    {
        // Covers all variants, because the configured index may have changed since the last
        // activation.
        foreach (var camera in _cameras)
            camera.SceneObject.SetActive(false);
    }
}
