using Slipline.Game.Ui;

namespace Slipline.Content.Texts;

/// <summary>All texts of the game: one file per language beside this one, with a line "Key = text" for each.</summary>
public sealed class GameTexts : IStringTables
{
    /// <summary>In the order in which the settings show them.</summary>
    private static readonly string[] Codes = ["en", "uk", "ru", "es", "de", "fr", "pt-BR"];

    public IReadOnlyList<string> Tables { get; } = [TextLocalizer.GameTable];

    public IReadOnlyList<string> Languages => Codes;

    public string? SelectedLanguage { get; set; }

    public Task<IReadOnlyDictionary<string, string>> LoadTableAsync(string tableName, string languageCode) =>
        tableName == TextLocalizer.GameTable
            ? Task.FromResult(Read(languageCode))
            : throw new ArgumentException($"There is no table of texts \"{tableName}\".", nameof(tableName));

    public static IReadOnlyDictionary<string, string> Read(string languageCode)
    {
        using var stream =
            typeof(GameTexts).Assembly.GetManifestResourceStream($"texts/{languageCode}.txt")
            ?? throw new ArgumentException($"There are no texts in \"{languageCode}\".", nameof(languageCode));
        using var reader = new StreamReader(stream);
        var texts = new Dictionary<string, string>();
        for (var number = 1; reader.ReadLine() is { } line; number++)
        {
            if (line.Length == 0 || line[0] == '#')
                continue;
            var middle = line.IndexOf(" = ", StringComparison.Ordinal);
            if (middle <= 0 || !texts.TryAdd(line[..middle], line[(middle + 3)..].Replace("\\n", "\n")))
                throw new InvalidDataException($"{languageCode}.txt, line {number}: expected a new \"Key = text\", found \"{line}\".");
        }
        return texts;
    }
}
