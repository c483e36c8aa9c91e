namespace Slipline.TableImport;

/// <summary>Checks the labels in column A of tables with several kinds of rows.</summary>
internal static class RowLabels
{
    /// <summary>Only an empty cell ends the table. Otherwise a mistyped label would drop all rows below it unnoticed.</summary>
    /// <exception cref="FormatException">The cell holds another text than the label.</exception>
    public static bool IsEndOfTable(string cell, string label)
    {
        if (string.IsNullOrWhiteSpace(cell))
            return true;
        if (cell.Contains(label, StringComparison.OrdinalIgnoreCase))
            return false;
        throw new FormatException($"'{cell}' is no label of this table. Leave an empty row above any notes.");
    }
}
