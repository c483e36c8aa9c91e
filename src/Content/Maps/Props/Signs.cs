/*
 * Makes signs that carry a given text. Each method returns a new prop whose callback captures the
 * text and whose name contains it. The callbacks build supports first, then a panel, then the
 * writing a little in front of the panel so that it isn't hidden. The writing is kept at each
 * distance; only braces and lamps are left out.
 */
namespace Slipline.Content.Maps;

/// <summary>Road signs and advertisements with text.</summary>
internal static class Signs
{
    private const uint Steel = 0x9A9EA4;

    /// <summary>A board beside the road on two posts.</summary>
    public static Prop Board(string text, float width = 3.6f) =>
        new(
            $"board {text}",
            DrawDistance.Midway,
            b =>
            {
                // The board's height follows its width: 3.6 m gives about 0.94. The posts scale
                // too, at 0.35 of the width, and end 10 cm above the board.
                var height = width * 0.26f;
                b.In(SurfaceKind.Satin, Steel).Block(-width * 0.35f, -0.5f, -0.08f, -width * 0.35f + 0.1f, 2.3f + height, 0);
                b.Block(width * 0.35f - 0.1f, -0.5f, -0.08f, width * 0.35f, 2.3f + height, 0);
                b.Box(-width / 2, 2.2f, 0, width / 2, 2.2f + height, 0.05f);
                b.Written(text, -width / 2, 2.2f, width / 2, 2.2f + height, 0.06f);
            }
        );

    /// <summary>A board that hangs over one side of the road from a mast at its edge.</summary>
    public static Prop Gantry(string text) =>
        new(
            $"gantry {text}",
            DrawDistance.Far,
            b =>
            {
                // The road is on the prop's left.
                const float reach = 9.6f,
                    height = 6.3f;
                b.In(SurfaceKind.Satin, Steel).Bar(new(0, -0.5f, 0), new(0, height + 1.7f, 0), 0.2f, b.IsFar ? 4 : 8, 0.16f);
                b.Bar(new(0, height + 0.3f, 0), new(reach, height + 0.3f, 0), 0.1f, 4);
                b.Bar(new(0, height + 1.5f, 0), new(reach, height + 1.5f, 0), 0.1f, 4);
                if (!b.IsFar)
                    for (var x = 1f; x < reach; x += 1.2f)
                        b.Bar(new(x, height + 0.3f, 0), new(x + 0.6f, height + 1.5f, 0), 0.05f, 3);
                // The board covers x = 2.2 to 9.6, with its underside at 6.2 m as the clearance
                // over the road. It starts at z = 0.14 to stay clear of the bars, whose radius is
                // 0.1.
                b.Box(reach - 7.4f, height - 0.1f, 0.14f, reach, height + 1.8f, 0.22f);
                b.Written(text, reach - 7.4f, height - 0.1f, reach, height + 1.8f, 0.24f);
            }
        );

    /// <summary>A large advertisement, lit from below at night.</summary>
    public static Prop Billboard(string text) =>
        new(
            $"billboard {text}",
            DrawDistance.Far,
            b =>
            {
                b.In(SurfaceKind.Satin, 0x4A5058).Bar(new(-3, -1, -0.3f), new(-3, 6, -0.3f), 0.18f, 5);
                b.Bar(new(3, -1, -0.3f), new(3, 6, -0.3f), 0.18f, 5);
                b.Box(-6, 4, -0.2f, 6, 7.3f, 0);
                // The writing is lit by this flag. The prop has no Lights, so the lamps below are
                // only bright boxes.
                b.Written(text, -5.9f, 4.1f, 5.9f, 7.2f, 0.03f, isLit: true);
                if (b.IsFar)
                    return;
                b.In(SurfaceKind.Satin, 0x4A5058).Box(-6, 3.8f, 0, 6, 3.86f, 1);
                b.In(SurfaceKind.Lamp, 0xFFFFFF).Box(-4.2f, 3.86f, 0.8f, -3.8f, 3.96f, 1);
                b.Box(3.8f, 3.86f, 0.8f, 4.2f, 3.96f, 1);
            }
        );
}
