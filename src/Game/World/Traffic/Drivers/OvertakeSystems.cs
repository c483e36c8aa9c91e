/*
 * Takes a slow car behind the player through three states: waiting to decide, changing lanes, and
 * a period in which it ignores the player. The first system starts the wait, the second ends it
 * with a lane change or nothing, and the third ends the period after a change. Two cooldown
 * components hold the state, and a car does not carry both at once, since the first system skips
 * cars with either and the second removes one before adding the other.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.World;

// Lets a car that is held up by the player overtake after a while, and stay in the other lane for some time.

public sealed class SetOvertakePlayerDesicionCooldownSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BackgroundCar, GameMatcher.SimpleCarController, GameMatcher.FrontPlayerCarData)
            .NoneOf(GameMatcher.OvertakePlayerDecisionCooldown, GameMatcher.OvertakePlayerCooldown)
    );

    public void Execute()
    {
        if (_cars.Count == 0)
            return;
        var overtake = staticData.GetBackgroundCarConfig().OvertakePlayerConfig;
        foreach (var car in _cars)
        {
            // Both have to hold to start a wait: low speed and a player close ahead. Later only
            // the speed is checked again.
            if (
                car.SimpleCarController.SpeedKmh < overtake.OvertakeBelowSpeedKmh
                && car.FrontPlayerCarData.DistanceToFrontCar < overtake.OvertakePlayerFromDistance
            )
                car.AddOvertakePlayerDecisionCooldown(overtake.OvertakeDecisionDuration.GetRandomValue());
        }
    }
}

public sealed class UpdateOvertakePlayerDesicionCooldownSystem(
    GameContext game,
    IStaticDataProvider staticData,
    ITimeService time,
    IRandomService random,
    IRoadLinesInfoProvider roadLines
) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.SimpleCarController,
            GameMatcher.OvertakePlayerDecisionCooldown,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.TargetMovingDirectionAlongSpline,
            GameMatcher.CurrentRoadLine,
            GameMatcher.FrontPlayerCarData,
            GameMatcher.FrontBackgroundCarData
        )
    );
    private readonly RoomInLanes _room = new(game);

    public void Execute()
    {
        if (_cars.Count == 0)
            return;
        var overtake = staticData.GetBackgroundCarConfig().OvertakePlayerConfig;
        foreach (var car in _cars)
        {
            var left = car.OvertakePlayerDecisionCooldown - time.DeltaTime;
            var isSlow = car.SimpleCarController.SpeedKmh < overtake.OvertakeBelowSpeedKmh;
            // A car that picks up speed falls through here before its time is up, and loses its
            // wait without changing lanes.
            if (isSlow && left > 0)
            {
                car.ReplaceOvertakePlayerDecisionCooldown(left);
                continue;
            }
            // Removed whatever the outcome. If no lane is free, the first system can start a new
            // random wait, so the driver tries again later rather than in every step.
            car.RemoveOvertakePlayerDecisionCooldown();
            if (isSlow && !car.isChangingLine && WantsToOvertake(car, overtake) && TryFindLine(car, out var line))
            {
                // From now on this cooldown also keeps
                // CalculateBackgroundCarThrottleBrakeWhenNoHit from braking for the player, so the
                // car can pass.
                car.AddOvertakePlayerCooldown(overtake.OvertakeDuration);
                car.ChangeRoadLine(line);
            }
        }
    }

    /// <summary>
    /// The player directly ahead is reason enough. Behind another car the driver overtakes only
    /// with the configured probability.
    /// </summary>
    private bool WantsToOvertake(GameEntity car, OvertakeConfigEntity overtake) =>
        car.IsPlayerNearestAhead() || random.IsTrueWithProbability01(overtake.OvertakeProbabilityWhenBehindOtherCar);

    private bool TryFindLine(GameEntity car, out RoadLine line)
    {
        // The first side is drawn at random so that cars do not all favour one; the other is tried
        // if it is not free.
        var first = random.IsTrueWithProbability01(0.5f) ? -1 : 1;
        return IsFree(car, first, out line) || IsFree(car, -first, out line);
    }

    /// <summary>
    /// The room check has to come first because it yields the line whose offset is needed next. The
    /// player is then looked for where this car would end up: the middle of that line plus the
    /// car's own place within it.
    /// </summary>
    private bool IsFree(GameEntity car, int beside, out RoadLine line) =>
        _room.HasRoomBeside(car, beside, roadLines, out line)
        && !_room.IsPlayerAt(
            roadLines.GetRoadLineOffsetXAtDistance(car.SplineTotalTravelDistance, car.TargetMovingDirectionAlongSpline, line)
                + car.PlaceInLine
        );
}

public sealed class ExpirePlayerOvertakeCooldownSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.OvertakePlayerCooldown)
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var left = car.OvertakePlayerCooldown - time.DeltaTime;
            // Removal makes the car brake for the player again and lets it start a new wait.
            if (left > 0)
                car.ReplaceOvertakePlayerCooldown(left);
            else
                car.RemoveOvertakePlayerCooldown();
        }
    }
}
