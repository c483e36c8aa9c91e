using System.Text.Json.Serialization;

namespace Slipline.Engine.Maths;

/// <summary>
/// Maps one number to another by keys and tangents, such as tuning values over speed or easing over time. Evaluating it
/// allocates nothing. In JSON a curve is a list of points, <c>[[0, 0.5], [100, 1]]</c>, see <see cref="CurveJson"/>.
/// </summary>
[JsonConverter(typeof(CurveJson))]
public sealed class Curve
{
    private CurveKey[] _keys;

    /// <summary>Copies the keys, which must be in the order of their times.</summary>
    public Curve(params ReadOnlySpan<CurveKey> keys) => _keys = keys.ToArray();

    public ReadOnlySpan<CurveKey> Keys => _keys;
    public int Length => _keys.Length;
    public CurveWrap Before { get; set; }
    public CurveWrap After { get; set; }

    /// <summary>Time of the last key; 0 without keys.</summary>
    public float Duration => _keys.Length == 0 ? 0 : _keys[^1].Time;

    /// <summary>The same value everywhere.</summary>
    public static Curve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>Straight lines from point to point (time, value).</summary>
    public static Curve Lines(params ReadOnlySpan<Vector2> points) => Through(points, smooth: false);

    /// <summary>A smooth curve through all points (time, value) that never overshoots them.</summary>
    public static Curve Smooth(params ReadOnlySpan<Vector2> points) => Through(points, smooth: true);

    /// <summary>From the first point to the second, with zero slope at both.</summary>
    public static Curve EaseInOut(float fromTime, float fromValue, float toTime, float toValue) =>
        new(new CurveKey(fromTime, fromValue), new CurveKey(toTime, toValue));

    public Curve Copy() => new(_keys) { Before = Before, After = After };

    public void SetKey(int index, CurveKey key) => _keys[index] = key;

    /// <summary>Inserts a key by its time.</summary>
    public void AddKey(CurveKey key)
    {
        var index = Array.FindIndex(_keys, other => other.Time > key.Time);
        if (index < 0)
            index = _keys.Length;
        _keys = [.. _keys[..index], key, .. _keys[index..]];
    }

    public float Evaluate(float time)
    {
        var keys = _keys;
        if (keys.Length == 0)
            return 0;
        ref readonly var first = ref keys[0];
        ref readonly var last = ref keys[^1];
        if (keys.Length == 1 || time == first.Time)
            return first.Value;
        if (time == last.Time)
            return After == CurveWrap.Loop ? first.Value : last.Value;
        if (time < first.Time)
        {
            if (!Repeats(Before))
                return first.Value;
            time = Wrap(time, first.Time, last.Time, Before);
        }
        else if (time > last.Time)
        {
            if (!Repeats(After))
                return last.Value;
            time = Wrap(time, first.Time, last.Time, After);
        }

        int low = 0,
            high = keys.Length - 1;
        while (high - low >= 2)
        {
            var middle = (low + high) / 2;
            if (time >= keys[middle].Time)
                low = middle;
            else
                high = middle;
        }
        return Between(time, keys[low], keys[low + 1]);
    }

    private static bool Repeats(CurveWrap wrap) => wrap is CurveWrap.Loop or CurveWrap.PingPong;

    private static float Wrap(float time, float start, float end, CurveWrap wrap)
    {
        var length = end - start;
        if (length <= 0)
            return start;
        var since = time - start;
        if (wrap != CurveWrap.PingPong)
            return start + since - length * MathF.Floor(since / length);
        since -= 2 * length * MathF.Floor(since / (2 * length));
        return start + (since > length ? 2 * length - since : since);
    }

    private static float Between(float time, in CurveKey left, in CurveKey right)
    {
        var length = right.Time - left.Time;
        if (length <= 0)
            return right.Value;
        if (float.IsInfinity(left.OutTangent) || float.IsInfinity(right.InTangent))
            return left.Value;
        if ((left.Weighted & WeightedSides.Out) != 0 || (right.Weighted & WeightedSides.In) != 0)
            return Weighted(time, left, right, length);
        var s = (time - left.Time) / length;
        var s2 = s * s;
        var s3 = s2 * s;
        return (2 * s3 - 3 * s2 + 1) * left.Value
            + (s3 - 2 * s2 + s) * length * left.OutTangent
            + (3 * s2 - 2 * s3) * right.Value
            + (s3 - s2) * length * right.InTangent;
    }

    /// <summary>
    /// With weights, the segment is a Bézier curve in time too: find its parameter at this time, then evaluate the value.
    /// </summary>
    private static float Weighted(float time, in CurveKey left, in CurveKey right, float length)
    {
        var outWeight = (left.Weighted & WeightedSides.Out) != 0 ? Math.Clamp(left.OutWeight, 0, 1) : 1f / 3;
        var inWeight = (right.Weighted & WeightedSides.In) != 0 ? Math.Clamp(right.InWeight, 0, 1) : 1f / 3;
        float x0 = left.Time,
            x1 = x0 + outWeight * length,
            x3 = right.Time,
            x2 = x3 - inWeight * length;
        var s = Math.Clamp((time - x0) / length, 0, 1);
        for (var step = 0; step < 4; step++)
        {
            var slope = BezierSlope(x0, x1, x2, x3, s);
            if (MathF.Abs(slope) < 0.000001f)
                break;
            s = Math.Clamp(s - (Bezier(x0, x1, x2, x3, s) - time) / slope, 0, 1);
        }
        return Bezier(
            left.Value,
            left.Value + outWeight * left.OutTangent * length,
            right.Value - inWeight * right.InTangent * length,
            right.Value,
            s
        );
    }

    private static float Bezier(float p0, float p1, float p2, float p3, float t)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    private static float BezierSlope(float p0, float p1, float p2, float p3, float t)
    {
        var u = 1 - t;
        return 3 * u * u * (p1 - p0) + 6 * u * t * (p2 - p1) + 3 * t * t * (p3 - p2);
    }

    private static Curve Through(ReadOnlySpan<Vector2> points, bool smooth)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var before = i > 0 ? Slope(points[i - 1], points[i]) : 0;
            var after = i < points.Length - 1 ? Slope(points[i], points[i + 1]) : 0;
            if (smooth && i > 0 && i < points.Length - 1)
            {
                // The harmonic mean of both slopes, and zero at peaks and dips, prevents overshoot.
                before = after = before * after <= 0 ? 0 : 2 * before * after / (before + after);
            }
            keys[i] = new CurveKey(points[i].X, points[i].Y, before, after);
        }
        return new Curve(keys);

        static float Slope(Vector2 a, Vector2 b) => (b.Y - a.Y) / (b.X - a.X);
    }
}
