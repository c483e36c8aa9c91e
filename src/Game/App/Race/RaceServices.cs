/*
 * Bundles the services of a race state with the steps that are the same in every mode.
 * BaseGameModeGSM starts the music, creates the loop and shows the driving screens in that order,
 * and calls HideDrivingAsync on the way out. That last step also runs after a failed start, so it
 * has to cope with a race that was only partly set up.
 */
using Slipline.Engine;
using Slipline.Game.Developer;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.App;

/// <summary>The services that all race states use, and the steps that they share.</summary>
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
    IBackgroundMusicService Music,
    ICurrencyAggregator Currencies,
    IGameModeFactory GameModes,
    IInputFactory Inputs,
    IGameModeAnalyticsService Analytics
)
{
    private const float SoundFadeDuration = 0.3f;
    /// <summary>
    /// Serves both as the fade and as the wait in StartMusicAsync, so a longer fade delays the
    /// start of each race by the same amount.
    /// </summary>
    private const float MusicFadeIn = 0.05f;
    private const float MusicFadeOut = 0.4f;

    /// <summary>Creates the systems of a mode in two frames, so that the curtain keeps moving.</summary>
    public async Task<GameModeLoop> CreateLoopAsync<TUpdateLoop, TFixedUpdateLoop>()
        where TUpdateLoop : Feature
        where TFixedUpdateLoop : Feature
    {
        var updateLoop = Systems.Create<TUpdateLoop>();
        // Splits the work: the update systems are created before this frame, the physics and gizmo
        // systems after it.
        await Tasks.Frames();
        return new(Updates, updateLoop, Systems.Create<TFixedUpdateLoop>(), CreateGizmos(), Host);
    }

    /// <summary>
    /// Comes before everything that takes time, and ends when the music is heard, so that it plays behind the closed curtain.
    /// </summary>
    public async Task StartMusicAsync()
    {
        await Music.LoadIfNotLoadedAsync();
        Music.PlayRaceMusic(MusicFadeIn);
        await Tasks.RealSeconds(MusicFadeIn);
    }

    public Task ShowDrivingAsync()
    {
        CarMobileInputHUD.Show();
        Camera.ShowCamera();
        // The screen must already exist, as a missing one fails here. It is cleared before it is
        // shown, so that nothing from an earlier race appears.
        Ui.FindUI<GameScreen>()!.ClearViewBeforeGameStart();
        return Ui.ShowAsync<GameScreen>();
    }

    public void FadeCarSoundIn() => CarSound.SetVolume01Async(1, SoundFadeDuration).Forget();

    public async Task HideDrivingAsync()
    {
        CarMobileInputHUD.Hide();
        CarSound.SetVolume01(0);
        // A start that failed while the music was loading arrives here too, and then there may be
        // nothing to stop.
        if (Music.IsLoaded)
            Music.StopRaceMusic(MusicFadeOut);
        // Undoes any pause or slow motion that the race left behind, so that it does not carry
        // over into the next state.
        Time.SetTimeScale(1);
        await Ui.HideAsync<GameScreen>();
        await Ui.HideAsync<PauseScreen>();
        await Ui.HideAsync<FinishScreen>();
        await Ui.HideAsync<ReviveScreen>();
        // The screens above are awaited one after another; these three are hidden at once, without
        // a wait.
        Ui.InstantHide<FinishScreenClaimCar>();
        Ui.InstantHide<DamageEffectScreen>();
        Ui.InstantHide<CurrenciesScreenWithTopBar>();
    }

    /// <summary>
    /// The setting is read when the loop is created. Since a mode keeps its loop for later races, a
    /// change does not reach a loop that already exists.
    /// </summary>
    private Feature CreateGizmos() =>
        Host.Drawing.Debug.ShowsGizmos ? Systems.Create<GizmosFeature>() : Systems.Create<DummyGizmosFeature>();
}
