namespace Slipline.Engine.Assets;

/// <summary>
/// Data, templates and scenes by key. Content registers how each is created. An asset is created on the first request,
/// shared by all handles, and dropped when the last handle is released.
/// </summary>
public sealed class AssetRegistry
{
    private readonly Dictionary<string, Asset> _assets = [];
    private readonly Dictionary<string, Func<Scene, Task>> _scenes = [];

    /// <summary>Scenes that can also be loaded by number. The game starts in the first.</summary>
    public IReadOnlyList<string> NumberedScenes { get; set; } = [];

    /// <summary>Where the registered data files are read from.</summary>
    public string DataFolder { get; set; } = Data.DataFiles.DefaultFolder;

    /// <summary>Each registered data file, and the function that reads and checks it.</summary>
    internal List<(string File, Action<List<Data.DataProblem>> Check)> DataFiles { get; } = [];

    public void Register<T>(string key, Func<T> make)
        where T : class => Register(key, () => Task.FromResult(make()));

    /// <summary>For assets that take long: <c>() => tasks.InBackground(BuildCoast)</c> creates one while frames go on.</summary>
    public void Register<T>(string key, Func<Task<T>> make)
        where T : class => _assets.Add(key, new Asset(key, async () => await make()));

    public void RegisterScene(string key, Action<Scene> build) =>
        RegisterScene(
            key,
            scene =>
            {
                build(scene);
                return Task.CompletedTask;
            }
        );

    public void RegisterScene(string key, Func<Scene, Task> build) => _scenes.Add(key, build);

    /// <summary>Whether an asset or a scene of this key exists.</summary>
    public bool Has(string key) => _assets.ContainsKey(key) || _scenes.ContainsKey(key);

    /// <summary>Returns a handle to an asset that may still be loading. Release every handle once.</summary>
    public AssetHandle<T> Load<T>(string key)
        where T : class
    {
        if (_assets.TryGetValue(key, out var asset))
            return new AssetHandle<T>(asset);
        Log.Error($"There is no asset \"{key}\".");
        return new AssetHandle<T>(new Asset(key, static () => Task.FromResult<object?>(null)));
    }

    internal Func<Scene, Task> SceneBuilder(string key) =>
        _scenes.TryGetValue(key, out var build) ? build : throw new KeyNotFoundException($"There is no scene \"{key}\".");
}
