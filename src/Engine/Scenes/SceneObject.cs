namespace Slipline.Engine.Scenes;

/// <summary>
/// A game object: a name, a transform and components. A new object is detached and inactive, so that it can be built and
/// injected first. It is activated when it is added to a scene or to an object in one.
/// </summary>
public sealed class SceneObject
{
    private static int _lastId;

    private readonly List<Component> _components = [];
    private bool _activeSelf = true;

    public SceneObject(string name, Transform? transform = null)
    {
        Name = name;
        Transform = transform ?? new Transform();
        Transform.SceneObject = this;
    }

    /// <summary>Creates a child at its parent's position.</summary>
    public SceneObject(string name, SceneObject parent, Transform? transform = null)
        : this(name, transform) => Transform.SetParent(parent.Transform, keepWorldPlace: false);

    public int Id { get; } = Interlocked.Increment(ref _lastId);
    public string Name { get; set; }
    public Transform Transform { get; }
    public Scene? Scene { get; private set; }
    public bool IsDestroyed { get; private set; }

    /// <summary>One of <see cref="Layers"/>.</summary>
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            LayerChanged?.Invoke();
        }
    }

    internal event Action? LayerChanged;

    public IReadOnlyList<Component> Components => _components;
    public SceneObject? Parent => Transform.Parent?.SceneObject;
    public GameHost Host => Scene?.Host ?? throw new InvalidOperationException($"\"{Name}\" is in no scene.");

    /// <summary>The object's own switch. The object is active only if all its parents are too.</summary>
    public bool ActiveSelf => _activeSelf;
    public bool ActiveInHierarchy => Scene != null && !IsDestroyed && _activeSelf && (Parent?.ActiveInHierarchy ?? true);

    public void SetActive(bool active)
    {
        if (_activeSelf == active)
            return;
        _activeSelf = active;
        Refresh();
        Transform.OnSwitched();
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public T Add<T>(T component)
        where T : Component
    {
        component.SceneObject = this;
        _components.Add(component);
        component.Refresh();
        return component;
    }

    /// <summary>The first component of a class or interface.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                return found;
        return null;
    }

    public T Require<T>()
        where T : class => Get<T>() ?? throw new InvalidOperationException($"\"{Name}\" has no {typeof(T).Name}.");

    public T? GetInParents<T>()
        where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>The first component of a class or interface on this object or below it, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !_activeSelf)
            return null;
        if (Get<T>() is { } own)
            return own;
        for (var i = 0; i < Transform.Children.Count; i++)
            if (Transform.Children[i].SceneObject.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Adds all components of a class or interface on this object and below it, depth first, to a list.</summary>
    public void CollectInChildren<T>(List<T> into, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !_activeSelf)
            return;
        foreach (var component in _components)
            if (component is T found)
                into.Add(found);
        for (var i = 0; i < Transform.Children.Count; i++)
            Transform.Children[i].SceneObject.CollectInChildren(into, includeInactive);
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Removes the object and everything below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (Scene is { } scene)
            scene.Host.Scenes.DestroyLater(this);
        else
            DestroyNow();
    }

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        SetActive(false);
        for (var i = Transform.Children.Count - 1; i >= 0; i--)
            Transform.Children[i].SceneObject.DestroyNow();
        for (var i = _components.Count - 1; i >= 0; i--)
            _components[i].DestroyNow();
        if (Parent != null)
            Transform.SetParent(null, keepWorldPlace: false);
        Scene?.RemoveRoot(this);
        IsDestroyed = true;
    }

    internal void Remove(Component component) => _components.Remove(component);

    internal void MoveToScene(Scene? scene)
    {
        if (Scene != null && scene == null && _activeSelf)
        {
            // A detached object is inactive. Notify the components while they can still reach their game.
            _activeSelf = false;
            Refresh();
            _activeSelf = true;
        }
        if (Scene != scene)
            SetScene(scene);
        Refresh();
    }

    private void SetScene(Scene? scene)
    {
        Scene = scene;
        for (var i = 0; i < Transform.Children.Count; i++)
            Transform.Children[i].SceneObject.SetScene(scene);
    }

    /// <summary>Notifies components and children of a changed activity: parents before children, in order.</summary>
    private void Refresh()
    {
        if (Scene == null)
            return;
        for (var i = 0; i < _components.Count; i++)
            _components[i].Refresh();
        for (var i = 0; i < Transform.Children.Count; i++)
            Transform.Children[i].SceneObject.Refresh();
    }
}
