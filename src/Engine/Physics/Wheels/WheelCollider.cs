namespace Slipline.Engine.Physics;

/// <summary>
/// A wheel on a spring below a <see cref="RigidBody"/>. Its object marks where the wheel is when the spring is fully
/// pressed; from there it hangs down. It sees the ground by a ray, and grips by how much its tyre slips.
/// </summary>
public sealed partial class WheelCollider : Component
{
    // The rubber that ends the spring's way, compared with spring and damper.
    private const float StopStiffness = 8;
    private const float StopDamping = 3;

    // A wheel that lands has no more grip than this many times its share of the weight.
    private const float HeaviestLoad = 4;

    private readonly Tyre _tyre;
    private RigidBody? _body;
    private Vector3 _place;
    private Quaternion _direction;
    private RayHit _ground;
    private WheelHit _hit;
    private float _travel,
        _lastTravel;
    private bool _seesGround;
    private bool _startsRolling = true;

    public WheelCollider() => _tyre = new Tyre(this);

    public float Mass { get; set; } = 20;
    public float Radius { get; set; } = 0.34f;

    /// <summary>How far the wheel can hang down, in m.</summary>
    public float SuspensionDistance { get; set; } = 0.2f;

    /// <summary>In N/m.</summary>
    public float Spring { get; set; } = 35000;

    /// <summary>In N for every m/s.</summary>
    public float Damper { get; set; } = 4500;

    /// <summary>What slows a free wheel, in N·m for every radian a second.</summary>
    public float DampingRate { get; set; }

    /// <summary>Tyres push the body this far above the ground: less than its real height, so that it leans without rolling over.</summary>
    public float PushHeight { get; set; } = 0.25f;

    public FrictionCurve ForwardFriction { get; set; } = new(0.10f, 1.5f, 0.5f, 1.2f);
    public FrictionCurve SidewaysFriction { get; set; } = new(0.14f, 1.3f, 0.5f, 1.1f);

    /// <summary>What the wheel can roll on.</summary>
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

    /// <summary>0 when the spring is fully pressed, 1 when the wheel hangs free.</summary>
    public float Travel => SuspensionDistance > 0 ? Math.Clamp(_travel / SuspensionDistance, 0, 1) : 0;

    internal float SpinInertia => 0.5f * Mass * Radius * Radius;

    public bool GetGroundHit(out WheelHit hit)
    {
        hit = _hit;
        return IsGrounded;
    }

    /// <summary>Where the wheel is seen, without its spin.</summary>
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

    /// <summary>Forgets its slip, and takes up the speed of the ground when it next meets it.</summary>
    internal void Rest()
    {
        _tyre.LoseGrip();
        _tyre.Spin = 0;
        _startsRolling = true;
    }
}
