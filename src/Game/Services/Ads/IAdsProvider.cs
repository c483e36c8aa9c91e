namespace Slipline.Game.Services.Ads;

/// <summary>Tells when something covers the game that wants the player's ears for itself.</summary>
public interface IAdsProvider
{
    event Action? onInterstitialShown;
    event Action? onInterstitialHidden;
    event Action? onRewardedShown;
    event Action? onRewardedHidden;
}
