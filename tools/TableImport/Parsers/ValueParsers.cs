using System.Globalization;
using System.Text.RegularExpressions;
using Slipline.Engine.Ui;

namespace Slipline.TableImport;

public sealed class StringTypeParser : TypeParser<string>
{
    public override string Parse(string text) => text;
}

/// <summary>Parses numbers in the same way in every locale: a point for decimals, commas between thousands. An empty cell is 0.</summary>
public abstract partial class NumberTypeParser<T>(NumberStyles styles) : TypeParser<T>
    where T : struct, INumber<T>
{
    public override T Parse(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return T.Zero;

        // Only a comma before exactly three digits separates thousands, so that "1,5" is an error and not 15.
        var digits = ThousandsSeparator().Replace(text, "");
        return T.TryParse(digits, styles, CultureInfo.InvariantCulture, out var number) && T.IsFinite(number)
            ? number
            : throw new FormatException($"'{text}' is no {(styles == NumberStyles.Integer ? "whole number" : "number")}.");
    }

    [GeneratedRegex(@"(?<=^[^.]*\d),(?=\d{3}(?!\d))")]
    private static partial Regex ThousandsSeparator();
}

public sealed class IntTypeParser() : NumberTypeParser<int>(NumberStyles.Integer);

public sealed class FloatTypeParser() : NumberTypeParser<float>(NumberStyles.Float);

public sealed class DoubleTypeParser() : NumberTypeParser<double>(NumberStyles.Float);

/// <summary>Reads "(1.5, 2)". Numbers after the second are ignored.</summary>
public sealed class Vector2TypeParser : TypeParser<Vector2>
{
    public override Vector2 Parse(string text) =>
        text.Replace(" ", "").Replace("(", "").Replace(")", "").Split(',') is [var first, var second, ..]
        && IsNumber(first, out var x)
        && IsNumber(second, out var y)
            ? new Vector2(x, y)
            : throw new FormatException($"'{text}' is no pair of numbers.");

    private static bool IsNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);
}

/// <summary>Always fails: a table names a sprite by its asset key, in a text field.</summary>
public sealed class SpriteTypeParser : TypeParser<Sprite>
{
    public override Sprite Parse(string text) => throw new FormatException($"Can not find sprite with name {text}.");
}
