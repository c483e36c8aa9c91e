namespace Slipline.Game.Foundation;

public sealed class PriorityScheduler(IUpdateService updateService, IGameCancellationTokenServices gameCancellationTokenServices)
    : IPriorityScheduler,
        IFirstPassLoader
{
    // Sorted by priority. The holder of the turn stays in the list.
    private readonly List<Waiter> _waiters = [];
    private Waiter? _current;

    public bool IsBusy => _current is { Turn.IsCompleted: false };
    public int LoadPriority => -998;

    public Task LoadAsync()
    {
        Tick();
        updateService.onUpdate += Tick;
        return Task.CompletedTask;
    }

    public Task<SchedulerExecutionMutex> WaitForExecutionAsync(int priority, Func<bool> isReady) =>
        WaitForExecutionAsync(priority, isReady, gameCancellationTokenServices.GetGameRestartCancellationToken());

    public Task<SchedulerExecutionMutex> WaitForExecutionAsync(int priority, Func<bool> isReady, CancellationToken cancellationToken)
    {
        var waiter = new Waiter(priority, isReady, cancellationToken);
        var place = _waiters.FindIndex(other => other.Priority > priority);
        _waiters.Insert(place < 0 ? _waiters.Count : place, waiter);
        return waiter.Started;
    }

    private void Tick()
    {
        ReleaseCancelled();
        if (IsBusy)
            return;
        if (_current != null)
            _waiters.Remove(_current);
        _current = FirstReady();
        _current?.Start();
    }

    private void ReleaseCancelled()
    {
        for (var i = _waiters.Count - 1; i >= 0; i--)
        {
            var waiter = _waiters[i];
            if (!waiter.IsCancelled)
                continue;
            _waiters.RemoveAt(i);
            waiter.Turn.Complete();
            waiter.Start();
        }
    }

    private Waiter? FirstReady()
    {
        for (var i = 0; i < _waiters.Count; i++)
        {
            var waiter = _waiters[i];
            if (waiter.IsReady())
                return waiter;
            // The readiness test may have queued another flow before this one.
            i = _waiters.IndexOf(waiter);
        }
        return null;
    }

    private sealed class Waiter(int priority, Func<bool> isReady, CancellationToken cancel)
    {
        private readonly TaskCompletionSource<SchedulerExecutionMutex> _started = new();
        private bool _hasFailed;

        public int Priority => priority;
        public SchedulerExecutionMutex Turn { get; } = new();
        public Task<SchedulerExecutionMutex> Started => _started.Task;
        public bool IsCancelled => cancel.IsCancellationRequested;

        public void Start() => _started.TrySetResult(Turn);

        /// <summary>A failing readiness test counts as not ready, so that it does not block the other flows.</summary>
        public bool IsReady()
        {
            try
            {
                return isReady();
            }
            catch (Exception e)
            {
                if (!_hasFailed)
                    Flow.Report($"Whether a flow of priority {priority} is ready", e);
                _hasFailed = true;
                return false;
            }
        }
    }
}
