/*
 * Holds the player's cars: which exist, which are owned and which is selected. The base classes
 * keep ownership and selection in the save, while this class supplies the save keys, the first car
 * and three unlockers, whose rows together make up the catalogue. LoadAsync needs the data
 * provider to be loaded already, because Initialize reads its lists.
 */
using Slipline.Game.Config;
using Slipline.Game.Economy;

namespace Slipline.Game.Garage;

public sealed class PlayerCarSkinController(
    ISecureSaveLoad saveLoad,
    IGameLogger logger,
    IRandomService random,
    ICarSkinDataProvider data,
    ICurrencyAggregator currencies,
    IMissionsAggregator missions,
    IRemoteConfigService remoteConfig
) : SkinControllerSelectionImpl<PlayerCarSkinConfigEntity>(saveLoad, logger, random), IPlayerCarSkinController, IFirstPassLoader
{
    public PlayerCarPriceSkinUnlocker CarPriceSkinUnlocker { get; private set; } = null!;
    public PlayerCarVipSkinUnlocker VipCarSkinUnlocker { get; private set; } = null!;
    public PlayerCarGrantedSkinUnlocker GrantedCarSkinUnlocker { get; private set; } = null!;

    public int LoadPriority => 4;

    protected override string UnlockedSkinsDataKey => "unlocked.character.skins";
    protected override string CurrentSkinDataKey => "character.skin";
    protected override int DefaultSkinHash => data.FirstCarHash;
    protected override bool HasDefaultSkinHash => data.HasFirstCar;

    public Task LoadAsync()
    {
        // Subscribed before Initialize, so an unlock raised while the unlockers start up counts
        // for the missions too.
        SkinUnlocked += _ =>
        {
            missions.IncrementValue_WithoutSave(MissionType.UnlockCars, 1);
            missions.SaveChanges();
        };
        Initialize();
        return Task.CompletedTask;
    }

    public int GetNeededMoneyCountToBuyFirstCar() => data.NeededMoneyCountToBuyFirstCar;

    public override int FindSkinIndexByHash(int skinHash)
    {
        // A position in the store order, which can differ from the one in AllSettings, where cars
        // are grouped by unlocker.
        var order = data.SkinsOrder;
        for (var i = 0; i < order.Count; i++)
            if (order[i] == skinHash)
                return i;
        throw new KeyNotFoundException($"Not found skin with hash {skinHash}");
    }

    public override int FindSkinHashAtIndex(int skinIndex) => data.SkinsOrder[skinIndex];

    protected override List<ISkinUnlocker> CreateSkinUnlockers()
    {
        // Kept in the properties because CreateAllSkinSettings reads them later in the same
        // Initialize.
        CarPriceSkinUnlocker = new(this, currencies, data, remoteConfig);
        VipCarSkinUnlocker = new(this, data);
        GrantedCarSkinUnlocker = new(this, data);
        return [CarPriceSkinUnlocker, VipCarSkinUnlocker, GrantedCarSkinUnlocker];
    }

    /// <summary>
    /// A hash may occur in only one of the three lists, or the base Initialize throws on the
    /// duplicate key.
    /// </summary>
    protected override List<PlayerCarSkinConfigEntity> CreateAllSkinSettings() =>
        [.. CarPriceSkinUnlocker.GetSettings(), .. VipCarSkinUnlocker.GetSettings(), .. GrantedCarSkinUnlocker.GetSettings()];
}
