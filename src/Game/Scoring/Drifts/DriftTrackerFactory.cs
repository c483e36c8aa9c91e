/*
 * Creates the meta entity on which the drift systems keep points, multiplier and combo count.
 */
namespace Slipline.Game.Scoring;

public interface IDriftTrackerFactory
{
    MetaEntity CreateDriftTracker();
}

public sealed class DriftTrackerFactory : IDriftTrackerFactory
{
    public MetaEntity CreateDriftTracker()
    {
        var tracker = CreateEntity.EmptyMeta();
        tracker.isDriftTracker = tracker.isDriftPointsHolder = tracker.isActive = true;
        // The multiplier starts at 1, because 0 would make each slide worth nothing. TimeLeft is
        // left out until a slide scores.
        return tracker.AddTotalPoints(0).AddGainedPoints(0).AddCurrentPointsF(0).AddPointsMultiplier(1).AddComboPoints(0).AddCombosCount(0);
    }
}
