using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>The strength of a crash for effects and sounds: 0 for a touch, 1 for the hardest impact.</summary>
public static class CrashSeverity
{
    /// <summary>Change of the car's velocity in m/s for severity 0 and 1.</summary>
    private const float Touch = 1,
        Smash = 12;

    /// <summary>The scale rises quickly at first, so that an ordinary bump is already visible.</summary>
    public static float Of(Collision collision, RigidBody body) =>
        MathF.Sqrt(VelocityChange(collision, body).RemapClamped(Touch, Smash, 0, 1));

    /// <summary>The physics may spread an impact over two steps, so that the first impulse alone may be too small.</summary>
    private static float VelocityChange(Collision collision, RigidBody body)
    {
        var closing = Vector3.Dot(collision.RelativeVelocity, collision.Centre.Normal);
        var share = collision.Other.Body is { } other ? other.Mass / (other.Mass + body.Mass) : 1;
        return MathF.Max(collision.Impulse.Length() / body.Mass, closing * share);
    }
}
