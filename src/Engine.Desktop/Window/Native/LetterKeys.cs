using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>The letter keys of a US keyboard. Other keyboards have other letters in their places.</summary>
internal static class LetterKeys
{
    /// <summary>The game's fonts have the capitals below this one.</summary>
    private const char EndOfLatin = '\u0180';

    /// <summary>Stands for a key without a letter if another key types its US letter.</summary>
    private const char Unknown = '?';

    private static readonly (Key Key, int ScanCode)[] Keys =
    [
        .. Row(0x10, "QWERTYUIOP"),
        .. Row(0x1E, "ASDFGHJKL"),
        .. Row(0x2C, "ZXCVBNM"),
    ];

    /// <summary>Keeps the letters of a US keyboard for players with another script, who know them too.</summary>
    /// <param name="typedBy">The character that the player's keyboard types with the key of a scan code, or 0.</param>
    public static void Read(InputState input, Func<int, int> typedBy)
    {
        var typed = Array.ConvertAll(Keys, key => char.ToUpperInvariant((char)typedBy(key.ScanCode)));
        var isLatin = typed.Count(static character => char.IsLetter(character) && character < EndOfLatin) > Keys.Length / 2;
        foreach (var ((key, _), character) in Keys.Zip(typed))
        {
            var letter = (char)key;
            if (isLatin && character is > ' ' and < EndOfLatin)
                letter = character;
            else if (isLatin && typed.Contains(letter))
                letter = Unknown;
            input.SetLetter(key, letter);
        }
    }

    private static IEnumerable<(Key Key, int ScanCode)> Row(int firstCode, string letters) =>
        letters.Select((letter, i) => ((Key)letter, firstCode + i));
}
