using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>The top bar above all menu screens: the player's balances, the back button and the settings button.</summary>
public sealed class CurrenciesScreenWithTopBar : FullScreenUI
{
    private const float FadeDuration = 0.2f;

    private Action? _settingsButtonAction;
    private Action? _backButtonAction;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Button SettingsButton { get; init; }
    public required Button BackButton { get; init; }

    /// <summary>Shown in place of the back button while there is none.</summary>
    public SceneObject? Emblem { get; init; }

    /// <summary>In the order in which they are shown.</summary>
    public required IReadOnlyList<SoftCurrencyHolder> Holders { get; init; }

    /// <summary>The element that a tutorial frames to point out the back button.</summary>
    public RectTransform BackButtonHighlightTransform => BackButton.RectTransform;

    public void SetDependencies(ICurrencyAggregator currencies)
    {
        foreach (var holder in Holders)
            holder.SetSoftCurrencyController(currencies);
    }

    public override void Initialize()
    {
        SettingsButton.Clicked += () => _settingsButtonAction?.Invoke();
        BackButton.Clicked += () => _backButtonAction?.Invoke();
        HideSettingsButton();
        HideBackButton();
    }

    public override void OnShown()
    {
        foreach (var holder in Holders)
            holder.OnShown();
        LayoutGroup.RebuildLayout(CanvasGroup.RectTransform);
    }

    public override void OnHidden()
    {
        foreach (var holder in Holders)
            holder.OnHidden();
    }

    public void ShowSettingsButton(Action action)
    {
        _settingsButtonAction = action;
        ShowSettingsButton();
    }

    public void ShowSettingsButton() => SettingsButton.SceneObject.SetActive(true);

    public void HideSettingsButton() => SettingsButton.SceneObject.SetActive(false);

    public void SetBackButtonAction(Action action) => _backButtonAction = action;

    public void ShowBackButton() => SetBackButtonShown(true);

    public void HideBackButton() => SetBackButtonShown(false);

    /// <summary>
    /// The world position of a currency's counter, at which flying icons arrive; the origin if the bar has no such counter.
    /// </summary>
    public Vector3 GetCounterPosition(CurrencyType currencyType)
    {
        foreach (var holder in Holders)
            if (holder.CurrencyType == currencyType)
                return holder.GetIconPosition;
        return Vector3.Zero;
    }

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(CanvasGroup, 0, 1, FadeDuration);

    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(CanvasGroup, 1, 0, FadeDuration);

    private void SetBackButtonShown(bool isShown)
    {
        BackButton.SceneObject.SetActive(isShown);
        Emblem?.SetActive(!isShown);
    }
}
