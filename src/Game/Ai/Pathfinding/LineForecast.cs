using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>Predicts when a car that steers for a lateral offset would run into one of the moving cars around it.</summary>
internal sealed class LineForecast
{
    /// <summary>The forecast's length in seconds.</summary>
    public const float Horizon = 2.5f;

    /// <summary>A car may react and move sideways faster than the configuration says, by up to this factor.</summary>
    private const float QuickFactor = 1.8f;

    /// <summary>From this brake input on, an opponent reacts to the brake lights of a racer ahead.</summary>
    private const float VisibleBrakeInput = 0.1f;

    /// <summary>The speed in m/s that a braking racer loses until the brakes of the car behind it act.</summary>
    private const float BrakingLoss = 4;

    private readonly List<Encounter> _encounters = new(64);
    private CollisionAvoidanceConfigEntity _config = null!;
    private GameEntity _car = null!;
    private float _offset;
    private float _speed;
    private float _drift;
    private float _swerveSpeed;

    public void Begin(GameEntity car, CollisionAvoidanceConfigEntity config)
    {
        _encounters.Clear();
        _config = config;
        _car = car;
        _offset = car.SplineOffsetX;
        _speed = car.SpeedAlongRoad();
        _drift = Vector3.Dot(car.Rigidbody.Velocity, Vector3.Cross(Vector3.UnitY, car.SplineForward));
        _swerveSpeed = config.SwerveSpeedFromKmhCurve.Evaluate(car.SpeedKmh);
    }

    public void Add(GameEntity other)
    {
        var closing = _speed - other.SpeedAlongRoad();
        var gapAhead = _car.GapTo(other);
        var gapBehind = other.GapTo(_car);
        var isAhead = gapAhead > 0;
        if (isAhead && other.isGameCharacter && other is { hasCarController: true, CarController.RawBrakeInput: > VisibleBrakeInput })
            closing += BrakingLoss;

        // The two are abreast from when the gap on one end has closed until it opens on the other.
        var toMeet = isAhead ? gapAhead - _config.FollowDistance : gapBehind - _config.CutInDistance;
        var from = toMeet <= 0 ? 0 : Seconds(toMeet, isAhead ? closing : -closing);
        if (from >= Horizon)
            return;
        var to = closing > 0 ? Seconds(_config.CutInDistance - gapBehind, closing) : Seconds(_config.FollowDistance - gapAhead, -closing);

        var reach = (_car.Size3D.X + other.Size3D.X) / 2 + _config.Clearance;
        var heading = other.isChangingLine ? other.SplineTargetOffsetX : other.SplineOffsetX;
        var left = MathF.Min(other.SplineOffsetX, heading) - reach;
        var right = MathF.Max(other.SplineOffsetX, heading) + reach;
        var drifted = _offset + _drift * _config.SteeringLag;
        // A car that is beside or behind and too close already only forbids coming closer.
        if (!isAhead && _offset < other.SplineOffsetX)
            left = MathF.Max(left, MathF.Max(_offset, drifted));
        else if (!isAhead)
            right = MathF.Min(right, MathF.Min(_offset, drifted));
        _encounters.Add(new Encounter(from, MathF.Min(to, Horizon), left, right, isAhead ? closing : 0, other.isGameCharacter));
    }

    /// <summary>Returns the first conflict on the way to the target, or one at the horizon if there is none.</summary>
    public Conflict FirstConflict(float target, bool ignoresTraffic = false)
    {
        var first = new Conflict(Horizon, 0);
        foreach (var encounter in _encounters)
        {
            if (encounter.From >= first.Seconds || ignoresTraffic && !encounter.IsRacer)
                continue;
            var entering = OffsetsAfter(encounter.From, target);
            var leaving = OffsetsAfter(encounter.To, target);
            if (MathF.Max(entering.Y, leaving.Y) > encounter.Left && MathF.Min(entering.X, leaving.X) < encounter.Right)
                first = new Conflict(encounter.From, encounter.ClosingSpeed);
        }
        return first;
    }

    private static float Seconds(float metres, float speed) => speed > 0 ? metres / speed : Horizon;

    /// <summary>The range in which the car may be by then: it can follow the target slowly or quickly.</summary>
    private Vector2 OffsetsAfter(float seconds, float target)
    {
        var slow = OffsetAfter(seconds, target, _config.SteeringLag, _swerveSpeed);
        var quick = OffsetAfter(seconds, target, _config.SteeringLag / QuickFactor, _swerveSpeed * QuickFactor);
        return new(MathF.Min(slow, quick), MathF.Max(slow, quick));
    }

    /// <summary>
    /// The car keeps its sideways speed until the steering responds, and then moves towards the target at a constant
    /// speed.
    /// </summary>
    private float OffsetAfter(float seconds, float target, float lag, float swerveSpeed) =>
        Smoothing.MoveTowards(_offset + _drift * MathF.Min(seconds, lag), target, swerveSpeed * (seconds - lag).ZeroIfNegative());

    /// <param name="ClosingSpeed">In m/s; 0 for a car that braking would not avoid.</param>
    public readonly record struct Conflict(float Seconds, float ClosingSpeed);

    /// <summary>During these seconds, the car's centre has to stay out of these offsets.</summary>
    private readonly record struct Encounter(float From, float To, float Left, float Right, float ClosingSpeed, bool IsRacer);
}
