/*
 * Writes the player's change of heading since the previous frame to AngleDifference, or clears the
 * tracker when its kind of drift is not under way. DoingDonuts decides which tracker is fed: with
 * it the donuts tracker measures and the 360 tracker is cleared, without it the reverse. The sum
 * is built later, by AddDriftSpinAngleDifferenceSystem.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Scoring;

// Measures the car's turn in this frame, for the tracker that matches its kind of drift.

public sealed class ResetDrift360Angles_WhenDoingDonutsSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.Drift360Tracker);
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.DoingDonuts));

    public void Execute()
    {
        // One matching player is enough, and the reset repeats in each frame while the donuts
        // last, so a 360 starts again from zero afterwards.
        if (_players.HasEntities())
            Spins.Reset(_trackers);
    }
}

public sealed class SetDrift360AngleDifferenceSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.Drift360Tracker);
    private readonly Group<GameEntity> _players = game.GetGroup(Spins.Drifting.NoneOf(GameMatcher.DoingDonuts));

    public void Execute() => Spins.Measure(_players, _trackers);
}

/// <summary>
/// The player matcher is needed here: with no player at all, the group is empty and the angles are
/// kept.
/// </summary>
public sealed class ResetDriftDonutsAnglesWhenNotDoingDonutsSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.DriftDonutsTracker);
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player).NoneOf(GameMatcher.DoingDonuts));

    public void Execute()
    {
        if (_players.HasEntities())
            Spins.Reset(_trackers);
    }
}

public sealed class SetDriftDonutsAngleDifferenceSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.DriftDonutsTracker);
    private readonly Group<GameEntity> _players = game.GetGroup(Spins.Drifting.WithAllOf(GameMatcher.DoingDonuts));

    public void Execute() => Spins.Measure(_players, _trackers);
}

/// <summary>
/// Covers both kinds of tracker. It is added after the measuring systems, so it also discards a
/// difference measured in the same frame.
/// </summary>
public sealed class ResetDriftAngles_WhenPlayerStableTractionSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftSpinTracker, MetaMatcher.Angle));
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.NotDoingDrift));

    public void Execute()
    {
        if (_players.HasEntities())
            Spins.Reset(_trackers);
    }
}

internal static class Spins
{
    /// <summary>
    /// Both directions are required, because the turn is the angle between them. The measuring
    /// systems narrow this matcher further by DoingDonuts.
    /// </summary>
    public static readonly Matcher<GameEntity> Drifting = GameMatcher.AllOf(
        GameMatcher.Player,
        GameMatcher.DoingDrift,
        GameMatcher.Forward,
        GameMatcher.ForwardPreviousFrame
    );

    /// <summary>
    /// The difference must be cleared with the angle, or the old turn would be added again to the
    /// fresh sum.
    /// </summary>
    public static void Reset(Group<MetaEntity> trackers)
    {
        foreach (var tracker in trackers)
            tracker.ReplaceAngle(0).ReplaceAngleDifference(0);
    }

    /// <summary>
    /// The sign separates left turns from right turns, so turning back reduces the sum. The value
    /// replaces that of the previous frame and is not added to it.
    /// </summary>
    public static void Measure(Group<GameEntity> players, Group<MetaEntity> trackers)
    {
        foreach (var player in players)
        foreach (var tracker in trackers)
            tracker.ReplaceAngleDifference(Angles.Signed(player.ForwardPreviousFrame, player.Forward, Vector3.UnitY));
    }
}
