using Slipline.Engine.Physics;

namespace Slipline.Game.World;

/// <summary>
/// Separates a traffic car from the player's car after a bump, and spins it away after a crash. The physics alone would leave
/// both at the same speed, stuck together.
/// </summary>
public sealed class TrafficCarImpact(SimpleCarController car) : Component, ICollisionListener, IFixedUpdate
{
    /// <summary>m/s of closing speed from which a contact is a bump. Softer contact only scrapes.</summary>
    private const float SoftestBump = 3.5f;

    /// <summary>Separating speed as a share of the closing speed, and its limits in m/s.</summary>
    private const float Restitution = 0.25f,
        SlowestParting = 3,
        FastestParting = 7;

    /// <summary>m/s by which a hit has to change this car's velocity to spin it, and to spin it fully.</summary>
    private const float SoftestSpin = 5,
        HardestSpin = 19;

    /// <summary>The full spin: rad/s, m/s to the side, and seconds without control.</summary>
    private const float SpinRate = 5.5f,
        SideSpeed = 6,
        SkidSeconds = 1.3f;

    /// <summary>The weakest spin, as a share of the full one.</summary>
    private const float LeastSpinShare = 0.45f;

    /// <summary>
    /// m/s of closing speed that makes a lorry or a bus lurch, and lurch fully, whatever hits it. Its rear steps out by a share of
    /// the full spin.
    /// </summary>
    private const float SoftestLurch = 9,
        HardestLurch = 28,
        LurchShare = 0.22f;

    /// <summary>Seconds for which the driver stands still after the weakest and after the hardest crash.</summary>
    private const float ShortestStand = 2.5f,
        LongestStand = 5;

    /// <summary>m/s of closing speed from which a driver who can drive on warns the others, and for how many seconds.</summary>
    private const float SoftestWarning = 6,
        WarningSeconds = 15;

    /// <summary>Seconds of steady contact with the player's nose or tail after which the cars part once more.</summary>
    private const float PatienceWhenPushed = 0.12f;

    /// <summary>m/s below which a car is not pushed along, but blocks the way.</summary>
    private const float SlowestPush = 1;

    /// <summary>N·s by which they part then. They soon meet again, which must not cost health.</summary>
    private const float PartingImpulse = 800;

    /// <summary>The cosine between a push and the player's direction from which the player pushes instead of scraping along.</summary>
    private const float PushesAhead = 0.7f;

    /// <summary>A driver who is bumped from behind (by the cosine of the push's angle) brakes only after this many seconds.</summary>
    private const float FromBehind = 0.7f,
        ReactionSeconds = 1.2f;

    /// <summary>
    /// For these seconds after a bump the player's car, which soon catches up, meets this one so softly that it costs no health:
    /// within these metres it closes in at no more than this speed in m/s. What comes faster is a new crash.
    /// </summary>
    private const float SoftSeconds = 4,
        SoftDistance = 0.7f,
        SoftClosing = 1,
        FastestSoftened = 7;

    private float _pushedFor;
    private RigidBody? _bumped;
    private float _bumpedDistance;
    private float _softFor;

    /// <summary>The contact, the push on this car and its strength from 0 to 1, for what shows the crash.</summary>
    public event Action<Collision, Vector3, float>? Crashed;

    public void OnCollisionEnter(Collision collision)
    {
        _pushedFor = 0;
        if (collision.Other is not { Layer: Layers.Player, Body: { } player } || collision.Contacts.Length == 0)
            return;
        var normal = collision.Centre.Normal with { Y = 0 };
        var closing = Vector3.Dot(collision.RelativeVelocity, normal);
        if (closing < SoftestBump)
            return;

        var away = Vector3.Normalize(normal);
        var ownShare = player.Mass / (player.Mass + car.Rigidbody.Mass);
        var parting = Math.Clamp(closing * Restitution, SlowestParting, FastestParting);
        var change = (closing + parting) * ownShare;
        Part(player, away, parting, ownShare);
        (_bumped, _softFor) = (player, SoftSeconds);
        _bumpedDistance = (car.Rigidbody.Position - player.Position).Length();
        if (closing >= SoftestWarning)
            SceneObject.Get<CarLightsController>()?.TurnOnHazardLights(WarningSeconds);
        if (car.IsSkidding)
            return;
        if (car.Config.IsHeavy && closing >= SoftestLurch)
            Crash(collision, player, away, closing.RemapClamped(SoftestLurch, HardestLurch, LeastSpinShare, 1), LurchShare);
        else if (!car.Config.IsHeavy && change >= SoftestSpin)
            Crash(collision, player, away, change.RemapClamped(SoftestSpin, HardestSpin, LeastSpinShare, 1), 1);
        else if (Vector3.Dot(away, Transform.Forward) > FromBehind)
            car.Coast(ReactionSeconds);
    }

    /// <summary>A player who keeps the throttle down would push this car along.</summary>
    public void OnCollisionStay(Collision collision)
    {
        if (collision.Other is not { Layer: Layers.Player, Body: { } player } || collision.Contacts.Length == 0)
            return;
        // Not normalised: a car that lies on the other one's roof does not push it.
        var normal = collision.Centre.Normal with
        {
            Y = 0,
        };
        if (
            MathF.Abs(Vector3.Dot(normal, player.Transform.Forward)) < PushesAhead
            || Vector3.Dot(car.Rigidbody.Velocity, normal) < SlowestPush
        )
            return;
        _pushedFor += Host.Clock.FixedDeltaTime;
        if (_pushedFor < PatienceWhenPushed)
            return;
        _pushedFor = 0;
        var ownShare = player.Mass / (player.Mass + car.Rigidbody.Mass);
        Part(player, Vector3.Normalize(normal), PartingImpulse / (car.Rigidbody.Mass * ownShare), ownShare);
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
        if (closing is > SoftClosing and < FastestSoftened)
            Part(player, away, -SoftClosing, player.Mass / (player.Mass + car.Rigidbody.Mass));
    }

    protected override void OnDisabled() => _bumped = null;

    /// <summary>Conserves momentum, so the player's car loses what the other one gains.</summary>
    private void Part(RigidBody player, Vector3 away, float parting, float ownShare)
    {
        var missing = MathF.Max(0, parting - Vector3.Dot(car.Rigidbody.Velocity - player.Velocity, away));
        car.Rigidbody.Velocity += away * (missing * ownShare);
        if (!player.IsKinematic)
            player.Velocity -= away * (missing * (1 - ownShare));
    }

    /// <summary>Pushes the car to the side on which it already is, and lets its driver stop.</summary>
    /// <param name="spin">Share of the full spin that this kind of car can take.</param>
    private void Crash(Collision collision, RigidBody player, Vector3 away, float strength, float spin)
    {
        var body = car.Rigidbody;
        var right = Vector3.Cross(Vector3.UnitY, away);
        var side = Vector3.Dot(body.Position - player.Position, right) < 0 ? -1 : 1;
        body.Velocity += right * (side * SideSpeed * strength * spin);
        body.AngularVelocity = body.AngularVelocity with { Y = side * SpinRate * strength * spin };
        car.Skid(SkidSeconds * strength);

        car.Stun(float.Lerp(ShortestStand, LongestStand, strength));
        Crashed?.Invoke(collision, Vector3.Normalize(away + right * (side * 0.5f)), strength);
    }
}
