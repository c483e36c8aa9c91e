using Slipline.Engine.Assets;
using Slipline.Engine.Saving;
using Slipline.Game.Garage;

namespace Slipline.Game.Tests.Garage;

public class PlayerCarLoaderTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly TestCars _cars = new(new ValueStore());
    private readonly PlayerCarLoader _loader;

    public PlayerCarLoaderTests()
    {
        _cars.Initialize();
        var assets = new AssetRegistry();
        foreach (var hash in (int[])[1, 2])
            assets.Register($"cars/{hash}", () => new Template<EntityView>("car", () => new SceneObject("car")));
        assets.Register("cars/2/liveries", () => new PlayerLiveryConfig(default(PlayerLiveryData)));
        _loader = new(new KeyedAssetProvider(assets, _host.Scenes, _host.Tasks), _cars);
    }

    [Fact]
    public void Only_the_cars_in_use_stay_loaded()
    {
        Assert.Empty(_host.Run(_loader.LoadAsync(1)).Liveries!);
        _cars.RequestTrySkinByHash(2);
        Assert.Single(_host.Run(_loader.LoadAsync(2)).Liveries!);
        Assert.True(_loader.HasInCache(1) && _loader.HasInCache(2));

        _cars.RequestResetSkinToActual();
        _host.Run(_loader.LoadAsync(1));
        Assert.True(_loader.HasInCache(1) && !_loader.HasInCache(2));
    }

    [Fact]
    public void A_cancelled_load_returns_nothing_and_a_missing_car_fails()
    {
        Assert.Equal(default, _host.Run(_loader.LoadAsync(2, new CancellationToken(canceled: true))));
        Assert.Throws<UserFacingException>(() => _host.Run(_loader.LoadAsync(3)));
    }
}
