namespace Slipline.Engine.Physics;

/// <summary>
/// A wheel on a spring below a <see cref="RigidBody"/>. Its object marks the wheel's position when the spring is fully
/// compressed. It finds the ground by a ray cast, and its grip depends on the tyre's slip.
/// </summary>
public sealed partial class WheelCollider : Component
{
    // Stiffness of the rubber stop at the end of the suspension travel, relative to spring and damper.
    private const float StopStiffness = 8;
    private const float StopDamping = 3;

    // Limits the load of a landing wheel, and so its grip, to this many times its share of the weight.
    private const float MaxLoadFactor = 4;

    private readonly Tyre _tyre;
    private RigidBody? _body;
    private Vector3 _place;
    private Quaternion _direction;
    private RayHit _ground;
    private WheelHit _hit;
    private float _travel;
    private float _lastTravel;
    private bool _seesGround;
    private bool _startsRolling = true;

    public WheelCollider() => _tyre = new Tyre(this);

    public float Mass { get; set; } = 20;
    public float Radius { get; set; } = 0.34f;

    /// <summary>Suspension travel, in m.</summary>
    public float SuspensionDistance { get; set; } = 0.2f;

    /// <summary>In N/m.</summary>
    public float Spring { get; set; } = 35000;

    /// <summary>In N·s/m.</summary>
    public float Damper { get; set; } = 4500;

    /// <summary>Rolling resistance of a free wheel, in N·m·s.</summary>
    public float DampingRate { get; set; }

    /// <summary>
    /// Height above the ground, in m, at which tyres push the body. It is lower than in reality, so that the body leans
    /// without rolling over.
    /// </summary>
    public float PushHeight { get; set; } = 0.25f;

    public FrictionCurve ForwardFriction { get; set; } = new(0.10f, 1.5f, 0.5f, 1.2f);
    public FrictionCurve SidewaysFriction { get; set; } = new(0.14f, 1.3f, 0.5f, 1.1f);

    /// <summary>Layers that count as ground.</summary>
    public int GroundLayers { get; set; } =
        Layers.Mask(Layers.Default) | Layers.Mask(Layers.Ground) | Layers.Mask(Layers.Wall) | Layers.Mask(Layers.Scenery);

    /// <summary>In N·m; positive drives forward.</summary>
    public float MotorTorque { get; set; }

    /// <summary>In N·m, never below 0.</summary>
    public float BrakeTorque { get; set; }

    /// <summary>In degrees; positive steers right.</summary>
    public float SteerAngle { get; set; }

    public float Rpm => _tyre.Spin * 60 / MathF.Tau;
    public bool IsGrounded { get; private set; }

    /// <summary>0 with the spring fully compressed, 1 with the wheel hanging free.</summary>
    public float Travel => SuspensionDistance > 0 ? Math.Clamp(_travel / SuspensionDistance, 0, 1) : 0;

    internal float SpinInertia => 0.5f * Mass * Radius * Radius;

    public bool GetGroundHit(out WheelHit hit)
    {
        hit = _hit;
        return IsGrounded;
    }

    /// <summary>Pose in which the wheel is drawn, without its spin.</summary>
    public void GetWorldPose(out Vector3 position, out Quaternion rotation)
    {
        var travel = float.Lerp(_lastTravel, _travel, Host.Physics.ShownFraction);
        position = Transform.Position - Transform.Up * travel;
        rotation = Transform.Rotation * Angles.About(Vector3.UnitY, SteerAngle);
    }

    protected override void OnEnabled()
    {
        _body = SceneObject.GetInParents<RigidBody>();
        _body?.Wheels.Add(this);
        _lastTravel = _travel = SuspensionDistance;
        Rest();
    }

    protected override void OnDisabled()
    {
        _body?.Wheels.Remove(this);
        _body = null;
        IsGrounded = false;
        _hit = default;
    }

    /// <summary>Clears the slip. The wheel takes on the speed of the ground at its next contact.</summary>
    internal void Rest()
    {
        _tyre.LoseGrip();
        _tyre.Spin = 0;
        _startsRolling = true;
    }
}
