/*
 * Answers the calls of the screen service as if no screen existed: commands have no effect,
 * asynchronous ones return completed tasks, and queries find nothing. It keeps no state, so adding
 * a factory or creating a screen changes no later answer.
 */
using System.Diagnostics.CodeAnalysis;

namespace Slipline.Game.Ui;

/// <summary>Does nothing, for code that needs the service where there are no screens.</summary>
public sealed class DummyFullScreenUIService : IFullScreenUIService
{
    public void AddUIFactory(IFullScreenUIFactory factory) { }

    public void RemoveUIFactory(IFullScreenUIFactory factory) { }

    /// <summary>
    /// Does not throw for an unregistered class, unlike FullScreenUIService.
    /// </summary>
    public void CreateUI(Type fullScreenUIType) { }

    public void DestroyUI(Type fullScreenUIType) { }

    public void CreateUI<T>()
        where T : FullScreenUIBase { }

    public void DestroyUI<T>()
        where T : FullScreenUIBase { }

    public Task PrewarmAsync<T>()
        where T : FullScreenUIBase => Task.CompletedTask;

    /// <summary>
    /// Null even after CreateUI, so callers must handle it as they would a missing factory.
    /// </summary>
    public T? FindUI<T>()
        where T : FullScreenUIBase => null;

    public bool IsShown(Type fullScreenUIType) => false;

    /// <summary>
    /// Stays the opposite of IsShown, so code that checks for a hidden screen can go on.
    /// </summary>
    public bool IsHidden(Type fullScreenUIType) => true;

    public bool IsShown<T>()
        where T : FullScreenUIBase => false;

    public bool IsHidden<T>()
        where T : FullScreenUIBase => true;

    public bool TryFindShownUI<T>([NotNullWhen(true)] out T? ui)
        where T : class
    {
        // A null result goes with false, as the NotNullWhen attribute promises.
        ui = null;
        return false;
    }

    public Task ShowAsync<T>()
        where T : FullScreenUIBase, IFullScreenShowable => Task.CompletedTask;

    /// <summary>
    /// The parameter is dropped and OnShown is not called. An awaiting caller goes on at once,
    /// because the task is already completed.
    /// </summary>
    public Task ShowAsync<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenShowableWithParam<TParam> => Task.CompletedTask;

    public void InstantShow<T>()
        where T : FullScreenUIBase, IFullScreenShowable { }

    public void InstantShow<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenShowableWithParam<TParam> { }

    public Task HideAsync<T>()
        where T : FullScreenUIBase, IFullScreenHideable => Task.CompletedTask;

    public Task HideAsync<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenHideableWithParam<TParam> => Task.CompletedTask;

    public void InstantHide<T>()
        where T : FullScreenUIBase, IFullScreenHideable { }

    public void InstantHide<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenHideableWithParam<TParam> { }

    /// <summary>
    /// The action is not stored and so never called; code must not depend on it to make progress.
    /// </summary>
    public void SubscribeUIShown<T>(Action subscribeAction)
        where T : FullScreenUIBase { }

    public void UnsubscribeUIShown<T>(Action subscribeAction)
        where T : FullScreenUIBase { }

    public void SubscribeUIHidden<T>(Action subscribeAction)
        where T : FullScreenUIBase { }

    public void UnsubscribeUIHidden<T>(Action subscribeAction)
        where T : FullScreenUIBase { }
}
