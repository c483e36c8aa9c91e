using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>The halo around a lamp.</summary>
public static class LampGlow
{
    private const float Half = 0.34f;

    /// <summary>Faces ahead. One-sided materials hide it behind the lamp, where it would stick out around the car.</summary>
    public static readonly Mesh Quad = BuildQuad();

    private static readonly Texture Star = EffectTextures.Glow(
        "lamp glow",
        64,
        static (distance, angle) =>
            MathF.Pow(1 - distance, 3) * 0.7f
            + MathF.Pow(1 - distance, 8)
            + 0.12f * MathF.Pow(MathF.Abs(MathF.Cos(angle)), 40) * (1 - distance)
    );

    public static Material Material(Color light) =>
        new("lamp glow")
        {
            BaseColor = light,
            BaseMap = Star,
            Surface = Surface.Glow,
        };

    private static Mesh BuildQuad()
    {
        var mesh = new MeshBuilder();
        mesh.Face(new(-Half, -Half, 0), new(Half, -Half, 0), new(Half, Half, 0), new(-Half, Half, 0));
        return mesh.Build("glow");
    }
}
