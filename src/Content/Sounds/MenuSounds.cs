/*
 * Synthesizes the short stereo sounds of menus. All maps each name to a function that builds its
 * buffer when called. Tick and Press are the building blocks for input, and RaceSounds.Chime adds
 * the notes for confirming, going back and gains. Chime brings its own reverb and level, so the
 * gain given to Add sets its share in the mix.
 */
using Slipline.Engine.Sound;
using static Slipline.Content.Sounds.Tones;

namespace Slipline.Content.Sounds;

/// <summary>The sounds of menus: soft for input, brighter for gains.</summary>
public static class MenuSounds
{
    public static IEnumerable<BakedSound> All =>
        [
            new("ui/focus", () => Tick(3400, 0.003f, 0.32f), Source),
            new("ui/click", () => Press(1).Add(Tick(2300, 0.005f, 0.8f)), Source),
            new("ui/confirm", () => Press(1.1f).Add(RaceSounds.Chime([74, 81], 0.055f, 0.1f), 0.7f, 0.01f), Source),
            new("ui/back", () => Press(0.8f).Add(RaceSounds.Chime([74, 69], 0.055f, 0.07f, 0.5f), 0.4f, 0.01f), Source),
            new("ui/refused", Refused, Source),
            new("ui/slide", Slide, Source),
            new("ui/buy", Buy, Source),
            new("ui/count", () => Tick(5200, 0.006f, 0.25f).Add(t => Bell(t, Note(93), 0.02f), 0.2f), Source),
            new("ui/reward", () => RaceSounds.Chime([74, 77, 81, 86, 89], 0.06f, 0.4f), Source),
            new("ui/unlocked", Unlocked, Source),
        ];

    private static readonly string[] Source = ["src/Content/Sounds/MenuSounds.cs", "src/Content/Sounds/RaceSounds.cs"];

    /// <summary>
    /// Peak comes last, so level is the highest sample of the result, however much the narrow
    /// filter takes away.
    /// </summary>
    private static SampleBuffer Tick(float hertz, float fade, float level)
    {
        var noise = new WhiteNoise(131);
        StateFilter tip = default;
        tip.Set(hertz, 2, SampleBuffer.Rate);
        return new SampleBuffer(0.08f, 2).Add(t => tip.Band(noise.Next() * Strike(t, 0.0004f, fade))).Fade(0, 0.02f).Peak(level);
    }

    /// <summary>
    /// No Peak here: callers mix more on top, and Buy levels the whole. The 0.9 s leave room for
    /// that, since Add drops what passes the end. The chime of ui/confirm lasts 0.81 s and starts
    /// at 0.01 s, so it fits.
    /// </summary>
    private static SampleBuffer Press(float pitch) =>
        new SampleBuffer(0.9f, 2)
            .Add(t => Thump(t, 680 * pitch, 300 * pitch, 0.01f, 0.018f), 0.3f)
            .Add(t => Strike(t, 0.001f, 0.012f) * Sine(1180 * pitch * t), 0.12f)
            .Fade(0, 0.1f);

    /// <summary>
    /// The tones at 262 and 277 Hz beat 15 times a second, which makes the buzz rough. It sounds
    /// twice, 90 ms apart.
    /// </summary>
    private static SampleBuffer Refused()
    {
        var buffer = new SampleBuffer(0.35f, 2);
        foreach (var start in new[] { 0, 0.09f })
            buffer.Add(t => Strike(t, 0.002f, 0.03f) * MathF.Tanh(1.6f * (Sine(262 * t) + 0.7f * Sine(277 * t))), 0.35f, start);
        return buffer.Fade(0, 0.05f).Peak(0.4f);
    }

    /// <summary>The whoosh of a panel or a curtain that moves across the screen.</summary>
    private static SampleBuffer Slide()
    {
        var (left, right) = (new WhiteNoise(141), new WhiteNoise(142));
        StateFilter leftAir = default,
            rightAir = default;
        var buffer = new SampleBuffer(0.45f, 2);
        // Filled directly instead of with Add, because each side has its own noise, filter and
        // level. Over the 0.45 s the left factor falls from 1 to 0.4 while the right rises from
        // 0.4 to 1, so the whoosh travels to the right.
        for (var i = 0; i < buffer.Length; i++)
        {
            var t = i / (float)SampleBuffer.Rate;
            var near = Swell(t, 0.45f);
            if (i % 32 == 0)
            {
                leftAir.Set(500 + 2600 * near, 0.9f, SampleBuffer.Rate);
                rightAir.Set(450 + 2900 * near, 0.9f, SampleBuffer.Rate);
            }
            var across = t / 0.45f;
            buffer.Left[i] = near * (1 - 0.6f * across) * leftAir.Band(left.Next());
            buffer.Right[i] = near * (0.4f + 0.6f * across) * rightAir.Band(right.Next());
        }
        return buffer.Peak(0.32f);
    }

    /// <summary>Several coins, for a payment.</summary>
    private static SampleBuffer Buy()
    {
        var buffer = Press(0.9f);
        var random = new RandomSource(151);
        for (var i = 0; i < 7; i++)
        {
            // Coins start about 45 ms apart with up to 15 ms of jitter: the first at 0.02 to 0.035
            // s, the last at 0.29 to 0.305 s. Pitch, start and pan are drawn in this order from
            // one source, so an extra draw changes the coins after it.
            var (hertz, start) = (random.Range(3900, 6400), 0.02f + 0.045f * i + random.Range(0, 0.015f));
            buffer.Add(
                t => Strike(t, 0.0006f, 0.05f) * (Sine(hertz * t) + 0.6f * Sine(hertz * 1.47f * t) + 0.3f * Sine(hertz * 2.09f * t)),
                0.09f,
                start,
                random.Range(-0.5f, 0.5f)
            );
        }
        // The chime would run on to 1.58 s, but the buffer from Press ends at 0.9 s. The closing
        // fade hides the cut.
        return Reverb.Around(buffer.Add(RaceSounds.Chime([81, 86], 0.07f, 0.2f), 0.6f, 0.24f), 0.1f, 0.5f).Fade(0, 0.15f).Peak(0.6f);
    }

    /// <summary>The fanfare for a new car.</summary>
    private static SampleBuffer Unlocked()
    {
        var air = new WhiteNoise(161);
        StateFilter rise = default;
        var count = 0;
        var buffer = new SampleBuffer(3.6f, 2).Add(
            t =>
            {
                if (t > 0.7f)
                    return 0;
                // 0.49 is 0.7 squared, so t * t / 0.49 runs from 0 to 1 over the rise. The filter
                // goes from 200 to 5,400 and stands at 1,500 halfway, at 0.35 s. The last 20 ms
                // close the noise just before the drum and the chime enter at 0.7 s.
                if (count++ % 32 == 0)
                    rise.Set(200 + 5200 * t * t / 0.49f, 1.2f, SampleBuffer.Rate);
                return rise.Band(air.Next()) * t * t / 0.49f * Math.Clamp((0.7f - t) / 0.02f, 0, 1);
            },
            0.5f
        );
        buffer.Add(t => Thump(t, 170, 74, 0.06f, 0.3f), 0.5f, 0.7f);
        return Reverb
            .Around(buffer.Add(RaceSounds.Chime([62, 69, 74, 77, 81, 86], 0.03f, 0.9f), 1.2f, 0.7f), 0.25f, 2.4f, 1.2f)
            .Fade(0, 0.8f)
            .Peak(0.85f);
    }
}
