/*
 * Runs shows and hides as flows numbered by the screen's Flow counter. The public overloads wrap
 * OnShown or OnHidden in a delegate, and the private ones look up the screen and call BeginShow,
 * or BeginHide and EndHide, around the animation. After its animation, an asynchronous flow checks
 * the numbers to see whether it may still act.
 */
namespace Slipline.Game.Ui;

// Showing and hiding. A call may come while an animation runs. Only the latest flow then changes the screen.
public sealed partial class FullScreenUIService
{
    public Task ShowAsync<T>()
        where T : FullScreenUIBase, IFullScreenShowable => ShowAsync<T>(static screen => screen.OnShown());

    public Task ShowAsync<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenShowableWithParam<TParam> => ShowAsync<T>(screen => screen.OnShown(param));

    public void InstantShow<T>()
        where T : FullScreenUIBase, IFullScreenShowable => InstantShow<T>(static screen => screen.OnShown());

    public void InstantShow<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenShowableWithParam<TParam> => InstantShow<T>(screen => screen.OnShown(param));

    public Task HideAsync<T>()
        where T : FullScreenUIBase, IFullScreenHideable => HideAsync<T>(static screen => screen.OnHidden());

    public Task HideAsync<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenHideableWithParam<TParam> => HideAsync<T>(screen => screen.OnHidden(param));

    public void InstantHide<T>()
        where T : FullScreenUIBase, IFullScreenHideable => InstantHide<T>(static screen => screen.OnHidden());

    public void InstantHide<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenHideableWithParam<TParam> => InstantHide<T>(screen => screen.OnHidden(param));

    private async Task ShowAsync<T>(Action<T> onShown)
        where T : FullScreenUIBase
    {
        if (ScreenToShow<T>() is not { } screen)
            return;
        // Runs before the first await, so OnShown and the subscribers have been called by the time
        // the caller gets the task.
        var flow = BeginShow(screen, () => onShown(screen));
        await screen.ShowAnimation.PlayAsync();
        // Also called for a screen that is being hidden, but not once it is hidden or shown again.
        if (!screen.IsGone() && screen.SceneObject.ActiveSelf && screen.LastShow == flow)
            screen.OnShowAnimationFinished();
    }

    private void InstantShow<T>(Action<T> onShown)
        where T : FullScreenUIBase
    {
        if (ScreenToShow<T>() is not { } screen)
            return;
        BeginShow(screen, () => onShown(screen));
        screen.ShowAnimation.InstantPlay();
        screen.OnShowAnimationFinished();
    }

    private Task HideAsync<T>(Action<T> onHidden)
        where T : FullScreenUIBase =>
        ScreenToHide<T>("Hide") is { } screen ? HideUtilAsync(screen, () => onHidden(screen)) : Task.CompletedTask;

    private void InstantHide<T>(Action<T> onHidden)
        where T : FullScreenUIBase
    {
        if (ScreenToHide<T>("InstantHide") is { } screen)
            InstantHideUtil(screen, () => onHidden(screen));
    }

    /// <summary>Null if it is already visible, even while it is being hidden.</summary>
    private T? ScreenToShow<T>()
        where T : FullScreenUIBase
    {
        // A show needs a factory, while a hide without one just logs a warning. From ShowAsync the
        // exception arrives through the task, from InstantShow directly.
        if (!_factories.TryGetValue(typeof(T), out var factory))
            throw new InvalidOperationException($"{typeof(T).Name} UIFactory is not found");
        var screen = (T)ScreenOf(factory);
        return screen.SceneObject.ActiveSelf ? null : screen;
    }

    private T? ScreenToHide<T>(string operation)
        where T : FullScreenUIBase
    {
        if (!_factories.TryGetValue(typeof(T), out var factory))
        {
            gameLogger.LogWarning(GameLogType.Game, $"{operation} {typeof(T).Name} which UIFactory is not found");
            return null;
        }
        // Does not use ScreenOf, which would create a screen merely to hide it.
        return factory.IsUICreated && factory.CreatedUI.SceneObject.ActiveSelf ? (T)factory.CreatedUI : null;
    }

    private int BeginShow(FullScreenUIBase screen, Action onShown)
    {
        // A first show sets both numbers to 1. A hide then makes Flow 2 but leaves LastShow at 1,
        // which is how a show can tell a later hide from a later show.
        var flow = screen.LastShow = ++screen.Flow;
        screen.SceneObject.SetActive(true);
        // Moves the screen to the end if it is still listed, which keeps the list in show order
        // and free of duplicates.
        _shownScreens.Remove(screen);
        _shownScreens.Add(screen);
        onShown();
        Notify(_onShownSubscribers, screen);
        // The animation of an earlier hide must not go on working on a screen that is visible
        // again.
        screen.HideAnimation.KillAnimation();
        return flow;
    }

    private async Task HideUtilAsync(FullScreenUIBase screen, Action onHidden)
    {
        var flow = BeginHide(screen);
        await screen.HideAnimation.PlayAsync();
        // Example: a hide starts as flow 2, an instant hide takes over as 3, and a new show
        // becomes 4. The first hide finds 2 instead of 4 and leaves the screen alone; since
        // LastShow is 4, its wait ends too.
        if (flow == screen.Flow && !screen.IsGone())
            EndHide(screen, onHidden);
        else // Another hide has taken over. A caller that went on now would have its next show dropped.
            await FrameTasks.Current.Until(() => screen.IsGone() || !screen.SceneObject.ActiveSelf || screen.LastShow > flow);
    }

    /// <summary>
    /// Nothing is awaited between begin and end, so the flow number is not compared. DestroyUI uses
    /// this path as well.
    /// </summary>
    private void InstantHideUtil(FullScreenUIBase screen, Action onHidden)
    {
        BeginHide(screen);
        screen.HideAnimation.InstantPlay();
        EndHide(screen, onHidden);
    }

    private static int BeginHide(FullScreenUIBase screen)
    {
        // Raising the number makes a hide that is still waiting for its animation outdated.
        var flow = ++screen.Flow;
        screen.OnBeforeHideAnimationStarted();
        screen.ShowAnimation.KillAnimation();
        return flow;
    }

    private void EndHide(FullScreenUIBase screen, Action onHidden)
    {
        // The screen is still active here, so a show requested from OnHidden is dropped.
        // Subscribers are notified after the deactivation and can show it again.
        onHidden();
        screen.SceneObject.SetActive(false);
        _shownScreens.Remove(screen);
        Notify(_onHiddenSubscribers, screen);
    }
}
