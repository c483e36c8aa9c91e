/*
 * Paints the coin and the gem as stacks of coloured shapes, which SpritePainter lays over each
 * other from the first to the last. A sprite is painted when its property is first read and kept
 * from then on, so later readers get the same object.
 */
using Slipline.Engine.Ui;
using static Slipline.Content.Icons.Shapes;

namespace Slipline.Content.Icons;

/// <summary>The coin and the gem, in full colour.</summary>
public static class MoneySprites
{
    private const int Size = 128;

    /// <summary>
    /// Lazy lets one thread paint while others wait for the result.
    /// </summary>
    private static readonly Lazy<Sprite> PaintedCoin = new(PaintCoin);
    private static readonly Lazy<Sprite> PaintedGem = new(PaintGem);

    public static Sprite Coin => PaintedCoin.Value;
    public static Sprite Gem => PaintedGem.Value;

    /// <summary>A raised rim round a sunken face, with a star stamped on it.</summary>
    private static Sprite PaintCoin()
    {
        // Used three times: dark, then lighter where it overlaps a copy moved right and down. The
        // dark sliver left at the upper left is the rim's shadow.
        var face = Circle(0, 0.03f, 0.68f);
        var star = IconShapes.Of(Icon.Star).Scaled(0.56f).Moved(0, 0.02f);
        // The dark disc sits 0.09 lower than the bright one, so it shows as a thick lower edge.
        return SpritePainter.Paint(
            "Coin",
            Size,
            Size,
            new(Circle(0, -0.05f, 0.9f), Color.Hex(0xB86A08)),
            new(Circle(0, 0.04f, 0.9f), Color.Hex(0xFFEFA8), Color.Hex(0xFFB21E)),
            new(face, Color.Hex(0xC97A0A)),
            new(face.Within(face.Moved(0.02f, -0.07f)), Color.Hex(0xF09E12), Color.Hex(0xFFC93C)),
            new(star.Moved(0.03f, -0.06f), Color.Hex(0xB86A08)),
            new(star, Color.Hex(0xFFFBE0), Color.Hex(0xFFE27A))
        );
    }

    /// <summary>
    /// The first layer is the whole outline, and the facets go on top. They have no rounding, so
    /// neighbours with common corners such as (-0.36, 0.2) meet without overlapping.
    /// </summary>
    private static Sprite PaintGem() =>
        SpritePainter.Paint(
            "Gem",
            Size,
            Size,
            new(Area(0.04f, -0.5f, 0.7f, 0.5f, 0.7f, 0.9f, 0.2f, 0, -0.82f, -0.9f, 0.2f), Color.Hex(0x6FDBFF), Color.Hex(0x1493E0)),
            new(Area(0, -0.9f, 0.2f, -0.36f, 0.2f, 0, -0.82f), Color.Hex(0x1FA9F0)),
            new(Area(0, 0.9f, 0.2f, 0.36f, 0.2f, 0, -0.82f), Color.Hex(0x0F78C8)),
            new(Area(0, -0.36f, 0.2f, 0.36f, 0.2f, 0, -0.82f), Color.Hex(0x8CE6FF), Color.Hex(0x2FC6FF)),
            new(Area(0, -0.36f, 0.2f, 0, 0.7f, 0.36f, 0.2f), Color.Hex(0xE4FAFF)),
            new(Area(0, -0.9f, 0.2f, -0.5f, 0.7f, -0.36f, 0.2f), Color.Hex(0xB9F0FF)),
            new(Area(0, 0.9f, 0.2f, 0.5f, 0.7f, 0.36f, 0.2f), Color.Hex(0x2FB4F2))
        );
}
