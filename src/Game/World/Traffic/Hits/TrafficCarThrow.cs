using Slipline.Engine.Physics;

namespace Slipline.Game.World;

/// <summary>
/// Throws a traffic car out of the player's way in a crash: ahead, spinning off to the side that has room, and after a hard hit
/// into the air, where it turns over once.
/// </summary>
internal sealed class TrafficCarThrow(SimpleCarController car)
{
    /// <summary>m/s that the weakest and the hardest crash add to the car's velocity, in the direction of the hit and to the side.</summary>
    private const float SlowestAhead = 4.5f,
        FastestAhead = 9,
        SlowestAside = 4.5f,
        FastestAside = 6;

    /// <summary>rad/s about the vertical axis.</summary>
    private const float SlowestSpin = 2.4f,
        FastestSpin = 5;

    /// <summary>Seconds for which the car slides without control.</summary>
    private const float ShortestSkid = 1.1f,
        LongestSkid = 1.8f;

    /// <summary>m/s of closing speed from which a car takes off, and from which it flies highest.</summary>
    private const float SoftestFlight = 18,
        HardestFlight = 38;

    /// <summary>m/s upwards: of a tail that is thrown up, and at the start of the lowest and of the highest flight.</summary>
    private const float Hop = 1.6f,
        LowestFlight = 4.6f,
        HighestFlight = 6;

    /// <summary>rad/s at which a car that stays on the road dives over its far wheels.</summary>
    private const float HopPitch = 1.1f;

    /// <summary>How the rear of a lorry or a bus steps out in the hardest crash: rad/s, m/s to the side, and for how many seconds.</summary>
    private const float LurchSpin = 1.2f,
        LurchAside = 1.3f,
        LurchSeconds = 1.3f;

    /// <summary>Share of a bump's push that moves a lorry or a bus.</summary>
    private const float LurchShare = 0.25f;

    /// <summary>What a bump adds that the driver can catch: m/s ahead, rad/s, and for how many seconds.</summary>
    private const float NudgeSpeed = 2.5f,
        NudgeSpin = 0.9f,
        NudgeSeconds = 0.35f;

    /// <summary>How a car that blocks the player slides aside: m/s and seconds. A lorry or a bus stays on the ground, and slides for longer.</summary>
    private const float StepAsideSpeed = 5,
        StepAsideSeconds = 0.7f,
        HeavyStepAsideSeconds = 1.3f;

    /// <summary>The axis of the turn in the air: mostly the direction of flight, so that the car rolls sideways.</summary>
    private const float RollShare = 0.85f,
        PitchShare = 0.35f,
        YawShare = 0.4f;

    /// <summary>Metres beside the car in which a wall leaves no room, and the height at which it is looked for.</summary>
    private const float RoomAside = 5,
        WallHeight = 0.5f;

    /// <param name="away">The horizontal direction from the player to this car.</param>
    /// <param name="closing">m/s.</param>
    /// <param name="strength">From 0 to 1.</param>
    /// <returns>The direction in which the car is thrown aside.</returns>
    public Vector3 Throw(RigidBody player, Vector3 away, float closing, float strength)
    {
        var body = car.Rigidbody;
        var right = Vector3.Cross(Vector3.UnitY, away);
        var side = FreeSide(player, right);
        // A car that is hit in its side already flies towards the edge of the road, which would stop its spin.
        var ahead = MathF.Abs(Vector3.Dot(away, car.Transform.Forward));
        body.Velocity +=
            away * (ahead * float.Lerp(SlowestAhead, FastestAhead, strength))
            + right * (side * float.Lerp(SlowestAside, FastestAside, strength));

        var skid = float.Lerp(ShortestSkid, LongestSkid, strength);
        if (closing < SoftestFlight)
        {
            body.Velocity += Vector3.UnitY * Hop;
            body.AngularVelocity = Vector3.UnitY * (side * float.Lerp(SlowestSpin, FastestSpin, strength)) + right * HopPitch;
        }
        else
        {
            var up = closing.RemapClamped(SoftestFlight, HardestFlight, LowestFlight, HighestFlight);
            var seconds = 2 * up / car.Host.Physics.Gravity.Length();
            var axis = Vector3.Normalize(away * (-side * RollShare) + right * PitchShare + Vector3.UnitY * (side * YawShare));
            body.Velocity += Vector3.UnitY * up;
            // One whole turn, whatever its axis, ends on the wheels.
            body.AngularVelocity = axis * (MathF.Tau / seconds);
            skid += seconds;
        }
        car.Skid(skid);
        return right * side;
    }

    /// <summary>Pushes a car ahead, whose driver then catches its tail.</summary>
    /// <param name="away">The horizontal direction from the player to this car.</param>
    public void Nudge(RigidBody player, Vector3 away)
    {
        var body = car.Rigidbody;
        var turn = body.AngularVelocity;
        var side = turn.Y != 0 ? MathF.Sign(turn.Y) : NaturalSide(player, Vector3.Cross(Vector3.UnitY, away));
        var light = car.Config.IsHeavy ? LurchShare : 1;
        body.Velocity += away * (NudgeSpeed * light);
        body.AngularVelocity = turn with { Y = turn.Y + side * NudgeSpin * light };
        car.Skid(NudgeSeconds);
    }

    /// <summary>Slides a car that stands in the player's way to the side that has room.</summary>
    /// <param name="away">The horizontal direction from the player to this car.</param>
    public void StepAside(RigidBody player, Vector3 away)
    {
        var aside = Vector3.Cross(Vector3.UnitY, away);
        aside *= FreeSide(player, aside);
        car.Rigidbody.Velocity += aside * StepAsideSpeed;
        if (!car.Config.IsHeavy)
            car.Rigidbody.Velocity += Vector3.UnitY * Hop;
        car.Skid(car.Config.IsHeavy ? HeavyStepAsideSeconds : StepAsideSeconds);
    }

    /// <summary>A lorry or a bus only swerves.</summary>
    /// <returns>The direction in which it is pushed aside.</returns>
    public Vector3 Lurch(RigidBody player, Vector3 away, float strength)
    {
        var body = car.Rigidbody;
        var right = Vector3.Cross(Vector3.UnitY, away);
        var side = NaturalSide(player, right);
        body.Velocity += right * (side * LurchAside * strength);
        body.AngularVelocity = body.AngularVelocity with { Y = side * LurchSpin * strength };
        car.Skid(LurchSeconds * strength);
        return right * side;
    }

    /// <summary>1 or -1 for the side of the player on which the car already is.</summary>
    private int NaturalSide(RigidBody player, Vector3 right) => Vector3.Dot(car.Rigidbody.Position - player.Position, right) < 0 ? -1 : 1;

    /// <summary>The natural side, unless a wall would throw the car back into the player's way.</summary>
    private int FreeSide(RigidBody player, Vector3 right)
    {
        var side = NaturalSide(player, right);
        return HasWall(right * side) && !HasWall(right * -side) ? -side : side;
    }

    private bool HasWall(Vector3 direction) =>
        car.Host.Physics.RayCast(
            car.Transform.Position + Vector3.UnitY * WallHeight,
            direction,
            RoomAside,
            out _,
            Layers.Mask(Layers.Wall),
            car.Rigidbody
        );
}
