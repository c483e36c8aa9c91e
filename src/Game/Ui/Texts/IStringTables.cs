namespace Slipline.Game.Ui;

/// <summary>Where all texts come from: tables by name, each in every language.</summary>
public interface IStringTables
{
    IReadOnlyList<string> Tables { get; }

    /// <summary>Their codes, in the order in which the player sees them.</summary>
    IReadOnlyList<string> Languages { get; }

    string? SelectedLanguage { get; set; }

    Task<IReadOnlyDictionary<string, string>> LoadTableAsync(string tableName, string languageCode);
}
