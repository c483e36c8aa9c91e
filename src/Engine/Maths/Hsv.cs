/*
 * Computes each colour channel from one shared formula that differs only in its shift around the
 * hue circle.
 */
namespace Slipline.Engine.Maths;

/// <summary>A colour as hue, saturation and value, each 0 to 1.</summary>
public readonly record struct Hsv(float Hue, float Saturation, float Value)
{
    public Color ToColor()
    {
        var (hue, saturation, value) = this;
        return new Color(Channel(5), Channel(3), Channel(1));

        float Channel(float shift)
        {
            // Hue 0 gives k = 5, 3 and 1, so only red keeps the full value.
            var k = (shift + hue * 6) % 6;
            // The remainder keeps the sign of a negative hue, so it is wrapped back into 0 to 6.
            if (k < 0)
                k += 6;
            return value - value * saturation * Math.Clamp(MathF.Min(k, 4 - k), 0, 1);
        }
    }
}
