/*
 * Takes the language already selected in the string tables, or else one that fits the system, or
 * else the first in the list, with "en" for an empty list.
 */
using System.Globalization;

namespace Slipline.Game.Ui;

/// <summary>The language for players who have never chosen one.</summary>
public interface IDefaultSystemLanguage
{
    string GetDefaultLanguageCode();
}

public sealed class PlatformDefaultSystemLanguage(IStringTables tables) : IDefaultSystemLanguage
{
    public string GetDefaultLanguageCode() =>
        tables.SelectedLanguage ?? FindSystemLanguage(CultureInfo.CurrentUICulture) ?? tables.Languages.FirstOrDefault("en");

    /// <summary>
    /// An exact match goes first. For "pt-PT" and a list with only "pt-BR", the second search
    /// matches on "pt".
    /// </summary>
    private string? FindSystemLanguage(CultureInfo system) =>
        tables.Languages.FirstOrDefault(code => code == system.Name)
        ?? tables.Languages.FirstOrDefault(code => code.Split('-')[0] == system.TwoLetterISOLanguageName);
}
