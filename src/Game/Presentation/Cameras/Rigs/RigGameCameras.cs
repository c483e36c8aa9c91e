/*
 * Runs a camera mode on one or more camera objects, the variants, of which a remote setting picks
 * one. LoadAsync creates them all, SetCameraTarget and ResetCamera act on each, and ActivateCamera
 * chooses and shows one. Subclasses supply the mode and the asset paths. LoadAsync must finish
 * before VirtualCamera is read or ActivateCamera is called.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Config;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>A camera mode whose camera is created from a template, in one or more variants.</summary>
public abstract class RigGameCamera(
    IAssetProvider assetProvider,
    ISceneObjectInstantiator instantiator,
    IRemoteConfigService remoteConfigService
) : IGameCamera
{
    /// <summary>
    /// In the order of GetCamerasAssetPaths, so the variant number is an index into it.
    /// </summary>
    private RigCameraBehaviour[] _cameras = [];
    private RigCameraBehaviour _activeCamera = null!;

    public GameCameraMode CameraMode => GetCameraMode();
    public VirtualCamera VirtualCamera => _activeCamera.VirtualCamera;

    public async Task LoadAsync()
    {
        var paths = GetCamerasAssetPaths();
        _cameras = new RigCameraBehaviour[paths.Length];
        for (var i = 0; i < paths.Length; i++)
        {
            // The templates stay loaded as long as the game runs.
            var (_, template) = await assetProvider.LoadRequiredAssetAsync<Template<RigCameraBehaviour>>(paths[i]);
            _cameras[i] = instantiator.InstantiateWithDependencies(template);
        }
        // Gives VirtualCamera a value before the first activation. It needs at least one asset
        // path.
        _activeCamera = _cameras[0];
    }

    /// <summary>
    /// Includes the variants not shown, so whichever is activated later already follows this car.
    /// </summary>
    public void SetCameraTarget(ICarController car)
    {
        foreach (var camera in _cameras)
            camera.SetTarget(car);
    }

    public void ResetCamera()
    {
        foreach (var camera in _cameras)
            camera.ResetCamera();
    }

    public void ActivateCamera()
    {
        // Read at each activation, so a changed setting takes effect the next time the mode is
        // shown. A number without a camera falls back to the first: with one path, variant 1 gives
        // camera 0.
        var variant = remoteConfigService.GetInt(GetRemoteConfigCameraVariantKey(), GetRemoteConfigCameraVariantDefaultValue());
        _activeCamera = variant >= 0 && variant < _cameras.Length ? _cameras[variant] : _cameras[0];
        _activeCamera.ShowCamera();
    }

    /// <summary>
    /// Hides all variants, because ActivateCamera shows its choice without hiding another.
    /// </summary>
    public void DeactivateCamera()
    {
        foreach (var camera in _cameras)
            camera.HideCamera();
    }

    protected abstract GameCameraMode GetCameraMode();
    protected abstract string[] GetCamerasAssetPaths();

    /// <summary>
    /// Override both this and the default to let a mode choose its variant by a setting of its own.
    /// </summary>
    protected virtual string GetRemoteConfigCameraVariantKey() => RemoteConfigKeys.CameraVariantIndex;

    protected virtual int GetRemoteConfigCameraVariantDefaultValue() => 0;
}

public sealed class FirstPersonRigGameCamera(
    IAssetProvider assetProvider,
    ISceneObjectInstantiator instantiator,
    IRemoteConfigService remoteConfigService
) : RigGameCamera(assetProvider, instantiator, remoteConfigService)
{
    public const string CameraAssetPath = "FPV_VirtualCamera";

    protected override GameCameraMode GetCameraMode() => GameCameraMode.FPV_Rig;

    protected override string[] GetCamerasAssetPaths() => [CameraAssetPath];
}

public sealed class ThirdPersonRigGameCamera(
    IAssetProvider assetProvider,
    ISceneObjectInstantiator instantiator,
    IRemoteConfigService remoteConfigService
) : RigGameCamera(assetProvider, instantiator, remoteConfigService)
{
    public const string CameraAssetPath = "TPV_VirtualCamera";

    protected override GameCameraMode GetCameraMode() => GameCameraMode.TPV_Rig;

    protected override string[] GetCamerasAssetPaths() => [CameraAssetPath];
}

public sealed class DistantThirdPersonRigGameCamera(
    IAssetProvider assetProvider,
    ISceneObjectInstantiator instantiator,
    IRemoteConfigService remoteConfigService
) : RigGameCamera(assetProvider, instantiator, remoteConfigService)
{
    public const string CameraAssetPath = "DistantTPV_VirtualCamera";

    protected override GameCameraMode GetCameraMode() => GameCameraMode.DistantTPV_Rig;

    protected override string[] GetCamerasAssetPaths() => [CameraAssetPath];
}
