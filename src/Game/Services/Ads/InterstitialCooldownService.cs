/*
 * Starts a cooldown each time the provider reports that an interstitial was hidden, and compares
 * the clock with its end on request.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Services;

/// <summary>Enforces a minimum time between ads.</summary>
public interface IInterstitialCooldownService
{
    bool IsCoolingDown { get; }
}

public sealed class InterstitialCooldownService(IAdsProvider ads, IRemoteConfigService remoteConfig, ITimeService time)
    : IInterstitialCooldownService,
        IFirstPassLoader
{
    /// <summary>
    /// Zero until the first ad is hidden, so nothing is held back before that.
    /// </summary>
    private float _endsAt;

    public int LoadPriority => 50016;
    public bool IsCoolingDown => time.RealtimeSinceStartup < _endsAt;

    public Task LoadAsync()
    {
        ads.onInterstitialHidden += StartCooldown;
        return Task.CompletedTask;
    }

    /// <summary>
    /// The length is read anew for each ad: hidden at 100 with a length of 60, the cooldown lasts
    /// until just before 160.
    /// </summary>
    private void StartCooldown() =>
        _endsAt =
            time.RealtimeSinceStartup
            + remoteConfig.GetInt(RemoteConfigKeys.InterstitialCooldown, RemoteConfigKeys.InterstitialCooldownDefaultValue);
}
