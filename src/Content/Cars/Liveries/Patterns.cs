namespace Slipline.Content.Cars.Liveries;

/// <summary>What liveries are made of. Each gives 1 inside, 0 outside, and a soft edge of about a centimetre.</summary>
public static class Patterns
{
    private const float Edge = 0.012f;

    /// <summary>A stripe along the car, over bonnet, roof and tail, this far from the middle; a mirrored pair unless in the middle.</summary>
    public static Func<Spot, float> Stripe(float from, float to) => spot => spot.IsFlank ? 0 : Between(MathF.Abs(spot.X), from, to);

    /// <summary>A band along the sides that rises towards the tail.</summary>
    public static Func<Spot, float> SideBand(float low, float high, float rise = 0) =>
        spot => spot.IsFlank ? Between(spot.Y - spot.Z * -rise, low, high) : 0;

    /// <summary>Everything behind a slanted line.</summary>
    public static Func<Spot, float> Behind(float z, float slant) => spot => Inside(z - spot.Z + (spot.IsFlank ? spot.Y - 0.5f : 0.35f) * slant);

    /// <summary>Slanted bars around a place on the sides.</summary>
    public static Func<Spot, float> Slashes(float from, int count, float width = 0.16f, float slant = 0.6f) => spot =>
    {
        if (!spot.IsFlank) return 0;
        var place = from - spot.Z + (spot.Y - 0.5f) * slant;
        var number = MathF.Floor(place / (width * 1.7f));
        return number < 0 || number >= count ? 0 : Between(place - number * width * 1.7f, 0, width * (1 - number / count * 0.7f));
    };

    /// <summary>A disc for a starting number, on both doors and the bonnet.</summary>
    public static Func<Spot, float> Roundel(float z, float y, float radius) =>
        spot => spot.IsFlank ? Inside(radius - new Vector2(spot.Z - z, spot.Y - y).Length()) : 0;

    /// <summary>Large dark and light triangles.</summary>
    public static Func<Spot, float> Shards(float size) => spot =>
    {
        var (u, v) = ((spot.Z + (spot.IsFlank ? spot.Y : spot.X) * 0.6f) / size, (spot.Z * 0.4f - (spot.IsFlank ? spot.Y : spot.X) * 1.2f) / size);
        return Inside((MathF.Abs(u - MathF.Round(u)) - MathF.Abs(v - MathF.Round(v))) * size * 0.5f);
    };

    /// <summary>Fades in from one place along the car to another.</summary>
    public static Func<Spot, float> Fade(float from, float to) => spot => (spot.Z - from) / (to - from);

    private static float Between(float value, float from, float to) => Inside(value - from + (from <= 0 ? 1 : 0)) * Inside(to - value);
    private static float Inside(float depth) => Math.Clamp(depth / Edge + 0.5f, 0, 1);
}
