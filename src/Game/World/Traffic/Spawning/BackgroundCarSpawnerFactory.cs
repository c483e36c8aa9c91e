/*
 * Creates the spawner entities that the spawn systems work through. Spawn and visual configs are
 * paired by lane, and each pair with templates becomes an active spawner with its counters at
 * zero. Cars hold no link to their spawner, so IsSpawnerOf matches them by lane and direction.
 */
namespace Slipline.Game.World;

public interface IBackgroundCarSpawnerFactory
{
    void CreateBackgroundCarSpawners(BackgroundCarsSpawnBehaviourEntity spawnBehaviourConfig);
}

/// <summary>Creates a spawner for each lane and direction with traffic.</summary>
public sealed class BackgroundCarSpawnerFactory(IIdentifierService identifiers) : IBackgroundCarSpawnerFactory
{
    public void CreateBackgroundCarSpawners(BackgroundCarsSpawnBehaviourEntity spawnBehaviourConfig)
    {
        // Two spawn configs for Line1, one for each direction, can share one visual config and
        // give two spawners.
        foreach (var line in spawnBehaviourConfig.RoadLinesSpawnConfigs)
        foreach (var cars in spawnBehaviourConfig.RoadLinesVisualConfigs)
            if (cars.RoadLine == line.RoadLine && cars.HasBackgroundCarTemplates)
                Create(line, cars);
    }

    private void Create(BackgroundCarSpawnForRoadLineConfigEntity line, BackgroundCarVisualForRoadLineConfigEntity cars)
    {
        var spawner = CreateEntity.Empty().AddId(identifiers.Next());
        spawner.isBackgroundCarSpawner = true;
        spawner.isActive = true;
        // Lets the first cars appear in view, until an attempt to spawn fails.
        spawner.isFillingEmptyRoad = true;
        spawner
            .AddInitialRoadLine(line.RoadLine)
            .AddTargetMovingDirectionAlongSpline(line.DirectionAlongSpline)
            .AddBackgroundCarVisualConfigForRoadLine(cars)
            .AddBackgroundCarSpawnConfigForRoadLine(line)
            .AddSpawnIndex(0)
            .AddSpawnedCount(0);
    }
}

internal static class Spawners
{
    /// <summary>
    /// Reads InitialRoadLine, so a change of the car's current lane does not alter the match.
    /// </summary>
    public static bool IsSpawnerOf(this GameEntity spawner, GameEntity car) =>
        spawner.InitialRoadLine == car.InitialRoadLine && spawner.TargetMovingDirectionAlongSpline == car.TargetMovingDirectionAlongSpline;
}
