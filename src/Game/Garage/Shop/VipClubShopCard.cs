/*
 * Shows one of three things: the member label, the regular button, or the button for players who
 * have IsNoAds. Refresh chooses on enabling and again on either service's event, until the card is
 * disabled. The two buttons sell different products but hand over the same ActiveVip.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>Sells the VIP club, at a lower price to players who own a part of it, or says that the player is a member.</summary>
public sealed class VipClubShopCard : UiComponent
{
    private INoAdsService _noAds = null!;
    private IVipClubService _club = null!;

    public required ShopActionButton ActionButton { get; init; }
    public required ShopActionButton ActionButtonAfterNoAds { get; init; }
    public required SceneObject ClubActiveLabel { get; init; }

    public void SetDependencies(INoAdsService noAds, IVipClubService club) => (_noAds, _club) = (noAds, club);

    protected override void OnWake()
    {
        ActionButton.Sell(IOfferCatalogue.VipClub, _club.ActiveVip);
        ActionButtonAfterNoAds.Sell(IOfferCatalogue.VipClubAfterNoAds, _club.ActiveVip);
    }

    protected override void OnEnabled()
    {
        _noAds.onNoAds += Refresh;
        _club.onVipActivated += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        _noAds.onNoAds -= Refresh;
        _club.onVipActivated -= Refresh;
    }

    /// <summary>
    /// Membership comes first: a member sees just the label, whatever IsNoAds says. Otherwise
    /// IsNoAds alone picks the button, so the two do not appear together.
    /// </summary>
    private void Refresh()
    {
        ClubActiveLabel.SetActive(_club.IsVipActivated);
        ActionButton.SceneObject.SetActive(!_club.IsVipActivated && !_noAds.IsNoAds);
        ActionButtonAfterNoAds.SceneObject.SetActive(!_club.IsVipActivated && _noAds.IsNoAds);
    }
}
