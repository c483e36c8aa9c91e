namespace Slipline.Game.Config;

/// <summary>A number in the static data, with its values for the A/B variants from 1 on.</summary>
public abstract record SerializedKeyWithAbTest<T>
{
    public required string Key { get; init; }
    public required T Value { get; set; }
    public T[] AbTestValues { get; set; } = [];

    /// <summary>A comment for designers.</summary>
    public string Note { get; init; } = "";

    /// <summary>Returns the value of a variant, or of the control if the variant has none.</summary>
    public T GetAbValue(int variant) => variant >= 1 && variant <= AbTestValues.Length ? AbTestValues[variant - 1] : Value;

    /// <summary>Variant 0 is the control. Skipped variants get 0.</summary>
    public void ReplaceAbValue(T value, int variant)
    {
        if (variant == 0)
        {
            Value = value;
            return;
        }
        AbTestValues = AbTestValues.NewResizeIfArrayLessThan(variant);
        AbTestValues[variant - 1] = value;
    }

    public void CleanupAbTestData() => AbTestValues = [];
}

public sealed record SerializedIntegerKeyWithAbTest : SerializedKeyWithAbTest<int>;

public sealed record SerializedFloatKeyWithAbTest : SerializedKeyWithAbTest<float>;

public sealed record SerializedVector3Key
{
    public required string Key { get; init; }
    public required Vector3 Value { get; set; }
    public string Note { get; init; } = "";
}

public sealed record SerializedFloatListKey(string Key, List<float> Values);

public sealed record SerializedStringListKey(string Key, List<string> Values);
