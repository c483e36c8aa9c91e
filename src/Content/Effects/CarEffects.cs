using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>What cars throw up behind them and leave on the road.</summary>
public static class CarEffects
{
    /// <summary>A heap of soft balls.</summary>
    private static readonly Texture Cloud = PaintCloud();

    public static readonly ParticleLook TyreSmoke = new()
    {
        Rate = 42, Lifetime = (0.9f, 1.7f), Size = (0.45f, 0.8f), Growth = 4.5f, Speed = (0.2f, 1), Spread = 70, Gravity = -0.5f, Drag = 1,
        StartColor = Color.Hex(0xE8E4E2, 0.34f), EndColor = Color.Hex(0xD8D4D6, 0), MaxCount = 90, Map = Cloud,
    };

    public static readonly ParticleLook Dust = TyreSmoke with { StartColor = Color.Hex(0xB99A6A, 0.42f), EndColor = Color.Hex(0xC9AC7E, 0), Gravity = -0.15f };

    public static readonly ParticleLook Clods = TyreSmoke with
    {
        Rate = 30, Growth = 2.2f, Size = (0.25f, 0.5f), StartColor = Color.Hex(0x6E6A3A, 0.45f), EndColor = Color.Hex(0x8A8050, 0), Gravity = 0.8f,
    };

    public static readonly ParticleLook CrashSparks = new()
    {
        Rate = 220, Burst = 14, Duration = 0.18f, Lifetime = (0.25f, 0.7f), Size = (0.035f, 0.06f), Speed = (3, 11), Spread = 75, Gravity = 9, Drag = 0.8f,
        StartColor = Color.Hex(0xFFE2A0) * 3, EndColor = Color.Hex(0xFF5A10, 0), Glows = true, Streak = 0.035f, MaxCount = 120,
    };

    public static readonly ParticleLook ScrapeSparks = CrashSparks with { Rate = 9, Burst = 0, Duration = 0.25f, Speed = (2, 7) };

    public static readonly ParticleLook Flames = new()
    {
        Rate = 130, Burst = 5, Duration = 0.09f, Lifetime = (0.05f, 0.13f), Size = (0.14f, 0.26f), Growth = 0.35f, Speed = (2.5f, 5), Spread = 9,
        StartColor = Color.Hex(0xFFC870) * 2.6f, EndColor = Color.Hex(0x5070FF, 0), Glows = true, MaxCount = 24,
    };

    public static Material Marks(string name, Color color) =>
        new(name) { BaseColor = color, Surface = Surface.Transparent, IsDecal = true, Smoothness = 0, BaseMap = Strip };

    /// <summary>Dense in the middle of the tyre, frayed at its edges.</summary>
    private static readonly Texture Strip = EffectTextures.Paint("skid strip", 32, 64, static (x, y) =>
    {
        var edge = Math.Clamp((0.5f - MathF.Abs(x - 0.5f)) * 5, 0, 1);
        var grooves = 0.78f + 0.22f * MathF.Sin(x * 5 * MathF.Tau);
        return edge * grooves * (0.85f + 0.15f * MathF.Sin(y * MathF.Tau * 3 + x * 9));
    });

    /// <summary>The dark under a car, where no sky reaches.</summary>
    public static readonly Texture UnderCar = EffectTextures.Paint("under car", 32, 64, static (x, y) =>
    {
        static float Side(float t) => Math.Clamp((0.5f - MathF.Abs(t - 0.5f)) * 4.5f, 0, 1);
        var (across, along) = (Side(x), Side(y));
        return across * across * (3 - 2 * across) * along * along * (3 - 2 * along);
    });

    private static Texture PaintCloud()
    {
        var random = new RandomSource(5);
        var balls = new (Vector2 Place, float Radius)[22];
        for (var i = 0; i < balls.Length; i++)
        {
            var (angle, distance) = (random.Range(0, MathF.Tau), random.Range(0, 0.25f));
            balls[i] = (new Vector2(0.5f + MathF.Cos(angle) * distance, 0.5f + MathF.Sin(angle) * distance), random.Range(0.1f, 0.24f));
        }
        return EffectTextures.Paint("cloud", 64, 64, (x, y) =>
        {
            var clear = 1f;
            foreach (var (place, radius) in balls)
            {
                var inside = Math.Clamp(1 - Vector2.Distance(place, new Vector2(x, y)) / radius, 0, 1);
                clear *= 1 - 0.42f * inside * inside * (3 - 2 * inside);
            }
            return 1 - clear;
        });
    }
}
