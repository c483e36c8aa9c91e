using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>The strength of a crash for effects and sounds: 0 for a touch, 1 for the hardest impact.</summary>
public static class CrashSeverity
{
    /// <summary>The lightest crash for which the camera swings out and the HUD gives way: 30 km/h into a car.</summary>
    public const float Notable = 0.55f;

    /// <summary>Change of the car's velocity in m/s for severity 0 and 1.</summary>
    private const float Touch = 1,
        Smash = 12;

    /// <summary>The scale rises quickly at first, so that an ordinary bump is already visible.</summary>
    public static float Of(Collision collision, RigidBody body) =>
        MathF.Sqrt(SpeedChange(collision, body).RemapClamped(Touch, Smash, 0, 1));

    /// <summary>m/s by which the collision changes the body's velocity.</summary>
    public static float SpeedChange(Collision collision, RigidBody body) => collision.FullImpulse.Length() / body.Mass;
}
