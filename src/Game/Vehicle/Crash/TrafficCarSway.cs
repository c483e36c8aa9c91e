using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Lets the visible body of a traffic car swing on its springs after a crash: it leans out of its slide, squats when it comes down, nods
/// when it stops, and hangs down where it was hit. The physics is not affected.
/// </summary>
/// <param name="body">The part that sways: all but the wheels.</param>
/// <param name="frequency">Hz.</param>
public sealed class TrafficCarSway(TrafficCarImpact impact, Transform body, float frequency) : Component, IUpdate
{
    /// <summary>Degrees, where the springs are fully compressed.</summary>
    private const float MaxLean = 8;

    /// <summary>Metres, where the springs are fully compressed.</summary>
    private const float MaxSquat = 0.09f;

    /// <summary>Lean in degrees that stays after the hardest crash.</summary>
    private const float LastingLean = 2.6f;

    /// <summary>Degrees per second by which the body swings for each m/s that the car loses or gains.</summary>
    private const float LeanPerSpeed = 45;

    /// <summary>m/s of a crash that the springs feel at most in one frame.</summary>
    private const float MaxJolt = 1.5f;

    /// <summary>Share of the critical damping: the body swings three or four times.</summary>
    private const float Damping = 0.18f;

    /// <summary>Seconds between two steps at most, so that the spring stays stable.</summary>
    private const float MaxStep = 0.02f;

    /// <summary>Of the largest lean and squat, and per second, at which the body is at rest.</summary>
    private const float Still = 0.006f;

    /// <summary>Pitch and roll in degrees, and metres upwards, like the two below.</summary>
    private Vector3 _place;
    private Vector3 _speed;
    private Vector3 _rest;

    private Vector3 _velocity;
    private RigidBody _car = null!;
    private bool _sways;

    private static Vector3 Most => new(MaxLean, MaxSquat, MaxLean);

    public void Update()
    {
        if (!_sways)
            return;
        var velocity = _car.Velocity;
        var jolt = Transform.InverseTransformDirection(velocity - _velocity);
        _velocity = velocity;
        jolt = Vector3.Clamp(jolt, new(-MaxJolt), new(MaxJolt));
        _speed += new Vector3(-jolt.Z * LeanPerSpeed, -jolt.Y, jolt.X * LeanPerSpeed);

        var rate = MathF.Tau * frequency;
        for (var left = Host.Clock.DeltaTime; left > 0; left -= MaxStep)
        {
            var step = MathF.Min(left, MaxStep);
            _speed -= (rate * rate * (_place - _rest) + 2 * Damping * rate * _speed) * step;
            _place = Vector3.Clamp(_place + _speed * step, -Most, Most);
        }
        if (((_place - _rest) / Most).Length() < Still && (_speed / Most).Length() < Still * rate)
            _sways = false;
        body.LocalRotation = Angles.FromEuler(_place.X, 0, _place.Z);
        body.LocalPosition = new(0, _place.Y, 0);
    }

    protected override void OnWake()
    {
        _car = SceneObject.Require<RigidBody>();
        impact.Crashed += OnCrashed;
    }

    protected override void OnDestroyed() => impact.Crashed -= OnCrashed;

    protected override void OnDisabled()
    {
        (_place, _speed, _rest, _sways) = (default, default, default, false);
        (body.LocalRotation, body.LocalPosition) = (Quaternion.Identity, default);
    }

    private void OnCrashed(Vector3 push, float strength)
    {
        var local = Transform.InverseTransformDirection(push);
        _rest = new Vector3(-local.Z, 0, local.X) * (strength * LastingLean);
        _velocity = _car.Velocity;
        _sways = true;
    }
}
