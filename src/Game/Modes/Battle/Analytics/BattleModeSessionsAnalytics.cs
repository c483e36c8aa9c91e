/*
 * Keeps the number of started battles in the save and raises an event after each increment, in
 * that order, so that a listener reading SessionsCount in its handler gets the new number.
 */
namespace Slipline.Game.Modes.Battle;

/// <summary>The saved count of all battles that the player has started.</summary>
public interface IBattleModeSessionsAnalytics
{
    event Action? onSessionsCountChanged;

    int SessionsCount { get; }

    void OnBattleModeSessionStarted();
}

public sealed class BattleModeSessionsAnalytics(ISaveLoad saveLoad) : IBattleModeSessionsAnalytics
{
    private const string SaveKey = "btlm.ses.cnt";

    public event Action? onSessionsCountChanged;

    public int SessionsCount => saveLoad.GetInt(SaveKey);

    public void OnBattleModeSessionStarted()
    {
        saveLoad.IncrementInt(SaveKey, 0);
        onSessionsCountChanged?.Invoke();
    }
}
