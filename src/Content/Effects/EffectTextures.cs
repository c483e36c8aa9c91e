using Slipline.Content.Painting;
using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>Paints the small pictures of effects.</summary>
public static class EffectTextures
{
    /// <summary>
    /// A billow of thick smoke or steam: balls that are lit from above, and thin out to a ragged edge. Particles that use it hardly turn,
    /// or the light would come from all sides.
    /// </summary>
    public static readonly Texture Billow = PaintBillow();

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

    private static Texture PaintBillow()
    {
        const int size = 128;
        const float softness = 0.9f;
        var light = Vector3.Normalize(new Vector3(-0.35f, 0.8f, 0.45f));
        var random = new RandomSource(11);
        var balls = new (Vector2 Place, float Radius)[17];
        for (var i = 0; i < balls.Length; i++)
        {
            // The larger ones in the middle.
            var (angle, distance) = (i * 2.4f, 0.29f * MathF.Sqrt(i / (float)balls.Length));
            var place = new Vector2(0.5f + MathF.Cos(angle) * distance, 0.5f + MathF.Sin(angle) * distance);
            balls[i] = (place, float.Lerp(0.2f, 0.1f, distance / 0.29f) + random.Range(0, 0.06f));
        }
        return Pictures.Paint(
            "billow",
            size,
            size,
            (x, y) =>
            {
                var at = new Vector2(x + (Noise.At(x * 9, y * 9) - 0.5f) * 0.07f, y + (Noise.At(x * 9 + 20, y * 9) - 0.5f) * 0.07f);
                var (shade, weight, clear) = (0f, 0f, 1f);
                foreach (var (place, radius) in balls)
                {
                    var off = (at - place) / radius;
                    var height = 1 - off.LengthSquared();
                    if (height <= 0)
                        continue;
                    var facing = Vector3.Dot(new(off.X, -off.Y, MathF.Sqrt(height)), light);
                    // The ball that bulges out the most gives the shade.
                    var share = MathF.Pow(height * radius, 3);
                    shade += share * (0.5f + 0.5f * facing);
                    weight += share;
                    clear *= 1 - Smoothing.Ramp(height, 0, softness) * 0.75f;
                }
                var lit = weight > 0 ? shade / weight : 0.5f;
                // Without it an old, large billow would be an even patch with an outline.
                var fromMiddle = Vector2.Distance(new(x, y), new(0.5f)) + 0.3f * (Noise.At(x * 6 + 40, y * 6) - 0.5f);
                return (Color.White * float.Lerp(0.42f, 1.1f, lit)).WithAlpha((1 - clear) * Smoothing.Ramp(fromMiddle, 0.48f, 0.08f));
            }
        );
    }

    /// <summary>Paints a white texture whose alpha is a function of the place in it: 0 to 1 across and down.</summary>
    public static Texture Paint(string name, int width, int height, Func<float, float, float> alpha) =>
        Pictures.Paint(name, width, height, (u, v) => Color.White.WithAlpha(alpha(u, v)), repeats: true);
}
