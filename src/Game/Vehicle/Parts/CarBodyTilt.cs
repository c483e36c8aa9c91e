using Slipline.Game.Presentation;

namespace Slipline.Game.Vehicle;

/// <summary>Maximum lean of the body in degrees, degrees per radian per second of turning, and smoothing rate.</summary>
public sealed record TiltPreferences(float MaxTiltAngle = 7, float SidewaysTiltMultiplier = 5, float TiltSmoothSpeed = 5);

/// <summary>Tilts the visible body in bends, without an effect on the physics.</summary>
public sealed class CarBodyTilt : CarPart, ICarConditionPart
{
    /// <summary>A wreck sits lower, nose down and askew: metres, and degrees of pitch and roll. Seconds until it does.</summary>
    private const float SagDrop = 0.055f,
        SagPitch = 1.6f,
        SagRoll = -2.4f,
        SagSeconds = 0.4f;

    private const float TurnShare = 0.75f;

    private Torvik_CarControllerV3? _carController;
    private IGameCameraService? _gameCameraService;
    private float _roll;
    private float _height;
    private float _sag;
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
        var preferences =
            _gameCameraService?.ShownMode is GameCameraMode.FPV or GameCameraMode.FPV_Rig ? FpvCameraPreferences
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
        _sag = Smoothing.MoveTowards(_sag, _isWreck ? 1 : 0, deltaTime / SagSeconds);
        BodyTiltPivot.LocalRotation = Angles.FromEuler(_sag * SagPitch, 0, _roll + _sag * SagRoll);
        BodyTiltPivot.LocalPosition = new Vector3(0, _height - _sag * SagDrop, 0);
    }

    public void Show(float health) => _isWreck = health <= 0;

    protected override void OnWake()
    {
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
