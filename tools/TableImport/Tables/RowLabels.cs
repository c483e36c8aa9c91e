namespace Slipline.TableImport;

/// <summary>For tables whose rows say in column A what they hold.</summary>
internal static class RowLabels
{
    /// <summary>Only an empty cell ends such a table, or a mistyped label would drop every row under it unnoticed.</summary>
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
