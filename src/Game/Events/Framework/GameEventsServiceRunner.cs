using Slipline.Game.Config;

namespace Slipline.Game.Events;

/// <summary>Starts the events in the background once the remote configuration is ready. The loading does not wait for them.</summary>
public sealed class GameEventsServiceRunner(IRemoteConfigService remoteConfig, IGameEventsService events) : IFirstPassLoader
{
    public int LoadPriority => 10001;

    public Task LoadAsync()
    {
        RunAsync().Forget();
        return Task.CompletedTask;
    }

    private async Task RunAsync()
    {
        await new WaitForRemoteConfigReady(remoteConfig);
        await events.InitializeAsync();
        events.Run();
    }
}
