/*
 * Works out the push of one wheel on its body. FindGround stores the ground plane and the wheel's
 * place relative to the body; Roll then uses them in each substep to find the suspension load and
 * the tyre's forces. AddPush adds the result to the body's sums, so it must follow the Roll of the
 * same substep.
 */
namespace Slipline.Engine.Physics;

public sealed partial class WheelCollider
{
    private Vector3 _push;
    private Vector3 _pushPoint;

    /// <summary>Casts a ray down once per step. The substeps treat the ground there as a plane.</summary>
    internal void FindGround(RigidBody body)
    {
        _lastTravel = _travel;
        var up = Transform.Up;
        var top = Transform.Position + up * Radius;
        ref var carrier = ref body.Jitter!.Data;
        var home = Quaternion.Conjugate(carrier.Orientation);
        _place = Vector3.Transform(Transform.Position - carrier.Position, home);
        _direction = home * Transform.Rotation * Angles.About(Vector3.UnitY, SteerAngle);
        // The ray starts one radius above the wheel's centre and ends at the wheel's lowest point
        // when fully extended: with a radius of 0.3 and a suspension of 0.2, it is 0.8 long.
        _seesGround = Host.Physics.CastWheel(top, -up, 2 * Radius + SuspensionDistance, GroundLayers, body, out _ground);
    }

    /// <summary>Calculates the forces of a substep from the body's motion before any wheel pushes it.</summary>
    internal void Roll(RigidBody body, Vector3 center, Quaternion rotation, Vector3 velocity, Vector3 spin, float seconds)
    {
        _push = default;
        var up = Vector3.Transform(Vector3.UnitY, rotation * _direction);
        var place = center + Vector3.Transform(_place, rotation);
        var normal = _ground.Normal;
        var lean = Vector3.Dot(up, normal);
        // The suspension's extension along up: a centre 0.45 above flat ground with a radius of
        // 0.3 gives 0.15. A wheel lying almost flat on its side counts as airborne, which also
        // avoids dividing by nearly 0.
        var hang = _seesGround && lean > 0.1f ? Vector3.Dot(place - _ground.Point, normal) / lean - Radius : float.MaxValue;
        IsGrounded = hang < SuspensionDistance;
        if (!IsGrounded)
        {
            _travel = SuspensionDistance;
            _hit = default;
            _tyre.Turn(seconds);
            return;
        }

        _travel = MathF.Max(0, hang);
        var point = place - up * (hang + Radius);
        var passing = velocity + Vector3.Cross(spin, point - center);
        if (_ground.Collider.Body is { } carrier)
            passing -= carrier.VelocityAt(point);

        var load = Spring * (SuspensionDistance - hang);
        // Past the stop hang is negative, so subtracting the term adds load.
        if (hang < 0)
            load -= StopStiffness * Spring * hang;
        // Never below 0, because the ground can push a wheel but not pull it.
        load = MathF.Max(0, load - Damper * (hang < 0 ? StopDamping : 1) * Vector3.Dot(passing, normal));
        // Caps only the load that the tyre's grip is based on; the push along the normal keeps the
        // full load.
        var grip = MathF.Min(load, MaxLoadFactor * body.Mass * Host.Physics.Gravity.Length() / body.Wheels.Count);

        var right = Vector3.Normalize(Vector3.Cross(normal, Vector3.Transform(Vector3.UnitZ, rotation * _direction)));
        var forward = Vector3.Cross(right, normal);
        var (speed, sideSpeed) = (Vector3.Dot(passing, forward), Vector3.Dot(passing, right));
        if (_startsRolling)
            _tyre.Spin = speed / Radius;
        _startsRolling = false;

        var tyre = _tyre.Roll(grip, speed, sideSpeed, seconds);
        _push = (forward * tyre.X + right * tyre.Y + normal * load) * seconds;
        _pushPoint = point + normal * PushHeight - center;
        _hit = new WheelHit(_ground.Collider, point, normal, load, _tyre.ForwardSlip, _tyre.SidewaysSlip);
    }

    internal void AddPush(ref Vector3 push, ref Vector3 twist)
    {
        push += _push;
        twist += Vector3.Cross(_pushPoint, _push);
    }
}
