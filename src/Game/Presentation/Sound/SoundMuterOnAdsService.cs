/*
 * Ties the global volume to the show and hide events of interstitial and rewarded ads: after
 * LoadAsync has subscribed, each event sets the level to 0 or 1 through the sound service.
 */
using Slipline.Game.Services;

namespace Slipline.Game.Presentation;

/// <summary>Mutes the game while an ad is shown.</summary>
public sealed class SoundMuterOnAdsService(ISoundService soundService, IAdsProvider adsProvider) : IFirstPassLoader
{
    public int LoadPriority => 50013;

    public Task LoadAsync()
    {
        adsProvider.onInterstitialShown += TurnOffSound;
        adsProvider.onInterstitialHidden += TurnOnSound;
        adsProvider.onRewardedShown += TurnOffSound;
        adsProvider.onRewardedHidden += TurnOnSound;
        return Task.CompletedTask;
    }

    private void TurnOffSound() => soundService.SetGlobalVolume(0);

    /// <summary>
    /// The player's own sound and music volumes are separate mixer values, so a global level of 1
    /// does not override them.
    /// </summary>
    private void TurnOnSound() => soundService.SetGlobalVolume(1);
}
