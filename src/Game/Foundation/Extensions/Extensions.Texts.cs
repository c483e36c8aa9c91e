using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Slipline.Game.Foundation;

// Numbers have the same format in every language and on every machine. Appending allocates nothing, for labels that change every frame.
public static partial class Extensions
{
    private const int MaxNumberLength = 32;

    public static StringBuilder AppendInt(this StringBuilder text, int number) => text.AppendNumber(number, default);

    public static StringBuilder AppendD2(this StringBuilder text, int number) => text.AppendNumber(number, "D2");

    public static StringBuilder AppendD3(this StringBuilder text, int number) => text.AppendNumber(number, "D3");

    public static StringBuilder AppendF1(this StringBuilder text, float number) => text.AppendNumber(number, "F1");

    public static StringBuilder AppendF2(this StringBuilder text, float number) => text.AppendNumber(number, "F2");

    public static StringBuilder AppendFloat(this StringBuilder text, float number, ReadOnlySpan<char> format) =>
        text.AppendNumber(number, format);

    public static StringBuilder AppendInt_CommasBetweenThousands(this StringBuilder text, int number) => text.AppendNumber(number, "n0");

    public static StringBuilder Prepend(this StringBuilder text, string before) => text.Insert(0, before);

    public static string ToAnalyticsString(this bool value) => value ? "True" : "False";

    /// <summary>Shortens a long text to the given length, including the dots at its end.</summary>
    public static string GetAbbreviation(this string text, int length)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(length, 3);
        return text.Length > length - 3 ? string.Concat(text.AsSpan(0, length - 3), "...") : text;
    }

    public static string ReplaceLastOccurrence(this string input, string oldValue, string newValue)
    {
        var at = input.LastIndexOf(oldValue, StringComparison.Ordinal);
        return at < 0 ? input : input.Remove(at, oldValue.Length).Insert(at, newValue);
    }

    /// <summary>Turns a name from the code into a title: "RPMGauge_label" becomes "RPM Gauge Label".</summary>
    public static string ToEditorLabel(this string name)
    {
        if (string.IsNullOrWhiteSpace(name))
            return "";
        var words = WordStart().Replace(name.Replace('_', ' '), " $0").Trim().Split(' ');
        for (var i = 0; i < words.Length; i++)
        {
            if (words[i].Length < 2 || !words[i].All(char.IsAsciiLetterUpper))
                words[i] = CultureInfo.InvariantCulture.TextInfo.ToTitleCase(words[i].ToLowerInvariant());
        }
        return string.Join(' ', words);
    }

    public static string ToVantorString(this Vector2 vector) => $"({Text(vector.X)}; {Text(vector.Y)})";

    public static string ToVantorString(this Vector3 vector) => $"({Text(vector.X)}; {Text(vector.Y)}; {Text(vector.Z)})";

    public static string ToVantorString(this Vector4 vector) => $"({Text(vector.X)}; {Text(vector.Y)}; {Text(vector.Z)}; {Text(vector.W)})";

    public static string ToVantorString(this Vector2Int vector) => $"({vector.X}, {vector.Y})";

    public static string ToVantorString(this List<Vector2Int> vectors) => string.Join(", ", vectors.Select(ToVantorString));

    public static string ToVantorString<T>(this T[] elements) => string.Join(", ", elements.Select(Text));

    public static string ToVantorString<T>(this List<T> elements) => $"[{string.Join(", ", elements.Select(Text))}]";

    private static string Text<T>(T element) =>
        element switch
        {
            float number => number.ToString("G7", CultureInfo.InvariantCulture),
            IFormattable formattable => formattable.ToString(null, CultureInfo.InvariantCulture),
            _ => element?.ToString() ?? "",
        };

    private static StringBuilder AppendNumber<T>(this StringBuilder text, T number, ReadOnlySpan<char> format)
        where T : ISpanFormattable
    {
        Span<char> digits = stackalloc char[MaxNumberLength];
        return number.TryFormat(digits, out var length, format, CultureInfo.InvariantCulture) ? text.Append(digits[..length]) : text;
    }

    [GeneratedRegex("(?<=[a-z])([A-Z])|(?<=[A-Z])([A-Z][a-z])")]
    private static partial Regex WordStart();
}
