namespace Slipline.Game.Driving;

/// <summary>Marks where a driver sits in a car.</summary>
public sealed class DriverPosition : Component
{
    public required Transform SteeringWheel { get; init; }

    /// <summary>What the driver moves with.</summary>
    public required Transform SpawnParent { get; init; }

    /// <summary>From the steering wheel, as the parent is turned.</summary>
    public Vector3 SteeringWheelOffset { get; init; }

    /// <summary>How large the driver's idea of a steering wheel is in this car.</summary>
    public float SteeringWheelScale { get; init; } = 0.78f;

    /// <summary>From there to the driver's hips.</summary>
    public Vector3 DriverOffset { get; init; }

    public Vector3 SpawnPosition => SteeringWheel.Position + Vector3.Transform(SteeringWheelOffset, SpawnParent.Rotation);
    public Quaternion SpawnRotation => SpawnParent.Rotation;
}
