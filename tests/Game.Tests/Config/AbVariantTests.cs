/*
 * Tests the three holders of A/B values side by side, with variant 0 as the normal value.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Tests.Config;

public class AbVariantTests
{
    [Fact]
    public void Writing_a_variant_keeps_the_others_and_cleaning_up_keeps_the_normal_one()
    {
        var key = new SerializedIntegerKeyWithAbTest { Key = "key", Value = 1 };
        var values = new IntAbVariants(1);
        var arrays = new IntArrayAbVariants([
            [1],
        ]);

        key.ReplaceAbValue(5, variant: 2);
        key.ReplaceAbValue(2, variant: 0);
        values.SetValueForAbVariant(5, variant: 2);
        arrays.SetArrayForAbVariant([5], variant: 2);
        // Writing variant 2 leaves a gap at 1, which reads as 0 in the integer holders and as the
        // normal value in the array holder. Variant 3 lies beyond what was written and falls back
        // to the normal value.
        Assert.Equal([(2, 1, 1), (0, 0, 1), (5, 5, 5), (2, 1, 1)], Enumerable.Range(0, 4).Select(Read));

        key.CleanupAbTestData();
        values.CleanupAbTestData();
        arrays.CleanupAbTestData();
        Assert.Equal((2, 1, 1), Read(2));

        (int, int, int) Read(int variant) =>
            (key.GetAbValue(variant), values.GetValueForAbVariant(variant), arrays.GetArrayForAbVariant(variant)[0]);
    }
}
