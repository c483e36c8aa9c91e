/*
 * Readies the texts for the first load pass: the provider is initialized, then switched to the
 * selected language, and only after that is the game's string table loaded.
 */
namespace Slipline.Game.Ui;

public sealed class LocalizationFirstPassLoader(ILocalizationProvider localizationProvider, IChangeLanguageService changeLanguageService)
    : IFirstPassLoader
{
    public int LoadPriority => -80;

    public async Task LoadAsync()
    {
        await localizationProvider.InitializeAsync();
        await localizationProvider.ChangeLanguageAsync(changeLanguageService.SelectedLanguageCode);
        await localizationProvider.LoadTableAsync(TextLocalizer.GameTable);
    }
}
