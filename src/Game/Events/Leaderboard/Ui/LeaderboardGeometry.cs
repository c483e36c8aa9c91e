namespace Slipline.Game.Events;

/// <summary>Where the rows of a leaderboard lie. Offsets are measured down from the top of the list; row 0 is place 1.</summary>
public sealed record LeaderboardGeometry(float CellSize = 80, float Spacing = 10, float TopPadding = 10, float BottomPadding = 0)
{
    public float GetCellHeight() => MathF.Max(CellSize, 1);

    /// <summary>From one row to the next.</summary>
    public float GetElementStep() => GetCellHeight() + Spacing;

    /// <summary>The height of a list of so many rows.</summary>
    public float CalculateScrollAxisSize(int rows) => TopPadding + BottomPadding + (rows < 1 ? 0 : rows * GetElementStep() - Spacing);

    public float GetElementCenterOffset(int row) => TopPadding + GetElementStep() * Math.Max(row, 0) + GetCellHeight() / 2;

    /// <summary>The rows that reach into the viewport. Where there are none, the last lies before the first.</summary>
    public (int First, int Last) VisibleRows(float scrollPosition, float viewportHeight, int rows)
    {
        var first = (int)MathF.Floor((scrollPosition - TopPadding - GetCellHeight()) / GetElementStep()) + 1;
        var last = (int)MathF.Ceiling((scrollPosition + viewportHeight - TopPadding) / GetElementStep()) - 1;
        return (Math.Max(first, 0), Math.Min(last, rows - 1));
    }
}
