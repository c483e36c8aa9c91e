/*
 * Synthesizes the sounds of a car's machinery and of traffic, sample by sample, from noise,
 * filters and EngineVoice. All pairs each name with a function that builds a SampleBuffer, so
 * listing the sounds computes none of them. The builders layer parts with Add and then set the
 * level: the car sounds end in Peak, the traffic sounds in Loudness. Filters, counters and phases
 * captured by a layer change with every sample, so they rely on Add calling the function in order
 * of time.
 */
using Slipline.Engine.Sound;
using Slipline.Game.Vehicle;
using static Slipline.Content.Sounds.Tones;

namespace Slipline.Content.Sounds;

/// <summary>Gearbox, exhaust, horn and starter sounds, and the engine of traffic cars.</summary>
public static class MachineSounds
{
    public static IEnumerable<BakedSound> All =>
        [
            new("car/shift", Shift, Sources),
            new("car/blow-off", BlowOff, Sources),
            .. Enumerable.Range(1, 4).Select(static i => new BakedSound($"car/pop-{i}", () => Pop((uint)i), Sources)),
            .. EngineCharacter.All.Select(static engine => new BakedSound($"car/start-{engine.Name}", () => StartEngine(engine), Sources)),
            new("traffic/car", () => Traffic(EngineCharacter.Four, 2300, 0.35f, 520), Sources),
            new("traffic/van", () => Traffic(EngineCharacter.Six, 1900, 0.45f, 420), Sources),
            new("traffic/truck", () => Traffic(EngineCharacter.EightCrossed, 1300, 0.9f, 300), Sources),
            new("traffic/horn-car", () => Horn(415, 523), Sources),
            new("traffic/horn-truck", () => Horn(196, 247), Sources),
        ];

    private static readonly string[] Sources = ["src/Content/Sounds/MachineSounds.cs", "src/Game/Vehicle/EngineSound"];

    private static SampleBuffer Shift()
    {
        var (lever, dogs) = (new WhiteNoise(71), new WhiteNoise(72));
        StateFilter click = default,
            clunk = default;
        click.Set(2900, 2.5f, SampleBuffer.Rate);
        clunk.Set(620, 1.6f, SampleBuffer.Rate);
        // The click comes at once, the thump and clunk 28 ms later, and the ring 2 ms after those.
        // Peak comes last, so the gains only set the balance between the layers.
        return new SampleBuffer(0.22f)
            .Add(t => click.Band(lever.Next() * Strike(t, 0.0004f, 0.004f)), 1.1f)
            .Add(t => Thump(t, 420, 190, 0.012f, 0.022f), 0.4f, 0.028f)
            .Add(t => clunk.Band(dogs.Next() * Strike(t, 0.0006f, 0.011f)), 1.5f, 0.028f)
            .Add(t => Strike(t, 0.0005f, 0.018f) * Sine(1370 * t), 0.16f, 0.03f)
            .Fade(0, 0.03f)
            .Peak(0.7f);
    }

    /// <summary>The turbocharger's blow-off valve.</summary>
    private static SampleBuffer BlowOff()
    {
        var air = new WhiteNoise(75);
        StateFilter valve = default;
        var count = 0;
        return new SampleBuffer(0.5f)
            .Add(t =>
            {
                // Retuning on one sample in 32, or 1,500 times a second, saves an Exp and a Set on
                // the others. The count starts at 0, so the valve is tuned before its first use.
                // The frequency falls from 5,000 towards 1,400 and is near 2,724 after 0.11 s.
                if (count++ % 32 == 0)
                    valve.Set(1400 + 3600 * MathF.Exp(-t / 0.11f), 1.3f, SampleBuffer.Rate);
                return valve.Band(air.Next()) * Strike(t, 0.012f, 0.1f) * (0.8f + 0.2f * Sine(t * 34));
            })
            .Fade(0, 0.05f)
            .Peak(0.5f);
    }

    private static SampleBuffer Pop(uint seed)
    {
        var burst = new WhiteNoise(seed * 17 + 80);
        StateFilter pipe = default;
        pipe.Set(480 + 130 * seed, 0.9f, SampleBuffer.Rate);
        var buffer = new SampleBuffer(0.35f);
        // Seeds 1 to 4 give 2, 3, 1 and 2 bursts, 55 ms apart, with noise gains of 2.2, 1.1 and
        // 0.73. The bursts share the filter and the noise, so no two are the same.
        for (var i = 0; i < 1 + seed % 3; i++)
        {
            buffer.Add(t => pipe.Band(burst.Next() * Strike(t, 0.0005f, 0.012f)), 2.2f / (1 + i), 0.055f * i);
            buffer.Add(t => Thump(t, 330 + 30 * seed, 130, 0.015f, 0.03f), 0.25f / (1 + i), 0.055f * i);
        }
        return Reverb.Around(buffer, 0.15f, 0.35f, 0.4f).Fade(0, 0.05f).Peak(0.9f);
    }

    /// <summary>The starter turns the engine over, it catches, flares up and settles.</summary>
    private static SampleBuffer StartEngine(EngineCharacter character)
    {
        // The second at which the engine starts to sound. The starter fades out over the next 0.12
        // s, so the two overlap.
        const float catches = 0.85f;
        var buffer = new SampleBuffer(3.4f);
        var brushes = new WhiteNoise(91);
        StateFilter housing = default;
        housing.Set(1150, 1.1f, SampleBuffer.Rate);
        var turns = 0f;
        buffer.Add(
            t =>
            {
                if (t > catches + 0.12f)
                    return 0;
                // Each compression slows the starter down.
                var strain = 0.5f + 0.5f * Sine(t * character.Banks.Length * 1.15f);
                // The phase is summed per sample because the speed varies; multiplying a changing
                // speed by t would make the phase jump. Strain pulls the speed from 430 down to
                // 335 turns a second, and the first 50 ms ramp it up from zero.
                turns += (430 - 95 * strain) * Math.Min(1, t / 0.05f) / SampleBuffer.Rate;
                var gear = (turns - MathF.Floor(turns)) * 2 - 1;
                var left = Math.Clamp((catches + 0.12f - t) / 0.12f, 0, 1);
                return left
                    * (
                        housing.Band(gear + 0.5f * brushes.Next()) * (0.6f + 0.4f * strain)
                        + 0.3f * Sine(t * character.Banks.Length * 1.15f * 8) * strain
                    );
            },
            0.3f
        );

        var engine = new EngineVoice(character) { Rpm = 400 };
        var running = new SampleBuffer(3.4f - catches);
        // Speed and load change once per block of 480 samples, which is 10 ms. Min shortens the
        // last block when the length is no multiple of 480.
        for (var at = 0; at < running.Length; at += 480)
        {
            var t = at / (float)SampleBuffer.Rate;
            // The flare is strongest at 0.12 s, where 900 + 2600 * 0.766 gives about 2,891 rpm,
            // and then sinks towards idle at 900.
            var flare = MathF.Exp(-t / 0.45f) * Math.Min(1, t / 0.12f);
            (engine.Rpm, engine.Load) = (900 + 2600 * flare, t < 0.28f ? 0.9f : 0.05f);
            engine.Fill(running.Left.AsSpan(at, Math.Min(480, running.Length - at)));
        }
        return buffer.Add(running.Fade(0.03f, 0.5f), 1.3f, catches).Fade(0.005f, 0.4f).Peak(0.85f);
    }

    /// <summary>A traffic car: a plain engine note and rolling tyres.</summary>
    private static SampleBuffer Traffic(EngineCharacter character, float rpm, float engineGain, float tyreHertz)
    {
        var engine = new EngineVoice(character, 5) { Rpm = rpm, Load = 0.45f };
        // The first second is thrown away, so the loop begins with an engine that has already been
        // running.
        engine.Fill(new float[SampleBuffer.Rate]);
        var buffer = new SampleBuffer(2.5f);
        engine.Fill(buffer.Left);
        // This must come before the road noise is added, or engineGain would scale the tyres too.
        buffer.Each(sample => sample * engineGain);
        var road = new WhiteNoise(97);
        StateFilter tread = default,
            air = default;
        tread.Set(tyreHertz * 1.7f, 0.8f, SampleBuffer.Rate);
        air.Set(tyreHertz * 5, 0.6f, SampleBuffer.Rate);
        return buffer
            .Add(_ =>
            {
                // Both filters get the same noise sample, so tread and air are two colours of one
                // sound. Loop then takes 0.35 s off the end, and Loudness measures only what is
                // left.
                var rolling = road.Next();
                return 0.5f * tread.Band(rolling) + 0.14f * air.Band(rolling);
            })
            .Loop(0.35f)
            .Loudness(-17);
    }

    private static SampleBuffer Horn(float low, float high)
    {
        StateFilter trumpet = default;
        trumpet.Set(low * 4.2f, 1.1f, SampleBuffer.Rate);
        return new SampleBuffer(0.75f)
            .Add(t =>
            {
                // Tanh flattens the tops of the two sines, which adds the overtones that the
                // filter picks out. A quarter of the unfiltered tone is kept for the body.
                var reed = MathF.Tanh(2.4f * Sine(low * t)) + MathF.Tanh(2.4f * Sine(high * t));
                return trumpet.Band(reed) + 0.25f * reed;
            })
            .Fade(0.02f, 0.05f)
            .Loudness(-14);
    }
}
