/*
 * Makes the fetched values available to the game and holds up loading for them only briefly.
 * InitializeAsync starts the fetch and returns when it has ended or the wait is over. The fetch
 * sets the values, then the status, then calls the subscribers, in that order. Until then, and
 * after a failure, the getters return the caller's default.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Services;

public enum RemoteConfigInitializationStatus
{
    NotReady = 0,
    InitializedSuccessful = 1,
    InitializationFailed = 2,
}

/// <summary>Fetches the remote configuration once per launch, while analytics start.</summary>
public sealed class RemoteConfigAnalyticsMediator(IRemoteConfigBackEnd backEnd, FrameTasks tasks, IGameLogger logger)
    : IRemoteConfigService,
        IAnalyticsMediator
{
    private const float MaxWaitSeconds = 0.75f;

    private event Action? Ready;
    private RemoteValues? _values;

    public RemoteConfigInitializationStatus Status { get; private set; }
    /// <summary>
    /// Ready means that the fetch has ended, even if it failed; check Status to tell the two apart.
    /// </summary>
    public bool IsRemoteConfigReady => Status != RemoteConfigInitializationStatus.NotReady;
    public int Priority => 0;

    public async Task InitializeAsync()
    {
        // Not awaited, as it may take longer than loading can wait. An answer after the 0.75
        // seconds is still stored and announced, so a value read early can differ from one read
        // later.
        FetchAsync().Forget();
        var giveUpAt = tasks.RealSeconds(MaxWaitSeconds);
        await tasks.Until(() => IsRemoteConfigReady || giveUpAt.IsCompleted);
    }

    /// <summary>
    /// Takes part in analytics only to be started with them; events are ignored.
    /// </summary>
    public void SendEvent(string name, IReadOnlyDictionary<string, string> parameters) { }

    public void SubscribeOnRemoteConfigReady(Action callback)
    {
        // A late subscriber is called at once, before this method returns, as the event will not
        // be raised again.
        if (IsRemoteConfigReady)
            callback();
        else
            Ready += callback;
    }

    public void UnsubscribeFromRemoteConfigReady(Action callback) => Ready -= callback;

    /// <summary>
    /// The default covers three cases: nothing fetched, no such key, and a value of another type.
    /// </summary>
    public string GetString(string key, string defaultValue) => _values?.GetString(key) ?? defaultValue;

    public int GetInt(string key, int defaultValue) => _values?.GetInt(key) ?? defaultValue;

    public float GetFloat(string key, float defaultValue) => _values?.GetFloat(key) ?? defaultValue;

    public bool GetBool(string key, bool defaultValue) => _values?.GetBool(key) ?? defaultValue;

    private async Task FetchAsync()
    {
        try
        {
            _values = await backEnd.FetchAsync();
            logger.Log(
                GameLogType.ThirdPartyServices,
                _values == null ? "No remote configuration: the defaults hold." : "Remote configuration fetched."
            );
        }
        catch (Exception e)
        {
            logger.LogWarning(
                GameLogType.ThirdPartyServices,
                $"The remote configuration could not be fetched, the defaults hold. {e.Message}"
            );
        }
        // Reached after an exception too, as the catch above swallows it. Otherwise subscribers
        // would wait forever. It is set before they are called, so that they find the
        // configuration ready.
        Status =
            _values == null
                ? RemoteConfigInitializationStatus.InitializationFailed
                : RemoteConfigInitializationStatus.InitializedSuccessful;
        RaiseReady();
    }

    private void RaiseReady()
    {
        // Without subscribers the event is null, which gives an empty enumeration.
        foreach (var callback in Delegate.EnumerateInvocationList(Ready))
        {
            // The event is raised only once, so a failing subscriber must not keep it from the others.
            try
            {
                callback();
            }
            catch (Exception e)
            {
                Flow.Report("Waiting for the remote configuration", e);
            }
        }
    }
}
