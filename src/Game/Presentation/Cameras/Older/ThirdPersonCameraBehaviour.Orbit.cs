/*
 * Decides by how much the camera is turned away from its place behind the car. The time since the
 * last drag selects the phase: for OrbitDuration the player's target holds, then it blends towards
 * the reverse angle, and after that the reverse angle alone counts. LateUpdate calls
 * UpdateReverseAngle, ReadOrbitInput, ChooseOrbitTarget and FollowOrbitTarget in this order, as
 * each uses what the one before has set. The result is _orbitRotation, which Follow reads.
 */
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

// Swings the camera round the car: by the player's drag, and when the car reverses. Rotations are (pitch, yaw).
public sealed partial class ThirdPersonCameraBehaviour
{
    /// <summary>
    /// Remembers the last steering side used in reverse, so the camera keeps its side when the
    /// wheel is straight again.
    /// </summary>
    private int _reverseSteerSign = 1;
    private float _reverseAngle;
    private float _timeSinceOrbitInput;
    private float _orbitSmoothTime;
    private Vector2 _orbitVelocity;
    private Vector2 _orbitRotation;
    private Vector2 _orbitTargetRotation;
    private Vector2 _orbitReturnStart;

    public TPVAutoReverse AutoReverseVariables { get; init; } = new();
    public TPVOrbit OrbitVariables { get; init; } = new();

    /// <summary>
    /// True while a drag holds and during the way back. KeepOutOfWalls works only in that time.
    /// </summary>
    public bool IsOrbitingWithTransition => OrbitVariables.UseOrbit && _timeSinceOrbitInput < OrbitEndTime;

    private float OrbitEndTime => OrbitVariables.OrbitDuration + OrbitVariables.TransitionDurationFromOrbit;

    private void ResetOrbit()
    {
        _reverseSteerSign = 1;
        _reverseAngle = 0;
        // Starts the timer at its end, so that a reset camera does not act as if a drag had just
        // finished.
        _timeSinceOrbitInput = OrbitEndTime;
        _orbitSmoothTime = AutoReverseVariables.ReverseOrbitSmoothDamp;
        _orbitVelocity = Vector2.Zero;
        _orbitRotation = Vector2.Zero;
        _orbitTargetRotation = Vector2.Zero;
        _orbitReturnStart = Vector2.Zero;
    }

    private void FixOrbit()
    {
        _reverseAngle = _reverseAngle.OrIfNan();
        _timeSinceOrbitInput = _timeSinceOrbitInput.OrIfNan(OrbitEndTime);
        _orbitSmoothTime = _orbitSmoothTime.OrIfNan(AutoReverseVariables.ReverseOrbitSmoothDamp);
        _orbitVelocity = _orbitVelocity.OrIfNan();
        _orbitRotation = _orbitRotation.OrIfNan();
        _orbitTargetRotation = _orbitTargetRotation.OrIfNan();
        _orbitReturnStart = _orbitReturnStart.OrIfNan();
    }

    private void UpdateReverseAngle()
    {
        var settings = AutoReverseVariables;
        var isReversing = !_isDrift && Car.Direction == CarMovementDirection.Backward;
        if (isReversing && Car.RawSteerInput != 0)
            _reverseSteerSign = Car.RawSteerInput > 0 ? 1 : -1;
        var target = isReversing && settings.AutoReverse ? settings.ReverseAngle * _reverseSteerSign : 0;
        // Spreads the whole angle over the set duration. For 180 degrees in 0.5 s, a frame of 0.02
        // s turns 7.2 degrees, on the way out and on the way back.
        var step = _time.UnscaledDeltaTime / settings.DurationToReachReverseAngle * settings.ReverseAngle;
        _reverseAngle = Smoothing.MoveTowards(_reverseAngle, target, step);
    }

    private void ReadOrbitInput()
    {
        var settings = OrbitVariables;
        // With orbiting switched off the drag counts as zero, so the timer runs on and a running
        // orbit ends by itself.
        var drag = settings.UseOrbit ? _input.MouseOrbitDelta : Vector2.Zero;
        if (drag == Vector2.Zero)
        {
            _timeSinceOrbitInput += _time.DeltaTime;
            return;
        }
        // After the hold time the target has begun to move back. A new drag starts from where the
        // camera is, so it does not jump.
        if (_timeSinceOrbitInput >= settings.OrbitDuration)
            _orbitTargetRotation = _orbitRotation;
        // A horizontal drag changes the yaw and a vertical one, negated, the pitch. A drag of (10,
        // 4) at a sensitivity of 0.5 adds (-2, 5).
        var turned = _orbitTargetRotation + new Vector2(-drag.Y, drag.X) * settings.OrbitSensitivity;
        // The pitch is limited, while the yaw may go round and is wrapped: 190 becomes -170.
        _orbitTargetRotation = new(Math.Clamp(turned.X, settings.OrbitPitchClamp.X, settings.OrbitPitchClamp.Y), Angles.Delta(0, turned.Y));
        _timeSinceOrbitInput = 0;
    }

    private void ChooseOrbitTarget()
    {
        var returningFor = _timeSinceOrbitInput - OrbitVariables.OrbitDuration;
        if (returningFor < 0)
        {
            // Stored in each frame of the hold, so the return starts from the last rotation before
            // it.
            _orbitReturnStart = _orbitRotation;
            _orbitSmoothTime = OrbitVariables.OrbitSmoothDamp;
            return;
        }
        var reverseRotation = new Vector2(0, _reverseAngle);
        _orbitSmoothTime = AutoReverseVariables.ReverseOrbitSmoothDamp;
        // After a quarter of the transition the target lies a quarter of the way to the reverse
        // angle. A transition of zero length takes the second branch, so nothing is divided by
        // zero.
        _orbitTargetRotation =
            returningFor < OrbitVariables.TransitionDurationFromOrbit
                ? Vector2.Lerp(_orbitReturnStart, reverseRotation, returningFor / OrbitVariables.TransitionDurationFromOrbit)
                : reverseRotation;
    }

    private void FollowOrbitTarget()
    {
        _orbitVelocity = _orbitVelocity.OrIfNan();
        // Both axes are damped as angles, so the yaw takes the short way across 180 degrees. A NaN
        // result is replaced by the target itself.
        var smoothed = new Vector2(
            Smoothing.DampAngle(_orbitRotation.X, _orbitTargetRotation.X, ref _orbitVelocity.X, _orbitSmoothTime, _time.DeltaTime),
            Smoothing.DampAngle(_orbitRotation.Y, _orbitTargetRotation.Y, ref _orbitVelocity.Y, _orbitSmoothTime, _time.DeltaTime)
        ).OrIfNan(_orbitTargetRotation);
        _orbitRotation = smoothed with { Y = Angles.Delta(0, smoothed.Y) };
    }
}
