/*
 * Builds the two meta entities on which the spin systems keep their angles, counts and points.
 * Both get the same components from one shared method and differ in their config and in one flag,
 * by which the resetting and measuring systems find their own tracker.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Scoring;

public interface IDriftSpinTrackerFactory
{
    /// <summary>Counts full turns in a drift.</summary>
    MetaEntity CreateDrift360Tracker();

    /// <summary>Counts full turns on the spot.</summary>
    MetaEntity CreateDriftDonutsTracker();
}

public sealed class DriftSpinTrackerFactory(IStaticDataProvider staticData) : IDriftSpinTrackerFactory
{
    public MetaEntity CreateDrift360Tracker()
    {
        var tracker = Create(staticData.GetPlayerConfig().Drift360TrackerConfig);
        tracker.isDrift360Tracker = true;
        return tracker;
    }

    public MetaEntity CreateDriftDonutsTracker()
    {
        var tracker = Create(staticData.GetPlayerConfig().DriftDonutsTrackerConfig);
        tracker.isDriftDonutsTracker = true;
        return tracker;
    }

    /// <summary>
    /// TimeLeft is not added here. The first rewarded spin adds it, and until then the combo
    /// countdown does not match the tracker.
    /// </summary>
    private static MetaEntity Create(DriftSpinTrackerConfigEntity config)
    {
        var tracker = CreateEntity.EmptyMeta();
        tracker.isDriftSpinTracker = tracker.isDriftPointsHolder = true;
        return tracker
            .AddAngleDifference(0)
            .AddAngle(0)
            .AddTargetAngle(config.AnglesForDetection)
            .AddDetectionDuration(config.TimeForDetection)
            .AddCombosCount(0)
            .AddComboTimeoutDuration(config.ComboTimeoutDuration)
            .AddTotalCount(0)
            .AddTotalPoints(0)
            .AddRewardValue(config.PointsForSpin);
    }
}
