using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// A driver whom the player or an opponent keeps pushing from behind takes fright, and pulls away into the next lane as soon as
/// there is room. <see cref="MoveToInitialRoadLineSystem"/> brings the car back.
/// </summary>
public sealed class GiveWayWhenPushedSystem(GameContext game, IRoadLinesInfoProvider roadLines, ITimeService time) : IExecuteSystem
{
    /// <summary>Seconds of contact until the driver gives way.</summary>
    private const float Patience = 0.5f;

    /// <summary>For this long the car pulls away, so that it does not turn across the pusher's nose.</summary>
    private const float SecondsToPullAway = 1.5f;

    /// <summary>Seconds of contact that are forgotten in a second without. The cars part again and again while one pushes.</summary>
    private const float Forgetting = 0.2f;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.BackgroundCar,
                GameMatcher.SimpleCarController,
                GameMatcher.FrontBackgroundCarData,
                GameMatcher.Size3D,
                GameMatcher.CurrentRoadLine,
                GameMatcher.TargetMovingDirectionAlongSpline,
                GameMatcher.SplineTotalTravelDistance
            )
            .WithAnyOf(GameMatcher.HitAtBack, GameMatcher.PushedDuration)
    );
    private readonly RoomInLanes _room = new(game);

    public void Execute()
    {
        foreach (var car in _cars)
        {
            if (car.Size3D.X > OvertakeSlowerCarSystem.WidestToOvertake)
                continue;
            var pushedFor = (car.hasPushedDuration ? car.PushedDuration : 0) + time.DeltaTime * (car.isHitAtBack ? 1 : -Forgetting);
            car.ReplacePushedDuration(Math.Clamp(pushedFor, 0, Patience));
            if (pushedFor <= 0)
                car.RemovePushedDuration();
            if (pushedFor < Patience || car.isChangingLine || car.SimpleCarController.IsStunned || !CanPullOut(car, out var line))
                continue;
            car.RemovePushedDuration();
            car.ChangeRoadLine(line);
            car.SimpleCarController.Flee(SecondsToPullAway);
        }
    }

    private bool CanPullOut(GameEntity car, out RoadLine line)
    {
        line = default;
        return car.FrontBackgroundCarData.DistanceToFrontCar > OvertakeSlowerCarSystem.RoomToPullOut
            && (_room.IsFreeOfPlayer(car, 1, roadLines, out line) || _room.IsFreeOfPlayer(car, -1, roadLines, out line));
    }
}
