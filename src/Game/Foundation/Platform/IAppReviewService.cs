namespace Slipline.Game.Foundation;

/// <summary>Asks the player to review the game in its store.</summary>
public interface IAppReviewService
{
    /// <summary>True if the request was made.</summary>
    Task<bool> RequestStoreReviewAsync();
}

/// <summary>Only logs the request, because the game has no store page.</summary>
public sealed class DummyAppReviewService(IGameLogger logger) : IAppReviewService
{
    public Task<bool> RequestStoreReviewAsync()
    {
        logger.Log(GameLogType.GameServices, "App Review Requested.");
        return Task.FromResult(true);
    }
}
