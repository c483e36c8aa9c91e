/*
 * Holds a traffic car up with a spring and damper measured by a ray, and poses its visible wheel.
 * Initialize has to run first, because it stores the controller whose body takes the force.
 * UpdatePhysics then casts the ray and pushes the body up; near the player it goes on to
 * PoseModel, which reuses the hit and compression of the same step.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.World;

/// <summary>
/// One wheel of a traffic car, with a ray as its suspension. Its object is where the wheel sits when the spring is fully
/// compressed.
/// </summary>
public sealed class SimpleCarWheel : Component
{
    private const float SteerAngleInterpolationSpeed = 4.5f;
    private const float DistanceToPlayerToUpdateWheelModel = 60;

    private float _suspensionCompression;
    private float _angle;
    private float _angularVelocity;
    private float _visualSteerAngle;
    private SimpleCarController _carController = null!;
    private RayHit _hitInfo;

    public int LayerMask { get; init; } = Layers.Mask(Layers.Ground);
    public float SuspensionStroke { get; init; } = 0.1f;
    public float SuspensionSpring { get; set; } = 40000;
    public float SuspensionDamper { get; set; } = 2000;
    public float Radius { get; init; } = 0.3f;

    /// <summary>The visible wheel.</summary>
    public Transform? Model { get; init; }

    public bool Grounded { get; private set; }
    public RayHit HitInfo => _hitInfo;

    /// <summary>Degrees.</summary>
    public float SteerAngle { get; set; }

    /// <summary>Resets the wheel, standing on its spring with a load in N.</summary>
    internal void Initialize(SimpleCarController car, float load)
    {
        _carController = car;
        _visualSteerAngle = SteerAngle = _angularVelocity = 0;
        Grounded = false;
        // Starting at the compression that carries the load keeps the damper from seeing a jump in
        // the first step. 2000 N on the default spring gives 2000 / 40000 = 0.05 m.
        _suspensionCompression = MathF.Min(load / SuspensionSpring, SuspensionStroke);
    }

    internal void UpdatePhysics(float distanceToPlayer, float seconds)
    {
        var (place, up, body) = (Transform.Position, Transform.Up, _carController.Rigidbody);
        // From above the hub, which goes below the road when a car comes down hard.
        Grounded = Host.Physics.RayCast(place + up * Radius, -up, SuspensionStroke + 2 * Radius, out _hitInfo, LayerMask, body);
        var previous = _suspensionCompression;
        // A hit at 2 * Radius or nearer means full compression. With the defaults the ray is 0.7 m
        // long, so a hit at 0.65 m gives 0.05 m.
        _suspensionCompression = Grounded ? MathF.Min(SuspensionStroke, SuspensionStroke + 2 * Radius - _hitInfo.Distance) : 0;
        if (Grounded)
        {
            var push = SuspensionSpring * _suspensionCompression + SuspensionDamper * (_suspensionCompression - previous) / seconds;
            // When the spring extends fast, the damper term can outweigh it, and a negative push
            // would pull the car down onto the road.
            if (push > 0)
                body.AddForceAt(up * push, _hitInfo.Point);
        }
        if (Model != null && MathF.Abs(distanceToPlayer) <= DistanceToPlayerToUpdateWheelModel)
            PoseModel(Model, place, up, body, seconds);
    }

    private void PoseModel(Transform model, Vector3 place, Vector3 up, RigidBody body, float seconds)
    {
        // In the air the last angular velocity is kept, so the wheel spins on.
        if (Grounded)
        {
            var slide = body.VelocityAt(_hitInfo.Point) - (_hitInfo.Collider.Body?.VelocityAt(_hitInfo.Point) ?? default);
            _angularVelocity = Vector3.Dot(slide, Vector3.Transform(Transform.Forward, Angles.About(up, SteerAngle))) / Radius;
        }
        _angle = (_angle + _angularVelocity * seconds * Angles.ToDegrees) % 360;
        // A step of 0.02 s covers 9% of the remaining angle. The clamp keeps a long step from
        // overshooting.
        _visualSteerAngle = float.Lerp(_visualSteerAngle, SteerAngle, Math.Clamp(seconds * SteerAngleInterpolationSpeed, 0, 1));
        model.SetPositionAndRotation(
            place - up * (SuspensionStroke - _suspensionCompression),
            Transform.Rotation * Angles.About(Vector3.UnitY, _visualSteerAngle) * Angles.About(Vector3.UnitX, _angle)
        );
    }
}
