using Slipline.Game.Config;

namespace Slipline.Game.Garage;

/// <summary>The catalogue of all cars that the player can own, each in exactly one of the lists.</summary>
public sealed class CarSkinsConfig
{
    public const string AssetKey = "player_cars_config";

    public required IReadOnlyList<PlayerCarSkinConfigEntityWithPrice> CarsForPriceConfigs { get; init; }
    public IReadOnlyList<PlayerCarSkinConfigEntityVIP> VipCarsConfigs { get; init; } = [];
    public IReadOnlyList<PlayerCarSkinConfigEntityGranted> GrantedCarsConfigs { get; init; } = [];

    /// <summary>All cars as the store lists them.</summary>
    public required IntArrayAbVariants SkinsOrderAbVariants { get; init; }
    public required FirstCarAbVariants FirstCarAbVariants { get; init; }

    public List<PlayerCarSkinConfigEntity> CreateAllSkinConfigs() => [.. CarsForPriceConfigs, .. VipCarsConfigs, .. GrantedCarsConfigs];
}

/// <summary>The car of a new player, or the money to buy one.</summary>
public sealed class FirstCarAbVariants(params FirstCarAbVariants.Variant[] variants) : ValueAbVariants<FirstCarAbVariants.Variant>(variants)
{
    public const int None = -1;

    public sealed record Variant(int FirstCarHash = None, int NeededMoneyToBuyFirstCar = 0)
    {
        public bool HasFirstCar => FirstCarHash != None;
    }

    public int GetDefaultCarHash(int variant) => GetValueForAbVariant(variant).FirstCarHash;

    public bool HasDefaultCar(int variant) => GetValueForAbVariant(variant).HasFirstCar;

    public int GetNeededMoneyToBuyFirstCar(int variant) => GetValueForAbVariant(variant).NeededMoneyToBuyFirstCar;
}
