/*
 * Keeps a label in step with the current language by looking up a key in a string table. A lookup
 * runs when the key is set on a live component, when the language changes while the object is
 * active, and on enabling if the dirty flag is set. SetDependencies has to come before OnWake,
 * which subscribes to the language service.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Translates the label on its object. Without a translation the label keeps its text.</summary>
public sealed class TextLocalizer : UiComponent
{
    public const string GameTable = "Game";

    private bool _isLocalizationDirty = true;
    private ILocalizationProvider _localizationProvider = null!;
    private IChangeLanguageService _changeLanguageService = null!;

    public string TableName { get; init; } = GameTable;

    [LocalizationKey]
    public required string Key
    {
        get;
        set
        {
            field = value;
            // Before the component is live the lookup is not tried, as the provider may not be set
            // yet. The flag then stays true and OnEnabled does the work.
            _isLocalizationDirty = !(IsLive && TryLocalizeText());
        }
    }

    public void SetDependencies(ILocalizationProvider localizationProvider, IChangeLanguageService changeLanguageService) =>
        (_localizationProvider, _changeLanguageService) = (localizationProvider, changeLanguageService);

    protected override void OnWake() => _changeLanguageService.onLanguageChanged += OnLanguageChanged;

    protected override void OnDestroyed() => _changeLanguageService.onLanguageChanged -= OnLanguageChanged;

    protected override void OnEnabled()
    {
        if (_isLocalizationDirty)
            _isLocalizationDirty = !TryLocalizeText();
    }

    private void OnLanguageChanged()
    {
        // An inactive label is only marked, so its lookup waits until it is enabled.
        if (SceneObject.ActiveInHierarchy)
            TryLocalizeText();
        else
            _isLocalizationDirty = true;
    }

    private bool TryLocalizeText()
    {
        // An empty key fails without asking the provider, and on failure the label is not touched.
        if (Key.Length == 0 || !_localizationProvider.TryLocalize(TableName, Key, out var text))
            return false;
        SceneObject.Require<Label>().Text = text;
        return true;
    }
}

/// <summary>Marks a text that is a key of the string tables.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LocalizationKeyAttribute : Attribute;

/// <summary>Marks the index of a language to preview.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LocalizationLanguageTestAttribute : Attribute;
