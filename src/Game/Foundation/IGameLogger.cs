namespace Slipline.Game.Foundation;

/// <summary>The subject of a log message.</summary>
public enum GameLogType
{
    Game = 0,
    GameLoad = -1,
    Missions = 2,
    GameServices = 5,
    ThirdPartyServices = 3,
    Analytics = 4,
    Optimizations = 8,
    IAP = 100,
    Monetization = 99,
    AppReview = 98,
}

/// <summary>The logger for all game code.</summary>
public interface IGameLogger
{
    void Log(GameLogType type, string message);
    void LogWarning(GameLogType type, string message);
    void LogError(GameLogType type, string message);

    /// <summary>Reports a failure. Throws during development; in play it only logs, and the caller continues.</summary>
    void ThrowException(string message);
}
