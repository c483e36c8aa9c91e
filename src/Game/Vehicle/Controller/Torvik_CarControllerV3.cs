/*
 * Connects the body, wheels, settings and services, and fixes the order in which all aids run.
 * OnWake builds what both loops need, OnEnabled resets the driving state, and SetDependencies
 * supplies the services, without which the car cannot update itself. OnUpdate writes the control
 * values that OnFixedUpdate turns into forces, while speed and grounding flow back the other way.
 * Both loops begin by caching the body's pose, on which the direction helpers and most aids rely.
 */
using Slipline.Engine.Physics;
using Slipline.Game.World;

namespace Slipline.Game.Vehicle;

/// <summary>
/// The full car controller. A race updates it once a frame, which reads the input, and once a physics step, which moves the
/// car; outside a race it updates itself. The partial classes beside this file each cover one subject.
/// </summary>
public sealed partial class Torvik_CarControllerV3
    : Component,
        ICarController,
        ICarUpdatableRegistrar,
        IExhaustCarController,
        ICollisionListener
{
    private readonly List<ICarUpdatableListener> _updatableListeners = [];
    private Torvik_WheelCollider[] _allWheelColliders = [];
    private KinematicsTracker _kinematicsTracker = null!;
    private Torvik_Settings _settings = null!;
    private ICarControllerDriftModule _driftModule = new DummyDriftModule();
    private IUpdateService? _updateService;
    private IRaceMapSelector? _raceMapSelector;
    private IRoadLinesInfoProvider? _roadLinesInfoProvider;
    private bool _isAutomaticUpdateLoop = true;
    /// <summary>
    /// Guards against adding the handlers twice, which would advance the car twice per step.
    /// </summary>
    private bool _isSubscribedOnUpdate;
    private readonly PlayerCarThrow _throw;
    /// <summary>
    /// Stays null until SetDependencies, hence the null-conditional calls.
    /// </summary>
    private CrashRecovery? _recovery;

    // The body's pose at the start of an update, cached because many aids read it.
    private Vector3 _bodyPosition;
    private Vector3 _bodyForward;
    private Vector3 _bodyRight;
    private Vector3 _bodyUp;
    private Vector3 _bodyEulerAngles;

    private Quaternion _bodyRotation = Quaternion.Identity;
    private Quaternion _inverseBodyRotation = Quaternion.Identity;

    public Torvik_CarControllerV3() => _throw = new(this);

    public required Torvik_WheelCollider FrontLeftWheelCollider { get; init; }
    public required Torvik_WheelCollider FrontRightWheelCollider { get; init; }
    public required Torvik_WheelCollider RearLeftWheelCollider { get; init; }
    public required Torvik_WheelCollider RearRightWheelCollider { get; init; }

    /// <summary>The visible wheels.</summary>
    public Transform? FrontLeftWheelTransform { get; init; }
    public Transform? FrontRightWheelTransform { get; init; }
    public Transform? RearLeftWheelTransform { get; init; }
    public Transform? RearRightWheelTransform { get; init; }

    public event Action? onDriftModeEnabled;
    public event Action? onDriftModeDisabled;
    public event Action<float>? onTransitionFromDriftToStableTraction;
    public event Action? onStableTraction;
    public event Action? onStartDrift;
    public event Action<Collision>? onCollision;
    public event Action<Crash>? Crashed;

    public IReadOnlyList<Torvik_WheelCollider> AllWheelColliders => _allWheelColliders;
    public KinematicsTracker KinematicsTracker => _kinematicsTracker;
    public ICarControllerDriftModule DriftModule => _driftModule;
    /// <summary>
    /// Looked up on first use and then kept, so it also works before OnWake.
    /// </summary>
    public RigidBody Body => field ??= SceneObject.Require<RigidBody>();

    /// <summary>
    /// Call this once: every call adds handlers to the module, so a second call with the same one
    /// would raise each event twice. It does not subscribe to updates. If the component was enabled
    /// before, when no service was known, EnableAutomaticUpdate must follow for the car to update
    /// itself.
    /// </summary>
    public void SetDependencies(
        IUpdateService updateService,
        IRaceMapSelector raceMapSelector,
        IRoadLinesInfoProvider roadLinesInfoProvider,
        ICarControllerDriftModule driftModule
    )
    {
        _updateService = updateService;
        _raceMapSelector = raceMapSelector;
        _roadLinesInfoProvider = roadLinesInfoProvider;
        _driftModule = driftModule;
        _recovery = new CrashRecovery(this, raceMapSelector, roadLinesInfoProvider);
        driftModule.onDriftModeEnabled += () => onDriftModeEnabled?.Invoke();
        driftModule.onDriftModeDisabled += () => onDriftModeDisabled?.Invoke();
        driftModule.onStartDrift += () => onStartDrift?.Invoke();
        driftModule.onTransitionFromDriftToStableTraction += value => onTransitionFromDriftToStableTraction?.Invoke(value);
        driftModule.onStableTraction += () => onStableTraction?.Invoke();
    }

    /// <summary>
    /// Must come after SetDependencies, or only the dummy module is initialized.
    /// </summary>
    public void InitializeDriftModule(bool isDriftModeTurnedOn) =>
        _driftModule.Initialize(this, Config.DriftModuleConfig, isDriftModeTurnedOn);

    public void TurnOnDriftMode() => _driftModule.EnableDriftMode();

    public void TurnOffDriftMode() => _driftModule.DisableDriftMode();

    /// <summary>
    /// Uses the cached rotation, so after the body has been moved the result is out of date until
    /// CacheBodyPose runs.
    /// </summary>
    public Vector3 TransformBodyDirection(Vector3 direction) => Vector3.Transform(direction, _bodyRotation);

    public Vector3 InverseTransformBodyDirection(Vector3 direction) => Vector3.Transform(direction, _inverseBodyRotation);

    public void OnUpdate()
    {
        var seconds = Host.Clock.DeltaTime;
        CacheBodyPose();
        // Counts while at least one wheel is off the ground, not only in a full jump, and resets
        // once all wheels touch.
        airTime = isAllWheelGrounded ? 0 : airTime + seconds;
        UpdateInputs(seconds);
        UpdateLaunchFactor(seconds);
        _driftModule.OnUpdate();
        UpdateSounds(seconds);
        TurnSteeringWheel(seconds);
        UpdateCameraTransform(seconds);
        foreach (var wheel in _allWheelColliders)
            wheel.OnUpdate();
        // An index loop, since foreach would throw if a listener registered or unregistered
        // another during its call.
        for (var i = 0; i < _updatableListeners.Count; i++)
            _updatableListeners[i].OnUpdate(seconds);
    }

    /// <summary>
    /// car is null when the controller updates itself.
    /// </summary>
    public void OnFixedUpdate(GameEntity? car)
    {
        var step = Host.Clock.FixedDeltaTime;
        // The body has moved since the last update, and everything below works with the cached
        // pose.
        CacheBodyPose();
        _throw.Advance(step);
        UpdateGrounding(step);
        ShiftCenterOfMass();
        // Must run before the gears, engine and aids, which read speed and the drift angle copied
        // from it here.
        _kinematicsTracker.UpdateKinematics(step);
        speed = _kinematicsTracker.SpeedKmh;
        driftAngle = _kinematicsTracker.DriftAngle;
        driftAngleAbs = MathF.Abs(_kinematicsTracker.DriftAngle);

        AdvanceGearChange(step);
        UpdateGearSpeeds();
        RebuildTorqueCurveIfNeeded();
        UpdateEngine(step);
        // Needs the new speed, since the steering curves are evaluated at it.
        UpdateMaxSteerAngle();
        ApplyTorques();
        if (UseAutomaticClutch)
            UpdateClutch(step);
        if (AutomaticGear)
            ShiftAutomatically(step);
        AntiRollBars();
        if (useRevLimiter)
            RevLimiter();

        if (steeringHelper && !IsThrown)
            SteerHelper(step);
        if (tractionHelper)
            TractionHelper();
        AngularDragHelpers();
        _throw.Turn(step);
        // Unlike IsBlocked, this does not test the speed. It runs before BrakeWhileScraping, which
        // shortens the contact time.
        _recovery?.OnFixedUpdate(car, isBlocked: _contactLeft > 0 && throttleInput > 0, step);
        CheckStability();
        DownForce();
        EngineBrake();
        BrakeWhileScraping(step);
        TurnFromWall();
        if (useAntiFrontHitHelper)
            AntiFrontHit(step);
        DriftHelpers(car, step);
        // May move the body, so it comes after the aids, whose forces were worked out for the old
        // pose.
        ReviveWhenUpsideDown(step);

        foreach (var wheel in _allWheelColliders)
            wheel.OnFixedUpdate();
        for (var i = 0; i < _updatableListeners.Count; i++)
            _updatableListeners[i].OnFixedUpdate(step);
    }

    public void Teleport(Vector3 position, Quaternion rotation)
    {
        // One NaN or infinite component makes the sum non-finite, and the whole call is then
        // ignored, so the car stays where it is.
        if (!float.IsFinite(position.LengthSquared() + rotation.LengthSquared()))
            return;
        Body.Teleport(position, rotation);
        // The following lines drop what belongs to the old place: the slide, the recovery, the
        // engine speed and the gear change. The pedals are set to a full brake, which holds until
        // the next UpdateInputs reads the driver again.
        speed = 0;
        _throw.Stop();
        _recovery?.End();
        engineRPM = engineRPMRaw = minEngineRPM;
        (throttleInput, brakeInput) = (0, 1);
        DropGearChange();
        foreach (var wheel in _allWheelColliders)
        {
            // The wheels would otherwise keep their last torques until they are set again.
            wheel.WheelCollider.MotorTorque = wheel.WheelCollider.BrakeTorque = 0;
            wheel.ClearAllParticles();
        }
        _kinematicsTracker.ResetKinematics();
        ClearAllParticles();
        ResetCameraTransform();
    }

    public void Register(ICarUpdatableListener listener)
    {
        // A second registration is ignored, so that no listener is called twice per update.
        if (!_updatableListeners.Contains(listener))
            _updatableListeners.Add(listener);
    }

    public void Unregister(ICarUpdatableListener listener) => _updatableListeners.Remove(listener);

    /// <summary>
    /// On a component that is not live only the flag is stored, and OnEnabled subscribes later.
    /// </summary>
    public void EnableAutomaticUpdate()
    {
        _isAutomaticUpdateLoop = true;
        if (IsLive)
            SubscribeOnUpdate();
    }

    public void DisableAutomaticUpdate()
    {
        _isAutomaticUpdateLoop = false;
        UnsubscribeFromUpdate();
    }

    protected override void OnWake()
    {
        _settings = Torvik_Settings.Of(Host);
        _kinematicsTracker = new KinematicsTracker(Body);
        CreateCameraTransform();
        SetMaxAngularVelocity(_settings.carMaxAngularVelocity);
        RememberEngine();
        Body.CenterOfMass = COM.LocalPosition;

        (FrontLeftWheelCollider.wheelModel, FrontRightWheelCollider.wheelModel) = (FrontLeftWheelTransform, FrontRightWheelTransform);
        (RearLeftWheelCollider.wheelModel, RearRightWheelCollider.wheelModel) = (RearLeftWheelTransform, RearRightWheelTransform);
        FrontLeftWheelCollider.isForwardWheel = FrontRightWheelCollider.isForwardWheel = true;
        // Inactive wheels are included, so code that loops over the array must cope with them, as
        // LevelWheels does for its pairs by testing IsLive.
        _allWheelColliders = [.. SceneObject.GetAllInChildren<Torvik_WheelCollider>(includeInactive: true)];
        CreateEffects();
        SetRacingBehaviour();
    }

    /// <summary>
    /// A car that is disabled and enabled again must not carry on with old inputs, slips or a
    /// half-finished gear change.
    /// </summary>
    protected override void OnEnabled()
    {
        visualCounterSteerInput =
            clutchInput =
            handbrakeInput =
            frontSlip =
            rearSlip =
            velocityAngle =
            angularVelo =
            throttleInput =
            brakeInput =
                0;
        steerInput = counterSteerInput = oldRotation = resetTime = speed = donutDriftActDeactivationTimer = 0;
        cutGas = ABSAct = TCSAct = ESPAct = NGear = isVisualCounterSteerAct = underSteering = overSteering = IsDoingDriftDonuts = false;
        DropGearChange();
        engineRPM = engineRPMRaw = minEngineRPM;
        // Comes after speed is set to 0, so a curve gives the angle for standstill.
        UpdateMaxSteerAngle();
        if (_isAutomaticUpdateLoop)
            SubscribeOnUpdate();
    }

    protected override void OnDisabled() => UnsubscribeFromUpdate();

    protected override void OnDestroyed()
    {
        // Runs backwards so that a listener can unregister itself in the call: if the one at index
        // 2 goes, index 1 is still the next.
        for (var i = _updatableListeners.Count - 1; i >= 0; i--)
            _updatableListeners[i].OnCarControllerDestroyed();
    }

    /// <summary>
    /// Does nothing without a service, so enabling the component before SetDependencies is allowed.
    /// </summary>
    private void SubscribeOnUpdate()
    {
        if (_isSubscribedOnUpdate || _updateService == null)
            return;
        _isSubscribedOnUpdate = true;
        _updateService.onFixedUpdate += OnFixedUpdateWithoutEntity;
        _updateService.onUpdate += OnUpdate;
    }

    private void UnsubscribeFromUpdate()
    {
        if (!_isSubscribedOnUpdate || _updateService == null)
            return;
        _isSubscribedOnUpdate = false;
        _updateService.onFixedUpdate -= OnFixedUpdateWithoutEntity;
        _updateService.onUpdate -= OnUpdate;
    }

    /// <summary>
    /// A named method and not a lambda, because removing a handler needs the same method that was
    /// added.
    /// </summary>
    private void OnFixedUpdateWithoutEntity() => OnFixedUpdate(null);

    /// <summary>
    /// Has to run again whenever the body is moved within an update, or later steps use the old
    /// axes.
    /// </summary>
    private void CacheBodyPose()
    {
        (_bodyPosition, _bodyRotation) = (Body.Position, Body.Rotation);
        // The conjugate equals the inverse only for a quaternion of length 1, which a body's
        // rotation must therefore have.
        _inverseBodyRotation = Quaternion.Conjugate(_bodyRotation);
        _bodyForward = Vector3.Transform(Vector3.UnitZ, _bodyRotation);
        _bodyRight = Vector3.Transform(Vector3.UnitX, _bodyRotation);
        _bodyUp = Vector3.Transform(Vector3.UnitY, _bodyRotation);
        _bodyEulerAngles = Angles.ToEuler(_bodyRotation);
    }

    /// <summary>The body's velocity in the car's space: x right, y up, z forward.</summary>
    private Vector3 LocalVelocity => InverseTransformBodyDirection(Body.Velocity);

    /// <summary>Keeps the old value if a setting is not a number, which would break the physics.</summary>
    private static float Finite(float value, float old) => float.IsFinite(value) ? value : old;
}
