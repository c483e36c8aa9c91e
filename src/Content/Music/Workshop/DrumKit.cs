/*
 * Synthesises a set of drum sounds and writes them into a Track. Creating a kit renders every
 * sound once into a buffer; Play then turns a pattern into beats and calls Hit for each stroke,
 * which adds the stored buffer to the track at that beat. The sounds are built from noise, sines
 * and thumps that are shaped by envelopes and filters. The list of beats that Play returns lets a
 * piece duck other tracks under its kicks.
 */
using Slipline.Content.Sounds;
using Slipline.Engine.Sound;
using static Slipline.Content.Sounds.Tones;

namespace Slipline.Content.Music;

/// <summary>Synthesised drums. A pattern has a character for each sixteenth: x is loud, o soft, anything else a rest.</summary>
public sealed class DrumKit
{
    /// <summary>
    /// Sound, loudness and place from -1 (left) to 1 (right) for each name. A name that is not
    /// listed here makes Hit throw.
    /// </summary>
    private readonly Dictionary<string, (SampleBuffer Sound, float Gain, float Pan)> _drums = new()
    {
        ["kick"] = (Kick(), 1.1f, 0),
        ["snare"] = (Snare(), 0.75f, 0),
        ["clap"] = (Clap(), 0.5f, 0.1f),
        ["hat"] = (Hat(0.028f), 0.24f, 0.25f),
        ["open"] = (Hat(0.16f), 0.22f, 0.25f),
        ["shaker"] = (Shaker(), 0.16f, -0.35f),
        ["crash"] = (Crash(), 0.3f, -0.2f),
        ["rim"] = (Rim(), 0.3f, -0.15f),
        ["tom1"] = (Tom(52), 0.7f, -0.4f),
        ["tom2"] = (Tom(47), 0.7f, 0),
        ["tom3"] = (Tom(41), 0.75f, 0.4f),
        ["rise"] = (Rise(), 0.3f, 0),
    };

    public void Hit(Track to, string drum, float beat, float force = 1)
    {
        var (sound, gain, pan) = _drums[drum];
        var start = to.Song.SampleAt(beat);
        // Keeps the power about even wherever a drum is placed. In the middle both sides get 0.707
        // * 1.41, about 1; at -0.4 the left gets 1.26 and the right 0.64.
        var (left, right) = (
            gain * force * MathF.Cos((pan + 1) * MathF.PI / 4) * 1.41f,
            gain * force * MathF.Sin((pan + 1) * MathF.PI / 4) * 1.41f
        );
        for (var i = 0; i < sound.Length; i++)
        {
            // A sound that runs past the end goes on at the beginning, so its tail is heard when
            // the piece loops. The remainder of a negative number is negative in C#, so the start
            // must not lie before the first sample.
            var at = (start + i) % to.Song.Length;
            // Strokes add up, and a new one does not cut off the last.
            to.Left[at] += left * sound.Left[i];
            to.Right[at] += right * sound.Right[i];
        }
    }

    /// <summary>Repeats a pattern of one or more bars, and returns the beats with a stroke.</summary>
    public List<float> Play(Track to, string drum, int fromBar, int bars, string pattern)
    {
        // Spaces only help the reader. Left in, they would count as sixteenths and shift the
        // strokes.
        pattern = pattern.Replace(" ", "");
        var struck = new List<float>();
        // The pattern starts over when it runs out: 32 characters cover two bars. It needs at
        // least one character besides spaces, or the remainder below divides by zero.
        for (var step = 0; step < bars * 16; step++)
        {
            var letter = pattern[step % pattern.Length];
            if (letter is not ('x' or 'o'))
                continue;
            // Small differences in loudness make the drums sound played.
            var human = drum == "kick" ? 0 : 0.08f * Sine(step * 0.618f);
            // From bar 8, step 30 falls on beat 32 + 7.5 = 39.5. Soft strokes are listed like loud
            // ones, without their force.
            struck.Add(fromBar * 4 + step / 4f);
            Hit(to, drum, struck[^1], (letter == 'x' ? 1 : 0.5f) + human);
        }
        return struck;
    }

    private static SampleBuffer Kick()
    {
        var click = new WhiteNoise(201);
        // The tanh keeps each sample between -1 and 1 however thump and click add up: 1.25 becomes
        // about 0.95.
        return new SampleBuffer(0.5f)
            .Add(t => Thump(t, 210, 47, 0.022f, 0.13f))
            .Add(t => click.Next() * Strike(t, 0.0003f, 0.003f), 0.25f)
            .Each(static sample => MathF.Tanh(1.5f * sample))
            .Fade(0, 0.1f);
    }

    /// <summary>A snare with a gated reverb.</summary>
    private static SampleBuffer Snare()
    {
        var wires = new WhiteNoise(211);
        // The filters are structs that carry state from sample to sample. The lambda below
        // captures the variables themselves, so that state lasts through the whole sound.
        StateFilter bright = default,
            body = default;
        bright.Set(1700, 0.6f, SampleBuffer.Rate);
        body.Set(900, 0.7f, SampleBuffer.Rate);
        var buffer = new SampleBuffer(0.6f, 2)
            .Add(t => Thump(t, 330, 188, 0.012f, 0.07f), 0.7f)
            .Add(t => bright.High(body.High(wires.Next() * Strike(t, 0.0008f, 0.085f))), 0.75f);
        Reverb.Around(buffer, 0.55f, 1.6f, 0.9f, 0.2f);
        // The gate is fully open until 0.22 seconds, half open at 0.245 and shut from 0.27 on,
        // which cuts the reverb short.
        for (var i = 0; i < buffer.Length; i++)
        {
            var open = Math.Clamp((0.27f - i / (float)SampleBuffer.Rate) / 0.05f, 0, 1);
            (buffer.Left[i], buffer.Right[i]) = (buffer.Left[i] * open, buffer.Right[i] * open);
        }
        return buffer.Peak(0.9f);
    }

    private static SampleBuffer Clap()
    {
        var hands = new WhiteNoise(221);
        StateFilter palm = default;
        palm.Set(1250, 1.3f, SampleBuffer.Rate);
        var buffer = new SampleBuffer(0.5f, 2);
        // Four bursts within 30 milliseconds, like hands that do not quite meet. Only the last one
        // rings on, and it is found by its start time, so both 0.03 values must change together.
        foreach (var start in new[] { 0, 0.011f, 0.021f, 0.03f })
            buffer.Add(t => Strike(t, 0.0005f, start == 0.03f ? 0.07f : 0.006f) * hands.Next(), 0.7f, start);
        // A delegate made from a struct's method holds a copy of the struct, so the filter must be
        // set before this line.
        return Reverb.Around(buffer.Each(palm.Band), 0.3f, 0.7f, 0.7f).Fade(0, 0.1f).Peak(0.9f);
    }

    private static SampleBuffer Hat(float fade)
    {
        var hiss = new WhiteNoise(231);
        StateFilter thin = default,
            thinner = default;
        thin.Set(7200, 0.8f, SampleBuffer.Rate);
        thinner.Set(6000, 0.7f, SampleBuffer.Rate);
        return new SampleBuffer(fade * 6)
            .Add(t =>
            {
                // Six square waves, each 0.07 up or down, whose pitches are not multiples of one
                // another. Together they stay within 0.42 and sound like metal rather than a note.
                var metal = 0f;
                foreach (var hertz in (ReadOnlySpan<float>)[3170, 4187, 5233, 6091, 7411, 8623])
                    metal += Sine(hertz * t) > 0 ? 0.07f : -0.07f;
                return thinner.High(thin.High(0.7f * hiss.Next() + metal)) * Strike(t, 0.0005f, fade);
            })
            .Fade(0, fade)
            .Peak(0.9f);
    }

    private static SampleBuffer Shaker()
    {
        var beads = new WhiteNoise(241);
        StateFilter thin = default;
        thin.Set(5200, 1.1f, SampleBuffer.Rate);
        return new SampleBuffer(0.12f).Add(t => thin.Band(beads.Next()) * Swell(t, 0.1f)).Peak(0.9f);
    }

    private static SampleBuffer Rim() =>
        new SampleBuffer(0.08f)
            .Add(static t => Strike(t, 0.0003f, 0.009f) * (Sine(1720 * t) + 0.7f * Sine(2610 * t)))
            .Fade(0, 0.02f)
            .Peak(0.9f);

    private static SampleBuffer Crash()
    {
        // Each side has its own noise and filter, so the two differ and the crash sounds wide.
        var (left, right) = (new WhiteNoise(251), new WhiteNoise(252));
        StateFilter leftThin = default,
            rightThin = default;
        leftThin.Set(3600, 0.7f, SampleBuffer.Rate);
        rightThin.Set(3900, 0.7f, SampleBuffer.Rate);
        var buffer = new SampleBuffer(2.6f, 2);
        for (var i = 0; i < buffer.Length; i++)
        {
            var level = Strike(i / (float)SampleBuffer.Rate, 0.002f, 0.55f);
            (buffer.Left[i], buffer.Right[i]) = (leftThin.High(left.Next()) * level, rightThin.High(right.Next()) * level);
        }
        return buffer.Fade(0, 0.4f).Peak(0.9f);
    }

    /// <summary>
    /// The tanh comes before the reverb, so only the stroke is distorted and not its room.
    /// </summary>
    private static SampleBuffer Tom(float note) =>
        Reverb
            .Around(
                new SampleBuffer(0.8f, 2)
                    .Add(t => Thump(t, Note(note) * 1.9f, Note(note), 0.05f, 0.19f))
                    .Each(static sample => MathF.Tanh(1.3f * sample)),
                0.25f,
                0.9f
            )
            .Fade(0, 0.2f)
            .Peak(0.9f);

    /// <summary>A noise riser of about four beats that leads into the next part.</summary>
    private static SampleBuffer Rise()
    {
        // In seconds. EveningRun starts the riser exactly this long before a part, so the two must
        // change together.
        const float length = 2;
        var air = new WhiteNoise(261);
        StateFilter sweep = default;
        var count = 0;
        return new SampleBuffer(length, 2)
            .Add(t =>
            {
                var near = t / length;
                // The filter is retuned only once in 32 samples. Its frequency climbs with the
                // square of the time, from 300 through 2050 halfway to nearly 7300, and the
                // loudness rises along the same curve.
                if (count++ % 32 == 0)
                    sweep.Set(300 + 7000 * near * near, 1.4f, SampleBuffer.Rate);
                return sweep.Band(air.Next()) * near * near;
            })
            .Fade(0, 0.01f)
            .Peak(0.9f);
    }
}
