/*
 * Gives game code one object for each place that can show an ad, so that callers need not deal
 * with the provider, the cooldown or analytics. An interstitial asks the cooldown and then the
 * provider, while a rewarded placement checks readiness and reports the start and the result
 * around the ad.
 */
namespace Slipline.Game.Services;

/// <summary>A point in the game where an ad between races may be shown.</summary>
public interface IInterstitialAdPlacement
{
    Task<InterstitialAdResult> TryShowAsync();

    /// <summary>Shows the ad only if the condition is true now.</summary>
    Task<InterstitialAdResult> TryShowAsyncWhen(Func<bool> condition);
}

/// <summary>A point in the game where the player can watch an ad for a reward.</summary>
public interface IRewardedAdPlacement
{
    bool IsReady { get; }
    Task<RewardedAdResult> ShowAsync();
}

public interface IAdPlacementFactory
{
    IInterstitialAdPlacement CreateInterstitial(string place, string name);
    IRewardedAdPlacement CreateRewarded(string place, string name);
}

/// <summary>
/// Without a cooldown service, interstitials are limited only by the provider.
/// </summary>
public sealed class AdPlacementFactory(IAdsProvider ads, IDrevantAnalytics analytics, IInterstitialCooldownService? cooldown = null)
    : IAdPlacementFactory
{
    public IInterstitialAdPlacement CreateInterstitial(string place, string name) => new Interstitial(ads, cooldown);

    public IRewardedAdPlacement CreateRewarded(string place, string name) => new Rewarded(ads, analytics, place, name);

    private sealed class Interstitial(IAdsProvider ads, IInterstitialCooldownService? cooldown) : IInterstitialAdPlacement
    {
        /// <summary>
        /// The pattern is false for a null service, so the call then goes straight to the provider.
        /// </summary>
        public Task<InterstitialAdResult> TryShowAsync() =>
            cooldown is { IsCoolingDown: true } ? Task.FromResult(InterstitialAdResult.notShown) : ads.TryShowInterstitialAsync();

        /// <summary>
        /// The condition runs first and once. If it is false, neither the cooldown nor the provider
        /// is asked.
        /// </summary>
        public Task<InterstitialAdResult> TryShowAsyncWhen(Func<bool> condition) =>
            condition() ? TryShowAsync() : Task.FromResult(InterstitialAdResult.notShown);
    }

    private sealed class Rewarded(IAdsProvider ads, IDrevantAnalytics analytics, string place, string name) : IRewardedAdPlacement
    {
        public bool IsReady => ads.IsRewardedReady;

        public async Task<RewardedAdResult> ShowAsync()
        {
            // Leaves before the start is reported, so an attempt without a ready ad adds no view
            // to analytics.
            if (!IsReady)
                return RewardedAdResult.notReady;
            analytics.ReportAdViewStart(place, name);
            var result = await ads.ShowRewardedAsync(name);
            // Skipped and failed ads are reported too, since the result goes along.
            analytics.ReportAdViewFinish(place, name, result);
            return result;
        }
    }
}
