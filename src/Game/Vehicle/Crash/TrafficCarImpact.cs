using Slipline.Engine.Physics;
using Slipline.Game.World;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Separates a traffic car from another car after a bump, and spins it away after a crash with the player's. The physics alone would
/// leave both at the same speed, stuck together.
/// </summary>
public sealed class TrafficCarImpact(SimpleCarController car) : Component, ICollisionListener, IFixedUpdate
{
    /// <summary>m/s of closing speed from which a contact is a bump. Softer contact only scrapes.</summary>
    private const float MinBumpSpeed = 3.5f;

    /// <summary>Separating speed as a share of the closing speed.</summary>
    private const float Restitution = 0.25f;

    /// <summary>m/s.</summary>
    private const float MinParting = 3;

    /// <summary>m/s.</summary>
    private const float MaxParting = 7;

    /// <summary>Change of this car's velocity in m/s from which a hit throws it.</summary>
    private const float MinSpeedChange = 4;

    /// <summary>Change of this car's velocity in m/s from which a hit throws it fully.</summary>
    private const float MaxSpeedChange = 17;

    /// <summary>The strength of the weakest crash, as a share of the hardest.</summary>
    private const float MinStrength = 0.2f;

    /// <summary>m/s of closing speed that makes a lorry or a bus lurch, whatever hits it.</summary>
    private const float MinLurchSpeed = 9;

    /// <summary>m/s of closing speed that makes it lurch fully.</summary>
    private const float MaxLurchSpeed = 28;

    /// <summary>Seconds for which the driver stands still after the weakest crash.</summary>
    private const float MinStandSeconds = 2.5f;

    /// <summary>Seconds for which the driver stands still after the hardest crash.</summary>
    private const float MaxStandSeconds = 5;

    /// <summary>m/s of closing speed from which a driver who can drive on warns the others.</summary>
    private const float MinWarningSpeed = 6;

    /// <summary>For how many seconds the driver warns them.</summary>
    private const float WarningSeconds = 15;

    /// <summary>Seconds of steady contact with the player's car after which the cars part once more.</summary>
    private const float PatienceWhenPushed = 0.12f;

    /// <summary>m/s below which a car is not pushed along, but blocks the way.</summary>
    private const float MinPushSpeed = 1;

    /// <summary>Seconds until a car that blocks the way is moved aside.</summary>
    private const float PatienceWhenBlocked = 0.6f;

    /// <summary>The same for a lorry or a bus, which leaves the player more time to steer past it.</summary>
    private const float PatienceWhenBlockedByHeavy = 1;

    /// <summary>How hard a lorry or a bus rocks on its springs as it gives way, relative to the hardest crash.</summary>
    private const float PushedStrength = 0.3f;

    /// <summary>Seconds without a push after which the player is no longer blocked: the cars bounce off each other meanwhile.</summary>
    private const float SecondsToForget = 1;

    /// <summary>m/s at which a car jumps aside when the player leans on it.</summary>
    private const float ShoveSpeed = 2.8f;

    /// <summary>N·s by which they part then. They soon meet again, which must not cost health.</summary>
    private const float PartingImpulse = 800;

    /// <summary>The cosine between a push and the player's direction from which the player pushes instead of scraping along.</summary>
    private const float PushesAhead = 0.7f;

    /// <summary>The cosine of the push's angle from which a driver is bumped from behind.</summary>
    private const float FromBehind = 0.7f;

    /// <summary>Seconds after which such a driver brakes.</summary>
    private const float ReactionSeconds = 1.2f;

    /// <summary>
    /// Seconds after a bump in which the player's car, which soon catches up, meets this one so softly that it costs no health.
    /// </summary>
    private const float SoftSeconds = 6;

    /// <summary>Metres within which that applies.</summary>
    private const float SoftDistance = 0.7f;

    /// <summary>m/s at which the player's car closes in then, at most.</summary>
    private const float SoftClosing = 1;

    /// <summary>m/s of closing speed. What comes faster is a new crash.</summary>
    private const float MaxSoftened = 7;

    /// <summary>Share of the push on this car that is to the side.</summary>
    private const float AsideShare = 0.5f;

    /// <summary>m/s upwards that a car may keep when another one drives under it. Without a limit, it would be thrown over the trees.</summary>
    private const float MaxRiseSpeed = 3;

    private readonly TrafficCarThrow _throw = new(car);
    private float _pushedFor;
    private float _blockedFor;
    private float _blockedAt;
    private RigidBody? _bumped;
    private float _bumpedDistance;
    private float _softFor;

    /// <summary>The direction in which this car was pushed, and how hard, from 0 to 1.</summary>
    public event Action<Vector3, float>? Crashed;

    public void OnCollisionEnter(Collision collision)
    {
        _pushedFor = 0;
        LimitRise(collision);
        StayAtWall(collision);
        if (collision.Other is not { Layer: Layers.Player or Layers.Traffic, Body: { } other })
            return;
        if (Crash.Of(collision) is not { UnscaledClosingSpeed: >= MinBumpSpeed and var closing } crash)
            return;

        var away = Vector3.Normalize(crash.Contact.Normal with { Y = 0 });
        var ownShare = other.Mass / (other.Mass + car.Rigidbody.Mass);
        var parting = Math.Clamp(closing * Restitution, MinParting, MaxParting);
        var change = (closing + parting) * ownShare;
        Part(other, away, parting, ownShare);
        if (closing >= MinWarningSpeed)
            SceneObject.Get<CarLightsController>()?.TurnOnHazardLights(WarningSeconds);
        if (collision.Other.Layer == Layers.Player)
            TakeHitOfPlayer(other, away, closing, change);
        else
            Crashed?.Invoke(away, change.RemapClamped(0, MaxSpeedChange, 0, 1));
    }

    /// <summary>
    /// A player who keeps the throttle down would push this car along, one who leans on its side would stick to it, and one whom it
    /// blocks would stand still.
    /// </summary>
    public void OnCollisionStay(Collision collision)
    {
        LimitRise(collision);
        StayAtWall(collision);
        if (collision.Other is not { Layer: Layers.Player, Body: { } player } || collision.Contacts.Length == 0)
            return;
        // Not normalised: a car that lies on the other one's roof does not push it.
        var push = collision.Centre.Normal with
        {
            Y = 0,
        };
        if (push.Length() < PushesAhead)
            return;
        _pushedFor += Host.Clock.FixedDeltaTime;
        if (MathF.Abs(Vector3.Dot(push, player.Transform.Forward)) < PushesAhead)
            ShoveAside(push, collision.Centre.Point);
        else if (Vector3.Dot(car.Rigidbody.Velocity, push) < MinPushSpeed)
            ClearTheWay(player, push);
        else
            PushAhead(player, push);
    }

    public void FixedUpdate()
    {
        if (_bumped is not { } player)
            return;
        _softFor -= Host.Clock.FixedDeltaTime;
        if (_softFor <= 0 || player.IsGone())
        {
            _bumped = null;
            return;
        }
        var way = (car.Rigidbody.Position - player.Position) with { Y = 0 };
        var distance = way.Length();
        if (distance > _bumpedDistance + SoftDistance || distance < 1)
            return;
        var away = way / distance;
        var closing = Vector3.Dot(player.Velocity - car.Rigidbody.Velocity, away);
        if (closing is > SoftClosing and < MaxSoftened)
            Part(player, away, -SoftClosing, player.Mass / (player.Mass + car.Rigidbody.Mass));
    }

    protected override void OnDisabled() => _bumped = null;

    /// <summary>Where the push is not in the middle, it turns the car as well.</summary>
    private void ShoveAside(Vector3 push, Vector3 point)
    {
        if (_pushedFor < PatienceWhenPushed)
            return;
        _pushedFor = 0;
        var body = car.Rigidbody;
        body.AddForceAt(push * (ShoveSpeed * body.Mass), point with { Y = body.WorldCenterOfMass.Y }, ForceMode.Impulse);
    }

    private void ClearTheWay(RigidBody player, Vector3 push)
    {
        var clock = Host.Clock;
        if (clock.Time - _blockedAt > SecondsToForget)
            _blockedFor = 0;
        _blockedAt = clock.Time;
        _blockedFor += clock.FixedDeltaTime;
        if (_blockedFor < (car.Config.IsHeavy ? PatienceWhenBlockedByHeavy : PatienceWhenBlocked))
            return;
        _blockedFor = 0;
        var aside = _throw.StepAside(player, Vector3.Normalize(push));
        if (car.Config.IsHeavy)
            Crashed?.Invoke(aside, PushedStrength);
    }

    private void PushAhead(RigidBody player, Vector3 push)
    {
        if (_pushedFor < PatienceWhenPushed)
            return;
        _pushedFor = 0;
        var ownShare = player.Mass / (player.Mass + car.Rigidbody.Mass);
        Part(player, Vector3.Normalize(push), PartingImpulse / (car.Rigidbody.Mass * ownShare), ownShare);
    }

    private void LimitRise(Collision collision)
    {
        var velocity = car.Rigidbody.Velocity;
        if (collision.Other.Layer == Layers.Traffic && velocity.Y > MaxRiseSpeed)
            car.Rigidbody.Velocity = velocity with { Y = MaxRiseSpeed };
    }

    /// <summary>A thrown car scrapes along a wall. It would bounce off, back into the player's way.</summary>
    private void StayAtWall(Collision collision)
    {
        if (collision.Other.Layer != Layers.Wall || collision.Contacts.Length == 0 || !car.IsSkidding)
            return;
        var normal = collision.Centre.Normal with { Y = 0 };
        var velocity = car.Rigidbody.Velocity;
        car.Rigidbody.Velocity = velocity - normal * MathF.Max(0, Vector3.Dot(velocity, normal));
    }

    /// <summary>Conserves momentum, so the other car loses what this one gains.</summary>
    private void Part(RigidBody other, Vector3 away, float parting, float ownShare)
    {
        var missing = MathF.Max(0, parting - Vector3.Dot(car.Rigidbody.Velocity - other.Velocity, away));
        car.Rigidbody.Velocity += away * (missing * ownShare);
        if (!other.IsKinematic)
            other.Velocity -= away * (missing * (1 - ownShare));
    }

    /// <param name="closing">m/s.</param>
    /// <param name="change">m/s by which the hit changes this car's velocity.</param>
    private void TakeHitOfPlayer(RigidBody player, Vector3 away, float closing, float change)
    {
        (_bumped, _softFor) = (player, SoftSeconds);
        _bumpedDistance = (car.Rigidbody.Position - player.Position).Length();
        // A lorry or a bus that was hit again and again would turn across the road, and stand there.
        if (car.IsSkidding || (car.Config.IsHeavy && car.IsStunned))
            return;
        if (car.Config.IsHeavy && closing >= MinLurchSpeed)
            Throw(player, away, change, closing.RemapClamped(MinLurchSpeed, MaxLurchSpeed, MinStrength, 1));
        else if (!car.Config.IsHeavy && change >= MinSpeedChange)
            Throw(player, away, change, change.RemapClamped(MinSpeedChange, MaxSpeedChange, MinStrength, 1));
        else if (Vector3.Dot(away, Transform.Forward) > FromBehind)
        {
            car.Coast(ReactionSeconds);
            _throw.Nudge(player, away);
        }
    }

    /// <summary>Throws the car out of the way, and lets its driver stop.</summary>
    private void Throw(RigidBody player, Vector3 away, float change, float strength)
    {
        var aside = car.Config.IsHeavy ? _throw.Lurch(player, away, strength) : _throw.Throw(player, away, change, strength);
        car.Stun(float.Lerp(MinStandSeconds, MaxStandSeconds, strength));
        Crashed?.Invoke(Vector3.Normalize(away + aside * AsideShare), strength);
    }
}
