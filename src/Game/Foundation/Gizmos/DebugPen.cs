using Slipline.Engine.Drawing;

namespace Slipline.Game.Foundation;

/// <summary>The shapes that <see cref="DebugDrawer"/> and <see cref="GizmosDrawer"/> share. Without a drawing it draws nothing.</summary>
/// <param name="HeadTilt">Degrees by which the strokes of an arrow head leave the horizontal plane, one up and one down.</param>
internal readonly record struct DebugPen(DebugDrawing? Drawing, Color Color, bool IsDepthTested, float Seconds = 0, float HeadTilt = 0)
{
    public void Line(Vector3 from, Vector3 to) => Drawing?.AddLine(from, to, Color, Seconds, IsDepthTested);

    public void Polyline(IReadOnlyList<Vector3> points)
    {
        for (var i = 1; i < points.Count; i++)
            Line(points[i - 1], points[i]);
    }

    public void Arrow(Vector3 position, Vector3 direction, float headLength, float headAngle)
    {
        Line(position, position + direction);
        ArrowHead(position + direction, direction, headLength, headAngle);
    }

    public void ArrowHead(Vector3 tip, Vector3 direction, float length, float angle)
    {
        var look = Angles.LookRotation(direction);
        Line(tip, tip + Vector3.Transform(Vector3.UnitZ * length, look * Angles.FromEuler(HeadTilt, 180 + angle, 0)));
        Line(tip, tip + Vector3.Transform(Vector3.UnitZ * length, look * Angles.FromEuler(-HeadTilt, 180 - angle, 0)));
    }

    /// <summary>Draws an arrow head at each end of a path, pointing outward.</summary>
    public void ArrowHeads(List<Vector3> path, float length, float angle)
    {
        if (path.Count < 2)
            return;
        ArrowHead(path[0], path[0] - path[1], length, angle);
        ArrowHead(path[^1], path[^1] - path[^2], length, angle);
    }

    public void Box(DebugBox box)
    {
        ReadOnlySpan<Vector3> front = [box.FrontTopLeft, box.FrontTopRight, box.FrontBottomRight, box.FrontBottomLeft];
        ReadOnlySpan<Vector3> back = [box.BackTopLeft, box.BackTopRight, box.BackBottomRight, box.BackBottomLeft];
        for (var i = 0; i < 4; i++)
            Line(front[i], front[(i + 1) % 4]);
        for (var i = 0; i < 4; i++)
            Line(back[i], back[(i + 1) % 4]);
        for (var i = 0; i < 4; i++)
            Line(front[i], back[i]);
    }

    /// <summary>Draws the box at the start and at the end, and the paths of its corners.</summary>
    public void Sweep(DebugBox start, Vector3 endOrigin)
    {
        ReadOnlySpan<Vector3> corners =
        [
            start.BackBottomLeft,
            start.BackBottomRight,
            start.BackTopLeft,
            start.BackTopRight,
            start.FrontTopLeft,
            start.FrontTopRight,
            start.FrontBottomLeft,
            start.FrontBottomRight,
        ];
        foreach (var corner in corners)
            Line(corner, corner + (endOrigin - start.Origin));
        Box(start);
        Box(start with { Origin = endOrigin });
    }
}
