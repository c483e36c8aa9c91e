/*
 * Turns the state of the car into goals for a figure's hands and feet. The adapter's event stores
 * the gear input, and Pose uses it up, turns the rig's wheel, moves the targets towards their
 * holds and finally copies them to the limbs. The hand that shifts is left to GearHand, on the
 * wheel as well as on its way to the lever. Enabling looks up the car anew and subscribes to the
 * adapter, and disabling unsubscribes.
 */
using Slipline.Engine.Figures;

namespace Slipline.Game.Vehicle;

/// <summary>Places a driver's hands on the steering wheel and the feet on the pedals, and moves one hand to shift gears.</summary>
public sealed class CarDriver : Component, IPoser
{
    private const float FootRate = 8;
    private const float UsualFrame = 1 / 60f;

    private readonly GearHand _gearHand = new();
    private ICarDriverAdapter? _adapter;
    private bool _shift;
    private int _gearInput;
    private int _lastGearInput;

    public required CarDriverSettings avatarSettings { get; init; }
    public required Transform driverPivot { get; init; }

    /// <summary>The car's own steering wheel. The rig's wheel turns with it and carries the grip positions.</summary>
    public Transform? readOnlySteeringWheel { get; set; }
    public required Transform steeringWheel { get; init; }
    public required Transform steeringWheelIK { get; init; }

    // Targets of the hands and feet. Those of the hands are children of the wheel, like the grip positions.
    public required Transform targetLeftHandIK { get; init; }
    public required Transform targetRightHandIK { get; init; }
    public required Transform targetLeftFootIK { get; init; }
    public required Transform targetRightFootIK { get; init; }
    public required Transform leftFootObj { get; init; }
    public required Transform rightFootObj { get; init; }

    // Grip positions on the rim for the left and the right hand, named by points of the compass.
    public required Transform lhswt_W { get; init; }
    public required Transform lhswt_N { get; init; }
    public required Transform lhswt_S { get; init; }
    public required Transform rhswt_E { get; init; }
    public required Transform rhswt_N { get; init; }
    public required Transform rhswt_SW { get; init; }

    public required Transform handShift { get; init; }
    public required Transform returnShiftTarget { get; init; }

    public void SetSteeringWheelIKScale(float scale) => steeringWheelIK.LocalScale = new Vector3(scale);

    public void SetDriverOffset(Vector3 offset) => driverPivot.LocalPosition = offset;

    public void Pose(Figure figure)
    {
        figure.SetWeights(avatarSettings.ikActive ? 1 : 0);
        if (!avatarSettings.ikActive)
            return;
        // Comparing gears also catches a change that began and ended between two poses. The input
        // is used up below even if shifting is disabled.
        if (avatarSettings.enableShifting && (_shift || _gearInput != _lastGearInput))
            _gearHand.Shift();
        (_shift, _lastGearInput) = (false, _gearInput);

        // The wheel turns first because the hand targets are its children and are carried along;
        // the steps after it correct what is left.
        var angle = TurnWheel();
        var (left, right) = FindHolds(angle);
        var seconds = Host.Clock.DeltaTime;
        Follow(targetLeftFootIK, leftFootObj, seconds * FootRate);
        Follow(targetRightFootIK, rightFootObj, seconds * FootRate);
        // Compounds the share per sixtieth of a second: 0.15 becomes 1 - 0.85 * 0.85 = 0.28 in a
        // frame of 1/30 s, as much as two short frames give.
        var reach = 1 - MathF.Pow(1 - avatarSettings.IKSpeed, seconds / UsualFrame);
        var shifts = avatarSettings.shiftHand;
        if (shifts != TargetSide.Left)
            Follow(targetLeftHandIK, left, reach);
        if (shifts != TargetSide.Right)
            Follow(targetRightHandIK, right, reach);
        // This hand was left out above, since following the wheel as well would drag it off the
        // lever.
        if (shifts != TargetSide.None)
            _gearHand.Move(
                shifts == TargetSide.Left ? targetLeftHandIK : targetRightHandIK,
                shifts == TargetSide.Left ? left : right,
                this,
                reach,
                seconds
            );

        // Comes last, because the world positions depend on the wheel and the targets moved above.
        Lead(figure[LimbName.LeftHand], targetLeftHandIK);
        Lead(figure[LimbName.RightHand], targetRightHandIK);
        Lead(figure[LimbName.LeftFoot], targetLeftFootIK);
        Lead(figure[LimbName.RightFoot], targetRightFootIK);
    }

    protected override void OnEnabled()
    {
        _adapter ??= Get<ICarDriverAdapter>();
        if (_adapter == null)
            return;
        // The adapter finds its car here, so this must precede reading CurrentGear. Giving both
        // gear fields the same value keeps the first pose from taking the gear already engaged for
        // a change.
        _adapter.Reinitialize();
        _adapter.OnUpdateInput += OnGetInput;
        _lastGearInput = _gearInput = _adapter.CurrentGear;
    }

    protected override void OnDisabled()
    {
        // Otherwise enabling the driver again would subscribe a second time.
        if (_adapter != null)
            _adapter.OnUpdateInput -= OnGetInput;
    }

    private void OnGetInput() => (_gearInput, _shift) = (_adapter!.CurrentGear, _adapter.IsShiftingGear);

    /// <summary>Rotates the rig's wheel as far as the hands follow the car's. Gives the angle of the car's: -180 to 180 degrees.</summary>
    private float TurnWheel()
    {
        if (readOnlySteeringWheel == null)
            return 0;
        var angle = readOnlySteeringWheel.LocalEulerAngles.Z.GetWrappedAngle();
        // Follows small angles almost fully and levels off at the limit: with 90, the rig's wheel
        // turns 68.5 degrees at 90 and 86.8 at 180.
        var followed = avatarSettings.handTravel is { } most ? most * MathF.Tanh(angle / most) : angle;
        steeringWheel.LocalEulerAngles = steeringWheel.LocalEulerAngles with { Z = followed };
        return angle;
    }

    /// <summary>
    /// Takes the angle of the car's wheel, so the grip changes past 90 degrees even if the rig's
    /// wheel stays short of that. Only the hold switches at once; the targets glide to it over the
    /// next poses.
    /// </summary>
    private (Transform Left, Transform Right) FindHolds(float angle) =>
        avatarSettings.steeringTargets switch
        {
            SteeringTargets.All when angle > 90 => (lhswt_N, rhswt_SW),
            SteeringTargets.All when angle < -90 => (lhswt_S, rhswt_N),
            _ => (lhswt_W, rhswt_E),
        };

    private static void Follow(Transform target, Transform hold, float share)
    {
        // A slow frame of 0.2 s gives the feet a share of 1.6, which would carry them past the
        // hold.
        share = Math.Clamp(share, 0, 1);
        // Blends local values, so the target and its hold need the same parent.
        target.LocalPosition = Vector3.Lerp(target.LocalPosition, hold.LocalPosition, share);
        target.LocalRotation = Quaternion.Slerp(target.LocalRotation, hold.LocalRotation, share);
    }

    private static void Lead(Limb limb, Transform target) => limb.Goal = (target.Position, target.Rotation);
}
