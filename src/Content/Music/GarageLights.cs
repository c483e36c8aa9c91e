/*
 * Composes the garage music and mixes it into one Track. Play goes through the bars once for pad,
 * electric piano and bass, then lays the melody over the second half. Drums returns the beats of
 * its kicks, which the pad needs for ducking, so it must run before the effects, and the mix
 * closes the piece.
 */
namespace Slipline.Content.Music;

/// <summary>The music of the garage: an electric piano over a slow beat. F major, 92 beats a minute.</summary>
public static class GarageLights
{
    /// <summary>
    /// The 20 chords go round twice in 40 bars, and Melody is the bar where the second round
    /// begins. Another length for the progression would pull the tune off its chords.
    /// </summary>
    private const int Bars = 40, Melody = 20;

    /// <summary>Shares of the piece at which it may begin. Few players stay in the garage until the melody of its second half.</summary>
    public static readonly float[] Entries = [0, 0.25f, Melody / (float)Bars];

    private const string Chords = "Bbmaj9 Am7 Gm9 C9 | Bbmaj9 Am7 Dm9 Dm9 | Gm9 Am7 Bbmaj9 C9 | Fmaj9 Em7 A7 Dm9 | Bbmaj9 C9 Fmaj9 Fmaj9";

    /// <summary>
    /// Twenty bars of four beats, one for each chord: the C#5 of bar 15 falls on A7, for example.
    /// The last bar is all rests, so the tune is silent where the piece loops.
    /// </summary>
    private const string Tune = """
        - - A4*.5 C5*.5 D5 | C5*1.5 A4*.5 G4*2 | - - Bb4*.5 D5*.5 F5 | E5*1.5 D5*.5 C5*2
        - - D5*.5 F5*.5 A5 | G5*1.5 E5*.5 C5*2 | F5*2 E5*.5 D5*.5 C5 | A4*3 -
        Bb4*1.5 A4*.5 Bb4 D5 | C5*1.5 G4*.5 C5 E5 | D5*1.5 C5*.5 D5 F5 | G5*3 -
        A5*1.5 G5*.5 F5 C5 | D5*1.5 E5*.5 G5 B4 | C#5*2 E5*2 | F5*3 -
        D5*1.5 C5*.5 D5 F5 | E5*1.5 D5*.5 E5 G5 | A5*4 | - - - -
        """;

    private static readonly Synth Bass = new()
    {
        Wave = Wave.Triangle, Voices = 1, Width = 0, Sub = 0.25f, Decay = 0.5f, Sustain = 0.5f, Release = 0.06f,
        Cutoff = 500, Sweep = 1.2f, SweepTime = 0.08f, Gain = 0.5f,
    };

    private static readonly Synth Pad = new()
    {
        Voices = 5, Detune = 10, Width = 1, Attack = 0.7f, Decay = 2, Sustain = 0.8f, Release = 0.6f,
        Cutoff = 2400, Sweep = 0.8f, SweepTime = 1.4f, Resonance = 0.7f, Gain = 0.085f,
    };

    private static readonly Synth Lead = new()
    {
        Wave = Wave.Square, Voices = 2, Detune = 7, Width = 0.4f, Attack = 0.03f, Decay = 0.5f, Sustain = 0.7f, Release = 0.15f,
        Cutoff = 4200, Sweep = 0.6f, Vibrato = 16, Gain = 0.17f,
    };

    public static Track Play()
    {
        var song = new Song(92, Bars);
        Track bass = new(song), pad = new(song), keys = new(song), lead = new(song), drums = new(song);
        var chords = Notes.Chords(Chords);
        for (var bar = 0; bar < Bars; bar++)
        {
            var (chord, beat) = (chords[bar % chords.Length], bar * 4f);
            var tones = chord.Close(55);
            foreach (var tone in tones) Pad.Play(pad, beat, 4, tone);
            Comp(keys, tones, beat, bar);
            var root = chord.Bass(31);
            // The four bass notes of a bar do not overlap: they sound from 0 to 1.3, 1.75 to 1.95,
            // 2 to 3 and 3.5 to 3.9 beats. The third is a fifth above the root in even bars and
            // the root itself in odd ones.
            Bass.Play(bass, beat, 1.3f, root);
            Bass.Play(bass, beat + 1.75f, 0.2f, root, 0.7f);
            Bass.Play(bass, beat + 2, 1, root + (bar % 2 == 0 ? 7 : 0), 0.85f);
            Bass.Play(bass, beat + 3.5f, 0.4f, root + 12, 0.7f);
        }
        // The melody plays only in the second half.
        foreach (var note in Notes.Melody(Tune, Melody * 4)) Lead.Play(lead, note.Beat, note.Length * 0.95f, note.Pitch);

        var kicks = Drums(drums);
        // The effects work in place, so all notes have to be written by now. The bass gets none,
        // and of these tracks only the pad ducks under the kick.
        pad.Chorus(0.5f).Duck(kicks, 0.35f, 0.22f).Room(0.35f, 3.2f);
        keys.Chorus(0.25f).Echo(1.5f, 0.35f, 0.18f).Room(0.22f, 2);
        lead.Echo(1.5f, 0.45f, 0.35f).Room(0.35f, 2.8f);
        return new Track(song).Mix(drums, -20.5f).Mix(bass, -21).Mix(pad, -22).Mix(keys, -20).Mix(lead, -22.5f);
    }

    private static void Comp(Track keys, float[] tones, float beat, int bar)
    {
        // The notes of a chord are struck one after another, and again later in the bar.
        for (var i = 0; i < tones.Length; i++)
        {
            // Spreads the tones from left towards right. Four tones get -0.3, -0.15, 0 and 0.15,
            // so 0.3 itself is not reached.
            var pan = -0.3f + 0.6f * i / tones.Length;
            // At 92 beats a minute, 0.03 beats are about 20 milliseconds between one tone and the
            // next.
            ElectricPiano.Play(keys, beat + 0.03f * i, 1.4f, tones[i], 0.75f, pan);
            if (bar % 2 == 0) ElectricPiano.Play(keys, beat + 2.5f + 0.02f * i, 1.2f, tones[i], 0.55f, pan);
        }
        // Bars 3, 7, 11 and so on end with four eighths, an octave up, from the last tone of the
        // chord backwards. With three tones the fourth note is the last tone again. These bars are
        // odd, so the figure does not meet the second strike above.
        if (bar % 4 != 3) return;
        for (var i = 0; i < 4; i++) ElectricPiano.Play(keys, beat + 2 + i * 0.5f, 0.6f, tones[^(1 + i % tones.Length)] + 12, 0.5f, 0.3f);
    }

    private static List<float> Drums(Track drums)
    {
        var kit = new DrumKit();
        // The pattern spans two bars. Its soft strokes at step 7 fall on beat 1.75, together with
        // the short bass note.
        var kicks = kit.Play(drums, "kick", 0, Bars, "x... ...o ..x. .... x... ...o ..x. ..o.");
        kit.Play(drums, "rim", 0, 8, ".... x... .... x...");
        // The clap takes over the rhythm of the rim from bar 8 on.
        kit.Play(drums, "clap", 8, Bars - 8, ".... x... .... x...");
        kit.Play(drums, "hat", 4, Bars - 4, "x.o. x.oo x.o. x.o.");
        kit.Play(drums, "shaker", 8, Bars - 8, "xoxo xoxo xoxo xoxo");
        // Marks the entry of the melody.
        kit.Hit(drums, "crash", Melody * 4, 0.6f);
        return kicks;
    }
}
