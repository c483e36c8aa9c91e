/*
 * Supplies the Rest call that RigidBody.Teleport makes on wheels; its body is empty.
 */
namespace Slipline.Engine.Physics;

public sealed class WheelCollider : Component
{
    internal void Rest() { }
}
