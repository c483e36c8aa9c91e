/*
 * Lets async code await the remote configuration: the object is its own awaiter, and if the
 * service isn't ready, OnCompleted keeps the rest of the caller's method and subscribes Continue
 * to run it later.
 */
using System.Runtime.CompilerServices;

namespace Slipline.Game.Config;

/// <summary><c>await new WaitForRemoteConfigReady(service)</c> continues immediately if the configuration is ready.</summary>
public sealed class WaitForRemoteConfigReady(IRemoteConfigService remoteConfigService) : INotifyCompletion
{
    /// <summary>
    /// Holds a single continuation, so each waiting caller needs its own instance.
    /// </summary>
    private Action? _continuation;

    public bool IsCompleted => remoteConfigService.IsRemoteConfigReady;

    public WaitForRemoteConfigReady GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        remoteConfigService.SubscribeOnRemoteConfigReady(Continue);
    }

    public async Task AsTask() => await this;

    private void Continue()
    {
        // Unsubscribing first keeps a later ready event from resuming the same caller twice.
        remoteConfigService.UnsubscribeFromRemoteConfigReady(Continue);
        _continuation!();
    }
}
