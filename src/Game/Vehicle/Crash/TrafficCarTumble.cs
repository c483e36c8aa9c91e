using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Turns a thrown car over in the air, or tips it, and brings it back onto its wheels. The physics alone would let it stand on its nose
/// or lie on a rail.
/// </summary>
internal sealed class TrafficCarTumble(RigidBody body)
{
    /// <summary>rad/s for each radian by which the car leans otherwise than it should.</summary>
    private const float Righting = 12;

    /// <summary>rad/s.</summary>
    private const float MaxTurn = 15;

    /// <summary>Height of the car's upward axis below which it lies on something after its flight.</summary>
    private const float MinUpright = 0.9f;

    private Vector3 _axis;
    private float _angle;
    private float _seconds;
    private float _passed;

    /// <param name="towards">The horizontal direction to which the roof goes first.</param>
    /// <param name="angle">Radians. A whole turn goes on in the same direction, a smaller angle comes back.</param>
    public void Start(Vector3 towards, float angle, float seconds)
    {
        body.MaxAngularSpeed = MaxTurn;
        _axis = Vector3.Transform(Vector3.Cross(Vector3.UnitY, towards), Quaternion.Conjugate(Heading()));
        (_angle, _seconds, _passed) = (angle, seconds, 0);
    }

    public void Step(float seconds)
    {
        var up = Vector3.Transform(Vector3.UnitY, body.Rotation);
        if (_passed >= _seconds && up.Y > MinUpright)
            return;
        var before = Angle();
        _passed = MathF.Min(_passed + seconds, _seconds);
        var axis = Vector3.Transform(_axis, Heading());
        var wanted = Vector3.Transform(Vector3.UnitY, Quaternion.CreateFromAxisAngle(axis, Angle()));
        var turn = axis * ((Angle() - before) / seconds) + Vector3.Cross(up, wanted) * Righting;
        body.AngularVelocity = turn with { Y = body.AngularVelocity.Y };
    }

    private float Angle()
    {
        var share = _seconds > 0 ? _passed / _seconds : 1;
        return _angle >= MathF.Tau ? _angle * Smoothing.Ramp(share) : _angle * (1 - MathF.Cos(share * MathF.Tau)) / 2;
    }

    private Quaternion Heading() => Angles.FromEuler(0, Angles.Heading(body.Rotation), 0);
}
