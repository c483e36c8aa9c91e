/*
 * Builds the screens of one configuration, either in a new canvas or under a given parent. Both
 * ways take the configuration first, then register a factory with the full-screen service for each
 * screen and create the prewarmed ones at once. Creation is spread over frames by a time limit.
 * Cleanup undoes all of this, after which the loader can take another list.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <summary>Registers one list of screens and creates their canvas. A loader holds one list at a time.</summary>
public interface IUILoader
{
    /// <summary>Creates the screens in a canvas of their own.</summary>
    Task LoadAsync(string configAddress);
    /// <summary>
    /// Creates no canvas and no group containers: the screens of all groups go directly under the
    /// parent, in their listed order.
    /// </summary>
    Task LoadAsync(string configAddress, RectTransform parent);
    void Cleanup();
}

public sealed class UILoader(
    ISceneObjectInstantiator instantiator,
    IAssetProvider assetProvider,
    IFullScreenUIService fullScreenUIService,
    FrameTasks tasks
) : IUILoader
{
    /// <summary>Seconds of real time after which creation continues in the next frame.</summary>
    private const float MaxInstantiateDurationPerFrame = 1 / 30f;

    private readonly List<FullScreenUIFactory> _factories = [];
    /// <summary>
    /// The canvas, group containers and placeholders made here, which Cleanup destroys. A parent
    /// passed in by the caller is not among them.
    /// </summary>
    private readonly List<SceneObject> _places = [];
    /// <summary>
    /// Marks the loader as occupied while it is not null.
    /// </summary>
    private IAssetHolder<UIScreensConfig>? _config;
    private long _frameStart;

    public async Task LoadAsync(string configAddress)
    {
        if (await TakeConfigAsync(configAddress) is not { } config)
            return;
        var order = config.CanvasSortingOrder;
        var canvas = instantiator
            .InstantiateWithDependencies(
                new Template<Canvas>("Canvas", () => Canvas.Create($"GameCanvas Order={order}", order).SceneObject)
            )
            .SceneObject;
        canvas.Add(CanvasTabletAdaptation.KeepingWidth());
        _places.Add(canvas);
        foreach (var group in config.ScreenGroups)
        {
            var container = Stretched(group.GroupName, canvas);
            foreach (var screen in group.FullScreenConfigs)
                await SpawnAsync(screen, container);
        }
    }

    public async Task LoadAsync(string configAddress, RectTransform parent)
    {
        if (await TakeConfigAsync(configAddress) is not { } config)
            return;
        foreach (var screen in config.ScreenGroups.SelectMany(static group => group.FullScreenConfigs))
            await SpawnAsync(screen, parent.SceneObject);
    }

    public void Cleanup()
    {
        // The UI is destroyed while its factory is still registered, and before the placeholder in
        // which it was placed.
        foreach (var factory in _factories)
        {
            fullScreenUIService.DestroyUI(factory.UIType);
            fullScreenUIService.RemoveUIFactory(factory);
        }
        _factories.Clear();
        foreach (var place in _places)
            place.Destroy();
        _places.Clear();
        _config?.ReleaseAsset();
        _config = null;
    }

    /// <summary>
    /// Returns null if a list is already held, which makes the second load do nothing.
    /// </summary>
    private async Task<UIScreensConfig?> TakeConfigAsync(string address)
    {
        if (_config != null)
            return null;
        (_config, var config) = await assetProvider.LoadRequiredAssetAsync<UIScreensConfig>(address);
        // The clock starts after the configuration has arrived, so waiting for it uses up none of
        // the first frame's time.
        _frameStart = Environment.TickCount64;
        return config;
    }

    private async Task SpawnAsync(FullScreenConfigEntity screen, SceneObject container)
    {
        var factory = new FullScreenUIFactory(
            instantiator,
            screen.ScreenTemplate,
            Stretched($"{screen.ScreenTemplate.Name} Placeholder", container).Transform
        );
        fullScreenUIService.AddUIFactory(factory);
        _factories.Add(factory);
        // CreateUI is given only the type, so the factory has to be registered before this.
        if (screen.Prewarm)
            fullScreenUIService.CreateUI(factory.UIType);

        // The limit is 33.3 ms and the clock counts whole milliseconds: after 33 ms the next
        // screen follows at once, after 34 ms it waits for a frame. With repeatable tasks the
        // clock plays no part.
        if (tasks.IsRepeatable || Environment.TickCount64 - _frameStart <= MaxInstantiateDurationPerFrame * 1000)
            return;
        await tasks.Frames();
        _frameStart = Environment.TickCount64;
    }

    /// <summary>
    /// Adds an empty item that fills its parent, and records it for Cleanup.
    /// </summary>
    private SceneObject Stretched(string name, SceneObject parent)
    {
        var rect = new RectTransform();
        var item = new SceneObject(name, parent, rect);
        rect.Set(Vector2.Zero, Vector2.One, new Vector2(0.5f), Vector2.Zero, Vector2.Zero);
        _places.Add(item);
        return item;
    }
}
