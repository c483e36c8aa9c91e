/*
 * Ties a physics wheel to its car and runs its steps. OnWake has to come first, since it finds the
 * car, body, settings and grounds used later. In a physics step the controller gives its orders
 * and then calls OnFixedUpdate, which refreshes grip, wheel speed, driven state, ground and slip,
 * then runs the effects and ESP. OnUpdate only aligns the model. Enabling and disabling both go
 * through Show, which clears slip and torques.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// One wheel of a full car. It applies the controller's torques with traction control and anti-lock brakes, reads the
/// ground, and updates the wheel's model. Only the controller updates it.
/// </summary>
public sealed partial class Torvik_WheelCollider : Component, ICarControllerWheel
{
    private const float BodyMassPerWheelMass = 15;

    private Torvik_CarControllerV3 _carController = null!;
    private RigidBody _rigid = null!;
    private Torvik_Settings _settings = null!;
    private Torvik_GroundMaterials _grounds = null!;

    /// <summary>The visible wheel. After waking, it hangs on a pivot of its own.</summary>
    public Transform? wheelModel { get; set; }
    public bool alignWheelModel { get; set; } = true;
    public float camber { get; set; }
    public float offset { get; set; }
    public float caster { get; set; }
    public float toe { get; set; }

    public bool isForwardWheel { get; set; }
    public bool canPower { get; private set; }
    public float powerMultiplier { get; init; } = 1;
    public bool canSteer { get; init; }
    public float steeringMultiplier { get; init; } = 1;
    public bool canBrake { get; init; }
    public float brakingMultiplier { get; init; } = 1;
    public bool canHandbrake { get; init; }
    public float handbrakeMultiplier { get; init; } = 1;

    public Transform WheelColliderTransform => Transform;
    public WheelCollider WheelCollider => field ??= SceneObject.Require<WheelCollider>();
    public float WheelModelSteerAngle => wheelModelSteerAngle;
    public float DriftSlip => driftSlip;
    public float SidewaysSlip => wheelSlipAmountSideways;
    public float Camber => camber;
    public float Offset => offset;

    public void SetCamber(float camber) => this.camber = camber;

    public void SetOffset(float offset) => this.offset = offset;

    /// <summary>
    /// Judged by the position under the parent; an X of exactly 0 counts as right. The steering
    /// factor, the sign of toe and the side that ESP brakes depend on it.
    /// </summary>
    private bool IsLeft => Transform.LocalPosition.X < 0;

    protected override void OnWake()
    {
        _carController =
            SceneObject.GetInParents<Torvik_CarControllerV3>()
            ?? throw new InvalidOperationException($"The wheel \"{SceneObject.Name}\" belongs to no car.");
        _rigid = _carController.Body;
        _settings = Torvik_Settings.Of(Host);
        _grounds = Torvik_GroundMaterials.Of(Host);
        // Its buffers are large: created at the first skid, they would stall a frame.
        _skidmarks = Torvik_SkidmarksManager.Instance(Host);
        // A body of 1500 kg gives a wheel of 100 kg. The mass is read once here, so this wheel
        // does not follow a later change of the body's mass.
        if (_settings.useWheelMassFromCarBodyMass)
            WheelCollider.Mass = _rigid.Mass / BodyMassPerWheelMass;
        PutModelOnPivot();
        CreateSkidSound();
        CreateSmoke();
    }

    protected override void OnEnabled() => Show(true);

    protected override void OnDisabled()
    {
        Show(false);
        _lastSkidmark = -1;
    }

    /// <summary>Called once a frame.</summary>
    public void OnUpdate()
    {
        if (alignWheelModel)
            AlignWheelModel();
    }

    /// <summary>Called once a physics step, after the controller has set its torques.</summary>
    public void OnFixedUpdate()
    {
        // Replaces the stiffness alone; the curve's shape comes from
        // UpdateWheelFrictionsFromSettings, which in turn keeps the stiffness.
        WheelCollider.SidewaysFriction = WheelCollider.SidewaysFriction with { Stiffness = tractionHelpedSidewaysStiffness };
        // Metres per turn times turns per minute, made km/h: a radius of 0.34 m at 800 rpm gives
        // about 102. Rolling backwards gives 0. CheckWheelOvertorque reads the value of the step
        // before, as orders come first.
        wheelRPM2Speed = MathF.Max(0, WheelCollider.Radius * 6.28f * WheelCollider.Rpm * 60 / 1000);
        UpdateWheelsCarPowerFromDrivetrainType();
        UpdateGroundMaterialIndex();
        WheelCollider.DampingRate = Ground.damp;
        UpdateTotalSlip();
        DrawSkidmarksIfSkidding();
        PlayParticles();
        Audio();
        // Comes after the controller's orders and assigns the brake torque anew, so where ESP
        // acts, its value is the one that stands.
        ESP();
    }

    /// <summary>
    /// Chooses front or rear curves by isForwardWheel, so a change of that flag needs another call.
    /// </summary>
    public void UpdateWheelFrictionsFromSettings(BehaviorType behaviour)
    {
        WheelParams.AssignForward(WheelCollider, isForwardWheel ? behaviour.frontWheelForward : behaviour.rearWheelForward);
        WheelParams.AssignSideways(WheelCollider, isForwardWheel ? behaviour.frontWheelSideways : behaviour.rearWheelSideways);
    }

    /// <summary>
    /// Blends two presets: 0 gives start, 1 gives end, and WheelParams.Lerp clamps what lies
    /// beyond.
    /// </summary>
    public void UpdateWheelFrictionsFromSettings(BehaviorType start, BehaviorType end, float lerp)
    {
        var (forward, toForward) = isForwardWheel
            ? (start.frontWheelForward, end.frontWheelForward)
            : (start.rearWheelForward, end.rearWheelForward);
        var (side, toSide) = isForwardWheel
            ? (start.frontWheelSideways, end.frontWheelSideways)
            : (start.rearWheelSideways, end.rearWheelSideways);
        WheelParams.AssignForward(WheelCollider, WheelParams.Lerp(forward, toForward, lerp));
        WheelParams.AssignSideways(WheelCollider, WheelParams.Lerp(side, toSide, lerp));
    }

    /// <summary>
    /// A drive type not listed here leaves canPower as it was. Running in each physics step lets a
    /// new wheelTypeChoise take effect without a further call.
    /// </summary>
    private void UpdateWheelsCarPowerFromDrivetrainType() =>
        canPower = _carController.wheelTypeChoise switch
        {
            WheelType.FWD => isForwardWheel,
            WheelType.RWD => !isForwardWheel,
            WheelType.AWD or WheelType.BIASED => true,
            _ => canPower,
        };

    /// <summary>
    /// Clears the state on enabling as well as on disabling, so a returning wheel does not carry on
    /// with old torques or slip; it then waits for the controller's next orders. A wheel without a
    /// model is allowed.
    /// </summary>
    private void Show(bool isOn)
    {
        wheelModel?.SceneObject.SetActive(isOn);
        wheelSlipAmountForward = wheelSlipAmountSideways = totalSlip = wheelModelSteerAngle = 0;
        WheelCollider.MotorTorque = WheelCollider.BrakeTorque = WheelCollider.SteerAngle = 0;
        SilenceSkid();
    }
}
