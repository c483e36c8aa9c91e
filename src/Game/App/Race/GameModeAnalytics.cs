/*
 * Defines the events that a race mode reports and builds the reporter for a given mode. The caller
 * picks the type, and the container supplies its constructor's dependencies, so reporters need no
 * binding here.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Race;

namespace Slipline.Game.App;

/// <summary>The analytics events of one race.</summary>
public interface IGameModeAnalytics
{
    void ReportStart();
    void ReportLeave();
    void ReportLose(LoseReason loseReason);
    void ReportWin(WinReason winReason);
}

public interface IGameModeAnalyticsFactory
{
    IGameModeAnalytics Create<T>()
        where T : class, IGameModeAnalytics;
}

public sealed class GameModeAnalyticsFactory(Container container) : IGameModeAnalyticsFactory
{
    public IGameModeAnalytics Create<T>()
        where T : class, IGameModeAnalytics => container.Construct<T>();
}
