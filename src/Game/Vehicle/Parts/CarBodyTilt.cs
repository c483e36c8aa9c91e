using Slipline.Game.Presentation;

namespace Slipline.Game.Vehicle;

/// <summary>Maximum lean of the body in degrees, degrees per radian per second of turning, and smoothing rate.</summary>
public sealed record TiltPreferences(float MaxTiltAngle = 7, float SidewaysTiltMultiplier = 5, float TiltSmoothSpeed = 5);

/// <summary>Tilts the visible body in bends, without an effect on the physics.</summary>
public sealed class CarBodyTilt : CarPart
{
    private const float TurnShare = 0.75f;

    private Torvik_CarControllerV3? _carController;
    private IGameCameraService? _gameCameraService;
    private float _roll;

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
            _gameCameraService?.GetCameraMode() is GameCameraMode.FPV or GameCameraMode.FPV_Rig ? FpvCameraPreferences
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
        BodyTiltPivot.LocalRotation = Angles.FromEuler(0, 0, _roll);
    }

    protected override void OnWake()
    {
        _carController = SceneObject.GetInParents<Torvik_CarControllerV3>();
        if (_carController is not { } car)
            return;
        BodyTiltPivot = new SceneObject("BodyTilt [Runtime]", car.SceneObject).Transform;
        BodyTiltPivot.LocalPosition = new Vector3(0, car.Transform.InverseTransformPoint(car.COM.Position).Y, 0);
        foreach (var part in Parts)
            part.SetParent(BodyTiltPivot);
        Register();
    }
}
