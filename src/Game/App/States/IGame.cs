namespace Slipline.Game.App;

/// <summary>Leads the game from one state to the next and tells who wants to know.</summary>
public interface IGame
{
    event Action<IGSMStateBase>? onBeforeStateExit;
    event Action<IGSMStateBase>? onAfterStateExit;
    event Action<IGSMStateBase>? onBeforeStateEnter;
    event Action<IGSMStateBase>? onAfterStateEnter;

    Task StartGameAsync();

    /// <summary>Makes the states that every game has.</summary>
    void RegisterStates();

    /// <summary>Makes a state, unless there is one of its type.</summary>
    void TryRegisterState<T>(IGsmStateFactory stateFactory)
        where T : class, IGSMStateBase;

    IGSMStateBase? GetCurrentState();
    T? FindState<T>()
        where T : class, IGSMStateBase;

    /// <summary>
    /// Leaves the current state and enters another; ends when that has been entered. A change asked for while another is
    /// under way waits for its end, unless the other one asks for it itself.
    /// </summary>
    Task ChangeStateAsync<T>()
        where T : class, IGSMState;

    /// <inheritdoc cref="ChangeStateAsync{T}()"/>
    Task ChangeStateAsync<T, TPayload>(TPayload payload)
        where T : class, IGSMState<TPayload>;
}
