using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Content.Cars;

/// <summary>Swaps a wheel's mesh for a blurred one above the speed at which the spokes seem to stand or run backwards.</summary>
internal sealed class WheelBlur(MeshRenderer renderer, Mesh sharp, Mesh blurred) : Component, ILateUpdate
{
    /// <summary>m/s. The gap between the two keeps the wheel from flickering.</summary>
    private const float BlursAbove = 13,
        SharpBelow = 11;

    private RigidBody? _car;

    public void LateUpdate()
    {
        var speed = (_car?.Velocity.Length() ?? 0) * Host.Clock.TimeScale;
        if (speed > BlursAbove)
            renderer.Mesh = blurred;
        else if (speed < SharpBelow)
            renderer.Mesh = sharp;
    }

    protected override void OnStart() => _car = SceneObject.GetInParents<RigidBody>();
}
