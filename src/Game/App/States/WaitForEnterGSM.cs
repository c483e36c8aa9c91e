/*
 * Suspends its awaiter by subscribing to the game's event after entry, and resumes it at the first
 * state of the wanted type.
 */
using System.Runtime.CompilerServices;

namespace Slipline.Game.App;

/// <summary>Awaitable that resumes when the game next enters a state of this type.</summary>
public sealed class WaitForEnterGSM<T>(IGame game) : INotifyCompletion
    where T : IGSMStateBase
{
    private Action? _continuation;

    /// <summary>
    /// Awaiting while the game is already in such a state still waits for the next entry.
    /// </summary>
    public bool IsCompleted => false;

    public WaitForEnterGSM<T> GetAwaiter() => this;

    public string GetResult() => "";

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        game.onAfterStateEnter += OnAfterGsmStateEnter;
    }

    private void OnAfterGsmStateEnter(IGSMStateBase state)
    {
        if (state is not T)
            return;
        // Unsubscribes first, so that a state change made by the continuation cannot resume it
        // again.
        game.onAfterStateEnter -= OnAfterGsmStateEnter;
        _continuation?.Invoke();
    }
}
