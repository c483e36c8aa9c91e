namespace Slipline.Game.World;

/// <summary>What right and left of the road mean, the same for every kind of spline.</summary>
internal static class SplineMaths
{
    public static Vector3 RightOf(Vector3 forward) => new(forward.Z, 0, -forward.X);

    /// <summary>Metres on the flat from a road point to a place beside it: positive to the right, and for a place right on the line.</summary>
    public static float OffsetX(Vector3 position, Vector3 closest, Vector3 forward)
    {
        var (x, z) = (position.X - closest.X, position.Z - closest.Z);
        var distance = MathF.Sqrt(x * x + z * z);
        return IsLeftOf(forward, x, z) ? -distance : distance;
    }

    /// <summary>Whether a direction on the flat points to the left of another.</summary>
    public static bool IsLeftOf(Vector3 forward, float x, float z) => forward.Z * x - forward.X * z < 0;
}
