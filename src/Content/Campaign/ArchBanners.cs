/*
 * Paints the two boards as baked pictures of 960 by 160 pixels, each a ground colour with inks
 * laid over it in order.
 */
using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Campaign;

/// <summary>The lit boards of the campaign's arches, six times as wide as high. Shapes are in units of half a board's height.</summary>
internal static class ArchBanners
{
    public const float Aspect = 6;

    private const int Height = 160;

    public static readonly Color Amber = Color.Hex(0xFF8A14);

    private static readonly string[] Sources = ["src/Content/Campaign/ArchBanners.cs"];
    private static readonly Color Night = Color.Hex(0x0C0D12);

    public static BakedPicture Gate => new("campaign/gate", Sources, PaintGate);
    public static BakedPicture Finish => new("campaign/finish", Sources, PaintFinish);

    private static Texture PaintGate()
    {
        var chevron = Shapes.Line(0.24f, -0.22f, 0.56f, 0.22f, 0, -0.22f, -0.56f);
        var chevrons = chevron.Moved(-5.5f, 0).And(chevron.Moved(-4.9f, 0));
        return Paint("gate", Amber, new Ink(Night, Lettering.Racy("LAST ONE OUT", 0, 0, 1.02f).And(chevrons, chevrons.Mirrored())));
    }

    private static Texture PaintFinish()
    {
        const float square = 0.5f;
        // Negative means inside the shape. At (3.2, 0.1) the floors are 6 and 0, an even sum, so
        // the square is painted; at (3.6, 0.1) they give 7 and it stays bare. The middle, up to 3
        // on either side, is left free for the word.
        Shape chequers = static at => MathF.Abs(at.X) > 3 && (MathF.Floor(at.X / square) + MathF.Floor(at.Y / square)) % 2 == 0 ? -1 : 1;
        return Paint("finish", Night, new Ink(Color.White, chequers), new Ink(Color.Hex(0xD9FF00), Lettering.Racy("FINISH", 0, 0, 1.4f)));
    }

    /// <summary>
    /// Turns picture coordinates from 0 to 1 into ±6 across and ±1 upwards. 2 / Height is one pixel
    /// in those units, 0.0125.
    /// </summary>
    private static Texture Paint(string name, Color ground, params Ink[] inks) =>
        Pictures.Paint(
            name,
            (int)(Height * Aspect),
            Height,
            (x, y) => Ink.Lay(ground, inks, new Vector2((2 * x - 1) * Aspect, 1 - 2 * y), 2f / Height)
        );
}
