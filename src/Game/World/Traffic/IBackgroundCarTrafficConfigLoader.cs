namespace Slipline.Game.World.Traffic;

/// <summary>Loads a map's traffic once; it stays loaded for the rest of the game.</summary>
public interface IBackgroundCarTrafficConfigLoader
{
    Task<TrafficConfig> LoadTrafficConfigAsync(string configAddress);
    void UnloadTrafficConfig(string configAddress);
}
