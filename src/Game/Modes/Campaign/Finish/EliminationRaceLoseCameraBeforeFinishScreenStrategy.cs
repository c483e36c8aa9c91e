/*
 * Handles only the loss by elimination, in two steps: the text over the running race is awaited,
 * and then the processor opens the lose screen. Time runs on during the first step and is paused
 * with the second. The processor must be set before Show.
 */
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows "Eliminated" over the running race, and then the finish screen.</summary>
public sealed class EliminationRaceLoseCameraBeforeFinishScreenStrategy(
    ILocalizationProvider localization,
    ITextBeforeFinishScreenService text
) : IBeforeFinishScreenLoseStrategy
{
    private IGameWinLoseProcessorService _processor = null!;

    public void SetParentWinLoseProcessorServiceDependency(IGameWinLoseProcessorService processor) => _processor = processor;

    public bool IsApplicable(LoseReason reason) => reason == LoseReason.elimination_race_lose;

    public GameTimeAction GetTimeActionBeforeShow() => GameTimeAction.Nothing;

    /// <summary>
    /// Returns at the first wait; the rest goes on unawaited.
    /// </summary>
    public void Show(LoseReason reason) => ShowAsync(reason).Forget();

    private async Task ShowAsync(LoseReason reason)
    {
        await text.ShowLoseTextAsync(localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.Finish.Elimina"));
        await _processor.ShowLoseScreenAsync(GameTimeAction.Pause, BackgroundAnimationType.InstantShow, reason);
    }
}
