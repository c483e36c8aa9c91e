using Slipline.Engine.Entities;

namespace Slipline.Game.Scoring;

public sealed class CloseCallFeature : Feature
{
    public CloseCallFeature(ISystemFactory systems)
        : base(systems) => Add<CleanupCloseCallBlackListBackgroundCarsThatWillBeDestructed>();
}

/// <summary>Removes traffic cars that are about to be destroyed from the trackers.</summary>
public sealed class CleanupCloseCallBlackListBackgroundCarsThatWillBeDestructed(MetaContext meta, GameContext game) : ICleanupSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.GameEntitiesBufferBlacklist)
    );
    private readonly Group<GameEntity> _ending = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.Id, GameMatcher.Destructed)
    );

    public void Cleanup()
    {
        foreach (var tracker in _trackers)
        foreach (var car in _ending)
            tracker.GameEntitiesBufferBlacklist.Remove(car.Id);
    }
}
