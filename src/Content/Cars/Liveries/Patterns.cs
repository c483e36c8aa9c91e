using Slipline.Content.Icons;
using Slipline.Content.Painting;

namespace Slipline.Content.Cars;

/// <summary>The patterns of liveries. Each is 1 inside and 0 outside, with a soft edge of about a centimetre.</summary>
public static class Patterns
{
    private const float Edge = 0.009f;
    private const float FlankFrom = 0.7f;

    /// <summary>A stripe along the car, over bonnet, roof and tail, this far from the middle; a mirrored pair unless in the middle.</summary>
    public static Pattern Stripe(float from, float to) => place => Between(MathF.Abs(place.X), from <= 0 ? -1 : from, to);

    /// <summary>A band around the car that rises towards the tail.</summary>
    public static Pattern Belt(float low, float high, float rise = 0) => place => Between(place.Y + place.Z * rise, low, high);

    /// <summary>A band that runs low along the doors, and from a place on sweeps up over the tail.</summary>
    public static Pattern Sweep(float low, float high, float from) =>
        place =>
        {
            var lift = MathF.Max(0, from - place.Z);
            return Between((place.Y - lift * lift * 0.5f - low) / (1 + lift * 1.1f), 0, high - low);
        };

    /// <summary>Everything behind a slanted line.</summary>
    public static Pattern Behind(float z, float slant) => place => Inside(z - place.Z + (place.Y - 0.5f) * slant);

    /// <summary>Slanted bars over the car, ever thinner towards the tail.</summary>
    public static Pattern Slashes(float from, int count, float width = 0.16f, float slant = -0.6f) =>
        place =>
        {
            var behind = from - place.Z + (place.Y - 0.5f) * slant + Edge;
            var number = MathF.Floor(behind / (width * 1.5f));
            return number < 0 || number >= count ? 0 : Between(behind - number * width * 1.5f, Edge, width * (1 - number / count * 0.8f));
        };

    /// <summary>Dots that grow from nothing at one place along the car until they close at another.</summary>
    public static Pattern Dots(float from, float to, float pitch = 0.11f) =>
        place =>
        {
            var around = MathF.Atan2(MathF.Abs(place.X), place.Y);
            var off = new Vector2(
                MathF.IEEERemainder((place.Z + around) * 0.707f, pitch),
                MathF.IEEERemainder((place.Z - around) * 0.707f, pitch)
            );
            return Inside((place.Z + place.Y * 0.5f - from) / (to - from) * pitch * 0.75f - off.Length());
        };

    /// <summary>Flames from the nose back to about a place.</summary>
    public static Pattern Flames(float to) =>
        place =>
        {
            var tongue = (MathF.Atan2(MathF.Abs(place.X), place.Y) + 0.035f * MathF.Sin(place.Z * 7)) / 0.17f;
            var length = 0.9f + 0.35f * MathF.Sin(MathF.Round(tongue) * 2.4f);
            return Inside((place.Z - to - 1.2f + length * MathF.Pow(1 - 2 * MathF.Abs(tongue - MathF.Round(tongue)), 0.7f)) * 0.12f);
        };

    /// <summary>A disc for a starting number, on both doors.</summary>
    public static Pattern Roundel(float z, float y, float radius) => OnDoors(z, new(() => Shapes.Circle(0, y, radius)));

    /// <summary>A number or a word on both sides.</summary>
    public static Pattern Writing(string text, float z, float y, float height) => OnDoors(z, new(() => Lettering.Racy(text, 0, y, height)));

    /// <summary>Random polygons that cover a share of the body.</summary>
    public static Pattern Shards(float size, float share) =>
        place =>
        {
            var (u, v) = (
                (place.Z + place.Y * 1.2f + MathF.Abs(place.X) * 0.7f) / size,
                (place.Y * 2 - place.Z * 0.5f - MathF.Abs(place.X) * 1.5f) / size
            );
            var (across, up) = (u - MathF.Floor(u), v - MathF.Floor(v));
            var roll = MathF.Abs(MathF.Sin(MathF.Floor(u) * 12.9f + MathF.Floor(v) * 78.2f + (across > up ? 4 : 0)) * 437.5f % 1);
            return roll > share
                ? 0
                : Inside(
                    MathF.Min(MathF.Abs(across - up), MathF.Min(MathF.Min(across, 1 - across), MathF.Min(up, 1 - up))) * size * 0.4f - Edge
                );
        };

    /// <summary>Fades in from one place along the car to another.</summary>
    public static Pattern Fade(float from, float to) => place => Smoothing.Ramp(place.Z, from, to);

    /// <summary>Creates the lettering only when it is painted, by the build: the game ships no font files.</summary>
    private static Pattern OnDoors(float z, Lazy<Shape> shape) =>
        place => MathF.Abs(place.X) < FlankFrom ? 0 : Inside(-shape.Value(new((place.Z - z) * MathF.Sign(place.X), place.Y)));

    private static float Between(float value, float from, float to) => Inside(value - from) * Inside(to - value);

    private static float Inside(float depth) => Math.Clamp(depth / Edge + 0.5f, 0, 1);
}
