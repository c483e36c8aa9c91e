namespace Slipline.Engine.Scenes;

/// <summary>
/// A behaviour or property of a scene object. It is attached to a detached object, injected (<c>SetDependencies</c>),
/// awoken once when the object first becomes active, started before its first update, enabled and disabled with the object,
/// and destroyed.
/// </summary>
public abstract class Component
{
    private bool _enabled = true;
    private bool _woken;

    public SceneObject SceneObject { get; internal set; } = null!;
    public Transform Transform => SceneObject.Transform;
    public GameHost Host => SceneObject.Host;

    public bool IsDestroyed { get; private set; }

    /// <summary>Enabled, on an object that is active together with all its parents.</summary>
    public bool IsLive { get; private set; }

    internal bool IsStarted { get; set; }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            _enabled = value;
            Refresh();
        }
    }

    public T? Get<T>()
        where T : class => SceneObject.Get<T>();

    /// <summary>Removes the component at the end of the frame.</summary>
    public void Destroy()
    {
        if (SceneObject.Scene is { } scene)
            scene.Host.Scenes.DestroyLater(this);
        else
            DestroyNow();
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        _enabled = false;
        Refresh();
        IsDestroyed = true;
        SceneObject.Remove(this);
        if (_woken)
            Guarded(static c => c.OnDestroyed(), nameof(OnDestroyed));
    }

    protected virtual void OnWake() { }

    protected virtual void OnEnabled() { }

    protected virtual void OnStart() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    internal void Start()
    {
        IsStarted = true;
        Guarded(static c => c.OnStart(), nameof(OnStart));
    }

    internal void Refresh()
    {
        if (IsDestroyed)
            return;
        var active = SceneObject.ActiveInHierarchy;
        if (active && !_woken)
        {
            _woken = true;
            Guarded(static c => c.OnWake(), nameof(OnWake));
            if (IsDestroyed)
                return;
            active = SceneObject.ActiveInHierarchy;
        }
        var live = active && _enabled;
        if (live == IsLive)
            return;
        IsLive = live;
        if (live)
        {
            Host.Scenes.Register(this);
            Guarded(static c => c.OnEnabled(), nameof(OnEnabled));
        }
        else
        {
            Host.Scenes.Unregister(this);
            Guarded(static c => c.OnDisabled(), nameof(OnDisabled));
        }
    }

    private void Guarded(Action<Component> callback, string name)
    {
        try
        {
            callback(this);
        }
        catch (Exception e)
        {
            Host.Report($"{GetType().Name}.{name} of \"{SceneObject.Name}\"", e);
        }
    }
}
