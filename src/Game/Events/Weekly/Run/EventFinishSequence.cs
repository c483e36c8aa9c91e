using Slipline.Engine.Entities;
using Slipline.Game.App;
using Slipline.Game.Modes;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

/// <summary>Leads from the end of a run to the event's finish screen. Each event's sub-container has its own instance.</summary>
public sealed class EventFinishSequence(
    WeeklyEventServices weekly,
    ITimeService time,
    ICarSoundService carSound,
    ITextBeforeFinishScreenService banner,
    IFullScreenUIService ui,
    IGameModeAnalyticsService analytics,
    ITravel travel,
    GameLifecycleContext lifecycle
)
{
    private const float StopSeconds = 2;

    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Any);

    public void Win(WinReason reason, float soundFadeSeconds)
    {
        ShowAsync(banner.ShowWinTextAsync(Localize("Lbl.Finish.TimeUp")), soundFadeSeconds).Forget();
        analytics.FinishSessionWithWin(reason);
    }

    public void Lose(LoseReason reason, string textKey, float soundFadeSeconds)
    {
        ShowAsync(banner.ShowLoseTextAsync(Localize(textKey)), soundFadeSeconds).Forget();
        analytics.FinishSessionWithLose(reason);
    }

    private async Task ShowAsync(Task text, float soundFadeSeconds)
    {
        await text;

        // The run can end while the pause is still slowing it down, after the player has chosen to leave.
        if (travel.IsUnderWay || _runs.Count == 0)
            return;

        time.SetTimeScaleAsync(0, StopSeconds).Forget();
        carSound.SetVolume01Async(0, soundFadeSeconds).Forget();
        await ui.ShowAsync<WeeklyEventFinishScreen, WeeklyEventFinishScreenUIEntity>(
            new(weekly.Leaderboard, weekly.PlayerState, _runs.Single().TotalPoints)
        );
    }

    private string Localize(string key) => weekly.Localization.GetLocalizationOrDefault(TextLocalizer.GameTable, key);
}

/// <summary>Replaces the general finish screen with the event's, for the two reasons by which its run can end.</summary>
public abstract class WeeklyEventBeforeFinishScreenStrategy(
    EventFinishSequence finish,
    WinReason winReason,
    LoseReason loseReason,
    string loseTextKey,
    float soundFadeSeconds
) : IBeforeFinishScreenWinStrategy, IBeforeFinishScreenLoseStrategy
{
    public void SetParentWinLoseProcessorServiceDependency(IGameWinLoseProcessorService processor) { }

    public bool IsApplicable(WinReason reason) => reason == winReason;

    public bool IsApplicable(LoseReason reason) => reason == loseReason;

    public GameTimeAction GetTimeActionBeforeShow() => GameTimeAction.Nothing;

    public void Show(WinReason reason) => finish.Win(reason, soundFadeSeconds);

    public void Show(LoseReason reason) => finish.Lose(reason, loseTextKey, soundFadeSeconds);
}
