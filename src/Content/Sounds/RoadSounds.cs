/*
 * Synthesizes the continuous sounds of driving: wind, brakes, skids and scraping. All maps each
 * name to its builder, and Scatter serves both gravel and grass with different grain settings.
 * Each builder fills a mono buffer, then calls Loop and Loudness in that order. Loop cuts off the
 * blended end, so the buffer must be longer than the wanted loop, and Loudness then measures just
 * the part that stays.
 */
using Slipline.Engine.Sound;
using static Slipline.Content.Sounds.Tones;

namespace Slipline.Content.Sounds;

/// <summary>Wind, and tyres on different surfaces. All of these sounds loop.</summary>
public static class RoadSounds
{
    public static IEnumerable<BakedSound> All =>
        [
            new("road/wind", Wind, Source),
            new("road/brakes", Brakes, Source),
            new("road/skid-asphalt", Squeal, Source),
            new("road/skid-gravel", () => Scatter(seed: 5, grains: 420, low: 900, high: 4200, rumble: 0.5f), Source),
            new("road/skid-grass", () => Scatter(seed: 9, grains: 160, low: 350, high: 1500, rumble: 0.9f), Source),
            new("road/scrape", Scrape, Source),
        ];

    private const string Source = "src/Content/Sounds/RoadSounds.cs";

    private static SampleBuffer Wind()
    {
        var (noise, gusts) = (new WhiteNoise(3), new WhiteNoise(4));
        StateFilter roar = default,
            hiss = default,
            mild = default;
        mild.Set(2400, 0.7f, SampleBuffer.Rate);
        Smoother gust = default,
            flutter = default;
        gust.Set(0.5f, SampleBuffer.Rate);
        flutter.Set(6, SampleBuffer.Rate);
        var count = 0;
        return new SampleBuffer(6)
            .Add(_ =>
            {
                // Both smoothers draw from the same noise in turn, first the slow gusts, then the
                // faster flutter. Strength moves around 1 and drives the filters as well as the
                // level, so a stronger gust is both brighter and louder.
                var strength = 1 + 40 * gust.Next(gusts.Next()) + 6 * flutter.Next(gusts.Next());
                // Strength changes slowly, so tuning the filters on one sample in 64, or 750 times
                // a second, is enough.
                if (count++ % 64 == 0)
                {
                    roar.Set(240 + 130 * strength, 0.6f, SampleBuffer.Rate);
                    hiss.Set(1500 + 500 * strength, 0.5f, SampleBuffer.Rate);
                }
                var air = noise.Next();
                return mild.Low(roar.Band(air) + 0.16f * hiss.Band(air)) * (0.75f + 0.25f * strength);
            })
            .Loop(0.8f)
            .Loudness(-19);
    }

    /// <summary>Tyre squeal: a stick-slip oscillation of two slightly detuned tyres.</summary>
    private static SampleBuffer Squeal()
    {
        var buffer = new SampleBuffer(4);
        // Three layers with their own pitch and gain. Each uses its seed and the next one, so
        // seeds must be at least two apart to keep the layers' noise different.
        foreach (var (pitch, seed, gain) in new[] { (705f, 11u, 1f), (842f, 23u, 0.8f), (1190f, 31u, 0.35f) })
        {
            var (noise, drift) = (new WhiteNoise(seed), new WhiteNoise(seed + 1));
            Smoother wander = default,
                shiver = default,
                force = default;
            StateFilter carcass = default,
                edge = default,
                scrub = default;
            wander.Set(1.3f, SampleBuffer.Rate);
            shiver.Set(45, SampleBuffer.Rate);
            force.Set(7, SampleBuffer.Rate);
            carcass.Set(pitch * 1.5f, 1.4f, SampleBuffer.Rate);
            edge.Set(4200, 0.7f, SampleBuffer.Rate);
            scrub.Set(3000, 0.8f, SampleBuffer.Rate);
            var turns = 0f;
            buffer.Add(
                _ =>
                {
                    // Summing the phase keeps the wave unbroken while the pitch wanders. The drift
                    // noise is read three times per sample, for wander, shiver and force, and the
                    // order of these reads is part of the sound.
                    turns += pitch * (1 + 6 * wander.Next(drift.Next()) + 0.35f * shiver.Next(drift.Next())) / SampleBuffer.Rate;
                    // Keeps turns from 0 up to 1, as the next step needs. There slip climbs from
                    // -1 through 0 at 0.39 to 1 at 0.78, then drops back to -1 in the remaining 22
                    // percent.
                    turns -= MathF.Floor(turns);
                    // The tyre sticks slowly and slips at once, which gives a sawtooth.
                    var slip = turns < 0.78f ? turns / 0.78f * 2 - 1 : 1 - (turns - 0.78f) / 0.22f * 2;
                    // The limits keep the squeal from stopping altogether or bursting out when the
                    // random force swings far.
                    var grip = Math.Clamp(0.75f + 9 * force.Next(drift.Next()), 0.15f, 1.3f);
                    var rubber = edge.Low(carcass.Band(MathF.Tanh(1.4f * slip)) + 0.25f * slip);
                    return grip * rubber + 1.8f * grip * scrub.Band(noise.Next());
                },
                gain
            );
        }
        return buffer.Loop(0.6f).Loudness(-17);
    }

    private static SampleBuffer Brakes()
    {
        var noise = new WhiteNoise(41);
        StateFilter pads = default,
            drum = default;
        pads.Set(2600, 3, SampleBuffer.Rate);
        drum.Set(320, 1, SampleBuffer.Rate);
        return new SampleBuffer(3)
            .Add(t =>
            {
                // One noise sample feeds both filters, and the slow sine moves the level between
                // 0.6 and 1.
                var rub = noise.Next();
                return (0.8f * pads.Band(rub) + drum.Band(rub)) * (0.8f + 0.2f * Sine(t * 9));
            })
            .Loop(0.4f)
            .Loudness(-22);
    }

    /// <summary>Many small stones or stalks over the sound of rolling.</summary>
    private static SampleBuffer Scatter(uint seed, int grains, float low, float high, float rumble)
    {
        var buffer = new SampleBuffer(4);
        var random = new RandomSource(seed);
        // Grains counts per second and the buffer lasts 4 s, so 420 means 1,680 stones.
        for (var i = 0; i < grains * 4; i++)
        {
            // A start just below zero lets a grain be under way when the buffer begins; Add skips
            // the part before it.
            var (start, size, noise) = (random.Range(-0.02f, 4), random.Value(), new WhiteNoise(seed + (uint)i));
            StateFilter stone = default;
            // Spreads the pitches evenly by ratio, not by difference: between 900 and 4,200 a draw
            // of 0.5 gives about 1,944. Low must be above zero.
            stone.Set(low * MathF.Pow(high / low, random.Value()), random.Range(0.8f, 4), SampleBuffer.Rate);
            var length = random.Range(0.004f, 0.02f);
            // Each grain gets a buffer of its own, 24 to 120 ms long. Added straight to the big
            // buffer, its function would run on to the end of the 4 s for every grain.
            var grain = new SampleBuffer(length * 6).Add(t => stone.Band(noise.Next() * Strike(t, 0.0005f, length)));
            // Squaring the size makes loud stones rare: the gain runs from 0.2 to 1.2, but a
            // middle draw of 0.5 gives just 0.45.
            buffer.Add(grain, 0.2f + size * size, start);
        }
        var ground = new WhiteNoise(seed + 7);
        StateFilter roll = default;
        roll.Set(210, 0.7f, SampleBuffer.Rate);
        return buffer.Add(_ => roll.Band(ground.Next()), rumble).Loop(0.5f).Loudness(-18);
    }

    /// <summary>Bodywork that scrapes along a rail.</summary>
    private static SampleBuffer Scrape()
    {
        var (noise, pressure) = (new WhiteNoise(51), new WhiteNoise(52));
        Smoother force = default;
        force.Set(14, SampleBuffer.Rate);
        var sheet = new StateFilter[7];
        // Seven narrow resonances from 410 up to about 4,359. The added 37 * i keeps their ratios
        // uneven, as in sheet metal. The filters are structs, so they must be set and used in
        // place in the array; a copy would lose its state.
        for (var i = 0; i < sheet.Length; i++)
            sheet[i].Set(410 * MathF.Pow(1.47f, i) + 37 * i, 14, SampleBuffer.Rate);
        return new SampleBuffer(3)
            .Add(_ =>
            {
                // The lower limit of 0 lets the contact break off for moments.
                var rub = noise.Next() * Math.Clamp(0.7f + 12 * force.Next(pressure.Next()), 0, 1.5f);
                var sound = 0.12f * rub;
                for (var i = 0; i < sheet.Length; i++)
                    sound += sheet[i].Band(rub) / (1 + 0.25f * i);
                return sound;
            })
            .Loop(0.4f)
            .Loudness(-17);
    }
}
