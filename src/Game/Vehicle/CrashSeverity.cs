using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>The one scale for what is seen and heard of a crash: 0 for a touch, 1 for a smash.</summary>
public static class CrashSeverity
{
    /// <summary>m/s by which the hit changes the car's velocity.</summary>
    private const float Touch = 1,
        Smash = 12;

    /// <summary>Rises quickly at first, so that an everyday bump already shows.</summary>
    public static float Of(Collision collision, RigidBody body) =>
        MathF.Sqrt(VelocityChange(collision, body).RemapClamped(Touch, Smash, 0, 1));

    /// <summary>The physics may spread a hit over two steps, so the first impulse alone can be a small part of it.</summary>
    private static float VelocityChange(Collision collision, RigidBody body)
    {
        var closing = Vector3.Dot(collision.RelativeVelocity, collision.Centre.Normal);
        var share = collision.Other.Body is { } other ? other.Mass / (other.Mass + body.Mass) : 1;
        return MathF.Max(collision.Impulse.Length() / body.Mass, closing * share);
    }
}
