namespace Slipline.TableImport;

/// <summary>Turns the text of one cell into a value of exactly one type.</summary>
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
    /// <summary>The first one that accepts a type parses it.</summary>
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
