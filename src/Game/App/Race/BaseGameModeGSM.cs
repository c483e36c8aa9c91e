using Slipline.Engine;
using Slipline.Game.App.States;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Menu;
using Slipline.Game.Presentation.Cameras;
using Slipline.Game.Presentation.Sound;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.World.Maps;

namespace Slipline.Game.App.Race;

/// <summary>Makes the entities that a race of one mode begins with.</summary>
public interface IGameModeInitializeSystem
{
    Task InitializeAsync();
}

/// <summary>What every race state is made of.</summary>
public sealed record RaceServices(
    GameHost Host,
    FrameTasks Tasks,
    ITimeService Time,
    IUpdateService Updates,
    ISceneObjectInstantiator Instantiator,
    ISystemFactory Systems,
    IRaceMapLoader Maps,
    IFullScreenUIService Ui,
    IGameCameraService Camera,
    ICarMobileInputHUD CarMobileInputHUD,
    ICarSoundService CarSound,
    ICurrencyAggregator Currencies,
    IGameModeFactory GameModes,
    IInputFactory Inputs,
    IGameModeAnalyticsService Analytics);

/// <summary>
/// The state in which one race of a mode runs. Its systems are made for the first race and kept for all later ones. The
/// race's end does not end the state: it goes on under the finish screen until the player leaves.
/// </summary>
public abstract class BaseGameModeGSM<TInitializeSystem, TAnalytics, TUpdateLoop, TFixedUpdateLoop>(RaceServices services) : IGSMState
    where TInitializeSystem : class, IGameModeInitializeSystem
    where TAnalytics : class, IGameModeAnalytics
    where TUpdateLoop : Feature
    where TFixedUpdateLoop : Feature
{
    private const int FramesBehindTheCurtain = 2;
    private const float SoundFadeDuration = 0.3f;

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
            // Nothing of half a race may stay behind.
            await OnExitAsync();
            throw;
        }
    }

    public virtual async Task OnExitAsync()
    {
        services.Camera.HideCamera();
        _gameModeLoop?.TearDownAndDeactivate();
        services.Maps.HideMap();
        services.CarMobileInputHUD.Hide();
        services.CarSound.SetVolume01(0);
        services.Time.SetTimeScale(1);
        await services.Ui.HideAsync<GameScreen>();
        await services.Ui.HideAsync<PauseScreen>();
        await services.Ui.HideAsync<FinishScreen>();
        await services.Ui.HideAsync<ReviveScreen>();
        services.Ui.InstantHide<DamageEffectScreen>();
        services.Ui.InstantHide<CurrenciesScreenWithTopBar>();
    }

    private async Task StartRaceAsync()
    {
        _gameModeInitializeSystem ??= services.Instantiator.Construct<TInitializeSystem>();
        _gameModeLoop ??= new GameModeLoop(services.Updates, services.Systems.Create<TUpdateLoop>(), services.Systems.Create<TFixedUpdateLoop>(), services.Host);

        await services.Maps.LoadMapAsync();
        services.Maps.ShowMap();
        services.CarMobileInputHUD.Show();
        services.Camera.ShowCamera();
        foreach (var currency in services.Currencies.GetAllCurrencyControllers()) currency.ResetCountOnLevel();
        services.Ui.FindUI<GameScreen>()!.ClearViewBeforeGameStart();
        await services.Ui.ShowAsync<GameScreen>();

        _gameModeLoop.Activate();
        services.GameModes.CreateGameMode();
        services.Inputs.CreateInput();
        await _gameModeInitializeSystem.InitializeAsync();
        services.Analytics.StartSession<TAnalytics>();
        services.CarSound.SetVolume01Async(1, SoundFadeDuration).Forget("The car's sound at the start");
        _gameModeLoop.RunLoopAsyncAndForget();
        await services.Tasks.Frames(FramesBehindTheCurtain);
    }
}
