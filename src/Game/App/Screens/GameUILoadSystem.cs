/*
 * Reads the list of screen configurations and builds them one after another in its order, each
 * with a loader of its own.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>Registers all screens during loading.</summary>
public sealed class GameUILoadSystem(
    ISceneObjectInstantiator instantiator,
    IAssetProvider assetProvider,
    IFullScreenUIService fullScreenUIService,
    FrameTasks tasks
) : IFirstPassLoader
{
    public const string ConfigPath = "UI_configs";

    private readonly List<IUILoader> _loaders = [];

    public int LoadPriority => 1000;

    public async Task LoadAsync()
    {
        var (holder, config) = await assetProvider.LoadRequiredAssetAsync<UIScreensAssetPathsConfig>(ConfigPath);
        foreach (var path in config.ConfigPaths)
        {
            // A UILoader that holds a list ignores further loads, so one loader cannot serve two
            // paths.
            var loader = new UILoader(instantiator, assetProvider, fullScreenUIService, tasks);
            await loader.LoadAsync(path);
            _loaders.Add(loader);
        }
        // The paths are read from the configuration throughout the loop, so it is released only
        // afterwards.
        holder.ReleaseAsset();
    }
}
