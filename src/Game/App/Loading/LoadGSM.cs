/*
 * Takes the game from the entry scene to its first playable state. OnEnterAsync wraps StartAsync,
 * which registers the states, runs the loaders, prewarms the start state, unloads the entry scene
 * and enters the chosen state, while the splash shows the progress. The order matters, since later
 * steps use what earlier ones prepared. A failure in any step is shown on the splash and thrown
 * on.
 */
using Slipline.Game.Services;

namespace Slipline.Game.App;

/// <summary>The loading state, behind the splash: runs every loader, then enters the state in which play begins.</summary>
public sealed class LoadGSM(
    IGame game,
    IUserSessionService userSessionService,
    ISceneLoader sceneLoader,
    ILoadingSplash loadingSplash,
    IUserSessionDurationMeter userSessionDurationMeter,
    IDrevantAnalytics gameAnalytics,
    IReadOnlyList<IFirstPassLoader> firstPassLoaders,
    IEnterStartStateController enterStartStateController,
    IGameLogger logger,
    FrameTasks tasks
) : IGSMState
{
    private const int EntryPointScene = 0;

    public async Task OnEnterAsync()
    {
        try
        {
            await StartAsync();
        }
        catch (Exception e)
        {
            loadingSplash.ShowFailure(e);
            throw;
        }
    }

    public Task OnExitAsync() => Task.CompletedTask;

    /// <summary>Runs the loaders one after another, the lowest priority value first.</summary>
    public async Task InitializeFirstPassLoadersAsync()
    {
        // OrderBy is stable, so loaders of equal priority keep the order of the list. A loader at
        // -990 runs before one at 0.
        foreach (var loader in firstPassLoaders.OrderBy(static l => l.LoadPriority))
        {
            try
            {
                await loader.LoadAsync();
            }
            catch (Exception e)
            {
                // Names the loader that failed and keeps the cause as the inner exception, from
                // which the splash can still find a message meant for the player.
                throw new InvalidOperationException($"{loader.GetType().Name} could not load: {e.Message}", e);
            }
            logger.Log(GameLogType.GameLoad, $"{loader.LoadPriority, -6} {loader.GetType().Name}");
        }
        // Runs only after the last loader has succeeded, so a loader may keep what later loaders
        // need until then.
        foreach (var loader in firstPassLoaders)
            loader.CleanupAfterLoad();
    }

    private async Task StartAsync()
    {
        userSessionService.NewSessionStarted();
        userSessionDurationMeter.LoadStarted();
        gameAnalytics.ReportLoadingStartEvent();

        loadingSplash.SetProgressText("Initializing services...");
        // The first maximum also sets the bar in motion. At the default speed of 0.5 per second it
        // reaches 0.48 after 0.96 seconds and waits there for the next phase.
        loadingSplash.SetMaxProgress01(0.48f);
        game.RegisterStates();
        await tasks.Frames();
        await InitializeFirstPassLoadersAsync();

        loadingSplash.SetProgressText("Preparing game...");
        loadingSplash.SetMaxProgress01(0.85f);
        // Must come before EnterStateAsync, which uses the strategy that is chosen here.
        await enterStartStateController.PrewarmStateAsync();
        await sceneLoader.UnloadSceneAsync(EntryPointScene);

        loadingSplash.SetProgressText("Starting game...");
        await loadingSplash.FinishProgressAnimationAsync();
        await enterStartStateController.EnterStateAsync();

        userSessionDurationMeter.LoadFinished();
        gameAnalytics.ReportLoadingEndEvent();
        // Comes last, because the splash's methods have no effect once its view is gone.
        loadingSplash.Cleanup();
    }
}
