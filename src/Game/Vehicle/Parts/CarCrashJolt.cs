using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Shows a blow on the whole visible car: it dives onto the wheels nearest to the hit with its other end in the air, rolls towards the
/// corner that was hit, and comes down on its springs. The physics is not affected.
/// </summary>
/// <param name="body">The one of the parts that sits on the springs.</param>
public sealed class CarCrashJolt(Transform body, IReadOnlyList<Transform> parts, Vector3 size) : CarCrashPart
{
    /// <summary>Of the hardest crash: angle in degrees, and the height in metres of a hop with all wheels.</summary>
    private const float MaxAngle = 25,
        MaxHeight = 0.34f;

    /// <summary>Seconds in the air for the lightest and for the hardest crash.</summary>
    private const float ShortestHop = 0.22f,
        LongestHop = 0.74f;

    /// <summary>A power of the time in the air: the car is thrown up faster than it falls.</summary>
    private const float Suddenness = 0.62f;

    /// <summary>Roll relative to the pitch, for a hit in the middle and at the corner. It grows until the car comes down.</summary>
    private const float LeastTwist = 0.8f,
        MostTwist = 1.3f;

    /// <summary>Of the hardest landing: metres by which the body squats, degrees by which it nods back and rolls.</summary>
    private const float Squat = 0.085f,
        Nod = 4,
        Rock = 5;

    /// <summary>Seconds until the springs are at rest, their swings in that time, and how fast these die down.</summary>
    private const float SettleSeconds = 1.05f,
        Swings = 2,
        Damping = 3.2f;

    /// <summary>Position of the wheels from the car's centre, as shares of its size.</summary>
    private static readonly Vector3 WheelPlace = new(0.5f, 0, 0.33f);

    private readonly (Vector3 Position, Quaternion Rotation)[] _rest = new (Vector3, Quaternion)[parts.Count];
    private Vector3 _towardsHit;
    private float _twist;
    private float _severity;
    private float _hop;
    private float _settled;

    /// <summary>Grows faster than the blow, so that a bump stays small.</summary>
    private float Violence => _severity * _severity * _severity;

    public override void OnUpdate(float deltaTime)
    {
        // The hop runs on real time: a hard crash almost stops the game's for a moment, and the car would hover.
        if (_hop < 1 && deltaTime > 0)
            deltaTime = Host.Clock.UnscaledDeltaTime;
        for (var i = 0; i < parts.Count; i++)
            (parts[i].LocalPosition, parts[i].LocalRotation) = _rest[i];
        if (_hop < 1)
        {
            _hop += deltaTime / float.Lerp(ShortestHop, LongestHop, Violence);
            Fly(MathF.Pow(MathF.Min(_hop, 1), Suddenness));
            return;
        }
        _settled += deltaTime / SettleSeconds;
        if (_settled < 1)
        {
            Settle();
            return;
        }
        _severity = 0;
        Unregister();
    }

    protected override void OnCrash(Collision collision, float severity)
    {
        var push = Transform.InverseTransformDirection(collision.Impulse) with { Y = 0 };
        if (severity <= _severity || push == default)
            return;
        if (_severity == 0)
        {
            for (var i = 0; i < parts.Count; i++)
                _rest[i] = (parts[i].LocalPosition, parts[i].LocalRotation);
            // Registered last, so that it is updated after the parts that place body, wheels and calipers.
            Register();
        }
        var offCentre = Math.Clamp(Transform.InverseTransformPoint(collision.Centre.Point).X / (size.X / 2), -1, 1);
        _twist = float.Lerp(LeastTwist, MostTwist, MathF.Abs(offCentre)) * (offCentre < 0 ? -1 : 1);
        _towardsHit = -Vector3.Normalize(push);
        _severity = severity;
        _hop = _settled = 0;
    }

    /// <param name="progress">From 0 to 1.</param>
    private void Fly(float progress)
    {
        var arc = 4 * progress * (1 - progress);
        var towards = Vector3.Normalize(_towardsHit + Vector3.UnitX * (_twist * progress));
        var pivot = Transform.TransformPoint(towards * size * WheelPlace);
        var turn = Angles.About(Vector3.Transform(Vector3.Cross(Vector3.UnitY, towards), Transform.Rotation), MaxAngle * Violence * arc);
        var rise = Transform.Up * (MaxHeight * Violence * arc * progress);
        foreach (var part in parts)
            part.SetPositionAndRotation(pivot + Vector3.Transform(part.Position - pivot, turn) + rise, turn * part.Rotation);
    }

    private void Settle()
    {
        var swing = Violence * MathF.Exp(-Damping * _settled) * (1 - _settled) * MathF.Sin(_settled * Swings * MathF.Tau);
        body.LocalPosition -= Vector3.UnitY * (Squat * swing);
        body.LocalRotation *= Angles.FromEuler(_towardsHit.Z * -Nod * swing, 0, _twist * Rock * swing);
    }
}
