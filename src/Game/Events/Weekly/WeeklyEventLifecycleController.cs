/*
 * Runs the shared part of a week's start and end. At the start it resets the reward mark if the
 * week is new, tells each event, and then loads the button and places it in the menu. At the end
 * it removes the button and releases its asset.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Menu;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

/// <summary>Notifies the events when a week starts, and keeps their button in the menu until it ends.</summary>
public sealed class WeeklyEventLifecycleController(
    IReadOnlyList<IWeeklyEvent> weeklyEvents,
    IWeeklyEventGrantRewardService rewards,
    IFullScreenUIService ui,
    IAssetProvider assetProvider,
    ISceneObjectInstantiator instantiator
) : IGameEventLifecycleController
{
    public const string ButtonAddress = "WeeklyEventButton";

    /// <summary>
    /// This and the asset holder are null until a start has set them, so an end without a start
    /// does nothing.
    /// </summary>
    private SceneObject? _button;
    private IAssetHolder<Template>? _buttonAsset;

    public int GameEventId => GameEventsIds.WeeklyEvents;
    public int LocalPriority => 0;

    public async Task OnEventStartedAsync(bool isEventIndexChanged, int eventIndex)
    {
        // A start that repeats the same week's index leaves the reward mark as it is.
        if (isEventIndexChanged)
            rewards.MarkAsNotGranted(eventIndex);
        foreach (var weeklyEvent in weeklyEvents)
            weeklyEvent.OnEventStarted(isEventIndexChanged, eventIndex);

        (_buttonAsset, var template) = await assetProvider.LoadRequiredAssetAsync<Template>(ButtonAddress);
        _button = instantiator.InstantiateWithDependencies(template, ui.FindUI<MenuScreen>()!.WeeklyEventsPivot);
        ((RectTransform)_button.Transform).AnchoredPosition = Vector2.Zero;
    }

    public Task OnEventFinishedAsync()
    {
        // The button goes first, since it was made from the asset released next.
        _button?.Destroy();
        _buttonAsset?.ReleaseAsset();
        return Task.CompletedTask;
    }
}
