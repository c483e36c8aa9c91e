/*
 * Replaces NaN values with a fallback, testing vectors and quaternions through their squared
 * length, which is NaN as soon as one component is.
 */
namespace Slipline.Game.Presentation;

/// <summary>Gives a value back unless one of its components is NaN.</summary>
internal static class NanRepair
{
    public static float OrIfNan(this float value, float fallback = 0) => float.IsNaN(value) ? fallback : value;

    public static Vector2 OrIfNan(this Vector2 value, Vector2 fallback = default) => float.IsNaN(value.LengthSquared()) ? fallback : value;

    public static Vector3 OrIfNan(this Vector3 value, Vector3 fallback = default) => float.IsNaN(value.LengthSquared()) ? fallback : value;

    /// <summary>
    /// The caller must name a fallback here, because a default quaternion is all zeros, which is no
    /// rotation.
    /// </summary>
    public static Quaternion OrIfNan(this Quaternion value, Quaternion fallback) => float.IsNaN(value.LengthSquared()) ? fallback : value;
}
