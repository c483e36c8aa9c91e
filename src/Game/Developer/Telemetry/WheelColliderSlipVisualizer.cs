/*
 * Draws a grid of two by two graphs that shows how close each tyre is to the peak of its friction
 * curves. Update finds the car, refreshes the labels and requests a redraw; Draw then paints the
 * background, axes and curves. Both ways use CellOf for the layout, PlotOf for the wheel's curve
 * and current slip, and PointOf to turn these into a position. Nothing about the wheels is stored
 * between frames, so changes to the friction settings show up at once.
 */
using Slipline.Engine.Physics;
using Slipline.Engine.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Developer;

/// <summary>Plots the forward and sideways friction curves of four wheels, front wheels on top, and marks the current slip on them.</summary>
public sealed partial class WheelColliderSlipVisualizer : Graphic, IUpdate
{
    private const int GraphsCount = 4;
    /// <summary>
    /// Padding takes at most 45% of the size on either side, so at least a tenth is left for the
    /// graphs on a tiny panel.
    /// </summary>
    private const float MaxPaddingShare = 0.45f;
    private const float MaxSpacingShare = 0.25f;

    /// <summary>By default the car among this object's parents, or else the first one in the loaded scenes.</summary>
    public Torvik_CarControllerV3? CarController { get; set; }

    /// <summary>
    /// Right end of the horizontal axis, as MaxValue is the top of the vertical one. If either is
    /// zero or less, no curves are shown.
    /// </summary>
    public float MaxSlip { get; init; } = 1;
    public float MaxValue { get; init; } = 1;
    public int SamplesCount { get; init; } = 64;
    public float LineWidth { get; init; } = 2;
    public float AxisLineWidth { get; init; } = 1;
    public float SlipDotSize { get; init; } = 6;
    public Vector2 Padding { get; init; } = new(12);
    public float CellSpacing { get; init; } = 8;
    public bool ShowSidewaysFriction { get; init; } = true;
    public bool ShowSidewaysCurrentValue { get; init; } = true;
    public bool ShowForwardFriction { get; init; } = true;
    public bool ShowForwardCurrentValue { get; init; } = true;

    /// <summary>The lowest slip and grip for which projection lines and labels are shown.</summary>
    public float CurrentProjectionThreshold { get; init; }
    public float CurrentProjectionAlpha { get; init; } = 0.65f;
    public Color BackgroundColor { get; init; } = new(0, 0, 0, 0.45f);
    public Color AxisColor { get; init; } = new(1, 1, 1, 0.6f);
    public Color ForwardFrictionColor { get; init; } = new(1, 0.25f, 0.15f);
    public Color SidewaysFrictionColor { get; init; } = new(0.2f, 0.65f, 1);

    public void Update()
    {
        if (CarController.IsGone())
            CarController = SceneObject.GetInParents<Torvik_CarControllerV3>() ?? Host.Scenes.FindInScenes<Torvik_CarControllerV3>();
        UpdateLabels();
        Redraw();
    }

    public override void Draw(UiPen pen)
    {
        pen.Box(RectTransform.Rect, BackgroundColor, new BoxStyle());
        for (var graph = 0; graph < GraphsCount; graph++)
        {
            var cell = CellOf(graph);
            // All cells have the same size, so if one is empty, the rest are too.
            if (cell.IsEmpty)
                return;
            pen.Line(cell.Min, cell.Min with { X = cell.Max.X }, AxisLineWidth, AxisColor);
            pen.Line(cell.Min, cell.Min with { Y = cell.Max.Y }, AxisLineWidth, AxisColor);
            DrawPlot(pen, cell, PlotOf(graph, isForward: true));
            DrawPlot(pen, cell, PlotOf(graph, isForward: false));
        }
    }

    private void DrawPlot(UiPen pen, Rect cell, Plot? shown)
    {
        if (shown is not { } plot)
            return;
        // The curve is drawn from the corner of the axes, as if friction were zero at zero slip;
        // the first sample is taken one step further, at 1/64 of MaxSlip by default.
        var last = cell.Min;
        for (var i = 1; i <= SamplesCount; i++)
        {
            var next = PointOf(cell, plot.Curve, MaxSlip * i / SamplesCount);
            pen.Line(last, next, LineWidth, plot.Color);
            last = next;
        }
        // A wheel in the air keeps its curves but has no dot or projection lines.
        if (plot.Slip is not { } slip)
            return;
        var mark = PointOf(cell, plot.Curve, slip);
        if (plot.IsProjected)
        {
            var faint = plot.Color.WithAlpha(plot.Color.A * CurrentProjectionAlpha);
            pen.Line(mark, mark with { Y = cell.Min.Y }, AxisLineWidth, faint);
            pen.Line(mark, mark with { X = cell.Min.X }, AxisLineWidth, faint);
        }
        pen.Box(new Rect(mark - new Vector2(SlipDotSize / 2), new Vector2(SlipDotSize)), plot.Color, new BoxStyle());
    }

    /// <summary>
    /// A panel of 424 by 224 with padding 12 leaves 400 by 200; with spacing 8, a cell is 196 by
    /// 96. Graph 0 is shifted by (0, 104) to the upper left and graph 3 by (204, 0) to the lower
    /// right, since y points up.
    /// </summary>
    private Rect CellOf(int graph)
    {
        var whole = RectTransform.Rect;
        var padding = Vector2.Min(Padding, whole.Size * MaxPaddingShare);
        var area = whole.Inset(new Insets(padding.X, padding.Y));
        var spacing = new Vector2(MathF.Min(CellSpacing, area.Size.Min() * MaxSpacingShare));
        var size = (area.Size - spacing) / 2;
        return new Rect(area.Min + (size + spacing) * new Vector2(graph % 2, 1 - graph / 2), size);
    }

    /// <summary>
    /// Scales slip and friction to shares of the cell. Values beyond the limits stick to its
    /// border: with both limits at 1, slip 0.5 and friction 1.2 give the middle of the top edge.
    /// </summary>
    private Vector2 PointOf(Rect cell, FrictionCurve curve, float slip) =>
        cell.Min + cell.Size * Vector2.Clamp(new Vector2(slip / MaxSlip, curve.Evaluate(slip) / MaxValue), Vector2.Zero, Vector2.One);

    /// <summary>
    /// Returns null if the curve should not be drawn at all. The check of the limits also protects
    /// the divisions in PointOf.
    /// </summary>
    private Plot? PlotOf(int graph, bool isForward)
    {
        if (CarController is not { } car || MaxSlip <= 0 || MaxValue <= 0 || !(isForward ? ShowForwardFriction : ShowSidewaysFriction))
            return null;
        // The order must match CellOf, which puts graphs 0 and 1 in the upper row and even numbers
        // on the left.
        var wheel = graph switch
        {
            0 => car.FrontLeftWheel.WheelCollider,
            1 => car.FrontRightWheel.WheelCollider,
            2 => car.RearLeftWheel.WheelCollider,
            _ => car.RearRightWheel.WheelCollider,
        };
        var plot = isForward
            ? new Plot(wheel.ForwardFriction, ForwardFrictionColor)
            : new Plot(wheel.SidewaysFriction, SidewaysFrictionColor);
        if (!wheel.GetGroundHit(out var hit))
            return plot;
        // The sign is dropped because the axis starts at zero, so slip in either direction is
        // marked on the same curve. Larger slips stay at the right border.
        var slip = MathF.Min(MathF.Abs(isForward ? hit.ForwardSlip : hit.SidewaysSlip), MaxSlip);
        // Both slip and friction must reach the threshold. With 0.1, a slip of 0.05 at friction
        // 0.6 still gets its dot, but no lines or labels.
        var isLargeEnough = MathF.Min(slip, plot.Curve.Evaluate(slip)) >= CurrentProjectionThreshold;
        return plot with { Slip = slip, IsProjected = isLargeEnough && (isForward ? ShowForwardCurrentValue : ShowSidewaysCurrentValue) };
    }

    /// <param name="Slip">None while the wheel is in the air.</param>
    private readonly record struct Plot(FrictionCurve Curve, Color Color, float? Slip = null, bool IsProjected = false);
}
