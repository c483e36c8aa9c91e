using Slipline.Engine.Entities;

namespace Slipline.Game.World;

// Every spawner knows how many cars its lane has. A car that comes and goes in one frame counts as none.

public sealed class IncrementBackgroundCarsCountOnSpawnCleanupSystem(GameContext game) : ICleanupSystem
{
    private readonly Group<GameEntity> _created = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.EntityCreatedCallback)
    );
    private readonly Group<GameEntity> _spawners = game.GetGroup(GameMatcher.BackgroundCarSpawner);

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

    public void Cleanup()
    {
        foreach (var car in _ended)
        foreach (var spawner in _spawners)
            if (spawner.IsSpawnerOf(car))
                spawner.ReplaceSpawnedCount(spawner.SpawnedCount - 1);
    }
}
