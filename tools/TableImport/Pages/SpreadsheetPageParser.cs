/*
 * Fills a record by walking its fields with reflection. Parse starts at the fields with a fixed
 * cell, and FillField sends each to the list code or to ReadValue, which uses a type parser or
 * builds a nested record. FillNested then calls FillField again for cells relative to the record's
 * first one. Extents travel back up this recursion so that lists know where their next element
 * begins. Mistakes in cells are collected in one Page per run, and Parse throws them together at
 * the end.
 */
using System.Reflection;

namespace Slipline.TableImport;

/// <summary>Fills a record from a freely laid out tab, following the cell and list attributes on its fields.</summary>
public interface ISpreadsheetPageParser
{
    /// <exception cref="UserFacingException">Cells are missing or cannot be parsed. The message names the first ones.</exception>
    T Parse<T>(List<List<string>> table)
        where T : new();
}

public sealed partial class SpreadsheetPageParser(IReadOnlyList<ITypeParser> typeParsers, bool isDebugOutput = false)
    : ISpreadsheetPageParser
{
    private const string DebugColor = "orange";
    private const string ContentParseDebugColor = "green";
    private const string ListEndDebugColor = "yellow";
    private const int MaxReportedErrors = 20;
    private const int MaxErrorLength = 160;

    public T Parse<T>(List<List<string>> table)
        where T : new()
    {
        var page = new Page(table, Errors: []);
        // Boxed, so that the fields of a struct are set in place.
        object record = new T();
        // Fields without a cell attribute keep what the constructor gave them.
        foreach (var field in RecordFieldHelpers.FieldsOf(typeof(T)))
        {
            if (field.GetCustomAttribute<CellAttribute>() is { } cell)
                FillField(page, record, field, new CellIndex(cell.RowIndex, cell.ColumnIndex));
        }
        return page.Errors.Count == 0 ? (T)record : throw new UserFacingException(page.DescribeErrors());
    }

    private static string Describe(FieldInfo field) => $"{field.Name} in {field.DeclaringType!.Name}";

    /// <summary>
    /// One of the two attributes is enough, and the missing offset counts as 0. A type without any
    /// such field is not treated as a nested record.
    /// </summary>
    private static IEnumerable<FieldInfo> RelativeFieldsOf(Type type) =>
        RecordFieldHelpers
            .FieldsOf(type)
            .Where(static field => field.IsDefined(typeof(RelativeRowAttribute)) || field.IsDefined(typeof(RelativeColumnAttribute)));

    /// <returns>The last row and column that were read.</returns>
    private CellIndex FillField(Page page, object record, FieldInfo field, CellIndex cell)
    {
        // List attributes are checked before type parsers. A List<string> with one of them
        // therefore takes one cell per element, while without one the whole list is parsed from a
        // single cell.
        if (field.GetCustomAttribute<VerticalListAttribute>() is { } vertical)
            return FillList(page, record, field, cell, vertical, ListExpansion.Vertical);
        if (field.GetCustomAttribute<HorizontalListAttribute>() is { } horizontal)
            return FillList(page, record, field, cell, horizontal, ListExpansion.Horizontal);
        return ReadValue(page, field, field.FieldType, cell, value => field.SetValue(record, value));
    }

    /// <summary>Reads one cell or one nested record, for a field or for an element of it.</summary>
    private CellIndex ReadValue(Page page, FieldInfo field, Type type, CellIndex cell, Action<object?> store)
    {
        // Null means outside the table only. An empty cell goes on to the parser, which decides
        // whether blank is a value.
        if (page.TextAt(cell) is not { } text)
        {
            page.Errors.Add($"{cell} is out of bounds, while parsing field {Describe(field)}.");
            return cell;
        }
        // A type with a parser is read from one cell, even if it also has relative fields.
        if (typeParsers.FindParser(type) is { } parser)
        {
            try
            {
                store(parser.Parse(text));
                WriteDebug(
                    $"{cell} <color={ContentParseDebugColor}>content</color> [{text}] <color={ContentParseDebugColor}>parsed</color> "
                        + $"by {parser.GetType().Name} for field {Describe(field)}."
                );
            }
            catch (FormatException e)
            {
                // Nothing is stored for a bad cell, and reading goes on so that later mistakes are
                // reported in the same run.
                page.AddError(cell, e);
            }
            return cell;
        }
        if (RelativeFieldsOf(type).Any() && RecordFieldHelpers.TryCreateIfClassOrStruct(type) is { } nested)
        {
            WriteDebug(
                $"{cell} <color={DebugColor}>parsable field</color> {field.Name} (type={type.Name}) in {field.DeclaringType!.Name}."
            );
            // Fill first, store afterwards: a struct is boxed here, and storing it copies its
            // contents into the field or list, so values set later would be lost.
            var extent = FillNested(page, nested, cell);
            store(nested);
            return extent;
        }
        // Reached by a type that has no parser and either has no relative fields or is abstract.
        page.Errors.Add($"{cell} can not find parser for {type.Name}.");
        return cell;
    }

    /// <summary>
    /// Offsets count from the anchor and not from the previous field. With the anchor at row 4,
    /// column 1, offsets of 1 row and 2 columns give the cell at row 5, column 3, and the extent
    /// grows to it.
    /// </summary>
    private CellIndex FillNested(Page page, object record, CellIndex anchor)
    {
        var extent = anchor;
        foreach (var field in RelativeFieldsOf(record.GetType()))
        {
            var cell = anchor.Offset(
                field.GetCustomAttribute<RelativeRowAttribute>()?.RowIndexOffset ?? 0,
                field.GetCustomAttribute<RelativeColumnAttribute>()?.ColumnIndexOffset ?? 0
            );
            // The field's own cell is added separately because an empty list returns an extent
            // that ends one step before it.
            extent = extent.Expand(cell).Expand(FillField(page, record, field, cell));
        }
        return extent;
    }

    private void WriteDebug(string line)
    {
        if (isDebugOutput)
            Log.Info(line);
    }

    /// <summary>
    /// Holds all that changes during a run, so the parser keeps nothing from one table to the next.
    /// </summary>
    private sealed record Page(List<List<string>> Table, List<string> Errors)
    {
        /// <summary>Null outside the table.</summary>
        public string? TextAt(CellIndex cell) => Table.ElementAtOrDefault(cell.RowIndex)?.ElementAtOrDefault(cell.ColumnIndex);

        /// <summary>The message repeats the cell's text, which may be long or hold control characters for the terminal.</summary>
        public void AddError(CellIndex cell, FormatException error)
        {
            // A message of 200 characters is cut to 160 plus the ellipsis. Line breaks are control
            // characters too, so each mistake stays on one line of the report.
            var message = error.Message.Length > MaxErrorLength ? error.Message[..MaxErrorLength] + "…" : error.Message;
            Errors.Add($"{cell} {string.Concat(message.Where(static character => !char.IsControl(character)))}");
        }

        public string DescribeErrors()
        {
            // With 25 mistakes, 20 are listed and the last line reads "and 5 more mistakes."
            var text = string.Join('\n', Errors.Take(MaxReportedErrors));
            return Errors.Count <= MaxReportedErrors ? text : $"{text}\nand {Errors.Count - MaxReportedErrors} more mistakes.";
        }
    }
}
