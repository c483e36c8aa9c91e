using Slipline.Engine.Injection;

namespace Slipline.Game.App;

/// <summary>
/// Starts the game from the entry scene. Waits for the splash to be drawn first, since composing the game blocks the
/// main thread for a moment.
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
