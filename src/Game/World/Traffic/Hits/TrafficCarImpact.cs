using Slipline.Engine.Physics;

namespace Slipline.Game.World;

/// <summary>
/// Separates a traffic car from the player's car after a bump, and spins it away after a crash. The physics alone would leave
/// both at the same speed, stuck together.
/// </summary>
public sealed class TrafficCarImpact(SimpleCarController car) : Component, ICollisionListener
{
    /// <summary>m/s of closing speed from which a contact is a bump. Softer contact only scrapes.</summary>
    private const float SoftestBump = 3.5f;

    /// <summary>Separating speed as a share of the closing speed, and its limits in m/s.</summary>
    private const float Restitution = 0.25f,
        SlowestParting = 3,
        FastestParting = 7;

    /// <summary>m/s by which a hit has to change this car's velocity to spin it, and to spin it fully.</summary>
    private const float SoftestSpin = 7,
        HardestSpin = 16;

    /// <summary>The full spin: rad/s, m/s to the side, and seconds without control.</summary>
    private const float SpinRate = 5.5f,
        SideSpeed = 6,
        SkidSeconds = 1.3f;

    /// <summary>The weakest spin, as a share of the full one.</summary>
    private const float LeastSpinShare = 0.45f;

    /// <summary>A driver who is bumped from behind (by the cosine of the push's angle) brakes only after this many seconds.</summary>
    private const float FromBehind = 0.7f,
        ReactionSeconds = 1.2f;

    public void OnCollisionEnter(Collision collision)
    {
        if (collision.Other is not { Layer: Layers.Player, Body: { } player } || collision.Contacts.Length == 0)
            return;
        var normal = collision.Centre.Normal with { Y = 0 };
        var closing = Vector3.Dot(collision.RelativeVelocity, normal);
        if (closing < SoftestBump)
            return;

        var away = Vector3.Normalize(normal);
        var ownShare = player.Mass / (player.Mass + car.Rigidbody.Mass);
        Part(player, away, Math.Clamp(closing * Restitution, SlowestParting, FastestParting), ownShare);
        if (closing * ownShare >= SoftestSpin && !car.IsSkidding && !car.Config.IsHeavy)
            Spin(player, away, (closing * ownShare).RemapClamped(SoftestSpin, HardestSpin, LeastSpinShare, 1));
        else if (Vector3.Dot(away, Transform.Forward) > FromBehind)
            car.Coast(ReactionSeconds);
    }

    /// <summary>Conserves momentum, so the player's car loses what the other one gains.</summary>
    private void Part(RigidBody player, Vector3 away, float parting, float ownShare)
    {
        var missing = MathF.Max(0, parting - Vector3.Dot(car.Rigidbody.Velocity - player.Velocity, away));
        car.Rigidbody.Velocity += away * (missing * ownShare);
        if (!player.IsKinematic)
            player.Velocity -= away * (missing * (1 - ownShare));
    }

    /// <summary>Pushes the car to the side on which it already is.</summary>
    private void Spin(RigidBody player, Vector3 away, float strength)
    {
        var body = car.Rigidbody;
        var right = Vector3.Cross(Vector3.UnitY, away);
        var side = Vector3.Dot(body.Position - player.Position, right) < 0 ? -1 : 1;
        body.Velocity += right * (side * SideSpeed * strength);
        body.AngularVelocity = body.AngularVelocity with { Y = side * SpinRate * strength };
        car.Skid(SkidSeconds * strength);
    }
}
