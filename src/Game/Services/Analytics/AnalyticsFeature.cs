namespace Slipline.Game.Services.Analytics;

/// <summary>Reports in the course of a race.</summary>
public sealed class AnalyticsFeature(ISystemFactory systems) : Feature(systems);
