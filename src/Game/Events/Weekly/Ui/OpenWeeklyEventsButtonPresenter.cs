/*
 * Supplies the texts of the menu's button, and also those of the selection screen, whose presenter
 * passes its calls on to this one. Both text methods use the same reusable builder, so a result
 * holds only until the next text is requested. A click swaps the menu for the selection screen and
 * starts its entry animation.
 */
using System.Text;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

/// <summary>The texts are written into the shared string builder: copy them at once.</summary>
public interface IOpenWeeklyEventsButtonPresenter
{
    StringBuilder GetEventLeftDurationSb();

    /// <summary>Empty for a mode that is no weekly event.</summary>
    StringBuilder GetPlaceInEventSb(GameModeHash gameModeHash);

    void Click_OpenEvents();
}

public sealed class OpenWeeklyEventsButtonPresenter(
    IStringBuilderService texts,
    IFullScreenUIService ui,
    IGameEventInfoProvider eventInfo,
    IReadOnlyList<IWeeklyEvent> weeklyEvents
) : IOpenWeeklyEventsButtonPresenter
{
    public StringBuilder GetEventLeftDurationSb() =>
        eventInfo.AppendEventLeftDurationStr(GameEventsIds.WeeklyEvents, texts.CleanReusableSb);

    public StringBuilder GetPlaceInEventSb(GameModeHash gameModeHash) =>
        weeklyEvents.FirstOrDefault(weeklyEvent => weeklyEvent.GetEventGameModeHash() == gameModeHash) is { } found
            ? texts.CleanReusableSb.AppendPlace(found.GetCurrentPlace())
            : texts.CleanReusableSb;

    public void Click_OpenEvents()
    {
        ui.InstantHide<MenuScreen>();
        ui.InstantShow<WeeklyEventSelectionScreen>();
        // The screen is shown before its animation starts. Nothing waits for the animation, and
        // the screen itself ignores presses until it ends.
        ui.FindUI<WeeklyEventSelectionScreen>()!.PlayShowFromMenuAnimationAsync().Forget();
    }
}
