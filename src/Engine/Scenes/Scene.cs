/*
 * Holds the root objects of one scene and hands them over between scenes. Add takes a root from
 * its former scene, has it injected if this scene is still loading, lists it and then activates it
 * through MoveToScene.
 */
namespace Slipline.Engine.Scenes;

/// <summary>Root objects that are loaded, hidden and unloaded together.</summary>
public sealed class Scene
{
    private readonly List<SceneObject> _roots = [];

    internal Scene(string name, GameHost host) => (Name, Host) = (name, host);

    public string Name { get; }
    public GameHost Host { get; }
    public IReadOnlyList<SceneObject> Roots => _roots;
    public bool IsLoaded { get; internal set; } = true;

    /// <summary>Activates a detached object at the root of the scene.</summary>
    public SceneObject Add(SceneObject root)
    {
        if (root.Parent != null)
            throw new InvalidOperationException($"\"{root.Name}\" has a parent: only root objects are added to a scene.");
        root.Scene?.RemoveRoot(root);
        if (!IsLoaded)
            Host.Scenes.Inject?.Invoke(root);
        // Listed before MoveToScene, because that call wakes components, which may already look
        // through Roots.
        AddRoot(root);
        root.MoveToScene(this);
        return root;
    }

    internal void AddRoot(SceneObject root) => _roots.Add(root);

    internal void RemoveRoot(SceneObject root) => _roots.Remove(root);

    internal int RootIndexOf(SceneObject root) => _roots.IndexOf(root);

    internal void MoveRoot(SceneObject root, int index)
    {
        // Clamped after the removal: with three roots, index 5 becomes 2, the last place.
        _roots.Remove(root);
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), root);
    }
}
