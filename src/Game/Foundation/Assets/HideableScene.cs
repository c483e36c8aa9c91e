namespace Slipline.Game.Foundation;

/// <summary>A loaded scene, and which of its root objects were on when it was hidden.</summary>
internal sealed class HideableScene(Scene scene, bool keepsFirstRecord)
{
    private readonly Dictionary<int, bool> _wasOn = [];
    private readonly List<SceneObject> _roots = [];
    private bool _isHidden;

    public Scene Scene => scene;

    public void Hide()
    {
        foreach (var root in TakeRoots())
        {
            // What a hidden scene has switched off says nothing about what was on.
            if (_isHidden || keepsFirstRecord)
                _wasOn.TryAdd(root.Id, root.ActiveSelf);
            else
                _wasOn[root.Id] = root.ActiveSelf;
            root.SetActive(false);
        }
        _isHidden = true;
    }

    public void Show()
    {
        scene.Host.Scenes.Active = scene;
        foreach (var root in TakeRoots())
        {
            if (_wasOn.TryGetValue(root.Id, out var wasOn))
                root.SetActive(wasOn);
        }
        _isHidden = false;
    }

    // Switching an object may add or remove others.
    private List<SceneObject> TakeRoots()
    {
        _roots.Clear();
        _roots.AddRange(scene.Roots);
        return _roots;
    }
}
