/*
 * Wraps a car, or none, so that the older cameras can read speed, position, rotation and velocity
 * without null checks. These getters ask HasVehicle at each read, so a car destroyed in the
 * meantime reads like a missing one. The car is fixed at construction; following another one takes
 * a new CameraTarget.
 */
using System.Diagnostics.CodeAnalysis;
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The car that one of the older cameras follows. Without a car it reads as standing at the origin.</summary>
public sealed class CameraTarget(ICarController? vehicle)
{
    private SceneObject? _firstPersonPivot;

    public ICarController? PlayerVehicle { get; } = vehicle;
    public RigidBody? PlayerBody { get; } = vehicle?.Body;

    [MemberNotNullWhen(true, nameof(PlayerVehicle), nameof(PlayerBody))]
    public bool HasVehicle => PlayerVehicle is { IsPlatformObjectDestroyed: false } && PlayerBody != null;

    public float PlayerSpeedKmh => HasVehicle ? PlayerVehicle.SpeedKmh : 0;
    public Vector3 PlayerPosition => HasVehicle ? PlayerVehicle.Transform.Position : Vector3.Zero;
    public Quaternion PlayerRotation => HasVehicle ? PlayerVehicle.Transform.Rotation : Quaternion.Identity;
    /// <summary>
    /// The world velocity turned into the car's own axes: driving straight ahead at a speed of 20
    /// gives (0, 0, 20).
    /// </summary>
    public Vector3 PlayerLocalVelocity =>
        HasVehicle ? PlayerVehicle.Transform.InverseTransformDirection(PlayerBody.Velocity) : Vector3.Zero;

    public Transform? FirstPersonPivot
    {
        get
        {
            if (!HasVehicle)
                return null;
            // The search through the children runs again when no pivot was found yet or the cached
            // one was destroyed.
            if (_firstPersonPivot is not { IsDestroyed: false })
                _firstPersonPivot = PlayerVehicle.Transform.SceneObject.GetInChildren<CarModel>()?.FirstPersonCameraPivot;
            return _firstPersonPivot?.Transform;
        }
    }

    public static CameraTarget CreateDummyTarget() => new(null);
}
