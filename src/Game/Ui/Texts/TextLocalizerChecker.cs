/*
 * Previews string table entries on a label, with a language provider of its own that OnEnabled
 * creates. Setting Key on a live component redraws the label at once, while setting LanguageIndex
 * first goes through the asynchronous language change and table load, then redraws. NextKey and
 * the automatic run both work by assigning Key, so they take the same path.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Shows any text in any language on the label beside it, and can run through all of them.</summary>
public sealed class TextLocalizerChecker : UiComponent
{
    private readonly TextModifier _textModifier = new();
    private ILocalizationEditorDataProvider _editorLocalizationProvider = null!;
    private ILocalizationProvider _localizationProvider = null!;
    private CancellationTokenSource? _cts;

    public required IStringTables Tables { get; init; }
    public string TableName { get; init; } = TextLocalizer.GameTable;
    public float AutomaticStepDuration { get; init; } = 0.1f;

    [LocalizationKey]
    public string Key
    {
        get;
        set
        {
            field = value;
            if (IsLive)
                UpdateView();
        }
    } = "";

    [LocalizationLanguageTest]
    public int LanguageIndex
    {
        get;
        set
        {
            field = value;
            if (IsLive)
                UpdateLanguage();
        }
    }

    public void UpdateView() =>
        SceneObject.Require<Label>().Text = _textModifier.ReplaceColorsPlaceholder(
            _localizationProvider.GetLocalizationOrDefault(TableName, Key)
        );

    public void UpdateLanguage() => UpdateLanguageAsync().Forget();

    public void NextKey()
    {
        var keys = _editorLocalizationProvider.GetKeys();
        // IndexOf gives -1 for a key that is not listed, so the next one is then the first. With
        // three keys, the last wraps round: (2 + 1) % 3 = 0. The count check prevents a division
        // by zero.
        if (keys.Count > 0)
            Key = keys[(keys.IndexOf(Key) + 1) % keys.Count];
    }

    public Task RunAutomaticNextKeyAsync()
    {
        // Cancels the run before it, so that two runs do not assign Key in turn.
        StopAutomatic();
        _cts = new CancellationTokenSource();
        return RunAutomaticNextKeyAsync(_cts.Token);
    }

    public void StopAutomatic()
    {
        _cts?.Cancel();
        _cts = null;
    }

    protected override void OnEnabled()
    {
        // Uses its own services, so that the tried language is not saved and other texts keep theirs.
        _editorLocalizationProvider = new PlatformLocalizationEditorDataProvider(Tables);
        _localizationProvider = new PlatformLocalizationProvider(Tables);
        UpdateLanguage();
    }

    protected override void OnDisabled() => StopAutomatic();

    private async Task UpdateLanguageAsync()
    {
        await _localizationProvider.InitializeAsync();
        // An index outside the list of languages skips the change, but the table is still loaded
        // and shown.
        if (Tables.Languages.ElementAtOrDefault(LanguageIndex) is { } language)
            await _localizationProvider.ChangeLanguageAsync(language);
        await _localizationProvider.LoadTableAsync(TableName);
        UpdateView();
    }

    private async Task RunAutomaticNextKeyAsync(CancellationToken cancel)
    {
        foreach (var key in _editorLocalizationProvider.GetKeys())
        {
            // Cancelling does not cut a wait short: the run ends here after the current step,
            // before it assigns another key.
            if (cancel.IsCancellationRequested)
                return;
            Key = key;
            await Host.Tasks.Seconds(AutomaticStepDuration);
        }
    }
}
