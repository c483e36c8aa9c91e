namespace Slipline.Game.App;

/// <summary>One of the big situations that the game can be in: loading, the menu, a race of a mode.</summary>
public interface IGSMStateBase
{
    Task OnExitAsync();
}

public interface IGSMState : IGSMStateBase
{
    Task OnEnterAsync();
}

/// <summary>A state that is told something when it is entered.</summary>
public interface IGSMState<in TPayload> : IGSMStateBase
{
    Task OnEnterAsync(TPayload payload);
}

/// <summary>The idle state between the menu and a race.</summary>
public sealed class DummyGSM : IGSMState
{
    public Task OnEnterAsync() => Task.CompletedTask;

    public Task OnExitAsync() => Task.CompletedTask;
}
