/*
 * Runs the event service against a stopped clock and compares the calls that it makes with an
 * expected list. Launch plays the start of the game: it builds a new host and container around the
 * same `_store` and `_parts`, so a second Launch in one test finds what the first one saved. Parts
 * stands in for the starter, the controller, the completion and the finished callback at once,
 * which puts their calls into a single order. After a launch the tests move the clock or set a
 * completed index, then run frames to let the service react.
 */
using Slipline.Engine.Injection;
using Slipline.Engine.Saving;
using Slipline.Game.Events;

namespace Slipline.Game.Tests.Events;

/// <summary>The cycle of an event, with stubs that record their calls.</summary>
public class GameEventsTests
{
    private const int Id = 0;

    private static readonly DateTime SundayEvening = new(2030, 1, 6, 21, 0, 0);

    private readonly ValueStore _store = new();
    private readonly Parts _parts = new();
    private GameHost _host = null!;
    private Container _services = null!;

    /// <summary>
    /// Resolved anew at each use, because Launch replaces the container. A clock kept from before a
    /// second Launch would no longer drive the service.
    /// </summary>
    private StoppedClock Clock => (StoppedClock)_services.Resolve<IDateTimeService>();
    private IGameEventSaveData Saved => _services.Resolve<IGameEventSaveData>();

    /// <summary>
    /// One second before nine still belongs to the week that began seven days earlier. Monday at
    /// eight and the following Saturday evening both lead back to the same Sunday.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-1, -7)]
    [InlineData(11 * 3600, 0)]
    [InlineData(6 * 24 * 3600, 0)]
    public void A_week_starts_on_the_last_Sunday_at_nine(int secondsFromSundayEvening, int startDays)
    {
        Launch(SundayEvening.AddSeconds(secondsFromSundayEvening));
        Assert.Equal(SundayEvening.AddDays(startDays), Saved.FindLastStartDate(Id));
        Assert.Equal(["wait 0", "started True 0"], _parts.Calls);
    }

    /// <summary>
    /// Within the week the launch reports the old index with False, even if the clock has gone back
    /// three days. After 23 days the missed weeks are not made up for: one payment, one new index.
    /// A clock that is eight days behind the saved start ends the week as well. "finished" is
    /// missing because no occurrence was started in this launch.
    /// </summary>
    [Theory]
    [InlineData(3, "started False 0")]
    [InlineData(-3, "started False 0")]
    [InlineData(23, "pay 0, wait 1, started True 1")]
    [InlineData(-8, "pay 0, wait 1, started True 1")]
    public void A_launch_resumes_the_week_or_pays_it_and_starts_one_more(int daysLater, string calls)
    {
        Launch(SundayEvening);
        Launch(SundayEvening.AddDays(daysLater));
        Assert.Equal(calls, string.Join(", ", _parts.Calls));
    }

    [Fact]
    public void An_occurrence_ends_with_the_clock_or_by_its_completion_and_conditions_follow_it()
    {
        Launch(SundayEvening);
        // Both conditions are created while index 0 is running. This one waits for index 1, so the
        // end of index 0 must not complete it.
        var expired = new WhenGameEventExpired(Clock, Saved, _services.Resolve<IGameEventDataProvider>(), Id, eventIndex: 1).WaitAsync(
            default
        );
        var hourLater = new WhenTimePassedSinceGameEventExpiration(
            Clock,
            Saved,
            _services.Resolve<IGameEventDataProvider>(),
            Id,
            3600
        ).WaitAsync(default);

        _parts.Calls.Clear();
        // One second past the end is enough to finish the week but far short of the 3600 s that
        // `hourLater` waits for.
        Clock.Now = SundayEvening.AddDays(7).AddSeconds(1);
        _host.RunFrames(100);
        Assert.Equal(["finished", "pay 0", "wait 1", "started True 1"], _parts.Calls);
        Assert.False(expired.IsCompleted || hourLater.IsCompleted);

        // The clock stands still here, so the move to index 2 can come from the completion alone.
        _parts.CompletedIndex = 1;
        _host.RunFrames(100);
        Assert.Equal(2, Saved.GetEventIndex(Id));

        Clock.Now = SundayEvening.AddDays(14);
        _host.RunFrames(100);
        Assert.True(expired.IsCompleted && hourLater.IsCompleted);
    }

    /// <summary>
    /// Broken JSON, a missing list, a null entry and an index of the wrong type can't be read as a
    /// record. The last two rows can be read but not continued: int.MaxValue has no next index, and
    /// a week added to the last day of the year 9999 exceeds DateTime. Each must give the same
    /// calls as an empty store.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("""{"Events":null}""")]
    [InlineData("""{"Events":[null]}""")]
    [InlineData("""{"Events":[{"EventIndex":"two"}]}""")]
    [InlineData("""{"Events":[{"EventIndex":2147483647}]}""")]
    [InlineData("""{"Events":[{"EventIndex":3,"StartDateTime":"9999-12-31T23:00:00"}]}""")]
    public void A_damaged_record_starts_the_event_anew(string text)
    {
        // Has to precede Launch, which builds the save data that reads this text.
        _store.Set(GameEventSaveData.SaveKey, text);
        Launch(SundayEvening);
        Assert.Equal(["wait 0", "started True 0"], _parts.Calls);
    }

    [Fact]
    public void The_start_and_the_index_of_an_event_can_be_saved_one_by_one()
    {
        Launch(SundayEvening);
        const int other = 5;
        var changes = new List<(int Event, int Index)>();
        Saved.OnGameEventIndexChanged += (id, index) => changes.Add((id, index));
        // Without a record the raw index is -1, while GetEventIndex gives 0. The first increment
        // therefore reports 0 and the second 1.
        Assert.Equal((false, -1, 0), (Saved.HasLastStartDate(other), Saved.GetEventRawIndex(other), Saved.GetEventIndex(other)));

        Saved.IncrementEventIndex(other);
        Saved.IncrementEventIndex(other);
        Assert.Equal([(other, 0), (other, 1)], changes);
        // An increment alone creates the record, so a start date counts as present although it
        // still has the default value.
        Assert.True(Saved.HasLastStartDate(other) && Saved.IsEventIndexChanged(other));
        Assert.Equal(default, Saved.FindLastStartDate(other));

        // Only weekly events have a start date of their own, which replaces the given one.
        var monday = SundayEvening.AddHours(10);
        Clock.Now = monday;
        Saved.SaveLastStartDate(other, monday);
        Saved.SaveLastStartDate(Id, monday);
        // Launching again reads both records back from the store, which shows that dates and
        // indices were saved and not just held in memory.
        Launch(monday);
        Assert.Equal((monday, SundayEvening), (Saved.FindLastStartDate(other), Saved.FindLastStartDate(Id)));
        Assert.Equal((1, 0), (Saved.GetEventIndex(other), Saved.GetEventIndex(Id)));
    }

    [Fact]
    public void The_ui_of_an_event_is_not_removed_while_the_player_is_inside()
    {
        var host = TestGame.Create();
        var calls = new List<string>();
        var mutex = new GameEventLifecycleControllerUIMutex(
            Stub.Of<IGameEventUIController>(
                (name, _) =>
                {
                    calls.Add(name);
                    return Task.CompletedTask;
                }
            )
        );
        // The mutex is tested without the service, on a host of its own. The stub records the name
        // of each call and completes at once, so a delay can come only from the mutex.
        host.Run(mutex.OnEventStartedAsync(true, 0));
        Assert.True(mutex.CanEnterPlayState);

        mutex.OnEnterPlayState();
        var finished = mutex.OnEventFinishedAsync();
        host.RunFrames(3);
        // The event counts as over at once and nobody can enter any more, yet the task stays open
        // and the cleanup is held back until the player leaves.
        Assert.False(finished.IsCompleted || mutex.IsEventRunning || mutex.CanEnterPlayState);
        Assert.Equal(["SetMutex", "LoadUIAsync"], calls);

        mutex.OnExitPlayState();
        host.Run(finished);
        Assert.Equal("CleanupUIAsync", calls[^1]);
    }

    private void Launch(DateTime now)
    {
        // Leaves only the calls of this launch for the assertions. CompletedIndex is kept.
        _parts.Calls.Clear();
        _host = TestGame.Create();
        _services = Container.Build(
            _host,
            bind =>
            {
                StoppedClock.At(now)(bind);
                bind.Instance<ISecureSaveLoad>(new SecureSaveLoad(_store, new DefaultJsonParser()));
                bind.Single<DebugGameLogger>();
                bind.Single<GameCancellationTokenServices>();
                bind.Single<GameEventSaveData>();
                bind.Single<WeeklyEventDataProvider>();
                bind.Single<WeeklyEventCustomStartDate>();
                bind.Single<GameEventCustomStartDatesAggregator>();
                bind.Single<GameEventDataProvidersAggregator>();
                bind.Instance<IGameEventStartersAggregator>(new GameEventStartersAggregator([_parts]));
                bind.Instance<IGameEventLifecycleControllerAggregator>(new GameEventLifecycleControllerAggregator([_parts], []));
                bind.Instance<IGameEventCompletionAggregator>(new GameEventCompletionAggregator([_parts]));
                bind.Instance<IGameEventFinishedCallbackAggregator>(new GameEventFinishedCallbackAggregator([_parts]));
            }
        );
        var events = _services.Construct<GameEventsService>();
        // Initialization has to be complete before Run. The two frames after it let the service
        // reach its first calls.
        _host.Run(events.InitializeAsync());
        events.Run();
        _host.RunFrames(2);
    }

    private sealed class Parts : IGameEventStarter, IGameEventLifecycleController, IGameEventCompletion, IGameEventFinishedCallback
    {
        public List<string> Calls { get; } = [];
        /// <summary>
        /// -1 equals no index of an event, so nothing is completed until a test sets another value.
        /// </summary>
        public int CompletedIndex { get; set; } = -1;
        public int GameEventId => Id;
        public int LocalPriority => 0;

        public Task WaitForGameEventStartAsync(int eventIndex, CancellationToken cancellationToken) => Note($"wait {eventIndex}");

        public Task OnEventStartedAsync(bool isEventIndexChanged, int eventIndex) => Note($"started {isEventIndexChanged} {eventIndex}");

        public Task OnEventFinishedAsync() => Note("finished");

        /// <summary>
        /// The overload with an index notes "pay" and the one without notes "finished", so that the
        /// list tells them apart.
        /// </summary>
        public Task OnEventFinishedAsync(int eventIndex) => Note($"pay {eventIndex}");

        public bool IsEventCompleted(int eventIndex) => eventIndex == CompletedIndex;

        /// <summary>
        /// Looks again on each frame, so a new CompletedIndex takes effect only when the host runs
        /// frames.
        /// </summary>
        public Task WaitForEventCompletionAsync(int eventIndex, CancellationToken cancellationToken) =>
            FrameTasks.Current.Until(() => IsEventCompleted(eventIndex), cancellationToken);

        private Task Note(string call)
        {
            Calls.Add(call);
            return Task.CompletedTask;
        }
    }
}
