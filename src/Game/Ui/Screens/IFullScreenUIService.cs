using System.Diagnostics.CodeAnalysis;

namespace Slipline.Game.Ui;

/// <summary>
/// Creates, shows, hides and finds screens. Each screen class has at most one instance, created on first use by the factory
/// registered for exactly that class.
/// </summary>
public interface IFullScreenUIService
{
    void AddUIFactory(IFullScreenUIFactory factory);
    void RemoveUIFactory(IFullScreenUIFactory factory);

    /// <summary>Creates the screen, hidden, unless it exists.</summary>
    void CreateUI(Type fullScreenUIType);
    void DestroyUI(Type fullScreenUIType);
    void CreateUI<T>()
        where T : FullScreenUIBase;
    void DestroyUI<T>()
        where T : FullScreenUIBase;

    /// <summary>Shows the screen for two frames, so that its first real show does not stall.</summary>
    Task PrewarmAsync<T>()
        where T : FullScreenUIBase;

    /// <summary>The screen, created if necessary. Null without a factory.</summary>
    T? FindUI<T>()
        where T : FullScreenUIBase;

    bool IsShown(Type fullScreenUIType);
    bool IsHidden(Type fullScreenUIType);
    bool IsShown<T>()
        where T : FullScreenUIBase;
    bool IsHidden<T>()
        where T : FullScreenUIBase;

    /// <summary>Finds the latest shown screen of a given class or interface.</summary>
    bool TryFindShownUI<T>([NotNullWhen(true)] out T? ui)
        where T : class;

    Task ShowAsync<T>()
        where T : FullScreenUIBase, IFullScreenShowable;
    Task ShowAsync<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenShowableWithParam<TParam>;
    void InstantShow<T>()
        where T : FullScreenUIBase, IFullScreenShowable;
    void InstantShow<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenShowableWithParam<TParam>;

    Task HideAsync<T>()
        where T : FullScreenUIBase, IFullScreenHideable;
    Task HideAsync<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenHideableWithParam<TParam>;
    void InstantHide<T>()
        where T : FullScreenUIBase, IFullScreenHideable;
    void InstantHide<T, TParam>(TParam param)
        where T : FullScreenUIBase, IFullScreenHideableWithParam<TParam>;

    /// <summary>Called after the screen was activated and before its animation. The latest subscriber is called first.</summary>
    void SubscribeUIShown<T>(Action subscribeAction)
        where T : FullScreenUIBase;
    void UnsubscribeUIShown<T>(Action subscribeAction)
        where T : FullScreenUIBase;

    /// <summary>Called after the screen was hidden.</summary>
    void SubscribeUIHidden<T>(Action subscribeAction)
        where T : FullScreenUIBase;
    void UnsubscribeUIHidden<T>(Action subscribeAction)
        where T : FullScreenUIBase;
}
