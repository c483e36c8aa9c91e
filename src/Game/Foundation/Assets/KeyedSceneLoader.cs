/*
 * Keeps one load task for each scene key, through which the other methods reach the loaded scene.
 * LoadSceneAsync has to be called first, since a key without a task makes Find throw. Activating,
 * hiding and showing do nothing while the load is still running.
 */
namespace Slipline.Game.Foundation;

public sealed class KeyedSceneLoader(IAssetProvider assetProvider) : IKeyedSceneLoader
{
    private readonly Dictionary<string, Task<HideableScene>> _scenes = [];

    public async Task LoadSceneAsync(string scene, LoadSceneMode loadMode = LoadSceneMode.Additive)
    {
        // A second load joins the first.
        if (!_scenes.TryGetValue(scene, out var load))
            _scenes[scene] = load = Load();
        // Callers that join share the outcome of the one task and the first caller's loadMode. A
        // failed task is removed so that a later call can try again.
        try
        {
            await load;
        }
        catch
        {
            _scenes.Remove(scene);
            throw;
        }

        async Task<HideableScene> Load() => new(await assetProvider.LoadSceneAsync(scene, loadMode), keepsFirstRecord: false);
    }

    public async Task UnloadSceneAsync(string scene)
    {
        // Waits for a running load first. The key stays known until the unload has succeeded.
        await assetProvider.UnloadSceneAsync((await Find(scene)).Scene);
        _scenes.Remove(scene);
    }

    public void SetActiveScene(string scene)
    {
        if (Find(scene) is { IsCompletedSuccessfully: true } load)
            load.Result.Scene.Host.Scenes.Active = load.Result.Scene;
    }

    public void HideSceneAndSaveRootObjectsActiveStatus(string scene)
    {
        if (Find(scene) is { IsCompletedSuccessfully: true } load)
            load.Result.Hide();
    }

    public void ShowSceneAndRestoreRootObjectsActiveStatus(string scene)
    {
        if (Find(scene) is { IsCompletedSuccessfully: true } load)
            load.Result.Show();
    }

    private Task<HideableScene> Find(string scene) =>
        _scenes.TryGetValue(scene, out var load) ? load : throw new KeyNotFoundException($"The scene \"{scene}\" has not been loaded.");
}
