namespace Slipline.Game.Services;

public interface IAnalyticsTrackerFactory
{
    /// <summary>Reports every few seconds and every few hundred metres of the race that runs, under a label.</summary>
    void CreateTrackers(string label);
}
