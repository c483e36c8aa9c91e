/*
 * Checks that three kinds of variant holder agree: variant 0 and numbers outside the list give the
 * base value.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Tests.Config;

public class StaticDataTests
{
    /// <summary>
    /// With extras 20 and 30, variant 2 takes the second, 30, while 3 and -1 fall back to 10.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(2, 30)]
    [InlineData(3, 10)]
    [InlineData(-1, 10)]
    public void Unknown_variants_are_the_normal_one(int variant, int expected)
    {
        Assert.Equal(
            expected,
            new SerializedIntegerKeyWithAbTest
            {
                Key = "x",
                Value = 10,
                AbTestValues = [20, 30],
            }.GetAbValue(variant)
        );
        Assert.Equal(expected, new IntAbVariants(10, 20, 30).GetValueForAbVariant(variant));
        Assert.Equal([expected], new IntArrayAbVariants([10], [20], [30]).GetArrayForAbVariant(variant));
    }
}
