using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>Paints the small pictures of effects.</summary>
public static class EffectTextures
{
    /// <summary>Billows of thick smoke or steam that thin out to a ragged edge: <see cref="Billows"/> pictures side by side.</summary>
    public static readonly Texture Billow = PaintBillows();
    public const int Billows = 4;

    /// <summary>A soft round glow. It fades slowly, since the screen shows even faint light.</summary>
    public static readonly Texture SoftGlow = Glow("soft glow", 64, static (distance, _) => MathF.Pow(1 - distance, 4));

    /// <summary>
    /// Paints a round glow from a function of the distance from the middle (1 at the edge) and the angle. The brightness is in the
    /// colour, which shaders square: in the alpha, faint light would show steps.
    /// </summary>
    public static Texture Glow(string name, int size, Func<float, float, float> brightness) =>
        Pictures.Paint(
            name,
            size,
            size,
            (u, v) =>
            {
                var (x, y) = (u * 2 - 1, v * 2 - 1);
                var distance = MathF.Sqrt(x * x + y * y);
                var root = distance >= 1 ? 0 : MathF.Sqrt(MathF.Min(1, brightness(distance, MathF.Atan2(y, x))));
                return new Color(root, root, root);
            },
            repeats: true
        );

    /// <summary>Only their hollows are dark: the light depends on where the sun is.</summary>
    private static Texture PaintBillows()
    {
        const int size = 96;
        const float darkest = 0.62f;
        return Pictures.Paint(
            "billows",
            size * Billows,
            size,
            static (u, v) =>
            {
                var picture = MathF.Floor(u * Billows);
                var place = new Vector2(u * Billows - picture, v) * 2 - Vector2.One;
                var at = place + new Vector2(picture * 9, 0);
                var curls =
                    0.6f * Noise.At(at.X * 1.9f, at.Y * 1.9f)
                    + 0.3f * Noise.At(at.X * 4.1f, at.Y * 4.1f)
                    + 0.1f * Noise.At(at.X * 9, at.Y * 9);
                var thickness = 1 - 1.1f * place.Length() + (curls - 0.5f) * 1.2f;
                var edge = Smoothing.Ramp(place.Length(), 1, 0.6f);
                var shade = Smoothing.Ramp(curls, 0.3f, 0.66f);
                return (Color.White * float.Lerp(darkest, 1.08f, shade)).WithAlpha(Smoothing.Ramp(thickness, 0, 1.05f) * edge);
            }
        );
    }

    /// <summary>Paints a white texture whose alpha is a function of the place in it: 0 to 1 across and down.</summary>
    public static Texture Paint(string name, int width, int height, Func<float, float, float> alpha) =>
        Pictures.Paint(name, width, height, (u, v) => Color.White.WithAlpha(alpha(u, v)), repeats: true);
}
