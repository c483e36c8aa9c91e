/*
 * Holds the texts of the requested tables in memory, so that lookups need not wait.
 * _requestedTableNames has the tables that are wanted, and _loadedTables those whose texts have
 * arrived; until then a lookup finds nothing. Loads can overlap, so each await is followed by a
 * check of a counter: _languageChanges for a change of language, _tableLoadVersions for a single
 * table. A result that is no longer the latest is dropped.
 */
namespace Slipline.Game.Ui;

/// <summary>Texts by table and key, in the selected language.</summary>
public interface ILocalizationProvider
{
    Task InitializeAsync();
    List<string> GetSupportedLanguagesCodes();

    /// <summary>Loads every table again. If that fails, the old language stays.</summary>
    Task ChangeLanguageAsync(string languageCode);
    Task LoadTableAsync(string tableName);
    Task UnloadTableAsync(string tableName);

    /// <summary>Returns the empty text if there is none.</summary>
    string GetLocalizationOrDefault(string tableName, string key);
    string GetLocalizationOrDefault(string tableName, string key, string defaultValue);
    bool TryLocalize(string tableName, string key, out string text);
}

public sealed class PlatformLocalizationProvider(IStringTables tables) : ILocalizationProvider
{
    private readonly HashSet<string> _requestedTableNames = [];
    private readonly Dictionary<string, IReadOnlyDictionary<string, string>> _loadedTables = [];

    /// <summary>Number of loads of each table. Never reset, so that a late load is not mistaken for the latest.</summary>
    private readonly Dictionary<string, int> _tableLoadVersions = [];
    private int _languageChanges;

    public Task InitializeAsync() => Task.CompletedTask;

    public List<string> GetSupportedLanguagesCodes() => [.. tables.Languages];

    public async Task ChangeLanguageAsync(string languageCode)
    {
        if (!tables.Languages.Contains(languageCode))
            return;
        var change = ++_languageChanges;
        // Collected apart from _loadedTables and moved there after the last await, so that lookups
        // do not meet a mix of two languages while the loads run.
        var loaded = new Dictionary<string, IReadOnlyDictionary<string, string>>();
        // Another table may be requested meanwhile.
        while (_requestedTableNames.FirstOrDefault(name => !loaded.ContainsKey(name)) is { } next)
        {
            loaded.Add(next, await tables.LoadTableAsync(next, languageCode));
            if (change != _languageChanges)
                return;
        }
        tables.SelectedLanguage = languageCode;
        foreach (var (name, table) in loaded)
        {
            // Counts as a load, so that a LoadTableAsync still waiting for the old language finds
            // its version outdated and drops its result.
            StartLoad(name);
            // The table may have been unloaded while the others were loading.
            if (_requestedTableNames.Contains(name))
                _loadedTables[name] = table;
        }
    }

    public async Task LoadTableAsync(string tableName)
    {
        if (tableName.Length == 0)
            return;
        // Noted even if no language is selected yet: nothing is loaded now, but the next
        // ChangeLanguageAsync will include the table.
        _requestedTableNames.Add(tableName);
        if (tables.SelectedLanguage is not { } language)
            return;
        var version = StartLoad(tableName);
        var table = await tables.LoadTableAsync(tableName, language);
        // With two loads of one table, versions 1 and 2, the first may end last. It then finds 2
        // instead of 1 and leaves the newer texts alone.
        if (_tableLoadVersions[tableName] == version)
            _loadedTables[tableName] = table;
    }

    public Task UnloadTableAsync(string tableName)
    {
        // Raises the version, so that a load still under way cannot bring the table back.
        StartLoad(tableName);
        _loadedTables.Remove(tableName);
        _requestedTableNames.Remove(tableName);
        return Task.CompletedTask;
    }

    public string GetLocalizationOrDefault(string tableName, string key) => GetLocalizationOrDefault(tableName, key, "");

    public string GetLocalizationOrDefault(string tableName, string key, string defaultValue) =>
        TryLocalize(tableName, key, out var text) ? text : defaultValue;

    public bool TryLocalize(string tableName, string key, out string text)
    {
        // A missing table, a missing key and a text without characters all count as not found, so
        // a default value replaces each of them.
        text = _loadedTables.GetValueOrDefault(tableName)?.GetValueOrDefault(key) ?? "";
        return text.Length > 0;
    }

    private int StartLoad(string tableName) => _tableLoadVersions[tableName] = _tableLoadVersions.GetValueOrDefault(tableName) + 1;
}
