/*
 * Combines the configuration of the selected car with the player's adjustments and writes the
 * result to the camera. ChangeParameters sets the field of view, lets the subclass set the aim
 * through UpdateAiming, and passes the Dynamic factor to the effects on the same object. It starts
 * from the car's figures and the base offsets kept in OnWake, never from its own last result, so
 * repeated calls do not add up. SetDependencies must run before the component is enabled.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Garage;

namespace Slipline.Game.Presentation;

/// <summary>
/// Adjusts a camera to the driven car and to the player's settings, whenever it is enabled and whenever a setting changes.
/// </summary>
public abstract class RigCameraParametersFetcher<TService> : Component
    where TService : class, IRigCameraCustomValuesService
{
    private IPlayerCarSkinController _cars = null!;

    public required VirtualCamera VirtualCamera { get; init; }
    protected TService CustomValues { get; private set; } = null!;
    /// <summary>
    /// Looked up at each use, so a newly selected car counts from the next ChangeParameters on;
    /// selecting it does not trigger one.
    /// </summary>
    protected PlayerCarSkinConfigEntity Car => _cars.CarOrFirst(_cars.GetSelectedSkinHash());

    public void SetDependencies(IPlayerCarSkinController cars, TService customValues) => (_cars, CustomValues) = (cars, customValues);

    public void ChangeParameters()
    {
        VirtualCamera.Lens = VirtualCamera.Lens with { FieldOfView = CarFieldOfView + CustomValues.FOV };
        UpdateAiming();
        foreach (var part in SceneObject.Components)
            if (part is IRigCarCamera effect)
                effect.SetDynamicMultiplier(CustomValues.Dynamic);
        // Drops the smoothing state, so the camera takes its new place at once instead of gliding
        // there.
        VirtualCamera.PreviousStateIsValid = false;
    }

    protected abstract float CarFieldOfView { get; }
    protected abstract void UpdateAiming();

    protected override void OnEnabled()
    {
        ChangeParameters();
        CustomValues.onModificationChanged += ChangeParameters;
    }

    protected override void OnDisabled() => CustomValues.onModificationChanged -= ChangeParameters;
}

public abstract class OrbitRigCameraParametersFetcher<TService> : RigCameraParametersFetcher<TService>
    where TService : class, IOrbitRigCameraCustomValuesService
{
    private float _baseTilt;

    public required OrbitBody Orbit { get; init; }
    public required HardLookAt LookAt { get; init; }

    /// <summary>
    /// Must be read before the first UpdateAiming, which overwrites the same offset.
    /// </summary>
    protected override void OnWake() => _baseTilt = LookAt.LookAtOffset.Y;

    protected void UpdateAiming(float radius, float targetOffsetY)
    {
        // Height goes into both the orbit's centre and the look-at point, so it shifts the view
        // without tilting it, while Tilt moves the look-at point alone. With a base of 0.5, Height
        // 1 and Tilt -0.2, the look-at offset is 1.3.
        Orbit.TargetOffset = new Vector3(0, targetOffsetY + CustomValues.Height, 0);
        Orbit.Radius = radius + CustomValues.Distance;
        // Used as it stands, not added to a figure of the car.
        Orbit.Horizontal.RecentringWait = Orbit.Vertical.RecentringWait = CustomValues.OrbitDuration;
        LookAt.LookAtOffset = LookAt.LookAtOffset with { Y = _baseTilt + CustomValues.Height + CustomValues.Tilt };
    }
}

public sealed class ThirdPersonRigCameraParametersFetcher : OrbitRigCameraParametersFetcher<IThirdPersonRigCameraCustomValuesService>
{
    protected override float CarFieldOfView => Car.Config.RigCameraConfig.FOV;

    protected override void UpdateAiming() => UpdateAiming(Car.Config.RigCameraConfig.Radius, Car.Config.RigCameraConfig.TargetOffsetY);
}

public sealed class DistantThirdPersonRigCameraParametersFetcher
    : OrbitRigCameraParametersFetcher<IDistantThirdPersonRigCameraCustomValuesService>
{
    protected override float CarFieldOfView => Car.Config.DistantRigCameraConfig.FOV;

    protected override void UpdateAiming() =>
        UpdateAiming(Car.Config.DistantRigCameraConfig.Radius, Car.Config.DistantRigCameraConfig.TargetOffsetY);
}

public sealed class FirstPersonRigCameraParametersFetcher : RigCameraParametersFetcher<IFirstPersonRigCameraCustomValuesService>
{
    private Vector3 _baseOffset;

    public CameraOffset? Offset { get; init; }

    protected override float CarFieldOfView => Car.Config.FpvRigCameraConfig.FOV;

    /// <summary>
    /// Without an Offset component the two offset adjustments have no effect; field of view and
    /// Dynamic still apply.
    /// </summary>
    protected override void OnWake() => _baseOffset = Offset?.Offset ?? Vector3.Zero;

    protected override void UpdateAiming()
    {
        if (Offset != null)
            Offset.Offset = _baseOffset + new Vector3(0, CustomValues.VerticalOffset, CustomValues.HorizontalOffset);
    }
}
