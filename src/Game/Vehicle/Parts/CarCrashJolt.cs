using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>Tips the visible car over the wheels nearest to an impact and lets it drop back. The physics is not affected.</summary>
public sealed class CarCrashJolt(IReadOnlyList<Transform> parts, Vector3 size) : CarCrashPart
{
    /// <summary>Angle in degrees for the hardest crash.</summary>
    private const float MaxAngle = 11.5f;

    /// <summary>Seconds in the air for the lightest and for the hardest crash.</summary>
    private const float ShortestHop = 0.22f,
        LongestHop = 0.46f;

    /// <summary>Height and duration of the second hop, relative to the first.</summary>
    private const float ReboundHeight = 0.3f,
        ReboundTime = 0.55f;

    /// <summary>Roll that an impact off the car's centre adds, relative to the pitch.</summary>
    private const float Twist = 0.6f;

    /// <summary>Position of the wheels from the car's centre, as shares of its size.</summary>
    private static readonly Vector3 WheelPlace = new(0.5f, 0, 0.33f);

    private readonly (Vector3 Position, Quaternion Rotation)[] _rest = new (Vector3, Quaternion)[parts.Count];
    private Vector3 _towardsHit;
    private float _severity;
    private float _hops;

    public override void OnUpdate(float deltaTime)
    {
        // The first hop runs on real time: a hard crash almost stops the game's for a moment, and the car would hover.
        if (_hops < 1 && deltaTime > 0)
            deltaTime = Host.Clock.UnscaledDeltaTime;
        _hops += deltaTime / float.Lerp(ShortestHop, LongestHop, _severity);
        var lift = _hops < 1 ? Arc(_hops) : ReboundHeight * Arc((_hops - 1) / ReboundTime);
        Pose(MaxAngle * MathF.Pow(_severity, 1.5f) * lift);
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
            // Registered last, so that it is updated after the parts that place body, wheels and calipers.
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
