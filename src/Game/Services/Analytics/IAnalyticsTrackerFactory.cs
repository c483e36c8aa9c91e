namespace Slipline.Game.Services;

public interface IAnalyticsTrackerFactory
{
    /// <summary>Starts the reports of the current race's progress, by time and by distance, under a label.</summary>
    void CreateTrackers(string label);
}
