/*
 * Gives RaceMap one way to load, show, hide and unload a scene, whatever its source. Two loaders
 * pass their stored address or build index to a scene service, MenuSceneLoader only shows and
 * hides, and DummySceneLoader does nothing. Hiding saves the active status of the root objects and
 * showing restores it, so the two calls belong together.
 */
namespace Slipline.Game.World;

/// <summary>Loads and unloads the scene of a map.</summary>
public interface IRaceMapSceneLoader
{
    Task LoadSceneAsync();
    Task UnloadSceneAsync();
    void ShowScene();
    void HideScene();
}

public sealed class KeyedRaceMapSceneLoader(string sceneAddress, IKeyedSceneLoader sceneLoader) : IRaceMapSceneLoader
{
    public Task LoadSceneAsync() => sceneLoader.LoadSceneAsync(sceneAddress);

    public Task UnloadSceneAsync() => sceneLoader.UnloadSceneAsync(sceneAddress);

    public void ShowScene() => sceneLoader.ShowSceneAndRestoreRootObjectsActiveStatus(sceneAddress);

    public void HideScene() => sceneLoader.HideSceneAndSaveRootObjectsActiveStatus(sceneAddress);
}

public sealed class BuildSettingsRaceMapSceneLoader(int sceneIndex, ISceneLoader sceneLoader) : IRaceMapSceneLoader
{
    public Task LoadSceneAsync() => sceneLoader.LoadSceneAsync(sceneIndex);

    public Task UnloadSceneAsync() => sceneLoader.UnloadSceneAsync(sceneIndex);

    public void ShowScene() => sceneLoader.ShowSceneAndRestoreRootObjectsActiveStatus(sceneIndex);

    public void HideScene() => sceneLoader.HideSceneAndSaveRootObjectsActiveStatus(sceneIndex);
}

/// <summary>For races in the garage, whose scene the menu has loaded and keeps.</summary>
public sealed class MenuSceneLoader(IKeyedSceneLoader sceneLoader) : IRaceMapSceneLoader
{
    private const string GarageScene = "garage";

    public Task LoadSceneAsync() => Task.CompletedTask;

    public Task UnloadSceneAsync() => Task.CompletedTask;

    /// <summary>
    /// Acts on the menu's own garage scene, so HideScene hides it for the menu too.
    /// </summary>
    public void ShowScene() => sceneLoader.ShowSceneAndRestoreRootObjectsActiveStatus(GarageScene);

    public void HideScene() => sceneLoader.HideSceneAndSaveRootObjectsActiveStatus(GarageScene);
}

/// <summary>
/// For maps without a scene: the completed tasks let RaceMap run the same steps as for other maps.
/// </summary>
public sealed class DummySceneLoader : IRaceMapSceneLoader
{
    public Task LoadSceneAsync() => Task.CompletedTask;

    public Task UnloadSceneAsync() => Task.CompletedTask;

    public void ShowScene() { }

    public void HideScene() { }
}
