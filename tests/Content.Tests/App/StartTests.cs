using System.Text.Json;
using Slipline.Content.Screens;
using Slipline.Content.Texts;
using Slipline.Engine.Injection;
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Foundation;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.App;

/// <summary>The start of the game, from the splash screen to the garage.</summary>
public sealed class StartTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly GameHost _host = TestGame.Create();
    private readonly SaveFolder _data;
    private Container _game = null!;

    public StartTests() => _data = new SaveFolder(_folder.Path);

    private bool IsInTheMenu => LoadingSplashView.Instance == null && _game.Resolve<IFullScreenUIService>().IsShown<MenuScreen>();

    public void Dispose()
    {
        _game.Dispose();
        _data.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void Loaders_run_by_priority_and_the_start_is_reported_with_what_they_have_loaded()
    {
        var steps = new List<string>();
        _host.Run(
            Start(bind =>
            {
                foreach (var (name, priority) in new[] { ("late", 9), ("early", -2000), ("later", 9) })
                    bind.Instance<IFirstPassLoader>(new Loader(priority, () => steps.Add(name), () => steps.Add("-" + name)));
            })
        );
        Assert.Equal(["early", "late", "later", "-late", "-early", "-later"], steps);

        var events = File.ReadLines(_data.PathOf("analytics.jsonl")).Select(static line => JsonDocument.Parse(line).RootElement).ToList();
        Assert.Equal(["loading_start", "loading_end"], events.Select(static e => e.GetProperty("event").GetString()));
        Assert.All(events, static e => Assert.Equal("1", e.GetProperty("parameters").GetProperty("session").GetString()));
        Assert.NotEqual("0", events[0].GetProperty("parameters").GetProperty("cur_money").GetString());
    }

    [Fact]
    public void A_loader_that_fails_is_named_on_the_splash_and_the_player_can_leave()
    {
        var start = Start(static bind =>
            bind.Instance<IFirstPassLoader>(new Loader(-2000, static () => throw new IOException("The disk is gone.")))
        );
        Assert.ThrowsAny<Exception>(() => _host.Run(start));
        _host.RunFrames(3);
        Assert.Equal("Loader could not load: The disk is gone.", LoadingSplashView.Instance!.Failure.Reason.Text);
        Press(Key.Enter);
        Assert.True(_host.IsOver);
        Assert.NotNull(_host.Failure);
        Assert.True(_host.IsFailureShown);
    }

    [Fact]
    public void Offline_the_start_waits_behind_a_pop_up_that_can_be_read_and_pressed()
    {
        var connection = new EditorInternetConnectionConfig { HasInternetConnection = false };
        var start = Start(bind => bind.Instance<IInternetConnectionProvider>(new EditorConnectionProvider(connection)));
        _host.Run(_host.Tasks.Until(() => _host.Ui.Focused != null));
        Assert.Equal("Try again", _host.Ui.Focused!.SceneObject.GetInChildren<Label>()!.Text);
        Press(Key.Enter);
        Assert.False(start.IsCompleted);

        connection.HasInternetConnection = true;
        Press(Key.Enter);
        _host.Run(start);
    }

    [Theory]
    [InlineData(15, false)]
    [InlineData(16, true)]
    public void A_version_that_is_too_old_is_stopped(int least, bool isStopped)
    {
        File.WriteAllText(_data.PathOf("remote.json"), $$"""{ "min_version": {{least}} }""");
        _host.Run(Start());
        _host.RunFrames(3);
        Assert.Equal(isStopped, _game.Resolve<IFullScreenUIService>().IsShown<UpdateRequiredScreen>());
        Assert.Equal(!isStopped, _host.Ui.CanReach(_host.Scenes.FindInScenes<MenuScreen>()!.PlayButton));
    }

    [Fact]
    public void A_race_that_cannot_begin_leads_back_to_the_menu()
    {
        _host.Run(Start());
        _game.Resolve<IGame>().TryRegisterState<BrokenRace>(_game.Resolve<IGsmStateFactory>());
        var reports = _host.CollectReports();
        _host.Run(_game.Resolve<ITravel>().GoAsync<BrokenRace>(new Journey { PassesIdleState = true }));
        _host.RunFrames(30);
        Assert.Equal(GameTexts.Read("en")["Toast.RaceFailed"], _host.Scenes.FindInScenes<ToastScreen>()!.Line.Text);
        Assert.StartsWith("Travel to BrokenRace", Assert.Single(reports));
        Assert.Same(_host.Scenes.FindInScenes<MenuScreen>()!.PlayButton, _host.Ui.Focused);
    }

    [Theory]
    [InlineData(Key.Escape, RewardedAdResult.skipped)]
    [InlineData(Key.Enter, RewardedAdResult.watched)]
    public void Only_a_completed_pit_stop_is_rewarded(Key pressed, RewardedAdResult result)
    {
        _host.Run(Start());
        _host.Clock.TimeScale = 0;
        var stop = _game.Resolve<IAdPlacementFactory>().CreateRewarded("finish_screen", "revive").ShowAsync();
        _host.RunFrames(50);
        Press(pressed);
        Assert.Equal(result, _host.Run(stop));
        Assert.True(IsInTheMenu);
    }

    /// <summary>Ends in the menu, or throws the failure of the start.</summary>
    private async Task Start(Action<Bindings>? more = null)
    {
        GameContent.Register(_host.Assets);
        _host.Assets.NumberedScenes = [_host.Scenes.Create("entry").Name];
        SplashScreen.Show(_host);
        _game = GameComposition.Compose(
            _host,
            _data,
            bind =>
            {
                bind.Single<GameTexts>();
                more?.Invoke(bind);
            }
        );
        var game = _game.Resolve<IGame>();
        game.TryRegisterState<LoadGSM>(_game.Resolve<IGsmStateFactory>());
        await game.ChangeStateAsync<LoadGSM>();
        await _host.Tasks.Until(() => IsInTheMenu);
    }

    private void Press(Key key)
    {
        _host.Input.Set(key, true);
        _host.RunFrames(1);
        _host.Input.Set(key, false);
        _host.RunFrames(20);
    }

    private sealed class BrokenRace : IGSMState
    {
        public Task OnEnterAsync() => throw new IOException("The map is damaged.");

        public Task OnExitAsync() => Task.CompletedTask;
    }

    private sealed class Loader(int priority, Action load, Action? cleanup = null) : IFirstPassLoader
    {
        public int LoadPriority => priority;

        public void CleanupAfterLoad() => cleanup?.Invoke();

        public Task LoadAsync()
        {
            load();
            return Task.CompletedTask;
        }
    }
}
