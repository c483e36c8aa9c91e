/*
 * Draws lines, arrows, boxes, spheres and text into the debug drawing of the current game host.
 * Line shapes go through a DebugPen that is built anew for each call, while spheres and texts are
 * added straight to the drawing's lists. The colour is state on that drawing: set Color first,
 * then draw, and later calls that name no colour use it too. Drawing is looked up on each access,
 * so calls are harmless without a host or outside the gizmo pass.
 */
using Slipline.Engine;
using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

/// <summary>Draws gizmos in <see cref="Color"/>, without depth test. Outside the gizmo pass it draws nothing.</summary>
public static class GizmosDrawer
{
    /// <summary>
    /// Makes an arrow head's two strokes pitch 50 degrees up and down, besides the sideways angle
    /// the caller passes.
    /// </summary>
    private const float HeadTilt = 50;

    /// <summary>
    /// Outside the gizmo pass an assigned colour is dropped and reading gives white, so set it
    /// within the pass that draws.
    /// </summary>
    public static Color Color
    {
        get => Drawing?.GizmoColor ?? Color.White;
        set => Drawing?.GizmoColor = value;
    }

    private static DebugDrawing? Drawing => GameHost.Current?.Drawing.Debug is { IsInGizmoPass: true } drawing ? drawing : null;
    /// <summary>
    /// Seconds keeps its default of 0. The pen copies the colour when it is created, so a later
    /// change of Color affects only later pens.
    /// </summary>
    private static DebugPen Pen => new(Drawing, Color, IsDepthTested: false, HeadTilt: HeadTilt);

    public static void DrawLine(Vector3 from, Vector3 to) => Pen.Line(from, to);

    public static void DrawSphere(Vector3 center, float radius) => Drawing?.Spheres.Add(new(center, radius, Color));

    public static void DrawArrow(Vector3 pos, Vector3 direction, float arrowHeadLength = 0.25f, float arrowHeadAngle = 20) =>
        Pen.Arrow(pos, direction, arrowHeadLength, arrowHeadAngle);

    /// <summary>
    /// The position is the tip; both strokes run backwards from it, against the direction.
    /// </summary>
    public static void DrawArrowHeadUtil(Vector3 position, Vector3 direction, float arrowHeadLength = 0.25f, float arrowHeadAngle = 20) =>
        Pen.ArrowHead(position, direction, arrowHeadLength, arrowHeadAngle);

    /// <summary>Draws a great-circle arc around the world's origin.</summary>
    public static void DrawSphericalDoubleSideArrow(
        Vector3 point1,
        Vector3 point2,
        float resolution = 0.5f,
        float arrowHeadLength = 0.25f,
        float arrowHeadAngle = 20
    )
    {
        // With the default resolution, (2,0,0) and (0,0,2) give radius 2 and an arc of about 3.14,
        // hence 7 steps and 8 points. Equal points give a path of one point, for which neither
        // line nor heads are drawn.
        var path = SphericalHelper.CalculatePath(point1, point2, resolution);
        DrawCurvedLine(path);
        Pen.ArrowHeads(path, arrowHeadLength, arrowHeadAngle);
    }

    public static void DrawSphericalDoubleSideArrow(
        Transform point1,
        Transform point2,
        float resolution = 0.5f,
        float arrowHeadLength = 0.25f,
        float arrowHeadAngle = 20
    ) => DrawSphericalDoubleSideArrow(point1.Position, point2.Position, resolution, arrowHeadLength, arrowHeadAngle);

    public static void DrawCurvedLine(IReadOnlyList<Vector3> points) => Pen.Polyline(points);

    public static void DrawBox(Vector3 origin, Vector3 halfExtents, Quaternion orientation) =>
        DrawBox(new DebugBox(origin, halfExtents, orientation));

    public static void DrawBox(DebugBox box) => Pen.Box(box);

    /// <summary>Draws the box at the place where a box cast stopped.</summary>
    public static void DrawBoxCastOnHit(
        Vector3 origin,
        Vector3 halfExtents,
        Quaternion orientation,
        Vector3 direction,
        float hitInfoDistance
    ) => DrawBox(CastCenterOnCollision(origin, direction, hitInfoDistance), halfExtents, orientation);

    /// <summary>Draws the volume swept by a box cast.</summary>
    public static void DrawBoxCastBox(Vector3 origin, Vector3 halfExtents, Quaternion orientation, Vector3 direction, float distance) =>
        Pen.Sweep(new DebugBox(origin, halfExtents, orientation), CastCenterOnCollision(origin, direction, distance));

    public static Vector3 CastCenterOnCollision(Vector3 origin, Vector3 direction, float hitInfoDistance) =>
        DebugDrawer.CastCenterOnCollision(origin, direction, hitInfoDistance);

    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Quaternion rotation) =>
        DebugDrawer.RotatePointAroundPivot(point, pivot, rotation);

    public static void DrawPoints(IEnumerable<Vector3> points, float radius)
    {
        // The sequence is enumerated even when nothing can be drawn, so a lazy one still does its
        // work.
        foreach (var point in points)
            DrawSphere(point, radius);
    }

    public static void DrawPoints(IEnumerable<Vector2> points, float radius) =>
        DrawPoints(points.Select(static point => new Vector3(point, 0)), radius);

    public static void DrawText(Vector3 position, string text, float size = 24) => DrawText(position, text, size, Color);

    /// <summary>
    /// The colour applies to this text alone and leaves Color unchanged.
    /// </summary>
    public static void DrawText(Vector3 position, string text, float size, Color color) =>
        Drawing?.Texts.Add(new(position, text, size, color));
}
