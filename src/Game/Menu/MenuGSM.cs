/*
 * Brings the garage up and takes it down as a game state. The scene is loaded once; entering waits
 * for that load, shows the scene, spawns the selected car and opens the screens. Leaving hides the
 * scene instead of unloading it, so a later entry needs no new load.
 */
using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

/// <summary>The game state of the garage and its menu.</summary>
public sealed class MenuGSM(
    IKeyedSceneLoader scenes,
    IBackgroundMusicService music,
    IFullScreenUIService ui,
    IPlayerCarPreview carPreview,
    IPlayerCarSkinController cars,
    IPlayerCustomizationService customization,
    IMenuCameraService camera,
    ITutorialsRunner tutorials,
    FrameTasks tasks
) : IGSMState
{
    public const string GarageScene = "garage";

    private const int FramesToSettle = 5;
    private const float MusicFadeOut = 0.15f;

    /// <summary>
    /// Holds the task and not a flag, so a caller that arrives during the load awaits that same
    /// load.
    /// </summary>
    private Task? _prewarm;

    /// <summary>Loads the assets of the menu. Only the first call does anything.</summary>
    public Task PrewarmAsync() => _prewarm ??= LoadAsync();

    public async Task OnEnterAsync()
    {
        await PrewarmAsync();
        scenes.ShowSceneAndRestoreRootObjectsActiveStatus(GarageScene);
        // Comes before the spawn, so that the car is chosen and built after the tries are dropped.
        TakeOffWhatWasTried();
        // Without a saved selection no car is spawned, and the rest of the menu still opens.
        if (cars.HasSavedSelectedSkin())
            await carPreview.TrySpawnCarAsync(cars.GetSelectedSkinHash());
        camera.EnableAutomaticRecentering();
        camera.ForceRecenterCamera();
        ui.InstantShow<CurrenciesScreenWithTopBar>();
        ui.InstantShow<MenuScreen>();
        tutorials.RunPendingTutorials();
        music.PlayDynamicMusic();
    }

    public Task OnExitAsync()
    {
        ui.InstantHide<MenuScreen>();
        ui.InstantHide<CurrenciesScreenWithTopBar>();
        carPreview.RemoveCar();
        scenes.HideSceneAndSaveRootObjectsActiveStatus(GarageScene);
        music.StopDynamicMusic(MusicFadeOut);
        return Task.CompletedTask;
    }

    /// <summary>Ends a test drive, and takes off everything that was tried on but not bought.</summary>
    private void TakeOffWhatWasTried()
    {
        customization.DiscardCustomizationTry(cars.GetSelectedSkinHash(), CustomizationType.Livery);
        cars.RequestResetSkinToActual();
    }

    private async Task LoadAsync()
    {
        await scenes.LoadSceneAsync(GarageScene);
        await music.LoadIfNotLoadedAsync();
        // Hiding saves which root objects are active, so what OnEnterAsync later restores is their
        // state after these frames.
        await tasks.Frames(FramesToSettle);
        scenes.HideSceneAndSaveRootObjectsActiveStatus(GarageScene);
        await tasks.Frames();
    }
}
