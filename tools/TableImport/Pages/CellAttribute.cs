namespace Slipline.TableImport;

/// <summary>The cell of a top-level field, with the spreadsheet's row number and column letters.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CellAttribute(int rowNumber, string columnName) : Attribute
{
    private const int Letters = 26;

    public int RowNumber { get; } =
        rowNumber >= 1 ? rowNumber : throw new ArgumentException($"Row number should start from 1, found {rowNumber}.");
    public string ColumnName => columnName;
    public int RowIndex => RowNumber - 1;
    public int ColumnIndex { get; } = FromColumnNameToColumnIndex(columnName);

    /// <summary>0 is "A", 25 is "Z", 26 is "AA".</summary>
    public static string FromColumnIndexToColumnName(int index)
    {
        if (index < 0)
            throw new ArgumentOutOfRangeException(nameof(index), "Index must be non-negative.");

        var name = "";
        for (var rest = index + 1; rest > 0; rest = (rest - 1) / Letters)
            name = (char)('A' + (rest - 1) % Letters) + name;
        return name;
    }

    public static int FromColumnNameToColumnIndex(string name)
    {
        var number = 0;
        foreach (var letter in name.ToUpperInvariant())
        {
            if (!char.IsAsciiLetterUpper(letter))
                throw new ArgumentException($"Invalid character '{letter}' in column name.");
            number = number * Letters + letter - 'A' + 1;
        }
        return number - 1;
    }
}

/// <summary>The offset of the field in rows below the first cell of its record.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RelativeRowAttribute(int rowIndexOffset) : Attribute
{
    public int RowIndexOffset => rowIndexOffset;
}

/// <summary>The offset of the field in columns to the right of the first cell of its record.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RelativeColumnAttribute(int columnIndexOffset) : Attribute
{
    public int ColumnIndexOffset => columnIndexOffset;
}
