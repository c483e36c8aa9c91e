namespace Slipline.TableImport;

/// <summary>Parses the text of a cell as exactly one type.</summary>
public interface ITypeParser
{
    bool IsTargetType(Type type);

    /// <exception cref="FormatException">The text is no value of that type.</exception>
    object? Parse(string text);
}

public abstract class TypeParser<T> : ITypeParser
{
    public bool IsTargetType(Type type) => type == typeof(T);

    public abstract T Parse(string text);

    object? ITypeParser.Parse(string text) => Parse(text);
}

public static class TypeParsers
{
    /// <summary>In order of precedence: the first parser that accepts a type is used.</summary>
    public static IReadOnlyList<ITypeParser> AllParsers { get; } =
    [
        new StringTypeParser(),
        new IntTypeParser(),
        new FloatTypeParser(),
        new DoubleTypeParser(),
        new Vector2TypeParser(),
        new SpriteTypeParser(),
        new ListStringTypeParser(),
        new ListIntTypeParser(),
        new ListFloatTypeParser(),
        new ListVector2TypeParser(),
        new ListCurrencyTypeParser(),
        new RoadLineParser(),
        new DirectionAlongSplineParser(),
        new CurrencyTypeParser(),
        new GrantRewardConditionParser(),
        new CarTierLevelParser(),
        new DifficultyParser(),
        new VipStatusParser(),
    ];

    public static ITypeParser? FindParser(this IEnumerable<ITypeParser> parsers, Type type) =>
        parsers.FirstOrDefault(parser => parser.IsTargetType(type));
}
