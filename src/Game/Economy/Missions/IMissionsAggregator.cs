namespace Slipline.Game.Economy;

/// <summary>What a mission counts. The numbers are part of saved games.</summary>
public enum MissionType
{
    Undefined = 0,
    PerformNearMisses = 1,
    PerformNearMissesInRow = 2,
    LoginDayChanged = 3,
    DriveMeters = 4,
    DriveMetersFreeRideRecord = 5,
    BattleWin = 6,
    PlaySeconds = 8,
    PerformDrift360 = 9,
    PerformDriftDonuts = 10,
    GainDriftPoints = 11,
    HitBackgroundCar_BattleModeOnly = 12,
    HitPvpBot_BattleModeOnly = 13,
    UnlockCars = 14,
    UnlockRims = 15,
    TestDriveCars = 16,
    PaintCar = 17,
    UpgradeCar = 18,
    ModifyCarSuspension = 19,
    BecomeVIP = 20,
}

/// <summary>Receives all progress towards missions. Call <see cref="SaveChanges"/> after the last report.</summary>
public interface IMissionsAggregator
{
    void IncrementValue_WithoutSave(MissionType missionType, int value);
    void ReplaceValueIfGreater_WithoutSave(MissionType missionType, int value);
    void AddUniqueValue_WithoutSave(MissionType missionType, int value);
    void SaveChanges();
}

/// <summary>Bound while missions are switched off.</summary>
public sealed class DummyMissionsAggregator : IMissionsAggregator
{
    public void IncrementValue_WithoutSave(MissionType missionType, int value) { }

    public void ReplaceValueIfGreater_WithoutSave(MissionType missionType, int value) { }

    public void AddUniqueValue_WithoutSave(MissionType missionType, int value) { }

    public void SaveChanges() { }
}
