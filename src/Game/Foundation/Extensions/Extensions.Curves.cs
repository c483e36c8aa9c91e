namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>The straight line between two points (time, value).</summary>
    public static Curve CreateLinearCurve(Vector2 point1, Vector2 point2) => Curve.Lines(point1, point2);

    public static float Duration(this Curve? curve) => curve?.Duration ?? 0;
}

public static class AnimationCurveExtensions
{
    public static Curve MakeCopy(this Curve? curve) => curve?.Copy() ?? new Curve();
}

/// <summary>A curve's keys as they were when it was made: safe to read from other threads while the curve itself is changed.</summary>
public readonly struct NativeAnimationCurve(Curve? curve)
{
    private readonly Curve? _keys = curve is { Length: > 0 } ? curve.Copy() : null;

    public int Length => _keys?.Length ?? 0;
    public bool IsCreated => _keys != null;

    public float Evaluate(float time) => _keys?.Evaluate(time) ?? 0;
}
