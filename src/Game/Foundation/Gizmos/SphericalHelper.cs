namespace Slipline.Game.Foundation;

/// <summary>
/// Paths and distances on a sphere around the world's origin. Without a radius, the sphere goes through the farther point.
/// </summary>
public static class SphericalHelper
{
    /// <summary>Limits the number of points: a very fine resolution gives longer steps than requested.</summary>
    public const int MaxSteps = 4096;

    public static List<Vector3> CalculatePath(Vector3 point1, Vector3 point2, float resolution) =>
        CalculatePath(point1, point2, RadiusOf(point1, point2), resolution);

    /// <param name="resolution">The longest step along the arc.</param>
    /// <returns>Both points and the steps between them; one point where they are equal, none for a negative resolution.</returns>
    public static List<Vector3> CalculatePath(Vector3 point1, Vector3 point2, float radius, float resolution)
    {
        var arc = CalculateDistanceBetweenPointsOnSphere(point1, point2, radius);
        if (!(resolution >= 0) || !float.IsFinite(arc))
            return [];
        if (point1 == point2)
            return [point1];
        var steps = arc > 0 ? (int)Math.Clamp(MathF.Ceiling(arc / resolution), 1, MaxSteps) : 1;
        return [.. Enumerable.Range(0, steps).Select(i => Slerp(point1, point2, (float)i / steps)), point2];
    }

    public static float CalculateDistanceBetweenPointsOnSphere(Vector3 point1, Vector3 point2, float radius) =>
        radius == 0 ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(point1, point2) / (radius * radius), -1, 1)) * radius;

    public static float CalculateDistanceBetweenPointsOnSphere(Vector3 point1, Vector3 point2) =>
        CalculateDistanceBetweenPointsOnSphere(point1, point2, RadiusOf(point1, point2));

    public static float CalculateDistanceBetweenPointsOnSphere(Transform point1, Transform point2, float radius) =>
        CalculateDistanceBetweenPointsOnSphere(point1.Position, point2.Position, radius);

    public static float CalculateDistanceBetweenPointsOnSphere(Transform point1, Transform point2) =>
        CalculateDistanceBetweenPointsOnSphere(point1.Position, point2.Position);

    private static float RadiusOf(Vector3 point1, Vector3 point2) => MathF.Max(point1.Length(), point2.Length());

    private static Vector3 Slerp(Vector3 from, Vector3 to, float share)
    {
        if (from == Vector3.Zero || to == Vector3.Zero)
            return Vector3.Lerp(from, to, share);
        var direction = Vector3.Normalize(from);
        var turn = Quaternion.Slerp(Quaternion.Identity, Angles.FromTo(direction, Vector3.Normalize(to)), share);
        return Vector3.Transform(direction, turn) * float.Lerp(from.Length(), to.Length(), share);
    }
}
