namespace Slipline.Game.Config;

/// <summary>One value for each A/B variant. Variant 0 is the control, and stands in for missing variants.</summary>
public class ValueAbVariants<T>(params T[] variants)
{
    public int GetAbValuesCount() => variants.Length;

    public T GetValueForAbVariant(int variant) => variants.GetElementWithOutOfRangeFallback(variant, 0);

    /// <summary>Skipped variants get the default value of the type.</summary>
    public void SetValueForAbVariant(T value, int variant)
    {
        variants = variants.NewResizeIfArrayLessThan(variant + 1);
        variants[variant] = value;
    }

    /// <summary>Keeps only the control variant.</summary>
    public void CleanupAbTestData() => variants = variants.NewResize(1);

    public override string ToString() => variants.ToVantorString();
}

public sealed class BoolAbVariants(params bool[] variants) : ValueAbVariants<bool>(variants);

public sealed class IntAbVariants(params int[] variants) : ValueAbVariants<int>(variants);

public sealed class FloatAbVariants(params float[] variants) : ValueAbVariants<float>(variants);

/// <summary>One list for each A/B variant. Variant 0 is the control, and stands in for missing variants.</summary>
public class ArrayAbVariants<T>(params T[][] variants)
{
    public int GetVariantsCount() => variants.Length;

    public T[] GetArrayForAbVariant(int variant) => variants.ElementAtOrDefault(variant) ?? variants[0];

    /// <summary>Stores the array itself, not a copy.</summary>
    public void SetArrayForAbVariant(T[] values, int variant)
    {
        variants = variants.NewResizeIfArrayLessThan(variant + 1);
        variants[variant] = values;
    }

    /// <summary>Keeps only the control variant.</summary>
    public void CleanupAbTestData() => variants = variants.NewResize(1);
}

public sealed class IntArrayAbVariants(params int[][] variants) : ArrayAbVariants<int>(variants);

public sealed class FloatArrayAbVariants(params float[][] variants) : ArrayAbVariants<float>(variants);
