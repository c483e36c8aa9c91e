/*
 * Raises a drift's points multiplier in steps, as its combo points reach the thresholds in the
 * config. One system measures the progress and sets ReadyForCombo, two can set PerformCombo, and
 * PerformDriftMultiplierComboSystem acts on trackers with both flags, then clears them.
 * CombosCount is the shared index into the thresholds and the multipliers. The systems pass work
 * on only through these components, so they must run in that order for a combo to complete within
 * one step.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Scoring;

public sealed class CheckDriftReadyForMultiplierComboSystem(MetaContext meta, GameContext game, IStaticDataProvider staticData)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher
            .AllOf(MetaMatcher.DriftTracker, MetaMatcher.ComboPoints, MetaMatcher.PointsMultiplier, MetaMatcher.CombosCount)
            .NoneOf(MetaMatcher.ReadyForCombo)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.DriftSide));

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            var config = staticData.GetPlayerConfig().DriftTrackerConfig;
            foreach (var player in _players)
            {
                // CombosCount is the number of multipliers already taken. At the end of the array
                // none is left, so the progress stays at 0 and the index below stays in range.
                if (tracker.CombosCount >= config.Multipliers.Length)
                {
                    tracker.ReplaceComboProgress01(0);
                    continue;
                }
                // ComboPoints restart at zero after each combo, so the thresholds do not include
                // one another: with 100 and 200, the second multiplier needs 200 further points,
                // and 50 of them give a progress of 0.25.
                var needed = config.ComboValueForMultiplierIncrease[tracker.CombosCount];
                tracker.ReplaceComboProgress01(Math.Clamp(tracker.ComboPoints / needed, 0, 1));
                if (tracker.ComboPoints < needed)
                    continue;
                tracker.isReadyForCombo = true;
                // Keeps the side at this moment, for the side-change system to compare with the
                // player's later side.
                tracker.ReplaceDriftSide(player.DriftSide);
            }
        }
    }
}

public sealed class RequestPerformMultiplierComboWhenPlayerChangeSideSystem(MetaContext meta, GameContext game) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.DriftSide, MetaMatcher.ReadyForCombo)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.DriftSide));

    public void Execute()
    {
        foreach (var tracker in _trackers)
        foreach (var player in _players)
            if (player.DriftSide != tracker.DriftSide)
                tracker.isPerformCombo = true;
    }
}

/// <summary>
/// Sets the request without looking at the side, so a ready tracker does not depend on a change of
/// side.
/// </summary>
public sealed class RequestPerformMultiplierComboWhenReadyForComboSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.DriftSide, MetaMatcher.ReadyForCombo)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
            tracker.isPerformCombo = true;
    }
}

public sealed class PerformDriftMultiplierComboSystem(MetaContext meta, IStaticDataProvider staticData, IDriftTrackerUIService ui)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.DriftTracker,
            MetaMatcher.ReadyForCombo,
            MetaMatcher.PerformCombo,
            MetaMatcher.CombosCount,
            MetaMatcher.ComboPoints,
            MetaMatcher.PointsMultiplier
        )
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            // The old CombosCount picks the multiplier before it is raised: the first combo takes
            // index 0 and leaves the count at 1. Points beyond the threshold are dropped, not
            // carried over.
            tracker
                .ReplacePointsMultiplier(staticData.GetPlayerConfig().DriftTrackerConfig.Multipliers[tracker.CombosCount])
                .ReplaceCombosCount(tracker.CombosCount + 1)
                .ReplaceComboPoints(0);
            // A ReadyForCombo left set would keep the tracker out of the group that measures
            // progress.
            tracker.isReadyForCombo = tracker.isPerformCombo = false;
            ui.AnimateMultiplierPop();
        }
    }
}
