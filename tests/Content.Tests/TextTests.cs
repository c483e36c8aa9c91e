/*
 * Compares the texts of all languages with each other, with the fonts and with the source code.
 * The texts are read once into Texts, while Sources reads the C# code under src anew for each test
 * that needs it. English is the reference for placeholders and for the keys that the code may use.
 * The tests gather their faults in a list, so that a failure shows them together.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Slipline.Content.Fonts;
using Slipline.Content.Texts;

namespace Slipline.Content.Tests;

public partial class TextTests
{
    /// <summary>
    /// Must stay above Texts, as static fields are initialized in the order they are written and
    /// Texts is built from it.
    /// </summary>
    private static readonly IReadOnlyList<string> Languages = new GameTexts().Languages;
    private static readonly Dictionary<string, IReadOnlyDictionary<string, string>> Texts = Languages.ToDictionary(
        static code => code,
        GameTexts.Read
    );

    /// <summary>Prefixes of keys that the code composes.</summary>
    private static readonly string[] PutTogether = ["Lbl.Finish.", "Mode."];

    /// <summary>
    /// Finds numbered placeholders with or without a format, such as {0} or {1:N0}, and opening and
    /// closing color tags.
    /// </summary>
    [GeneratedRegex(@"\{\d[^}]*\}|</?color[^>]*>")]
    private static partial Regex Placeholder();

    /// <summary>
    /// Finds quoted names of two or more parts that each start with a capital, such as
    /// "Mode.Drift".
    /// </summary>
    [GeneratedRegex(@"""((?:[A-Z][A-Za-z0-9]*\.)+[A-Z][A-Za-z0-9]*)""")]
    private static partial Regex DottedKey();

    [Fact]
    public void Every_language_has_every_text_with_the_same_placeholders()
    {
        // The keys come from all languages together, so one that only English lacks is found too.
        // An empty text counts as missing.
        var faults =
            from key in Texts.Values.SelectMany(static t => t.Keys).Distinct()
            from code in Languages
            let text = Texts[code].GetValueOrDefault(key, "")
            let wrong = text.Length == 0 ? "is missing"
            : PlaceholdersOf(text) != PlaceholdersOf(Texts["en"].GetValueOrDefault(key, "")) ? "has other placeholders than in en"
            : null
            where wrong != null
            select $"{code}: {key} {wrong}";
        Assert.Empty(faults);
    }

    [Fact]
    public void The_fonts_can_write_every_text()
    {
        // Capitals are checked as well, since a font may have é and lack É.
        var faults =
            from code in Languages
            from c in Texts[code].Values.SelectMany(static t => t + t.ToUpperInvariant()).Distinct()
            where c != '\n' && !(GameFonts.Text.Has(c) && GameFonts.Strong.Has(c) && GameFonts.Display.Has(c))
            select $"{code}: {c} (U+{(int)c:X4})";
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_key_in_the_code_has_a_text()
    {
        // The part of a key before its first dot. Other dotted strings in the code, such as a type
        // name, are left out unless they begin with one of these.
        var rooms = Texts["en"].Keys.Select(static key => key[..key.IndexOf('.')]).ToHashSet();
        var faults =
            from key in DottedKey().Matches(Sources()).Select(static m => m.Groups[1].Value).Distinct()
            where rooms.Contains(key[..key.IndexOf('.')]) && !Texts["en"].ContainsKey(key)
            select key;
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_text_is_used()
    {
        var sources = Sources();
        // A key counts as used if it stands in quotes in the code, has a prefix from PutTogether,
        // or if its part up to the last dot is followed by a brace, as in an interpolated string.
        var faults =
            from key in Texts["en"].Keys
            where !PutTogether.Any(key.StartsWith) && !sources.Contains($"\"{key}\"") && !IsComposed(key)
            select key;
        Assert.Empty(faults);

        // Such as $"Lbl.Diff.{difficulty}".
        bool IsComposed(string key) => sources.Contains($"\"{key[..(key.LastIndexOf('.') + 1)]}{{");
    }

    /// <summary>
    /// Sorted, so a translation may change the order: "{1} of {0}" equals "{0} of {1}". Repeats
    /// count.
    /// </summary>
    private static string PlaceholdersOf(string text) => string.Join(' ', Placeholder().Matches(text).Select(static m => m.Value).Order());

    /// <summary>
    /// The compiler fills in the path of the calling source file, so callers leave the argument out
    /// and src must still lie where it was at build time. Generated code under obj is skipped.
    /// </summary>
    private static string Sources([CallerFilePath] string here = "")
    {
        var root = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../../src"));
        return string.Join(
            '\n',
            Directory
                .EnumerateFiles(root, "*.cs", SearchOption.AllDirectories)
                .Where(static file => !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"))
                .Select(File.ReadAllText)
        );
    }
}
