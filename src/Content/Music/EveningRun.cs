/*
 * Composes the race music note by note and mixes it into one Track. Play makes an empty Track for
 * each instrument, all on the same Song, and its local functions write notes into them: Harmony
 * goes through a chord text bar by bar and drives pad, stabs, bass and arpeggio, while Sing writes
 * the melodies. Drums runs before them and returns the beats of its kicks, which later steer the
 * ducking of the other tracks. The effects come after the notes, and the mix comes last.
 */
namespace Slipline.Content.Music;

/// <summary>The music of races: a running bass, wide chords and a melody. D minor, 118 beats a minute.</summary>
public static class EveningRun
{
    /// <summary>
    /// First bars of the parts, counted from 0, with End as the length of the piece. The bar counts
    /// passed to Harmony must fill the gaps between them: 16 from Verse reaches Chorus, and 8 from
    /// Break reaches LastChorus.
    /// </summary>
    private const int Verse = 0, SecondVerse = 8, Chorus = 16, Break = 32, LastChorus = 40, Outro = 56, End = 64;

    /// <summary>Shares of the piece at which a race may begin: a race is over before the last chorus of a piece that began with the first bar.</summary>
    public static readonly float[] Entries = [Verse / (float)End, SecondVerse / (float)End, Chorus / (float)End, LastChorus / (float)End];

    private const string VerseChords = "Dm Dm Bb Bb F F C C";
    private const string ChorusChords = "Bb C Dm F Bb C Dm Dm | Bb C Dm F Gm Bb A A";

    /// <summary>
    /// Sixteen bars, as long as a chorus. The lengths in each bar add up to four beats, as in 1.5 +
    /// .5 + 1 + 1, where a note without a star counts as one.
    /// </summary>
    private const string Tune = """
        F5*1.5 D5*.5 F5 G5 | G5*1.5 E5*.5 G5 A5 | A5*2.5 F5*.5 E5*.5 F5*.5 | C6*1.5 A5*.5 G5 F5
        F5*1.5 D5*.5 F5 A5 | G5*1.5 A5*.5 G5 E5 | D5*3 - | - A4 D5 E5
        F5*1.5 D5*.5 F5 G5 | G5*1.5 E5*.5 G5 C6 | A5*2.5 F5*.5 A5*.5 C6*.5 | C6*1.5 A5*.5 G5 F5
        D6*1.5 C6*.5 Bb5 G5 | F5*1.5 G5*.5 F5 D5 | E5*2 A5*2 | C#6*3 -
        """;

    /// <summary>
    /// Eight bars, which fill the second verse or the outro.
    /// </summary>
    private const string Answer = """
        - - A5*.75 G5*.75 F5*.5 | D5*2 - - | - - F5*.75 G5*.75 F5*.5 | D5*2 - -
        - - A5*.75 C6*.75 A5*.5 | F5*2 - - | - - G5*.75 E5*.75 G5*.5 | C5*2 - -
        """;

    private static readonly Synth Bass = new()
    {
        Voices = 2, Detune = 5, Width = 0, Sub = 1.1f, Decay = 0.14f, Sustain = 0.45f, Release = 0.03f,
        Cutoff = 330, Sweep = 2.3f, SweepTime = 0.07f, Resonance = 1.3f, Gain = 0.34f,
    };

    private static readonly Synth Pad = new()
    {
        Voices = 6, Detune = 13, Width = 1, Attack = 0.35f, Decay = 1, Sustain = 0.85f, Release = 0.4f,
        Cutoff = 1500, Sweep = 0.6f, SweepTime = 0.9f, Resonance = 0.7f, Gain = 0.1f,
    };

    private static readonly Synth Stab = new()
    {
        Voices = 5, Detune = 11, Width = 0.9f, Decay = 0.25f, Sustain = 0.4f, Release = 0.12f,
        Cutoff = 1100, Sweep = 2.6f, SweepTime = 0.16f, Gain = 0.12f,
    };

    private static readonly Synth Arp = new()
    {
        Wave = Wave.Square, Voices = 2, Detune = 6, Width = 0.3f, Decay = 0.09f, Sustain = 0.12f, Release = 0.06f,
        Cutoff = 1700, Sweep = 1.8f, SweepTime = 0.06f, Resonance = 1.4f, Gain = 0.1f,
    };

    private static readonly Synth Lead = new()
    {
        Voices = 4, Detune = 10, Width = 0.45f, Attack = 0.012f, Decay = 0.4f, Sustain = 0.75f, Release = 0.12f,
        Cutoff = 2600, Sweep = 1.2f, SweepTime = 0.25f, Resonance = 0.9f, Vibrato = 14, Gain = 0.2f,
    };

    public static Track Play()
    {
        var song = new Song(118, End);
        Track bass = new(song), pad = new(song), stabs = new(song), arp = new(song), lead = new(song), drums = new(song);
        var kicks = Drums(drums);

        Harmony(Verse, 16, VerseChords);
        Harmony(Chorus, 16, ChorusChords);
        Harmony(Break, 8, "Gm Gm Bb Bb Dm Dm A A");
        Harmony(LastChorus, 16, ChorusChords);
        Harmony(Outro, 8, VerseChords);

        Sing(Lead, Answer, SecondVerse, 0.75f);
        Sing(Lead, Tune, Chorus, 1);
        Sing(Lead with { Attack = 0.06f, Cutoff = 1500 }, "D5*4 | G5*4 | F5*4 | D5*4 | A5*4 | F5*4 | E5*4 | C#5*3 -", Break, 0.7f);
        Sing(Lead, Tune, LastChorus, 1);
        // Doubles the last chorus an octave lower and more quietly. The copy made by "with" leaves
        // Lead itself unchanged.
        Sing(Lead with { Gain = 0.09f }, Tune, LastChorus, 0.8f, octave: -12);
        Sing(Lead, Answer, Outro, 0.75f);

        // The effects change the tracks in place, as their results are not kept here, so a note
        // written after this point would miss them.
        pad.Chorus(0.4f).Duck(kicks, 0.6f).Room(0.25f, 2.4f);
        stabs.Duck(kicks, 0.4f).Echo(0.75f, 0.4f, 0.3f).Room(0.18f, 1.6f);
        // The filter of the arpeggio opens in the first bars of each loop.
        arp.Filter(static beat => beat < 32 ? 1500 + 4500 * beat / 32 : 9000).Duck(kicks, 0.35f).Echo(0.75f, 0.45f, 0.4f);
        lead.Echo(0.75f, 0.42f, 0.32f).Room(0.2f, 2);
        bass.Duck(kicks, 0.5f, 0.09f);
        // Level comes after the mix and so shapes the sum of all tracks by part, with the two
        // choruses highest.
        return new Track(song)
            .Mix(drums, -18).Mix(bass, -17.5f).Mix(pad, -24.5f).Mix(stabs, -27).Mix(arp, -27).Mix(lead, -23.5f)
            .Level((Verse, -1.2f), (SecondVerse, -1.6f), (Chorus, 0), (Break, -0.5f), (LastChorus, 0), (Outro, -2));

        void Harmony(int from, int bars, string text)
        {
            var chords = Notes.Chords(text);
            var (isChorus, isBreak) = (from is Chorus or LastChorus, from == Break);
            for (var bar = 0; bar < bars; bar++)
            {
                var (chord, beat) = (chords[bar % chords.Length], (from + bar) * 4f);
                var tones = chord.Close(57);
                // Outside the choruses a pad chord is struck only when it differs from the bar
                // before. A chorus strikes it anew in each bar.
                if (bar == 0 || chord != chords[(bar - 1) % chords.Length] || isChorus)
                {
                    // A chord that stays for a second bar is held for 8 beats, so "Dm Dm" gives
                    // one long note and the second bar adds none. Longer runs are not covered: a
                    // third bar of the same chord would have no pad.
                    var length = !isChorus && bar + 1 < bars && chords[(bar + 1) % chords.Length].Root == chord.Root ? 8 : 4;
                    foreach (var tone in tones) Pad.Play(pad, beat, length, tone);
                }
                if (isChorus)
                    foreach (var at in (ReadOnlySpan<float>)[0, 1.5f, 2.5f, 3.5f])
                        foreach (var tone in tones) Stab.Play(stabs, beat + at, 0.4f, tone + 12, at == 0 ? 1 : 0.75f);
                PlayBass(chord.Bass(33), beat, isBreak);
                // The arpeggio rests in the first four bars of the break and returns in the last
                // four.
                if (!isBreak || bar >= 4) PlayArp(tones, beat, isChorus ? 0.75f : 1);
            }
        }

        void PlayBass(float root, float beat, bool isHeld)
        {
            if (isHeld) { Bass.Play(bass, beat, 3.8f, root, 0.8f); return; }
            for (var step = 0; step < 16; step++)
            {
                // A gallop: an eighth and two sixteenths in each beat.
                if (step % 4 == 1) continue;
                // Steps 7, 14 and 15 jump up an octave. The loudest note of each beat is the one
                // on its half, away from the kick on the beat.
                Bass.Play(bass, beat + step / 4f, 0.22f, root + (step is 7 or 14 or 15 ? 12 : 0), step % 4 == 0 ? 0.8f : step % 4 == 2 ? 1 : 0.75f);
            }
        }

        void PlayArp(float[] tones, float beat, float force)
        {
            // Indices into the chord, one for each sixteenth. Those past its end wrap round an
            // octave higher: with three tones, step 4 gives 4 % 3 = 1 and 4 / 3 = 1, the second
            // tone raised by 12, plus the 12 that every note gets.
            ReadOnlySpan<int> steps = [0, 1, 2, 3, 4, 2, 3, 1, 0, 2, 4, 3, 5, 4, 3, 1];
            for (var i = 0; i < steps.Length; i++)
            {
                var tone = tones[steps[i] % tones.Length] + 12 * (steps[i] / tones.Length) + 12;
                Arp.Play(arp, beat + i / 4f, 0.2f, tone, force * (i % 4 == 0 ? 1 : 0.72f), i % 2 == 0 ? -0.45f : 0.45f);
            }
        }

        // The octave is added to the pitch as it is, so one octave down is -12 and not -1. Notes
        // last 94% of their written length, which leaves a small gap before the next.
        void Sing(Synth voice, string text, int bar, float force, int octave = 0)
        {
            foreach (var note in Notes.Melody(text, bar * 4)) voice.Play(lead, note.Beat, note.Length * 0.94f, note.Pitch + octave, force);
        }
    }

    private static List<float> Drums(Track drums)
    {
        var kit = new DrumKit();
        // Bars 0 to 3 have no drums, and the kick enters here.
        var kicks = kit.Play(drums, "kick", 4, 4, "x... x... x... x...");
        // The full beat leaves out the break, bars 32 to 39. With no kicks listed there, nothing
        // is ducked in those bars.
        foreach (var (from, to) in new[] { (SecondVerse, Break), (LastChorus, End) })
        {
            // These beats must join the list too, or the other tracks would not duck in the main
            // parts.
            kicks.AddRange(kit.Play(drums, "kick", from, to - from, "x... x... x... x... x... x... x... x.o."));
            kit.Play(drums, "snare", from, to - from, ".... x... .... x...");
            kit.Play(drums, "open", from, to - from, "..x. ..x. ..x. ..x.");
            kit.Play(drums, "hat", from, to - from, "xo.o xo.o xo.o xo.o");
        }
        kit.Play(drums, "hat", 4, 4, "x.o. x.o. x.o. x.o.");
        kit.Play(drums, "clap", Chorus, 16, ".... x... .... x...");
        kit.Play(drums, "clap", LastChorus, 16, ".... x... .... x...");
        foreach (var bar in new[] { SecondVerse, Chorus, Chorus + 8, Break, LastChorus, LastChorus + 8, Outro }) kit.Hit(drums, "crash", bar * 4);
        // The riser lasts 2 seconds and a beat at 118 a minute lasts 60 / 118 = 0.5085 seconds, so
        // it starts 3.93 beats early and ends on the first beat of the part. A new tempo needs a
        // new divisor.
        foreach (var bar in new[] { SecondVerse, Chorus, LastChorus }) kit.Hit(drums, "rise", bar * 4 - 2 / 0.5085f);
        // A fill in the last bar before each of these parts: two strokes on each tom from step 10
        // to 15, falling in pitch and moving from left to right.
        foreach (var bar in new[] { Chorus, Chorus + 8, Break, LastChorus, LastChorus + 8, Outro })
        {
            kit.Play(drums, "tom1", bar - 1, 1, ".... .... ..xx ....");
            kit.Play(drums, "tom2", bar - 1, 1, ".... .... .... xx..");
            kit.Play(drums, "tom3", bar - 1, 1, ".... .... .... ..xx");
        }
        return kicks;
    }
}
