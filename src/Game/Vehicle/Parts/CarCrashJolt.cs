using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>In a crash the visible car tips over the wheels nearest to the hit and drops back. Its physics stays level.</summary>
public sealed class CarCrashJolt(IReadOnlyList<Transform> parts, Vector3 size) : CarCrashPart
{
    /// <summary>Degrees in the hardest crash.</summary>
    private const float MaxAngle = 13;

    /// <summary>Seconds in the air in the softest and in the hardest crash.</summary>
    private const float ShortestHop = 0.22f,
        LongestHop = 0.46f;

    /// <summary>The height and the duration of the second hop, against the first.</summary>
    private const float ReboundHeight = 0.16f,
        ReboundTime = 0.4f;

    /// <summary>How much a hit off the car's middle adds roll to the pitch.</summary>
    private const float Twist = 0.6f;

    /// <summary>Where the wheels stand, as shares of the car's size from its middle.</summary>
    private static readonly Vector3 WheelPlace = new(0.5f, 0, 0.33f);

    private readonly (Vector3 Position, Quaternion Rotation)[] _rest = new (Vector3, Quaternion)[parts.Count];
    private Vector3 _towardsHit;
    private float _severity;
    private float _hops;

    public override void OnUpdate(float deltaTime)
    {
        _hops += deltaTime / float.Lerp(ShortestHop, LongestHop, _severity);
        var lift = _hops < 1 ? Arc(_hops) : ReboundHeight * Arc((_hops - 1) / ReboundTime);
        Pose(MaxAngle * _severity * _severity * lift);
        if (_hops < 1 + ReboundTime)
            return;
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
            // Registered last, it is updated after the parts that place body, wheels and calipers.
            Register();
        }
        var offCentre = Math.Clamp(Transform.InverseTransformPoint(collision.Centre.Point).X / (size.X / 2), -1, 1);
        _towardsHit = Vector3.Normalize(Vector3.UnitX * (offCentre * Twist) - Vector3.Normalize(push));
        _severity = severity;
        _hops = 0;
    }

    private static float Arc(float share) => MathF.Max(0, 4 * share * (1 - share));

    private void Pose(float angle)
    {
        var pivot = Transform.TransformPoint(_towardsHit * size * WheelPlace);
        var turn = Angles.About(Vector3.Transform(Vector3.Cross(Vector3.UnitY, _towardsHit), Transform.Rotation), angle);
        for (var i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            part.LocalPosition = _rest[i].Position;
            part.LocalRotation = _rest[i].Rotation;
            if (angle > 0)
                part.SetPositionAndRotation(pivot + Vector3.Transform(part.Position - pivot, turn), turn * part.Rotation);
        }
    }
}
