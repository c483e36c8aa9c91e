using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Services;
using Slipline.Game.Ui;
using static Slipline.Content.Tests.App.StoreVisit;

namespace Slipline.Content.Tests.App;

/// <summary>The shop in a game with products.</summary>
public sealed class ShopTests : IDisposable
{
    private const int Pack = 250_000;

    private readonly Offers _offers = new();
    private readonly StoreVisit _visit;

    public ShopTests() => _visit = new StoreVisit(0, bind => bind.Instance<IOfferCatalogue>(_offers), """{ "abX_iap_rewards_index": 1 }""");

    private ShopScreen Shop => _visit.Game.Find<ShopScreen>()!;

    public void Dispose() => _visit.Dispose();

    [Fact]
    public void A_refused_price_leads_to_the_money_and_back_to_the_same_car()
    {
        _visit.TryOn(Second);
        _visit.Press(_visit.Cars.BuySkinForPriceButton.NotAffordableButton);
        var cards = Shop.SceneObject.GetAllInChildren<BuyCurrencyShopCard>();
        Assert.Equal(["250,000", "40"], cards.Select(static card => card.AmountLabel.Text));
        Assert.Equal(1, Shop.ScrollView.TabButtonsBlock.SelectionIndex);

        _visit.Press(cards[0].ActionButton.Button);
        Assert.Equal(0, _visit.Money);
        _offers.IsPaid = true;
        _visit.Press(cards[0].ActionButton.Button);
        _visit.Game.Tap(Key.Escape);
        _visit.Press(_visit.Cars.BuySkinForPriceButton.AffordableButton);
        Assert.Equal((Pack - Second.Price, true), (_visit.Money, _visit.Owns(Second)));
    }

    [Fact]
    public void The_shop_opens_at_the_requested_tab_and_shows_offers()
    {
        var ui = _visit.Game.Get<IFullScreenUIService>();
        (ShopScreenUIEntity Wish, int Tab)[] cases =
        [
            (ShopScreenUIEntity.CreateAtCurrencyTab(null, CurrencyType.gems) with { OpenAtVip = true }, 2),
            (ShopScreenUIEntity.CreateAtCurrencyTab(null, CurrencyType.XP), 0),
        ];
        foreach (var (wish, tab) in cases)
        {
            ui.InstantHide<ShopScreen>();
            ui.InstantShow<ShopScreen, ShopScreenUIEntity>(wish);
            _visit.Game.Pass(0.2f);
            Assert.Equal(tab, Shop.ScrollView.TabButtonsBlock.SelectionIndex);
        }

        Shop.OnOfferCardAdded();
        Shop.OnOfferCardAdded();
        Shop.OnOfferCardRemoved();
        Assert.Equal((true, false), (Shop.SmallCardsHolder.ActiveSelf, Shop.BigCardsHolder.ActiveSelf));
        Shop.OnOfferCardRemoved();
        Assert.Equal((false, true), (Shop.SmallCardsHolder.ActiveSelf, Shop.BigCardsHolder.ActiveSelf));
    }

    [Fact]
    public void The_club_costs_less_once_the_pit_stops_are_used_up_and_makes_test_drives_free()
    {
        _offers.IsPaid = true;
        _visit.Store.Click_OpenShopAtVipTab();
        var club = Shop.SceneObject.GetInChildren<VipClubShopCard>()!;
        var info = club.SceneObject.Require<ShopCardInfo>();
        _visit.Press(info.ShowButton);
        Assert.Equal(1, info.Bubble.Alpha);
        _visit.Game.Pass(info.ShowTime);
        Assert.Equal(0, info.Bubble.Alpha);

        _visit.Press(Shop.SceneObject.GetInChildren<NoAdsShopCard>()!.ActionButton.Button);
        Assert.Equal((false, true, false), Shown());
        _visit.Press(club.ActionButtonAfterNoAds.Button);
        Assert.Equal((false, false, true), Shown());

        _visit.Restart();
        Assert.True(_visit.Game.Get<IPlayerCarTestDrive>().IsTestDriveAvailableForSelectedCar);

        (bool, bool, bool) Shown() => (club.ActionButton.IsLive, club.ActionButtonAfterNoAds.IsLive, club.ClubActiveLabel.ActiveSelf);
    }

    private sealed class Offers : IOfferCatalogue
    {
        public bool IsPaid { get; set; }
        public bool HasOffers => true;

        public IReadOnlyList<CurrencyPack> GetMoneyPacks() => [new("money", Icon.Coin.Sprite(), CurrencyType.money, new(1, Pack))];

        public IReadOnlyList<CurrencyPack> GetGemsPacks() => [new("gems", Icon.Gem.Sprite(), CurrencyType.gems, new(40))];

        public Task<bool> TryPayAsync(string productId) => Task.FromResult(IsPaid);
    }
}
