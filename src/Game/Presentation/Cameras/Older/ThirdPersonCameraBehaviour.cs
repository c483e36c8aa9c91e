/*
 * Runs the camera: it holds the dependencies and the target, and calls the steps of a frame in
 * their fixed order. SetDependencies must come before SetTarget, which already uses the drift
 * blend created there. SetTarget moves the event handlers to the new car and resets the state.
 * From then on FixedUpdate measures the acceleration and LateUpdate builds the pose from it, while
 * both do nothing without a vehicle.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Driving;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// The older chase camera, in one component with a file for each subject. It moves its own object; a child pivot carries
/// the kick of a collision, and the virtual camera sits on that pivot.
/// </summary>
public sealed partial class ThirdPersonCameraBehaviour : Component, ILateUpdate, IFixedUpdate
{
    private ITimeService _time = null!;
    private ICarMobileInputReader _carInput = null!;
    private IInput _input = null!;
    /// <summary>
    /// A dummy until SetTarget is called, so the checks for a vehicle need no null test.
    /// </summary>
    private CameraTarget _target = CameraTarget.CreateDummyTarget();

    public required Transform CollisionPivot { get; init; }
    public required VirtualCamera VirtualCamera { get; init; }
    public TPVBaseVariables BaseVariables { get; init; } = new();

    /// <summary>What the driven car and the player's settings add to <see cref="BaseVariables"/>.</summary>
    public TPVModificators BaseModifiers { get; set; }

    /// <summary>Only while the target has a vehicle.</summary>
    private ICarController Car => _target.PlayerVehicle!;

    public void SetDependencies(ITimeService time, ICarMobileInputReader carInput, IInput input)
    {
        _time = time;
        _carInput = carInput;
        _input = input;
        _driftBlend = new TwoStatesTransition(time);
    }

    public void SetTarget(ICarController car)
    {
        // Without this the previous car would go on kicking the camera, and setting the same car
        // twice would run the handlers twice.
        if (_target.PlayerVehicle is { } previous)
        {
            previous.onCollision -= OnCollision;
            previous.onStartDrift -= OnStartDrift;
            previous.onStableTraction -= OnStableTraction;
            previous.onTransitionFromDriftToStableTraction -= OnDriftRecovery;
        }
        _target = new CameraTarget(car);
        // The last race may have ended in a drift.
        _driftBlend.TransitToState(RacingModeStateIndex);
        // Has to follow the change of target, because the reset reads the new car's pose. It also
        // completes the transition started just above, so no blend is left over.
        ResetCameraVariables();
        car.onCollision += OnCollision;
        car.onStartDrift += OnStartDrift;
        car.onStableTraction += OnStableTraction;
        car.onTransitionFromDriftToStableTraction += OnDriftRecovery;
    }

    public void ResetCameraVariables()
    {
        if (!_target.HasVehicle)
            return;
        ResetFollow();
        ResetOrbit();
        ResetDynamics();
        ResetEffects();
        _driftBlend.CompleteTransition();
        // Puts the camera on the car itself; the next LateUpdate moves it back to its distance.
        Transform.SetPositionAndRotation(_target.PlayerPosition, _target.PlayerRotation);
        CollisionPivot.ResetLocalPosition();
        CollisionPivot.ResetLocalRotation();
        VirtualCamera.Transform.ResetLocalPosition();
        VirtualCamera.Transform.ResetLocalRotation();
    }

    /// <summary>Resets only the values that have become NaN.</summary>
    public void FixNanValues()
    {
        if (!_target.HasVehicle)
            return;
        FixFollow();
        FixOrbit();
        FixDynamics();
        FixEffects();
        FixPose(Transform, _target.PlayerPosition, _target.PlayerRotation);
        // Falls back to the stored kick, which FixEffects has repaired by now. The pose must
        // therefore be fixed after the fields.
        FixPose(CollisionPivot, _collisionOffset, _collisionRotation);
        FixPose(VirtualCamera.Transform, Vector3.Zero, Quaternion.Identity);

        static void FixPose(Transform transform, Vector3 position, Quaternion rotation)
        {
            transform.LocalPosition = transform.LocalPosition.OrIfNan(position);
            transform.LocalRotation = transform.LocalRotation.OrIfNan(rotation);
        }
    }

    public void FixedUpdate()
    {
        // Measured here because the cap on the change of velocity is meant for one physics step.
        if (_target.HasVehicle)
            MeasureAcceleration();
    }

    public void LateUpdate()
    {
        if (!_target.HasVehicle)
            return;
        _driftBlend.ProcessTransition();
        BlendDriftValues();
        // Both calls prepare values that Follow, the pitch and the field of view read further
        // down.
        UpdateModificators();
        UpdateAccelerationPoint();

        UpdateReverseAngle();
        ReadOrbitInput();
        ChooseOrbitTarget();
        FollowOrbitTarget();

        Follow();
        KeepOutOfWalls();
        var pitch = BaseVariables.Pitch + BaseModifiers.PitchModificator + _modificators.PitchModificator + DynamicPitch();
        // Multiplied on the right, so pitch and tilt turn the camera about its own axes. It comes
        // after the wall check, which changes only the position.
        Transform.Rotation *= Angles.FromEuler(pitch, 0, UpdateTilt());
        Shake();
        ReturnFromCollision();
        UpdateFieldOfView();
    }

    /// <summary>
    /// A camera that is switched on again starts from the car's present pose. Before the first
    /// target the reset returns early, so it does not need the dependencies yet.
    /// </summary>
    protected override void OnEnabled() => ResetCameraVariables();

    /// <summary>
    /// NaN passes through Math.Clamp unchanged, so callers that divide catch it themselves.
    /// </summary>
    private static float Clamp01(float value) => Math.Clamp(value, 0, 1);
}
