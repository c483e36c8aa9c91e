namespace Slipline.Game.World;

/// <summary>Follows a manually driven traffic car, and swings round when it reverses. Damping values are per second.</summary>
public sealed class ChaseCamera : Component, ILateUpdate
{
    private const float Distance = 6;
    private const float Height = 2;
    private const float LookAtHeight = 1;
    private const float FlipSpeedKmh = 5;
    private const float RotationDamping = 5;
    private const float HeightDamping = 5;
    private const float VelocityDamping = 5;

    private bool _flip;
    private Vector3 _velocityDirection;

    public SimpleCarController? TargetCar { get; set; }

    /// <summary>Looks in the direction of travel instead of the car's heading.</summary>
    public bool FollowVelocity { get; set; }

    public void LateUpdate()
    {
        if (TargetCar is not { } car)
            return;
        var target = car.Transform.TransformPoint(car.Rigidbody.CenterOfMass);
        var yaw = Angles.Heading(Transform.Rotation);
        yaw += Angles.Delta(yaw, FollowVelocity ? YawOfTravel(car, target) : YawOfCar(car)) * Share(RotationDamping);

        var position = target - Vector3.Transform(Vector3.UnitZ, Angles.About(Vector3.UnitY, yaw)) * Distance;
        position.Y = float.Lerp(Transform.Position.Y, target.Y + Height, Share(HeightDamping));
        Transform.SetPositionAndRotation(position, Angles.LookRotation(target + Vector3.UnitY * LookAtHeight - position));
    }

    private float YawOfTravel(SimpleCarController car, Vector3 target)
    {
        _velocityDirection =
            car.SpeedKmh >= FlipSpeedKmh
                ? Vector3.Lerp(_velocityDirection, Level(car.Rigidbody.Velocity), Share(VelocityDamping))
                : Level(target - Transform.Position);
        return MathF.Atan2(_velocityDirection.X, _velocityDirection.Z) * Angles.ToDegrees;
    }

    private float YawOfCar(SimpleCarController car)
    {
        if (car.Reverse ? car.ForwardSpeedKmh <= -FlipSpeedKmh : car.ForwardSpeedKmh >= FlipSpeedKmh)
            _flip = car.Reverse;
        return Angles.Heading(car.Transform.Rotation) + (_flip ? 180 : 0);
    }

    private float Share(float damping) => Math.Clamp(damping * Host.Clock.DeltaTime, 0, 1);

    private static Vector3 Level(Vector3 direction)
    {
        direction.Y = 0;
        return direction.Length() > 1e-5f ? Vector3.Normalize(direction) : default;
    }
}
