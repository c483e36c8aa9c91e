/*
 * Renders single notes into a track, with the sound described by the record's settings. Play first
 * fixes each oscillator's pitch, starting phase and stereo place, then computes sample by sample:
 * the oscillators are summed, sent through two low-pass filters per channel, scaled by the volume
 * envelope and added to the track. Shape and Edge supply the waveforms. Oscillator, filter and
 * envelope state lives only within one call, so notes affect each other only by adding up in the
 * track.
 */
using Slipline.Content.Sounds;
using Slipline.Engine.Sound;

namespace Slipline.Content.Music;

public enum Wave
{
    Saw,
    Square,
    Triangle,
    Sine,
}

/// <summary>
/// A subtractive synthesiser: several detuned oscillators, a filter with its own envelope, and a volume envelope.
/// </summary>
public sealed record Synth
{
    public Wave Wave { get; init; } = Wave.Saw;

    /// <summary>The number of oscillators, their detuning in cents, and their stereo width.</summary>
    public int Voices { get; init; } = 3;
    public float Detune { get; init; } = 9;
    public float Width { get; init; } = 0.7f;

    /// <summary>The level of a sine below the other oscillators.</summary>
    public float Sub { get; init; }

    /// <summary>The volume envelope: times in seconds, and the sustained level.</summary>
    public float Attack { get; init; } = 0.005f;
    public float Decay { get; init; } = 0.2f;
    public float Sustain { get; init; } = 0.6f;
    public float Release { get; init; } = 0.15f;

    /// <summary>The filter: its cutoff in hertz, and the octaves by which each note opens it for some seconds.</summary>
    public float Cutoff { get; init; } = 1500;
    public float Sweep { get; init; } = 2;
    public float SweepTime { get; init; } = 0.15f;
    public float Resonance { get; init; } = 0.9f;

    /// <summary>The vibrato of held notes, in cents.</summary>
    public float Vibrato { get; init; }

    public float Gain { get; init; } = 0.2f;

    public void Play(Track to, float beat, float beats, float note, float force = 1, float pan = 0)
    {
        var song = to.Song;
        var (start, held) = (song.SampleAt(beat), beats * song.Beat);
        // An upper bound for the tail: after five release times the level is down to exp(-5),
        // about 0.7 % of where it began.
        var samples = (int)((held + Release * 5) * SampleBuffer.Rate);
        var hertz = Tones.Note(note);
        Span<float> turns = stackalloc float[Voices],
            steps = stackalloc float[Voices],
            leftGains = stackalloc float[Voices],
            rightGains = stackalloc float[Voices];
        for (var i = 0; i < Voices; i++)
        {
            // Spreads the voices evenly from -1 to 1, so three of them at 9 cents lie at -9, 0 and
            // 9. A single voice stays in the middle, which also avoids dividing by zero.
            var place = Voices == 1 ? 0 : 2f * i / (Voices - 1) - 1;
            steps[i] = hertz * MathF.Pow(2, place * Detune / 1200) / SampleBuffer.Rate;
            // Different phases keep the voices from starting in step, and the beat's part varies
            // them between notes while every render stays repeatable.
            turns[i] = (i * 0.377f + beat * 0.13f) % 1;
            // The clamp keeps the angle between 0 and a quarter turn, where both gains are
            // positive and their squares add up to 1.
            var angle = (Math.Clamp(pan + place * Width * (i % 2 == 0 ? 1 : -1), -1, 1) + 1) * MathF.PI / 4;
            (leftGains[i], rightGains[i]) = (MathF.Cos(angle), MathF.Sin(angle));
        }

        StateFilter left = default,
            right = default,
            left2 = default,
            right2 = default;
        var (level, subTurns, bend) = (0f, 0f, 1f);
        // Detuned voices add up in power rather than amplitude, so the root keeps the loudness
        // about equal for any number of them.
        var loudness = Gain * force / MathF.Sqrt(Voices);
        for (var i = 0; i < samples; i++)
        {
            var t = i / (float)SampleBuffer.Rate;
            // The costly powers and filter settings are renewed every 16 samples only. The first
            // sample is included, so the filters are set before their first use.
            if (i % 16 == 0)
            {
                var opening = Sweep * MathF.Exp(-t / SweepTime) * (0.5f + 0.5f * force);
                // The cutoff follows the pitch by about a third: an octave up raises it by 2^0.35,
                // or 1.27 times. With the defaults and full force, a note at 440 Hz opens at 6000
                // Hz and sinks towards 1500.
                var cutoff = Math.Min(17000, Cutoff * MathF.Pow(2, opening) * MathF.Pow(hertz / 440, 0.35f));
                left.Set(cutoff, Resonance, SampleBuffer.Rate);
                right.Set(cutoff, Resonance, SampleBuffer.Rate);
                left2.Set(cutoff, 0.6f, SampleBuffer.Rate);
                right2.Set(cutoff, 0.6f, SampleBuffer.Rate);
                if (Vibrato > 0)
                    bend = MathF.Pow(2, Vibrato / 1200 * Math.Clamp((t - 0.25f) / 0.4f, 0, 1) * MathF.Sin(MathF.Tau * 5.3f * t));
            }
            // The rise is tested first, so a note shorter than Attack still completes it. The
            // release multiplies the previous level, and so falls without a jump from wherever the
            // note stood.
            level =
                t < Attack ? t / Attack
                : t < held ? Sustain + (1 - Sustain) * MathF.Exp(-(t - Attack) / Decay)
                : level * MathF.Exp(-1 / (Release * SampleBuffer.Rate));
            // Tested only after the note is let go, because the level is also 0 at the first
            // sample and may be sustained at 0.
            if (t >= held && level < 0.0005f)
                break;

            float l = 0,
                r = 0;
            for (var v = 0; v < Voices; v++)
            {
                var step = steps[v] * bend;
                turns[v] += step;
                if (turns[v] >= 1)
                    turns[v] -= 1;
                var wave = Shape(turns[v], step);
                l += leftGains[v] * wave;
                r += rightGains[v] * wave;
            }
            if (Sub > 0)
            {
                subTurns = (subTurns + hertz / SampleBuffer.Rate) % 1;
                var sub = Sub * MathF.Sin(MathF.Tau * subTurns);
                (l, r) = (l + sub, r + sub);
            }
            var at = (start + i) % song.Length;
            // Two filters in series cut more steeply than one. Each remembers earlier samples, so
            // the channels can't share them.
            to.Left[at] += loudness * level * left2.Low(left.Low(l));
            to.Right[at] += loudness * level * right2.Low(right.Low(r));
        }
    }

    /// <summary>
    /// A saw jumps once per turn and a square twice, half a turn apart, so each jump gets its own
    /// Edge. Triangle and sine have no jumps to smooth.
    /// </summary>
    private float Shape(float turn, float step) =>
        Wave switch
        {
            Wave.Saw => 2 * turn - 1 - Edge(turn, step),
            Wave.Square => (turn < 0.5f ? 1 : -1) + Edge(turn, step) - Edge((turn + 0.5f) % 1, step),
            Wave.Triangle => 4 * MathF.Abs(turn - 0.5f) - 1,
            _ => MathF.Sin(MathF.Tau * turn),
        };

    /// <summary>Smooths the step of a waveform (PolyBLEP), which would cause aliasing.</summary>
    private static float Edge(float turn, float step)
    {
        // Only the samples within one step of the jump are changed. Right after it, at turn 0,
        // this gives -1, which moves a saw from -1 to 0, the middle of its jump.
        if (turn < step)
        {
            turn /= step;
            return turn + turn - turn * turn - 1;
        }
        if (turn <= 1 - step)
            return 0;
        // The mirror image before the jump: it grows from 0 to 1 as the turn nears 1, bringing a
        // saw from 1 down to 0.
        turn = (turn - 1) / step;
        return turn * turn + turn + turn + 1;
    }
}
