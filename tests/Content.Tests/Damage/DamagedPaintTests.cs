/*
 * Dents one side of a baked car and counts the bare pixels in each half of the resulting paint
 * map.
 */
using Slipline.Content.Cars;
using Slipline.Content.Damage;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Tests.Damage;

public sealed class DamagedPaintTests
{
    private static readonly Material Red = new("paint") { BaseColor = Color.Hex(0xC01818) };

    /// <summary>The upper half of the picture is the left half of the car.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void A_dent_bares_metal_on_the_side_that_was_hit(int side)
    {
        var whole = BakedCar.Open(Vireo.Blueprint).Near;
        // The push points inwards, against the side that was hit: for the left side, at x = -0.9,
        // it is +1 along x.
        var (place, push) = (new Vector3(side * 0.9f, 0.55f, 0), new Vector3(-side, 0, 0));
        var dent = new Dent(place, push, DentedBody.StartOf(whole, place, push, 0.3f), HalfWidth: 0.5f, Depth: 0.16f);

        var map = DamagedPaint.Of(Red, whole, new() { Dents = [dent] }).BaseMap!;

        var green = map.Pixels.Chunk(4).Select(static pixel => pixel[1]).ToArray();
        var (left, right) = (green[..(green.Length / 2)].Count(IsBare), green[(green.Length / 2)..].Count(IsBare));
        Assert.Equal(0, side < 0 ? right : left);
        // Bare pixels must make up 0.2 to 10 percent of the whole picture, so neither a missing
        // nor a runaway scratch passes.
        Assert.InRange(side < 0 ? left : right, green.Length / 500, green.Length / 10);

        // Green tells the two apart: the red paint has 0x18, far below the limit of 0x60.
        static bool IsBare(byte green) => green > 0x60;
    }
}
