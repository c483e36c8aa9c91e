namespace Slipline.Game.Foundation;

/// <summary>General helpers. A range is a vector from X to Y, in either order.</summary>
public static partial class Extensions
{
    /// <summary>
    /// Maps a value from one range to another, and extrapolates beyond the ends. An empty range gives <paramref name="to2"/>.
    /// </summary>
    public static float Remap(this float value, float from1, float to1, float from2, float to2) =>
        IsAbout(from1, to1) || IsAbout(from2, to2) ? to2 : (value - from1) / (to1 - from1) * (to2 - from2) + from2;

    public static float Remap(this float value, Vector2 from, Vector2 to) => value.Remap(from.X, from.Y, to.X, to.Y);

    public static float Remap(this float value, float from1, float to1, Vector2 to) => value.Remap(from1, to1, to.X, to.Y);

    public static float Remap(this int value, float from1, float to1, float from2, float to2) =>
        ((float)value).Remap(from1, to1, from2, to2);

    public static float RemapFrom01(this float value, float from, float to) => value.Remap(0, 1, from, to);

    public static float RemapFrom01(this float value, Vector2 to) => value.Remap(0, 1, to.X, to.Y);

    public static float RemapTo01(this float value, float from, float to) => value.Remap(from, to, 0, 1);

    public static float RemapTo01(this float value, Vector2 from) => value.Remap(from.X, from.Y, 0, 1);

    /// <summary>Like Remap, but the result stays within the output range.</summary>
    public static float RemapClamped(this float value, float from1, float to1, float from2, float to2) =>
        value.Clamp(MathF.Min(from1, to1), MathF.Max(from1, to1)).Remap(from1, to1, from2, to2);

    public static float RemapClamped(this float value, Vector2 from, Vector2 to) => value.RemapClamped(from.X, from.Y, to.X, to.Y);

    public static float RemapClamped(this float value, Vector2 from, float from2, float to2) =>
        value.RemapClamped(from.X, from.Y, from2, to2);

    public static float RemapClamped(this float value, RemapValue map) => value.RemapClamped(map.InputRange, map.OutputRange);

    public static float RemapClamped(this int value, float from1, float to1, float from2, float to2) =>
        ((float)value).RemapClamped(from1, to1, from2, to2);

    public static float RemapClampedFrom01(this float value, Vector2 to) => value.Clamp(0, 1).RemapFrom01(to);

    public static float RemapClampedTo01(this float value, float from, float to) => value.RemapClamped(from, to, 0, 1);

    public static float RemapClampedTo01(this float value, Vector2 from) => value.RemapClamped(from.X, from.Y, 0, 1);

    /// <summary>Compares with a tolerance for rounding errors.</summary>
    internal static bool IsAbout(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(0.000001f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
