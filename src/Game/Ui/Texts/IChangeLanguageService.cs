/*
 * Lists the languages of the localization provider and switches between them by index. The choice
 * is not kept in a field: SelectedLanguageCode reads it from the save each time, or takes the
 * system default, and SelectedLanguageIndex looks that code up in the provider's list.
 * SelectLanguageAsync loads the language behind a loading screen, saves its code and raises
 * onLanguageChanged last, so that listeners already read the new choice.
 */
namespace Slipline.Game.Ui;

/// <summary>The player's choice of language.</summary>
public interface IChangeLanguageService
{
    event Action? onLanguageChanged;
    int SupportedLanguagesCount { get; }

    /// <summary>Name of the language in that language.</summary>
    string GetLocalizedLanguageNameAt(int languageIndex);
    int SelectedLanguageIndex { get; }
    string SelectedLanguageCode { get; }
    Task SelectLanguageAsync(int languageIndex);
}

public sealed class ChangeLanguageService(
    ISaveLoad saveLoad,
    IFullScreenUIService fullScreenUIService,
    ILocalizationProvider localizationProvider,
    IDefaultSystemLanguage defaultSystemLanguage
) : IChangeLanguageService
{
    /// <summary>
    /// Saved choices are found under exactly this spelling. With another key, players would fall
    /// back to the default language.
    /// </summary>
    private const string LanguageSaveKey = "app.lgngue";

    private static readonly Dictionary<string, string> LocalizedLanguageNameFromCode = new()
    {
        ["en"] = "English",
        ["uk"] = "Українська",
        ["ru"] = "Русский",
        ["es"] = "Español",
        ["de"] = "Deutsch",
        ["fr"] = "Français",
        ["pt-BR"] = "Português (Brasil)",
    };

    public event Action? onLanguageChanged;

    public int SupportedLanguagesCount => localizationProvider.GetSupportedLanguagesCodes().Count;

    /// <summary>
    /// The code is missing from the list only if the list is empty. Max then turns -1 into 0.
    /// </summary>
    public int SelectedLanguageIndex => Math.Max(0, localizationProvider.GetSupportedLanguagesCodes().IndexOf(SelectedLanguageCode));

    public string SelectedLanguageCode
    {
        get
        {
            var supported = localizationProvider.GetSupportedLanguagesCodes();
            var code = saveLoad.GetString(LanguageSaveKey, defaultSystemLanguage.GetDefaultLanguageCode());
            // A saved code that is no longer supported gives way to the first in the list: "fr"
            // becomes "en" if only "en" and "uk" are left.
            return supported.Count == 0 || supported.Contains(code) ? code : supported[0];
        }
    }

    public string GetLocalizedLanguageNameAt(int languageIndex)
    {
        var supported = localizationProvider.GetSupportedLanguagesCodes();
        if (languageIndex < 0 || languageIndex >= supported.Count)
            return "Undefined";
        return LocalizedLanguageNameFromCode.GetValueOrDefault(supported[languageIndex], supported[languageIndex]);
    }

    public async Task SelectLanguageAsync(int languageIndex)
    {
        var supported = localizationProvider.GetSupportedLanguagesCodes();
        if (languageIndex == SelectedLanguageIndex || languageIndex < 0 || languageIndex >= supported.Count)
            return;
        fullScreenUIService.InstantShow<LoadingIndicatorScreen, LoadingIndicatorScreenConfigEntity>(
            LoadingIndicatorScreenConfigEntity.BlockInput
        );
        try
        {
            await localizationProvider.ChangeLanguageAsync(supported[languageIndex]);
            // Saved only after the load. If that throws, the old choice stays saved, and the
            // exception reaches the caller without the event being raised.
            saveLoad.SetString(LanguageSaveKey, supported[languageIndex]);
        }
        finally
        {
            // The indicator blocks all input, so it must be hidden even if the language could not be loaded.
            fullScreenUIService.InstantHide<LoadingIndicatorScreen>();
        }
        onLanguageChanged?.Invoke();
    }
}
