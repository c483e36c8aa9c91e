namespace Slipline.Engine.Physics;

public readonly record struct ContactPoint(Vector3 Point, Vector3 Normal);

/// <summary>
/// A contact between a body, or a static collider, and another collider, as seen by one side. The same object is updated
/// for as long as they touch.
/// </summary>
public sealed class Collision
{
    internal const int MaxContacts = 8;

    private readonly ContactPoint[] _contacts = new ContactPoint[MaxContacts];

    internal Collision(Collider own, Collider other) => (Own, Other, Side) = (own, other, own.ListenerObject);

    /// <summary>The collider of this side that was touched first.</summary>
    public Collider Own { get; }

    public Collider Other { get; }

    /// <summary>Impulse on this side in the last step, in N·s, summed over all points.</summary>
    public Vector3 Impulse { get; internal set; }

    /// <summary>
    /// The impulse in N·s that stops both sides from closing in. The physics may spread an impact over two steps, and report only the
    /// first part as <see cref="Impulse"/>.
    /// </summary>
    public Vector3 FullImpulse
    {
        get
        {
            if (ContactCount == 0)
                return Impulse;
            var normal = Centre.Normal;
            var stopping = normal * MathF.Max(0, Vector3.Dot(RelativeVelocity, normal) * EffectiveMass);
            return stopping.LengthSquared() > Impulse.LengthSquared() ? stopping : Impulse;
        }
    }

    /// <summary>Velocity of the other side before the impact, relative to this one.</summary>
    public Vector3 RelativeVelocity { get; internal set; }

    /// <summary>The contact points, with normals towards this side. Empty after the contact has ended.</summary>
    public ReadOnlySpan<ContactPoint> Contacts => _contacts.AsSpan(0, ContactCount);

    /// <summary>The mean of all contact points. There must be at least one.</summary>
    public ContactPoint Centre
    {
        get
        {
            var point = Vector3.Zero;
            var normal = Vector3.Zero;
            foreach (var contact in Contacts)
            {
                point += contact.Point;
                normal += contact.Normal;
            }
            return new(point / ContactCount, normal / ContactCount);
        }
    }

    /// <summary>The normal of the touched surface if it stands still for ever, such as a wall, or zero.</summary>
    public Vector3 WallNormal => Other.Body == null ? Centre.Normal : default;

    private float EffectiveMass =>
        (Own.Body, Other.Body) switch
        {
            ({ } own, { } other) => own.Mass * other.Mass / (own.Mass + other.Mass),
            var (own, other) => (own ?? other)?.Mass ?? 0,
        };

    internal int ContactCount { get; private set; }
    internal SceneObject Side { get; }
    internal bool Reported { get; set; }
    internal bool HasEnded { get; set; }
    internal long LastStep { get; set; }

    internal void Restart()
    {
        Impulse = default;
        ContactCount = 0;
    }

    internal void AddContact(Vector3 point, Vector3 normal)
    {
        if (ContactCount < MaxContacts)
            _contacts[ContactCount++] = new ContactPoint(point, normal);
    }
}
