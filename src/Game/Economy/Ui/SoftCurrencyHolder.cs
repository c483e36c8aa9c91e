/*
 * Shows the visual count of a currency, which can lag behind the actual balance while a payment is
 * counted down. SetDependencies and SetSoftCurrencyController must both run before OnShown, which
 * writes the first text and then follows the controller until OnHidden.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Services;

namespace Slipline.Game.Economy;

/// <summary>The counter of the player's balance in one currency. A press opens the shop at that currency, if the shop has offers.</summary>
public sealed class SoftCurrencyHolder : UiComponent
{
    private IStringBuilderService _texts = null!;
    private IShopCurrencyOpeningService _shop = null!;
    private IOfferCatalogue _offers = null!;
    private SoftCurrencyController _controller = null!;

    public required CurrencyType CurrencyType { get; init; }
    public required Label CurrencyLabel { get; init; }
    public required RectTransform CurrencyIcon { get; init; }
    public required Button OpenShopButton { get; init; }

    public Vector3 GetIconPosition => CurrencyIcon.Position;

    public void SetDependencies(IStringBuilderService texts, IShopCurrencyOpeningService shop, IOfferCatalogue offers)
    {
        _texts = texts;
        _shop = shop;
        _offers = offers;
    }

    /// <summary>
    /// Call this while the counter is hidden: OnHidden unsubscribes from the controller held at
    /// that moment.
    /// </summary>
    public void SetSoftCurrencyController(ICurrencyAggregator currencies)
    {
        _controller = currencies.FindCurrencyController(CurrencyType);
        // An icon object without an Image is left as it is.
        CurrencyIcon.SceneObject.Get<Image>()?.Sprite = currencies.FindCounterCurrency(CurrencyType);
    }

    public void OnShown()
    {
        // The event reports only later changes, so the present count is written first.
        UpdateCurrencyCountToActual();
        OpenShopButton.Interactable = _offers.HasOffers;
        _controller.VisualSoftCurrencyCountChanged += UpdateCurrencyCountToActual;
    }

    public void OnHidden() => _controller.VisualSoftCurrencyCountChanged -= UpdateCurrencyCountToActual;

    /// <summary>
    /// The shop is read at the press, so it may be set after waking.
    /// </summary>
    protected override void OnWake() => OpenShopButton.Clicked += () => _shop.OpenShopAtCurrencyTab(CurrencyType);

    private void UpdateCurrencyCountToActual() =>
        CurrencyLabel.SetText(_texts.CleanReusableSb.AppendInt_CommasBetweenThousands(_controller.GetVisualSoftCurrencyCount()));
}
