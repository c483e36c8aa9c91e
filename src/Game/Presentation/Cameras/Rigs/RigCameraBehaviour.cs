using Slipline.Engine.Cameras;
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The part of a car that a camera is attached to.</summary>
public enum TransformTargetSource
{
    CameraTransform = 0,
    FPV_CameraTransform = 1,
}

/// <summary>A camera effect caused by the car, on the same object as the virtual camera.</summary>
public interface IRigCarCamera
{
    SceneObject SceneObject { get; }

    /// <summary>Resets the effect, which starts from rest at the next update.</summary>
    void ResetCameraState();

    /// <summary>Sets the player's factor on the strength of camera effects.</summary>
    void SetDynamicMultiplier(float dynamicMultiplier);
    void OnCollision(Collision collision) { }
    void OnCrash(Crash crash) { }
}

/// <summary>Attaches a race camera to the player's car, and passes the car's collisions to the effects on the same object.</summary>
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
        {
            _carController.onCollision -= PassCollision;
            _carController.Crashed -= PassCrash;
        }
        _carController = car;
        VirtualCamera.Follow = GetTarget(car);
        VirtualCamera.PreviousStateIsValid = false;
        car.onCollision += PassCollision;
        car.Crashed += PassCrash;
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

    private void PassCrash(Crash crash)
    {
        foreach (var effect in Effects)
            if (effect.SceneObject.ActiveInHierarchy)
                effect.OnCrash(crash);
    }
}
