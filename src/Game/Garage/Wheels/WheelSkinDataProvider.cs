/*
 * Loads the tyre catalogue asset and keeps its rows for the selector and for the car model. Before
 * LoadAsync completes, the lists are empty and lookups find nothing.
 */
namespace Slipline.Game.Garage;

public interface IWheelSkinDataProvider
{
    IReadOnlyList<WheelSkinConfigEntity> AllWheelConfigEntities { get; }
    IReadOnlyList<WheelSkinWithPriceConfigEntity> WheelsForPriceConfigEntities { get; }

    WheelSkinConfigEntity? FindWheelConfigEntity(int hash);
}

/// <summary>Loads the tyre catalogue at start-up.</summary>
public sealed class WheelSkinDataProvider(IAssetProvider assetProvider) : IWheelSkinDataProvider, IFirstPassLoader
{
    public int LoadPriority => 1;

    public IReadOnlyList<WheelSkinConfigEntity> AllWheelConfigEntities { get; private set; } = [];
    public IReadOnlyList<WheelSkinWithPriceConfigEntity> WheelsForPriceConfigEntities { get; private set; } = [];

    public async Task LoadAsync()
    {
        var (_, config) = await assetProvider.LoadRequiredAssetAsync<WheelSkinsConfig>(WheelSkinsConfig.AssetKey);
        WheelsForPriceConfigEntities = config.WheelsForPriceConfigs;
        AllWheelConfigEntities = config.CreateAllSkinConfigs();
    }

    /// <summary>
    /// Returns null for an unlisted hash. PlayerCarRims accepts that and passes on a null texture,
    /// whereas it throws for a missing rim.
    /// </summary>
    public WheelSkinConfigEntity? FindWheelConfigEntity(int hash) => AllWheelConfigEntities.FindByHash(hash);
}
