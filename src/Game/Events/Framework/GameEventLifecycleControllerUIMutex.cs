namespace Slipline.Game.Events;

/// <summary>Loads and removes the UI of an event. The framework keeps it from being removed while the player is inside the event.</summary>
public interface IGameEventUIController : IGameEventPart
{
    string EventDebugName { get; }
    int LocalPriority { get; }

    void SetMutex(IGameEventEntryPointUIMutex mutex);
    Task LoadUIAsync();
    Task CleanupUIAsync();
}

/// <summary>
/// Lets the entry point of an event, such as its menu button, ask for the event's state and report that the player enters or leaves.
/// </summary>
public interface IGameEventEntryPointUIMutex
{
    bool IsEventRunning { get; }
    bool CanEnterPlayState { get; }

    void OnEnterPlayState();
    void OnExitPlayState();
}

public interface IGameEventDebug : IGameEventPart
{
    string EventDebugName { get; }
    IQueueStateMachine StateMachine { get; }
}

/// <summary>
/// Makes a lifecycle controller of a UI controller. The playing state is not entered completely until the player leaves,
/// so a clean-up that is requested meanwhile waits behind it.
/// </summary>
public sealed class GameEventLifecycleControllerUIMutex : IGameEventLifecycleController, IGameEventDebug, IGameEventEntryPointUIMutex
{
    private readonly IGameEventUIController _ui;
    private TaskCompletionSource _enterMutex = new();

    public GameEventLifecycleControllerUIMutex(IGameEventUIController ui)
    {
        _ui = ui;
        StateMachine = new AsyncQueueStateMachine(
            new Dictionary<int, IAsyncQueueState>
            {
                [StateId.ReadyToLoad] = new State(static () => Task.CompletedTask),
                [StateId.Loading] = new State(ui.LoadUIAsync),
                [StateId.ReadyToPlay] = new State(static () => Task.CompletedTask),
                [StateId.Playing] = new State(() => _enterMutex.Task),
                [StateId.Cleanup] = new State(CleanupAsync),
            },
            new Dictionary<int, HashSet<int>>
            {
                [StateId.ReadyToLoad] = [StateId.Loading],
                [StateId.Loading] = [StateId.ReadyToPlay, StateId.Cleanup],
                [StateId.ReadyToPlay] = [StateId.Playing, StateId.Cleanup],
                [StateId.Playing] = [StateId.ReadyToPlay, StateId.Cleanup],
                [StateId.Cleanup] = [StateId.ReadyToLoad],
            }
        );
        StateMachine.TryEnqueueState(StateId.ReadyToLoad);
        ui.SetMutex(this);
    }

    public int GameEventId => _ui.GameEventId;
    public int LocalPriority => _ui.LocalPriority;
    public string EventDebugName => _ui.EventDebugName;
    public IQueueStateMachine StateMachine { get; }

    public bool IsEventRunning => StateMachine.GetLastStateId() is not (StateId.ReadyToLoad or StateId.Cleanup);
    public bool CanEnterPlayState => !StateMachine.IsChangingStates && StateMachine.GetCurrentEnteredStateId() == StateId.ReadyToPlay;

    public Task OnEventStartedAsync(bool isEventIndexChanged, int eventIndex)
    {
        StateMachine.TryEnqueueStates(StateId.Loading, StateId.ReadyToPlay);
        return StateMachine.WaitForStateEntered(StateId.ReadyToPlay);
    }

    public Task OnEventFinishedAsync()
    {
        StateMachine.TryEnqueueState(StateId.Cleanup);
        return StateMachine.WaitForStateEntered(StateId.ReadyToLoad);
    }

    public void OnEnterPlayState()
    {
        // A second call must not replace the mutex that the playing state is waiting for.
        if (_enterMutex.Task.IsCompleted)
            _enterMutex = new TaskCompletionSource();
        StateMachine.TryEnqueueState(StateId.Playing);
    }

    public void OnExitPlayState()
    {
        _enterMutex.TrySetResult();
        StateMachine.TryEnqueueState(StateId.ReadyToPlay);
    }

    private async Task CleanupAsync()
    {
        await _ui.CleanupUIAsync();
        StateMachine.TryEnqueueState(StateId.ReadyToLoad);
    }

    public static class StateId
    {
        public const int ReadyToLoad = 0;
        public const int Loading = 1;
        public const int ReadyToPlay = 2;
        public const int Playing = 3;
        public const int Cleanup = 4;
    }

    private sealed class State(Func<Task> enter) : IAsyncQueueState
    {
        public Task OnEnterAsync() => enter();

        public Task OnExitAsync() => Task.CompletedTask;
    }
}
