/*
 * Loads, unloads, activates, hides and shows scenes by their number in the registry's
 * NumberedScenes. KeyOf turns the number into a key, and the scene manager is asked for the scene
 * under it. If it finds none, the operations other than loading leave the scenes as they are.
 */
using Slipline.Engine.Assets;

namespace Slipline.Game.Foundation;

public sealed class SceneLoader(AssetRegistry assets, SceneManager scenes) : ISceneLoader
{
    private readonly Dictionary<int, HideableScene> _hideable = [];

    public Task LoadSceneAsync(int buildIndex, LoadSceneMode loadMode = LoadSceneMode.Additive) =>
        scenes.LoadAsync(KeyOf(buildIndex), loadMode);

    public Task UnloadSceneAsync(int buildIndex)
    {
        _hideable.Remove(buildIndex);
        if (scenes.Find(KeyOf(buildIndex)) is { } scene)
            scenes.Unload(scene);
        return Task.CompletedTask;
    }

    public void SetActiveScene(int buildIndex)
    {
        if (scenes.Find(KeyOf(buildIndex)) is { } scene)
            scenes.Active = scene;
    }

    public void HideSceneAndSaveRootObjectsActiveStatus(int buildIndex) => Find(buildIndex)?.Hide();

    public void ShowSceneAndRestoreRootObjectsActiveStatus(int buildIndex) => Find(buildIndex)?.Show();

    private HideableScene? Find(int buildIndex)
    {
        if (scenes.Find(KeyOf(buildIndex)) is not { } scene)
            return null;
        // A scene loaded again under the same number is a different object, so the record of the
        // old one is replaced. Otherwise Hide and Show work on the same record.
        if (!_hideable.TryGetValue(buildIndex, out var known) || known.Scene != scene)
            _hideable[buildIndex] = known = new HideableScene(scene, keepsFirstRecord: true);
        return known;
    }

    /// <summary>
    /// With three numbered scenes, 0 to 2 are valid, and -1 or 3 throws.
    /// </summary>
    private string KeyOf(int buildIndex) =>
        buildIndex >= 0 && buildIndex < assets.NumberedScenes.Count
            ? assets.NumberedScenes[buildIndex]
            : throw new KeyNotFoundException($"There is no scene number {buildIndex}.");
}
