using Slipline.Content.Icons;

namespace Slipline.Content.Painting;

/// <summary>A shape in one colour. Its edge is as soft as a pixel is wide, or as its blur.</summary>
public readonly record struct Ink(Color Color, Shape Shape, float Blur = 0)
{
    /// <summary>A shape that shines: itself, and its colour fading around it.</summary>
    public static Ink[] Glowing(Color color, Shape shape, float reach) =>
        [new(color.WithAlpha(0.45f), shape, reach * 2), new(color, shape)];

    /// <summary>What is seen at a place after all inks have been laid on a ground, the first one lowest.</summary>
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
