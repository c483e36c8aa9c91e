using Slipline.Engine.Sound;
using static Slipline.Content.Sounds.Tones;

namespace Slipline.Content.Sounds;

/// <summary>Crash sounds, from a light touch to a heavy impact.</summary>
public static class CrashSounds
{
    /// <summary>The impacts, from light to heavy.</summary>
    public static readonly string[] Names =
    [
        "crash/nudge",
        "crash/bump",
        "crash/knock",
        "crash/hit",
        "crash/slam",
        "crash/smash",
        "crash/pile-up",
        "crash/wreck",
    ];

    public static IEnumerable<BakedSound> All =>
        Names.Select(
            (name, i) => new BakedSound(name, () => Crash((uint)i + 61, i / (Names.Length - 1f)), "src/Content/Sounds/CrashSounds.cs")
        );

    private static SampleBuffer Crash(uint seed, float weight)
    {
        var random = new RandomSource(seed);
        var buffer = new SampleBuffer(0.5f + 1.3f * weight);
        var (blow, crumple) = (new WhiteNoise(seed), new WhiteNoise(seed + 1));
        StateFilter dull = default,
            crush = default;
        dull.Set(700 + 900 * weight, 0.7f, SampleBuffer.Rate);
        crush.Set(1500, 0.6f, SampleBuffer.Rate);

        buffer.Add(t => Thump(t, 260, 85, 0.03f, 0.05f + 0.05f * weight), 0.6f + 0.3f * weight);
        buffer.Add(t => dull.Low(blow.Next() * Strike(t, 0.001f, 0.02f + 0.05f * weight)), 2.4f);
        // Sheet metal buckles in several short steps.
        buffer.Add(
            t =>
                crush.Band(
                    crumple.Next() * Strike(t, 0.004f, 0.05f + 0.12f * weight) * (Sine(t * 31 + 2 * Sine(t * 7)) > 0.1f ? 1 : 0.25f)
                ),
            1.6f + 3.4f * weight
        );
        for (var i = 0; i < 9 + 9 * weight; i++)
        {
            var (hertz, ring, start) = (
                random.Range(170, 900) * (1 + i * 0.22f),
                random.Range(0.02f, 0.05f + 0.07f * weight),
                random.Range(0, 0.02f)
            );
            var turn = random.Value();
            buffer.Add(t => Strike(t, 0.0008f, ring) * Sine(hertz * t + turn), 0.35f / (1 + 0.12f * i), start);
        }
        if (weight > 0.4f)
        {
            Smash(buffer, seed, weight);
            Debris(buffer, random, weight);
        }
        // Saturated, the blow carries further than its peak.
        return Reverb.Around(buffer, 0.12f, 0.5f, 0.5f, 0.5f).Peak(2).Each(MathF.Tanh).Fade(0, 0.08f).Peak(0.5f + 0.35f * weight);
    }

    /// <summary>A deep boom, bursting glass, and the thud of the car as it drops back onto its wheels.</summary>
    private static void Smash(SampleBuffer buffer, uint seed, float weight)
    {
        var noise = new WhiteNoise(seed + 2);
        StateFilter glass = default;
        glass.Set(5200, 0.8f, SampleBuffer.Rate);
        buffer.Add(t => Thump(t, 170, 70, 0.05f, 0.16f), 0.6f * weight);
        buffer.Add(t => glass.Band(noise.Next() * Strike(t, 0.002f, 0.14f)), 2.4f * weight, 0.025f);
        buffer.Add(t => Thump(t, 210, 90, 0.02f, 0.05f), 0.7f * weight, 0.22f + 0.24f * weight);
    }

    /// <summary>Glass and broken parts that fall to the ground afterwards. The first of them are lost in the blow.</summary>
    private static void Debris(SampleBuffer buffer, RandomSource random, float weight)
    {
        for (var i = 0; i < 70 * weight; i++)
        {
            var (hertz, ring, start) = (
                random.Range(900, 8200),
                random.Range(0.006f, 0.035f),
                0.05f + 1.3f * weight * random.Value() * random.Value()
            );
            buffer.Add(
                new SampleBuffer(ring * 7).Add(t => Strike(t, 0.0003f, ring) * (Sine(hertz * t) + 0.5f * Sine(hertz * 1.51f * t))),
                MathF.Min(0.8f, 0.25f + start) * random.Value(),
                start
            );
        }
    }
}
