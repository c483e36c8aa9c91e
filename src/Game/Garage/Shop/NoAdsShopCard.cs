/*
 * Shows either a buy button or a label, depending on IsNoAds, and refreshes the two on each
 * onNoAds event while the card is enabled.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>Sells the removal of ads, or says that the player has bought it.</summary>
public sealed class NoAdsShopCard : UiComponent
{
    private INoAdsService _noAds = null!;

    public required ShopActionButton ActionButton { get; init; }
    public required SceneObject AdsRemovedLabel { get; init; }

    public void SetDependencies(INoAdsService noAds) => _noAds = noAds;

    /// <summary>
    /// Binds RemoveAds on the service at once, so SetDependencies must have run before.
    /// </summary>
    protected override void OnWake() => ActionButton.Sell(IOfferCatalogue.NoAds, _noAds.RemoveAds);

    protected override void OnEnabled()
    {
        _noAds.onNoAds += Refresh;
        // Catches a change made while the card was disabled and not subscribed.
        Refresh();
    }

    protected override void OnDisabled() => _noAds.onNoAds -= Refresh;

    private void Refresh()
    {
        AdsRemovedLabel.SetActive(_noAds.IsNoAds);
        ActionButton.SceneObject.SetActive(!_noAds.IsNoAds);
    }
}
