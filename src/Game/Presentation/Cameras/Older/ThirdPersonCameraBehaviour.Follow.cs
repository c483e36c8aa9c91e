/*
 * Works out the camera's pose from the car's heading, the orbit angles and the summed distances.
 * Follow eases a stored rotation towards the heading, adds the orbit and steps back along the
 * result. It needs this frame's orbit rotation, _modificators and acceleration point, so those are
 * updated first. KeepOutOfWalls then corrects the finished position, before pitch, tilt and shake
 * are applied.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Presentation;

// Turns the camera after the car and places it behind it.
public sealed partial class ThirdPersonCameraBehaviour
{
    private const float SteerThreshold = 0.01f;
    private const float DampingChangeRate = 10;

    /// <summary>Metres per second of real time.</summary>
    private const float DonutsDistanceSpeed = 0.5f;
    private const float OverlapRadius = 0.1f;
    private const float WallClearance = 0.2f;

    /// <summary>
    /// Reused for each query to avoid an allocation per frame; only the returned count matters.
    /// </summary>
    private readonly List<Collider> _overlaps = new(1);
    /// <summary>
    /// The smoothing continues from this value and not from the transform, so orbit, pitch, tilt
    /// and shake do not feed back into it.
    /// </summary>
    private Quaternion _lastRotationWithoutModifiers = Quaternion.Identity;
    private Vector3 _rotationVelocity;
    private Vector3 _vehicleForward;
    /// <summary>
    /// One minus this value is the smoothing time in seconds: 0.8 gives 0.2 s, and 1 lets the
    /// camera turn with no delay.
    /// </summary>
    private float _rotationDamping = 1;
    private float _donutsDistance;

    private void ResetFollow()
    {
        _donutsDistance = 0;
        _rotationDamping = 1;
        _vehicleForward = Car.Transform.Forward;
        // Starting at the car's rotation keeps the camera from swinging round from an old heading.
        _lastRotationWithoutModifiers = _target.PlayerRotation;
    }

    private void FixFollow()
    {
        _donutsDistance = _donutsDistance.OrIfNan();
        _rotationDamping = _rotationDamping.OrIfNan(1);
        _vehicleForward = _vehicleForward.OrIfNan(Car.Transform.Forward);
        _lastRotationWithoutModifiers = _lastRotationWithoutModifiers.OrIfNan(_target.PlayerRotation);
    }

    private void Follow()
    {
        UpdateRotationDamping();
        UpdateVehicleForward();
        var targetRotation = Angles.LookRotation(_vehicleForward);
        _lastRotationWithoutModifiers = SmoothRotation(_lastRotationWithoutModifiers, targetRotation);
        var rotation = WithOrbit(_lastRotationWithoutModifiers);

        var donutsTarget = Car.IsDoingDriftDonuts ? BaseVariables.DonutsDistance : 0;
        // At 0.5 m/s an extra distance of 1 m takes 2 s to build up, and as long to go away.
        _donutsDistance = Smoothing.MoveTowards(_donutsDistance, donutsTarget, DonutsDistanceSpeed * _time.UnscaledDeltaTime);
        var distance =
            BaseVariables.Distance
            + BaseModifiers.DistanceModificator
            + _donutsDistance
            + _modificators.DistanceModificator
            + SpeedDistance();
        var height = BaseVariables.Height + BaseModifiers.HeightModificator + _modificators.HeightModificator;
        // The distance is laid along the smoothed rotation, but the offset along the unsmoothed
        // one, so the offset turns with the car at once while the camera lags. Height goes along
        // the world's up axis, whatever the camera's pitch.
        var position =
            _target.PlayerPosition
            + Vector3.Transform(new Vector3(0, 0, -distance), rotation)
            + Vector3.Transform(BaseVariables.Offset, WithOrbit(targetRotation))
            + Vector3.UnitY * height
            + DynamicPositionOffset();
        Transform.SetPositionAndRotation(position, rotation);
    }

    private void UpdateRotationDamping()
    {
        var shared = RotationDampingSharedVariables;
        // A drift counts as turning even when the player does not steer.
        var isTurning = _isDrift || MathF.Abs(_carInput.SteerInput) > SteerThreshold;
        var wanted = isTurning ? shared.RotationDamping : shared.RotationDampingNoSteerInput;
        // Eases between the two settings, so that touching the wheel causes no jerk. A frame of
        // 0.02 s covers 20% of the gap.
        _rotationDamping = float.Lerp(_rotationDamping, wanted, Clamp01(DampingChangeRate * _time.DeltaTime));
    }

    private void UpdateVehicleForward()
    {
        // The camera stands still while the car spins on the spot.
        if (Car.IsDoingDriftDonuts)
            return;
        _vehicleForward = Car.Transform.Forward;
        if (!_isDrift)
            return;
        // At 0 the camera looks along the car's nose, and at 1 along DriftForward.
        var blend = Clamp01(VehicleDriftForwardFromSpeed.Evaluate(_target.PlayerSpeedKmh));
        _vehicleForward = Vector3.Lerp(_vehicleForward, DriftForward(), blend);
    }

    /// <summary>
    /// Works on each Euler angle by itself, because each axis has its own switch. If the result is
    /// NaN, the current angles are kept for this frame.
    /// </summary>
    private Quaternion SmoothRotation(Quaternion current, Quaternion target)
    {
        var from = Angles.ToEuler(current);
        var to = Angles.ToEuler(target);
        var smoothed = new Vector3(
            SmoothAxis(BaseVariables.LockX, from.X, to.X, ref _rotationVelocity.X),
            SmoothAxis(BaseVariables.LockY, from.Y, to.Y, ref _rotationVelocity.Y),
            SmoothAxis(BaseVariables.LockZ, from.Z, to.Z, ref _rotationVelocity.Z)
        );
        return Angles.FromEuler(smoothed.OrIfNan(from));
    }

    private float SmoothAxis(bool isLocked, float from, float to, ref float velocity)
    {
        // A set lock means that the axis follows the car. Without it the angle is held at 0.
        if (!isLocked)
            return 0;
        // The damping writes the velocity back through the reference, so a NaN would spoil the
        // frames that follow.
        velocity = velocity.OrIfNan();
        return Smoothing.DampAngle(from, to, ref velocity, 1 - _rotationDamping, _time.DeltaTime);
    }

    /// <summary>
    /// Applies the orbit in the axes of the given rotation and then drops the angles that are not
    /// locked to the car. With LockX off, a vertical drag therefore leaves the pitch at 0.
    /// </summary>
    private Quaternion WithOrbit(Quaternion rotation)
    {
        var angles = Angles.ToEuler(rotation * Angles.FromEuler(_orbitRotation.X, _orbitRotation.Y, 0));
        return Angles.FromEuler(BaseVariables.LockX ? angles.X : 0, BaseVariables.LockY ? angles.Y : 0, BaseVariables.LockZ ? angles.Z : 0);
    }

    private void KeepOutOfWalls()
    {
        // Limited to the time of an orbit and of the return from it; at other times the camera may
        // pass through walls.
        if (!OrbitVariables.UseOcclusion || !IsOrbitingWithTransition)
            return;
        _overlaps.Clear();
        var isInside =
            Host.Physics.OverlapSphere(Transform.Position, OverlapRadius, _overlaps, OrbitVariables.OverlapOcclusionLayerMask) > 0;
        // A camera that already touches something on the overlap layers is tested against those
        // layers, otherwise against the occlusion layers. On a hit it moves to 0.2 m in front of
        // the surface, along the surface's normal.
        var mask = isInside ? OrbitVariables.OverlapOcclusionLayerMask : OrbitVariables.OcclusionLayerMask;
        // Casts never hit triggers.
        if (Host.Physics.LineCast(_target.PlayerPosition, Transform.Position, out var hit, mask, _target.PlayerBody))
            Transform.Position = hit.Point + hit.Normal * WallClearance;
    }
}
