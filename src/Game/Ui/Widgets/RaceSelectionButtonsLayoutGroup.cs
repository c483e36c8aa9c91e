/*
 * Places the active children of a container on a grid, column by column, and remembers how wide
 * the result is. GetWidth only returns that stored value, so UpdateLayout has to run first.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

public abstract class CustomLayoutGroup : UiComponent
{
    /// <summary>Width after the last layout.</summary>
    public abstract float GetWidth();
    public abstract void UpdateLayout();
}

/// <summary>A grid that fills downwards first, then to the right, and may leave cells empty.</summary>
public sealed class RaceSelectionButtonsLayoutGroup : CustomLayoutGroup
{
    private float _width;

    public int RowsCount { get; init; } = 1;
    public required Vector2 CellSize { get; init; }
    public Vector2 Spacing { get; init; }
    public IReadOnlyList<int> SkipIndexes { get; init; } = [];

    public override float GetWidth() => _width;

    public override void UpdateLayout()
    {
        var cell = 0;
        foreach (var child in RectTransform.Children)
        {
            if (child is not RectTransform rect || !child.SceneObject.ActiveInHierarchy)
                continue;
            // A skipped cell uses up a place but no child. The loop also passes several skipped
            // cells in a row.
            while (SkipIndexes.Contains(cell))
                cell++;
            // With 2 rows, cell 5 is in column 2, row 1. Max keeps a row count of 0 from dividing
            // by zero.
            var (column, row) = Math.DivRem(cell++, Math.Max(1, RowsCount));
            rect.AnchoredPosition = new Vector2(column, -row) * (CellSize + Spacing);
            // Cells only rise, so the last child placed is in the rightmost column and its right
            // edge is the width.
            _width = rect.AnchoredPosition.X + CellSize.X;
        }
    }
}
