using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>Leaves scratches, paint and rubber on the rails and walls that a car scrapes along or runs into.</summary>
public sealed class CarScratches : Component, ICollisionListener
{
    /// <summary>m/s along the wall below which a touch leaves nothing, and from which it leaves most.</summary>
    private const float Slowest = 2,
        Full = 9;

    /// <summary>Metres above the road and from edge to edge: where bumpers and doors meet a rail.</summary>
    private const float Height = 0.52f,
        Width = 0.25f;

    /// <summary>Metres between a contact, which lies a little inside the wall, and the scratch.</summary>
    private const float Lift = 0.06f;

    /// <summary>m/s straight into a wall from which a car leaves a blot, and its length in metres after the lightest and the hardest hit.</summary>
    private const float SoftestBlot = 5,
        HardestBlot = 20,
        ShortestBlot = 0.7f,
        LongestBlot = 2.2f;

    /// <summary>Seconds without contact after which a new scratch begins. A car that scrapes along a wall touches it only now and then.</summary>
    private const float LongestGap = 0.3f;

    private int _last = -1;
    private float _touchedAt;

    public void OnCollisionEnter(Collision collision)
    {
        if (!IsBarrier(collision))
            return;
        var normal = collision.Centre.Normal;
        var hit = Vector3.Dot(collision.RelativeVelocity, normal);
        if (hit < SoftestBlot)
        {
            OnCollisionStay(collision);
            return;
        }
        var half = Vector3.Cross(Vector3.UnitY, normal) * (hit.RemapClamped(SoftestBlot, HardestBlot, ShortestBlot, LongestBlot) / 2);
        Add(collision, -half, 1, -1);
        Add(collision, half, 1, _last);
        _last = -1;
    }

    public void OnCollisionStay(Collision collision)
    {
        if (!IsBarrier(collision))
            return;
        var speed = (collision.Own.Body!.Velocity with { Y = 0 }).Length();
        if (speed < Slowest)
            return;
        var isNew = Host.Clock.Time - _touchedAt > LongestGap;
        Add(collision, default, speed.RemapClamped(Slowest, Full, 0.6f, 1), isNew ? -1 : _last);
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
