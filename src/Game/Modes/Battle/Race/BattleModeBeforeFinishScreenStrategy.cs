/*
 * Handles the battle's own win and lose reasons. Show starts a sequence without waiting for it:
 * the text is awaited first, and then the processor is asked for the finish screen. The processor
 * must be handed over through SetParentWinLoseProcessorServiceDependency before that, since the
 * constructor does not receive it.
 */
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Battle;

/// <summary>Shows the result as a text over the running race, and then the finish screen.</summary>
public sealed class BattleModeBeforeFinishScreenStrategy(ILocalizationProvider localization, ITextBeforeFinishScreenService text)
    : IBeforeFinishScreenWinStrategy,
        IBeforeFinishScreenLoseStrategy
{
    private IGameWinLoseProcessorService _processor = null!;

    public void SetParentWinLoseProcessorServiceDependency(IGameWinLoseProcessorService processor) => _processor = processor;

    public bool IsApplicable(WinReason reason) => reason == WinReason.battle_win;

    public bool IsApplicable(LoseReason reason) => reason == LoseReason.battle_lose;

    /// <summary>
    /// Time is left alone while the text is up; the pause is requested later, together with the
    /// finish screen.
    /// </summary>
    public GameTimeAction GetTimeActionBeforeShow() => GameTimeAction.Nothing;

    public void Show(WinReason reason) => ShowWinAsync(reason).Forget();

    public void Show(LoseReason reason) => ShowLoseAsync(reason).Forget();

    private async Task ShowWinAsync(WinReason reason)
    {
        await text.ShowWinTextAsync(localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.Finish.BattleWin"));
        await _processor.ShowWinScreenAsync(GameTimeAction.Pause, BackgroundAnimationType.InstantShow, reason);
    }

    private async Task ShowLoseAsync(LoseReason reason)
    {
        await text.ShowLoseTextAsync(localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.Finish.BattleLose"));
        await _processor.ShowLoseScreenAsync(GameTimeAction.Pause, BackgroundAnimationType.InstantShow, reason);
    }
}
