/*
 * Evaluates curves at chosen times and compares them with values that can be worked out by hand.
 * The two shared key sets serve different ends: one gives an S shape with flat ends, the other a
 * straight line that makes wrapped times easy to read. The remaining tests cover copying,
 * smoothing through points and the JSON form.
 */
using System.Text.Json;

namespace Slipline.Engine.Tests.Maths;

public class CurveTests
{
    private static readonly CurveKey[] Flat = [new(0, 0), new(1, 1)];
    private static readonly CurveKey[] Double = [new(0, 3, 2, 2), new(2, 7, 2, 2)];

    [Fact]
    public void Follows_tangents_weights_and_steps()
    {
        // With flat tangents the value is 3t² - 2t³, here 0.1875 - 0.03125.
        Assert.Equal(0.15625f, new Curve(Flat).Evaluate(0.25f), 6);
        Assert.Equal(15, Curve.Lines(new(0, 10), new(100, 20)).Evaluate(50), 4);
        // An infinite tangent makes a step: the value stays 2 until the next key is reached.
        Assert.Equal(2, new Curve(new CurveKey(0, 2, 0, float.PositiveInfinity), new CurveKey(1, 9)).Evaluate(0.99f));

        var plain = new Curve(new CurveKey(0, 1, 0, 3), new CurveKey(2, 5, -1, 0));
        // A weight of one third spaces the control points evenly in time, which is what an
        // unweighted key means, so both curves must agree.
        var third = new Curve(
            new CurveKey(0, 1, 0, 3, OutWeight: 1 / 3f, Weighted: WeightedSides.Out),
            new CurveKey(2, 5, -1, 0, InWeight: 1 / 3f, Weighted: WeightedSides.In)
        );
        var heavy = new Curve(
            new CurveKey(0, 0, OutWeight: 0.9f, Weighted: WeightedSides.Out),
            new CurveKey(1, 1, InWeight: 0.1f, Weighted: WeightedSides.In)
        );
        for (var t = 0.1f; t < 2; t += 0.3f)
            Assert.Equal(plain.Evaluate(t), third.Evaluate(t), 4);
        // The heavy start holds the curve down far beyond the middle, where the unweighted shape
        // would already be at 0.5.
        Assert.True(heavy.Evaluate(0.5f) < 0.25f);
    }

    /// <summary>
    /// Time is folded into 0 to 2 first. Loop turns -0.5 into 1.5, which gives 6, while PingPong
    /// mirrors it to 0.5, which gives 4. PingPong repeats after 4, so 6.5 becomes 2.5 and then 1.5.
    /// </summary>
    [Theory]
    [InlineData(CurveWrap.Default, -1f, 3f)]
    [InlineData(CurveWrap.Default, 10f, 7f)]
    [InlineData(CurveWrap.ClampForever, 10f, 7f)]
    [InlineData(CurveWrap.Loop, 2f, 3f)]
    [InlineData(CurveWrap.Loop, 2.5f, 4f)]
    [InlineData(CurveWrap.Loop, -0.5f, 6f)]
    [InlineData(CurveWrap.PingPong, 2.5f, 6f)]
    [InlineData(CurveWrap.PingPong, -0.5f, 4f)]
    [InlineData(CurveWrap.PingPong, 6.5f, 6f)]
    public void A_curve_continues_beyond_its_ends_by_its_wrap_mode(CurveWrap wrap, float time, float value) =>
        Assert.Equal(value, new Curve(Double) { Before = wrap, After = wrap }.Evaluate(time), 5);

    [Fact]
    public void Without_keys_or_with_one_it_is_constant()
    {
        Assert.Equal(0, new Curve().Evaluate(3));
        Assert.Equal(4, new Curve(new CurveKey(1, 4)) { After = CurveWrap.Loop }.Evaluate(-8));
    }

    [Fact]
    public void A_copy_is_independent()
    {
        var curve = new Curve(Flat) { After = CurveWrap.Loop };
        var copy = curve.Copy();
        copy.SetKey(0, new CurveKey(0, 5));
        copy.AddKey(new CurveKey(0.5f, 2));
        Assert.Equal(0, curve.Evaluate(0));
        Assert.Equal((5, 2, CurveWrap.Loop), (copy.Evaluate(0), copy.Evaluate(0.5f), copy.After));
    }

    [Fact]
    public void Smooth_curves_pass_their_points_and_never_swing_beyond_them()
    {
        // The equal points at 2 and 8 are where a careless tangent would make the curve bulge
        // above 10.
        var curve = Curve.Smooth(new(0, 0), new(1, 0), new(2, 10), new(8, 10), new(9, 3));
        for (var t = 0f; t <= 9; t += 0.05f)
            Assert.InRange(curve.Evaluate(t), -0.0001f, 10.0001f);
        Assert.Equal(10, curve.Evaluate(2), 4);
    }

    [Fact]
    public void Survives_json_and_reads_what_a_person_writes()
    {
        var curve = new Curve(
            new CurveKey(0, 1),
            new CurveKey(1, 2, 0.5f, float.PositiveInfinity),
            new CurveKey(2, 3, 1, 1, 0.2f, 0.7f, WeightedSides.In)
        )
        {
            Before = CurveWrap.PingPong,
        };
        var back = JsonSerializer.Deserialize<Curve>(JsonSerializer.Serialize(curve))!;
        Assert.Equal(curve.Keys.ToArray(), back.Keys.ToArray());
        Assert.Equal(CurveWrap.PingPong, back.Before);

        Assert.Equal(0.5f, JsonSerializer.Deserialize<Curve>("[[0, 0], [1, 1]]")!.Evaluate(0.5f), 5);
        foreach (
            var broken in new[] { "[[0]]", "[[1, 0], [0, 1]]", "3", """{"after": "sideways"}""", """{"kyes": []}""", """[[0, "a"]]""" }
        )
            Assert.Throws<JsonException>(() => JsonSerializer.Deserialize<Curve>(broken));
    }
}
