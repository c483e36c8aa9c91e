using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The older camera in the driver's seat. It turns with the car, and glances towards the direction of travel in a drift.</summary>
public sealed class FirstPersonCameraBehaviour : Component, ILateUpdate
{
    private const float MinLookAsideKmh = 2;

    private CameraTarget _target = CameraTarget.CreateDummyTarget();
    private bool _isDriftMode;
    private float _lookAside;
    private float _lookAsideVelocity;

    /// <summary>On an object below this one.</summary>
    public required VirtualCamera VirtualCamera { get; init; }
    public float Fov { get; init; } = 60;

    /// <summary>The smoothing time of the glance in seconds, and its top speed in degrees per second.</summary>
    public required float RotationTime { get; init; }
    public required float MaxRotationSpeed { get; init; }

    /// <summary>The widest glance, in degrees.</summary>
    public float DriftModeAngle { get; init; } = 15;

    /// <summary>From this drift angle on the car is spinning, and the view stays straight.</summary>
    public float MaxDriftAngleToLookAside { get; init; } = 75;

    public float FovModifier { get; set; }

    /// <summary>Scales the glance.</summary>
    public float Dynamic { get; set; } = 1;

    public void SetTarget(ICarController car)
    {
        if (_target.PlayerVehicle is { } previous)
        {
            previous.onStartDrift -= OnStartDrift;
            previous.onStableTraction -= OnStableTraction;
        }
        _target = new CameraTarget(car);
        ResetCameraVariables();
        car.onStartDrift += OnStartDrift;
        car.onStableTraction += OnStableTraction;
    }

    public void ResetCameraVariables()
    {
        if (!_target.HasVehicle)
            return;
        _lookAside = 0;
        _lookAsideVelocity = 0;
        Place();
    }

    public void LateUpdate()
    {
        if (!_target.HasVehicle)
            return;
        var target = LookAsideTarget() * Dynamic;
        _lookAside = Smoothing.DampAngle(_lookAside, target, ref _lookAsideVelocity, RotationTime, Host.Clock.DeltaTime, MaxRotationSpeed);
        Place();
        VirtualCamera.Lens = VirtualCamera.Lens with { FieldOfView = Fov + FovModifier };
    }

    protected override void OnEnabled() => ResetCameraVariables();

    private void OnStartDrift() => _isDriftMode = true;

    private void OnStableTraction() => _isDriftMode = false;

    private float LookAsideTarget()
    {
        if (!_isDriftMode || _target.PlayerSpeedKmh < MinLookAsideKmh)
            return 0;
        var angle = Angles.Signed(Vector3.UnitZ, _target.PlayerLocalVelocity, Vector3.UnitY);
        return MathF.Abs(angle) < MaxDriftAngleToLookAside ? Math.Clamp(angle, -DriftModeAngle, DriftModeAngle) : 0;
    }

    private void Place()
    {
        Transform.SetPositionAndRotation(_target.FirstPersonPivot?.Position ?? _target.PlayerPosition, _target.PlayerRotation);
        VirtualCamera.Transform.LocalRotation = Angles.About(Vector3.UnitY, _lookAside);
    }
}
