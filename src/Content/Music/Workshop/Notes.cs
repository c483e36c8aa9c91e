using System.Globalization;

namespace Slipline.Content.Music;

public readonly record struct Note(float Beat, float Length, float Pitch);

/// <summary>
/// Parses music written as text. Melodies: "F5*1.5 D5*.5 - G5" are notes with their beats (1 if none is given) and a rest. Chords:
/// "Dm Bb F C", a bar each.
/// </summary>
public static class Notes
{
    private static readonly int[] Letters = [9, 11, 0, 2, 4, 5, 7];

    public static IEnumerable<Note> Melody(string text, float beat)
    {
        foreach (var word in text.Split((char[])[' ', '|', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = word.Split('*');
            var length = parts.Length > 1 ? float.Parse(parts[1], CultureInfo.InvariantCulture) : 1;
            if (parts[0] != "-")
                yield return new Note(beat, length, Pitch(parts[0]));
            beat += length;
        }
    }

    public static Chord[] Chords(string text) =>
        [.. text.Split((char[])[' ', '|'], StringSplitOptions.RemoveEmptyEntries).Select(Chord.Parse)];

    /// <summary>The MIDI number of a note: 60 is C4.</summary>
    private static float Pitch(string name) => 12 * (name[^1] - '0' + 1) + Class(name.AsSpan(0, name.Length - 1));

    internal static int Class(ReadOnlySpan<char> name) =>
        Letters[name[0] - 'A']
        + (
            name.Length < 2
                ? 0
                : name[1] switch
                {
                    '#' => 1,
                    'b' => -1,
                    _ => 0,
                }
        );
}

/// <summary>The root, in semitones above C, and the other tones, in semitones above the root.</summary>
public sealed record Chord(int Root, int[] Steps)
{
    public static Chord Parse(string name)
    {
        var letters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        return new Chord(
            (Notes.Class(name.AsSpan(0, letters)) + 12) % 12,
            name[letters..] switch
            {
                "" => [0, 4, 7],
                "m" => [0, 3, 7],
                "7" => [0, 4, 7, 10],
                "m7" => [0, 3, 7, 10],
                "maj7" => [0, 4, 7, 11],
                "m9" => [0, 3, 7, 10, 14],
                "maj9" => [0, 4, 7, 11, 14],
                "9" => [0, 4, 7, 10, 14],
                "add9" => [0, 4, 7, 14],
                "sus4" => [0, 5, 7],
                _ => throw new FormatException($"No such chord: {name}"),
            }
        );
    }

    /// <summary>The lowest root of the chord at or above a note.</summary>
    public float Bass(float lowest) => lowest + ((Root - lowest) % 12 + 12) % 12;

    /// <summary>
    /// The chord's closest voicing above a note, which keeps leaps between chords small. Chords of four and more tones leave the
    /// root to the bass.
    /// </summary>
    public float[] Close(float lowest) =>
        [.. Steps.Skip(Steps.Length > 3 ? 1 : 0).Select(step => lowest + ((Root + step - lowest) % 12 + 12) % 12).Distinct().Order()];
}
