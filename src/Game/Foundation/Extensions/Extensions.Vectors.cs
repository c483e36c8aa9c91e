namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    public static Vector2 NewSetX(this Vector2 vector, float value) => vector with { X = value };

    public static Vector2 NewSetY(this Vector2 vector, float value) => vector with { Y = value };

    public static Vector3 NewSetX(this Vector3 vector, float value) => vector with { X = value };

    public static Vector3 NewSetY(this Vector3 vector, float value) => vector with { Y = value };

    public static Vector3 NewSetZ(this Vector3 vector, float value) => vector with { Z = value };

    public static float Min(this Vector2 vector) => MathF.Min(vector.X, vector.Y);

    public static float Max(this Vector2 vector) => MathF.Max(vector.X, vector.Y);

    public static int Max(this Vector2Int vector) => Math.Max(vector.X, vector.Y);

    public static Vector3 Vector3Abs(this Vector3 vector) => Vector3.Abs(vector);

    public static Vector3 ToVector3(this float value) => new(value);

    /// <summary>The length of the polyline through all points.</summary>
    public static float CalculateDistance(this IReadOnlyList<Vector3> points)
    {
        var distance = 0f;
        for (var i = 1; i < points.Count; i++)
            distance += Vector3.Distance(points[i - 1], points[i]);
        return distance;
    }
}

public static class Vector2Extensions
{
    public static Vector2 SetX(this Vector2 vector, float value) => vector with { X = value };

    public static Vector2 SetY(this Vector2 vector, float value) => vector with { Y = value };

    public static Vector2 AddX(this Vector2 vector, float delta) => vector with { X = vector.X + delta };

    public static Vector2 AddY(this Vector2 vector, float delta) => vector with { Y = vector.Y + delta };

    public static float GetRandomFromRange(this Vector2 range) => range.GetRandom();
}

public static class Vector3Extensions
{
    public static Vector3 SetX(this Vector3 vector, float value) => vector with { X = value };

    public static Vector3 SetY(this Vector3 vector, float value) => vector with { Y = value };

    public static Vector3 SetZ(this Vector3 vector, float value) => vector with { Z = value };

    public static Vector3 AddX(this Vector3 vector, float delta) => vector with { X = vector.X + delta };

    public static Vector3 AddY(this Vector3 vector, float delta) => vector with { Y = vector.Y + delta };

    public static Vector3 AddZ(this Vector3 vector, float delta) => vector with { Z = vector.Z + delta };
}

public static class ColorExtensions
{
    public static Color SetFade(this Color color, float fade) => color.WithAlpha(fade);

    public static Color MakeZeroFade(this Color color) => color.WithAlpha(0);
}
