/*
 * Fills the shop with cards that sell packs of money and gems. The factory creates a card for each
 * pack, places it under the parent for its currency and remembers it for later updates. Each card
 * takes its icons, product and currency from the pack, and its amount from the pack and a remote
 * config value. Spawn the cards before calling UpdateBuyCardsInfo, because creating a card does
 * not fill in its amount.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>One pack of money or gems.</summary>
public sealed class BuyCurrencyShopCard : UiComponent
{
    private ICurrencyAggregator _currencies = null!;
    private IRemoteConfigService _remoteConfig = null!;
    private CurrencyPack _pack = null!;

    public required Image PackIcon { get; init; }
    public required CurrencyIcon CurrencyIcon { get; init; }
    public required Label AmountLabel { get; init; }
    public required ShopActionButton ActionButton { get; init; }

    /// <summary>
    /// Worked out anew on each read, so the label and the grant use the same rule. It needs the
    /// pack, so Initialize must come first.
    /// </summary>
    private int Amount =>
        _pack.GetCurrencyAmountAbVariant(
            _remoteConfig.GetInt(RemoteConfigKeys.IapRewardsIndex, RemoteConfigKeys.IapRewardsIndexDefaultValue)
        );

    public void SetDependencies(ICurrencyAggregator currencies, IRemoteConfigService remoteConfig) =>
        (_currencies, _remoteConfig) = (currencies, remoteConfig);

    public void Initialize(CurrencyPack pack)
    {
        _pack = pack;
        PackIcon.Sprite = pack.Icon;
        CurrencyIcon.Show(pack.CurrencyType);
        // The amount is read when the callback runs, not when the card is set up. The pack's
        // currency type picks the controller, so money and gems share this path.
        ActionButton.Sell(pack.ProductId, () => _currencies.FindCurrencyController(pack.CurrencyType).IncreaseSoftCurrency(Amount));
    }

    /// <summary>
    /// Groups the digits the same way in every culture: 12500 is shown as "12,500".
    /// </summary>
    public void UpdateInfo() => AmountLabel.Text = Amount.ToString("n0", CultureInfo.InvariantCulture);
}

/// <summary>Creates one card for each pack.</summary>
public sealed class BuyCurrencyShopCardFactory : Component
{
    private readonly List<BuyCurrencyShopCard> _cards = [];
    private ISceneObjectInstantiator _instantiator = null!;
    private IOfferCatalogue _offers = null!;

    public required Transform MoneyCardsParent { get; init; }
    public required Transform GemsCardsParent { get; init; }
    public required Template<BuyCurrencyShopCard> CardTemplate { get; init; }

    public void SetDependencies(ISceneObjectInstantiator instantiator, IOfferCatalogue offers) =>
        (_instantiator, _offers) = (instantiator, offers);

    public void SpawnMoneyBuyCards() => Spawn(_offers.GetMoneyPacks(), MoneyCardsParent);

    public void SpawnGemsBuyCards() => Spawn(_offers.GetGemsPacks(), GemsCardsParent);

    /// <summary>
    /// Use this or the two separate methods, not both: each call adds new cards and keeps the
    /// earlier ones.
    /// </summary>
    public void SpawnBuyCards()
    {
        SpawnMoneyBuyCards();
        SpawnGemsBuyCards();
    }

    public void UpdateBuyCardsInfo()
    {
        foreach (var card in _cards)
            card.UpdateInfo();
    }

    private void Spawn(IEnumerable<CurrencyPack> packs, Transform parent)
    {
        foreach (var pack in packs)
        {
            var card = _instantiator.InstantiateWithDependencies(CardTemplate, parent);
            card.Initialize(pack);
            // Resets the card's scale relative to its parent, whatever it was after instantiation.
            card.Transform.LocalScale = Vector3.One;
            _cards.Add(card);
        }
    }
}
