/*
 * Keeps the reporter of the running race between its start and its outcome. StartSession creates
 * and stores it; leaving, winning and losing all go through Close, which reports and then forgets
 * it. The first outcome therefore wins.
 */
using Slipline.Game.Race;

namespace Slipline.Game.App;

/// <summary>Reports the start and the outcome of the running race, once each.</summary>
public interface IGameModeAnalyticsService
{
    void StartSession<T>()
        where T : class, IGameModeAnalytics;
    void LeaveSession();
    void FinishSessionWithWin(WinReason winReason);
    void FinishSessionWithLose(LoseReason loseReason);
}

public sealed class GameModeAnalyticsService(IGameModeAnalyticsFactory gameModeAnalyticsFactory) : IGameModeAnalyticsService
{
    private IGameModeAnalytics? _currentAnalytics;

    public void StartSession<T>()
        where T : class, IGameModeAnalytics
    {
        _currentAnalytics = gameModeAnalyticsFactory.Create<T>();
        _currentAnalytics.ReportStart();
    }

    public void LeaveSession() => Close(static analytics => analytics.ReportLeave());

    public void FinishSessionWithWin(WinReason winReason) => Close(analytics => analytics.ReportWin(winReason));

    public void FinishSessionWithLose(LoseReason loseReason) => Close(analytics => analytics.ReportLose(loseReason));

    private void Close(Action<IGameModeAnalytics> report)
    {
        // Without an open session an outcome is dropped. After a win, for example, leaving the
        // finish screen reports nothing more.
        if (_currentAnalytics == null)
            return;
        // The session is cleared only after the report returns, so it stays open if the report
        // throws.
        report(_currentAnalytics);
        _currentAnalytics = null;
    }
}
