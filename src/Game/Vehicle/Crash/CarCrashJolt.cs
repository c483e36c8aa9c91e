using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Shows a blow on the whole visible car. A hard one throws it onto the wheels nearest to the hit with its other end in the air, which
/// drops, bounces once and rocks on its springs. A softer one only rocks it. The physics is not affected.
/// </summary>
/// <param name="body">The one of the parts that sits on the springs.</param>
public sealed class CarCrashJolt(Transform body, IReadOnlyList<Transform> parts, Vector3 size) : CarCrashPart
{
    /// <summary>Change of the car's velocity in m/s from which its wheels leave the road.</summary>
    private const float MinSpeedChange = 7.5f;

    /// <summary>Change of the car's velocity in m/s that throws it highest.</summary>
    private const float MaxSpeedChange = 17;

    /// <summary>Degrees, in the hardest crash.</summary>
    private const float MaxAngle = 23;

    /// <summary>Metres of a hop with all wheels, in the hardest crash.</summary>
    private const float MaxHeight = 0.2f;

    /// <summary>Seconds in the air after the lightest crash.</summary>
    private const float MinHopSeconds = 0.2f;

    /// <summary>Seconds in the air after the hardest crash.</summary>
    private const float MaxHopSeconds = 0.56f;

    /// <summary>The share of that time on the way up.</summary>
    private const float WayUp = 0.26f;

    /// <summary>Height of the second hop relative to the first.</summary>
    private const float Bounce = 0.2f;

    /// <summary>Roll relative to the pitch, for a hit in the middle. It grows until the car comes down.</summary>
    private const float MinTwist = 0.15f;

    /// <summary>Roll relative to the pitch, for a hit at the corner.</summary>
    private const float MaxTwist = 1.4f;

    /// <summary>Metres by which the body squats after the hardest blow.</summary>
    private const float Squat = 0.11f;

    /// <summary>Degrees by which the body nods after the hardest blow.</summary>
    private const float Nod = 5;

    /// <summary>Degrees by which the body rolls after the hardest blow.</summary>
    private const float Rock = 6;

    /// <summary>Seconds until the springs are at rest.</summary>
    private const float SettleSeconds = 1.05f;

    /// <summary>The springs' swings in that time.</summary>
    private const float Swings = 2;

    /// <summary>How fast the swings die down.</summary>
    private const float Damping = 3.2f;

    /// <summary>Position of the wheels from the car's centre, as shares of its size.</summary>
    private static readonly Vector3 WheelPlace = new(0.5f, 0, 0.33f);

    private readonly (Vector3 Position, Quaternion Rotation)[] _rest = new (Vector3, Quaternion)[parts.Count];
    private Vector3 _towardsHit;
    private float _twist;
    private float _severity;
    private float _height;
    private float _hop;
    private float _settled;
    private bool _wasThrown;
    private bool _hasLanded;

    /// <summary>What the landing throws up, where the wheels come down.</summary>
    public required ParticleEmitter Dust { get; init; }

    public override void OnUpdate(float deltaTime)
    {
        for (var i = 0; i < parts.Count; i++)
            (parts[i].LocalPosition, parts[i].LocalRotation) = _rest[i];
        if (_hasLanded && _settled < 1)
        {
            _settled = MathF.Min(_settled + deltaTime / SettleSeconds, 1);
            if (_settled < 1)
                Settle();
        }
        if (_hop < 1)
        {
            // It runs on real time: a hard crash almost stops the game's for a moment, and the car would hover.
            _hop += (deltaTime > 0 ? Host.Clock.UnscaledDeltaTime : 0) / float.Lerp(MinHopSeconds, MaxHopSeconds, _height);
            if (_hop < 1)
                Fly(_hop);
            else if (!_hasLanded)
                Land();
        }
        else if (_settled >= 1)
        {
            _severity = 0;
            Unregister();
        }
    }

    protected override void OnCrash(Crash crash)
    {
        var push = Transform.InverseTransformDirection(crash.Impulse) with { Y = 0 };
        if (crash.Severity <= _severity || push == default)
            return;
        if (_severity == 0)
        {
            for (var i = 0; i < parts.Count; i++)
                _rest[i] = (parts[i].LocalPosition, parts[i].LocalRotation);
            // Registered last, so that it is updated after the parts that place body, wheels and calipers.
            Register();
        }
        var offCentre = Math.Clamp(Transform.InverseTransformPoint(crash.Contact.Point).X / (size.X / 2), -1, 1);
        _twist = float.Lerp(MinTwist, MaxTwist, MathF.Abs(offCentre)) * (offCentre < 0 ? -1 : 1);
        _towardsHit = -Vector3.Normalize(push);
        _severity = crash.Severity;
        _height = crash.SpeedChange.RemapClamped(MinSpeedChange, MaxSpeedChange, 0, 1);
        _wasThrown = _height > 0;
        _hasLanded = !_wasThrown;
        _hop = _wasThrown ? 0 : 1;
        _settled = 0;
    }

    /// <param name="progress">From 0 to 1.</param>
    private void Fly(float progress)
    {
        var fall = MathF.Max(0, progress - WayUp) / (1 - WayUp);
        var arc = _height * (progress < WayUp ? Ease.SineOut.At(progress / WayUp) : 1 - fall * fall);
        var towards = Vector3.Normalize(_towardsHit + Vector3.UnitX * (_twist * progress));
        var pivot = Transform.TransformPoint(towards * size * WheelPlace);
        var turn = Angles.About(Vector3.Transform(Vector3.Cross(Vector3.UnitY, towards), Transform.Rotation), MaxAngle * arc);
        var rise = Transform.Up * (MaxHeight * arc * progress);
        foreach (var part in parts)
            part.SetPositionAndRotation(pivot + Vector3.Transform(part.Position - pivot, turn) + rise, turn * part.Rotation);
    }

    private void Land()
    {
        LandingSound.Play(SceneObject, _height);
        Dust.Transform.Position = Transform.TransformPoint(-_towardsHit * size * WheelPlace);
        Dust.Burst(_height * _height);
        _hasLanded = true;
        _height *= Bounce;
        _hop = 0;
    }

    private void Settle()
    {
        var swing = _severity * _severity * MathF.Exp(-Damping * _settled) * (1 - _settled) * MathF.Sin(_settled * Swings * MathF.Tau);
        // The end that was in the air sinks in first, but without a flight the one that was hit.
        var nod = _wasThrown ? -Nod : Nod;
        body.LocalPosition -= Vector3.UnitY * (Squat * swing);
        body.LocalRotation *= Angles.FromEuler(_towardsHit.Z * nod * swing, 0, _twist * Rock * swing);
    }
}
