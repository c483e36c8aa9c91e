namespace Slipline.Game.Foundation;

/// <summary>
/// Loads, hides and shows scenes. Hiding switches off all root objects of a scene; showing restores those that were active.
/// </summary>
public interface IKeyedSceneLoader
{
    Task LoadSceneAsync(string scene, LoadSceneMode loadMode = LoadSceneMode.Additive);
    Task UnloadSceneAsync(string scene);

    /// <summary>The active scene receives new objects, and its light is drawn.</summary>
    void SetActiveScene(string scene);

    void HideSceneAndSaveRootObjectsActiveStatus(string scene);

    /// <summary>Also makes it the active scene.</summary>
    void ShowSceneAndRestoreRootObjectsActiveStatus(string scene);
}

/// <summary>The same for scenes with a number. They keep the record of active objects from the first time they were hidden.</summary>
public interface ISceneLoader
{
    Task LoadSceneAsync(int buildIndex, LoadSceneMode loadMode = LoadSceneMode.Additive);
    Task UnloadSceneAsync(int buildIndex);
    void SetActiveScene(int buildIndex);
    void HideSceneAndSaveRootObjectsActiveStatus(int buildIndex);
    void ShowSceneAndRestoreRootObjectsActiveStatus(int buildIndex);
}
