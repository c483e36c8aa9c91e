using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Steam and smoke from the engine of a damaged car, until it burns. After a hard crash any car steams for a moment, and drags a
/// loose part over the road.
/// </summary>
public sealed class CarSmoke : CarCrashPart, ICarConditionPart
{
    // Shares of the remaining hit points.
    private const float SteamsBelow = 0.5f;
    private const float SmokesBelow = 0.28f;

    /// <summary>Severity of the lightest crash that leaves a trace.</summary>
    private const float MinSeverity = 0.55f;

    /// <summary>Seconds for which the hardest crash leaves a trace.</summary>
    private const float MaxTraceSeconds = 3.2f;

    /// <summary>Seconds after which the loose part falls off, before the steam is gone.</summary>
    private const float DragsUntil = 1.4f;

    /// <summary>m/s below which the loose part makes no sparks.</summary>
    private const float MinSparkSpeed = 6;

    /// <summary>Steam from a car that stands, relative to that of a nearly wrecked car.</summary>
    private const float ThickSteam = 2.6f;

    /// <summary>Steam from a car that drives on, whose driver has to see the road.</summary>
    private const float ThinSteam = 0.6f;

    /// <summary>m/s up to which the steam is thick.</summary>
    private const float ThickUntil = 11;

    /// <summary>m/s from which the steam is thin.</summary>
    private const float ThinFrom = 18;

    private float _steam;
    private float _traceLeft;
    private bool _isWreck;

    public required ParticleEmitter Steam { get; init; }
    public required ParticleEmitter Smoke { get; init; }

    /// <summary>Sparks of the loose part.</summary>
    public required ParticleEmitter Sparks { get; init; }

    public void Show(float health)
    {
        // The fire of a wreck has its own smoke.
        _isWreck = health <= 0;
        _steam = _isWreck ? 0 : health.RemapClamped(SteamsBelow, SmokesBelow, 0, 1);
        Steam.RateFactor = _steam;
        Smoke.RateFactor = _isWreck ? 0 : health.RemapClamped(SmokesBelow, 0, 0, 1);
        if (health < 1 && !_isWreck)
            return;
        // A repair puts the car back on the road in the middle of its own smoke, and above a fire it would hang apart.
        Steam.Clear();
        Smoke.Clear();
        if (_isWreck)
            return;
        _traceLeft = 0;
        Sparks.RateFactor = 0;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (_traceLeft <= 0)
            return;
        _traceLeft -= deltaTime;
        var speed = Sparks.CarrierVelocity.Length();
        var steam = speed.RemapClamped(ThickUntil, ThinFrom, ThickSteam, ThinSteam) * Math.Clamp(_traceLeft, 0, 1);
        Steam.RateFactor = _isWreck ? 0 : MathF.Max(_steam, steam);
        Sparks.RateFactor = _traceLeft > DragsUntil && speed > MinSparkSpeed ? 1 : 0;
    }

    protected override void OnStart() => Register();

    protected override void OnCrash(Crash crash)
    {
        if (crash.Severity < MinSeverity)
            return;
        _traceLeft = MaxTraceSeconds * crash.Severity;
        // The part hangs on the side of the hit.
        var place = Sparks.Transform.LocalPosition;
        var side = Transform.InverseTransformPoint(crash.Contact.Point).X < 0 ? -1 : 1;
        Sparks.Transform.LocalPosition = place with { X = side * MathF.Abs(place.X) };
    }
}
