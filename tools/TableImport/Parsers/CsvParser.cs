using System.Text.RegularExpressions;

namespace Slipline.TableImport;

public static partial class CsvParser
{
    /// <summary>Splits a line at the commas outside double quotes. The quotes stay in the pieces.</summary>
    public static string[] Parse(string line) => CommaOutsideQuotes().Split(line);

    [GeneratedRegex(""",(?=(?:[^"]*"[^"]*")*[^"]*$)""")]
    private static partial Regex CommaOutsideQuotes();
}
