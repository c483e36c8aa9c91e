namespace Slipline.Game.Ui;

/// <summary>The source of all texts: tables by name, each in every language.</summary>
public interface IStringTables
{
    IReadOnlyList<string> Tables { get; }

    /// <summary>Language codes, in the order of the settings.</summary>
    IReadOnlyList<string> Languages { get; }

    string? SelectedLanguage { get; set; }

    Task<IReadOnlyDictionary<string, string>> LoadTableAsync(string tableName, string languageCode);
}
