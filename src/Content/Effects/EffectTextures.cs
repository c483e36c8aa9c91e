using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>Paints the small pictures of effects.</summary>
public static class EffectTextures
{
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

    /// <summary>Paints a white texture whose alpha is a function of the place in it: 0 to 1 across and down.</summary>
    public static Texture Paint(string name, int width, int height, Func<float, float, float> alpha) =>
        Pictures.Paint(name, width, height, (u, v) => Color.White.WithAlpha(alpha(u, v)), repeats: true);
}
