namespace Slipline.Content.TestStrip;

/// <summary>The line that the strip's road follows: gentle bends along z, and a little up and down.</summary>
internal static class StripCourse
{
    public const float Length = 1600;

    public static Vector3 PointAt(float z) =>
        new(22 * MathF.Sin(z / 210) * Settled(z), 3.5f * (1 - MathF.Cos(z / 160)) * Settled(z), z);

    public static Vector3 ForwardAt(float z) => Vector3.Normalize(PointAt(z + 0.5f) - PointAt(z - 0.5f));

    public static Vector3 RightAt(float z) => Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ForwardAt(z)));

    /// <summary>The start is straight and flat.</summary>
    private static float Settled(float z)
    {
        var t = Math.Clamp((z - 60) / 240, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
