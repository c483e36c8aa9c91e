using Slipline.Engine.Entities;

namespace Slipline.Game.Scoring;

/// <param name="Side">-1: the other car was on the player's left; 1: on the right.</param>
/// <param name="Row">The number of this pass in its combo, from 1.</param>
/// <param name="Position">Where the other car is.</param>
public readonly record struct ClosePass(int Side, int Row, Vector3 Position)
{
    private const int MaxRow = 8;

    /// <summary>The strength of the feedback: 0 for the first pass of a combo, rising to 1.</summary>
    public float Strength01 => Math.Clamp((Row - 1f) / (MaxRow - 1), 0, 1);
}

/// <summary>Reports each new close pass once. The HUD, the camera and the sound each have an instance of their own.</summary>
public sealed class ClosePassWatcher(MetaContext meta, GameContext game)
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount, MetaMatcher.CountInRow)
    );
    private int _total;

    /// <summary>Returns the latest pass since the last call, or null.</summary>
    public ClosePass? TakeNewPass()
    {
        var before = _total;
        _total = 0;
        foreach (var tracker in _trackers)
        {
            _total = tracker.TotalCount;
            if (_total > before)
                return Describe(tracker);
        }
        return null;
    }

    /// <summary>Skips the passes so far. For an owner that was switched off.</summary>
    public void Skip() => TakeNewPass();

    /// <summary>Finds the car just passed: the nearest of those that were counted.</summary>
    private ClosePass Describe(MetaEntity tracker)
    {
        if (!tracker.hasGameEntityLink || game.GetEntityWithId(tracker.GameEntityLink) is not { hasTransform: true, Transform: var player })
            return new ClosePass(1, tracker.CountInRow, Vector3.Zero);

        var position = player.Position;
        var nearest = float.MaxValue;
        foreach (var id in tracker.GameEntitiesBufferBlacklist)
        {
            if (game.GetEntityWithId(id) is not { hasTransform: true, Transform: var other })
                continue;
            var distance = Vector3.DistanceSquared(other.Position, player.Position);
            if (distance >= nearest)
                continue;
            nearest = distance;
            position = other.Position;
        }
        return new ClosePass(Vector3.Dot(position - player.Position, player.Right) < 0 ? -1 : 1, tracker.CountInRow, position);
    }
}
