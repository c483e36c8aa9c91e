/*
 * Renders one note by adding its samples to whatever the track already holds. Two sine carriers
 * are summed, each with its phase pushed by its own modulator: one at the note's pitch, and a
 * brighter one that dies away sooner. Positions past the song's end wrap to its start, so a
 * ringing tail sounds on in the loop.
 */
using Slipline.Content.Sounds;

namespace Slipline.Content.Music;

/// <summary>An electric piano by frequency modulation. Harder strokes add overtones.</summary>
public static class ElectricPiano
{
    public static void Play(Track to, float beat, float beats, float note, float force = 1, float pan = 0)
    {
        var (hertz, held, start) = (Tones.Note(note), beats * to.Song.Beat, to.Song.SampleAt(beat));
        // Low notes get a longer fade: 3.2 at note 36, 1.6 at 60, 0.8 at 84.
        var fade = 1.6f * MathF.Pow(2, (60 - note) / 24);
        var (leftGain, rightGain) = (MathF.Cos((pan + 1) * MathF.PI / 4), MathF.Sin((pan + 1) * MathF.PI / 4));
        // The extra half second holds the release, which has fallen to exp(-5.6), about 0.4 %, by
        // its end.
        for (var i = 0; i < (held + 0.5f) * SampleBuffer.Rate; i++)
        {
            var t = i / (float)SampleBuffer.Rate;
            var level = Tones.Strike(t, 0.003f, fade) * (t < held ? 1 : MathF.Exp(-(t - held) / 0.09f));
            var tine = Tones.Strike(t, 0.001f, 0.09f) * 1.7f * force * MathF.Sin(MathF.Tau * hertz * 14 * t);
            var body = (0.5f + 1.3f * force * MathF.Exp(-t / 0.35f)) * MathF.Sin(MathF.Tau * hertz * t);
            var sound =
                0.16f
                * force
                * level
                * (
                    MathF.Sin(MathF.Tau * hertz * t + body) + 0.6f * MathF.Exp(-t / 0.6f) * MathF.Sin(MathF.Tau * hertz * 3.001f * t + tine)
                );
            var swim = 0.18f * MathF.Sin(MathF.Tau * 4.1f * t);
            var at = (start + i) % to.Song.Length;
            to.Left[at] += sound * leftGain * (1 + swim);
            to.Right[at] += sound * rightGain * (1 - swim);
        }
    }
}
