namespace Slipline.Game.Foundation;

/// <summary>What a message is about.</summary>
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

/// <summary>Takes the messages of all game code.</summary>
public interface IGameLogger
{
    void Log(GameLogType type, string message);
    void LogWarning(GameLogType type, string message);
    void LogError(GameLogType type, string message);

    /// <summary>Reports a failure. During development it throws; in play it is logged and the caller goes on.</summary>
    void ThrowException(string message);
}
