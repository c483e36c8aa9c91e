using Slipline.Engine.Injection;

namespace Slipline.Game.App;

/// <summary>
/// Wakes up in the first scene. It lets the splash come to the screen before the game is put together, which takes the
/// machine for a moment, and then starts it.
/// </summary>
public sealed class EntryPoint : Component
{
    private const int FramesForTheSplash = 3;

    /// <summary>Composes the game.</summary>
    public required Func<Container> SceneContext { get; init; }

    public void SetDependencies(IGame game) => game.StartGameAsync().Forget();

    protected override void OnWake() => InitializeDIWithDelay().Forget();

    private async Task InitializeDIWithDelay()
    {
        await Host.Tasks.Frames(FramesForTheSplash);
        try
        {
            SceneContext().Inject(this);
        }
        catch (Exception e)
        {
            new LoadingSplash().ShowFailure(e.Message);
            throw;
        }
    }
}
