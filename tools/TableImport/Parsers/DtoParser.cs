namespace Slipline.TableImport;

/// <summary>Fills the public fields of a record from one row, in the order of their declaration.</summary>
public interface IDtoParser
{
    /// <summary>Surplus cells are ignored, and fields without a cell keep their values.</summary>
    /// <exception cref="CellFormatException">A cell cannot be parsed.</exception>
    T ParseFromList<T>(IReadOnlyList<string> row, int startIndex = 0)
        where T : new();
}

public sealed class CellFormatException(int columnIndex, FormatException cause) : FormatException(cause.Message, cause)
{
    public int ColumnIndex => columnIndex;
}

public sealed class DtoParser(IReadOnlyList<ITypeParser> parsers) : IDtoParser
{
    public object? ConvertValue(string text, Type type) =>
        (parsers.FindParser(type) ?? throw new InvalidOperationException($"Unsupported property type: {type.Name}")).Parse(text);

    public T ParseFromList<T>(IReadOnlyList<string> row, int startIndex = 0)
        where T : new()
    {
        // Boxed, so that the fields of a struct are set in place.
        object record = new T();
        var fields = RecordFieldHelpers.FieldsOf(typeof(T)).Where(static field => field.IsPublic);
        foreach (var (field, column) in fields.Zip(Enumerable.Range(0, row.Count).Skip(startIndex)))
        {
            try
            {
                field.SetValue(record, ConvertValue(row[column], field.FieldType));
            }
            catch (FormatException e)
            {
                throw new CellFormatException(column, e);
            }
        }
        return (T)record;
    }
}
