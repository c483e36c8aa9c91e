/*
 * Keeps the factories, the subscribers and the list of shown screens, and creates, finds and
 * destroys screens; the show and hide flows work on the same fields. A factory must be registered
 * before its screen can be created. New screens come from ScreenOf, which leaves them inactive,
 * and from then on the active state decides whether a screen counts as shown. The list adds the
 * order of shows and leaves out a screen that is active just for prewarming.
 */
using System.Diagnostics.CodeAnalysis;

namespace Slipline.Game.Ui;

public sealed partial class FullScreenUIService(IGameLogger gameLogger) : IFullScreenUIService
{
    private const int PrewarmFrames = 2;

    private readonly Dictionary<Type, IFullScreenUIFactory> _factories = [];
    private readonly Dictionary<Type, List<Action>> _onShownSubscribers = [];
    private readonly Dictionary<Type, List<Action>> _onHiddenSubscribers = [];

    /// <summary>Oldest first.</summary>
    private readonly List<FullScreenUIBase> _shownScreens = [];

    /// <summary>
    /// Throws if the class already has a factory.
    /// </summary>
    public void AddUIFactory(IFullScreenUIFactory factory) => _factories.Add(factory.UIType, factory);

    /// <summary>
    /// Does not destroy a created screen. Call DestroyUI before this, as it finds the screen
    /// through the factory.
    /// </summary>
    public void RemoveUIFactory(IFullScreenUIFactory factory) => _factories.Remove(factory.UIType);

    public void CreateUI<T>()
        where T : FullScreenUIBase => CreateUI(typeof(T));

    public void DestroyUI<T>()
        where T : FullScreenUIBase => DestroyUI(typeof(T));

    public void CreateUI(Type fullScreenUIType)
    {
        if (!_factories.TryGetValue(fullScreenUIType, out var factory))
            throw new InvalidOperationException($"{fullScreenUIType.Name} UIFactory is not found.");
        ScreenOf(factory);
    }

    public void DestroyUI(Type fullScreenUIType)
    {
        if (!_factories.TryGetValue(fullScreenUIType, out var factory))
        {
            gameLogger.LogWarning(GameLogType.Game, $"Can not destroy UI of type {fullScreenUIType.Name}, UIFactory is not found.");
            return;
        }
        if (!factory.IsUICreated)
            return;
        var screen = factory.CreatedUI;
        if (screen.SceneObject.ActiveSelf)
        {
            // A visible screen is hidden first, so that its hide callbacks and subscribers still
            // run. No parameter is at hand here, so a screen that needs one to hide gets an error
            // logged instead of OnHidden, and is destroyed all the same.
            InstantHideUtil(
                screen,
                () =>
                {
                    if (screen is IFullScreenHideable hideable)
                        hideable.OnHidden();
                    else
                        gameLogger.LogError(GameLogType.Game, $"UI of type {fullScreenUIType.Name} should be Hidden before destroying");
                }
            );
        }
        // Must precede the destruction, while the screen's objects still exist.
        screen.Cleanup();
        factory.DestroyUI();
    }

    public async Task PrewarmAsync<T>()
        where T : FullScreenUIBase
    {
        // Throws without a factory, so the lookup below finds one with a created screen.
        CreateUI<T>();
        var screen = _factories[typeof(T)].CreatedUI!;
        screen.SceneObject.SetActive(true);
        await FrameTasks.Current.Frames(PrewarmFrames);
        // The screen may have been destroyed during the wait. If it is listed as shown,
        // deactivating it would hide it from the player without a hide flow.
        if (!screen.IsGone() && !_shownScreens.Contains(screen))
            screen.SceneObject.SetActive(false);
    }

    public T? FindUI<T>()
        where T : FullScreenUIBase => _factories.TryGetValue(typeof(T), out var factory) ? ScreenOf(factory) as T : null;

    /// <summary>
    /// Stays true during a hide animation, since EndHide deactivates the screen afterwards. Does
    /// not create a screen.
    /// </summary>
    public bool IsShown(Type fullScreenUIType) =>
        _factories.TryGetValue(fullScreenUIType, out var factory) && factory.IsUICreated && factory.CreatedUI.SceneObject.ActiveSelf;

    public bool IsHidden(Type fullScreenUIType) => !IsShown(fullScreenUIType);

    public bool IsShown<T>()
        where T : FullScreenUIBase => IsShown(typeof(T));

    public bool IsHidden<T>()
        where T : FullScreenUIBase => !IsShown(typeof(T));

    public bool TryFindShownUI<T>([NotNullWhen(true)] out T? ui)
        where T : class
    {
        // Goes from the newest to the oldest. If A, B and C were shown in this order and A and C
        // implement T, the result is C. Screens destroyed without a hide may still be listed and
        // are skipped.
        for (var i = _shownScreens.Count - 1; i >= 0; i--)
        {
            if (_shownScreens[i].IsGone() || _shownScreens[i] is not T found)
                continue;
            ui = found;
            return true;
        }
        ui = null;
        return false;
    }

    public void SubscribeUIShown<T>(Action subscribeAction)
        where T : FullScreenUIBase => Subscribe(_onShownSubscribers, typeof(T), subscribeAction);

    /// <summary>
    /// Needs a delegate equal to the subscribed one; a new lambda with the same body does not
    /// match. Does nothing if there is none.
    /// </summary>
    public void UnsubscribeUIShown<T>(Action subscribeAction)
        where T : FullScreenUIBase => _onShownSubscribers.GetValueOrDefault(typeof(T))?.Remove(subscribeAction);

    public void SubscribeUIHidden<T>(Action subscribeAction)
        where T : FullScreenUIBase => Subscribe(_onHiddenSubscribers, typeof(T), subscribeAction);

    public void UnsubscribeUIHidden<T>(Action subscribeAction)
        where T : FullScreenUIBase => _onHiddenSubscribers.GetValueOrDefault(typeof(T))?.Remove(subscribeAction);

    private static void Subscribe(Dictionary<Type, List<Action>> subscribers, Type screen, Action action)
    {
        if (!subscribers.TryGetValue(screen, out var list))
            subscribers.Add(screen, list = []);
        // An action added twice is called twice and must be removed twice.
        list.Add(action);
    }

    private static void Notify(Dictionary<Type, List<Action>> subscribers, FullScreenUIBase screen)
    {
        // Looks up the exact class of the screen, so subscribers to a base class are not called.
        // The loop below checks the index again because one subscriber may remove several: if the
        // last of three removes all, indexes 1 and 0 are skipped. One added meanwhile goes to the
        // end and waits for the next notification.
        if (!subscribers.TryGetValue(screen.GetType(), out var list))
            return;
        // From the end, so that a subscriber can unsubscribe while it is called.
        for (var i = list.Count - 1; i >= 0; i--)
            if (i < list.Count)
                list[i]();
    }

    private static FullScreenUIBase ScreenOf(IFullScreenUIFactory factory)
    {
        if (factory.IsUICreated)
            return factory.CreatedUI;
        var screen = factory.CreateUI();
        // Initialize runs on an active screen, which is then deactivated because ScreenToShow
        // ignores active ones. An existing screen is returned above as it is, so Initialize is not
        // repeated.
        screen.SceneObject.SetActive(true);
        screen.Initialize();
        screen.SceneObject.SetActive(false);
        return screen;
    }
}
