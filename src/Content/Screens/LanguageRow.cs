using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

/// <summary>Changes the game's language by a row of tabs, one for each language.</summary>
public sealed class LanguageRow : UiComponent
{
    private IChangeLanguageService _languages = null!;

    public required ISegmentButtonsBlock Tabs { get; init; }

    public void SetDependencies(IChangeLanguageService languages) => _languages = languages;

    protected override void OnWake() => Tabs.onSelectionChanged += index => _languages.SelectLanguageAsync(index).Forget();

    protected override void OnEnabled() => Tabs.ForceSelectAtIndexWithoutNotify(_languages.SelectedLanguageIndex);
}
