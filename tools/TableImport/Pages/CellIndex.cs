namespace Slipline.TableImport;

/// <summary>The zero-based index of a cell, or the last row and the last column that a field has used.</summary>
public readonly record struct CellIndex(int RowIndex, int ColumnIndex)
{
    public CellIndex Expand(CellIndex other) => new(Math.Max(RowIndex, other.RowIndex), Math.Max(ColumnIndex, other.ColumnIndex));

    public CellIndex Offset(int rows, int columns) => new(RowIndex + rows, ColumnIndex + columns);

    public override string ToString() =>
        $"Cell [{RowIndex + 1}, {(ColumnIndex < 0 ? "?" : CellAttribute.FromColumnIndexToColumnName(ColumnIndex))}]";
}
