/*
 * Builds the player entity step by step, with one object standing behind all the step interfaces.
 * CreatePlayerCarAsync has to finish first, because it loads the car, creates the entity and sets
 * the fields that the other steps change. The steps then only add or replace components, and Build
 * returns the same entity. The view is already scheduled by then, and RegisterPlayerSystem reads
 * PlayerSpawnParams and the HP once it has spawned, so the choices should follow without delay.
 */
using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.Garage;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

public sealed class PlayerCarFactory(
    IIdentifierService identifiers,
    IStaticDataProvider staticData,
    IPlayerCarSkinController cars,
    IPlayerCarLoader carLoader,
    IPlayerLineAssistService lineAssist,
    IDriverFactory drivers,
    IGameCameraFactory cameras,
    ICloseCallFactory closeCalls,
    IDriftTrackerFactory driftTrackers,
    IDriftSpinTrackerFactory spinTrackers
)
    : IPlayerCarFactory,
        IPlayerCarFactoryTractionParam,
        IPlayerCarFactoryTravelDistanceParam,
        IPlayerCarFactoryObstacleParam,
        IPlayerCarFactoryHpParam
{
    private const int FullHp = 100;
    /// <summary>
    /// 1.5 km/h in metres per second, about 0.42.
    /// </summary>
    private const float SameSpeedThreshold = 1.5f / 3.6f;

    /// <summary>
    /// The car under construction. A new call of CreatePlayerCarAsync replaces it, so the steps of
    /// two cars must not be interleaved.
    /// </summary>
    private GameEntity _player = null!;
    private MetaEntity _driftTracker = null!;

    /// <summary>
    /// The car is loaded before the entity exists, so a failed load leaves no half-built player.
    /// The close call needs the entity's id and therefore comes after it. The caller gets the next
    /// step only when the driver pool has been prewarmed too.
    /// </summary>
    public async Task<IPlayerCarFactoryTractionParam> CreatePlayerCarAsync(WorldPoint spawnPoint, float splineOffsetZ)
    {
        var car = await carLoader.LoadAsync(cars.GetSelectedSkinHash());
        _player = CreatePlayer(car.Template!, spawnPoint, splineOffsetZ);
        closeCalls.CreateCloseCallForEntity(_player.Id, staticData.GetFloat(StaticDataKeys.CloseCallDuration));
        _driftTracker = driftTrackers.CreateDriftTracker();
        spinTrackers.CreateDrift360Tracker();
        spinTrackers.CreateDriftDonutsTracker();
        cameras.CreateGameCamera();
        await drivers.PrewarmPoolAsync(DriverFactory.PlayerKey);
        return this;
    }

    /// <summary>
    /// Copies the current parameters and changes one flag, so traction and neutral gear can be
    /// chosen in any order without undoing each other.
    /// </summary>
    public IPlayerCarFactoryTravelDistanceParam WithRacingTraction() =>
        Spawn(_player.PlayerSpawnParams with { IsDriftModeTurnedOnWhenSpawn = false });

    public IPlayerCarFactoryTravelDistanceParam WithDriftTraction() =>
        Spawn(_player.PlayerSpawnParams with { IsDriftModeTurnedOnWhenSpawn = true });

    public IPlayerCarFactory WithNeutralGearWhileCountdown() =>
        Spawn(_player.PlayerSpawnParams with { IsNeutralGearWhileCountdown = true });

    public IPlayerCarFactoryObstacleParam WithTravelDistanceBasedOnPositionChange() => Measure(TravelDistanceAlgorithmType.PositionChange);

    public IPlayerCarFactoryObstacleParam WithTravelDistanceBasedOnSpline() => Measure(TravelDistanceAlgorithmType.Spline);

    /// <summary>
    /// Sets two separate marks: an obstacle within the configured distance ahead of a pathfinder,
    /// and a character that others move away from. AsNonObstacle leaves both unset.
    /// </summary>
    public IPlayerCarFactoryHpParam AsObstacle()
    {
        _player.MakeAsObstacleWhenAheadOfPathfinderAtDistance(staticData.GetPlayerConfig().DistanceFromBotFrontToBecomeObstacle);
        _player.isGameCharacterToMoveAwayFrom = true;
        return this;
    }

    /// <summary>
    /// The condition is evaluated once, during this call. A later change of its result does not
    /// affect the car.
    /// </summary>
    public IPlayerCarFactoryHpParam AsObstacleWhen(Func<bool> condition) => condition() ? AsObstacle() : AsNonObstacle();

    public IPlayerCarFactoryHpParam AsNonObstacle() => this;

    public IPlayerCarFactoryHpParam AsNonObstacleWhen(Func<bool> condition) => condition() ? AsNonObstacle() : AsObstacle();

    public IPlayerCarFactory WithHP()
    {
        _player.InitializeHp(FullHp);
        return this;
    }

    public IPlayerCarFactory WithDamageReceiver()
    {
        _player.InitializeDamageReceiver();
        return this;
    }

    public IPlayerCarFactory WithNoHpAndDamageReceiver() => this;

    /// <summary>
    /// While AutoControl is present, ReadInputWhenNoAutoControlSystem passes over this car, so the
    /// player's input does not reach it.
    /// </summary>
    public IPlayerCarFactory WithAutoControlWhileCountdown(float splineOffsetX)
    {
        _player.AddAutoControl(staticData.GetPlayerConfig().AutoControlConfig, splineOffsetX, DirectionAlongSpline.ForwardAlongSpline);
        return this;
    }

    /// <summary>
    /// Changes the drift tracker and not the car, which is why the factory keeps a reference to it.
    /// </summary>
    public IPlayerCarFactory WithDriftUI()
    {
        _driftTracker.isShowUI = true;
        return this;
    }

    public GameEntity Build() => _player;

    private GameEntity CreatePlayer(Template<EntityView> template, WorldPoint spawnPoint, float splineOffsetZ)
    {
        var player = CreateEntity.Empty().AddId(identifiers.Next());
        player.isPlayer = player.isGameCharacter = true;
        // Starts with both flags false. The component has to exist from the start, as the later
        // steps copy it and RegisterPlayerSystem matches on it.
        player.AddPlayerSpawnParams(default);
        player.ReadPositionFromTransform().ReadRotationFromTransform().ReadForwardFromTransform();
        player.isHitableWithBackgroundCar = true;
        player.isLineAssistEnabled = lineAssist.IsLineAssistEnabled();
        // OncomingLanesIntent treats a player without this component as not having steered left.
        player.AddSteeredLeftDuration(0);
        // Marks each contact as the player's. PlayerHits relies on this mark to find the
        // collisions to count.
        player.RegisterCollisionCallbacks(static contact => contact.isPlayerCollisionCallback = true, RegisterCollisionType.Enter);
        player.RegisterTriggerCallbacks(
            static contact => contact.isPlayerTriggerCallback = true,
            RegisterTriggerType.Enter,
            RegisterTriggerType.Exit
        );
        player.TrackSplineTravelDistance(splineOffsetZ).TrackSplineOffsetX().TrackMovingDirectionAlongSpline();
        // UpdatePlayerNoThrottleDurationSystem only handles entities that already have this
        // component, so it is added here at zero.
        player.AddNoThrottleDuration(0);
        player.isReadSpeedFromRigidbody = true;
        player.TrackMaxReachedSpeed(SameSpeedThreshold);
        player.StartTrackDrivingPerfect();
        player.AddRadialBlurSpeedRangeKmh(staticData.GetPlayerConfig().RadialBlurSpeedRangeKmh);
        return player.ScheduleSpawnView(template, spawnPoint.position, spawnPoint.rotation);
    }

    private PlayerCarFactory Spawn(PlayerSpawnParams how)
    {
        _player.ReplacePlayerSpawnParams(how);
        return this;
    }

    private PlayerCarFactory Measure(TravelDistanceAlgorithmType how)
    {
        _player.ReplaceTrackTravelDistanceAlgorithmAfterCountdownFinish(how);
        return this;
    }
}
