using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>
/// The matrices of cameras and of the sun. The game's space is left-handed, and so are these: x to the right, y up, z
/// into the picture. Nothing is mirrored, only the front faces of triangles turn clockwise.
/// </summary>
internal static class Projections
{
    public static Matrix4x4 View(Vector3 position, Quaternion rotation)
    {
        var turn = Matrix4x4.Transpose(Matrix4x4.CreateFromQuaternion(rotation));
        turn.Translation = Vector3.Transform(-position, turn);
        return turn;
    }

    public static Matrix4x4 Perspective(Viewpoint from, float aspect)
    {
        var height = 1 / HalfHeight(from);
        var depth = from.Far - from.Near;
        return new Matrix4x4(
            height / aspect,
            0,
            0,
            0,
            0,
            height,
            0,
            0,
            0,
            0,
            (from.Far + from.Near) / depth,
            1,
            0,
            0,
            -2 * from.Far * from.Near / depth,
            0
        );
    }

    /// <summary>A box of the given half size, seen from its middle; depth reaches from -half to half.</summary>
    public static Matrix4x4 Box(float halfSize, float halfDepth) => Matrix4x4.CreateScale(1 / halfSize, 1 / halfSize, 1 / halfDepth);

    /// <summary>Half the height of the picture at a distance of 1.</summary>
    public static float HalfHeight(Viewpoint from) => MathF.Tan(from.FieldOfView * Angles.ToRadians / 2);
}
