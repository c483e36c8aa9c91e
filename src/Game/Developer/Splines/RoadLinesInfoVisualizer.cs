/*
 * Shows a lane configuration on its spline, so that widths and directions can be checked by eye.
 * DrawGizmos wraps the container as a road, refreshes the lane table and walks the segments from
 * the start of the spline. DrawSegment cuts a segment into straight steps, and asks the table for
 * the edges and lane offsets at both ends of a step. The table must be refreshed before these
 * lookups, which is why it happens first in every draw.
 */
using Slipline.Engine.Drawing;
using Slipline.Game.World;

namespace Slipline.Game.Developer;

/// <summary>Draws a lane table along a spline: the road's edges as boxes, and each lane as arrows in its direction of travel.</summary>
public sealed class RoadLinesInfoVisualizer : Component, IDrawGizmos
{
    private const float BorderHeight = 2;
    private const float HeadLength = 0.8f;
    private const float HeadHalfWidth = 0.6f;

    /// <summary>Metres by which the last sample stays inside its segment.</summary>
    private const float EndEpsilon = 0.001f;

    private readonly RoadLinesInfoProvider _lanes = new();

    public required SplineContainer Spline { get; init; }
    public required RoadLinesInfoConfig Config { get; init; }
    public float MetersResolution { get; init; } = 20;
    public float BorderDebugWidth { get; init; } = 1;
    public Color RoadBoundaryColor { get; init; } = new(0, 1, 0, 0.5f);

    public void DrawGizmos()
    {
        // A new wrapper for each draw picks up a spline that was replaced in the container.
        var road = new RaceMapSplineContainerWrapper(Spline);
        _lanes.ActualizeData(Config, road);
        var start = 0f;
        foreach (var segment in Config.RoadSegments)
        {
            // Segments lie end to end and are cut at the spline's end. On a spline of 250 m,
            // lengths of 100 and 200 give 0..100 and 100..250; a third segment would start and end
            // at 250 and is skipped.
            var end = segment.TillSplineEnd ? road.SplineLength : MathF.Min(start + segment.Length, road.SplineLength);
            if (end > start)
                DrawSegment(road, segment, start, end);
            start = end;
        }
    }

    private void DrawSegment(IRaceMapSpline road, RoadSegmentData segment, float start, float end)
    {
        // A segment of 65 m at a resolution of 20 gives 3 steps of about 21.7 m. The inner maximum
        // keeps a resolution of zero from dividing, and the outer one gives a short segment one
        // step.
        var steps = Math.Max(1, (int)MathF.Round((end - start) / MathF.Max(1, MetersResolution)));
        for (var i = 0; i < steps; i++)
        {
            var from = float.Lerp(start, end, (float)i / steps);
            // At exactly the segment's end the table could answer for the next segment, and the
            // spline's full length would wrap to 0. The outer maximum keeps the step from running
            // backwards in a segment shorter than the epsilon.
            var to = MathF.Max(from, MathF.Min(float.Lerp(start, end, (i + 1f) / steps), end - EndEpsilon));
            var fromWidth = _lanes.GetMainRoadWidthAtDistance(from);
            var toWidth = _lanes.GetMainRoadWidthAtDistance(to);
            DrawBorder(Point(road, from, fromWidth.FromX), Point(road, to, toWidth.FromX), side: -1);
            DrawBorder(Point(road, from, fromWidth.ToX), Point(road, to, toWidth.ToX), side: 1);
            foreach (var lane in segment.Lines ?? [])
                DrawLane(road, lane, from, to);
        }
    }

    private void DrawBorder(Vector3 from, Vector3 to, int side)
    {
        var halfSize = new Vector3(MathF.Max(0.05f, BorderDebugWidth), BorderHeight, Vector3.Distance(from, to)) / 2;
        var rotation = Angles.LookRotation(to - from);
        GizmosDrawer.Color = RoadBoundaryColor;
        // The centre is shifted by half the width to the given side and by half the height
        // upwards, so the box stands beside the edge line and not across it.
        GizmosDrawer.DrawBox(
            (from + to) / 2 + Vector3.Transform(new Vector3(side * halfSize.X, halfSize.Y, 0), rotation),
            halfSize,
            rotation
        );
    }

    private void DrawLane(IRaceMapSpline road, RoadLineData lane, float from, float to)
    {
        var direction = lane.IsForwardAlongSpline ? DirectionAlongSpline.ForwardAlongSpline : DirectionAlongSpline.BackwardAlongSpline;
        // A backward lane swaps the ends of the step, so the arrow points towards the start of the
        // spline.
        var tail = LanePoint(lane.IsForwardAlongSpline ? from : to);
        var tip = LanePoint(lane.IsForwardAlongSpline ? to : from);
        var rotation = Angles.LookRotation(tip - tail);
        // The lane's number moves the hue by 0.2 and a backward direction by 0.1: number 2 gives
        // 0.4 forward and 0.5 backward. Hues repeat after five numbers.
        GizmosDrawer.Color = new Hsv(((lane.IsForwardAlongSpline ? 0 : 0.1f) + (int)lane.RoadLine * 0.2f) % 1, 0.85f, 1).ToColor();
        GizmosDrawer.DrawLine(tail, tip);
        GizmosDrawer.DrawLine(tip, tip + Vector3.Transform(new Vector3(HeadHalfWidth, 0, -HeadLength), rotation));
        GizmosDrawer.DrawLine(tip, tip + Vector3.Transform(new Vector3(-HeadHalfWidth, 0, -HeadLength), rotation));

        Vector3 LanePoint(float distance) => Point(road, distance, _lanes.GetRoadLineOffsetXAtDistance(distance, direction, lane.RoadLine));
    }

    private static Vector3 Point(IRaceMapSpline road, float distance, float offsetX) =>
        road.CalculatePointAtDistance(distance, new Vector3(offsetX, 0, 0)).Position;
}
