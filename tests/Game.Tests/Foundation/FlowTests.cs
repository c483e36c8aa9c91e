/*
 * Exercises a priority scheduler, a queue of async states and the animated time scale, all driven
 * by hand so that no test waits on a real clock. The scheduler tests raise the update event
 * themselves, while the other tests advance frames of the host. Phase writes to the same log as
 * the handler of the state machine's event, so one list shows the order of both. xUnit creates a
 * new instance of the class for each test, which gives each one a fresh host and log.
 */
namespace Slipline.Game.Tests.Foundation;

public class FlowTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly List<string> _log = [];

    /// <summary>
    /// Only onUpdate keeps its handlers. The other events accept a subscription and drop it, so
    /// Raise is the one way to give the scheduler a tick.
    /// </summary>
    private sealed class Updates : IUpdateService
    {
        public event Action? onUpdate;
        public event Action? onFixedUpdate
        {
            add { }
            remove { }
        }
        public event Action? onLateUpdate
        {
            add { }
            remove { }
        }
        public event Action? onDrawGizmos
        {
            add { }
            remove { }
        }
        public event Action? onPostLateUpdate
        {
            add { }
            remove { }
        }

        public void Raise() => onUpdate?.Invoke();
    }

    [Fact]
    public async Task The_scheduler_runs_ready_flows_by_priority()
    {
        var reports = _host.CollectReports();
        var updates = new Updates();
        var scheduler = new PriorityScheduler(updates, new GameCancellationTokenServices());
        await scheduler.LoadAsync();
        var isMenuShown = false;
        using var cancel = new CancellationTokenSource();

        var campaign = scheduler.WaitForExecutionAsync(PriorityConst.AppFlow, () => isMenuShown);
        var broken = scheduler.WaitForExecutionAsync(-1, () => throw new InvalidOperationException("No menu."));
        var review = scheduler.WaitForExecutionAsync(PriorityConst.AppReview, () => true);
        var second = scheduler.WaitForExecutionAsync(PriorityConst.AppReview, () => true);
        var cancelled = scheduler.WaitForExecutionAsync(0, () => false, cancel.Token);
        // Its condition is already true, yet a request is granted on a tick and not during the
        // call that queues it.
        Assert.False(review.IsCompleted);

        updates.Raise();
        // The awaited result is a handle. The scheduler stays busy until that handle's Complete is
        // called, not merely until the request is granted.
        Assert.True(review.IsCompleted && scheduler.IsBusy);
        isMenuShown = true;
        cancel.Cancel();
        // This tick comes while review still holds the scheduler. The cancelled request ends
        // anyway, with an already completed handle instead of an exception, but campaign has to
        // wait although its condition is now true.
        updates.Raise();
        Assert.True((await cancelled).IsCompleted);
        Assert.False(campaign.IsCompleted);

        (await review).Complete();
        Assert.False(scheduler.IsBusy);
        updates.Raise();
        // Both campaign and second are ready on this tick and only one may run. The second review
        // needs campaign's handle completed and then one more tick.
        Assert.True(campaign.IsCompleted && !second.IsCompleted && !broken.IsCompleted);
        (await campaign).Complete();
        updates.Raise();
        Assert.True(second.IsCompleted);
        // A condition that throws leaves its flow waiting and does not hold up the others. Four
        // ticks were raised, and the error is still reported only once.
        Assert.EndsWith("No menu.", Assert.Single(reports));
    }

    private sealed class Phase(string name, List<string> log, FrameTasks tasks, bool fails = false) : IAsyncQueueState
    {
        public async Task OnEnterAsync()
        {
            // Waiting on the host's frame tasks keeps entry from finishing inside the call that
            // queues the state. The log line comes before the throw, so a failing phase still
            // shows that it was tried.
            await tasks.Frames();
            log.Add("enter " + name);
            if (fails)
                throw new InvalidOperationException(name);
        }

        public Task OnExitAsync()
        {
            log.Add("exit " + name);
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void State_changes_run_one_after_another_and_never_block()
    {
        var reports = _host.CollectReports();
        // The second dictionary lists the states that may follow each one: 0 leads to 1 or 2, 1
        // leads to 2, and 2 leads back to 0.
        var machine = new AsyncQueueStateMachine(
            new Dictionary<int, IAsyncQueueState>
            {
                [0] = new Phase("load", _log, _host.Tasks),
                [1] = new Phase("broken", _log, _host.Tasks, fails: true),
                [2] = new Phase("play", _log, _host.Tasks),
            },
            new Dictionary<int, HashSet<int>>
            {
                [0] = [1, 2],
                [1] = [2],
                [2] = [0],
            }
        );
        machine.onStateEntered += id => _log.Add($"entered {id}");

        machine.TryEnqueueStates(0, 0, 1, 2);
        // Right after queuing, 0 is already current, nothing has been entered (-1), and 2 is the
        // last state in the queue.
        Assert.Equal((0, -1, 2), (machine.GetCurrentStateId(), machine.GetCurrentEnteredStateId(), machine.GetLastStateId()));
        _host.Run(machine.WaitForStateEntered(2));
        // State 0 was passed twice but is entered once. There is no "entered 1" because that entry
        // threw, yet the broken state is still exited and the queue moves on to 2.
        Assert.Equal(["enter load", "entered 0", "exit load", "enter broken", "exit broken", "enter play", "entered 2"], _log);
        Assert.Equal(["Phase.OnEnterAsync: broken"], reports);
        Assert.False(machine.IsChangingStates);
        Assert.True(machine.WaitForStateEntered(2).IsCompleted);
    }

    [Fact]
    public void Game_time_slows_in_real_time_and_the_last_change_counts()
    {
        var time = new TimeService(_host.Clock, _host.Tweens);
        var pause = time.SetTimeScaleAsync(0, 0.3f);
        // A frame here lasts 0.02 s, so five frames are 0.1 s, a third of the way through the 0.3
        // s change.
        _host.RunFrames(5);
        Assert.InRange(time.GetTimeScale(), 0.01f, 0.99f);

        var resume = time.SetTimeScaleAsync(Curve.Lines(new(0, 0.5f), new(0.2f, 2)));
        // Starting a new change ends the task of the old one successfully, so a caller awaiting
        // the pause is neither left hanging nor given a cancellation.
        Assert.True(pause.IsCompletedSuccessfully);
        _host.Run(resume);
        Assert.Equal(2, time.GetTimeScale());

        _ = time.SetTimeScaleAsync(0, 0.3f);
        time.SetTimeScale(1);
        // Twenty frames are 0.4 s, longer than the 0.3 s change, so a ramp that survived
        // SetTimeScale would have brought the scale down to 0 by now.
        _host.RunFrames(20);
        Assert.Equal(1, time.GetTimeScale());
    }

    [Fact]
    public void A_change_of_the_time_scale_that_an_interrupted_caller_starts_can_be_stopped()
    {
        var time = new TimeService(_host.Clock, _host.Tweens);
        // The continuation runs synchronously inside the call that interrupts the first change, so
        // a change towards 3 starts while the one towards 0 is still being set up. SetTimeScale
        // must stop whatever is left of both.
        time.SetTimeScaleAsync(0.5f, 1).ContinueWith(_ => time.SetTimeScaleAsync(3, 1), TaskContinuationOptions.ExecuteSynchronously);
        time.SetTimeScaleAsync(0, 1).Forget();
        time.SetTimeScale(1);
        _host.RunFrames(20);
        Assert.Equal(1, time.GetTimeScale());

        _host.Frame(5);
        // Twenty frames of 0.02 s and one of 5 s add up to 5.4 s, so a very long frame counts in
        // full.
        Assert.Equal(5.4f, time.RealtimeSinceStartup, 0.01f);
    }

    [Fact]
    public void The_scheduler_runs_a_ready_flow_even_if_its_test_queues_another()
    {
        Action? tick = null;
        // Catches the scheduler's update handler so that the test can call it directly. The cast
        // requires an Action as the first argument of whatever member is called.
        var updates = Stub.Of<IUpdateService>((_, arguments) => tick = (Action)arguments[0]!);
        var scheduler = new PriorityScheduler(updates, new GameCancellationTokenServices());
        scheduler.LoadAsync();
        Task? unready = null;
        // The comparison with null is always true. Its purpose is the side effect: the condition
        // adds a flow to the queue while the scheduler is going through it.
        var ready = scheduler.WaitForExecutionAsync(5, () => (unready = scheduler.WaitForExecutionAsync(1, static () => false)) != null);
        tick!();
        Assert.Equal((true, false), (ready.IsCompleted, unready!.IsCompleted));
    }
}
