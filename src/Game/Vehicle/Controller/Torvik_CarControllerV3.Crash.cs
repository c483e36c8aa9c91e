using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

// A hard crash throws the player's car out of line: it turns, and slides on locked rear wheels for a moment.
public sealed partial class Torvik_CarControllerV3
{
    /// <summary>m/s of closing speed from which a crash turns the car, and from which it turns it fully.</summary>
    private const float SoftestThrow = 19,
        HardestThrow = 27;

    /// <summary>rad/s.</summary>
    private const float LeastThrowSpin = 0.3f,
        FullThrowSpin = 1.7f;

    /// <summary>Seconds without control.</summary>
    private const float ShortestThrow = 0.12f,
        LongestThrow = 0.5f;

    /// <summary>
    /// A car that meets a wall at a flat angle is led along it instead: the cosine between its nose and the push, for no throw
    /// and for a full one.
    /// </summary>
    private const float LedAlongWall = 0.8f,
        StopsAtWall = 0.95f;

    /// <summary>Speed lost along a wall, for each m/s at which the car hits it, and the hit in m/s that costs nothing.</summary>
    private const float WallFriction = 0.3f,
        SoftestWallHit = 2.5f;

    /// <summary>Seconds in which cameras turn from the car's heading to its motion after a crash, and back.</summary>
    private const float LooksAsideIn = 0.1f,
        LooksAheadIn = 0.9f;

    /// <summary>
    /// Seconds after that in which the tyres catch the spin, by how many rad/s², and what they leave of it in rad/s. Otherwise the car
    /// would come to stand across the road, and drive on into the rail.
    /// </summary>
    private const float CatchSeconds = 0.5f,
        CatchRate = 7,
        LeastSpinCaught = 0.35f;

    private float _thrownFor = float.NegativeInfinity;
    private float _thrownView;

    /// <summary>Whether the car slides after a crash, whatever its driver does.</summary>
    public bool IsThrown => _thrownFor > 0;

    private void ThrowOutOfLine(Collision collision)
    {
        if (collision.Own.Layer != Layers.Player)
            return;
        var contact = collision.Centre;
        var strength = Vector3.Dot(collision.RelativeVelocity, contact.Normal).RemapClamped(SoftestThrow, HardestThrow, 0, 1);
        var push = InverseTransformBodyDirection(contact.Normal);
        if (collision.Other.Body == null)
            strength *= MathF.Abs(push.Z).RemapClamped(LedAlongWall, StopsAtWall, 0, 1);
        if (strength <= 0)
            return;

        var arm = InverseTransformBodyDirection(contact.Point - Body.WorldCenterOfMass);
        var side = arm.Z * push.X - arm.X * push.Z < 0 ? -1 : 1;
        var spin = Body.AngularVelocity;
        var wanted = float.Lerp(LeastThrowSpin, FullThrowSpin, strength);
        Body.AngularVelocity = spin with { Y = side * MathF.Max(side * spin.Y, wanted) };
        BeginRecovery(collision.Other.Body);
        _thrownFor = MathF.Max(_thrownFor, float.Lerp(ShortestThrow, LongestThrow, strength));
    }

    private void CatchSpin(float step)
    {
        var spin = Body.AngularVelocity;
        if (_thrownFor is > 0 or < -CatchSeconds || MathF.Abs(spin.Y) < LeastSpinCaught)
            return;
        Body.AngularVelocity = spin with { Y = Smoothing.MoveTowards(spin.Y, MathF.Sign(spin.Y) * LeastSpinCaught, CatchRate * step) };
    }

    /// <summary>Without it, a car would be led along a wall and drive on at nearly the same speed, whatever broke off.</summary>
    private void LoseSpeedAtWall(Collision collision)
    {
        if (collision.Own.Layer != Layers.Player || collision.Other.Layer != Layers.Wall)
            return;
        var normal = collision.Centre.Normal;
        var along = (Body.Velocity - normal * Vector3.Dot(Body.Velocity, normal)) with { Y = 0 };
        var speed = along.Length();
        var loss = (Vector3.Dot(collision.RelativeVelocity, normal) - SoftestWallHit) * WallFriction;
        if (loss > 0 && speed > 0)
            Body.Velocity -= along * MathF.Min(loss / speed, 1);
    }
}
