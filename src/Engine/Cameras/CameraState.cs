namespace Slipline.Engine.Cameras;

/// <summary>What a camera sees: the vertical field of view in degrees, and the nearest and farthest distance.</summary>
public readonly record struct Lens(float FieldOfView = 60, float Near = 0.1f, float Far = 5000)
{
    public Lens()
        : this(60) { }
}

/// <summary>
/// The pose and lens of a virtual camera in this frame. The body and the aim set the raw pose, effects add their
/// corrections.
/// </summary>
public struct CameraState
{
    public Vector3 RawPosition;
    public Quaternion RawOrientation;
    public Vector3 PositionCorrection;
    public Quaternion OrientationCorrection;
    public Lens Lens;

    public readonly Vector3 Position => RawPosition + PositionCorrection;
    public readonly Quaternion Orientation => Quaternion.Normalize(RawOrientation * OrientationCorrection);
}
