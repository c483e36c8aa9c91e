using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Content.Cars;

/// <summary>
/// Swaps a wheel's mesh for a blurred one above the speed at which the spokes seem to stand or run backwards. The blurred mesh
/// does not turn with the wheel, so that its highlights stay in place.
/// </summary>
internal sealed class WheelBlur(MeshRenderer renderer, Mesh sharp, Mesh blurred) : Component, IPostLateUpdate
{
    /// <summary>m/s. The gap between the two keeps the wheel from flickering.</summary>
    private const float BlursAbove = 13,
        SharpBelow = 11;

    private RigidBody? _car;

    public void PostLateUpdate()
    {
        var speed = (_car?.Velocity.Length() ?? 0) * Host.Clock.TimeScale;
        if (speed > BlursAbove)
            renderer.Mesh = blurred;
        else if (speed < SharpBelow && renderer.Mesh != sharp)
            (renderer.Mesh, Transform.LocalRotation) = (sharp, Quaternion.Identity);
        if (renderer.Mesh == blurred)
            HoldStill();
    }

    protected override void OnStart() => _car = SceneObject.GetInParents<RigidBody>();

    private void HoldStill()
    {
        var ahead = Transform.Parent!.InverseTransformDirection(_car!.Transform.Forward);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.Atan2(-ahead.Y, ahead.Z));
    }
}
