using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Throws the player's car out of line in a hard crash: it turns, and slides on locked rear wheels for a moment. At a wall it loses speed.
/// </summary>
internal sealed class PlayerCarThrow(Torvik_CarControllerV3 car)
{
    /// <summary>Closing speed in m/s from which a crash turns the car.</summary>
    private const float MinClosingSpeed = 19;

    /// <summary>Closing speed in m/s from which it turns the car fully.</summary>
    private const float MaxClosingSpeed = 27;

    /// <summary>rad/s.</summary>
    private const float MinSpin = 0.3f;
    private const float MaxSpin = 1.7f;

    /// <summary>Seconds without control.</summary>
    private const float MinSlide = 0.12f;
    private const float MaxSlide = 0.5f;

    /// <summary>
    /// Cosine between the car's nose and a wall's push, up to which the car is not thrown: a car that meets a wall at a flat angle is led
    /// along it.
    /// </summary>
    private const float LedAlongWall = 0.8f;

    /// <summary>The same cosine, from which the car is thrown fully.</summary>
    private const float StopsAtWall = 0.95f;

    /// <summary>Speed lost along a wall, for each m/s at which the car hits it.</summary>
    private const float WallFriction = 0.3f;

    /// <summary>m/s of a hit that costs no speed along the wall.</summary>
    private const float FreeWallHit = 2.5f;

    /// <summary>
    /// Seconds after the slide in which the tyres catch the spin. Otherwise the car would come to stand across the road, and drive on into
    /// the rail.
    /// </summary>
    private const float CatchSeconds = 0.5f;

    /// <summary>rad/s² by which they catch it.</summary>
    private const float CatchRate = 7;

    /// <summary>rad/s that they leave.</summary>
    private const float MinSpinCaught = 0.35f;

    /// <summary>Seconds that the slide still lasts. Below 0, it has ended that long ago.</summary>
    private float _secondsLeft = float.NegativeInfinity;

    /// <summary>Whether the car slides, whatever its driver does.</summary>
    public bool IsSliding => _secondsLeft > 0;

    private RigidBody Body => car.Body;

    public void Stop() => _secondsLeft = float.NegativeInfinity;

    public void Advance(float step) => _secondsLeft -= step;

    /// <returns>Whether the crash was hard enough to throw the car.</returns>
    public bool Throw(Crash crash)
    {
        var contact = crash.Contact;
        var strength = crash.ClosingSpeed.RemapClamped(MinClosingSpeed, MaxClosingSpeed, 0, 1);
        var push = car.InverseTransformBodyDirection(contact.Normal);
        if (crash.IsAtWall)
            strength *= MathF.Abs(push.Z).RemapClamped(LedAlongWall, StopsAtWall, 0, 1);
        if (strength <= 0)
            return false;

        var arm = car.InverseTransformBodyDirection(contact.Point - Body.WorldCenterOfMass);
        var side = arm.Z * push.X - arm.X * push.Z < 0 ? -1 : 1;
        var spin = Body.AngularVelocity;
        var wanted = float.Lerp(MinSpin, MaxSpin, strength);
        Body.AngularVelocity = spin with { Y = side * MathF.Max(side * spin.Y, wanted) };
        _secondsLeft = MathF.Max(_secondsLeft, float.Lerp(MinSlide, MaxSlide, strength));
        return true;
    }

    /// <summary>Lets the car turn freely while it slides, and the tyres catch it afterwards.</summary>
    public void Turn(float step)
    {
        var spin = Body.AngularVelocity;
        if (IsSliding)
            Body.AngularDamping = 0;
        else if (_secondsLeft >= -CatchSeconds && MathF.Abs(spin.Y) >= MinSpinCaught)
            Body.AngularVelocity = spin with { Y = Smoothing.MoveTowards(spin.Y, MathF.Sign(spin.Y) * MinSpinCaught, CatchRate * step) };
    }

    /// <summary>Without it, a car would be led along a wall and drive on at nearly the same speed, whatever broke off.</summary>
    public void LoseSpeedAtWall(Crash crash)
    {
        if (crash.Other.Layer != Layers.Wall)
            return;
        var normal = crash.Contact.Normal;
        var along = (Body.Velocity - normal * Vector3.Dot(Body.Velocity, normal)) with { Y = 0 };
        var speed = along.Length();
        var loss = (crash.ClosingSpeed - FreeWallHit) * WallFriction;
        if (loss > 0 && speed > 0)
            Body.Velocity -= along * MathF.Min(loss / speed, 1);
    }
}
