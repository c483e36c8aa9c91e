namespace Slipline.Engine.Cameras;

/// <summary>
/// The camera that the frame is drawn from. It moves to the live virtual camera; without one it looks forward from its own
/// object.
/// </summary>
public sealed class ViewCamera : Component
{
    public Lens Lens { get; set; } = new();

    public float FieldOfView
    {
        get => Lens.FieldOfView;
        set => Lens = Lens with { FieldOfView = value };
    }

    /// <summary>
    /// The viewport position of a world position: x from 0 at the left edge to 1 at the right, y from 0 at the bottom to 1 at the top,
    /// z the distance in front of the camera in metres, negative behind it. The aspect is the view's width divided by its height.
    /// </summary>
    public Vector3 ToViewport(Vector3 world, float aspect)
    {
        var local = Vector3.Transform(world - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var half = MathF.Tan(FieldOfView * Angles.ToRadians / 2);
        // Behind the camera the projection would swap left and right.
        var depth = MathF.Max(0.001f, MathF.Abs(local.Z));
        return new Vector3(0.5f + local.X / (depth * half * aspect) / 2, 0.5f + local.Y / (depth * half) / 2, local.Z);
    }

    protected override void OnEnabled() => Host.Cameras.Add(this);

    protected override void OnDisabled() => Host.Cameras.Remove(this);
}
