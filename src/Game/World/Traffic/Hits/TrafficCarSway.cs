using Slipline.Engine.Physics;

namespace Slipline.Game.World;

/// <summary>
/// Lets the visible body of a traffic car roll on its springs after a crash, and hang down where it was hit. The physics is not
/// affected.
/// </summary>
/// <param name="body">The part that sways: all but the wheels.</param>
/// <param name="frequency">Hz.</param>
public sealed class TrafficCarSway(TrafficCarImpact impact, Transform body, float frequency) : Component, IUpdate
{
    /// <summary>Largest lean in degrees, and the one that stays.</summary>
    private const float MaxLean = 11,
        LastingLean = 2.6f;

    /// <summary>Share of the critical damping: the body swings three or four times.</summary>
    private const float Damping = 0.16f;

    /// <summary>Seconds between two steps at most, so that the spring stays stable.</summary>
    private const float LongestStep = 0.02f;

    /// <summary>Degrees, and degrees per second, at which the body is at rest.</summary>
    private const float Still = 0.05f;

    private Vector2 _lean,
        _speed,
        _rest;
    private bool _sways;

    public void Update()
    {
        if (!_sways)
            return;
        var rate = MathF.Tau * frequency;
        for (var left = Host.Clock.DeltaTime; left > 0; left -= LongestStep)
        {
            var step = MathF.Min(left, LongestStep);
            _speed -= (rate * rate * (_lean - _rest) + 2 * Damping * rate * _speed) * step;
            _lean += _speed * step;
        }
        if ((_lean - _rest).Length() < Still && _speed.Length() < Still * rate)
            _sways = false;
        body.LocalRotation = Angles.FromEuler(_lean.Y, 0, _lean.X);
    }

    protected override void OnWake() => impact.Crashed += OnCrashed;

    protected override void OnDestroyed() => impact.Crashed -= OnCrashed;

    protected override void OnDisabled()
    {
        (_lean, _speed, _rest, _sways) = (default, default, default, false);
        body.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// The wheels are pushed away under the body, which leans towards the hit. A car that is rammed from behind first throws its tail up.
    /// </summary>
    private void OnCrashed(Collision collision, Vector3 push, float strength)
    {
        var local = Transform.InverseTransformDirection(push);
        var towardsHit = new Vector2(local.X, -local.Z) * strength;
        _speed += new Vector2(towardsHit.X, MathF.Abs(towardsHit.Y)) * (MaxLean * MathF.Tau * frequency);
        _rest = towardsHit * LastingLean;
        _sways = true;
    }
}
