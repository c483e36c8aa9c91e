using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

// Slows a car that scrapes along a wall or pushes traffic. Contact friction alone does not, since it depends on the
// contact force, which is tiny for a car beside a rail.
public sealed partial class Torvik_CarControllerV3
{
    /// <summary>Share of its speed that a scraping car loses per second.</summary>
    private const float ScrapeDrag = 0.9f;

    /// <summary>Seconds of contact until the full drag applies, so that a glancing touch costs little.</summary>
    private const float ScrapeBuildUp = 1.8f;

    /// <summary>Seconds until the contact no longer counts.</summary>
    private const float ScrapeRecovery = 3;

    /// <summary>Speed in m/s below which there is no drag, so that a car can drive away from a wall.</summary>
    private const float ScrapeFreeSpeed = 9;

    /// <summary>Seconds for which a touch counts as contact, since a car bounces along a wall instead of lying against it.</summary>
    private const float ContactMemory = 0.2f;

    /// <summary>Seconds in which the sparks of two cars that keep touching die down.</summary>
    private const float PushBuildUp = 0.9f;

    /// <summary>
    /// rad/s at which a wall turns a car away that nobody steers. Otherwise the car would follow a straight wall for ever.
    /// </summary>
    private const float TurnFromWallRate = 0.25f;

    /// <summary>Sine of the angle between the car's nose and the wall at which that ends.</summary>
    private const float TurnedFromWall = 0.05f;

    private Vector3 _wallNormal;
    private float _contactLeft;
    private float _scrapeStrength;
    private float _pushLeft;
    private float _pushStrength;

    /// <summary>Whether the car stands still against something, with the throttle held.</summary>
    private bool IsBlocked => _contactLeft > 0 && speed < BlockedSpeed && throttleInput > 0;

    private void NoteContact(Collision collision)
    {
        if (collision.Other.Body != null)
            _pushLeft = ContactMemory;
        if (collision.Other.Layer == Layers.Wall || collision.Other.Layer == Layers.Traffic && collision.Own.Layer == Layers.Player)
        {
            _contactLeft = ContactMemory;
            if (collision.Own.Layer == Layers.Player && IsBlocked)
                _recovery?.Begin(collision.Other.Body);
        }
        _wallNormal = collision.Other.Layer == Layers.Wall && collision.Contacts.Length > 0 ? collision.Centre.Normal : default;
    }

    private void TurnFromWall()
    {
        var isAtWall = _contactLeft > 0 && _wallNormal != default;
        var isSteered = rawInputs.steerInput != 0 || direction < 0 || speed < BlockedSpeed;
        if (!isAtWall || isSteered || Vector3.Dot(_bodyForward, _wallNormal) > TurnedFromWall)
            return;
        var side = Vector3.Dot(Vector3.Cross(_bodyForward, _wallNormal), Vector3.UnitY).Sign();
        Body.AngularVelocity = Body.AngularVelocity with { Y = side * MathF.Max(side * Body.AngularVelocity.Y, TurnFromWallRate) };
    }

    private void BrakeWhileScraping(float step)
    {
        var isScraping = _contactLeft > 0;
        _contactLeft -= step;
        if (isScraping && _contactLeft <= 0)
            StopScratching();
        _scrapeStrength = Math.Clamp(_scrapeStrength + step / (isScraping ? ScrapeBuildUp : -ScrapeRecovery), 0, 1);
        _pushStrength = Math.Clamp(_pushStrength + step / (_pushLeft > 0 ? PushBuildUp : -ScrapeRecovery), 0, 1);
        _pushLeft -= step;
        var velocity = Body.Velocity with { Y = 0 };
        var excess = velocity.Length() - ScrapeFreeSpeed;
        var drag = ScrapeDrag * MathF.Pow(_scrapeStrength, 3);
        if (isScraping && excess > 0)
            Body.AddForce(-Vector3.Normalize(velocity) * (excess * drag * step), ForceMode.VelocityChange);
    }
}
