using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.Scoring;

// A close pass is a traffic car that enters the near zone of the player's car and leaves it without a collision.

public sealed class CloseCallBackgroundCarTriggerEnterSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.GameEntityLink, MetaMatcher.GameEntitiesBuffer)
    );
    private readonly Group<GameEntity> _contacts = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TriggerEnterCallback, GameMatcher.ReceiverId, GameMatcher.OtherId)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        foreach (var contact in _contacts)
            if (game.IsWithTraffic(contact, tracker))
                tracker.GameEntitiesBuffer.Add(contact.OtherId);
    }
}

public sealed class RemoveBackgroundCarFromCloseCallOnCollisionSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.GameEntityLink, MetaMatcher.GameEntitiesBufferBlacklist)
    );
    private readonly Group<GameEntity> _contacts = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.CollisionEnterCallback, GameMatcher.ReceiverId, GameMatcher.OtherId)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        foreach (var contact in _contacts)
            if (game.IsWithTraffic(contact, tracker))
                tracker.GameEntitiesBufferBlacklist.Add(contact.OtherId);
    }
}

/// <summary>Ends the combo when a collision causes damage.</summary>
public sealed class DiscardCloseCallOnPlayerCollisionCarSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.GameEntityLink, MetaMatcher.TimeLeft, MetaMatcher.CountInRow)
    );
    private readonly Group<GameEntity> _contacts = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.CollisionEnterCallback, GameMatcher.ReceiverId, GameMatcher.CollisionOtherCollider)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            foreach (var contact in _contacts)
            {
                if (contact.ReceiverId != tracker.GameEntityLink || contact.CollisionOtherCollider.Get<HpHitMarker>() == null)
                    continue;
                tracker.isFailedCallback = true;
                tracker.ReplaceCountInRow(0);
                if (tracker.hasTimeLeft)
                    tracker.RemoveTimeLeft();
            }
        }
    }
}

public sealed class CloseCallBackgroundCarTriggerExitSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.CloseCall,
            MetaMatcher.GameEntityLink,
            MetaMatcher.GameEntitiesBuffer,
            MetaMatcher.GameEntitiesBufferBlacklist,
            MetaMatcher.CountInFrame,
            MetaMatcher.TotalCount
        )
    );
    private readonly Group<GameEntity> _contacts = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TriggerExitCallback, GameMatcher.ReceiverId, GameMatcher.OtherId)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            foreach (var contact in _contacts)
            {
                if (!game.IsWithTraffic(contact, tracker) || !tracker.GameEntitiesBuffer.Remove(contact.OtherId))
                    continue;
                if (game.GetEntityWithId(contact.ReceiverId)?.CanScoreClosePass(game.GetEntityWithId(contact.OtherId)!) != true)
                    continue;
                if (!tracker.GameEntitiesBufferBlacklist.Add(contact.OtherId))
                    continue;
                tracker.ReplaceCountInFrame(tracker.CountInFrame + 1).ReplaceTotalCount(tracker.TotalCount + 1);
            }
        }
    }
}

internal static class PassingCars
{
    public static bool IsWithTraffic(this GameContext game, GameEntity contact, MetaEntity tracker) =>
        contact.ReceiverId == tracker.GameEntityLink && game.GetEntityWithId(contact.OtherId) is { isBackgroundCar: true };
}
