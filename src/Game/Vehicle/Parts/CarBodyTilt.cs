using Slipline.Game.Presentation;

namespace Slipline.Game.Vehicle;

/// <summary>Maximum lean of the body in degrees, degrees per radian per second of turning, and smoothing rate.</summary>
public sealed record TiltPreferences(float MaxTiltAngle = 7, float SidewaysTiltMultiplier = 5, float TiltSmoothSpeed = 5);

/// <summary>
/// Tilts the visible body in bends, without an effect on the physics. After a hard crash it sags on the corner that was hit and
/// limps for a while.
/// </summary>
public sealed class CarBodyTilt : CarCrashPart, ICarConditionPart
{
    /// <summary>Metres by which a wreck has sagged.</summary>
    private const float SagDrop = 0.055f;

    /// <summary>Degrees by which a wreck pitches.</summary>
    private const float SagPitch = 1.6f;

    /// <summary>Degrees by which a wreck rolls.</summary>
    private const float SagRoll = 3;

    /// <summary>Seconds until a wreck sits so.</summary>
    private const float SagSeconds = 0.7f;

    /// <summary>The sag after the hardest crash, relative to that of a wreck.</summary>
    private const float MaxSag = 0.85f;

    /// <summary>The severity of the lightest crash that leaves a sag.</summary>
    private const float MinSeverity = 0.6f;

    /// <summary>Seconds after which a car that still drives no longer limps: some races have no repair.</summary>
    private const float LimpsFor = 14;

    /// <summary>Degrees by which a limping body rolls.</summary>
    private const float LimpRoll = 0.9f;

    /// <summary>Metres by which a limping body bobs.</summary>
    private const float LimpHeight = 0.012f;

    /// <summary>Times per second.</summary>
    private const float MaxLimpRate = 5;

    /// <summary>Times per second for each km/h.</summary>
    private const float LimpPerKmh = 0.12f;

    private const float TurnShare = 0.75f;

    private Torvik_CarControllerV3? _carController;
    private IGameCameraService? _gameCameraService;
    private float _roll;
    private float _height;
    private float _sag;
    private float _crashSag;
    private float _limp;
    private int _side = 1;
    private int _end = 1;
    private bool _isWreck;

    public TiltPreferences FpvCameraPreferences { get; set; } = new(0, 0, 0);
    public TiltPreferences RacingPreferences { get; set; } = new(2.5f, 2);
    public TiltPreferences DriftPreferences { get; set; } = new(2.5f, 5);

    /// <summary>The parts that tilt: everything but the wheels.</summary>
    public required IReadOnlyList<Transform> Parts { get; init; }

    /// <summary>Parent for other objects that tilt with the body.</summary>
    public Transform? BodyTiltPivot { get; private set; }

    public void SetDependencies(IGameCameraService gameCameraService) => _gameCameraService = gameCameraService;

    public void SetupValuesForPlayer() => (RacingPreferences, DriftPreferences) = (new(2.5f, 2), new(2.5f, 5));

    public void SetupValuesForBot() => (RacingPreferences, DriftPreferences) = (new(7, 10), new(0, 0));

    public override void OnUpdate(float deltaTime)
    {
        if (_carController is not { } car || BodyTiltPivot == null)
            return;
        var isFromSeat = _gameCameraService?.ShownMode is GameCameraMode.FPV or GameCameraMode.FPV_Rig;
        var preferences =
            isFromSeat ? FpvCameraPreferences
            : car.IsDoingDrift ? DriftPreferences
            : RacingPreferences;
        var turning = Transform.InverseTransformDirection(car.Body.AngularVelocity).Y;
        var side = !car.IsDoingDriftDonuts && Vector3.Dot(car.Body.Velocity, car.Transform.Forward) < 0 ? -1 : 1;
        var target = Math.Clamp(
            turning * preferences.SidewaysTiltMultiplier * TurnShare * side,
            -preferences.MaxTiltAngle,
            preferences.MaxTiltAngle
        );
        _roll =
            preferences.TiltSmoothSpeed > 0 ? float.Lerp(_roll, target, Math.Clamp(deltaTime * preferences.TiltSmoothSpeed, 0, 1)) : target;
        _crashSag = MathF.Max(0, _crashSag - deltaTime / LimpsFor);
        _sag = Smoothing.MoveTowards(
            _sag,
            _isWreck ? 1
                : isFromSeat ? 0
                : _crashSag,
            deltaTime / SagSeconds
        );
        _limp = (_limp + deltaTime * MathF.Min(MaxLimpRate, car.SpeedKmh * LimpPerKmh)) % 1;
        var limp = _sag * MathF.Sin(_limp * MathF.Tau) * Math.Clamp(car.SpeedKmh / 20, 0, 1);
        BodyTiltPivot.LocalRotation = Angles.FromEuler(_sag * SagPitch * _end, 0, _roll - _side * (_sag * SagRoll + limp * LimpRoll));
        BodyTiltPivot.LocalPosition = new Vector3(0, _height - _sag * SagDrop - limp * LimpHeight, 0);
    }

    public void Show(float health)
    {
        _isWreck = health <= 0;
        if (health >= 1)
            _crashSag = 0;
    }

    protected override void OnCrash(Crash crash)
    {
        if (crash.Severity < MinSeverity)
            return;
        var place = Transform.InverseTransformPoint(crash.Contact.Point);
        (_side, _end) = (place.X < 0 ? -1 : 1, place.Z < 0 ? -1 : 1);
        _crashSag = MathF.Max(_crashSag, MaxSag * crash.Severity * crash.Severity);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _carController = SceneObject.GetInParents<Torvik_CarControllerV3>();
        if (_carController is not { } car)
            return;
        BodyTiltPivot = new SceneObject("BodyTilt [Runtime]", car.SceneObject).Transform;
        _height = car.Transform.InverseTransformPoint(car.COM.Position).Y;
        BodyTiltPivot.LocalPosition = new Vector3(0, _height, 0);
        foreach (var part in Parts)
            part.SetParent(BodyTiltPivot);
        Register();
    }
}
