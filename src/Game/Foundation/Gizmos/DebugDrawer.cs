using Slipline.Engine;

namespace Slipline.Game.Foundation;

/// <summary>Draws debug lines into the running game. By default they last one frame and are depth-tested.</summary>
public static class DebugDrawer
{
    private static readonly Color Red = new(1, 0, 0);

    public static void DrawArrow(Vector3 pos, Vector3 direction, Color color, float arrowHeadLength = 0.25f, float arrowHeadAngle = 20) =>
        Pen(color).Arrow(pos, direction, arrowHeadLength, arrowHeadAngle);

    public static void DrawArrowHeadUtil(
        Vector3 position,
        Vector3 direction,
        Color color,
        float arrowHeadLength = 0.25f,
        float arrowHeadAngle = 20
    ) => Pen(color).ArrowHead(position, direction, arrowHeadLength, arrowHeadAngle);

    /// <summary>Draws a red great-circle arc around the world's origin. The colour applies to the arrow heads.</summary>
    public static void DrawSphericalDoubleSideArrow(
        Vector3 point1,
        Vector3 point2,
        Color color,
        float time = 1,
        float resolution = 0.5f,
        float arrowHeadLength = 0.25f,
        float arrowHeadAngle = 20
    )
    {
        var path = SphericalHelper.CalculatePath(point1, point2, resolution);
        DrawCurvedLine(path, time);
        Pen(color).ArrowHeads(path, arrowHeadLength, arrowHeadAngle);
    }

    public static void DrawSphericalDoubleSideArrow(
        Transform point1,
        Transform point2,
        Color color,
        float resolution = 0.5f,
        float arrowHeadLength = 0.25f,
        float arrowHeadAngle = 20
    ) => DrawSphericalDoubleSideArrow(point1.Position, point2.Position, color, time: 1, resolution, arrowHeadLength, arrowHeadAngle);

    /// <summary>Draws a red line without depth test, for a time in seconds.</summary>
    public static void DrawCurvedLine(IReadOnlyList<Vector3> points, float time) =>
        (Pen(Red) with { IsDepthTested = false, Seconds = time }).Polyline(points);

    public static void DrawBox(Vector3 origin, Vector3 halfExtents, Quaternion orientation, Color color) =>
        DrawBox(new DebugBox(origin, halfExtents, orientation), color);

    public static void DrawBox(DebugBox box, Color color) => Pen(color).Box(box);

    /// <summary>Draws the box at the place where a box cast stopped.</summary>
    public static void DrawBoxCastOnHit(
        Vector3 origin,
        Vector3 halfExtents,
        Quaternion orientation,
        Vector3 direction,
        float hitInfoDistance,
        Color color
    ) => DrawBox(CastCenterOnCollision(origin, direction, hitInfoDistance), halfExtents, orientation, color);

    /// <summary>
    /// Draws the volume swept by a box cast. Here the direction comes before the orientation, unlike in the other methods.
    /// </summary>
    public static void DrawBoxCastBox(
        Vector3 origin,
        Vector3 halfExtents,
        Vector3 direction,
        Quaternion orientation,
        float distance,
        Color color
    ) => Pen(color).Sweep(new DebugBox(origin, halfExtents, orientation), CastCenterOnCollision(origin, direction, distance));

    public static Vector3 CastCenterOnCollision(Vector3 origin, Vector3 direction, float hitInfoDistance) =>
        direction.Length() > 1e-5f ? origin + Vector3.Normalize(direction) * hitInfoDistance : origin;

    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Quaternion rotation) =>
        pivot + Vector3.Transform(point - pivot, rotation);

    private static DebugPen Pen(Color color) => new(GameHost.Current?.Drawing.Debug, color, IsDepthTested: true);
}
