namespace Slipline.Game.Config;

/// <summary>A number of the static data, and what stands in its place for the variants 1, 2 and so on.</summary>
public abstract record SerializedKeyWithAbTest<T>
{
    public required string Key { get; init; }
    public required T Value { get; init; }
    public T[] AbTestValues { get; init; } = [];

    /// <summary>For whoever changes the number.</summary>
    public string Note { get; init; } = "";

    /// <summary>The value of a variant; the normal one where there is no other.</summary>
    public T GetAbValue(int variant) => variant >= 1 && variant <= AbTestValues.Length ? AbTestValues[variant - 1] : Value;
}

public sealed record SerializedIntegerKeyWithAbTest : SerializedKeyWithAbTest<int>;

public sealed record SerializedFloatKeyWithAbTest : SerializedKeyWithAbTest<float>;

public sealed record SerializedVector3Key
{
    public required string Key { get; init; }
    public required Vector3 Value { get; init; }
    public string Note { get; init; } = "";
}
