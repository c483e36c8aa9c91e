/*
 * Keeps a fixed pool of text labels in step with the friction graphs. OnWake creates the labels as
 * child objects, UpdateLabels places them on every Update, and OnDisabled hides them. Positions
 * come from the same CellOf, PlotOf and PointOf that the drawing uses, so the numbers stay beside
 * their lines. Labels are found by index, so the counts per graph must match the indices used in
 * UpdateLabels.
 */
using System.Text;
using Slipline.Engine.Ui;

namespace Slipline.Game.Developer;

// The numbers at the ends of the axes and at the projection lines.
public sealed partial class WheelColliderSlipVisualizer
{
    private const int AxisLabelsPerGraph = 2;
    /// <summary>
    /// A slip and a value label for the forward curve, followed by the same pair for the sideways
    /// curve.
    /// </summary>
    private const int CurrentLabelsPerGraph = 4;

    private readonly StringBuilder _text = new();
    private Label[] _axisLabels = [];
    private Label[] _currentLabels = [];

    public required Font AxisLabelFont { get; init; }
    public float AxisLabelFontSize { get; init; } = 12;
    public bool ShowAxisMaxLabels { get; init; } = true;

    /// <summary>Its alpha is used for all labels.</summary>
    public Color AxisLabelColor { get; init; } = new(1, 1, 1, 0.8f);
    public Vector2 XAxisLabelOffset { get; init; } = new(4, 4);
    public Vector2 YAxisLabelOffset { get; init; } = new(4, 4);
    public Vector2 CurrentSlipLabelOffset { get; init; } = new(4, 2);
    public Vector2 CurrentValueLabelOffset { get; init; } = new(4, 2);

    protected override void OnWake()
    {
        _axisLabels = CreateLabels("Axis", GraphsCount * AxisLabelsPerGraph);
        _currentLabels = CreateLabels("Current", GraphsCount * CurrentLabelsPerGraph);
    }

    /// <summary>
    /// The labels are components of their own, so they are switched off explicitly. The next
    /// UpdateLabels switches on those that are needed.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var label in _axisLabels.Concat(_currentLabels))
            label.Enabled = false;
    }

    private Label[] CreateLabels(string kind, int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(index =>
                    new SceneObject($"{nameof(WheelColliderSlipVisualizer)} {kind} Label {index}", SceneObject, new RectTransform()).Add(
                        new Label { Font = AxisLabelFont, Size = AxisLabelFontSize }
                    )
                ),
        ];

    private void UpdateLabels()
    {
        for (var graph = 0; graph < GraphsCount; graph++)
        {
            var cell = CellOf(graph);
            // Graph 2 starts at axis label 4 and, below, at current label 8.
            var axes = _axisLabels.AsSpan(graph * AxisLabelsPerGraph);
            axes[0].Enabled = axes[1].Enabled = ShowAxisMaxLabels && !cell.IsEmpty;
            // The slip limit is centred on the right end of the horizontal axis, while the value
            // limit starts at the top of the vertical one.
            Write(axes[0], MaxSlip, cell.Min with { X = cell.Max.X } + XAxisLabelOffset, AxisLabelColor, pivotX: 0.5f);
            Write(axes[1], MaxValue, cell.Min with { Y = cell.Max.Y } + YAxisLabelOffset, AxisLabelColor);
            var current = _currentLabels.AsSpan(graph * CurrentLabelsPerGraph);
            WriteCurrent(current[0], current[1], cell, PlotOf(graph, isForward: true));
            WriteCurrent(current[2], current[3], cell, PlotOf(graph, isForward: false));
        }
    }

    private void WriteCurrent(Label slipLabel, Label valueLabel, Rect cell, Plot? shown)
    {
        // Set before the early return, so that labels disappear when the curve is hidden, the
        // wheel leaves the ground or the slip falls below the threshold.
        slipLabel.Enabled = valueLabel.Enabled = shown is { IsProjected: true } && !cell.IsEmpty;
        if (shown is not { IsProjected: true, Slip: { } slip } plot)
            return;
        var mark = PointOf(cell, plot.Curve, slip);
        var color = plot.Color.WithAlpha(AxisLabelColor.A);
        // Each label sits where a projection line meets an axis: the slip below the mark, the
        // friction value to its left.
        Write(slipLabel, slip, mark with { Y = cell.Min.Y } + CurrentSlipLabelOffset, color);
        Write(valueLabel, plot.Curve.Evaluate(slip), mark with { X = cell.Min.X } + CurrentValueLabelOffset, color);
    }

    private void Write(Label label, float value, Vector2 position, Color color, float pivotX = 0)
    {
        label.SetText(_text.Clear().AppendFloat(value, "0.##"));
        label.Color = color;
        // Measured after the text is set, because the size depends on it; the height is asked for
        // at the width just found.
        var size = new Vector2(label.PreferredWidth, label.PreferredHeight(label.PreferredWidth));
        label.RectTransform.Set(RectTransform.Pivot, RectTransform.Pivot, new Vector2(pivotX, 0), position, size);
    }
}
