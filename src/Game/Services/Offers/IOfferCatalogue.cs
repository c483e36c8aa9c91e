using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Economy;

namespace Slipline.Game.Services;

/// <summary>An amount of a currency that the shop sells.</summary>
public sealed record CurrencyPack(string ProductId, Sprite Icon, CurrencyType CurrencyType, IntAbVariants Amounts)
{
    public int GetCurrencyAmountAbVariant(int variant) => Amounts.GetValueForAbVariant(variant);
}

/// <summary>What can be had for something else than the game's own money.</summary>
public interface IOfferCatalogue
{
    const string NoAds = "no_ads",
        VipClub = "vip_club",
        VipClubAfterNoAds = "vip_club_after_no_ads";

    /// <summary>Without any offers no way leads to the shop.</summary>
    bool HasOffers { get; }

    IReadOnlyList<CurrencyPack> GetMoneyPacks();
    IReadOnlyList<CurrencyPack> GetGemsPacks();

    /// <summary>True: it has been paid for, and whoever asked hands it over.</summary>
    Task<bool> TryPayAsync(string productId);
}

/// <summary>Everything in this game is earned on the road.</summary>
public sealed class NoOffers : IOfferCatalogue
{
    public bool HasOffers => false;

    public IReadOnlyList<CurrencyPack> GetMoneyPacks() => [];

    public IReadOnlyList<CurrencyPack> GetGemsPacks() => [];

    public Task<bool> TryPayAsync(string productId) => Task.FromResult(false);
}
