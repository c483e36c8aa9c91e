namespace Slipline.Game.Foundation;

public static class Mathf2
{
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);

    public static float Clamp01(float value) =>
        value < 0 ? 0
        : value > 1 ? 1
        : value;

    public static float Max(float a, float b) => a > b ? a : b;

    public static int SignInt(float value) => value >= 0 ? 1 : -1;
}

/// <summary>Ignores NaN as long as one of the values is a number.</summary>
public static class JobMath
{
    public static int SignInt(float value) => value < 0 ? -1 : 1;

    public static float Min(float value0, float value1, float value2, float value3) =>
        Smaller(Smaller(value0, value1), Smaller(value2, value3));

    public static float Max(float value0, float value1, float value2, float value3) =>
        Larger(Larger(value0, value1), Larger(value2, value3));

    public static float AngleDegrees(Vector3 a, Vector3 b) => Angles.Between(a, b);

    private static float Smaller(float x, float y) => float.IsNaN(y) || x < y ? x : y;

    private static float Larger(float x, float y) => float.IsNaN(y) || x > y ? x : y;
}
