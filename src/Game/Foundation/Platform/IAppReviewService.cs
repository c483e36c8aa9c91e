namespace Slipline.Game.Foundation;

/// <summary>Asks the player for a review where the game was bought.</summary>
public interface IAppReviewService
{
    /// <summary>True when the request counts as made.</summary>
    Task<bool> RequestStoreReviewAsync();
}

/// <summary>There is no store to ask for.</summary>
public sealed class DummyAppReviewService(IGameLogger logger) : IAppReviewService
{
    public Task<bool> RequestStoreReviewAsync()
    {
        logger.Log(GameLogType.GameServices, "App Review Requested.");
        return Task.FromResult(true);
    }
}
