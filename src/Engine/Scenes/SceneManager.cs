/*
 * Keeps the list of scenes and drives the components in them. Components register when they become
 * live and unregister when they stop, which puts them into one call list per callback and, until
 * they have started, into a queue that StartNew empties. Destruction that is asked for during a
 * frame is collected and carried out by DestroyDoomed. The persistent scene is created first and
 * cannot be unloaded, so there is always a scene left to become the active one.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Scenes;

/// <summary>All loaded scenes, and the callbacks of their components.</summary>
public sealed class SceneManager
{
    private readonly GameHost _host;
    private readonly List<Scene> _scenes = [];
    private readonly List<Component> _toStart = [];
    private readonly List<SceneObject> _doomedObjects = [];
    private readonly List<Component> _doomedComponents = [];
    private readonly CallList<IFixedUpdate> _fixedUpdates;
    private readonly CallList<IUpdate> _updates;
    private readonly CallList<ILateUpdate> _lateUpdates;
    private readonly CallList<IPostLateUpdate> _postLateUpdates;
    private readonly CallList<IDrawGizmos> _gizmos;

    internal SceneManager(GameHost host)
    {
        _host = host;
        _fixedUpdates = new(host, static c => c.FixedUpdate());
        _updates = new(host, static c => c.Update());
        _lateUpdates = new(host, static c => c.LateUpdate());
        _postLateUpdates = new(host, static c => c.PostLateUpdate());
        _gizmos = new(host, static c => c.DrawGizmos());
        // Create passes on _host and adds to _scenes, so both must be set by now.
        Persistent = Active = Create("Persistent");
    }

    public IReadOnlyList<Scene> Loaded => _scenes;

    /// <summary>The scene that survives every load and unload.</summary>
    public Scene Persistent { get; }

    /// <summary>The scene that receives new objects and whose atmosphere is drawn.</summary>
    public Scene Active { get; set; }

    /// <summary>Injects the objects of a scene that is being loaded, before they are activated.</summary>
    public Action<SceneObject>? Inject { get; set; }

    public Scene Create(string name)
    {
        var scene = new Scene(name, _host);
        _scenes.Add(scene);
        return scene;
    }

    /// <summary>Builds a registered scene beside the others, or replaces them.</summary>
    public async Task<Scene> LoadAsync(string key, LoadSceneMode mode = LoadSceneMode.Additive)
    {
        var build = _host.Assets.SceneBuilder(key);
        var scene = Create(key);
        // Cleared before building, so that Scene.Add injects each root before activating it and
        // Find passes over the unfinished scene.
        scene.IsLoaded = false;
        try
        {
            await build(scene);
        }
        catch
        {
            // Destroys the roots that were built before the failure, then lets the caller see the
            // exception.
            Unload(scene);
            throw;
        }
        scene.IsLoaded = true;
        if (mode == LoadSceneMode.Single)
        {
            Active = scene;
            // Copied to a list first, because Unload removes scenes from _scenes. Active already
            // points to the new scene, so unloading the old one does not pick a substitute.
            foreach (var other in _scenes.Where(other => other != scene && other != Persistent).ToList())
                Unload(other);
        }
        return scene;
    }

    /// <summary>The loaded scene of this name, or null.</summary>
    public Scene? Find(string name) => _scenes.Find(scene => scene.IsLoaded && scene.Name == name);

    public void Unload(Scene scene)
    {
        if (scene == Persistent)
            throw new InvalidOperationException("The persistent scene cannot be unloaded.");
        // Backwards, because DestroyNow takes the object out of Roots and would otherwise shift
        // the next one into the place just visited.
        for (var i = scene.Roots.Count - 1; i >= 0; i--)
            scene.Roots[i].DestroyNow();
        scene.IsLoaded = false;
        _scenes.Remove(scene);
        if (Active == scene)
            Active = _scenes[^1];
    }

    internal void Register(Component component)
    {
        // A component disabled before its start is dropped from the queue by StartNew, and comes
        // back here when it is enabled again.
        if (!component.IsStarted)
            _toStart.Add(component);
        _fixedUpdates.Add(component);
        _updates.Add(component);
        _lateUpdates.Add(component);
        _postLateUpdates.Add(component);
        _gizmos.Add(component);
    }

    internal void Unregister(Component component)
    {
        _fixedUpdates.Remove(component);
        _updates.Remove(component);
        _lateUpdates.Remove(component);
        _postLateUpdates.Remove(component);
        _gizmos.Remove(component);
    }

    internal void StartNew()
    {
        // Count is read anew in each round, so components that become live during an OnStart are
        // started in the same pass.
        for (var i = 0; i < _toStart.Count; i++)
        {
            // A component that was switched off and on before its start is queued twice; IsStarted
            // makes the second entry do nothing.
            if (_toStart[i] is { IsLive: true, IsStarted: false } component)
                component.Start();
        }
        _toStart.Clear();
    }

    internal void FixedUpdate() => _fixedUpdates.Call();

    internal void Update() => _updates.Call();

    internal void LateUpdate() => _lateUpdates.Call();

    internal void PostLateUpdate() => _postLateUpdates.Call();

    internal void DrawGizmos(DebugDrawing debug)
    {
        debug.IsInGizmoPass = true;
        _gizmos.Call();
        debug.IsInGizmoPass = false;
    }

    internal void DestroyLater(SceneObject item) => _doomedObjects.Add(item);

    internal void DestroyLater(Component item) => _doomedComponents.Add(item);

    internal void DestroyDoomed()
    {
        // Indexed, because OnDestroyed may queue more components, which are then handled in this
        // loop. One queued twice is harmless, as DestroyNow returns early the second time.
        // Components queued while the objects below are destroyed wait for the next call.
        for (var i = 0; i < _doomedComponents.Count; i++)
            _doomedComponents[i].DestroyNow();
        _doomedComponents.Clear();
        for (var i = 0; i < _doomedObjects.Count; i++)
            _doomedObjects[i].DestroyNow();
        _doomedObjects.Clear();
    }
}
