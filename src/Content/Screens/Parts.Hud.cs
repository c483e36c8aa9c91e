using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

// Parts of the race HUD. Every figure over the road stands on a backing, so that it can be read on any scenery.
public static partial class Parts
{
    /// <summary>The distance of the HUD from the screen's sides and lower edge.</summary>
    public const float HudMargin = 44;

    /// <summary>The distance of the HUD from the screen's upper edge.</summary>
    public const float HudTop = 30;

    /// <summary>The lowest edge of a mode's bar, from the top of the screen. Passes, drifts and the countdown appear below it.</summary>
    public const float HudBarBottom = 132;

    /// <summary>The middle of the lowest row of plates, from the lower edge of the screen.</summary>
    public const float HudLowestRow = 60;

    private const float HudRadius = 18;

    /// <summary>The dark, translucent plate with a soft edge that lies behind HUD figures.</summary>
    public static Image HudBacking(float radius = HudRadius) =>
        new()
        {
            Color = Color.Hex(0x0B0C13, 0.8f),
            Radius = radius,
            Shadow = new Shadow(Theme.Dark.WithAlpha(0.36f), 12),
        };

    /// <summary>Puts a row or column on the HUD's backing.</summary>
    public static Stack Backed(this Stack stack, float sides = 24, float ends = 12)
    {
        stack.Padding = new Insets(sides, ends);
        stack.SceneObject.Add(HudBacking());
        return stack;
    }

    /// <summary>A mode's bar: lines on the backing, at the top centre. Usually a row of captions and figures above a meter.</summary>
    public static Stack HudBar(float width, params ReadOnlySpan<UiComponent?> lines)
    {
        var bar = Column(6, lines).Backed().Wide(width).At(Anchor.Top, 0, HudTop);
        bar.Padding = new Insets(24, 18, 24, 10);
        return bar;
    }

    /// <summary>Small capitals that name a figure.</summary>
    public static Label HudCaption(string key = "") =>
        Text(TypeStyle.Strong with { Size = 25, MinSize = 20, Capitals = true, Color = Theme.QuietOnPicture }, key);

    public static Image HudMeter(out IProgressBar bar, Color? color = null, float height = 12) =>
        ProgressBar(out bar, color, height).Tinted(Color.White.WithAlpha(0.2f));

    /// <summary>The outline of a circle. With a radial fill it shows an arc.</summary>
    public static Image Ring(Color color, float size, float width, FillKind fill = FillKind.None) =>
        Element(
                "Ring",
                new Image
                {
                    Color = color,
                    Radius = size / 2,
                    Border = width,
                    Fill = fill,
                }
            )
            .Sized(size, size);

    /// <summary>A stretched texture, unseen until it gets a colour.</summary>
    public static Image SoftPicture(string name, Texture texture) =>
        Element(
            name,
            new Image
            {
                Sprite = new Sprite(texture),
                Color = Color.Clear,
                KeepsAspect = false,
            }
        );

    public static Image Tinted(this Image image, Color color)
    {
        image.Color = color;
        return image;
    }
}
