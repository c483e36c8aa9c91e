using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// A driver whom the player or an opponent bumps from behind and keeps pushing takes fright, and pulls away into the next lane as
/// soon as there is room. <see cref="MoveToInitialRoadLineSystem"/> brings the car back.
/// </summary>
public sealed class GiveWayWhenPushedSystem(GameContext game, IRoadLinesInfoProvider roadLines, ITimeService time) : IExecuteSystem
{
    /// <summary>Width in metres from which a vehicle is a lorry or a bus, which changes lanes calmly.</summary>
    private const float Wide = 2.35f;

    /// <summary>Seconds until the driver of a car or van gives way.</summary>
    private const float Patience = 1;

    /// <summary>Seconds until the driver of a lorry or bus gives way.</summary>
    private const float PatienceWhenWide = 4;

    /// <summary>For this long the car pulls away, so that it does not turn across the pusher's nose.</summary>
    private const float SecondsToPullAway = 1.5f;

    /// <summary>
    /// Metres from this car's rear to the middle of the pusher's car up to which it still pushes: the cars part again and again meanwhile.
    /// </summary>
    private const float AtBumper = 4;

    /// <summary>Metres between their middles sideways up to which it still pushes.</summary>
    private const float InLine = 1.6f;

    private readonly Group<GameEntity> _racers = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX)
            .WithAnyOf(GameMatcher.Player, GameMatcher.PvpBot)
    );
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.BackgroundCar,
                GameMatcher.SimpleCarController,
                GameMatcher.FrontBackgroundCarData,
                GameMatcher.Size3D,
                GameMatcher.CurrentRoadLine,
                GameMatcher.TargetMovingDirectionAlongSpline,
                GameMatcher.SplineTotalTravelDistance,
                GameMatcher.SplineOffsetX
            )
            .WithAnyOf(GameMatcher.HitAtBack, GameMatcher.PushedDuration)
    );
    private readonly RoomInLanes _room = new(game);

    public void Execute()
    {
        foreach (var car in _cars)
        {
            if (!IsRacerAtBumper(car))
            {
                if (car.hasPushedDuration)
                    car.RemovePushedDuration();
                continue;
            }
            var pushedFor = (car.hasPushedDuration ? car.PushedDuration : 0) + time.DeltaTime;
            car.ReplacePushedDuration(pushedFor);
            var isWide = car.Size3D.X > Wide;
            if (
                pushedFor < (isWide ? PatienceWhenWide : Patience)
                || car.isChangingLine
                || car.SimpleCarController.IsStunned
                || !CanPullOut(car, out var line)
            )
                continue;
            car.RemovePushedDuration();
            car.ChangeRoadLine(line);
            if (!isWide)
                car.SimpleCarController.Flee(SecondsToPullAway);
        }
    }

    private bool IsRacerAtBumper(GameEntity car)
    {
        var way = car.TargetMovingDirectionAlongSpline.Way();
        foreach (var racer in _racers)
        {
            var lead = way * (car.SplineTotalTravelDistance - racer.SplineTotalTravelDistance);
            if (lead > 0 && lead < car.Size3D.Z / 2 + AtBumper && MathF.Abs(car.SplineOffsetX - racer.SplineOffsetX) < InLine)
                return true;
        }
        return false;
    }

    private bool CanPullOut(GameEntity car, out RoadLine line)
    {
        line = default;
        return car.FrontBackgroundCarData.DistanceToFrontCar > OvertakeSlowerCarSystem.RoomToPullOut
            && (_room.CanSqueezeInBeside(car, 1, roadLines, out line) || _room.CanSqueezeInBeside(car, -1, roadLines, out line));
    }
}
