using System.Collections.Concurrent;

namespace Slipline.Engine.Frames;

/// <summary>
/// Runs asynchronous flows on the main thread, in step with the frames. Waits are ordinary tasks. A cancelled wait ends
/// without an exception, so callers check their token before they go on.
/// </summary>
public sealed class FrameTasks : SynchronizationContext
{
    private const int FramesOfRepeatableWork = 10;

    /// <summary>Slow work leaves the other processors to the frames: a software renderer draws on all of them.</summary>
    private const int BackgroundThreads = 2;

    private readonly FrameClock _clock;
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> _posted = new();
    private readonly List<Pending> _waits = [];
    private readonly int _thread = Environment.CurrentManagedThreadId;
    private readonly TaskFactory _background = new(
        CancellationToken.None,
        TaskCreationOptions.DenyChildAttach | TaskCreationOptions.HideScheduler,
        TaskContinuationOptions.None,
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, BackgroundThreads).ConcurrentScheduler
    );

    public FrameTasks(FrameClock clock) => _clock = clock;

    /// <summary>The tasks of the game that runs on this thread.</summary>
    public static new FrameTasks Current =>
        SynchronizationContext.Current as FrameTasks
        ?? throw new InvalidOperationException("No game runs on this thread: frame-bound waits need the main thread of a GameHost.");

    /// <summary>
    /// Makes the number of frames that a flow takes independent of the machine's speed, so that a seed replays a whole game
    /// exactly. For games without a window.
    /// </summary>
    public bool IsRepeatable { get; set; }

    /// <summary>Ends after the given number of frames, in the update stage.</summary>
    public Task Frames(int count = 1, CancellationToken cancel = default)
    {
        var due = (long)_clock.FrameCount + count;
        return Until(() => _clock.FrameCount >= due, cancel);
    }

    /// <summary>Ends after this many game seconds. While the time scale is 0, it does not end.</summary>
    public Task Seconds(double seconds, CancellationToken cancel = default)
    {
        var due = _clock.ExactTime + seconds;
        return Until(() => _clock.ExactTime >= due, cancel);
    }

    /// <summary>Ends after this many real seconds, at any time scale.</summary>
    public Task RealSeconds(double seconds, CancellationToken cancel = default)
    {
        var due = _clock.ExactRealTime + seconds;
        return Until(() => _clock.ExactRealTime >= due, cancel);
    }

    /// <summary>Tests the condition at once, then once per frame, and ends when it holds.</summary>
    public Task Until(Func<bool> condition, CancellationToken cancel = default) =>
        cancel.IsCancellationRequested || condition() ? Task.CompletedTask : Add(condition, cancel);

    /// <summary>
    /// Runs slow work on another thread while the frames go on. In a repeatable game it always takes the same number of
    /// frames.
    /// </summary>
    public async Task<T> InBackground<T>(Func<T> work)
    {
        if (!IsRepeatable)
            return await _background.StartNew(work);
        await Frames(FramesOfRepeatableWork);
        return work();
    }

    /// <inheritdoc cref="InBackground{T}"/>
    public Task InBackground(Action work) =>
        InBackground(() =>
        {
            work();
            return true;
        });

    /// <summary>Queues work from other threads and resumed flows for the next pump.</summary>
    public override void Post(SendOrPostCallback work, object? state) => _posted.Enqueue((work, state));

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (Environment.CurrentManagedThreadId == _thread)
        {
            work(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(
            s =>
            {
                try
                {
                    work(s);
                }
                finally
                {
                    done.Set();
                }
            },
            state
        );
        done.Wait();
    }

    internal void Pump()
    {
        RunPosted();
        // Waits that are added during this loop start with the next frame.
        var count = _waits.Count;
        for (var i = 0; i < count; i++)
        {
            var wait = _waits[i];
            if (!wait.IsOver())
                continue;
            _waits[i] = wait with { Ended = true };
            wait.Source.TrySetResult();
        }
        _waits.RemoveAll(static wait => wait.Ended);
        RunPosted();
    }

    private Task Add(Func<bool> condition, CancellationToken cancel)
    {
        if (cancel.IsCancellationRequested)
            return Task.CompletedTask;
        var source = new TaskCompletionSource();
        _waits.Add(new Pending(condition, source, cancel, Ended: false));
        return source.Task;
    }

    private void RunPosted()
    {
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var item); left--)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception e)
            {
                Flow.Report("A resumed flow", e);
            }
        }
    }

    private readonly record struct Pending(Func<bool> Condition, TaskCompletionSource Source, CancellationToken Cancel, bool Ended)
    {
        public bool IsOver()
        {
            if (Cancel.IsCancellationRequested)
                return true;
            try
            {
                return Condition();
            }
            catch (Exception e)
            {
                Source.TrySetException(e);
                return true;
            }
        }
    }
}
