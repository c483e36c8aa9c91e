/*
 * Checks how Travel moves the game from one state to another behind a loading curtain. Travel gets
 * recording proxies in place of its services, and each call they receive adds a name to the shared
 * _steps list, as does each failure the host reports. The tests compare that list to prove the
 * order of steps. The curtain's closing is held back by _curtainClosed, so a test can stop a
 * transition half way and must set the result before it can finish.
 */
using System.Reflection;
using Slipline.Game.App;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Modes;

public class TravelTests
{
    private readonly List<string> _steps = [];
    private readonly TaskCompletionSource _curtainClosed = new();
    private readonly GameHost _host = new();

    public TravelTests() => _host.Report = (_, failure) => _steps.Add(failure.Message);

    [Fact]
    public void A_second_transition_does_not_start_during_the_first()
    {
        var travel = Create();
        // ShowAsync answers with a task that is still open, so this transition hangs at the
        // curtain while the next line asks for another.
        var first = travel.GoAsync<FreeRideGSM>(new() { PassesIdleState = true, CollectsGarbage = true });
        // The refused request has to finish at once, since the curtain is still closing; MenuGSM
        // is then missing from the steps.
        _host.Run(travel.GoAsync<MenuGSM>(new()));
        _curtainClosed.SetResult();
        _host.Run(first);
        Assert.Equal(["ShowAsync", nameof(DummyGSM), "CollectGarbageAsync", nameof(FreeRideGSM), "HideAsync"], _steps);
    }

    [Fact]
    public void A_race_that_cannot_begin_leads_back_to_an_open_menu()
    {
        var travel = Create(failing: nameof(FreeRideGSM));
        _curtainClosed.SetResult();
        _host.Run(travel.GoAsync<FreeRideGSM>(new()));
        // The reported message falls between the two states, which shows that the failure is
        // reported before the menu is entered.
        Assert.Equal(["ShowAsync", nameof(FreeRideGSM), "The map is gone.", nameof(MenuGSM), "Show", "HideAsync"], _steps);
        Assert.False(travel.IsUnderWay);
    }

    [Fact]
    public void The_race_stands_still_behind_the_curtain_until_its_picture_is_ready()
    {
        _curtainClosed.SetResult();
        _host.Drawing.IsPreparing = true;
        var going = Create().GoAsync<FreeRideGSM>(new());
        _host.RunFrames(5);
        Assert.True(_host.Drawing.IsCovered);
        Assert.Equal(0, _host.Clock.DeltaTime);
        Assert.DoesNotContain("HideAsync", _steps);

        // The player presses the pause key.
        _host.Clock.TimeScale = 0;
        // The scale of 0 set during the wait has to outlast it: time still stands when the curtain
        // has gone, and runs only once the scale is back at 1.
        _host.Drawing.IsPreparing = false;
        _host.Run(going);
        _host.RunFrames(1);

        Assert.False(_host.Drawing.IsCovered);
        Assert.Equal(0, _host.Clock.DeltaTime);
        _host.Clock.TimeScale = 1;
        _host.RunFrames(1);
        Assert.NotEqual(0, _host.Clock.DeltaTime);
        Assert.Contains("HideAsync", _steps);
    }

    private Travel Create(string failing = "")
    {
        return new Travel(
            Watched<IGame>(),
            Watched<ILoadingCurtainService>(),
            Watched<IGarbageCollectorService>(),
            Watched<IToastService>(),
            _host
        );

        T Watched<T>()
            where T : class
        {
            // The proxy implements T and also derives from CallRecorder, but the compiler knows it
            // only as T, hence the cast through object.
            var service = DispatchProxy.Create<T, CallRecorder>();
            ((CallRecorder)(object)service).Answer = step =>
            {
                _steps.Add(step);
                return step == failing ? Task.FromException(new IOException("The map is gone."))
                    : step == "ShowAsync" ? _curtainClosed.Task
                    : Task.CompletedTask;
            };
            return service;
        }
    }

    /// <summary>Records each call by the state that it requests, or else by its name.</summary>
    public class CallRecorder : DispatchProxy
    {
        public Func<string, Task> Answer { get; set; } = null!;

        /// <summary>
        /// A generic call is recorded by its first type argument, such as FreeRideGSM; a plain one
        /// has none, so the null falls through to the method's name.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            Answer(method!.GetGenericArguments().FirstOrDefault()?.Name ?? method.Name);
    }
}
