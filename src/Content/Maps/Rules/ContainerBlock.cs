/*
 * Draws a block of stacked containers as a single prop, centred on X, Z and turned by Turn
 * degrees, with one solid for all of it. Shape goes through the stacks and asks HighAt for the
 * height of each stack and its four neighbours, which tells it the faces that can be seen.
 */
using Slipline.Content.Maps.Props;
using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Rules;

/// <summary>Containers stacked side by side and end to end, as high as chance will have it.</summary>
internal sealed record ContainerBlock(float X, float Z, float Turn, int Long, int Wide, int Highest) : Scenery
{
    private const float StepX = Port.ContainerLength + 0.15f;
    private const float StepZ = Port.ContainerWidth + 0.12f;

    public override void Build(Site site)
    {
        var place = Matrix4x4.CreateRotationY(Turn * Angles.ToRadians) * Matrix4x4.CreateTranslation(X, 0, Z);
        site.Diorama.Put(new Prop("containers", Seen.Far, Shape), place);
        site.Parts.Solids.Add(new Solid(place, new(Long * StepX, Port.ContainerHeight * 2, Wide * StepZ)));
    }

    /// <summary>Only the sides that no neighbour hides.</summary>
    private void Shape(Brush b)
    {
        for (var i = 0; i < Long; i++)
            for (var j = 0; j < Wide; j++)
                for (var k = 0; k < HighAt(i, j); k++)
                {
                    var paint = Color.Hex(Port.Paints[(int)(Dice.Roll(i + k * 31 + (int)X, j + (int)Z, 4) * Port.Paints.Length)]) * float.Lerp(0.85f, 1, Dice.Roll(i, j, k));
                    // Measured from the block's middle: with four containers in a row, the first
                    // starts two steps before it.
                    var (x0, z0) = ((i - Long / 2f) * StepX, (j - Wide / 2f) * StepZ);
                    var (x1, z1) = (x0 + Port.ContainerLength, z0 + Port.ContainerWidth);
                    var (y0, y1) = (k * Port.ContainerHeight, (k + 1) * Port.ContainerHeight - 0.02f);
                    b.In(Stuff.Ribbed, paint);
                    // A side shows if the neighbour's stack ends at or below this level. Beside a
                    // stack of one, a stack of three shows its upper two. Outside the block the
                    // height is 0, so the outer walls are always drawn.
                    if (HighAt(i, j + 1) <= k) b.Sheet(new(x0, y0, z1), new(x1, y0, z1), new(x1, y1, z1), new(x0, y1, z1), Port.ContainerWidth);
                    if (HighAt(i, j - 1) <= k) b.Sheet(new(x1, y0, z0), new(x0, y0, z0), new(x0, y1, z0), new(x1, y1, z0), Port.ContainerWidth);
                    if (HighAt(i + 1, j) <= k) b.Sheet(new(x1, y0, z1), new(x1, y0, z0), new(x1, y1, z0), new(x1, y1, z1), Port.ContainerWidth);
                    if (HighAt(i - 1, j) <= k) b.Sheet(new(x0, y0, z0), new(x0, y0, z1), new(x0, y1, z1), new(x0, y1, z0), Port.ContainerWidth);
                    if (HighAt(i, j) == k + 1) b.In(Stuff.Ribbed, paint * 0.92f).Sheet(new(x0, y1, z1), new(x1, y1, z1), new(x1, y1, z0), new(x0, y1, z0), Port.ContainerWidth);
                }
        if (b.IsFar || Wide < 2) return;
        // The last row's wall lies 0.12 m, the gap between rows, inside half the block's width.
        // The lettering thus floats 0.02 m in front of it.
        var side = Wide / 2f * StepZ - 0.1f;
        b.Written(Dice.Roll((int)X, (int)Z, 8) < 0.5f ? "Line" : "Cargo", -Long / 2f * StepX + 3, 0.7f, -Long / 2f * StepX + 9, 1.8f, side);
    }

    /// <summary>
    /// Neighbours ask for the same stack again, so its height must depend on nothing but its
    /// indices and the block's place. With a Highest of 3 the roll is scaled to 2.99 and cut to 0,
    /// 1 or 2, which gives one to three containers.
    /// </summary>
    private int HighAt(int i, int j) =>
        i < 0 || j < 0 || i >= Long || j >= Wide ? 0 : 1 + (int)(Dice.Roll(i + (int)X, j + (int)Z, 3) * (Highest - 0.01f));
}
