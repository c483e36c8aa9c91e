/*
 * Serves the tuning data out of one StaticDataConfig asset, which LoadAsync puts into _config. The
 * getters read that field directly, so the load has to finish before the first of them is called.
 * Numbers are found by key and then resolved to the A/B variant that the remote configuration
 * names at that moment, while vectors and whole records have no variants. A key that isn't found
 * ends in Missing.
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

public sealed class SOStaticDataProvider(IGameLogger logger, IAssetProvider assetProvider, IRemoteConfigService remoteConfig)
    : IStaticDataProvider,
        IFirstPassLoader
{
    /// <summary>
    /// Null until LoadAsync completes, so a getter called earlier throws a NullReferenceException.
    /// </summary>
    private StaticDataConfig _config = null!;

    public int LoadPriority => -500;

    public async Task LoadAsync() => (_, _config) = await assetProvider.LoadRequiredAssetAsync<StaticDataConfig>(StaticDataConfig.Address);

    public int GetInt(string key)
    {
        // The first entry with the key wins. With Value 100 and AbTestValues [120, 150], variant 0
        // gives 100, variant 2 gives 150, and variant 3 falls back to 100.
        foreach (var entry in _config.IntegerList)
            if (entry.Key == key)
                return entry.GetAbValue(Variant);
        return Missing<int>(key, nameof(StaticDataConfig.IntegerList));
    }

    public float GetFloat(string key)
    {
        foreach (var entry in _config.FloatList)
            if (entry.Key == key)
                return entry.GetAbValue(Variant);
        return Missing<float>(key, nameof(StaticDataConfig.FloatList));
    }

    public Vector3 GetVector3(string key)
    {
        foreach (var entry in _config.Vector3List)
            if (entry.Key == key)
                return entry.Value;
        return Missing<Vector3>(key, nameof(StaticDataConfig.Vector3List));
    }

    public List<CurrencyConfigEntity> GetCurrencyConfigEntities() => _config.CurrencyConfigs;

    public PlayerConfigEntity GetPlayerConfig() => _config.PlayerConfig;

    public PvpBotConfigEntity GetPvpBotConfig() => _config.PvpBotConfig;

    public BackgroundCarBehaviourConfigEntity GetBackgroundCarConfig() => _config.BackgroundCarBehaviourConfig;

    public TrafficPresetConfigEntity GetCustomTrafficConfig() => _config.TrafficPresetConfig;

    public BattleModeConfigEntity GetBattleModeConfig() => _config.BattleModeConfig;

    public FreeRideModeConfigEntity GetFreeRideModeConfig() => _config.FreeRideModeConfig;

    public TestDriveModeConfigEntity GetTestDriveModeConfig() => _config.TestDriveModeConfig;

    public List<RaceMapSceneStrategyConfigEntity> GetRaceMapConfigs() => _config.RaceMapConfigs;

    /// <summary>
    /// This record is optional in the asset, so its absence surfaces here and not as a null in the
    /// caller.
    /// </summary>
    public EliminationRaceModeConfigEntity GetEliminationRaceModeConfig() =>
        _config.EliminationRaceModeConfig ?? throw new InvalidOperationException("The static data has no campaign.");

    // Read each time, so that a value fetched later takes effect.
    private int Variant => remoteConfig.GetInt(RemoteConfigKeys.StaticDataIndex, RemoteConfigKeys.StaticDataIndexDefaultValue);

    /// <summary>
    /// The default is 0 or a zero vector, so after a mistyped key the game runs on with zeros and
    /// only the log tells.
    /// </summary>
    private T Missing<T>(string key, string list)
        where T : struct
    {
        logger.LogError(GameLogType.Game, $"Key '{key}' not found in {list}");
        return default;
    }
}
