/*
 * Keeps the number of started races in the save data and announces each increase.
 */
namespace Slipline.Game.Services;

/// <summary>Counts all races that the player has started.</summary>
public interface IAnyRaceAnalytics
{
    event Action? onRaceStartCountChanged;
    int GetStartedRacesCount();
    void IncrementStartedRacesCount();
}

public sealed class AnyRaceAnalytics(ISaveLoad saveLoad) : IAnyRaceAnalytics
{
    /// <summary>
    /// The key ties the counter to existing saves; under another key, the stored count would not be
    /// found.
    /// </summary>
    private readonly SaveLoadCachedInt _count = new(saveLoad, "anl.rc.nbm");

    public event Action? onRaceStartCountChanged;

    public int GetStartedRacesCount() => _count.GetInt();

    public void IncrementStartedRacesCount()
    {
        // Incremented before the event, so handlers that ask for the count get the new one.
        _count.Increment();
        onRaceStartCountChanged?.Invoke();
    }
}
