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
        MathF.Sqrt((collision.Impulse.Length() / body.Mass).RemapClamped(Touch, Smash, 0, 1));
}
