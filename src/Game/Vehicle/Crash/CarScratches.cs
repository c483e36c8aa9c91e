using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>Leaves scratches, paint and rubber on the rails and walls that a car scrapes along or runs into.</summary>
public sealed class CarScratches : Component, ICollisionListener
{
    /// <summary>m/s along the wall below which a touch leaves nothing.</summary>
    private const float MinSpeed = 2;

    /// <summary>m/s along the wall from which a touch leaves most.</summary>
    private const float FullSpeed = 9;

    /// <summary>Metres above the road, where bumpers and doors meet a rail.</summary>
    private const float Height = 0.52f;

    /// <summary>Metres from edge to edge.</summary>
    private const float Width = 0.25f;

    /// <summary>Metres between a contact, which lies a little inside the wall, and the scratch.</summary>
    private const float Lift = 0.06f;

    /// <summary>m/s straight into a wall from which a car leaves a blot.</summary>
    private const float MinBlotSpeed = 5;

    /// <summary>m/s straight into a wall from which the blot is longest.</summary>
    private const float MaxBlotSpeed = 20;

    /// <summary>Metres.</summary>
    private const float MinBlotLength = 0.7f;

    /// <summary>Metres.</summary>
    private const float MaxBlotLength = 2.2f;

    /// <summary>Seconds without contact after which a new scratch begins. A car that scrapes along a wall touches it only now and then.</summary>
    private const float MaxGapSeconds = 0.3f;

    private int _last = -1;
    private float _touchedAt;

    public void OnCollisionEnter(Collision collision)
    {
        if (!IsBarrier(collision))
            return;
        var normal = collision.Centre.Normal;
        var hit = Vector3.Dot(collision.RelativeVelocity, normal);
        if (hit < MinBlotSpeed)
        {
            OnCollisionStay(collision);
            return;
        }
        var half = Vector3.Cross(Vector3.UnitY, normal) * (hit.RemapClamped(MinBlotSpeed, MaxBlotSpeed, MinBlotLength, MaxBlotLength) / 2);
        Add(collision, -half, 1, -1);
        Add(collision, half, 1, _last);
        _last = -1;
    }

    public void OnCollisionStay(Collision collision)
    {
        if (!IsBarrier(collision))
            return;
        var speed = (collision.Own.Body!.Velocity with { Y = 0 }).Length();
        if (speed < MinSpeed)
            return;
        var isNew = Host.Clock.Time - _touchedAt > MaxGapSeconds;
        Add(collision, default, speed.RemapClamped(MinSpeed, FullSpeed, 0.6f, 1), isNew ? -1 : _last);
    }

    protected override void OnDisabled() => _last = -1;

    private static bool IsBarrier(Collision collision) =>
        collision.Contacts.Length > 0
        && collision.Own.Body != null
        && ReferenceEquals(collision.Other.Surface, Torvik_GroundMaterials.Of(collision.Other.Host).barrier);

    private void Add(Collision collision, Vector3 aside, float intensity, int last)
    {
        var contact = collision.Centre;
        var place = contact.Point with { Y = Transform.Position.Y + Height };
        _last = Torvik_SkidmarksManager
            .Instance(Host)
            .AddScratch(place + aside + contact.Normal * Lift, contact.Normal, intensity, Width, last);
        _touchedAt = Host.Clock.Time;
    }
}
