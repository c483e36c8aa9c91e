/*
 * Composes the music of the rival selection and mixes it into one Track. One loop over the bars
 * writes pulse, strings and glass from the same chord, and the drums follow with their own
 * patterns. Layers enter or grow at bars 4, 8 and 16, so the second half is fuller than the first.
 * The beats of the kick then duck strings and pulse before the mix.
 */
namespace Slipline.Content.Music;

/// <summary>The music of the rival selection: a low pulse under unresolved chords. D minor, 104 beats a minute.</summary>
public static class LiningUp
{
    /// <summary>
    /// Two rounds of the 16 chords. The filter of the pulse also takes 16 bars (64 beats) to open
    /// and close, so a multiple of 16 lets it end a loop where the next one begins.
    /// </summary>
    private const int Bars = 32;

    private const string Chords = "Dm Dm Bbmaj7 A7 | Dm Dm Gm A7 | Bb C Dm Dm | Gm Bb A A7";

    private static readonly Synth Pulse = new()
    {
        Voices = 3, Detune = 8, Width = 0.2f, Sub = 1, Decay = 0.1f, Sustain = 0.3f, Release = 0.04f,
        Cutoff = 240, Sweep = 2, SweepTime = 0.09f, Resonance = 1.6f, Gain = 0.32f,
    };

    private static readonly Synth Strings = new()
    {
        Voices = 6, Detune = 14, Width = 1, Attack = 0.25f, Decay = 1.5f, Sustain = 0.8f, Release = 0.5f,
        Cutoff = 2800, Sweep = 0.7f, SweepTime = 1.2f, Resonance = 0.7f, Gain = 0.1f,
    };

    private static readonly Synth Glass = new()
    {
        Wave = Wave.Triangle, Voices = 2, Detune = 5, Width = 0.6f, Decay = 0.3f, Sustain = 0.1f, Release = 0.25f, Cutoff = 6000, Gain = 0.2f,
    };

    public static Track Play()
    {
        var song = new Song(104, Bars);
        Track pulse = new(song), strings = new(song), glass = new(song), drums = new(song);
        var chords = Notes.Chords(Chords);
        for (var bar = 0; bar < Bars; bar++)
        {
            var (chord, beat) = (chords[bar % chords.Length], bar * 4f);
            var tones = chord.Close(53);
            for (var step = 0; step < 8; step++) Pulse.Play(pulse, beat + step / 2f, 0.4f, chord.Bass(33), step % 4 == 0 ? 1 : 0.65f);
            foreach (var tone in tones) Strings.Play(strings, beat, 3.9f, tone, bar < 16 ? 0.7f : 1);
            ReadOnlySpan<float> beats = [0, 0.75f, 1.5f, 2.5f, 3.25f];
            // Until bar 8 only the notes at 0, 1.5 and 3.25 play. Adding the bar to the index
            // shifts the figure by one tone in each bar: with three tones, bar 8 plays tones 2, 0,
            // 1, 2, 0. Force falls from 0.8 to 0.4 within the bar.
            for (var i = 0; i < beats.Length; i++)
                if (bar >= 8 || i % 2 == 0) Glass.Play(glass, beat + beats[i], 0.3f, tones[(i + bar) % tones.Length] + 24, 0.8f - 0.1f * i, i % 2 == 0 ? -0.5f : 0.5f);
        }

        var kit = new DrumKit();
        var kicks = kit.Play(drums, "kick", 0, Bars, "x... .... ..x. .... x..x .... ..x. ....");
        // One stroke in a bar, on its third beat, gives a half-time feel.
        kit.Play(drums, "snare", 8, Bars - 8, ".... .... x... ....");
        kit.Play(drums, "hat", 4, Bars - 4, "x.o. x.o. x.o. x.oo");
        kit.Play(drums, "shaker", 16, 16, "oxox oxox oxox oxox");
        // Fills the second half of bars 7, 15 and 23, to lead into the next eight bars.
        foreach (var bar in new[] { 8, 16, 24 }) kit.Play(drums, "tom3", bar - 1, 1, ".... .... x..x x.xx");
        kit.Hit(drums, "crash", 16 * 4, 0.8f);

        // Needs the finished notes and the kicks from above, since the effects change the tracks
        // in place.
        strings.Chorus(0.5f).Duck(kicks, 0.4f).Room(0.35f, 3);
        glass.Echo(0.75f, 0.55f, 0.5f).Room(0.4f, 3);
        // The filter of the pulse opens over eight bars and closes again.
        pulse.Filter(static beat => 700 + 900 * (0.5f - 0.5f * MathF.Cos(MathF.Tau * beat / 64))).Duck(kicks, 0.5f, 0.1f);
        return new Track(song).Mix(drums, -19.5f).Mix(pulse, -20).Mix(strings, -20).Mix(glass, -23);
    }
}
