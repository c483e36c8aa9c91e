/*
 * Tests that the remote configuration gets ready with good, broken, missing or late values. Start
 * subscribes, runs the initialization to its end on the host and returns the mediator, with a file
 * or a given back end behind it. Reports are collected from the constructor on, before anything
 * can fail.
 */
using Slipline.Game.Config;
using Slipline.Game.Services;

namespace Slipline.Game.Tests.Config;

public sealed class RemoteConfigTests : IDisposable
{
    private readonly GameHost _host = TestGame.Create();
    private readonly TemporaryFolder _folder = new();
    private readonly List<string> _calls = [];
    private readonly List<string> _reports;

    public RemoteConfigTests() => _reports = _host.CollectReports();

    public void Dispose() => _folder.Dispose();

    private RemoteConfigAnalyticsMediator Start(string? file)
    {
        var path = Path.Combine(_folder.Path, "remote.json");
        if (file != null)
            File.WriteAllText(path, file);
        return Start(new RemoteConfigFile(path, new DebugGameLogger()));
    }

    private RemoteConfigAnalyticsMediator Start(IRemoteConfigBackEnd backEnd)
    {
        var config = new RemoteConfigAnalyticsMediator(backEnd, _host.Tasks, new DebugGameLogger());
        // The throwing subscriber comes first, so Ready is reached only if its exception is caught
        // and reported.
        config.SubscribeOnRemoteConfigReady(() => throw new InvalidOperationException("A bad subscriber."));
        config.SubscribeOnRemoteConfigReady(Ready);
        _host.Run(config.InitializeAsync());
        return config;
    }

    private void Ready() => _calls.Add("ready");

    /// <summary>
    /// A missing or unreadable file ends as failed, yet still signals ready once. In a readable
    /// file, a value of the wrong type ("soon") and a misspelt key ("batle_duration") give the
    /// defaults 60 and 99 without changing the successful status.
    /// </summary>
    [Theory]
    [InlineData(null, RemoteConfigInitializationStatus.InitializationFailed, 60, 99f)]
    [InlineData("{ oops", RemoteConfigInitializationStatus.InitializationFailed, 60, 99f)]
    [InlineData("""{ "inters_cooldown": 5, "battle_duration": 30 }""", RemoteConfigInitializationStatus.InitializedSuccessful, 5, 30f)]
    [InlineData("""{ "inters_cooldown": "soon", "batle_duration": 30 }""", RemoteConfigInitializationStatus.InitializedSuccessful, 60, 99f)]
    public void The_remote_configuration_gets_ready_with_any_file(
        string? file,
        RemoteConfigInitializationStatus status,
        int cooldown,
        float duration
    )
    {
        var config = Start(file);
        Assert.Equal(status, config.Status);
        Assert.Equal(["ready"], _calls);
        Assert.EndsWith("A bad subscriber.", Assert.Single(_reports));
        Assert.Equal(cooldown, config.GetInt(RemoteConfigKeys.InterstitialCooldown, RemoteConfigKeys.InterstitialCooldownDefaultValue));
        Assert.Equal(duration, config.GetFloat(RemoteConfigKeys.BattleDuration, RemoteConfigKeys.BattleDurationDefaultValue));
    }

    /// <summary>
    /// Answers when the test sets a result, so the fetch stays open as long as needed.
    /// </summary>
    private sealed class SlowBackEnd : IRemoteConfigBackEnd
    {
        public TaskCompletionSource<RemoteValues?> Answer { get; } = new();

        public Task<RemoteValues?> FetchAsync() => Answer.Task;
    }

    [Fact]
    public void Loading_continues_if_the_back_end_does_not_respond()
    {
        var backEnd = new SlowBackEnd();
        var config = Start(backEnd);
        // Initialization gives up waiting after 0.7 to 1 s on the host's clock, but the
        // configuration is not ready yet. The late answer still completes it, even though it is
        // null.
        Assert.InRange(_host.Clock.RealTime, 0.7f, 1);
        Assert.False(config.IsRemoteConfigReady);

        var waiting = new WaitForRemoteConfigReady(config).AsTask();
        // Must come before the answer, or Ready would be called. Ready is a method, not a lambda,
        // because two delegates of the same method and target are equal and can be matched for
        // removal.
        config.UnsubscribeFromRemoteConfigReady(Ready);
        backEnd.Answer.SetResult(null);
        _host.Run(waiting);
        Assert.Empty(_calls);
        Assert.True(new WaitForRemoteConfigReady(config).AsTask().IsCompleted);
    }
}
