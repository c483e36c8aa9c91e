namespace Slipline.Game.Config;

/// <summary>One value for each variant. The first is the normal one and stands in for those that are missing.</summary>
public class ValueAbVariants<T>(params T[] variants)
{
    public int GetAbValuesCount() => variants.Length;

    public T GetValueForAbVariant(int variant) => variants[variant >= 0 && variant < variants.Length ? variant : 0];

    public override string ToString() => string.Join(", ", variants);
}

public sealed class BoolAbVariants(params bool[] variants) : ValueAbVariants<bool>(variants);

public sealed class IntAbVariants(params int[] variants) : ValueAbVariants<int>(variants);

public sealed class FloatAbVariants(params float[] variants) : ValueAbVariants<float>(variants);

/// <summary>A list for each variant. The first is the normal one and stands in for those that are missing.</summary>
public class ArrayAbVariants<T>(params T[][] variants)
{
    public int GetVariantsCount() => variants.Length;

    public T[] GetArrayForAbVariant(int variant) => variants[variant >= 0 && variant < variants.Length ? variant : 0];
}

public sealed class IntArrayAbVariants(params int[][] variants) : ArrayAbVariants<int>(variants);

public sealed class FloatArrayAbVariants(params float[][] variants) : ArrayAbVariants<float>(variants);
