using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

/// <summary>What the player owns, and the ways back and to the settings, above all menu screens.</summary>
public sealed class CurrenciesScreenWithTopBar : FullScreenUI
{
    private const float FadeDuration = 0.2f;

    private Action? _settingsButtonAction,
        _backButtonAction;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Button SettingsButton { get; init; }
    public required Button BackButton { get; init; }

    /// <summary>Stands where the way back does not.</summary>
    public SceneObject? Emblem { get; init; }

    /// <summary>In the order in which they are shown.</summary>
    public required IReadOnlyList<SoftCurrencyHolder> Holders { get; init; }

    /// <summary>What to frame when the way back is to be pointed out.</summary>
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

    /// <summary>Where flying money of a currency lands; the origin if the bar does not show it.</summary>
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
