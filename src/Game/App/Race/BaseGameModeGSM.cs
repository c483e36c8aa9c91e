namespace Slipline.Game.App;

/// <summary>Creates the entities with which a race of one mode begins.</summary>
public interface IGameModeInitializeSystem
{
    Task InitializeAsync();
}

/// <summary>
/// The state in which one race of a mode runs. Its systems are created for the first race and reused for later ones. The
/// race's end does not end the state: it goes on under the finish screen until the player leaves.
/// </summary>
public abstract class BaseGameModeGSM<TInitializeSystem, TAnalytics, TUpdateLoop, TFixedUpdateLoop>(RaceServices services) : IGSMState
    where TInitializeSystem : class, IGameModeInitializeSystem
    where TAnalytics : class, IGameModeAnalytics
    where TUpdateLoop : Feature
    where TFixedUpdateLoop : Feature
{
    private const int FramesBehindTheCurtain = 2;

    private TInitializeSystem? _gameModeInitializeSystem;
    private GameModeLoop? _gameModeLoop;

    public virtual async Task OnEnterAsync()
    {
        try
        {
            await StartRaceAsync();
        }
        catch
        {
            // Cleans up the partly created race.
            await OnExitAsync();
            throw;
        }
    }

    public virtual async Task OnExitAsync()
    {
        services.Camera.HideCamera();
        _gameModeLoop?.TearDownAndDeactivate();
        services.Maps.HideMap();
        await services.HideDrivingAsync();
    }

    private async Task StartRaceAsync()
    {
        await services.StartMusicAsync();
        _gameModeInitializeSystem ??= services.Instantiator.Construct<TInitializeSystem>();
        // The curtain moves on before the next long step.
        await services.Tasks.Frames();
        _gameModeLoop ??= await services.CreateLoopAsync<TUpdateLoop, TFixedUpdateLoop>();

        await services.Maps.LoadMapAsync();
        services.Maps.ShowMap();
        foreach (var currency in services.Currencies.GetAllCurrencyControllers())
            currency.ResetCountOnLevel();
        await services.ShowDrivingAsync();

        _gameModeLoop.Activate();
        services.GameModes.CreateGameMode();
        services.Inputs.CreateInput();
        await _gameModeInitializeSystem.InitializeAsync();
        services.Analytics.StartSession<TAnalytics>();
        services.FadeCarSoundIn();
        _gameModeLoop.RunLoopAsyncAndForget();
        await services.Tasks.Frames(FramesBehindTheCurtain);
    }
}
