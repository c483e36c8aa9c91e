namespace Slipline.Game.World;

/// <summary>Defines left and right of the road for all kinds of splines.</summary>
internal static class SplineMaths
{
    public static Vector3 RightOf(Vector3 forward) => new(forward.Z, 0, -forward.X);

    /// <summary>
    /// Horizontal distance in metres from a road point to a place beside it, positive to the right and for a place on the
    /// line.
    /// </summary>
    public static float OffsetX(Vector3 position, Vector3 closest, Vector3 forward)
    {
        var (x, z) = (position.X - closest.X, position.Z - closest.Z);
        var distance = MathF.Sqrt(x * x + z * z);
        return IsLeftOf(forward, x, z) ? -distance : distance;
    }

    /// <summary>Whether a horizontal direction points to the left of another.</summary>
    public static bool IsLeftOf(Vector3 forward, float x, float z) => forward.Z * x - forward.X * z < 0;
}
