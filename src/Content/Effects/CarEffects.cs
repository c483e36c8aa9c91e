using Slipline.Engine.Drawing;

namespace Slipline.Content.Effects;

/// <summary>What cars throw into the air and leave on the road.</summary>
public static class CarEffects
{
    private static readonly Texture Cloud = EffectTextures.Round("cloud", 64, static (distance, angle) =>
    {
        var (x, y) = (MathF.Cos(angle) * distance, MathF.Sin(angle) * distance);
        var ragged = EffectTextures.Bumps(x * 2.5f + 9, y * 2.5f + 9, 64, 3) * 0.65f + EffectTextures.Bumps(x * 6 + 9, y * 6 + 9, 64, 5) * 0.35f;
        return Math.Clamp((1 - distance) * 1.5f - ragged * 0.55f, 0, 1) * 0.9f;
    });

    private static readonly Texture Tongue = EffectTextures.Round("flame", 64, static (distance, angle) =>
        MathF.Pow(1 - distance, 1.5f) * (0.7f + 0.3f * MathF.Cos(angle * 5 + distance * 7)));

    /// <summary>Burnt rubber: thick, white, and slow to go.</summary>
    public static readonly ParticleLook TyreSmoke = new()
    {
        Map = Cloud, Rate = 42, Lifetime = (0.9f, 1.7f), Size = (0.5f, 0.8f), Growth = 4.2f, Speed = (0.3f, 1.4f), Spread = 55, Drag = 0.8f, Gravity = -0.5f,
        StartColor = new(0.93f, 0.93f, 0.95f, 0.42f), EndColor = new(0.85f, 0.86f, 0.9f, 0), MaxCount = 120,
    };

    /// <summary>From grass and earth.</summary>
    public static readonly ParticleLook Dust = TyreSmoke with
    {
        Rate = 30, StartColor = new(0.62f, 0.50f, 0.36f, 0.4f), EndColor = new(0.70f, 0.60f, 0.47f, 0), Speed = (0.8f, 2.4f), Growth = 3.4f,
    };

    /// <summary>From gravel and sand.</summary>
    public static readonly ParticleLook Grit = Dust with { StartColor = new(0.72f, 0.68f, 0.60f, 0.42f), EndColor = new(0.78f, 0.75f, 0.68f, 0) };

    /// <summary>Metal on stone.</summary>
    public static readonly ParticleLook Sparks = new()
    {
        Rate = 130, Burst = 16, Duration = 0.16f, Lifetime = (0.2f, 0.65f), Size = (0.022f, 0.04f), Growth = 0.4f, Speed = (4, 13), Spread = 42, Gravity = 9.8f, Drag = 0.3f,
        StartColor = new(1, 0.82f, 0.45f), EndColor = new(1, 0.25f, 0.05f, 0), Glows = true, Streak = 0.028f, MaxCount = 90,
    };

    /// <summary>Unburnt fuel that goes off in the pipe.</summary>
    public static readonly ParticleLook ExhaustFlame = new()
    {
        Map = Tongue, Rate = 90, Burst = 5, Duration = 0.07f, Lifetime = (0.05f, 0.13f), Size = (0.13f, 0.22f), Growth = 1.7f, Speed = (1.8f, 4.5f), Spread = 9,
        StartColor = new(0.55f, 0.65f, 1), EndColor = new(1, 0.35f, 0.05f, 0), Glows = true, MaxCount = 24,
    };

    /// <summary>What an engine breathes out.</summary>
    public static readonly ParticleLook ExhaustSmoke = new()
    {
        Map = Cloud, Rate = 9, Lifetime = (0.5f, 1), Size = (0.09f, 0.14f), Growth = 4, Speed = (0.5f, 1), Spread = 12, Gravity = -0.3f, Drag = 0.7f,
        StartColor = new(0.75f, 0.77f, 0.8f, 0.13f), EndColor = new(0.75f, 0.77f, 0.8f, 0), MaxCount = 14,
    };

    /// <summary>A damaged engine.</summary>
    public static readonly ParticleLook EngineSmoke = TyreSmoke with { Rate = 24, StartColor = new(0.12f, 0.12f, 0.13f, 0.5f), EndColor = new(0.25f, 0.25f, 0.27f, 0), Gravity = -1.4f, Size = (0.35f, 0.55f) };

    /// <summary>Rubber on the road. The picture runs along the mark and across it; vertex alpha is how hard the tyre slid.</summary>
    public static Material SkidMark { get; } = new("skid mark")
    {
        BaseColor = new(0.05f, 0.05f, 0.055f, 0.8f), Surface = Surface.Transparent, IsDecal = true, Smoothness = 0.3f,
        BaseMap = EffectTextures.Paint("skid mark", 32, 128, static (u, v) =>
        {
            var edge = MathF.Min(u, 1 - u) * 7;
            var grooves = 0.72f + 0.28f * MathF.Cos(u * MathF.Tau * 4);
            return Math.Clamp(edge, 0, 1) * grooves * (0.72f + 0.28f * EffectTextures.Bumps(u * 12, v * 32, 32, 11));
        }, repeats: true),
    };

    /// <summary>Tracks in soft ground.</summary>
    public static Material EarthMark { get; } = new("earth mark")
    {
        BaseColor = new(0.20f, 0.14f, 0.09f, 0.6f), Surface = Surface.Transparent, IsDecal = true, Smoothness = 0.05f, BaseMap = SkidMark.BaseMap,
    };
}
