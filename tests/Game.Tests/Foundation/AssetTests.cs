/*
 * Checks the lifetime of assets and scenes that are loaded by key. The "car" asset comes from a
 * factory that returns the task of `_car`, so a test decides when a load ends and how: by a
 * result, an exception or not yet. `_made` counts the factory's calls and so tells a real load
 * from a shared one. The host has to run for a load to get on, through Run or RunFrames.
 */
namespace Slipline.Game.Tests.Foundation;

public class AssetTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly KeyedAssetProvider _provider;
    /// <summary>
    /// The factory reads this field when it is called, so a new source affects the next real load
    /// only. It has to be replaced for each outcome because a source can be completed just once.
    /// </summary>
    private TaskCompletionSource<string> _car = new();
    private int _made;

    public AssetTests()
    {
        _provider = new KeyedAssetProvider(_host.Assets, _host.Scenes, _host.Tasks);
        _host.Assets.Register(
            "car",
            () =>
            {
                _made++;
                return _car.Task;
            }
        );
    }

    [Fact]
    public void An_asset_stays_loaded_until_its_last_handle_is_released()
    {
        _car.SetResult("coupé");
        var first = _host.Run(_provider.LoadAssetAsync<string>("car"));
        var second = _host.Run(_provider.LoadAssetAsync<string>("car"));
        first.ReleaseAsset();
        // The second release of one handle must not count. Otherwise it would use up the hold of
        // `second`, the next load would call the factory again and `_made` would be 2.
        first.ReleaseAsset();
        Assert.Equal("coupé", _host.Run(_provider.LoadAssetAsync<string>("car")).Asset);
        Assert.Equal(1, _made);

        // An unknown key and an asset of another type both give a handle with a null asset.
        // LoadRequiredAssetAsync throws instead and names the key.
        Assert.Null(_host.Run(_provider.LoadAssetAsync<string>("boat")).Asset);
        Assert.Null(_host.Run(_provider.LoadAssetAsync<Template>("car")).Asset);
        Assert.Contains(
            "\"boat\"",
            Assert.Throws<UserFacingException>(() => _host.Run(_provider.LoadRequiredAssetAsync<string>("boat"))).Message
        );
    }

    [Fact]
    public void A_shared_load_continues_after_one_caller_has_cancelled()
    {
        var cars = new CachedAssetLoader<string>(_provider);
        using var cancel = new CancellationTokenSource();
        var impatient = cars.LoadAsync("car", cancel.Token);
        var patient = cars.LoadAsync("car");
        // Both requests are under way before one is cancelled. The cancelled caller gets null, not
        // an exception, and the shared load is left running for the other.
        _host.RunFrames(2);
        cancel.Cancel();
        Assert.Null(_host.Run(impatient));
        Assert.False(cars.IsLoaded("car"));

        _car.SetResult("coupé");
        Assert.Equal("coupé", _host.Run(patient));
        Assert.True(cars.TryGetLoadedAsset("car", out _) && cars.LoadAsync("car").IsCompleted);

        // A missing asset is not cached: the next request finds it if it exists by then.
        cars.Unload("car");
        // The cache was emptied above, so the factory is asked again and its exception reaches the
        // caller as null.
        _car = new();
        _car.SetException(new InvalidOperationException("No paint."));
        Assert.Null(_host.Run(cars.LoadAsync("car")));
        _car = new();
        _car.SetResult("saloon");
        Assert.Equal("saloon", _host.Run(cars.LoadAsync("car")));
    }

    [Fact]
    public void Showing_a_hidden_scene_restores_its_active_objects()
    {
        _host.Assets.RegisterScene(
            "garage",
            static scene =>
            {
                scene.Add(new SceneObject("lamp"));
                scene.Add(new SceneObject("curtain")).SetActive(false);
            }
        );
        _host.Assets.NumberedScenes = ["garage"];
        var byKey = new KeyedSceneLoader(_provider);
        _host.Run(byKey.LoadSceneAsync("garage"));
        // The second load must not add a second copy, or Single below would throw.
        _host.Run(byKey.LoadSceneAsync("garage"));
        var garage = _host.Scenes.Loaded.Single(static s => s.Name == "garage");

        byKey.HideSceneAndSaveRootObjectsActiveStatus("garage");
        // Hiding twice must not save the states again: by now both objects are inactive, and the
        // lamp would stay off after the scene is shown.
        byKey.HideSceneAndSaveRootObjectsActiveStatus("garage");
        Assert.Equal([false, false], garage.Roots.Select(static r => r.ActiveSelf));
        byKey.ShowSceneAndRestoreRootObjectsActiveStatus("garage");
        Assert.Equal([true, false], garage.Roots.Select(static r => r.ActiveSelf));
        Assert.Same(garage, _host.Scenes.Active);

        // Objects that were deactivated while the scene was shown stay inactive, unlike in a scene that is addressed by its number.
        garage.Roots[0].SetActive(false);
        byKey.HideSceneAndSaveRootObjectsActiveStatus("garage");
        byKey.ShowSceneAndRestoreRootObjectsActiveStatus("garage");
        Assert.False(garage.Roots[0].ActiveSelf);

        _host.Run(byKey.UnloadSceneAsync("garage"));
        Assert.False(garage.IsLoaded);
        // An unloaded scene is forgotten, so its key is as unknown as one that was never loaded.
        Assert.Throws<KeyNotFoundException>(() => byKey.SetActiveScene("garage"));
    }
}
