using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>Paints small white pictures whose alpha is the shape.</summary>
public static class EffectTextures
{
    /// <summary>Paints a texture from a function of the distance from the middle (1 at the edge) and the angle.</summary>
    public static Texture Round(string name, int size, Func<float, float, float> alpha) =>
        Paint(
            name,
            size,
            size,
            (u, v) =>
            {
                var (x, y) = (u * 2 - 1, v * 2 - 1);
                var distance = MathF.Sqrt(x * x + y * y);
                return distance >= 1 ? 0 : alpha(distance, MathF.Atan2(y, x));
            }
        );

    /// <summary>Paints a texture from a function of the place in it: 0 to 1 across and down.</summary>
    public static Texture Paint(string name, int width, int height, Func<float, float, float> alpha) =>
        Pictures.Paint(name, width, height, (u, v) => Color.White.WithAlpha(alpha(u, v)), repeats: true);
}
