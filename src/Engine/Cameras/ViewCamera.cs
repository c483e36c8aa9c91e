namespace Slipline.Engine.Cameras;

/// <summary>
/// The camera that the picture is taken with. While any virtual camera is live it is moved there; else it shows what lies
/// before its own object.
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
    /// Where a place in the world appears: x from 0 at the left edge to 1 at the right, y from 0 at the bottom to 1 at the top,
    /// z the metres before the camera, negative behind it. The aspect is the picture's width by its height.
    /// </summary>
    public Vector3 ToViewport(Vector3 world, float aspect)
    {
        var local = Vector3.Transform(world - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var half = MathF.Tan(FieldOfView * Angles.ToRadians / 2);
        // Behind the camera the sides would change places: keep them.
        var depth = MathF.Max(0.001f, MathF.Abs(local.Z));
        return new Vector3(0.5f + local.X / (depth * half * aspect) / 2, 0.5f + local.Y / (depth * half) / 2, local.Z);
    }

    protected override void OnEnabled() => Host.Cameras.Add(this);

    protected override void OnDisabled() => Host.Cameras.Remove(this);
}
