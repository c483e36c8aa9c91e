/*
 * Controls the changes between the menu, the selection and an event's statistics. Opening an event
 * plays the selection's exit, hides it and shows the statistics with two actions: one enters the
 * game mode, the other leads back through CloseEventStatisticsScreenAsync. The latest change in
 * either direction is kept in _screenChange, from which IsChangingScreens is answered. Texts come
 * from the button's presenter.
 */
using System.Text;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

public interface IWeeklyEventSelectionScreenPresenter
{
    /// <summary>Whether the selection and an event's statistics are changing places.</summary>
    bool IsChangingScreens { get; }

    StringBuilder GetEventLeftDurationSb();
    StringBuilder GetPlaceInEventSb(GameModeHash gameModeHash);
    void Click_CloseScreen();
    Task Click_OpenEventAsync(GameModeHash gameModeHash);
}

public sealed class WeeklyEventSelectionScreenPresenter(
    IFullScreenUIService ui,
    IGameModeSelector gameModeSelector,
    IOpenWeeklyEventsButtonPresenter buttonPresenter,
    IReadOnlyList<IWeeklyEvent> weeklyEvents
) : IWeeklyEventSelectionScreenPresenter
{
    /// <summary>
    /// Starts as a completed task, so no change is reported before the first one. A change that
    /// fails also counts as completed.
    /// </summary>
    private Task _screenChange = Task.CompletedTask;

    public bool IsChangingScreens => !_screenChange.IsCompleted;

    private WeeklyEventSelectionScreen Selection => ui.FindUI<WeeklyEventSelectionScreen>()!;

    public StringBuilder GetEventLeftDurationSb() => buttonPresenter.GetEventLeftDurationSb();

    public StringBuilder GetPlaceInEventSb(GameModeHash gameModeHash) => buttonPresenter.GetPlaceInEventSb(gameModeHash);

    public void Click_CloseScreen()
    {
        ui.InstantHide<WeeklyEventSelectionScreen>();
        ui.InstantShow<MenuScreen>();
    }

    /// <summary>
    /// The assignment is also the result, so the caller gets the same task that IsChangingScreens
    /// watches. An unknown mode returns a completed task and leaves the field as it was.
    /// </summary>
    public Task Click_OpenEventAsync(GameModeHash gameModeHash) =>
        weeklyEvents.FirstOrDefault(weeklyEvent => weeklyEvent.GetEventGameModeHash() == gameModeHash) is { } found
            ? _screenChange = OpenEventStatisticsScreenAsync(found)
            : Task.CompletedTask;

    private async Task OpenEventStatisticsScreenAsync(IWeeklyEvent weeklyEvent)
    {
        // The two actions run only when the page calls them. The closing one stores its task
        // first, so that the way back counts as a change of screens too.
        var entity = new WeeklyEventStatisticsScreenUIEntity(
            weeklyEvent.GetEventGameModeHash(),
            weeklyEvent.LeaderboardService,
            weeklyEvent.RewardService,
            weeklyEvent.EventName,
            weeklyEvent.EventDescription,
            ClickPlayAction: () => gameModeSelector.EnterGameMode(weeklyEvent.GetEventGameModeHash()),
            ClickCloseAction: () => (_screenChange = CloseEventStatisticsScreenAsync()).Forget()
        );
        // The selection stays visible until its exit has played, and the statistics appear only
        // after it is hidden.
        await Selection.PlayHideAnimationAsync();
        ui.InstantHide<WeeklyEventSelectionScreen>();
        await ui.ShowAsync<WeeklyEventStatisticsScreen, WeeklyEventStatisticsScreenUIEntity>(entity);
    }

    private async Task CloseEventStatisticsScreenAsync()
    {
        await ui.HideAsync<WeeklyEventStatisticsScreen>();
        // The selection is shown again only once the statistics are gone, and must be visible
        // before its return animation plays.
        ui.InstantShow<WeeklyEventSelectionScreen>();
        await Selection.PlayShowBackAnimationAsync();
    }
}
