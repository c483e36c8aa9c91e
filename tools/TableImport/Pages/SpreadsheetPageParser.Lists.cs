/*
 * Reads list fields, going down or across from a start cell until a reason to stop appears.
 * FillList hands each element to ReadValue, which may fill a nested record and so come back here
 * for a list inside it. The extent returned by each element decides where the next one starts, and
 * the final extent tells the caller how far the list reached.
 */
using System.Reflection;

namespace Slipline.TableImport;

public sealed partial class SpreadsheetPageParser
{
    private enum ListExpansion
    {
        Horizontal = 0,
        Vertical = 1,
    }

    /// <summary>
    /// Every value but None ends the list; which one it is only changes the debug line.
    /// </summary>
    private enum EndOfListReason
    {
        None = 0,
        OutOfBounds = 1,
        EndOfList = 2,
        SizeLimitReached = 3,
    }

    /// <summary>
    /// Without a method name nothing counts as an end marker, so only the table's edge or the size
    /// limit stops the list. A missing method is a mistake in the record type and not in the sheet,
    /// so it throws at once and is not collected with the cell errors.
    /// </summary>
    private static Func<string, bool> FindEndOfListPredicate(Type holder, IListAttribute list)
    {
        if (!list.HasEndOfListMethodName)
            return static _ => false;

        const BindingFlags anyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        var method = holder.GetMethod(list.IsEndOfListMethodName, anyStatic, [typeof(string)]);
        return method?.ReturnType == typeof(bool)
            ? method.CreateDelegate<Func<string, bool>>()
            : throw new InvalidOperationException($"Method bool {holder.FullName}.{list.IsEndOfListMethodName}(string) not found.");
    }

    /// <summary>Each element starts after the last row or column used by the previous one.</summary>
    private CellIndex FillList(Page page, object record, FieldInfo field, CellIndex start, IListAttribute list, ListExpansion expansion)
    {
        if (!RecordFieldHelpers.IsListField(field, out var elementType))
        {
            page.Errors.Add($"Field {Describe(field)} should be List<T> or T[] in order to be parsed as list.");
            return start;
        }

        var isEndOfList = FindEndOfListPredicate(record.GetType(), list);
        var isVertical = expansion == ListExpansion.Vertical;
        WriteDebug(
            $"{start} <color={DebugColor}>{(isVertical ? "vertical" : "horizontal")} List<{elementType.Name}></color>. Field {Describe(field)}."
        );

        // Starts one step before the list, so that the first pass computes the start cell itself:
        // for a vertical list at row index 4 the extent begins at 3. An empty list returns this
        // value.
        var extent = isVertical ? start.Offset(-1, 0) : start.Offset(0, -1);
        for (var count = 0; ; count++)
        {
            // Only the running direction follows the extent; the other coordinate stays at the
            // start. If an element covers row indexes 4 to 6, the next begins at 7 in the same
            // column.
            var cell = isVertical ? start with { RowIndex = extent.RowIndex + 1 } : start with { ColumnIndex = extent.ColumnIndex + 1 };
            var text = page.TextAt(cell);
            // The edge is tested first because the predicate needs a text. A limit of -1 never
            // equals the count, which starts at 0.
            var reason =
                text == null ? EndOfListReason.OutOfBounds
                : IsEndOfList(cell, text) ? EndOfListReason.EndOfList
                : count == list.MaxListSize ? EndOfListReason.SizeLimitReached
                : EndOfListReason.None;
            if (reason != EndOfListReason.None)
            {
                var content = reason == EndOfListReason.EndOfList ? $" [{text}]" : "";
                WriteDebug($"{cell} <color={ListEndDebugColor}>end of list field</color> {Describe(field)}. Reason {reason}{content}");
                return extent;
            }
            // ReadValue returns at least the cell it was given, even after an error, so each pass
            // advances and the loop ends at the table's edge at the latest.
            extent = extent.Expand(
                ReadValue(page, field, elementType, cell, item => RecordFieldHelpers.TryAddItemToListField(field, record, item))
            );
        }

        bool IsEndOfList(CellIndex cell, string text)
        {
            try
            {
                return isEndOfList(text);
            }
            catch (FormatException e)
            {
                // The delegate throws the predicate's own exception, without a reflection wrapper.
                // Ending the list here is enough, since the recorded error makes Parse fail
                // anyway.
                page.AddError(cell, e);
                return true;
            }
        }
    }
}
