/*
 * Places the gates of a map and replaces the used ones. Each zone has a random picker of its own
 * points; the zone's index goes onto the gate as SpawnIndex and comes back through
 * OnMultiplierUsed, so the new gate stands in the same zone. SpawnInitialMultipliers must run
 * first, since it fills the pickers.
 */
using Slipline.Game.World;

namespace Slipline.Game.Events.Drift;

/// <summary>Places the gates of the current map, and keeps the number of gates in each zone.</summary>
public interface IDriftEventPointsMultipliersSpawner
{
    void SpawnInitialMultipliers();
    void OnMultiplierUsed(int zoneIndex);
}

public sealed class DriftEventPointsMultipliersSpawner(
    IDriftPointsMultiplierFactory factory,
    IDriftEventDataProvider config,
    IRaceMapSelector maps
) : IDriftEventPointsMultipliersSpawner
{
    /// <summary>
    /// One picker for each zone, in the order of the config, so the zone index is also the index
    /// here.
    /// </summary>
    private ExclusiveRandom<WorldPoint>[] _pickers = [];

    public void SpawnInitialMultipliers()
    {
        var zones = config.GetGlobalConfig().GetDriftPointsMultiplierConfigs(maps.GetCurrentRaceMap()!.MapHash).Zones;
        _pickers =
        [
            .. zones.Select(static zone => new ExclusiveRandom<WorldPoint>(zone.Points.Select(static point => point.ToWorldPoint()))),
        ];
        // Zones with counts of 2 and 1 get three gates, with the indexes 0, 0 and 1. A count of 0
        // gives none.
        for (var zone = 0; zone < zones.Length; zone++)
        for (var i = 0; i < zones[zone].InitialSpawnPointsCount; i++)
            factory.CreateDriftPointsMultiplier(_pickers[zone].GetFirst(), zone);
    }

    public void OnMultiplierUsed(int zoneIndex) => factory.CreateDriftPointsMultiplier(_pickers[zoneIndex].GetNext(), zoneIndex);
}

public interface IDriftPointsMultiplierFactory
{
    GameEntity CreateDriftPointsMultiplier(WorldPoint point, int zoneIndex);
}

public sealed class DriftPointsMultiplierFactory(IIdentifierService identifiers, IDriftEventDataProvider config)
    : IDriftPointsMultiplierFactory
{
    public GameEntity CreateDriftPointsMultiplier(WorldPoint point, int zoneIndex)
    {
        var gate = CreateEntity.Empty().AddId(identifiers.Next()).AddSpawnIndex(zoneIndex);
        // Active means not yet used: the trigger system skips a gate without it, and the destruct
        // system looks for just those gates.
        gate.isActive = true;
        // The multiplier is not set here. It comes from the view's DriftPointsMultiplierRegistrar
        // once the view is bound.
        return gate.ScheduleSpawnViewSnappedToGround(
            config.GetGlobalConfig().DriftPointsMultiplierTemplate,
            point.position,
            point.rotation
        );
    }
}
