namespace Slipline.Engine.Physics;

public readonly record struct ContactPoint(Vector3 Point, Vector3 Normal);

/// <summary>
/// A body, or a collider that stands by itself, touching another collider, as one of the two sides sees it. The same
/// object is kept up to date for as long as they touch.
/// </summary>
public sealed class Collision
{
    internal const int MostContacts = 8;

    private readonly ContactPoint[] _contacts = new ContactPoint[MostContacts];

    internal Collision(Collider own, Collider other) => (Own, Other, Side) = (own, other, own.Speaker);

    /// <summary>The collider of this side that was touched first.</summary>
    public Collider Own { get; }

    public Collider Other { get; }

    /// <summary>The push that this side got in the last step, in N·s, all points together.</summary>
    public Vector3 Impulse { get; internal set; }

    /// <summary>The other's speed before they met, as this side saw it.</summary>
    public Vector3 RelativeVelocity { get; internal set; }

    /// <summary>Where they touch; the normals point to this side. Empty when it is over.</summary>
    public ReadOnlySpan<ContactPoint> Contacts => _contacts.AsSpan(0, ContactCount);

    /// <summary>The mean of all contacts. There must be one.</summary>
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
        if (ContactCount < MostContacts)
            _contacts[ContactCount++] = new ContactPoint(point, normal);
    }
}
