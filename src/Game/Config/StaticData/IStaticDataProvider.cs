/*
 * Gives game code its tuning values in two ways: single numbers and vectors looked up by a string
 * key, and whole records with a getter each.
 */
using Slipline.Game.Ai;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Modes.TestDrive;
using Slipline.Game.World;

namespace Slipline.Game.Config;

/// <summary>The game's tuning data. The returned records are shared and must not be changed.</summary>
public interface IStaticDataProvider
{
    /// <summary>
    /// StaticDataKeys holds constants for the keys. For an unknown key, SOStaticDataProvider logs
    /// an error and returns 0.
    /// </summary>
    int GetInt(string key);
    float GetFloat(string key);
    Vector3 GetVector3(string key);
    List<CurrencyConfigEntity> GetCurrencyConfigEntities();
    PlayerConfigEntity GetPlayerConfig();
    PvpBotConfigEntity GetPvpBotConfig();
    BackgroundCarBehaviourConfigEntity GetBackgroundCarConfig();
    TrafficPresetConfigEntity GetCustomTrafficConfig();
    BattleModeConfigEntity GetBattleModeConfig();
    FreeRideModeConfigEntity GetFreeRideModeConfig();
    TestDriveModeConfigEntity GetTestDriveModeConfig();
    List<RaceMapSceneStrategyConfigEntity> GetRaceMapConfigs();
    /// <summary>
    /// SOStaticDataProvider throws if the data has no such record.
    /// </summary>
    EliminationRaceModeConfigEntity GetEliminationRaceModeConfig();
}
