/*
 * Turns the angle measured in each frame into completed spins, points and combos, all stored on
 * the tracker entity. The first system adds up the angle, the second raises PerformCombo when the
 * target is passed, and the third pays for the spin and lowers that flag. The last one ends a
 * combo when no new spin comes in time.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Scoring;

/// <summary>Adds up the angle of the turn. It decays, so that a turn too slow for a spin never completes.</summary>
public sealed class AddDriftSpinAngleDifferenceSystem(MetaContext meta, ITimeService time) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.DriftSpinTracker,
            MetaMatcher.Angle,
            MetaMatcher.AngleDifference,
            MetaMatcher.TargetAngle,
            MetaMatcher.DetectionDuration
        )
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            var angle = tracker.Angle + tracker.AngleDifference;
            // A turn against the sum already shrinks it, so no decay is applied on top: a sum of
            // 100 and a turn of -2 give 98.
            var turnsBack = MathF.Abs(angle) < MathF.Abs(tracker.Angle);
            if (!turnsBack)
            {
                // The decay is the part of the required pace that the car did not reach. With a
                // target of 360, a duration of 3 and a frame of 0.02, the pace is 2.4: a turn of 1
                // takes a sum of 100 to 101 and then back to 99.6, while a turn of 3 gives 103
                // without loss.
                var missing = tracker.TargetAngle / tracker.DetectionDuration * time.DeltaTime - MathF.Abs(tracker.AngleDifference);
                angle = Smoothing.MoveTowards(angle, 0, MathF.Max(missing, 0));
            }
            tracker.ReplaceAngle(angle);
        }
    }
}

public sealed class CheckDriftSpinPerformedSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftSpinTracker, MetaMatcher.Angle, MetaMatcher.TargetAngle)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            if (MathF.Abs(tracker.Angle / tracker.TargetAngle) > 1)
                tracker.isPerformCombo = true;
            // Carries the surplus into the next spin and keeps its direction: with a target of
            // 360, 370 leaves 10 and -370 leaves -10.
            tracker.ReplaceAngle(tracker.Angle % tracker.TargetAngle);
        }
    }
}

public sealed class RewardPointsForDriftSpinPerformedSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.DriftSpinTracker,
            MetaMatcher.PerformCombo,
            MetaMatcher.TotalPoints,
            MetaMatcher.RewardValue,
            MetaMatcher.CombosCount,
            MetaMatcher.ComboTimeoutDuration,
            MetaMatcher.TotalCount
        )
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            // Each spin pays the same RewardValue, whatever the combo count. Replacing TimeLeft
            // starts the countdown or restarts it in full, and lowering the flag takes the tracker
            // out of this group, so a spin is paid once.
            tracker
                .ReplaceTotalPoints(tracker.TotalPoints + tracker.RewardValue)
                .ReplaceCombosCount(tracker.CombosCount + 1)
                .ReplaceTimeLeft(tracker.ComboTimeoutDuration)
                .ReplaceTotalCount(tracker.TotalCount + 1)
                .isPerformCombo = false;
        }
    }
}

public sealed class DecreaseLeftTimeForDriftSpinCombo(MetaContext meta, ITimeService time) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.DriftSpinTracker, MetaMatcher.TimeLeft, MetaMatcher.CombosCount)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            tracker.ReplaceTimeLeft(tracker.TimeLeft - time.DeltaTime);
            // Only the combo ends here; the total count and points stay. Without TimeLeft the
            // tracker leaves this group until the next spin.
            if (tracker.TimeLeft <= 0)
                tracker.ReplaceCombosCount(0).RemoveTimeLeft();
        }
    }
}
