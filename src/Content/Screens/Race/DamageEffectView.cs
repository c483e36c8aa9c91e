using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>
/// A thin red rim while the car is nearly wrecked, and an orange one that flashes with each hit. The crash itself stays in clear view.
/// </summary>
internal static class DamageEffectView
{
    private const int Width = 320;
    private const int Height = 180;

    private static readonly Lazy<Texture> Rim = new(static () => Paint("DamageRim", depth: 0.035f, cornerRadius: 0.09f));
    private static readonly Lazy<Texture> Glow = new(static () => Paint("HitGlow", depth: 0.1f, cornerRadius: 0.16f));

    public static Game.Ui.ScreenTemplate<DamageEffectScreen> Template =>
        new(
            "DamageEffect",
            static () =>
            {
                var rim = Overlay(Rim.Value, Color.Hex(0xF0102A, 0));
                HitFlash.AddTo(rim, Overlay(Glow.Value, Color.Hex(0xC8330E, 0)));
                return rim.SceneObject.Add(new DamageEffectScreen { EffectImage = rim });
            }
        );

    private static Image Overlay(Texture texture, Color color) =>
        Element(
                "Vignette",
                new Image
                {
                    Sprite = new Sprite(texture),
                    Color = color,
                    KeepsAspect = false,
                }
            )
            .Filling();

    /// <summary>
    /// A white texture that is opaque at the edges and clear in the middle. Lengths are shares of the screen's height.
    /// </summary>
    private static Texture Paint(string name, float depth, float cornerRadius)
    {
        var pixels = new byte[Width * Height * 4];
        var half = new Vector2(Width, Height) / 2;
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var intoCorner = (Vector2.Abs(new Vector2(x + 0.5f, y + 0.5f) - half) - half) / Height + new Vector2(cornerRadius);
                var fromEdge = cornerRadius - Vector2.Max(intoCorner, Vector2.Zero).Length();
                var cover = Math.Clamp(1 - fromEdge / depth, 0, 1);
                pixels.AsSpan((y * Width + x) * 4, 3).Fill(255);
                pixels[(y * Width + x) * 4 + 3] = (byte)(255 * cover * cover);
            }
        }
        return new Texture(name, Width, Height, pixels);
    }
}
