using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.App.Screens;

/// <summary>Builds the canvas of one list of screens and a place for each of them.</summary>
public sealed class UILoader(ISceneObjectInstantiator instantiator, IAssetProvider assetProvider, IFullScreenUIService fullScreenUIService, FrameTasks tasks)
{
    /// <summary>Seconds of real time after which the next frame may be drawn.</summary>
    private const float MaxInstantiateDurationPerFrame = 1 / 30f;

    private readonly List<FullScreenUIFactory> _factories = [];
    private IAssetHolder<UIScreensConfig>? _config;
    private Canvas? _rootCanvas;
    private long _frameStart;

    public async Task LoadAsync(string configAddress)
    {
        if (_config != null) return;
        (_config, var config) = await assetProvider.LoadRequiredAssetAsync<UIScreensConfig>(configAddress);

        var order = config.CanvasSortingOrder;
        _rootCanvas = instantiator.InstantiateWithDependencies(new Template<Canvas>("Canvas", () => Canvas.Create($"GameCanvas Order={order}", order).SceneObject));
        _rootCanvas.SceneObject.Add(new CanvasTabletAdaptation());
        _frameStart = Environment.TickCount64;
        foreach (var group in config.ScreenGroups)
        {
            var container = Stretched(group.GroupName, _rootCanvas.SceneObject);
            foreach (var screen in group.FullScreenConfigs) await SpawnAsync(screen, container);
        }
    }

    public void Cleanup()
    {
        foreach (var factory in _factories)
        {
            fullScreenUIService.DestroyUI(factory.UIType);
            fullScreenUIService.RemoveUIFactory(factory);
        }
        _factories.Clear();
        _rootCanvas?.SceneObject.Destroy();
        _rootCanvas = null;
        _config?.ReleaseAsset();
        _config = null;
    }

    private async Task SpawnAsync(FullScreenConfigEntity screen, SceneObject container)
    {
        var factory = new FullScreenUIFactory(instantiator, screen.ScreenTemplate, Stretched($"{screen.ScreenTemplate.Name} Placeholder", container).Transform);
        fullScreenUIService.AddUIFactory(factory);
        _factories.Add(factory);
        if (screen.Prewarm) fullScreenUIService.CreateUI(factory.UIType);

        if (Environment.TickCount64 - _frameStart <= MaxInstantiateDurationPerFrame * 1000) return;
        await tasks.Frames();
        _frameStart = Environment.TickCount64;
    }

    private static SceneObject Stretched(string name, SceneObject parent)
    {
        var rect = new RectTransform();
        var item = new SceneObject(name, parent, rect);
        rect.Set(Vector2.Zero, Vector2.One, new Vector2(0.5f), Vector2.Zero, Vector2.Zero);
        return item;
    }
}
