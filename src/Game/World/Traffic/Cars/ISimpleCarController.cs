namespace Slipline.Game.World;

public enum SimpleCarBehaviourType
{
    Normal = 0,
    HitFromBack = 1,
    HitFromSide = 2,
}

/// <summary>The simplified physics of a traffic car.</summary>
public interface ISimpleCarController
{
    /// <summary>m/s.</summary>
    float Speed { get; }
    float SpeedKmh { get; }

    /// <summary>After a crash, the driver stays on the brakes for some seconds.</summary>
    bool IsStunned { get; }

    void Initialize();

    /// <summary>Lets the driver pull away as hard as possible for some seconds.</summary>
    void Flee(float seconds);

    /// <summary>Braking at a standstill changes into reversing.</summary>
    void SetRawInputWithAutoReverse(float steer, float throttle, float brake);
    void SetRawInputWithManualReverse(float steer, float throttle, float brake, bool isReverse);

    void SetBehaviour(SimpleCarBehaviourType behaviour);
    void SetInstantSpeedKmh(float speedKmh);

    /// <summary>One physics step. Far from the player the visible wheels are not updated.</summary>
    void UpdatePhysics_FullCar(float distanceToPlayer);

    /// <summary>One physics step of a sliding car: only its suspension acts.</summary>
    void UpdatePhysics_WheelsOnly(float distanceToPlayer);
}
