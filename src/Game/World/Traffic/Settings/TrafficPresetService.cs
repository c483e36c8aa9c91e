/*
 * Reads and writes the player's speed and density presets through ISaveLoad, each under its own
 * key. The getters fetch the default from the custom traffic config on each call and hand it to
 * GetEnum as the fallback.
 */
using Slipline.Game.Config;

namespace Slipline.Game.World;

/// <summary>The player's traffic settings for free ride.</summary>
public interface ITrafficPresetService
{
    TrafficSpeedPreset GetSavedSpeedPreset();
    TrafficDensityPreset GetSavedDensityPreset();
    void SavePreset(TrafficSpeedPreset speedPreset, TrafficDensityPreset densityPreset);
}

public sealed class TrafficPresetService(ISaveLoad saveLoad, IStaticDataProvider staticData) : ITrafficPresetService
{
    /// <summary>
    /// Reading and saving share these keys. If one is renamed, choices stored under the old key are
    /// no longer found.
    /// </summary>
    public const string SpeedSaveKey = "tfcspe";
    public const string DensitySaveKey = "tfcdst";

    public TrafficSpeedPreset GetSavedSpeedPreset() =>
        saveLoad.GetEnum(SpeedSaveKey, staticData.GetCustomTrafficConfig().GetDefaultTrafficSpeedPreset());

    public TrafficDensityPreset GetSavedDensityPreset() =>
        saveLoad.GetEnum(DensitySaveKey, staticData.GetCustomTrafficConfig().GetDefaultTrafficDensityPreset());

    public void SavePreset(TrafficSpeedPreset speedPreset, TrafficDensityPreset densityPreset)
    {
        saveLoad.SetEnum(SpeedSaveKey, speedPreset);
        saveLoad.SetEnum(DensitySaveKey, densityPreset);
    }
}
