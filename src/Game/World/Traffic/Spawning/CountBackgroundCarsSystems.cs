/*
 * Adjusts SpawnedCount in the cleanup stage: up for cars with EntityCreatedCallback, down for cars
 * marked Destructed. SpawnBackgroundCarsSystem compares the count with the limit for a lane.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.World;

// Keeps the number of cars of each spawner. A car that is created and removed in one frame is not counted.

public sealed class IncrementBackgroundCarsCountOnSpawnCleanupSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _created = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.EntityCreatedCallback)
    );
    private readonly Group<GameEntity> _spawners = game.GetGroup(GameMatcher.BackgroundCarSpawner);

    /// <summary>
    /// Relies on the created mark being present for one cleanup. If it stayed longer, the same car
    /// would be counted again.
    /// </summary>
    public void Cleanup()
    {
        foreach (var car in _created)
        foreach (var spawner in _spawners)
            if (spawner.IsSpawnerOf(car))
                spawner.ReplaceSpawnedCount(spawner.SpawnedCount + 1);
    }
}

public sealed class DecrementBackgroundCarsCountOnSpawnCleanupSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _ended = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Destructed));
    private readonly Group<GameEntity> _spawners = game.GetGroup(GameMatcher.BackgroundCarSpawner);

    /// <summary>
    /// Has to run while the marked cars still exist, because it reads their lane and direction to
    /// find the spawner.
    /// </summary>
    public void Cleanup()
    {
        foreach (var car in _ended)
        foreach (var spawner in _spawners)
            if (spawner.IsSpawnerOf(car))
                spawner.ReplaceSpawnedCount(spawner.SpawnedCount - 1);
    }
}
