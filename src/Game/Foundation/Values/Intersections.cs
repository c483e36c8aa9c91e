namespace Slipline.Game.Foundation;

public static class Math2D
{
    /// <summary>Returns true and the point if two line segments cross or touch.</summary>
    public static bool LineSegmentsIntersection(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4, out Vector2 intersection)
    {
        intersection = Vector2.Zero;
        var (first, second, between) = (p2 - p1, p4 - p3, p3 - p1);
        var cross = first.X * second.Y - first.Y * second.X;
        if (cross == 0)
            return false;
        var alongSecond = (first.Y * between.X - first.X * between.Y) / cross;
        var alongFirst = (between.X * second.Y - between.Y * second.X) / cross;
        if (!alongSecond.IsInRange(0, 1) || !alongFirst.IsInRange(0, 1))
            return false;
        intersection = p1 + first * alongFirst;
        return true;
    }
}

public static class Math3D
{
    /// <summary>The point where an infinite line crosses a plane. For a parallel line the result is not finite.</summary>
    public static Vector3 CalculateIntersectionPointBetweenPlaneAndLine(
        Vector3 planeNormal,
        Vector3 planePoint,
        Vector3 linePoint,
        Vector3 lineDirection
    ) => linePoint + lineDirection * (Vector3.Dot(planeNormal, planePoint - linePoint) / Vector3.Dot(planeNormal, lineDirection));
}
