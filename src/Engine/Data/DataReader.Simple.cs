/*
 * Converts a single JSON token to a number, text, enum value or colour. ReadValue tries ReadSimple
 * first; null means that the token does not fit the type, and if IsSimple holds, the text from
 * Expected becomes the complaint. ReadSimple does not move the reader, so the token can still be
 * read in another way or quoted. A further simple type has to be handled in all three methods.
 */
using System.Globalization;
using System.Text.Json;

namespace Slipline.Engine.Data;

// Reads numbers, texts and other single values.
internal sealed partial class DataReader
{
    private static bool IsSimple(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Color);

    private static string Expected(Type type) =>
        type == typeof(string) ? "a text was expected"
        : type == typeof(Color) ? "a colour such as \"#D9FF00\" was expected"
        : type == typeof(bool) ? "true or false was expected"
        : type.IsEnum ? $"one of {string.Join(", ", Enum.GetNames(type))} was expected"
        : type == typeof(float) || type == typeof(double) ? "a number was expected"
        : "a whole number was expected";

    private static object? ReadSimple(ref Utf8JsonReader json, Type type)
    {
        switch (json.TokenType)
        {
            case JsonTokenType.True or JsonTokenType.False:
                return type == typeof(bool) ? json.GetBoolean() : null;
            case JsonTokenType.String:
                if (type == typeof(string))
                    return json.GetString();
                if (type == typeof(Color))
                    return ReadColor(json.GetString()!);
                // TryParse also accepts digits, so "7" would give a value without a name;
                // IsDefined refuses it.
                return type.IsEnum && Enum.TryParse(type, json.GetString(), ignoreCase: true, out var named) && Enum.IsDefined(type, named)
                    ? named
                    : null;
            case JsonTokenType.Number:
                if (type == typeof(float))
                    return json.GetSingle();
                // A fraction such as 1.5, or a number beyond the range of int, gives null and so a
                // complaint in place of an exception.
                if (type == typeof(int))
                    return json.TryGetInt32(out var whole) ? whole : null;
                if (type == typeof(double))
                    return json.GetDouble();
                if (type == typeof(long))
                    return json.TryGetInt64(out var large) ? large : null;
                return type == typeof(byte) && json.TryGetByte(out var small) ? small : null;
            default:
                return null;
        }
    }

    /// <summary>"#D9FF00", or with alpha "#D9FF0080".</summary>
    private static object? ReadColor(string text)
    {
        // After the '#' come 6 or 8 digits, and 8 hex digits just fill a uint. Short forms such as
        // "#FFF" are refused.
        if (
            text.Length is not (7 or 9)
            || text[0] != '#'
            || !uint.TryParse(text.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var digits)
        )
            return null;
        // "#D9FF0080" gives the digits 0xD9FF0080: shifted by 8 bits they are the colour 0xD9FF00,
        // and the low byte 0x80 is the alpha, 128 / 255 or about 0.5.
        return text.Length == 7 ? Color.Hex(digits) : Color.Hex(digits >> 8, (digits & 255) / 255f);
    }
}
