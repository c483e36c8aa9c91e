/*
 * Loads the rim catalogue asset once and serves its rows as lists and by hash. Until LoadAsync has
 * finished both lists are empty, so FindRimConfigEntity returns null for any hash.
 */
namespace Slipline.Game.Garage;

public interface IRimSkinDataProvider
{
    IReadOnlyList<RimSkinConfigEntity> AllRimsConfigEntities { get; }
    IReadOnlyList<RimSkinWithPriceConfigEntity> RimsForPriceConfigEntities { get; }

    RimSkinConfigEntity? FindRimConfigEntity(int hash);
}

/// <summary>Loads the rim catalogue at start-up.</summary>
public sealed class RimSkinDataProvider(IAssetProvider assetProvider) : IRimSkinDataProvider, IFirstPassLoader
{
    public int LoadPriority => 1;

    public IReadOnlyList<RimSkinConfigEntity> AllRimsConfigEntities { get; private set; } = [];
    public IReadOnlyList<RimSkinWithPriceConfigEntity> RimsForPriceConfigEntities { get; private set; } = [];

    public async Task LoadAsync()
    {
        var (_, config) = await assetProvider.LoadRequiredAssetAsync<RimsSkinsConfig>(RimsSkinsConfig.AssetKey);
        RimsForPriceConfigEntities = config.RimsForPriceConfigs;
        // Holds the same row objects as the priced list, typed as plain rims for callers that need
        // no price.
        AllRimsConfigEntities = config.CreateAllSkinConfigs();
    }

    public RimSkinConfigEntity? FindRimConfigEntity(int hash) => AllRimsConfigEntities.FindByHash(hash);
}
