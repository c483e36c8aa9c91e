/*
 * Checks that seeded sequences repeat, that the two shared sources do not disturb each other and
 * that ranges keep their limits.
 */
namespace Slipline.Engine.Tests.Maths;

public class RandomSourceTests
{
    [Fact]
    public void A_seed_repeats_its_numbers_whatever_the_other_source_does()
    {
        RandomSource.Rules.Seed(7);
        var first = Enumerable.Range(0, 20).Select(_ => RandomSource.Rules.Range(0, 1000)).ToArray();
        RandomSource.Rules.Seed(7);
        var second = Enumerable
            .Range(0, 20)
            .Select(_ =>
            {
                // The extra draw would shift the second sequence if both sources shared one state.
                RandomSource.Looks.Value();
                return RandomSource.Rules.Range(0, 1000);
            })
            .ToArray();
        Assert.Equal(first, second);
        Assert.True(first.Distinct().Count() > 15);
    }

    [Fact]
    public void Ranges_are_even_and_keep_their_ends()
    {
        var source = new RandomSource(1);
        var counts = new int[6];
        for (var i = 0; i < 60_000; i++)
            counts[source.Range(-3, 3) + 3]++;
        Assert.All(counts, count => Assert.InRange(count, 9_500, 10_500));
        Assert.Equal(5, source.Range(5, 5));
        for (var i = 0; i < 1000; i++)
        {
            // The ends are given in reverse on purpose.
            Assert.InRange(source.Range(2f, -2f), -2, 2);
            // The width of this range does not fit into an int.
            Assert.InRange(source.Range(int.MinValue, int.MaxValue), int.MinValue, int.MaxValue - 1);
        }
    }
}
