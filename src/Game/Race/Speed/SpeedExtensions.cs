namespace Slipline.Game.Race;

/// <summary>Speeds in m/s.</summary>
public static class SpeedExtensions
{
    public static GameEntity SetSpeed(this GameEntity entity, float speed) => entity.ReplaceSpeed(speed);

    public static GameEntity SetSpeedAcceleration(this GameEntity entity, float acceleration) =>
        entity.ReplaceSpeedAcceleration(acceleration);

    public static GameEntity SetTargetSpeed(this GameEntity entity, float speed) => entity.ReplaceTargetSpeed(speed);

    public static GameEntity StartReachTargetSpeedWithAcceleration(this GameEntity entity)
    {
        entity.isReachTargetSpeed = true;
        return entity;
    }

    public static GameEntity StopReachTargetSpeedWithAcceleration(this GameEntity entity)
    {
        entity.isReachTargetSpeed = false;
        return entity;
    }

    public static GameEntity ForceSetSpeedFromTargetSpeed(this GameEntity entity) =>
        entity.hasTargetSpeed ? entity.ReplaceSpeed(entity.TargetSpeed) : entity;

    public static GameEntity ForceSetSpeedFromRigidbodySpeed(this GameEntity entity, float additionalSpeed = 0) =>
        entity.hasRigidbody ? entity.ReplaceSpeed(entity.Rigidbody.Velocity.Length() + additionalSpeed) : entity;

    /// <summary>Keeps the highest speed, and for how long the entity has been slower than that by more than the threshold.</summary>
    public static GameEntity TrackMaxReachedSpeed(this GameEntity entity, float threshold)
    {
        entity.isTrackMaxReachedSpeed = true;
        return entity
            .AddMaxReachedSpeed(0)
            .AddSpeedLessThanMaxReachedSpeedForSeconds(0)
            .AddSpeedLessThanMaxReachedSpeedThreshold(threshold);
    }
}

/// <summary>Turning speeds in degrees/s.</summary>
public static class AngularSpeedExtensions
{
    public static GameEntity SetAngularSpeed(this GameEntity entity, float speed) => entity.ReplaceAngularSpeed(speed);

    public static GameEntity SetAngularSpeedAcceleration(this GameEntity entity, float acceleration) =>
        entity.ReplaceAngularSpeedAcceleration(acceleration);

    public static GameEntity SetTargetAngularSpeed(this GameEntity entity, float speed) => entity.ReplaceTargetAngularSpeed(speed);

    public static GameEntity StartReachTargetAngularSpeedWithAcceleration(this GameEntity entity)
    {
        entity.isReachTargetAngularSpeed = true;
        return entity;
    }

    public static GameEntity StopReachTargetAngularSpeedWithAcceleration(this GameEntity entity)
    {
        entity.isReachTargetAngularSpeed = false;
        return entity;
    }
}

public static class GroundedExtensions
{
    /// <summary>For bodies without a car controller: looks for the ground under them.</summary>
    public static GameEntity StartCheckRigidbodyGrounded(this GameEntity entity, GroundedStatus initial)
    {
        entity.isCheckRigidbodyGrounded = true;
        if (initial == GroundedStatus.Grounded)
            entity.isGrounded = entity.isWasGrounded = true;
        return entity;
    }
}
