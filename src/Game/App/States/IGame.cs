namespace Slipline.Game.App;

/// <summary>The state machine of the game, with events before and after each change.</summary>
public interface IGame
{
    event Action<IGSMStateBase>? onBeforeStateExit;
    event Action<IGSMStateBase>? onAfterStateExit;
    event Action<IGSMStateBase>? onBeforeStateEnter;
    event Action<IGSMStateBase>? onAfterStateEnter;

    Task StartGameAsync();

    /// <summary>Creates and registers the states of the game.</summary>
    void RegisterStates();

    /// <summary>Creates a state, unless one of its type is registered.</summary>
    void TryRegisterState<T>(IGsmStateFactory stateFactory)
        where T : class, IGSMStateBase;

    IGSMStateBase? GetCurrentState();
    T? FindState<T>()
        where T : class, IGSMStateBase;

    /// <summary>
    /// Leaves the current state and enters another. Ends when that has been entered. A change requested while another is
    /// running waits for its end, unless it is requested from within that change.
    /// </summary>
    Task ChangeStateAsync<T>()
        where T : class, IGSMState;

    /// <inheritdoc cref="ChangeStateAsync{T}()"/>
    Task ChangeStateAsync<T, TPayload>(TPayload payload)
        where T : class, IGSMState<TPayload>;
}
