using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// A driver whom the player bumps from behind and keeps pushing takes fright, and pulls away into the next lane as soon as there
/// is room. <see cref="MoveToInitialRoadLineSystem"/> brings the car back.
/// </summary>
public sealed class GiveWayWhenPushedSystem(GameContext game, IRoadLinesInfoProvider roadLines, ITimeService time) : IExecuteSystem
{
    /// <summary>Seconds until the driver gives way.</summary>
    private const float Patience = 1.5f;

    /// <summary>For this long the car pulls away, so that it does not turn across the pusher's nose.</summary>
    private const float SecondsToPullAway = 1.5f;

    /// <summary>
    /// Metres from this car's rear to the middle of the player's car, and between their middles sideways, up to which the player
    /// still pushes: the cars part again and again meanwhile.
    /// </summary>
    private const float AtBumper = 4,
        InLine = 1.6f;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX)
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
            if (car.Size3D.X > OvertakeSlowerCarSystem.WidestToOvertake)
                continue;
            if (!IsPlayerAtBumper(car))
            {
                if (car.hasPushedDuration)
                    car.RemovePushedDuration();
                continue;
            }
            var pushedFor = (car.hasPushedDuration ? car.PushedDuration : 0) + time.DeltaTime;
            car.ReplacePushedDuration(pushedFor);
            if (pushedFor < Patience || car.isChangingLine || car.SimpleCarController.IsStunned || !CanPullOut(car, out var line))
                continue;
            car.RemovePushedDuration();
            car.ChangeRoadLine(line);
            car.SimpleCarController.Flee(SecondsToPullAway);
        }
    }

    private bool IsPlayerAtBumper(GameEntity car)
    {
        if (_players.First is not { } player)
            return false;
        var lead = car.TargetMovingDirectionAlongSpline.Way() * (car.SplineTotalTravelDistance - player.SplineTotalTravelDistance);
        return lead > 0 && lead < car.Size3D.Z / 2 + AtBumper && MathF.Abs(car.SplineOffsetX - player.SplineOffsetX) < InLine;
    }

    private bool CanPullOut(GameEntity car, out RoadLine line)
    {
        line = default;
        return car.FrontBackgroundCarData.DistanceToFrontCar > OvertakeSlowerCarSystem.RoomToPullOut
            && (_room.HasRoomBeside(car, 1, roadLines, out line) || _room.HasRoomBeside(car, -1, roadLines, out line));
    }
}
