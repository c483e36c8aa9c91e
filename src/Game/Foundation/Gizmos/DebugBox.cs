namespace Slipline.Game.Foundation;

/// <summary>
/// An oriented box for the debug drawers. Its front faces -z; each back corner mirrors a front corner through the centre.
/// </summary>
public struct DebugBox(Vector3 origin, Vector3 halfExtents)
{
    public DebugBox(Vector3 origin, Vector3 halfExtents, Quaternion orientation)
        : this(origin, halfExtents) => Rotate(orientation);

    public Vector3 Origin { get; set; } = origin;
    public Vector3 LocalFrontTopLeft { get; set; } = halfExtents * new Vector3(-1, 1, -1);
    public Vector3 LocalFrontTopRight { get; set; } = halfExtents * new Vector3(1, 1, -1);
    public Vector3 LocalFrontBottomLeft { get; set; } = halfExtents * new Vector3(-1, -1, -1);
    public Vector3 LocalFrontBottomRight { get; set; } = halfExtents * new Vector3(1, -1, -1);

    public readonly Vector3 LocalBackTopLeft => -LocalFrontBottomRight;
    public readonly Vector3 LocalBackTopRight => -LocalFrontBottomLeft;
    public readonly Vector3 LocalBackBottomLeft => -LocalFrontTopRight;
    public readonly Vector3 LocalBackBottomRight => -LocalFrontTopLeft;

    public readonly Vector3 FrontTopLeft => Origin + LocalFrontTopLeft;
    public readonly Vector3 FrontTopRight => Origin + LocalFrontTopRight;
    public readonly Vector3 FrontBottomLeft => Origin + LocalFrontBottomLeft;
    public readonly Vector3 FrontBottomRight => Origin + LocalFrontBottomRight;
    public readonly Vector3 BackTopLeft => Origin + LocalBackTopLeft;
    public readonly Vector3 BackTopRight => Origin + LocalBackTopRight;
    public readonly Vector3 BackBottomLeft => Origin + LocalBackBottomLeft;
    public readonly Vector3 BackBottomRight => Origin + LocalBackBottomRight;

    public void Rotate(Quaternion orientation)
    {
        LocalFrontTopLeft = Vector3.Transform(LocalFrontTopLeft, orientation);
        LocalFrontTopRight = Vector3.Transform(LocalFrontTopRight, orientation);
        LocalFrontBottomLeft = Vector3.Transform(LocalFrontBottomLeft, orientation);
        LocalFrontBottomRight = Vector3.Transform(LocalFrontBottomRight, orientation);
    }
}
