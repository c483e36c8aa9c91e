using Slipline.Content.Cars;
using Slipline.Engine.Data;
using Slipline.Game.Ai;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline;

/// <summary>The whole game on a road with opponents and optional battle traffic. No rule of a mode ends the race.</summary>
internal sealed class OpponentDrive : IDisposable
{
    private readonly TestDrive _drive;
    private readonly PlayerCar _car;
    private readonly IRaceMapSpawnPointService _grid;
    private readonly List<OpponentWatch> _watches = [];

    /// <summary>Stops in the countdown, with the player's car rolling as in a battle.</summary>
    public OpponentDrive(string map = "coast-day", PlayerCar? car = null, ulong seed = 1)
    {
        _car = car ?? CarList.All[0];
        _drive = new TestDrive(_car, map, waitsForGo: false);
        _grid = Get<IRaceMapSpawnPointService>();
        RandomSource.Rules.Seed(seed);

        var config = Get<IStaticDataProvider>().GetPlayerConfig();
        Player.CarController.SetIsNeutralGear(false);
        Player.AddAutoControl(config.AutoControlConfig, _grid.GetPlayerSpawnSplineOffsetX(), DirectionAlongSpline.ForwardAlongSpline);
        Player.MakeAsObstacleWhenAheadOfPathfinderAtDistance(config.DistanceFromBotFrontToBecomeObstacle);
        Player.isGameCharacterToMoveAwayFrom = true;
    }

    public GameHost Host => _drive.Host;
    public GameEntity Player => _drive.Player;
    public IRaceMapSpline Road => Get<IRaceMapSelector>().GetCurrentRaceMap()!.MapSpline!;

    /// <summary>The battle behaviour, at a given pace.</summary>
    public static BotUtilityAIConfig AtPace(float kmh) => DataFiles.Load<BotUtilityAIConfig>("battle_behaviour.json").WithPace(kmh);

    /// <summary>Full throttle up to a speed, independent of the player.</summary>
    public static BotUtilityAIConfig Steady(float kmh) =>
        new()
        {
            Functions =
            [
                new()
                {
                    When = [new(WhenType.Any)],
                    Then =
                    [
                        Set(ApplyValueType.BotTargetSpeed, kmh),
                        Set(ApplyValueType.BotThrottleInput, 1),
                        Set(ApplyValueType.BotBrakeInput, 0),
                    ],
                },
            ],
        };

    public T Get<T>()
        where T : class => _drive.Game.Resolve<T>();

    public void AddTraffic() =>
        Get<IBackgroundCarSpawnerFactory>()
            .CreateBackgroundCarSpawners(Get<IBattleModeBackgroundCarsSpawnConfigProvider>().CreateCarsSpawnConfigForSelectedRaceMap());

    public OpponentWatch AddOpponent(Difficulty difficulty) =>
        AddOpponent(Get<IPvpBotAiConfigProvider>().FindAdaptiveBehaviourConfigForDifficulty(difficulty));

    /// <summary>Adds an opponent at the next grid position. Its car is the player's, unless another look is given.</summary>
    public OpponentWatch AddOpponent(
        BotUtilityAIConfig behaviour,
        PvpBotInteractability interactability = PvpBotInteractability.WithCollisions,
        OpponentLook? look = null
    )
    {
        var place = _watches.Count;
        var bot = Host.Run(
            Get<IPvpBotFactory>()
                .CreateBotWithAdaptiveBehaviourAsync(
                    interactability,
                    (look ?? OpponentLooks.All.First(other => other.Car.Hash == _car.Hash)).Hash,
                    _grid.GetPvpBotSpawnPoint(place),
                    _grid.GetPvpBotSpawnSplineOffsetX(place),
                    _grid.GetPvpBotSpawnSplineOffsetZ(place),
                    behaviour,
                    defaultRelativePower: 0
                )
        );
        Host.RunFrames(1);
        _watches.Add(new OpponentWatch(bot, Player));
        return _watches[^1];
    }

    public void WaitForGo() => _drive.WaitForGo();

    /// <summary>Lets the player's car steer itself along its line, at full throttle up to a speed.</summary>
    public void Cruise(float kmh)
    {
        Player.isAutoControl = true;
        Player.CarController.SetMaxSpeedKmh(kmh);
    }

    /// <summary>Drives one lap with a ghost at a constant speed, while the player stays behind.</summary>
    public OpponentWatch DriveLap(float kmh, float frameSeconds)
    {
        const float longestLap = 600;
        var watch = AddOpponent(Steady(kmh), PvpBotInteractability.Ghost);
        var finish = watch.Bot.SplineTotalTravelDistance + Road.SplineLength;
        while (watch.Bot.SplineTotalTravelDistance < finish)
        {
            if (watch.Seconds > longestLap)
                throw new TimeoutException("The opponent does not finish its lap.");
            Run(frameSeconds, frameSeconds: frameSeconds);
        }
        return watch;
    }

    /// <summary>Without a driver, all controls are released.</summary>
    public void Run(float seconds, Driver? driver = null, float frameSeconds = TestGame.FrameSeconds)
    {
        var road = Road;
        for (var frames = (int)MathF.Round(seconds / frameSeconds); frames > 0; frames--)
        {
            driver?.Drive(Host.Input, Player, road);
            Host.Frame(frameSeconds);
            foreach (var watch in _watches)
                watch.Look(frameSeconds);
        }
    }

    /// <summary>Moves a car to a position in road coordinates, with a speed along the road.</summary>
    public void Place(GameEntity car, float distance, float offset, float kmh)
    {
        var point = Road.CalculatePointAtDistance(distance, new Vector3(offset, 0, 0));
        car.CarController.Teleport(Host.Physics.SnapToGround(point.Position) + Vector3.UnitY * 0.02f, point.Rotation);
        car.Rigidbody.Velocity = point.Forward * kmh.FromKMHToMeterPerSecond();
        car.isRelocated = true;
        if (car.isPvpBot)
            car.ReplaceSplineTargetOffsetX(offset).ReplacePreviousSplineTargetOffsetX(offset);
    }

    public void Dispose() => _drive.Dispose();

    private static ThenDTO Set(ApplyValueType target, float value) =>
        new()
        {
            take = TakeValueType.ZeroValue,
            Modify = ValueModifierType.Add,
            ModifyValue = value,
            ApplyTo = target,
        };
}
