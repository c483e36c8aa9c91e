/*
 * Runs a gear shift as a sequence of stages that advances with each call of Move. Shift only
 * leaves a request, which the next Move picks up to record where the hand starts. On the way to
 * the lever and back the hand is placed in world space; otherwise it follows its hold on the wheel
 * in local space.
 */
namespace Slipline.Game.Vehicle;

/// <summary>Moves one hand from the steering wheel to the gear lever: through a waypoint, a short hold, and back.</summary>
internal sealed class GearHand
{
    /// <summary>
    /// Bounds on the shift's progress. At the default speed of 2.5 the hand passes the waypoint
    /// after 0.16 s and reaches the lever after 0.34 s. The default shiftCurve runs from 0 to 1
    /// between these same values and takes the raw progress, so changing one without the other
    /// makes the hand jump.
    /// </summary>
    private const float LeavesUntil = 0.4f;
    private const float ArrivesAt = 0.85f;

    private enum Stage
    {
        Holds,
        GoesToLever,
        HoldsLever,
        ComesBack,
    }

    private Stage _stage;
    private float _progress;
    private float _timer;

    /// <summary>Relative to the hand's parent, since the car drives on during the shift.</summary>
    private (Vector3 Position, Quaternion Rotation) _start;
    private bool _starts;

    /// <summary>Ignored while a shift is in progress.</summary>
    public void Shift()
    {
        if (_stage == Stage.Holds)
            _starts = true;
    }

    public void Move(Transform hand, Transform hold, CarDriver driver, float reach, float seconds)
    {
        if (_starts)
        {
            _starts = false;
            _stage = Stage.GoesToLever;
            _progress = 0;
            _start = (hand.LocalPosition, hand.LocalRotation);
        }
        var settings = driver.avatarSettings;
        var (via, lever) = (driver.returnShiftTarget, driver.handShift);
        switch (_stage)
        {
            case Stage.GoesToLever:
                _progress += settings.shiftAnimSpeed * seconds;
                if (_progress <= LeavesUntil)
                {
                    // The start is turned back into world space on each call, so that it moves
                    // along with the car and the wheel.
                    var wheel = hand.Parent!;
                    var (position, rotation) = (wheel.TransformPoint(_start.Position), wheel.Rotation * _start.Rotation);
                    Place(hand, position, via.Position, rotation, via.Rotation, _progress / LeavesUntil);
                }
                else if (_progress < ArrivesAt)
                    Place(hand, via.Position, lever.Position, via.Rotation, lever.Rotation, settings.shiftCurve.Evaluate(_progress));
                else
                    (_stage, _timer) = (Stage.HoldsLever, 0);
                break;
            case Stage.HoldsLever:
                // Repeated in every frame, since the hand's parent is the wheel and would carry it
                // off the lever.
                Place(hand, lever.Position, lever.Position, lever.Rotation, lever.Rotation, 1);
                if ((_timer += seconds) >= settings.holdShiftTime)
                    (_stage, _timer) = (Stage.ComesBack, 0);
                break;
            // Leads only as far as the waypoint. From there the default case eases the hand to the
            // wheel, and a new shift is already accepted.
            case Stage.ComesBack:
                _timer += seconds;
                Place(
                    hand,
                    lever.Position,
                    via.Position,
                    lever.Rotation,
                    via.Rotation,
                    settings.shiftBackTime > 0 ? _timer / settings.shiftBackTime : 1
                );
                if (_timer >= settings.shiftBackTime)
                    _stage = Stage.Holds;
                break;
            default:
                hand.LocalPosition = Vector3.Lerp(hand.LocalPosition, hold.LocalPosition, reach);
                hand.LocalRotation = Quaternion.Slerp(hand.LocalRotation, hold.LocalRotation, reach);
                break;
        }
    }

    private static void Place(Transform hand, Vector3 from, Vector3 to, Quaternion fromRotation, Quaternion toRotation, float share)
    {
        // The last frame of a stage can overrun: 0.21 s of a 0.2 s return gives 1.05.
        share = Math.Clamp(share, 0, 1);
        hand.SetPositionAndRotation(Vector3.Lerp(from, to, share), Quaternion.Slerp(fromRotation, toRotation, share));
    }
}
