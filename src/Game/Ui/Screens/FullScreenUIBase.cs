namespace Slipline.Game.Ui;

/// <summary>
/// The root component of a screen. Order of a show: activation, OnShown, subscribers, show animation,
/// OnShowAnimationFinished. Of a hide: OnBeforeHideAnimationStarted, hide animation, OnHidden, deactivation, subscribers.
/// </summary>
public abstract class FullScreenUIBase : Component
{
    private UIAnimation? _cachedShowAnimation;
    private UIAnimation? _cachedHideAnimation;

    public UIAnimation ShowAnimation => _cachedShowAnimation ??= CreateShowAnimation();
    public UIAnimation HideAnimation => _cachedHideAnimation ??= CreateHideAnimation();

    /// <summary>Number of shows and hides. A flow stops changing the screen when it is no longer the latest.</summary>
    internal int Flow { get; set; }
    internal int LastShow { get; set; }

    /// <summary>Called once after the screen was created, while it is active.</summary>
    public virtual void Initialize() { }

    /// <summary>Called just before the screen is destroyed.</summary>
    public virtual void Cleanup() { }

    public virtual void OnShowAnimationFinished() { }

    public virtual void OnBeforeHideAnimationStarted() { }

    /// <summary>A screen appears at once, unless it overrides this.</summary>
    protected virtual UIAnimation CreateShowAnimation() => new DummyUIAnimation();

    /// <summary>A screen disappears at once, unless it overrides this.</summary>
    protected virtual UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}

public interface IFullScreenShowable
{
    void OnShown();
}

public interface IFullScreenHideable
{
    void OnHidden();
}

public interface IFullScreenShowableWithParam<in TParam>
{
    void OnShown(TParam param);
}

public interface IFullScreenHideableWithParam<in TParam>
{
    void OnHidden(TParam param);
}

/// <summary>A screen that is shown and hidden without a parameter.</summary>
public abstract class FullScreenUI : FullScreenUIBase, IFullScreenShowable, IFullScreenHideable
{
    public virtual void OnShown() { }

    public virtual void OnHidden() { }
}

/// <summary>An empty screen above all others. Objects that must be on top for a while become its children.</summary>
public sealed class TopUIHierarchyPlaceholderScreen : FullScreenUI;
