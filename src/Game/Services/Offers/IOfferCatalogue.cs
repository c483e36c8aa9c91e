using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;

namespace Slipline.Game.Services;

/// <summary>An amount of currency that is sold in the shop.</summary>
public sealed record CurrencyPack(string ProductId, Sprite Icon, CurrencyType CurrencyType, IntAbVariants Amounts)
{
    public int GetCurrencyAmountAbVariant(int variant) => Amounts.GetValueForAbVariant(variant);
}

/// <summary>Products that are sold for other than the game's currencies.</summary>
public interface IOfferCatalogue
{
    const string NoAds = "no_ads";
    const string VipClub = "vip_club";
    const string VipClubAfterNoAds = "vip_club_after_no_ads";

    /// <summary>Without offers the shop cannot be opened.</summary>
    bool HasOffers { get; }

    IReadOnlyList<CurrencyPack> GetMoneyPacks();
    IReadOnlyList<CurrencyPack> GetGemsPacks();

    /// <summary>Returns true if the product was paid for. The caller then grants it.</summary>
    Task<bool> TryPayAsync(string productId);
}

/// <summary>Sells nothing: everything in the game is earned by driving.</summary>
public sealed class NoOffers : IOfferCatalogue
{
    public bool HasOffers => false;

    public IReadOnlyList<CurrencyPack> GetMoneyPacks() => [];

    public IReadOnlyList<CurrencyPack> GetGemsPacks() => [];

    public Task<bool> TryPayAsync(string productId) => Task.FromResult(false);
}
