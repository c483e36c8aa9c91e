namespace Slipline.Game.Foundation;

public interface IAsyncQueueState
{
    Task OnEnterAsync();
    Task OnExitAsync();
}

/// <summary>
/// States that take their time to enter and to leave. Requests are queued and done one after another; one that may not
/// follow the last of the queue is dropped. -1 stands for no state.
/// </summary>
public interface IQueueStateMachine
{
    event Action<int>? onStateEntered;
    bool IsChangingStates { get; }

    /// <summary>The state that is being entered or was entered last.</summary>
    int GetCurrentStateId();
    int GetCurrentEnteredStateId();

    /// <summary>Where the queue will end.</summary>
    int GetLastStateId();
    IReadOnlyCollection<int> GetStatesIdsQueue();

    void TryEnqueueState(int stateId);
    void TryEnqueueStates(params ReadOnlySpan<int> stateIds);

    /// <summary>Ends at once if the state was the last to be entered.</summary>
    Task WaitForStateEntered(int stateId);
}

/// <summary>The matrix says which states may follow each state.</summary>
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

    /// <summary>A state that fails is reported, and the queue goes on: nobody is stuck in it.</summary>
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
