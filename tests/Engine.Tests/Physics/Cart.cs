/*
 * Assembles a drivable body for tests: one object with a box and a rigid body, and four child
 * objects with wheel colliders. Brake, Steer and Drive set values on the wheels, and the physics
 * steps of the given ground turn them into motion.
 */
using Slipline.Engine.Physics;

namespace Slipline.Engine.Tests.Physics;

/// <summary>A box on four wheels: 1,200 kg, front steering, rear drive.</summary>
internal sealed class Cart
{
    public const float Mass = 1200;

    public Cart(FlatWorld ground, Vector3 position, Quaternion? rotation = null)
    {
        var item = new SceneObject("cart") { Layer = Layers.Player };
        item.Transform.SetPositionAndRotation(position, rotation ?? Quaternion.Identity);
        item.Add(new BoxCollider { Size = new Vector3(1.8f, 0.8f, 4.2f), Center = new Vector3(0, 0.75f, 0) });
        Body = item.Add(
            new RigidBody
            {
                Mass = Mass,
                CenterOfMass = new Vector3(0, 0.45f, 0),
                AngularDamping = 0.5f,
            }
        );
        // The order matters: Steer uses the first two, at the front, and Drive the last two, at
        // the rear.
        Wheels =
        [
            .. new[] { (-0.8f, 1.3f), (0.8f, 1.3f), (-0.8f, -1.3f), (0.8f, -1.3f) }.Select(place =>
            {
                var wheel = new SceneObject("wheel", item) { Transform = { LocalPosition = new Vector3(place.Item1, 0.48f, place.Item2) } };
                return wheel.Add(new WheelCollider { Mass = Mass / 15, Spring = 47000 });
            }),
        ];
        // The cart enters the scene only when its body and wheels are complete.
        ground.Host.Scenes.Active.Add(item);
    }

    public RigidBody Body { get; }
    public WheelCollider[] Wheels { get; }
    /// <summary>
    /// Negative when rolling backwards. Sideways sliding does not count.
    /// </summary>
    public float ForwardSpeed => Vector3.Dot(Body.Velocity, Body.Transform.Forward);

    public void Brake(float torque)
    {
        foreach (var wheel in Wheels)
            wheel.BrakeTorque = torque;
    }

    public void Steer(float degrees) => Wheels[0].SteerAngle = Wheels[1].SteerAngle = degrees;

    public void Drive(float torque) => Wheels[2].MotorTorque = Wheels[3].MotorTorque = torque;
}
