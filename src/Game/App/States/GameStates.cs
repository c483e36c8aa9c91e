namespace Slipline.Game.App;

/// <summary>A state of the game: loading, the menu, or a race of one mode.</summary>
public interface IGSMStateBase
{
    Task OnExitAsync();
}

public interface IGSMState : IGSMStateBase
{
    Task OnEnterAsync();
}

/// <summary>A state that is entered with a parameter.</summary>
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
