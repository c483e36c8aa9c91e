/*
 * Chooses the interpolation function for a type once and keeps it in a static delegate, so that
 * KeyTrack and ValueTween blend without checking the type on each frame.
 */
namespace Slipline.Engine.Motion;

/// <summary>Interpolates between two values of one type, for tweens and timeline tracks.</summary>
internal static class Blend<T>
{
    /// <summary>
    /// The cast holds because Find returns a delegate only from the branch whose type equals T.
    /// </summary>
    public static readonly Func<T, T, float, T> Between = (Func<T, T, float, T>)Find();

    private static Delegate Find()
    {
        if (typeof(T) == typeof(float))
            return (Func<float, float, float, float>)float.Lerp;
        if (typeof(T) == typeof(Vector2))
            return (Func<Vector2, Vector2, float, Vector2>)Vector2.Lerp;
        if (typeof(T) == typeof(Vector3))
            return (Func<Vector3, Vector3, float, Vector3>)Vector3.Lerp;
        if (typeof(T) == typeof(Color))
            return (Func<Color, Color, float, Color>)Color.Lerp;
        if (typeof(T) == typeof(Quaternion))
            return (Func<Quaternion, Quaternion, float, Quaternion>)Quaternion.Slerp;
        // Thrown inside a static initialiser, so callers see it wrapped in a
        // TypeInitializationException.
        throw new NotSupportedException($"Nothing lies between two values of {typeof(T).Name}.");
    }
}
