/*
 * Synthesizes the signals of a race. All names each sound and gives the function that builds it,
 * from Whoosh for air, Beep and Chime for notes, Fanfare for results, and two builders for single
 * events. These helpers return buffers that already have their peak set, so sounds that add two of
 * them rely on gains low enough to stay below full scale. Chime is also used by MenuSounds, so a
 * change to it is heard in the menus.
 */
using Slipline.Engine.Sound;
using static Slipline.Content.Sounds.Tones;

namespace Slipline.Content.Sounds;

/// <summary>The signals of a race: start, close passes, points and results. All are in D minor, like the music.</summary>
public static class RaceSounds
{
    /// <summary>
    /// Adding after Peak raises the level again. For race/go the sum is at most 0.6 + 0.5 * 0.6 =
    /// 0.9, and for race/lead-taken 0.55 + 0.35 * 0.85, or about 0.85.
    /// </summary>
    public static IEnumerable<BakedSound> All =>
        [
            .. Enumerable.Range(1, 3).Select(static i => new BakedSound($"race/near-miss-{i}", () => Whoosh((uint)i), Source)),
            new("race/countdown", () => Beep(62, 0.16f), Source),
            new("race/go", () => Beep(74, 0.5f).Add(Beep(69, 0.5f), 0.5f), Source),
            new("race/last-seconds", () => Beep(81, 0.05f), Source),
            new("race/points", () => Chime([81], 0.05f, 0.12f), Source),
            new("race/combo", () => Chime([74, 81], 0.05f, 0.16f), Source),
            new("race/combo-lost", () => Chime([69, 65, 62], 0.08f, 0.16f, bright: 0.5f), Source),
            new("race/gate", () => Chime([77, 81, 86], 0.045f, 0.25f), Source),
            new("race/lead-taken", () => Chime([69, 74, 81], 0.06f, 0.22f).Add(Whoosh(1), 0.35f), Source),
            new("race/lead-lost", () => Chime([65, 62, 57], 0.09f, 0.24f, bright: 2).Add(Whoosh(3), 0.35f), Source),
            new("race/elimination", Elimination, Source),
            new("race/life-lost", LifeLost, Source),
            new(
                "race/warning",
                () =>
                    new SampleBuffer(1.3f, 2)
                        .Add(Beep(77, 0.07f), 0.7f, 0.35f)
                        .Add(Beep(77, 0.07f), 0.7f, 0.55f)
                        .Add(Beep(73, 0.09f), 0.7f, 0.75f),
                Source
            ),
            new(
                "race/won",
                () =>
                    Fanfare(
                        [
                            [62, 69, 74],
                            [65, 69, 77],
                            [67, 74, 79],
                            [74, 81, 86],
                        ],
                        [0, 0.16f, 0.32f, 0.5f]
                    ),
                Source
            ),
            new(
                "race/lost",
                () =>
                    Fanfare(
                        [
                            [62, 69, 77],
                            [60, 67, 76],
                            [58, 65, 74],
                        ],
                        [0, 0.3f, 0.6f]
                    ),
                Source
            ),
        ];

    private const string Source = "src/Content/Sounds/RaceSounds.cs";

    /// <summary>The gust of a close pass.</summary>
    private static SampleBuffer Whoosh(uint seed)
    {
        // Seeds 1 to 3 last 0.49, 0.56 and 0.63 s. The seed also picks the noise, so a higher
        // number is a longer and different gust.
        var length = 0.42f + 0.07f * seed;
        var air = new WhiteNoise(seed + 100);
        StateFilter sweep = default,
            low = default;
        low.Set(130, 0.9f, SampleBuffer.Rate);
        var count = 0;
        return new SampleBuffer(length)
            .Add(t =>
            {
                // Swell drives both loudness and pitch. If near is 1 at half the length, the
                // filter drops there from 260 + 1500 * 1.25 = 2,135 to 260 + 1500 * 0.8 = 1,460.
                var near = Swell(t, length);
                // The pitch falls as the car passes (Doppler effect).
                if (count++ % 32 == 0)
                    sweep.Set(260 + 1500 * near * near * (t < length / 2 ? 1.25f : 0.8f), 1.5f, SampleBuffer.Rate);
                var push = air.Next();
                return near * near * (sweep.Band(push) + 1.1f * low.Band(push));
            })
            .Peak(0.85f);
    }

    private static SampleBuffer Beep(float note, float fade)
    {
        var hertz = Note(note);
        // The length follows the fade so that the note can die away: a fade of 0.5 gives 2.6 s,
        // one of 0.05 gives 0.35 s.
        var buffer = new SampleBuffer(fade * 5 + 0.1f, 2)
            .Add(t => Strike(t, 0.003f, fade) * (Sine(hertz * t) + 0.3f * Sine(2 * hertz * t) + 0.12f * Sine(3 * hertz * t)), 0.6f)
            .Add(t => Thump(t, hertz, hertz / 4, 0.01f, 0.04f), 0.4f);
        return Reverb.Around(buffer, 0.12f, 0.7f).Fade(0, 0.1f).Peak(0.6f);
    }

    /// <summary>
    /// Notes start step seconds apart and ring over each other. Two notes with a step of 0.05 and a
    /// fade of 0.16 need 0.1 + 0.8 + 0.2 = 1.1 s. An empty array gives a silent buffer, which Peak
    /// leaves as it is.
    /// </summary>
    internal static SampleBuffer Chime(float[] notes, float step, float fade, float bright = 1)
    {
        var buffer = new SampleBuffer(notes.Length * step + fade * 5 + 0.2f, 2);
        for (var i = 0; i < notes.Length; i++)
        {
            var hertz = Note(notes[i]);
            // Later notes sit further right: three notes get pans of -0.25, -0.08 and 0.08, and a
            // single note stays at -0.25.
            buffer.Add(t => Bell(t, hertz, fade, 1.4f * bright), 0.5f, i * step, -0.25f + 0.5f * i / notes.Length);
            // A quiet copy just above the octave, fading twice as fast, gives the attack some
            // shimmer.
            buffer.Add(t => Bell(t, hertz * 2.005f, fade * 0.5f, 0.6f * bright), 0.14f, i * step, 0.3f);
        }
        return Reverb.Around(buffer, 0.16f, 0.9f).Fade(0, 0.15f).Peak(0.55f);
    }

    /// <summary>
    /// A drum stroke and a falling tone for the car that drops out, then a chime for the gate that the player has passed.
    /// </summary>
    private static SampleBuffer Elimination()
    {
        // The chime lasts 1.38 s and starts at 0.22 s, so it just fills the 1.6 s. A longer fade
        // or step there needs a longer buffer.
        var buffer = new SampleBuffer(1.6f, 2)
            .Add(t => Thump(t, 190, 46, 0.04f, 0.22f), 1)
            .Add(t => Thump(t, Note(74), Note(50), 0.2f, 0.25f), 0.4f)
            .Add(Whoosh(2), 0.5f)
            .Add(Chime([74, 81, 86], 0.06f, 0.2f), 0.8f, 0.22f);
        return Reverb.Around(buffer, 0.2f, 1.1f).Fade(0, 0.3f).Peak(0.8f);
    }

    private static SampleBuffer LifeLost()
    {
        var crackle = new WhiteNoise(120);
        StateFilter glass = default;
        glass.Set(2300, 1.5f, SampleBuffer.Rate);
        // The strike shapes the noise before the filter, so the filter still rings after each
        // burst has gone.
        var buffer = new SampleBuffer(0.8f, 2)
            .Add(t => Thump(t, 420, 130, 0.05f, 0.12f), 0.6f)
            .Add(t => glass.Band(crackle.Next() * Strike(t, 0.001f, 0.05f)), 1.6f)
            .Add(t => Bell(t, Note(62), 0.25f, 3, 1.41f), 0.3f);
        return Reverb.Around(buffer, 0.2f, 0.8f).Fade(0, 0.2f).Peak(0.75f);
    }

    /// <summary>Chords of bright brass-like tones, each held until the next, the last one ringing out.</summary>
    private static SampleBuffer Fanfare(float[][] chords, float[] starts)
    {
        // Needs at least one start, and one for each chord, in rising order, because the last
        // start sets the length. The last chord gets 2.4 s to ring out: race/won lasts 2.9 s.
        var buffer = new SampleBuffer(starts[^1] + 2.4f, 2);
        for (var i = 0; i < chords.Length; i++)
        {
            var last = i == chords.Length - 1;
            foreach (var note in chords[i])
            {
                // Each note is played by three voices, 0.4 percent flat, in tune and 0.4 percent
                // sharp, panned left, centre and right. At 440 Hz they are 1.76 Hz apart, and
                // their slow beating makes the sound wide.
                for (var voice = -1; voice <= 1; voice++)
                {
                    var hertz = Note(note) * (1 + 0.004f * voice);
                    var (end, pan) = (last ? 0.7f : 0.14f, 0.6f * voice);
                    // The filter and count belong to one voice. If they were declared outside the
                    // loop, each voice would start with the filter state left by the one before.
                    StateFilter mouth = default;
                    var count = 0;
                    buffer.Add(
                        t =>
                        {
                            // Leaves early where the voice can't be heard, which saves most of the
                            // work after a short chord. The count does not move on silent samples,
                            // so the first audible one tunes the filter. More force opens the
                            // filter wider, so louder is also brighter.
                            var force = Strike(t, 0.012f, end);
                            if (force < 0.0005f)
                                return 0;
                            if (count++ % 32 == 0)
                                mouth.Set(500 + 4200 * force, 0.8f, SampleBuffer.Rate);
                            var turns = hertz * t;
                            return mouth.Low((turns - MathF.Floor(turns)) * 2 - 1) * force;
                        },
                        0.16f,
                        starts[i],
                        pan
                    );
                }
            }
            buffer.Add(t => Thump(t, 160, 50, 0.03f, 0.14f), last ? 0.7f : 0.35f, starts[i]);
        }
        return Reverb.Around(buffer, 0.22f, 1.8f, 1.1f).Fade(0, 0.5f).Peak(0.75f);
    }
}
