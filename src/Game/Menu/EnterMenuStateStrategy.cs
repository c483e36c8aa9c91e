using Slipline.Game.App;

namespace Slipline.Game.Menu;

/// <summary>Makes the garage the first game state after loading.</summary>
public sealed class EnterMenuStateStrategy(IGame game) : IEnterStartStateStrategy
{
    public byte Priority => 0;
    public bool IsEnterable => true;

    public Task PrewarmStateAsync() => game.FindState<MenuGSM>()!.PrewarmAsync();

    public Task EnterStateAsync() => game.ChangeStateAsync<MenuGSM>();
}
