using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;
using Slipline.Game.World;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Smoke, marks and squeal of a traffic car that slides on locked wheels after a crash, and the thud and sparks of its body on the road.
/// </summary>
public sealed class TrafficCarSkid(SimpleCarController car) : Component, IFixedUpdate, ICollisionListener
{
    /// <summary>m/s at which the tyres begin to leave something.</summary>
    private const float MinSpeed = 1.5f;

    /// <summary>m/s at which they smoke and squeal fully.</summary>
    private const float FullSpeed = 11;

    /// <summary>Metres between two points of a mark.</summary>
    private const float MarkStep = 0.7f;

    /// <summary>Metres.</summary>
    private const float TyreWidth = 0.24f;

    /// <summary>Metres above the road at which the smoke starts.</summary>
    private const float SmokeHeight = 0.2f;

    /// <summary>Degrees.</summary>
    private const float SmokeRise = 70;

    /// <summary>Share of the car's velocity that the smoke keeps: it stays behind, where the player sees it.</summary>
    private const float SmokeCarried = 0.4f;

    /// <summary>The smoke of all wheels, relative to that of one wheel of the player's car.</summary>
    private const float SmokeRate = 0.8f;

    /// <summary>Seconds for which a touch of the road throws sparks: a car that comes down touches it only for single steps.</summary>
    private const float SparkSeconds = 0.16f;

    /// <summary>m/s of the softest landing that is heard.</summary>
    private const float MinLandingSpeed = 1.5f;

    /// <summary>m/s of the loudest landing.</summary>
    private const float MaxLandingSpeed = 7;

    private readonly (int Mark, Vector3 Place)[] _marks = new (int, Vector3)[car.Wheels.Length];
    private ParticleEmitter?[] _smoke = [];
    private ParticleEmitter? _sparks;
    private AudioSource? _squeal;
    private float _sparksLeft;
    private int _smokingWheel;
    private bool _isSliding;

    public void FixedUpdate()
    {
        if (_sparks != null && (_sparksLeft -= Host.Clock.FixedDeltaTime) <= 0)
            _sparks.Emission = false;
        var slides = car.IsSkidding && car.Speed > MinSpeed;
        if (slides)
            Slide();
        else if (_isSliding)
            Stop();
        _isSliding = slides;
    }

    public void OnCollisionEnter(Collision collision)
    {
        if (collision.Other.Layer != Layers.Ground || collision.Contacts.Length == 0 || !car.IsSkidding)
            return;
        var landing = Vector3.Dot(collision.RelativeVelocity, collision.Centre.Normal);
        if (landing > MinLandingSpeed)
            LandingSound.Play(SceneObject, landing.RemapClamped(MinLandingSpeed, MaxLandingSpeed, 0, 1));
        OnCollisionStay(collision);
    }

    public void OnCollisionStay(Collision collision)
    {
        if (!_isSliding || collision.Other.Layer is not (Layers.Ground or Layers.Wall) || collision.Contacts.Length == 0)
            return;
        if (_sparks == null && Torvik_Settings.Of(Host).scratchParticles is { } look)
            _sparks = new SceneObject("Road sparks", SceneObject).Add(new ParticleEmitter(look));
        if (_sparks == null)
            return;
        var contact = collision.Centre;
        _sparks.Transform.SetPositionAndRotation(
            contact.Point,
            Angles.LookRotation(Vector3.UnitY - 0.4f * car.Rigidbody.Velocity / car.Speed)
        );
        (_sparks.Emission, _sparks.RateFactor) = (true, car.Speed);
        _sparks.Play();
        _sparksLeft = SparkSeconds;
    }

    protected override void OnDisabled()
    {
        Stop();
        _isSliding = false;
    }

    private void Slide()
    {
        if (!_isSliding)
            Prepare();
        var loudest = 0f;
        var grounds = Torvik_GroundMaterials.Of(Host);
        for (var i = 0; i < car.Wheels.Length; i++)
        {
            var wheel = car.Wheels[i];
            if (!wheel.Grounded)
            {
                _marks[i].Mark = -1;
                continue;
            }
            var point = wheel.HitInfo.Point;
            var strength = car.Rigidbody.VelocityAt(point).Length().RemapClamped(MinSpeed, FullSpeed, 0.3f, 1);
            var ground = Math.Max(0, grounds.IndexOf(wheel.HitInfo.Collider.Surface));
            loudest = MathF.Max(loudest, strength);
            if (_marks[i].Mark < 0 || Vector3.Distance(_marks[i].Place, point) > MarkStep)
                _marks[i] = (
                    Torvik_SkidmarksManager
                        .Instance(Host)
                        .AddSkidMark(point, wheel.HitInfo.Normal, strength, TyreWidth, _marks[i].Mark, ground),
                    point
                );
            if (i == _smokingWheel)
                Smoke(point, ground, strength);
        }
        _smokingWheel = (_smokingWheel + 1) % car.Wheels.Length;
        if (loudest == 0)
            StopSmoke();
        if (_squeal != null)
            _squeal.Volume = loudest;
    }

    /// <summary>Made at the first crash: few traffic cars ever have one.</summary>
    private void Prepare()
    {
        Array.Fill(_marks, (-1, default));
        var grounds = Torvik_GroundMaterials.Of(Host).frictions;
        if (_smoke.Length == 0)
        {
            _smoke = new ParticleEmitter?[grounds.Count];
            if (grounds[0].groundSound is { } sound)
                _squeal = Torvik_Core.NewAudioSource(
                    Torvik_Settings.Of(Host).audioMixer,
                    SceneObject,
                    "Skid",
                    8,
                    90,
                    0,
                    sound,
                    loop: true,
                    playNow: false,
                    destroyAfterFinished: false
                );
        }
        _squeal?.Play();
    }

    /// <summary>The wheels take turns with one emitter.</summary>
    private void Smoke(Vector3 point, int ground, float strength)
    {
        var smoke = _smoke[ground] ??= new SceneObject("Tyre smoke", SceneObject)
        {
            Transform = { LocalRotation = Angles.FromEuler(-SmokeRise, 0, 0) },
        }.Add(new ParticleEmitter(Torvik_GroundMaterials.Of(Host).frictions[ground].groundParticles with { Carried = SmokeCarried }));
        foreach (var other in _smoke)
            if (other != null)
                other.Emission = other == smoke;
        smoke.RateFactor = SmokeRate * strength;
        smoke.Transform.Position = point + Vector3.UnitY * SmokeHeight;
        smoke.Play();
    }

    private void Stop()
    {
        StopSmoke();
        if (_squeal is not { } squeal)
            return;
        squeal.Volume = 0;
        squeal.Stop();
    }

    private void StopSmoke()
    {
        foreach (var smoke in _smoke)
            if (smoke != null)
                smoke.Emission = false;
    }
}
