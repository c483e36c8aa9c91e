using Slipline.Engine.Cameras;
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Where in the car a camera belongs.</summary>
public enum TransformTargetSource
{
    CameraTransform = 0,
    FPV_CameraTransform = 1,
}

/// <summary>Something that the car does to the picture: sits beside the virtual camera.</summary>
public interface IRigCarCamera
{
    SceneObject SceneObject { get; }

    /// <summary>Starts from rest at the next update.</summary>
    void ResetCameraState();

    /// <summary>How lively the player wants his camera.</summary>
    void SetDynamicMultiplier(float dynamicMultiplier);
    void OnCollision(Collision collision) { }
}

/// <summary>On the root of every race camera: points it at the player's car, and tells the effects beside it what the car hits.</summary>
public sealed class RigCameraBehaviour : Component
{
    private ICarController? _carController;
    private IRigCarCamera[]? _effects;

    public required VirtualCamera VirtualCamera { get; init; }
    public TransformTargetSource TransformTargetSource { get; init; }

    private IRigCarCamera[] Effects => _effects ??= [.. SceneObject.Components.OfType<IRigCarCamera>()];

    public void SetTarget(ICarController car)
    {
        if (_carController != null)
            _carController.onCollision -= PassCollision;
        _carController = car;
        VirtualCamera.Follow = GetTarget(car);
        VirtualCamera.PreviousStateIsValid = false;
        car.onCollision += PassCollision;
    }

    public void ShowCamera()
    {
        ResetEffects();
        VirtualCamera.SceneObject.SetActive(true);
        VirtualCamera.PreviousStateIsValid = false;
    }

    public void HideCamera() => VirtualCamera.SceneObject.SetActive(false);

    public void ResetCamera()
    {
        ResetEffects();
        VirtualCamera.PreviousStateIsValid = false;
    }

    private Transform GetTarget(ICarController car) =>
        TransformTargetSource == TransformTargetSource.FPV_CameraTransform && car.Transform.SceneObject.Get<CarModel>() is { } model
            ? model.FirstPersonCameraPivot.Transform
            : car.CameraTransform;

    private void ResetEffects()
    {
        foreach (var effect in Effects)
            effect.ResetCameraState();
    }

    private void PassCollision(Collision collision)
    {
        foreach (var effect in Effects)
            if (effect.SceneObject.ActiveInHierarchy)
                effect.OnCollision(collision);
    }
}
