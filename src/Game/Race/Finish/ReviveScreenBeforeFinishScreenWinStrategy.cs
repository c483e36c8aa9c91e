/*
 * Puts the revive offer between a crash and the finish screen. Show gives the revive screen two
 * actions and opens it. Accepting runs ReviveAsync, which brings back time, sound and the driving
 * screens, and discarding runs ShowFinishScreenAsync, which hands the win reason back to the
 * processor. The processor must be set before an offer can be discarded.
 */
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Modes;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Offers a revive before the finish screen, after a crash in a long enough free ride.</summary>
public sealed class ReviveScreenBeforeFinishScreenWinStrategy(
    ITimeService time,
    IFullScreenUIService ui,
    ICarSoundService carSound,
    ICarMobileInputHUD carMobileInputHUD,
    IReviveApplicableService reviveApplicable,
    IReviveCallbackFactory reviveCallbacks
) : IBeforeFinishScreenWinStrategy
{
    private const float EaseDuration = 0.3f;

    private IGameWinLoseProcessorService _processor = null!;

    public void SetParentWinLoseProcessorServiceDependency(IGameWinLoseProcessorService processor) => _processor = processor;

    public bool IsApplicable(WinReason winReason) => reviveApplicable.HasRevive(winReason);

    public GameTimeAction GetTimeActionBeforeShow() => GameTimeAction.Pause;

    public void Show(WinReason winReason)
    {
        // The offer is set before the screen is shown, because the countdown starts only if there
        // is an offer.
        ui.FindUI<ReviveScreen>()!
            .SetScreenEntity(new ReviveScreenUIEntity(() => ReviveAsync().Forget(), () => ShowFinishScreenAsync(winReason).Forget()));
        ui.ShowAsync<ReviveScreen>().Forget();
    }

    private async Task ReviveAsync()
    {
        // The systems that remove the race result and switch the conditions on again react to this
        // entity, so it does not wait for the screens to hide.
        reviveCallbacks.CreateReviveCallback();
        time.SetTimeScaleAsync(1, EaseDuration).Forget();
        carSound.SetVolume01Async(1, EaseDuration).Forget();
        await ui.HideAsync<ReviveScreen>();
        await ui.HideAsync<FinishScreen>();
        ui.InstantHide<CurrenciesScreenWithTopBar>();
        await ui.ShowAsync<GameScreen>();
        ui.FindUI<GameScreen>()!.ClearViewInGame();
        carMobileInputHUD.Show();
    }

    private async Task ShowFinishScreenAsync(WinReason winReason)
    {
        await ui.HideAsync<ReviveScreen>();
        // GetTimeActionBeforeShow has already asked for a pause, so no further time action is
        // requested.
        await _processor.ShowWinScreenAsync(GameTimeAction.Nothing, BackgroundAnimationType.InstantShow, winReason);
    }
}
