namespace Slipline.Game.Services;

/// <summary>The numbers are reported.</summary>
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

/// <summary>Breaks of the game: those that come by themselves, and those that the player takes for a reward.</summary>
public interface IAdsProvider
{
    /// <summary>Called once while the game loads, for a provider that has something to set up.</summary>
    Task InitializeAsync() => Task.CompletedTask;

    event Action? onInterstitialShown;
    event Action? onInterstitialHidden;
    event Action? onRewardedShown;
    event Action? onRewardedHidden;

    bool IsRewardedReady { get; }
    Task<RewardedAdResult> ShowRewardedAsync(string placementName);
    Task<InterstitialAdResult> TryShowInterstitialAsync();
}
