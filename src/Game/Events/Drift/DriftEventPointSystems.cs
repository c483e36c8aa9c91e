/*
 * Keeps the active run's total equal to the sum over the points holders. A change raises a flag on
 * the run, which the cleanup system lowers again.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Events.Drift;

/// <summary>Adds up the points of drifts and spins as the run's total.</summary>
public sealed class UpdateDriftTotalPointsSystem(GameLifecycleContext lifecycle, MetaContext meta) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Active);
    private readonly Group<MetaEntity> _holders = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftPointsHolder, MetaMatcher.TotalPoints));

    public void Execute()
    {
        // The sum is built afresh each time and saturates: two holders with 2,000,000,000 each
        // give 2,147,483,647, not a negative number.
        var points = 0;
        foreach (var holder in _holders)
            points = points.AddSaturating(holder.TotalPoints);

        // An unchanged sum writes nothing and so raises no flag.
        foreach (var run in _runs)
            if (run.TotalPoints != points)
                run.ReplaceTotalPoints(points).isPointsCountChangedCallback = true;
    }
}

public sealed class CleanupPointsChangedCallbackSystem(GameLifecycleContext lifecycle) : ICleanupSystem
{
    private readonly Group<GameLifecycleEntity> _changed = lifecycle.GetGroup(GameLifecycleMatcher.PointsCountChangedCallback);

    public void Cleanup()
    {
        foreach (var run in _changed)
            run.isPointsCountChangedCallback = false;
    }
}
