/*
 * Builds a playable free ride in its constructor: a race container, the named map with its traffic
 * settings, the running systems, a player and the car spawners. The order of these steps matters,
 * as later ones use Race, Map and the configured TestMap. Afterwards the caller runs frames on
 * Race.Host, in which Weaver moves the player while the traffic systems handle the Cars. AheadOf
 * and Keep let a test measure the drive or take over the steering.
 */
using Slipline.Content;
using Slipline.Content.Maps;
using Slipline.Engine.Physics;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline;

/// <summary>A shipped road full of traffic, and a player who weaves through it at a constant speed, without rendering.</summary>
public sealed class TrafficDrive
{
    /// <param name="gaps">Factor for the gaps between cars, relative to the preset for the slowest car.</param>
    public TrafficDrive(
        string map,
        float speedKmh,
        TrafficDensityPreset density = TrafficDensityPreset.Moderate,
        TrafficSpeedPreset pace = TrafficSpeedPreset.Normal,
        ulong seed = 1,
        float gaps = 1
    )
    {
        Race = new TestRace(
            static bind =>
            {
                bind.Single<KeyedAssetProvider>();
                bind.Instance<IRemoteConfigService>(new DummyRemoteConfigService());
                bind.Single<SOStaticDataProvider>().As<IFirstPassLoader, IStaticDataProvider>();
                bind.Single<PlatformRandomService>();
                bind.Single<RoadLinesInfoProvider>();
                bind.Single<CountdownStatusService>();
                bind.Single<BackgroundCarPool>();
                bind.Single<BackgroundCarTrafficConfigLoader>();
                bind.Single<BackgroundCarFactory>();
                bind.Single<BackgroundCarInfoProvider>();
                bind.Single<BackgroundCarSpawnerFactory>();
                bind.Single<FreeRideBackgroundCarsSpawnConfigProvider>();
            },
            GameContent.Register,
            seed
        );

        Map = OpenMap.Load(Race.Host, map);
        // Gives the game's services the loaded curve as a spline component. Its initialisation is
        // run to the end here, because TestMap and the line data use the road next.
        var road = Map.Scene.Add(new SceneObject("spline")).Add(new RaceMapProjectedSpline { Curve = Map.Curve });
        Race.Host.Run(road.InitializeAsync());
        var current = Race.Container.Resolve<TestMap>();
        current.OtherRoad = road;
        // The part of the hash before the first hyphen names the settings: "a-b" and "a-c" both
        // load maps/a/traffic. A hash without a hyphen is used whole.
        current.TrafficConfig = Race.Host.Run(
            Race.Container.Resolve<IBackgroundCarTrafficConfigLoader>().LoadTrafficConfigAsync($"maps/{Map.Hash.Split('-')[0]}/traffic")
        );
        Race.Container.Resolve<IRoadLinesInfoProvider>().ActualizeData(Map.Lanes, road);

        Race.Start<TrafficFrame, TrafficStep>();
        Player = CreatePlayer(speedKmh / 3.6f);
        var setUp = Race
            .Container.Resolve<IFreeRideBackgroundCarsSpawnConfigProvider>()
            .CreateCarsSpawnConfigForSelectedRaceMap(pace, density);
        // The gaps are scaled in the configuration before the spawners are created from it. A
        // factor of 1 keeps the preset.
        foreach (var line in setUp.RoadLinesSpawnConfigs)
            line.MultiplyDistanceBetweenCars(gaps);
        Race.Container.Resolve<IBackgroundCarSpawnerFactory>().CreateBackgroundCarSpawners(setUp);
        // Weaver hands this group to its gap finder, so it has to be assigned before the first
        // frame runs.
        Cars = Race.Contexts.game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.View, GameMatcher.SplineOffsetX));
        // The player's view is only scheduled so far. Driver is set when that view is built, so a
        // frame has to pass before Keep can be used.
        Race.Host.RunFrames(1);
    }

    public TestRace Race { get; }
    public OpenMap Map { get; }
    public GameEntity Player { get; }
    public Weaver Driver { get; private set; } = null!;
    public Engine.Entities.Group<GameEntity> Cars { get; }

    /// <summary>Distance ahead of the player in metres, for either driving direction.</summary>
    public float AheadOf(GameEntity car) => car.SplineTotalTravelDistance - Player.SplineTotalTravelDistance;

    /// <summary>Keeps the player on one line from now on, without avoiding anything.</summary>
    public void Keep(float offset, float speedKmh)
    {
        (Driver.Line, Driver.Speed) = (offset, speedKmh / 3.6f);
        // The entity holds a speed of its own next to the driver's, and the two must agree for
        // systems that read the entity.
        Player.ReplaceSpeed(Driver.Speed);
    }

    private GameEntity CreatePlayer(float speed)
    {
        const float start = 60;
        var size = new Vector3(1.8f, 1.3f, 4.4f);
        var template = new Template<EntityView>(
            "player",
            () =>
            {
                var car = new SceneObject("player") { Layer = Layers.Player };
                car.Add(new RigidBody { IsKinematic = true, Mass = 1400 });
                // The box spans 0.15 m to 1.45 m above the car's origin: 0.8 m plus or minus half
                // of 1.3 m.
                car.Add(new BoxCollider { Size = size, Center = new(0, 0.8f, 0) });
                Driver = car.Add(new Weaver(this, start) { Speed = speed });
                car.Add<TransformRegistrar>();
                car.Add<RigidbodyRegistrar>();
                car.Add(new Size3DRegistrar(size));
                car.Add<EntityView>();
                return car;
            }
        );
        // Weaver starts with the same distance and offset, so its first step does not make the car
        // jump.
        var (position, rotation) = Map.PlaceAt(start, Lanes.Of(Map.Hash).Home);
        var player = CreateEntity
            .Empty()
            .AddId(-1)
            .AddSpeed(speed)
            .ReadPositionFromTransform()
            .ReadForwardFromTransform()
            .TrackSplineOffsetX()
            .TrackSplineTravelDistance(start, Map.Curve.Length)
            .TrackMovingDirectionAlongSpline()
            .ScheduleSpawnView(template, position, rotation);
        // The camera moves with the player.
        player.isPlayer = player.isGameCamera = player.isHitableWithBackgroundCar = true;
        return player;
    }

    /// <summary>
    /// The features for each frame. Views are bound first, and cleanup and destruction come last,
    /// so that the features between them still find the frame's callbacks and entities.
    /// </summary>
    public sealed class TrafficFrame : Feature
    {
        public TrafficFrame(ISystemFactory systems)
            : base(systems)
        {
            Add<BindEntityViewFeature>();
            Add<TransformFeature>();
            Add<SplineFeature>();
            Add<DistanceFeature>();
            Add<SpeedFeature>();
            Add<AutoControlFeature>();
            Add<BackgroundCarFeature>();
            Add<CleanupEntityCallbacksFeature>();
            Add<DestructEntityFeature>();
        }
    }

    /// <summary>
    /// The counterpart for fixed steps. Collision callbacks without a receiver are dropped before
    /// the background cars are handled, and the rest are cleaned up at the end.
    /// </summary>
    public sealed class TrafficStep : Feature
    {
        public TrafficStep(ISystemFactory systems)
            : base(systems)
        {
            Add<DestroyCollisionCallbacksWithMissingReceiversFeature>();
            Add<BackgroundCarFeature_FixedUpdate>();
            Add<CleanupEntityViewSpawnedFixedUpdateCallbackSystem>();
            Add<CleanupCollisionCallbacksFeature>();
        }
    }
}
