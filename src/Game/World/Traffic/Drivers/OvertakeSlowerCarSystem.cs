using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.World;

/// <summary>
/// Lets a driver overtake a slower car: after some patience the driver waits for room in the next lane inwards, signals and
/// changes lanes. <see cref="MoveToInitialRoadLineSystem"/> brings the car back.
/// </summary>
public sealed class OvertakeSlowerCarSystem(
    GameContext game,
    IStaticDataProvider staticData,
    IRoadLinesInfoProvider roadLines,
    ITimeService time
) : IExecuteSystem
{
    /// <summary>Metres that are needed to steer past the other car's rear.</summary>
    internal const float RoomToPullOut = 9;

    /// <summary>Metres. Wider vehicles do not overtake: beside another car they would leave no way through.</summary>
    private const float MaxWidthToOvertake = 2.1f;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.BackgroundCar,
                GameMatcher.SimpleCarController,
                GameMatcher.FrontBackgroundCarData,
                GameMatcher.Speed,
                GameMatcher.Size3D
            )
            .NoneOf(GameMatcher.ChangingLine)
    );
    private readonly RoomInLanes _room = new(game);

    public void Execute()
    {
        if (_cars.Count == 0)
            return;
        var traffic = staticData.GetBackgroundCarConfig();
        foreach (var car in _cars)
        {
            if (car.Size3D.X > MaxWidthToOvertake || !IsBehindSlowerCar(car, traffic.OvertakeCarConfig))
                continue;
            var left = car.hasOvertakeCarDecisionCooldown
                ? car.OvertakeCarDecisionCooldown - time.DeltaTime
                : traffic.OvertakeCarConfig.DecisionDuration.GetRandomValue();
            car.ReplaceOvertakeCarDecisionCooldown(left);
            if (left > 0 || !CanPullOut(car, out var line))
                continue;
            car.RemoveOvertakeCarDecisionCooldown();
            car.SignalRoadLineChange(line, traffic.SignalDuration);
        }
    }

    private static bool IsBehindSlowerCar(GameEntity car, OvertakeCarConfigEntity overtake)
    {
        var (distance, closing) = car.FrontBackgroundCarData;
        var othersSpeed = car.SimpleCarController.Speed - closing;
        return distance < overtake.FromDistance && (car.Speed - othersSpeed).FromMeterPerSecondToKMH() > overtake.SpeedDifferenceToAct;
    }

    private bool CanPullOut(GameEntity car, out RoadLine line) =>
        car.CurrentRoadLine.TryGetLineAt(1, out line)
        && car.FrontBackgroundCarData.DistanceToFrontCar > RoomToPullOut
        && !roadLines.IsLineChangeRequired(car.SplineTotalTravelDistance, car.TargetMovingDirectionAlongSpline, line)
        && _room.HasRoom(car, line)
        && !_room.WouldSurpriseRacer(car);
}
