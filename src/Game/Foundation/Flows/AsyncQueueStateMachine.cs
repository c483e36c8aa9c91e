namespace Slipline.Game.Foundation;

public interface IAsyncQueueState
{
    Task OnEnterAsync();
    Task OnExitAsync();
}

/// <summary>
/// A state machine whose states enter and exit asynchronously. Requested states wait in a queue; a request that may not follow the last
/// state of the queue is dropped. The id -1 means no state.
/// </summary>
public interface IQueueStateMachine
{
    event Action<int>? onStateEntered;
    bool IsChangingStates { get; }

    /// <summary>The state that is being entered, or else the one that was entered last.</summary>
    int GetCurrentStateId();
    int GetCurrentEnteredStateId();

    /// <summary>The last state of the queue, or the current one if the queue is empty.</summary>
    int GetLastStateId();
    IReadOnlyCollection<int> GetStatesIdsQueue();

    void TryEnqueueState(int stateId);
    void TryEnqueueStates(params ReadOnlySpan<int> stateIds);

    /// <summary>Completes immediately if this state was entered last.</summary>
    Task WaitForStateEntered(int stateId);
}

/// <summary>The matrix lists the states that may follow each state.</summary>
public sealed class AsyncQueueStateMachine(
    IReadOnlyDictionary<int, IAsyncQueueState> states,
    IReadOnlyDictionary<int, HashSet<int>> statesTransitionMatrix
) : IQueueStateMachine
{
    private const int None = -1;

    private readonly Queue<int> _queue = new();
    private int _lastQueued = None;
    private int _current = None;
    private int _entered = None;

    public event Action<int>? onStateEntered;
    public bool IsChangingStates { get; private set; }

    public int GetCurrentStateId() => _current;

    public int GetCurrentEnteredStateId() => _entered;

    public int GetLastStateId() => _queue.Count > 0 ? _lastQueued : _current;

    public IReadOnlyCollection<int> GetStatesIdsQueue() => _queue;

    public void TryEnqueueState(int stateId) => TryEnqueueStates(stateId);

    public void TryEnqueueStates(params ReadOnlySpan<int> stateIds)
    {
        foreach (var id in stateIds)
        {
            var last = GetLastStateId();
            if (last != None && !statesTransitionMatrix[last].Contains(id))
                continue;
            _queue.Enqueue(id);
            _lastQueued = id;
        }
        ChangeStatesAsync().Forget();
    }

    public async Task WaitForStateEntered(int stateId)
    {
        if (_entered == stateId)
            return;
        var entered = new TaskCompletionSource();
        onStateEntered += Check;
        await entered.Task;

        void Check(int id)
        {
            if (id != stateId)
                return;
            onStateEntered -= Check;
            entered.TrySetResult();
        }
    }

    private async Task ChangeStatesAsync()
    {
        if (IsChangingStates)
            return;
        IsChangingStates = true;
        try
        {
            while (_queue.Count > 0)
            {
                if (states.TryGetValue(_current, out var old))
                    await TryAsync(old.OnExitAsync);
                _current = _queue.Dequeue();
                if (!await TryAsync(states[_current].OnEnterAsync))
                    continue;
                _entered = _current;
                onStateEntered?.Invoke(_current);
            }
        }
        finally
        {
            IsChangingStates = false;
        }
    }

    /// <summary>A failing state is reported, and the queue continues, so that the player is not stuck in it.</summary>
    private static async Task<bool> TryAsync(Func<Task> change)
    {
        try
        {
            await change();
            return true;
        }
        catch (Exception e)
        {
            Flow.Report($"{change.Target?.GetType().Name}.{change.Method.Name}", e);
            return false;
        }
    }
}
