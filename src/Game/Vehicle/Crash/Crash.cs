using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// What a car feels as it hits anything but the road. It is the one measure of a crash for motion, damage, cameras, sounds and looks.
/// </summary>
public readonly record struct Crash
{
    /// <summary>
    /// Scales how hard every crash is: at 0.8, the player's car is thrown less far and loses fewer hit points, and dents, debris, sounds
    /// and the kick of the camera are weaker. Rules read a crash before it is scaled: what costs a life or ends a drift, and how a traffic
    /// car is thrown out of the player's way.
    /// </summary>
    public const float Hardness = 1;

    /// <summary>Severity of the lightest crash for which the camera swings out and the HUD gives way: 30 km/h into a car.</summary>
    public const float Notable = 0.55f;

    /// <summary>Change of the car's velocity in m/s for severity 0.</summary>
    private const float MinSpeedChange = 1;

    /// <summary>Change of the car's velocity in m/s for severity 1.</summary>
    private const float MaxSpeedChange = 12;

    private Crash(Collision collision, RigidBody car)
    {
        Other = collision.Other;
        Contact = collision.Centre;
        HalfWidth = HalfWidthOf(collision.Contacts);
        Impulse = ImpulseOf(collision);
        UnscaledClosingSpeed = Vector3.Dot(collision.RelativeVelocity, Contact.Normal with { Y = 0 });
        SpeedChange = Impulse.Length() / car.Mass;
        // The scale rises quickly at first, so that an ordinary bump is already visible.
        Severity = MathF.Sqrt(SpeedChange.RemapClamped(MinSpeedChange, MaxSpeedChange, 0, 1));
    }

    /// <summary>What the car has hit.</summary>
    public Collider Other { get; }

    /// <summary>The middle of the contact, and the direction in which the car is pushed.</summary>
    public ContactPoint Contact { get; }

    /// <summary>Half the width of the contact, in metres.</summary>
    public float HalfWidth { get; }

    /// <summary>N·s on the car.</summary>
    public Vector3 Impulse { get; }

    /// <summary>m/s at which the two sides met, along the road.</summary>
    public float ClosingSpeed => UnscaledClosingSpeed * Hardness;

    /// <summary>The same without <see cref="Hardness"/>.</summary>
    public float UnscaledClosingSpeed { get; }

    /// <summary>m/s by which the crash changes the car's velocity.</summary>
    public float SpeedChange { get; }

    /// <summary>The strength for effects and sounds: 0 for a touch, 1 for the hardest crash.</summary>
    public float Severity { get; }

    /// <summary>Whether the car has hit something that stands still for ever.</summary>
    public bool IsAtWall => Other.Body == null;

    /// <summary>Null for a contact with the road, and for one that has ended.</summary>
    public static Crash? Of(Collision collision) =>
        collision is { Own.Body: { } car, Contacts.Length: > 0 } && collision.Other.Layer != Layers.Ground ? new(collision, car) : null;

    /// <summary>N·s on this side, also for a contact with the road.</summary>
    public static Vector3 ImpulseOf(Collision collision) => collision.FullImpulse * Hardness;

    private static float HalfWidthOf(ReadOnlySpan<ContactPoint> contacts)
    {
        var widest = 0f;
        foreach (var one in contacts)
        foreach (var other in contacts)
            widest = MathF.Max(widest, Vector3.Distance(one.Point with { Y = 0 }, other.Point with { Y = 0 }));
        return widest / 2;
    }
}
