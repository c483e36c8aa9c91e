/*
 * Makes the visible wheel follow the simulated one. PutModelOnPivot has to run before
 * AlignWheelModel, because it replaces wheelModel with a pivot, and from then on the pivot is what
 * gets posed. AlignWheelModel also publishes the collider's pose, before offset and tilt are
 * added.
 */
namespace Slipline.Game.Vehicle;

public sealed partial class Torvik_WheelCollider
{
    private const float SteerSmoothing = 10;
    private const float VisualSteerSmoothing = 7;

    /// <summary>In degrees: visible steering angle while drifting, rotation of the model, and rolled angle.</summary>
    public float wheelModelVisualSteerAngle { get; private set; }
    public float wheelModelSteerAngle { get; private set; }
    public float wheelModelRotationValue { get; private set; }

    public Vector3 WheelModelPosition { get; private set; }
    public Quaternion WheelModelRotation { get; private set; } = Quaternion.Identity;

    private void PutModelOnPivot()
    {
        if (wheelModel == null)
            return;
        var pivot = new SceneObject("Pivot_" + wheelModel.SceneObject.Name);
        // The pivot takes the collider's rotation, so later turns use the collider's axes, however
        // the model itself is oriented.
        pivot.Transform.SetPositionAndRotation(wheelModel.Position, Transform.Rotation);
        pivot.Transform.SetParent(wheelModel.Parent);
        wheelModel.SetParent(pivot.Transform);
        wheelModel = pivot.Transform;
    }

    private void AlignWheelModel()
    {
        if (wheelModel == null)
        {
            Log.Error($"{SceneObject.Name} wheel of the {_carController.SceneObject.Name} is missing wheel model.");
            alignWheelModel = false;
            return;
        }
        var seconds = Host.Clock.DeltaTime;
        WheelCollider.GetWorldPose(out var position, out var rotation);
        (WheelModelPosition, WheelModelRotation) = (position, rotation);

        // One revolution per minute is 6 degrees per second: 500 rpm for 0.02 s adds 60 degrees.
        // The remainder keeps the angle small, and negative when rolling backwards.
        wheelModelRotationValue = (wheelModelRotationValue + WheelCollider.Rpm * 6 * seconds) % 360;
        var isVisual = _carController.isVisualCounterSteerAct;
        var target = isVisual ? wheelModelVisualSteerAngle : WheelCollider.SteerAngle;
        wheelModelSteerAngle = float.Lerp(
            wheelModelSteerAngle,
            target,
            Math.Clamp(seconds * (isVisual ? VisualSteerSmoothing : SteerSmoothing), 0, 1)
        );

        var side = IsLeft ? -1 : 1;
        var turn = Transform.Rotation * Angles.FromEuler(wheelModelRotationValue, wheelModelSteerAngle, 0);
        position += Vector3.Transform(Vector3.UnitX, turn) * (side * offset);
        // Camber, then caster, are multiplied from the left, so they tilt the wheel about the
        // collider's axes and do not roll with it. Both are mirrored between left and right.
        turn = Angles.About(Transform.Forward, side * camber) * turn;
        wheelModel.SetPositionAndRotation(position, Angles.About(Transform.Right, side * caster) * turn);
    }
}
