/*
 * Reads keys and texts of any table and language straight from the string tables, whatever the
 * game has loaded. Read loads a table once for each language and keeps a copy in _read, which
 * serves all later calls. AddKey writes to that copy alone, so added texts do not reach the string
 * tables. Resolve chooses the language if the one asked for is not in the list.
 */
namespace Slipline.Game.Ui;

/// <summary>All tables in all languages, for tools that check or try texts.</summary>
public interface ILocalizationEditorDataProvider
{
    List<string> GetTables();
    List<string> GetKeys();
    List<string> GetKeys(string tableName);
    List<string> GetLanguages();

    /// <summary>Adds a text to the table "Game", for this session.</summary>
    void AddKey(string key, string text);
    void AddKey(string tableName, string key, string text);

    /// <summary>Returns the empty text if there is none.</summary>
    string FindTranslation(string language, string key);
    string FindTranslation(string tableName, string language, string key);
    void SelectLocalizationAsset();
}

public sealed class PlatformLocalizationEditorDataProvider(IStringTables tables) : ILocalizationEditorDataProvider
{
    private readonly Dictionary<(string Table, string Language), Dictionary<string, string>> _read = [];

    public List<string> GetTables() => [.. tables.Tables];

    public List<string> GetKeys() => [.. tables.Tables.SelectMany(GetKeys).Distinct()];

    /// <summary>
    /// The keys come from one language, so a key that exists only in another is not listed.
    /// </summary>
    public List<string> GetKeys(string tableName) => [.. Read(tableName, Resolve("")).Keys];

    public List<string> GetLanguages() => [.. tables.Languages];

    public void AddKey(string key, string text) => AddKey(TextLocalizer.GameTable, key, text);

    public void AddKey(string tableName, string key, string text)
    {
        // A key that is already there keeps its text. The new text belongs only to the language
        // chosen at this moment.
        if (key.Length > 0 && tables.Tables.Contains(tableName))
            Read(tableName, Resolve("")).TryAdd(key, text);
    }

    /// <summary>
    /// The first table with a text wins, in the order of Tables. The search is lazy, so the tables
    /// after it are not loaded.
    /// </summary>
    public string FindTranslation(string language, string key) =>
        tables.Tables.Select(table => FindTranslation(table, language, key)).FirstOrDefault(static text => text.Length > 0, "");

    public string FindTranslation(string tableName, string language, string key) =>
        Read(tableName, Resolve(language)).GetValueOrDefault(key, "");

    public void SelectLocalizationAsset() { }

    /// <summary>
    /// Falls back to the selected language, then to the first in the list: with "uk" selected, an
    /// unlisted "it" reads as "uk".
    /// </summary>
    private string Resolve(string language) =>
        tables.Languages.Contains(language) ? language : tables.SelectedLanguage ?? tables.Languages.FirstOrDefault("");

    private Dictionary<string, string> Read(string tableName, string language)
    {
        if (_read.TryGetValue((tableName, language), out var known))
            return known;
        // Loads synchronously, for tools. A missing table reads as empty.
        var table =
            tables.Tables.Contains(tableName) && language.Length > 0
                ? tables.LoadTableAsync(tableName, language).GetAwaiter().GetResult()
                : new Dictionary<string, string>();
        // The copy lets AddKey write without changing the dictionary that LoadTableAsync returned.
        return _read[(tableName, language)] = new Dictionary<string, string>(table);
    }
}
