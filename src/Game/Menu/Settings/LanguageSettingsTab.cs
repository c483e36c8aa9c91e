/*
 * Shows the language names and selects a language by its index. The position in Names, the index
 * of the button and the index in the service are the same number, so all three must keep one
 * order.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed class LanguageSettingsTab : SettingsTab
{
    private IChangeLanguageService _languages = null!;

    public required ISegmentButtonsBlock Languages { get; init; }

    /// <summary>One for each language.</summary>
    public required IReadOnlyList<Label> Names { get; init; }

    public void SetDependencies(IChangeLanguageService languages) => _languages = languages;

    protected override void OnWake()
    {
        for (var i = 0; i < Names.Count; i++)
            Names[i].Text = _languages.GetLocalizedLanguageNameAt(i);
        Languages.onSelectionChanged += index => _languages.SelectLanguageAsync(index).Forget();
    }

    protected override void ShowValues() => Languages.ForceSelectAtIndexWithoutNotify(_languages.SelectedLanguageIndex);
}
