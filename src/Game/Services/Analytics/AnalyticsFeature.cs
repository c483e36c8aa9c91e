namespace Slipline.Game.Services;

/// <summary>Reports in the course of a race.</summary>
public sealed class AnalyticsFeature : Feature
{
    public AnalyticsFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ReportAnalyticsByTimeSystem>();
        Add<ReportAnalyticsBySplineDistanceSystem>();
    }
}
