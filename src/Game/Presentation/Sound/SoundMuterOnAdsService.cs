using Slipline.Game.Services;

namespace Slipline.Game.Presentation;

/// <summary>Keeps the game silent while something else covers it.</summary>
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

    private void TurnOnSound() => soundService.SetGlobalVolume(1);
}
