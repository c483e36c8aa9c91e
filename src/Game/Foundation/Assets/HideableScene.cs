namespace Slipline.Game.Foundation;

/// <summary>A loaded scene, with a record of which root objects were active when it was hidden.</summary>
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
            // Objects that this scene has switched off itself must not be recorded as inactive.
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

    // A copy, since activating an object may add or remove other root objects.
    private List<SceneObject> TakeRoots()
    {
        _roots.Clear();
        _roots.AddRange(scene.Roots);
        return _roots;
    }
}
