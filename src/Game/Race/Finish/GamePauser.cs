using Slipline.Game.Driving;
using Slipline.Game.Modes;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Pauses a race by easing the time scale to 0. The race's systems still run every frame, with a delta time of 0.</summary>
public interface IGamePauser
{
    Task PauseGameAsync();
    Task ResumeGameAsync();
    Task EndGameAsync();
}

public sealed class GamePauser(
    ITimeService time,
    IFullScreenUIService ui,
    IGameCameraService camera,
    ICarMobileInputHUD carMobileInputHUD,
    ICarSoundService carSound,
    IGameModeSelector modes
) : IGamePauser
{
    private const float EaseDuration = 0.3f;

    private bool _isLeaving;

    public async Task PauseGameAsync()
    {
        _isLeaving = false;
        carMobileInputHUD.Hide();
        await ui.HideAsync<GameScreen>();
        ui.ShowAsync<PauseScreen>().Forget();
        var timeScale = modes.GetCurrentGameMode().GetTimeActionOnPause() == GameTimeAction.Pause ? 0 : time.GetTimeScale();
        carSound.SetVolume01Async(0, EaseDuration).Forget();
        await time.SetTimeScaleAsync(timeScale, EaseDuration);
    }

    public async Task ResumeGameAsync()
    {
        if (!TryLeave())
            return;
        await ui.HideAsync<PauseScreen>();
        await ui.ShowAsync<GameScreen>();
        carMobileInputHUD.Show();
        camera.MagicFixNanValues();
        time.SetTimeScaleAsync(1, EaseDuration).Forget();
        carSound.SetVolume01Async(1, EaseDuration).Forget();
    }

    public async Task EndGameAsync()
    {
        if (!TryLeave())
            return;
        await modes.GetCurrentGameMode().EndGameAsync();
        ui.InstantHide<PauseScreen>();
    }

    /// <summary>Ignores a second click on the pause screen, which would run two flows at once.</summary>
    private bool TryLeave()
    {
        if (_isLeaving)
            return false;
        return _isLeaving = true;
    }
}
