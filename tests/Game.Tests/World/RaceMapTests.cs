/*
 * Checks how maps are selected, loaded, replaced and cleaned up after a failure, and where cars
 * start on them. The constructor wires the real map services to fake data: two maps, hills and
 * bay, each with a scene, a spline and lanes registered under the addresses that their configs
 * name. The tests select a map, run the load to its end on the host and then look at the scenes
 * and the current map.
 */
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Game.Tests.World;

public class RaceMapTests
{
    private readonly TestRace _game;
    private readonly RaceMapsService _maps;
    /// <summary>
    /// Read when the lanes are loaded, not when they are registered, so a test can switch the
    /// failure on and off midway.
    /// </summary>
    private bool _lanesAreMissing;

    public RaceMapTests()
    {
        _game = new TestRace(bind =>
        {
            // Answers by the name of the called member. What isn't listed here, such as the offset
            // of any other bot, comes back as null.
            bind.Instance(
                Stub.Of<IStaticDataProvider>(
                    static (asked, with) =>
                        asked switch
                        {
                            nameof(IStaticDataProvider.GetRaceMapConfigs) => Maps,
                            nameof(IStaticDataProvider.GetVector3) => with[0] is "bot0_spawn_offset" ? new Vector3(-3, 0, 8) : null,
                            _ => null,
                        }
                )
            );
            bind.Instance<IRemoteConfigService>(new DummyRemoteConfigService());
            bind.Instance<IBackgroundCarTrafficConfigLoader>(new Traffic());
            bind.Single<KeyedAssetProvider>();
            bind.Single<KeyedSceneLoader>();
            bind.Single<SceneLoader>();
            bind.Single<RoadLinesInfoProvider>();
            bind.Single<RaceMapsProvider>();
            // Bound as itself too, because the tests need the concrete class for loading, hiding
            // and showing.
            bind.Single<RaceMapsService>().AndItself();
            bind.Single<RaceMapSpawnPointService>();
        });
        foreach (var name in (string[])["hills", "bay"])
        {
            _game.Host.Assets.RegisterScene(name, scene => scene.Add(new SceneObject(name)));
            _game.Host.Assets.Register(
                name + "/spline",
                () =>
                    new Template(
                        name,
                        () =>
                        {
                            var item = new SceneObject(name + " spline");
                            item.Add(
                                new RaceMapProjectedSpline
                                {
                                    Curve = new RoadCurve([new(0, 0, 0), new(0, 0, 500), new(500, 0, 500), new(500, 0, 0)]),
                                }
                            );
                            return item;
                        }
                    )
            );
            // The road reaches from -6 to 10 across the spline, so its middle lies at 2. The spawn
            // test relies on this.
            _game.Host.Assets.Register(
                name + "/lanes",
                () =>
                    _lanesAreMissing
                        ? throw new InvalidOperationException("No lanes.")
                        : new RoadLinesInfoConfig([new(true, 0, new(-6, 10), [])])
            );
        }
        _maps = _game.Container.Resolve<RaceMapsService>();
    }

    [Fact]
    public void One_map_is_loaded_at_a_time_and_stays_until_another_comes()
    {
        _maps.SetCurrentRaceMap("hills");
        _game.Host.Run(_maps.LoadMapAsync());
        // Hiding must not unload the map: its scene is still expected after the second load.
        _maps.HideMap();
        _game.Host.Run(_maps.LoadMapAsync());
        Assert.NotNull(_game.Host.Scenes.Find("hills"));

        _maps.SetCurrentRaceMap("moon");
        // No config is called "moon", so the earlier selection stays.
        Assert.Equal("hills", _maps.GetCurrentRaceMap()!.MapHash);
        _maps.SetCurrentRaceMap("bay");
        _game.Host.Run(_maps.LoadMapAsync());
        _maps.ShowMap();
        Assert.Null(_game.Host.Scenes.Find("hills"));
        Assert.Equal("bay", _game.Host.Scenes.Active.Name);
    }

    [Fact]
    public void After_a_failure_nothing_is_left_and_the_next_try_loads_everything()
    {
        _maps.SetCurrentRaceMap("hills");
        _game.Host.Run(_maps.LoadMapAsync());
        _maps.SetCurrentRaceMap("bay");
        _lanesAreMissing = true;
        // The loader's own exception must reach the caller as one that can be shown to the user.
        Assert.Throws<UserFacingException>(() => _game.Host.Run(_maps.LoadMapAsync()));
        // The scene of the failed map has to go as well, although only its lanes were missing.
        Assert.Null(_game.Host.Scenes.Find("bay"));

        _lanesAreMissing = false;
        _maps.SetCurrentRaceMap("hills");
        // This map had been loaded before the failure. If the service still took it for loaded,
        // the scene and spline checked below could be missing.
        _game.Host.Run(_maps.LoadMapAsync());
        Assert.NotNull(_game.Host.Scenes.Find("hills"));
        Assert.NotNull(_maps.GetCurrentRaceMap()!.MapSpline);
    }

    [Fact]
    public void Cars_start_in_the_middle_of_the_road_and_each_map_begins_with_its_first_point()
    {
        _maps.SetCurrentRaceMap("hills");
        _game.Host.Run(_maps.LoadMapAsync());
        var starts = _game.Container.Resolve<IRaceMapSpawnPointService>();
        starts.RecalculateSpawnPointToBeRandom();
        // The first call on a map gives the first offset in its list, despite the method's name.
        Assert.Equal(100, starts.GetPlayerSpawnSplineOffsetZ());
        Assert.Equal(2, starts.GetPlayerSpawnSplineOffsetX());
        // The middle of the road at 2 plus the bot's own offset of -3.
        Assert.Equal(-1, starts.GetPvpBotSpawnSplineOffsetX(0));

        var answer = new SplinePointExtended();
        // Projects the world position back onto the spline, which has to give the same distance
        // and sideways offset again.
        _maps.GetCurrentRaceMap()!.MapSpline!.CalculateClosestPoint(starts.GetPlayerSpawnPoint().position, answer);
        Assert.Equal((100f, 2f), (MathF.Round(answer.DistanceFromStart, 1), MathF.Round(answer.OffsetX, 1)));
        Assert.Equal(0.05f, starts.GetPlayerSpawnPoint().position.Y, 0.001f);

        var seen = new HashSet<float>();
        for (var i = 0; i < 60; i++)
        {
            starts.RecalculateSpawnPointToBeRandom();
            seen.Add(starts.GetPlayerSpawnSplineOffsetZ());
        }
        // Later calls may pick any of the three. If they are equally likely, 60 draws miss one
        // less than once in a billion runs.
        Assert.Equal([100f, 200f, 300f], seen.Order());
    }

    /// <summary>
    /// The addresses must match the names registered in the constructor, or loading finds nothing.
    /// </summary>
    private static List<RaceMapSceneStrategyConfigEntity> Maps =>
        [
            .. ((string[])["hills", "bay"]).Select(static name => new RaceMapSceneStrategyConfigEntity(
                name,
                new MapConfig
                {
                    UICardConfig = new() { MapName = name },
                    ControlVariant = new()
                    {
                        MapSceneAddress = name,
                        SplineAddress = name + "/spline",
                        RoadLinesInfoConfigAddress = name + "/lanes",
                        SpawnPointSplineOffsets = [100, 200, 300],
                    },
                }
            )),
        ];

    private sealed class Traffic : IBackgroundCarTrafficConfigLoader
    {
        public Task<TrafficConfig> LoadTrafficConfigAsync(string configAddress) => Task.FromResult(new TrafficConfig());

        public void UnloadTrafficConfig(string configAddress) { }
    }
}
