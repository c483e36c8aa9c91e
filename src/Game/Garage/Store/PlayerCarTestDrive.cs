/*
 * Decides whether the selected car may be test driven, starts the mode and settles the cost
 * afterwards. Watched ads are counted in the secure save under one key for all cars, while the
 * number needed comes from the selected car's config. OnTestDriveCompleted takes that number off
 * the count, so the selection must still be the driven car when it is called.
 */
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Modes;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>Starts test drives of cars that the player does not own. Each costs a number of pit stops.</summary>
public interface IPlayerCarTestDrive
{
    int WatchedAdsCount { get; }
    int SelectedCarTargetWatchAdsCount { get; }
    bool IsTestDriveAvailableForSelectedCar { get; }

    void OnAdsWatchedForTestDrive();
    void EnterTestDriveMode();

    /// <summary>Deducts the pit stops that the test drive costs. Called when the drive starts.</summary>
    void OnTestDriveCompleted();
}

public sealed class PlayerCarTestDrive(
    IRemoteConfigService remoteConfig,
    ISecureSaveLoad saveLoad,
    IGameModeSelector gameModes,
    IVipClubService vipClub,
    IDrevantAnalytics analytics,
    IPlayerCarSkinController cars,
    IMissionsAggregator missions
) : IPlayerCarTestDrive
{
    private const string TestDriveSaveKey = "testDrive";
    private const string TestDriveAdsWatchCountSaveKey = "testDriveRVs";

    public int WatchedAdsCount => saveLoad.GetInt(TestDriveAdsWatchCountSaveKey);

    /// <summary>
    /// Remote config supplies the index of a variant and the car's config the number for it, so the
    /// target can differ between cars and between variants.
    /// </summary>
    public int SelectedCarTargetWatchAdsCount =>
        cars.GetSelectedSkinSettings()
            .Config.RvWatchCountToTestDriveAbVariants.GetValueForAbVariant(
                remoteConfig.GetInt(RemoteConfigKeys.TestDriveAdsWatchCountIndex, RemoteConfigKeys.TestDriveAdsWatchCountIndexDefaultValue)
            );

    /// <summary>
    /// Any one of the three is enough: VIP membership, the saved flag or the ad count.
    /// </summary>
    public bool IsTestDriveAvailableForSelectedCar =>
        vipClub.IsVipActivated || saveLoad.GetBool(TestDriveSaveKey, false) || WatchedAdsCount >= SelectedCarTargetWatchAdsCount;

    public void OnAdsWatchedForTestDrive() => saveLoad.IncrementInt(TestDriveAdsWatchCountSaveKey, 0);

    public void EnterTestDriveMode() => gameModes.EnterGameMode(GameModeHash.TestDrive);

    public void OnTestDriveCompleted()
    {
        saveLoad.SetBool(TestDriveSaveKey, false);
        // Ads beyond the target carry over: 5 watched with a target of 3 leave 2 for the next
        // drive.
        saveLoad.SetInt(TestDriveAdsWatchCountSaveKey, WatchedAdsCount - SelectedCarTargetWatchAdsCount);
        missions.IncrementValue_WithoutSave(MissionType.TestDriveCars, 1);
        missions.SaveChanges();
        analytics.ReportCarTestDrive(cars.GetSelectedSkinHash());
    }
}
