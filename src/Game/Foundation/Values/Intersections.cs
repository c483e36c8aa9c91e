namespace Slipline.Game.Foundation;

public static class Math2D
{
    /// <summary>Whether two stretches cross or touch, and where.</summary>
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
    /// <summary>Where a line without ends goes through a plane. A line along the plane has no such point: the result is not finite.</summary>
    public static Vector3 CalculateIntersectionPointBetweenPlaneAndLine(
        Vector3 planeNormal,
        Vector3 planePoint,
        Vector3 linePoint,
        Vector3 lineDirection
    ) => linePoint + lineDirection * (Vector3.Dot(planeNormal, planePoint - linePoint) / Vector3.Dot(planeNormal, lineDirection));
}
