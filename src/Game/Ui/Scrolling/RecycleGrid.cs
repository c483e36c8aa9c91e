namespace Slipline.Game.Ui;

/// <summary>Calculates the positions of list entries: lines along the scroll axis, with one or more cells each.</summary>
internal readonly record struct RecycleGrid(Orientation Orientation, int PerLine, Vector2 Cell, Vector2 Spacing, Vector2 Padding, int Count)
{
    private bool IsHorizontal => Orientation == Orientation.Horizontal;
    private float LineLength => IsHorizontal ? Cell.X : Cell.Y;
    private float Step => LineLength + (IsHorizontal ? Spacing.X : Spacing.Y);
    private int Lines => (Count + PerLine - 1) / PerLine;

    public float Length => Padding.X + Padding.Y + (Lines > 0 ? Step * Lines - (Step - LineLength) : 0);

    /// <summary>From the middle of the contents to the middle of the cell.</summary>
    public Vector2 PositionOf(int index, Vector2 contentSize)
    {
        var (line, slot) = Math.DivRem(index, PerLine);
        var along = Padding.X + line * Step + LineLength / 2;
        var step = Cell + Spacing;
        var across = (PerLine - 1) / 2f - slot;
        return IsHorizontal
            ? new Vector2(along - contentSize.X / 2, across * step.Y)
            : new Vector2(-across * step.X, contentSize.Y / 2 - along);
    }

    /// <summary>The first and last entry in a window, or none.</summary>
    public (int First, int Last)? VisibleIn(float offset, float window)
    {
        if (Count <= 0)
            return null;
        var first = Math.Clamp((int)MathF.Floor((offset - Padding.X - LineLength) / Step) + 1, 0, Lines - 1);
        var last = Math.Clamp((int)MathF.Floor((offset + window - Padding.X) / Step), 0, Lines - 1);
        if (offset > Padding.X + last * Step + LineLength || offset + window < Padding.X + first * Step)
            return null;
        return (first * PerLine, Math.Min(Count - 1, (last + 1) * PerLine - 1));
    }
}
