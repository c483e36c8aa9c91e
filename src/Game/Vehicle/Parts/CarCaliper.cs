/*
 * Chooses one wheel of the car at start, then on each update copies that wheel's steered and
 * cambered pose, mirrored for the left side. Without a rigid body or car controller among its
 * parents no wheel is set, and updates leave the caliper where it is.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>A brake caliper that steers with the nearest wheel but does not spin.</summary>
public sealed class CarCaliper : CarPart
{
    private ICarControllerWheel? _wheelController;
    private bool _isLeftWheel;

    public override void OnUpdate(float deltaTime)
    {
        if (_wheelController is not { } wheel)
            return;
        Transform.Rotation =
            wheel.WheelColliderTransform.Rotation
            * Angles.FromEuler(0, wheel.WheelModelSteerAngle, _isLeftWheel ? -wheel.Camber : wheel.Camber);
        // The caliper moves with the axle's suspension.
        wheel.WheelCollider.GetWorldPose(out var axle, out _);
        // Needs the rotation set above, because the offset runs along the caliper's own right
        // axis.
        Transform.Position = axle + Transform.Right * (_isLeftWheel ? -wheel.Offset : wheel.Offset);
    }

    protected override void OnStart()
    {
        if (SceneObject.GetInParents<RigidBody>() is { } body)
        {
            // In the body's frame the signs choose the wheel: X -0.8, Z 1.3 is front left.
            var place = body.Transform.InverseTransformPoint(Transform.Position);
            _isLeftWheel = place.X < 0;
            var car = SceneObject.GetInParents<ICarController>();
            _wheelController =
                place.Z > 0
                    ? _isLeftWheel
                        ? car?.FrontLeftWheel
                        : car?.FrontRightWheel
                    : _isLeftWheel
                        ? car?.RearLeftWheel
                        : car?.RearRightWheel;
        }
        Transform.LocalScale = Transform.LocalScale with { X = _isLeftWheel ? 1 : -1 };
        Register();
    }
}
