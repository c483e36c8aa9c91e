using System.Runtime.CompilerServices;

namespace Slipline.Game.Modes.Battle;

/// <summary>An awaitable that completes once the player has started this many battles in all.</summary>
public sealed class WaitForStartBattleModeSessionsForTimes(IBattleModeSessionsAnalytics sessions, int count) : INotifyCompletion
{
    private Action? _continuation;

    public bool IsCompleted => sessions.SessionsCount >= count;

    public WaitForStartBattleModeSessionsForTimes GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action continuation)
    {
        _continuation = continuation;
        sessions.onSessionsCountChanged += ContinueIfEnough;
    }

    private void ContinueIfEnough()
    {
        if (!IsCompleted)
            return;

        sessions.onSessionsCountChanged -= ContinueIfEnough;
        _continuation?.Invoke();
    }
}

/// <summary>An awaitable that completes when the next battle starts.</summary>
public sealed class WaitForStartBattleModeSession(IBattleModeSessionsAnalytics sessions)
{
    public WaitForStartBattleModeSessionsForTimes GetAwaiter() => new(sessions, sessions.SessionsCount + 1);
}
