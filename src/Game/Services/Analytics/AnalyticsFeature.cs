namespace Slipline.Game.Services;

/// <summary>The analytics systems of a race.</summary>
public sealed class AnalyticsFeature : Feature
{
    public AnalyticsFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ReportAnalyticsByTimeSystem>();
        Add<ReportAnalyticsBySplineDistanceSystem>();
    }
}
