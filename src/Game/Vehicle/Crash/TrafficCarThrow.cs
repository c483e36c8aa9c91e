using Slipline.Engine.Physics;
using Slipline.Game.World;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Throws a traffic car out of the player's way in a crash: ahead, and off to the side that has room. How the cars met decides what a
/// hard hit does: at a corner it spins the car round, beside the middle of its nose it throws the tail up, and otherwise it turns it over.
/// </summary>
internal sealed class TrafficCarThrow(SimpleCarController car)
{
    /// <summary>m/s that the weakest crash adds to the car's velocity in the direction of the hit.</summary>
    private const float MinSpeedAhead = 4.8f;

    /// <summary>m/s that the hardest crash adds in that direction.</summary>
    private const float MaxSpeedAhead = 7;

    /// <summary>m/s that the weakest crash adds to the side.</summary>
    private const float MinSpeedAside = 4.5f;

    /// <summary>m/s that the hardest crash adds to the side.</summary>
    private const float MaxSpeedAside = 6;

    /// <summary>rad/s about the vertical axis.</summary>
    private const float MinSpin = 3;

    /// <summary>rad/s about the vertical axis.</summary>
    private const float MaxSpin = 6;

    /// <summary>m/s by which a hit has to change the car's velocity to shove it.</summary>
    private const float MinShove = 6;

    /// <summary>m/s from which the hit throws the car instead.</summary>
    private const float MaxShove = 10;

    /// <summary>m/s to the side that the softest shove adds.</summary>
    private const float ShoveAside = 2.8f;

    /// <summary>m/s upwards that the softest shove adds.</summary>
    private const float ShoveHop = 0.8f;

    /// <summary>rad/s that the softest shove adds.</summary>
    private const float ShoveSpin = 0.3f;

    /// <summary>Seconds after which a car that still slides is under control again.</summary>
    private const float MaxSkidSeconds = 6;

    /// <summary>m/s by which a hit has to change the car's velocity to turn it over.</summary>
    private const float MinFlightHit = 15;

    /// <summary>m/s by which a hit has to change the car's velocity to throw it highest.</summary>
    private const float MaxFlightHit = 26;

    /// <summary>Metres between the middles of the cars, across the one that is hit, up to which they meet full on.</summary>
    private const float FullOn = 0.25f;

    /// <summary>The same, from which they meet only at a corner.</summary>
    private const float AtCorner = 1.15f;

    /// <summary>Cosine between the hit and the car's length below which it is hit in the side.</summary>
    private const float InSide = 0.5f;

    /// <summary>m/s upwards after a hard hit beside the middle of the nose.</summary>
    private const float DiveHop = 3.4f;

    /// <summary>Radians of the steepest lean after such a hit.</summary>
    private const float DiveTip = 0.42f;

    /// <summary>How much faster the car spins after a hit at the corner.</summary>
    private const float CornerSpin = 1.5f;

    /// <summary>kg. A van is too tall to turn over without touching the road.</summary>
    private const float MaxMassToTurnOver = 1600;

    /// <summary>m/s upwards at the start of a flight in which the car turns over.</summary>
    private const float MinFlightSpeed = 6.6f;

    /// <summary>m/s upwards at the start of the highest such flight.</summary>
    private const float MaxFlightSpeed = 7.2f;

    /// <summary>m/s upwards at the start of a hop in which the car only tips.</summary>
    private const float MinHopSpeed = 2;

    /// <summary>m/s upwards at the start of the highest such hop.</summary>
    private const float MaxHopSpeed = 3.8f;

    /// <summary>Radians of lean in the lowest hop.</summary>
    private const float MinTip = 0.08f;

    /// <summary>Radians of lean in the highest hop.</summary>
    private const float MaxTip = 0.2f;

    /// <summary>Share of the throw aside in the direction in which a hopping car tips.</summary>
    private const float TipAside = 0.6f;

    /// <summary>rad/s by which the rear of a lorry or a bus steps out in the hardest crash.</summary>
    private const float LurchSpin = 1.2f;

    /// <summary>m/s to the side by which it does.</summary>
    private const float LurchAside = 1.3f;

    /// <summary>For how many seconds it does.</summary>
    private const float LurchSeconds = 1.3f;

    /// <summary>Share of a bump's push that moves a lorry or a bus.</summary>
    private const float LurchShare = 0.25f;

    /// <summary>m/s ahead that a bump adds. The driver can catch it.</summary>
    private const float NudgeSpeed = 2.5f;

    /// <summary>rad/s that a bump adds.</summary>
    private const float NudgeSpin = 0.9f;

    /// <summary>For how many seconds the bump lasts.</summary>
    private const float NudgeSeconds = 0.35f;

    /// <summary>m/s at which a car that blocks the player slides aside.</summary>
    private const float StepAsideSpeed = 5;

    /// <summary>m/s upwards at the start of that.</summary>
    private const float StepAsideHop = 1.6f;

    /// <summary>Seconds that it takes.</summary>
    private const float StepAsideSeconds = 0.7f;

    /// <summary>m/s to the side. A lorry or a bus gives way only a metre at a time, its pushed end first.</summary>
    private const float HeavyStepAsideSpeed = 3.9f;

    /// <summary>m/s away from the player.</summary>
    private const float HeavyStepAheadSpeed = 0.8f;

    /// <summary>rad/s.</summary>
    private const float HeavyStepAsideSpin = 0.16f;

    /// <summary>Seconds.</summary>
    private const float HeavyStepAsideSeconds = 1.1f;

    /// <summary>Metres beside the car in which a wall leaves no room.</summary>
    private const float RoomAside = 5;

    /// <summary>Metres above the road at which the wall is looked for.</summary>
    private const float WallHeight = 0.5f;

    /// <param name="away">The horizontal direction from the player to this car.</param>
    /// <param name="change">m/s by which the hit changes this car's velocity.</param>
    /// <param name="strength">From 0 to 1.</param>
    /// <returns>The direction in which the car is thrown aside.</returns>
    public Vector3 Throw(RigidBody player, Vector3 away, float change, float strength)
    {
        var body = car.Rigidbody;
        var right = Vector3.Cross(Vector3.UnitY, away);
        var side = FreeSide(player, right);
        var aside = right * side;
        // A car that is hit in its side already flies towards the edge of the road, which would stop its spin.
        var ahead = MathF.Abs(Vector3.Dot(away, car.Transform.Forward));
        var share = Smoothing.Ramp(change, MinShove, MaxShove);
        var thrown =
            away * (ahead * float.Lerp(MinSpeedAhead, MaxSpeedAhead, strength))
            + aside * float.Lerp(ShoveAside, float.Lerp(MinSpeedAside, MaxSpeedAside, strength), share);
        var isHard = change >= MinFlightHit && body.Mass <= MaxMassToTurnOver;
        var offCentre = ahead < InSide ? 0 : MathF.Abs(Vector3.Dot(player.Position - body.Position, car.Transform.Right));
        var spins = isHard && offCentre >= AtCorner;
        var dives = isHard && !spins && offCentre >= FullOn && Vector3.Dot(away, car.Transform.Forward) < 0;
        var turnsOver = isHard && !spins && !dives;
        var up =
            turnsOver ? change.RemapClamped(MinFlightHit, MaxFlightHit, MinFlightSpeed, MaxFlightSpeed)
            : dives ? DiveHop
            : float.Lerp(ShoveHop, float.Lerp(MinHopSpeed, MaxHopSpeed, strength), share);
        body.Velocity += thrown + Vector3.UnitY * up;
        // Even a light push into its side breaks a car's grip.
        var spin = float.Lerp(ShoveSpin, float.Lerp(MinSpin, MaxSpin, strength), ahead < InSide ? 1 : share);
        body.AngularVelocity = Vector3.UnitY * (side * spin * (spins ? CornerSpin : 1));

        if (turnsOver)
        {
            // It rolls about its own length, the way it is thrown.
            var roll = car.Transform.Right with
            {
                Y = 0,
            };
            car.Tumble.Start(Vector3.Normalize(roll) * (Vector3.Dot(roll, thrown) < 0 ? -1 : 1), MathF.Tau, car.SecondsInAir(up));
        }
        else if (dives)
            car.Tumble.Start(-away, DiveTip, car.SecondsInAir(up));
        else
            car.Tumble.Start(Vector3.Normalize(away + aside * TipAside), float.Lerp(MinTip, MaxTip, strength), car.SecondsInAir(up));
        car.Skid(MaxSkidSeconds);
        return aside;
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
        car.Skid(NudgeSeconds, isLocked: false);
    }

    /// <summary>Slides a car that stands in the player's way to the side that has room.</summary>
    /// <param name="away">The horizontal direction from the player to this car.</param>
    /// <returns>The direction to that side.</returns>
    public Vector3 StepAside(RigidBody player, Vector3 away)
    {
        var right = Vector3.Cross(Vector3.UnitY, away);
        var side = FreeSide(player, right);
        var aside = right * side;
        var body = car.Rigidbody;
        if (car.Config.IsHeavy)
        {
            body.Velocity += aside * HeavyStepAsideSpeed + away * HeavyStepAheadSpeed;
            body.AngularVelocity += Vector3.UnitY * (-side * HeavyStepAsideSpin);
            car.Skid(HeavyStepAsideSeconds);
        }
        else
        {
            body.Velocity += aside * StepAsideSpeed + Vector3.UnitY * StepAsideHop;
            car.Skid(StepAsideSeconds);
        }
        return aside;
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
