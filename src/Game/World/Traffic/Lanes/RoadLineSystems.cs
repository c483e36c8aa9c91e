/*
 * Steers traffic cars between lanes through components on the car instead of direct calls. The
 * systems that choose a lane set CurrentRoadLine and the ChangingLine flag;
 * ProcessRoadLineChangeSystem then slides SplineTargetOffsetX across and clears the flag. Until
 * then the system that keeps cars centred skips them, or the offset would jump straight to the new
 * lane. A change forced by a lane's end skips both the signalling and the check for room, while
 * the return to the initial lane needs both.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.World;

/// <summary>Moves cars from a lane that ends to the one beside it.</summary>
public sealed class ChangeRoadLineIfLineEndSystem(GameContext game, IRoadLinesInfoProvider roadLines) : IExecuteSystem
{
    /// <summary>
    /// Cars already changing lanes are included, so one whose new lane is about to end is
    /// redirected. ChangeRoadLine drops a pending signal, so such a car moves at once and at
    /// SidewaysSpeed.
    /// </summary>
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.TargetMovingDirectionAlongSpline,
            GameMatcher.CurrentRoadLine,
            GameMatcher.SplineTravelDistanceInLoop
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var (distance, direction, line) = (car.SplineTravelDistanceInLoop, car.TargetMovingDirectionAlongSpline, car.CurrentRoadLine);
            // The lane must continue for about 97 m in the car's direction: from 500 m that is up
            // to 597 m, or down to 403 m against the spline.
            if (!roadLines.IsLineChangeRequired(distance, direction, line))
                continue;
            // If no neighbouring lane continues either, the car stays in its lane.
            if (line.TryGetLineAtLeft(out var outer) && !roadLines.IsLineChangeRequired(distance, direction, outer))
                car.ChangeRoadLine(outer);
            else if (line.TryGetLineAtRight(out var inner) && !roadLines.IsLineChangeRequired(distance, direction, inner))
                car.ChangeRoadLine(inner);
        }
    }
}

/// <summary>Returns a car to its initial lane once that exists again, the car is not overtaking, and there is room.</summary>
public sealed class MoveToInitialRoadLineSystem(GameContext game, IRoadLinesInfoProvider roadLines, IStaticDataProvider staticData)
    : IExecuteSystem
{
    /// <summary>
    /// Without the ChangingLine exclusion, a car going from lane 3 to 1 would be sent on to 1 while
    /// still signalling for 2.
    /// </summary>
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.BackgroundCar,
                GameMatcher.InitialRoadLine,
                GameMatcher.CurrentRoadLine,
                GameMatcher.TargetMovingDirectionAlongSpline,
                GameMatcher.SplineTravelDistanceInLoop
            )
            .NoneOf(GameMatcher.OvertakePlayerCooldown, GameMatcher.ChangingLine)
    );
    private readonly RoomInLanes _room = new(game);

    public void Execute()
    {
        foreach (var car in _cars)
        {
            if (car.CurrentRoadLine == car.InitialRoadLine)
                continue;
            // The look-ahead matches ChangeRoadLineIfLineEndSystem, so a car does not return to a
            // lane which that system would make it leave again at once.
            if (roadLines.IsLineChangeRequired(car.SplineTravelDistanceInLoop, car.TargetMovingDirectionAlongSpline, car.InitialRoadLine))
                continue;
            var traffic = staticData.GetBackgroundCarConfig();
            // One lane at a time, since a driver checks only the next lane for room.
            var next = car.CurrentRoadLine + Math.Sign(car.InitialRoadLine - car.CurrentRoadLine);
            // Room means 18 m behind and 18 m plus FromDistance ahead, now and over the next 3
            // seconds. With a FromDistance of 30, a car 40 m ahead at equal speed blocks the
            // return, since 40 is less than 48. A refused car is checked again on the next run.
            if (_room.HasRoom(car, next, traffic.OvertakeCarConfig.FromDistance) && !_room.WouldSurpriseRacer(car))
                car.SignalRoadLineChange(next, traffic.SignalDuration);
        }
    }
}

/// <summary>Moves the target offset of a car gradually into its new lane.</summary>
public sealed class ProcessRoadLineChangeSystem(GameContext game, IRoadLinesInfoProvider roadLines, ITimeService time) : IExecuteSystem
{
    /// <summary>m/s.</summary>
    private const float SidewaysSpeed = 5;

    /// <summary>m/s.</summary>
    private const float SidewaysSpeedAtLeisure = 2.2f;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.ChangingLine,
            GameMatcher.CurrentRoadLine,
            GameMatcher.SplineTargetOffsetX,
            GameMatcher.TargetMovingDirectionAlongSpline,
            GameMatcher.SplineTravelDistanceInLoop
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            if (car.hasSignalDuration && car.SignalDuration > 0)
            {
                // The countdown stops at 0 and the component stays, because its presence selects
                // SidewaysSpeedAtLeisure below. Removing it here would make the car cross at 5 m/s
                // instead of 2.2.
                car.ReplaceSignalDuration(MathF.Max(0, car.SignalDuration - time.DeltaTime));
                continue;
            }
            var (distance, direction, line) = (car.SplineTravelDistanceInLoop, car.TargetMovingDirectionAlongSpline, car.CurrentRoadLine);
            // A lane that is missing here has no offset to steer to, so the change is ended and
            // the car keeps the offset it has reached.
            if (!roadLines.HasRoadLineAtDistance(distance, direction, line))
            {
                car.CompleteRoadLineChange();
                continue;
            }
            // Read anew on each run, so the car follows a lane that bends sideways. PlaceInLine is
            // added as in the centring system, which therefore takes over without a jump.
            var target = roadLines.GetRoadLineOffsetXAtDistance(distance, direction, line) + car.PlaceInLine;
            var offset = Smoothing.MoveTowards(
                car.SplineTargetOffsetX,
                target,
                time.DeltaTime * (car.hasSignalDuration ? SidewaysSpeedAtLeisure : SidewaysSpeed)
            );
            // The new lane's speed applies only from here on, not while the car is still
            // signalling.
            car.ReplaceTargetSpeed(roadLines.GetRoadLineSpeedAtDistance(distance, direction, line) * car.LineSpeedMultiplier)
                .ReplaceSplineTargetOffsetX(offset);
            // Exact equality relies on MoveTowards ending on the target itself; a 3.5 m shift
            // takes about 0.7 s, or 1.6 s at leisure.
            if (offset == target)
                car.CompleteRoadLineChange();
        }
    }
}

/// <summary>
/// Keeps the target offset in the middle of the lane as the lane moves sideways. Where the lane has ended, the offset stays.
/// </summary>
public sealed class UpdateBackgroundCarTargetOffsetXWhenNotChaningLines(GameContext game, IRoadLinesInfoProvider roadLines) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.BackgroundCar,
                GameMatcher.SplineTravelDistanceInLoop,
                GameMatcher.TargetMovingDirectionAlongSpline,
                GameMatcher.CurrentRoadLine
            )
            .NoneOf(GameMatcher.ChangingLine)
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var (distance, direction, line) = (car.SplineTravelDistanceInLoop, car.TargetMovingDirectionAlongSpline, car.CurrentRoadLine);
            if (roadLines.HasRoadLineAtDistance(distance, direction, line))
                car.ReplaceSplineTargetOffsetX(roadLines.GetRoadLineOffsetXAtDistance(distance, direction, line) + car.PlaceInLine);
        }
    }
}

/// <summary>Updates the speed on roads whose lanes change it along the way. No race uses it yet.</summary>
public sealed class FetchRoadLineTargetSpeedSystem(GameContext game, IRoadLinesInfoProvider roadLines) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.SplineTravelDistanceInLoop,
            GameMatcher.TargetMovingDirectionAlongSpline,
            GameMatcher.CurrentRoadLine
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var (distance, direction, line) = (car.SplineTravelDistanceInLoop, car.TargetMovingDirectionAlongSpline, car.CurrentRoadLine);
            // Where the lane is missing, the last target speed stays.
            if (roadLines.HasRoadLineAtDistance(distance, direction, line))
                car.ReplaceTargetSpeed(roadLines.GetRoadLineSpeedAtDistance(distance, direction, line));
        }
    }
}
