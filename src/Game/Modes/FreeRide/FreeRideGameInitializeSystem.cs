/*
 * Prepares everything a free ride needs before driving starts: spawn point, countdown, player car,
 * traffic, rewards and the end condition. The steps run one after another, and the countdown and
 * the car may be awaited. The map's drift type splits the set-up in two: free roam maps get a
 * plain countdown, drift traction and neutral gear, while others get the smart countdown, racing
 * traction and automatic control. Both share the same traffic, pay and ending.
 */
using Slipline.Game.App;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Modes.FreeRide;

/// <summary>Sets up a free ride or a test drive.</summary>
public sealed class FreeRideGameInitializeSystem(
    IStaticDataProvider staticData,
    IRemoteConfigService remoteConfig,
    IRaceMapSelector maps,
    IRaceMapSpawnPointService spawnPoints,
    ICountdownFactory countdown,
    ISmartCountdownFactory smartCountdown,
    IPlayerCarFactory playerCars,
    IFreeRideBackgroundCarsSpawnConfigProvider traffic,
    ITrafficPresetService trafficPresets,
    IBackgroundCarSpawnerFactory spawners,
    IWinLoseConditionFactory conditions,
    IRewardFactory rewards
) : IGameModeInitializeSystem
{
    public async Task InitializeAsync()
    {
        // Must come first, because the car is placed from the spawn point and offsets read
        // afterwards.
        spawnPoints.RecalculateSpawnPointToBeStable();
        // With no current map the comparison is false, and the ride is set up as a normal race
        // map.
        var isFreeRoam = maps.GetCurrentRaceMap()?.PlayerDriftType == PlayerRaceMapDriftType.FreeRoam;
        if (isFreeRoam)
            countdown.CreateCountdown();
        else
            await smartCountdown.CreateCountdownAsync();
        // The countdown is created before the car, which is built with behaviour that lasts while
        // the countdown runs.
        await CreatePlayerCarAsync(isFreeRoam);
        // The presets are read from what the player saved; a saved density of None leads to no
        // traffic lines.
        spawners.CreateBackgroundCarSpawners(
            traffic.CreateCarsSpawnConfigForSelectedRaceMap(trafficPresets.GetSavedSpeedPreset(), trafficPresets.GetSavedDensityPreset())
        );
        CreateRewards();
        // A wreck ends the ride as a win with its own reason, so there is no separate losing path
        // here.
        conditions.CreateWinConditionIfPlayerZeroHp(WinReason.free_ride_crashed);
    }

    /// <summary>
    /// The same flag is used twice, for traction and for behaviour during the countdown, and the
    /// two choices must stay matched. Nothing is finished until Build is called at the end of the
    /// chain.
    /// </summary>
    private async Task CreatePlayerCarAsync(bool isFreeRoam)
    {
        // Used only off free roam maps, where the automatic control is given the car's sideways
        // offset from the spline.
        var lateralOffset = spawnPoints.GetPlayerSpawnSplineOffsetX();
        var car = await playerCars.CreatePlayerCarAsync(spawnPoints.GetPlayerSpawnPoint(), spawnPoints.GetPlayerSpawnSplineOffsetZ());
        var built = (isFreeRoam ? car.WithDriftTraction() : car.WithRacingTraction())
            .WithTravelDistanceBasedOnPositionChange()
            .AsObstacle()
            .WithHP()
            .WithDriftUI();
        (isFreeRoam ? built.WithNeutralGearWhileCountdown() : built.WithAutoControlWhileCountdown(lateralOffset)).Build();
    }

    private void CreateRewards()
    {
        // The pay rates come from a variant chosen by remote config, with a default passed along
        // for when no value is set.
        var pay = staticData
            .GetFreeRideModeConfig()
            .GetAbVariant(remoteConfig.GetInt(RemoteConfigKeys.FreeRideModeAbVariant, RemoteConfigKeys.FreeRideModeAbVariantDefaultValue));
        // The three rewards differ only in what earns them and at what rate; all pay money and
        // share the free ride's reward display.
        rewards.CreateRewardForCloseCalls(CurrencyType.money, pay.CloseCall, GrantRewardConditionExtensions.All, RewardUIHolderId.FreeRide);
        rewards.CreateRewardForDrift(CurrencyType.money, pay.Drift, GrantRewardConditionExtensions.All, RewardUIHolderId.FreeRide);
        rewards.CreateRewardForTravelDistance(
            CurrencyType.money,
            pay.TravelDistance,
            GrantRewardConditionExtensions.All,
            RewardUIHolderId.FreeRide
        );
    }
}
