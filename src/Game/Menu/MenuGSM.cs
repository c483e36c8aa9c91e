using Slipline.Game.App.States;

namespace Slipline.Game.Menu;

public sealed class MenuGSM : IGSMState
{
    public Task OnEnterAsync() => Task.CompletedTask;
    public Task OnExitAsync() => Task.CompletedTask;
}
