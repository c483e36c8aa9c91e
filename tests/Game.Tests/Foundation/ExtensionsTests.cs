/*
 * Pins down the results of the small helpers for numbers, texts, collections, colours, rotations,
 * geometry and layers, mainly at their limits. The tests share no state, so each can be read and
 * changed alone. Several expected values record a choice that a caller may rely on, such as the
 * direction of a loop or the way a half is rounded.
 */
using System.Text;

namespace Slipline.Game.Tests.Foundation;

public class ExtensionsTests
{
    /// <summary>
    /// The third row has a falling source range: (-5 - 10) / (0 - 10) = 1.5. In the fourth the
    /// source range is empty, and the result is the end of the target range instead of a division
    /// by zero.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 10, 100, 200, 150, 150)]
    [InlineData(15, 0, 10, 100, 200, 250, 200)]
    [InlineData(-5, 10, 0, 0, 1, 1.5, 1)]
    [InlineData(7, 3, 3, 0, 1, 1, 1)]
    [InlineData(5, 0, 10, 7, 7, 7, 7)]
    public void Remaps_extrapolate_unless_clamped(
        float value,
        float from1,
        float to1,
        float from2,
        float to2,
        float expected,
        float clamped
    )
    {
        Assert.Equal(expected, value.Remap(from1, to1, from2, to2), 4);
        Assert.Equal(clamped, value.RemapClamped(from1, to1, from2, to2), 4);
    }

    /// <summary>
    /// From 350 to 10 the way is +20, so half of it gives 360, which is kept and not wrapped to 0.
    /// From 10 to 350 it is -20, and three quarters of it lead to -5, which becomes 355.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 0.5, 15)]
    [InlineData(350, 10, 1, 10)]
    [InlineData(350, 10, 0.5, 360)]
    [InlineData(10, 350, 0.75, 355)]
    public void A_circular_step_goes_the_shorter_way(float value, float target, float lerp, float expected) =>
        Assert.Equal(expected, value.LerpFast(new Vector2(0, 360), target, lerp), 3);

    [Fact]
    public void Whole_numbers_wrap_and_round_as_the_game_counts()
    {
        // Negative indices count from the end. With a count of 0 the index comes back unchanged,
        // as there is nothing to divide by.
        Assert.Equal(
            [2, 4, 0, 0, 3],
            new[] { (7, 5), (-1, 5), (-5, 5), (5, 5), (3, 0) }.Select(c => Extensions.CalculateCircleIndex(c.Item1, c.Item2))
        );
        // Halves go to the even ten: 25 becomes 20 and 35 becomes 40.
        Assert.Equal([20, 40, 20, -20, 40], new[] { 25, 35, 15, -25, 44 }.Select(n => n.RoundToTens()));
        // Both ends of the range are kept: 540 gives 180 and -540 gives -180.
        Assert.Equal([-170, 170, 180, -180, 180], new[] { 190f, -190, 540, -540, 180 }.Select(n => n.NormalizeAngle()));
    }

    /// <summary>
    /// Thousands get up to one decimal, millions two and billions three, without trailing zeros.
    /// The unit is chosen before rounding, so 999,999 reads 1000K and not 1M. The floored version
    /// differs for thousands alone: 1999 becomes 1.9K, but 1,999,999 is still 2M.
    /// </summary>
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(1049, "1K", "1K")]
    [InlineData(1999, "2K", "1.9K")]
    [InlineData(999_999, "1000K", "999.9K")]
    [InlineData(1_999_999, "2M", "2M")]
    [InlineData(1_235_000, "1.24M", "1.24M")]
    [InlineData(2_147_483_647, "2.147B", "2.147B")]
    [InlineData(-1500, "-1.5K", "-1.5K")]
    public void Large_numbers_are_abbreviated(int number, string text, string floored)
    {
        Assert.Equal(text, number.GetAbbreviation());
        Assert.Equal(floored, number.GetAbbreviationRoundToFloor());
    }

    [Fact]
    public void Appends_write_numbers_and_times_and_allocate_nothing()
    {
        var text = new StringBuilder(256);
        // The first run fills the builder and gets one-time costs out of the way before the second
        // is measured. The capacity of 256 keeps the builder from growing.
        Write();
        // Minutes go past 60 instead of turning into hours, as in 62:05 for 3725 s. 59.9996 s is
        // rounded before it is split, which gives 01:00 and not 00:60. Below a minute
        // AppendTime_MS_SM changes from minutes and seconds to seconds and milliseconds.
        Assert.Equal("x-2,147,483,648|05|-05|007|1.50|01:15:500|09:250|01:00|62:05|01:00", text.ToString());
        Assert.Equal(0, Allocations.Of(Write));
        // A number too large for this method adds nothing to the text.
        Assert.Equal("", text.Clear().AppendF1(1e35f).ToString());

        void Write() =>
            text.Clear()
                .Append('x')
                .AppendInt_CommasBetweenThousands(int.MinValue)
                .Append('|')
                .AppendD2(5)
                .Append('|')
                .AppendD2(-5)
                .Append('|')
                .AppendD3(7)
                .Append('|')
                .AppendF2(1.5f)
                .Append('|')
                .AppendTime_MSM(75.5f)
                .Append('|')
                .AppendTime_MS_SM(9.25f)
                .Append('|')
                .AppendTime_MS_SM(60)
                .Append('|')
                .AppendTime_MS(3725)
                .Append('|')
                .AppendTime_MS(59.9996f);
    }

    /// <summary>
    /// In a negative time each unit has its own sign.
    /// </summary>
    [Fact]
    public void Countdowns_show_their_two_largest_units()
    {
        Assert.Equal(
            ["1d 5h", "5h 30m", "0m 59s", "-1m -30s"],
            new[] { new TimeSpan(1, 5, 30, 0), new(5, 30, 0), new(0, 0, 59), new(0, 0, -90) }.Select(time =>
                time.ToFormattedTime_DH_HM_MS_WithPrefix()
            )
        );
        // With a whole day or more the fields are days, hours and minutes, and the 4 seconds are
        // dropped.
        Assert.Equal("01:02:03", new TimeSpan(1, 2, 3, 4).ToFormattedTime_DHM_HMS());
        // The last field holds hundredths here, whereas AppendTime_MSM writes 500 for the same
        // time.
        Assert.Equal("01:15:50", 75.5f.ToFormattedTime_MSM());
    }

    [Fact]
    public void Texts_are_cut_labelled_and_listed()
    {
        // A text exactly as long as the limit is cut too: five letters and three dots make up the
        // 8.
        Assert.Equal("abcde...", "abcdefgh".GetAbbreviation(8));
        Assert.Equal(
            ["Max Speed KMH", "RPM Gauge Label", ""],
            new[] { "maxSpeedKMH", "RPMGauge_label", " " }.Select(name => name.ToEditorLabel())
        );
        Assert.Equal("a <color=#D9FF00>b</color>", new TextModifier().ReplaceColorsPlaceholder("a <color=RED>b</color>"));
        Assert.Equal(
            "[1, 2] 1, 2 (0.1; -2)",
            $"{new List<int> { 1, 2 }.ToVantorString()} {new[] { 1, 2 }.ToVantorString()} {new Vector2(0.1f, -2).ToVantorString()}"
        );
    }

    [Fact]
    public void Collections_are_walked_and_picked_from()
    {
        // A list is walked from its end, any other sequence from its start. The Where call hides
        // the list, which selects the second overload.
        var order = new List<int>();
        new List<int> { 1, 2, 3 }.ForEachNonAlloc(order.Add);
        new List<int> { 1, 2, 3 }
            .Where(_ => true)
            .ForEachNonAlloc(order.Add);
        Assert.Equal([3, 2, 1, 1, 2, 3], order);

        string[] letters = ["a", "b", "c"];
        Assert.Equal(["b", "c", "a"], new[] { 4, -1, 3 }.Select(i => letters.GetElementWithCircledIndex(i)));
        Assert.Equal(["c", "a"], new[] { 7, -2 }.Select(i => letters.GetElementWithClampedIndex(i)));

        var picks = Enumerable
            .Range(0, 3000)
            .Select(_ => letters.Where(_ => true).PickRandomElement(new RandomSource())!)
            .CountBy(letter => letter)
            .ToList();
        // Each letter is expected 1000 times with a standard deviation of about 26, so chance
        // practically never leaves the range. If a letter were never picked, another would have at
        // least 1500 and fail.
        Assert.All(picks, pick => Assert.InRange(pick.Value, 850, 1150));
    }

    [Fact]
    public void Colours_change_by_hue_and_survive_saving()
    {
        var red = new Color(1, 0, 0, 0.5f);
        // The new colour is opaque: the alpha of 0.5 is not carried over.
        Assert.Equal(new Color(0, 1, 0), red.UpdateHue01(1 / 3f));
        // Despite the 01 in the name, a brightness of 2 is applied in full and not cut to 1.
        Assert.Equal(new Color(2, 1, 0), new Color(0.5f, 0.25f, 0).UpdateBrightness01(2));
        // The hue is 0.9, and 0.9 + 0.2 stops at 1, which is red. Wrapped to 0.1 it would be
        // orange.
        Assert.Equal(new Color(1, 0, 0), new Color(1, 0, 0.6f).IncreaseHue01(0.2f));
        Assert.Equal("1,0.5,0.25,1", new Color(1, 0.5f, 0.25f).ConvertColorToString());
        Assert.Equal(new Color(1, 0.5f, 0.25f), "1,0.5,0.25,1".ConvertStringToColor());
    }

    [Fact]
    public void Rotations_lie_on_surfaces_and_keep_their_limits()
    {
        static void Faces(Vector3 forward, Vector3 up, Quaternion rotation)
        {
            Assert.True(Vector3.Distance(forward, Vector3.Transform(Vector3.UnitZ, rotation)) < 0.001f);
            Assert.True(Vector3.Distance(up, Vector3.Transform(Vector3.UnitY, rotation)) < 0.001f);
        }
        // Both arguments are parallel, so their cross product is zero and gives no forward
        // direction. The result must still be a proper rotation with its up axis on the surface
        // normal.
        Faces(-Vector3.UnitZ, Vector3.UnitY, Extensions.SurfaceAlignedRotation(Vector3.UnitY, Vector3.UnitY));
        Faces(Vector3.UnitZ, Vector3.UnitX, Extensions.SurfaceAlignedRotation(Vector3.UnitX, Vector3.UnitX));

        var item = new Transform();
        // Angles above 180 count as negative: 350 is -10 and within the limit of 30, while 300 is
        // -60 and is brought to -30, read back as 330.
        foreach (var (angle, limited) in new[] { (350f, 350f), (300f, 330f), (90f, 30f) })
        {
            item.LocalEulerAngles = new Vector3(angle, 0, 0);
            item.ConstraintLocalRotationX(30);
            Assert.Equal(limited, item.GetLocalRotationX(), 2);
        }
    }

    [Fact]
    public void Lines_cross_where_they_should()
    {
        Assert.True(Math2D.LineSegmentsIntersection(new(0, 0), new(2, 2), new(0, 2), new(2, 0), out var crossing));
        Assert.Equal(Vector2.One, crossing);
        // The endless lines would meet at (1, 1), but the second segment starts at x = 2.
        Assert.False(Math2D.LineSegmentsIntersection(new(0, 0), new(1, 1), new(2, 0), new(3, -1), out _));
        Assert.Equal(
            new Vector3(5, 0, 0),
            Math3D.CalculateIntersectionPointBetweenPlaneAndLine(Vector3.UnitY, Vector3.Zero, new(0, 5, 0), new(1, -1, 0))
        );
    }

    [Fact]
    public void Layers_are_mapped_by_those_that_ask_for_it()
    {
        var host = new GameHost();
        var (car, extra) = (new SceneObject("car"), new SceneObject("extra"));
        // Only `extra` has a changer, with 8 mapped to 12. The non-custom call skips it and the
        // custom call skips the car. Layer 9 is not in the map, so `extra` keeps 12.
        extra.Transform.SetParent(car.Transform);
        extra.Add<CustomLayerChanger>().SetupLayers(new Dictionary<int, int> { [8] = 12 });
        host.Scenes.Active.Add(car);
        car.Transform.SetNonCustomLayerInChildren(8).SetCustomLayerInChildren(8);
        Assert.Equal((8, 12), (car.Layer, extra.Layer));
        car.Transform.SetNonCustomLayerInChildren(9).SetCustomLayerInChildren(9);
        Assert.Equal((9, 12), (car.Layer, extra.Layer));
        // 257 is 1 + 256, the bits of layers 0 and 8.
        Assert.Equal(257, Extensions.CreateLayerMaskFromNames("Default", "PvpBot_NoPlayerInteraction"));
    }
}
