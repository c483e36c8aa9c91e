using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Content.Cars;

/// <summary>
/// Swaps a wheel's look for a blurred one above the speed at which the spokes seem to stand or run backwards. The blurred wheel
/// does not turn, so that its highlights stay in place.
/// </summary>
internal sealed class WheelBlur(MeshRenderer renderer, WheelLook sharp, WheelLook blurred) : Component, IPostLateUpdate
{
    /// <summary>m/s above which a wheel blurs.</summary>
    private const float BlursAbove = 13;

    /// <summary>m/s below which it is sharp again. The gap between the two keeps the wheel from flickering.</summary>
    private const float SharpBelow = 11;

    private RigidBody? _car;
    private bool _isBlurred;

    public void PostLateUpdate()
    {
        var speed = (_car?.Velocity.Length() ?? 0) * Host.Clock.TimeScale;
        if (_isBlurred ? speed < SharpBelow : speed > BlursAbove)
        {
            _isBlurred = !_isBlurred;
            var look = _isBlurred ? blurred : sharp;
            renderer.Mesh = look.Mesh;
            renderer.Materials = look.Materials ?? renderer.Materials;
            Transform.LocalRotation = Quaternion.Identity;
        }
        if (_isBlurred)
            HoldStill();
    }

    protected override void OnStart() => _car = SceneObject.GetInParents<RigidBody>();

    private void HoldStill()
    {
        var ahead = Transform.Parent!.InverseTransformDirection(_car!.Transform.Forward);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.Atan2(-ahead.Y, ahead.Z));
    }
}

/// <summary>What a wheel's renderer shows.</summary>
/// <param name="Materials">Null keeps those of the renderer, which may have been replaced to paint or fade the car.</param>
internal sealed record WheelLook(Mesh Mesh, Material[]? Materials = null);
