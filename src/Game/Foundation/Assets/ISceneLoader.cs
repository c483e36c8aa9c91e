namespace Slipline.Game.Foundation;

/// <summary>
/// Scenes that stay loaded side by side. A hidden scene has all its root objects switched off; shown again, those that
/// were off before stay off.
/// </summary>
public interface IKeyedSceneLoader
{
    Task LoadSceneAsync(string scene, LoadSceneMode loadMode = LoadSceneMode.Additive);
    Task UnloadSceneAsync(string scene);

    /// <summary>The scene that receives new objects and whose light is drawn.</summary>
    void SetActiveScene(string scene);

    void HideSceneAndSaveRootObjectsActiveStatus(string scene);

    /// <summary>Makes it the active scene as well.</summary>
    void ShowSceneAndRestoreRootObjectsActiveStatus(string scene);
}

/// <summary>The same for scenes that are known by their number. They remember what was on when they were first hidden.</summary>
public interface ISceneLoader
{
    Task LoadSceneAsync(int buildIndex, LoadSceneMode loadMode = LoadSceneMode.Additive);
    Task UnloadSceneAsync(int buildIndex);
    void SetActiveScene(int buildIndex);
    void HideSceneAndSaveRootObjectsActiveStatus(int buildIndex);
    void ShowSceneAndRestoreRootObjectsActiveStatus(int buildIndex);
}
