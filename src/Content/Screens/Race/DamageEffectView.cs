using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>A red glow that creeps in from the edges of the picture and leaves the road free.</summary>
internal static class DamageEffectView
{
    private const int Width = 160,
        Height = 90;

    private static readonly Color Red = Color.Hex(0xE0210F);
    private static readonly Lazy<Texture> Vignette = new(Paint);

    public static Game.Ui.ScreenTemplate<DamageEffectScreen> Template =>
        new(
            "DamageEffect",
            static () =>
            {
                var vignette = Element(
                        "Vignette",
                        new Image
                        {
                            Sprite = new Sprite(Vignette.Value),
                            Color = Red.WithAlpha(0),
                            KeepsAspect = false,
                        }
                    )
                    .Filling();
                WreckFlash.AddTo(vignette);
                return vignette.SceneObject.Add(new DamageEffectScreen { EffectImage = vignette });
            }
        );

    private static Texture Paint()
    {
        var pixels = new byte[Width * Height * 4];
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var (right, up) = ((x + 0.5f) / Width * 2 - 1, (y + 0.5f) / Height * 2 - 1);
                // Between an oval and the frame of the screen.
                var reach = MathF.Pow(MathF.Pow(MathF.Abs(right), 3) + MathF.Pow(MathF.Abs(up), 3), 1 / 3f);
                pixels.AsSpan((y * Width + x) * 4, 3).Fill(255);
                pixels[(y * Width + x) * 4 + 3] = (byte)(255 * Smoothing.Ramp(reach, 0.64f, 1.24f));
            }
        }
        return new Texture("Vignette", Width, Height, pixels);
    }
}
