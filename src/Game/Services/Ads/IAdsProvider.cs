namespace Slipline.Game.Services;

/// <summary>The values are sent to analytics.</summary>
public enum RewardedAdResult
{
    notReady = 0,
    failed = 1,
    watched = 2,
    skipped = 3,
}

public enum InterstitialAdResult
{
    notShown = 0,
    shown = 1,
}

/// <summary>Shows ads between races and rewarded ads, or what the game has in their place.</summary>
public interface IAdsProvider
{
    /// <summary>Called once while the game loads.</summary>
    Task InitializeAsync() => Task.CompletedTask;

    event Action? onInterstitialShown;
    event Action? onInterstitialHidden;
    event Action? onRewardedShown;
    event Action? onRewardedHidden;

    bool IsRewardedReady { get; }
    Task<RewardedAdResult> ShowRewardedAsync(string placementName);
    Task<InterstitialAdResult> TryShowInterstitialAsync();
}
