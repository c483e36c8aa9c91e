using Slipline.Engine.Injection;

namespace Slipline.Game.App;

/// <summary>
/// Wakes up in the first scene. It lets the splash come to the screen before the game is put together, which takes the
/// machine for a moment, and then starts it.
/// </summary>
public sealed class EntryPoint : Component
{
    private const int FramesForTheSplash = 3;

    private IGame _game = null!;

    /// <summary>Composes the game.</summary>
    public required Func<Container> SceneContext { get; init; }

    public void SetDependencies(IGame game) => _game = game;

    protected override void OnWake() => InitializeDIWithDelay().Forget();

    private async Task InitializeDIWithDelay()
    {
        await Host.Tasks.Frames(FramesForTheSplash);
        try
        {
            SceneContext().Inject(this);
            await _game.StartGameAsync();
        }
        catch (Exception e)
        {
            new LoadingSplash().ShowFailure(e);
            throw;
        }
    }
}
