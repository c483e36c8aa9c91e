namespace Slipline.Game.Driving;

/// <summary>Marks the driver's position in a car.</summary>
public sealed class DriverPosition : Component
{
    public required Transform SteeringWheel { get; init; }

    /// <summary>Parent of the driver's object.</summary>
    public required Transform SpawnParent { get; init; }

    /// <summary>From the steering wheel, in the parent's space.</summary>
    public Vector3 SteeringWheelOffset { get; init; }

    /// <summary>Scale of the driver's steering wheel rig, to match this car's wheel.</summary>
    public float SteeringWheelScale { get; init; } = 0.78f;

    /// <summary>From the steering wheel rig to the driver's hips.</summary>
    public Vector3 DriverOffset { get; init; }

    public Vector3 SpawnPosition => SteeringWheel.Position + Vector3.Transform(SteeringWheelOffset, SpawnParent.Rotation);
    public Quaternion SpawnRotation => SpawnParent.Rotation;
}
