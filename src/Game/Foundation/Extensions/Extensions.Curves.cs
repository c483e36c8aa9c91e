namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>A straight line between two (time, value) points.</summary>
    public static Curve CreateLinearCurve(Vector2 point1, Vector2 point2) => Curve.Lines(point1, point2);

    public static float Duration(this Curve? curve) => curve?.Duration ?? 0;
}

public static class AnimationCurveExtensions
{
    public static Curve MakeCopy(this Curve? curve) => curve?.Copy() ?? new Curve();
}

/// <summary>A copy of a curve's keys. Other threads can read it while the curve changes.</summary>
public readonly struct NativeAnimationCurve(Curve? curve)
{
    private readonly Curve? _keys = curve is { Length: > 0 } ? curve.Copy() : null;

    public int Length => _keys?.Length ?? 0;
    public bool IsCreated => _keys != null;

    public float Evaluate(float time) => _keys?.Evaluate(time) ?? 0;
}
