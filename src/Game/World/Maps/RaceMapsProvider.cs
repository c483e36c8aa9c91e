/*
 * Builds one map object for each map config during loading and keeps them in config order. Until
 * LoadAsync has run the list is empty, so GetDefaultRaceMap throws and a search by hash finds
 * nothing.
 */
using Slipline.Game.Config;

namespace Slipline.Game.World;

public interface IRaceMapsProvider
{
    IRaceMap GetDefaultRaceMap();

    /// <summary>In the order of the map selection.</summary>
    List<IRaceMap> GetAllRaceMaps();
    IRaceMap? FindRaceMapByHash(string mapHash);
}

public sealed class RaceMapsProvider(IStaticDataProvider staticDataProvider, ISceneObjectInstantiator instantiator)
    : IRaceMapsProvider,
        IFirstPassLoader
{
    private List<IRaceMap> _raceMaps = [];

    public int LoadPriority => 2;

    public Task LoadAsync()
    {
        _raceMaps = [.. staticDataProvider.GetRaceMapConfigs().Select(config => instantiator.Construct<RaceMap>(config))];
        return Task.CompletedTask;
    }

    public IRaceMap GetDefaultRaceMap() => _raceMaps[0];

    /// <summary>
    /// Hands out the provider's own list, not a copy. The selection screen uses positions in it as
    /// location indexes.
    /// </summary>
    public List<IRaceMap> GetAllRaceMaps() => _raceMaps;

    public IRaceMap? FindRaceMapByHash(string mapHash) => _raceMaps.Find(map => map.MapHash == mapHash);
}
