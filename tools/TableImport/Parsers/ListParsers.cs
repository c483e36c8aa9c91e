/*
 * Splits a cell at the separator and passes each trimmed piece to the parser for a single value,
 * which decides what is valid.
 */
using Slipline.Game.Economy;

namespace Slipline.TableImport;

/// <summary>Reads several values from one cell. An empty cell is an empty list.</summary>
public abstract class ListTypeParser<T>(TypeParser<T> element, char separator = ',') : TypeParser<List<T>>
{
    /// <summary>
    /// Empty pieces are kept: "1,,2" gives the integers 1, 0 and 2. The split comes first, so
    /// "1,000" gives 1 and 0.
    /// </summary>
    public override List<T> Parse(string text) =>
        string.IsNullOrWhiteSpace(text) ? [] : [.. text.Split(separator, StringSplitOptions.TrimEntries).Select(element.Parse)];
}

public sealed class ListStringTypeParser() : ListTypeParser<string>(new StringTypeParser());

public sealed class ListIntTypeParser() : ListTypeParser<int>(new IntTypeParser());

public sealed class ListFloatTypeParser() : ListTypeParser<float>(new FloatTypeParser());

/// <summary>
/// Pairs need a semicolon between them, as the comma already splits each pair: "(1, 2); (3, 4)"
/// gives two vectors.
/// </summary>
public sealed class ListVector2TypeParser() : ListTypeParser<Vector2>(new Vector2TypeParser(), ';');

public sealed class ListCurrencyTypeParser() : ListTypeParser<CurrencyType>(new CurrencyTypeParser());
