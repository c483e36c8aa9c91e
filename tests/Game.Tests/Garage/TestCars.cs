using Slipline.Engine.Saving;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Game.Tests.Garage;

/// <summary>A small catalogue: cars 1, 2 and 3 with the same stats, of which the player owns car 1.</summary>
internal sealed class TestCars(ValueStore values)
    : SkinControllerSelectionImpl<PlayerCarSkinConfigEntity>(
        new SecureSaveLoad(values, new DefaultJsonParser()),
        new ReleaseGameLogger(),
        new PlatformRandomService()
    ),
        IPlayerCarSkinController
{
    private static readonly ColorMaterialInfo Grey = new(new Color(0.5f, 0.5f, 0.5f), 0, 0.8f);

    private static readonly List<PlayerCarSkinConfigEntity> All = [.. Enumerable.Range(1, 3).Select(Car)];

    public PlayerCarPriceSkinUnlocker CarPriceSkinUnlocker => throw new NotSupportedException();
    public PlayerCarVipSkinUnlocker VipCarSkinUnlocker => throw new NotSupportedException();
    public PlayerCarGrantedSkinUnlocker GrantedCarSkinUnlocker => throw new NotSupportedException();

    public int GetNeededMoneyCountToBuyFirstCar() => 0;

    protected override string UnlockedSkinsDataKey => "owned";
    protected override string CurrentSkinDataKey => "selected";
    protected override bool HasDefaultSkinHash => true;
    protected override int DefaultSkinHash => 1;

    protected override List<ISkinUnlocker> CreateSkinUnlockers() => [];

    protected override List<PlayerCarSkinConfigEntity> CreateAllSkinSettings() => All;

    public override int FindSkinIndexByHash(int skinHash) => skinHash - 1;

    public override int FindSkinHashAtIndex(int skinIndex) => skinIndex + 1;

    private static PlayerCarSkinConfigEntityWithPrice Car(int hash) =>
        new(
            new PlayerCarSkinConfig
            {
                CarName = $"car {hash}",
                CarGameName = $"Car {hash}",
                SkinHash = hash,
                PerformancePoints = 100 * hash,
                CarTierLevel = CarTierLevel.Level1,
                GameCarAddress = $"cars/{hash}",
                LiveryConfigAddress = hash == 2 ? "cars/2/liveries" : "",
                AllStatsConfig = new(
                    new(StatType.MaxSpeed)
                    {
                        Values = [100 * hash, 110 * hash, 120 * hash],
                        UpgradePrices = [50],
                        PpPerUpgrades = [4, 6],
                        UpgradeCurrency = CurrencyType.gems,
                    },
                    new(StatType.Torque) { Values = [300] },
                    new(StatType.Stability) { Values = [60] },
                    new(StatType.Brake) { Values = [900] },
                    new(StatType.Weight)
                    {
                        Values = [1200 + hash, 1100 - hash],
                        UpgradePrices = [70],
                        PpPerUpgrades = [9],
                    },
                    new(StatType.Hp) { Values = [1, 2], PpPerUpgrades = [1000] }
                ),
                RvWatchCountToTestDriveAbVariants = new IntAbVariants(1),
                DefaultColors = [Grey],
                DefaultRimSkinHash = 0,
                DefaultWheelSkinHash = 0,
                DefaultRimColor = Grey,
                RigCameraConfig = new(60, 5, 1),
                DistantRigCameraConfig = new(60, 7, 1),
                FpvRigCameraConfig = new(70),
            },
            new PriceConfigEntityAbVariants(new PriceConfigEntity(1000, CurrencyType.money))
        );
}
