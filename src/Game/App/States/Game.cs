/*
 * Holds one instance of each registered state and moves between them. Both public ways to change
 * state lead to one private method, which waits for its turn, leaves the current state and enters
 * the target, with events around each step. Changes requested from outside form a chain in which
 * each waits for the one before. StartGameAsync registers only the loading state, so
 * RegisterStates or TryRegisterState must run before a change to any other.
 */
using Slipline.Game.Menu;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Modes.TestDrive;

namespace Slipline.Game.App;

public sealed class Game(IGsmStateFactory stateFactory, FrameTasks tasks) : IGame
{
    private readonly Dictionary<Type, IGSMStateBase> _states = [];
    /// <summary>
    /// The change in whose flow the code is running. The value reaches what that change calls, such
    /// as OnEnterAsync or an event handler, but not unrelated callers.
    /// </summary>
    private readonly AsyncLocal<Change?> _enclosing = new();
    /// <summary>
    /// The end of the chain: the last change requested from outside a running one.
    /// </summary>
    private Change? _latest;
    private IGSMStateBase? _currentState;

    public event Action<IGSMStateBase>? onBeforeStateExit;
    public event Action<IGSMStateBase>? onAfterStateExit;
    public event Action<IGSMStateBase>? onBeforeStateEnter;
    public event Action<IGSMStateBase>? onAfterStateEnter;

    public async Task StartGameAsync()
    {
        Register<LoadGSM>();
        await tasks.Frames();
        // Not awaited, so StartGameAsync ends without waiting for the loading state to be entered.
        ChangeStateAsync<LoadGSM>().Forget();
    }

    public void RegisterStates()
    {
        Register<DummyGSM>();
        Register<MenuGSM>();
        Register<FreeRideGSM>();
        Register<TestDriveGSM>();
        Register<EliminationRaceModeGSM>();
        Register<PvpBotSelectionGSM>();
        Register<BattleModeGSM>();
    }

    public void TryRegisterState<T>(IGsmStateFactory stateFactory)
        where T : class, IGSMStateBase
    {
        // Keeps an existing instance, whereas Register throws if the type is already present.
        if (FindState<T>() == null)
            _states.Add(typeof(T), stateFactory.Create<T>());
    }

    public IGSMStateBase? GetCurrentState() => _currentState;

    public T? FindState<T>()
        where T : class, IGSMStateBase => _states.GetValueOrDefault(typeof(T)) as T;

    public Task ChangeStateAsync<T>()
        where T : class, IGSMState => ChangeStateAsync<T>(static state => state.OnEnterAsync());

    public Task ChangeStateAsync<T, TPayload>(TPayload payload)
        where T : class, IGSMState<TPayload> => ChangeStateAsync<T>(state => state.OnEnterAsync(payload));

    private async Task ChangeStateAsync<T>(Func<T, Task> enter)
        where T : class, IGSMStateBase
    {
        // Checked before joining the chain, so a missing state leaves the current one untouched.
        var target = FindState<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is not registered.");

        // A change requested from within a running one is part of it. All others wait for their turn.
        var before = _enclosing.Value is { IsOver: false } ? null : _latest;
        // If B and C are requested while A runs, B waits for A and C for B. A request from A's own
        // OnEnterAsync does not wait, since A could not end while awaiting it.
        var change = new Change();
        if (_enclosing.Value is not { IsOver: false })
            _latest = change;
        try
        {
            if (before != null)
                await before.End;
            _enclosing.Value = change;
            await LeaveCurrentAsync();
            // Set before entering, so that a change requested during the entry leaves this state
            // and not the previous one.
            _currentState = target;
            onBeforeStateEnter?.Invoke(target);
            await enter(target);
            // After a nested change this is the state which that change entered, not the target.
            onAfterStateEnter?.Invoke(_currentState);
        }
        finally
        {
            // Runs on failure too, and never passes the exception on to the next change, so the
            // chain goes on.
            change.Finish();
        }
    }

    /// <summary>
    /// The first change has no state to leave and raises no exit events.
    /// </summary>
    private async Task LeaveCurrentAsync()
    {
        if (_currentState == null)
            return;
        onBeforeStateExit?.Invoke(_currentState);
        await _currentState.OnExitAsync();
        onAfterStateExit?.Invoke(_currentState);
    }

    private void Register<T>()
        where T : class, IGSMStateBase => _states.Add(typeof(T), stateFactory.Create<T>());

    private sealed class Change
    {
        private readonly TaskCompletionSource _end = new();

        public Task End => _end.Task;
        public bool IsOver => _end.Task.IsCompleted;

        public void Finish() => _end.SetResult();
    }
}
