using Slipline.Content.Icons;

namespace Slipline.Content.Painting;

/// <summary>A shape in one colour. Its edge is one pixel soft, or as soft as its blur.</summary>
public readonly record struct Ink(Color Color, Shape Shape, float Blur = 0)
{
    /// <summary>A glowing shape: the shape itself, and its colour fading around it.</summary>
    public static Ink[] Glowing(Color color, Shape shape, float reach) =>
        [new(color.WithAlpha(0.45f), shape, reach * 2), new(color, shape)];

    /// <summary>The colour at a point after all inks have been blended onto the ground, the first one lowest.</summary>
    public static Color Lay(Color ground, ReadOnlySpan<Ink> inks, Vector2 at, float pixel)
    {
        foreach (var (color, shape, blur) in inks)
        {
            var cover = color.A * Smoothing.Ramp(0.5f - shape(at) / (blur + pixel * 1.3f));
            if (cover <= 0)
                continue;
            var alpha = cover + ground.A * (1 - cover);
            ground = Color.Lerp(ground, color, cover / alpha).WithAlpha(alpha);
        }
        return ground;
    }
}
