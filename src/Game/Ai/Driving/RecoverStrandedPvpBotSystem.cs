/*
 * Measures how long each opponent has been stranded and requests a teleport once that time is up.
 * The time is kept on the entity, so it carries over from frame to frame. When it is long enough
 * and the car is out of sight, a free place is sought at or behind the car's distance along the
 * road. If that place is in view, nothing changes and the next frame tries again.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Physics;
using Slipline.Game.Driving;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>
/// An opponent cannot reverse. One that stands, faces the wrong way or has left the road is put back on it, as soon as the
/// player sees neither the place that it leaves nor the one where it appears.
/// </summary>
public sealed class RecoverStrandedPvpBotSystem(
    GameContext game,
    IRaceMapSelector maps,
    IRoadLinesInfoProvider road,
    ICountdownStatusService countdown,
    PhysicsWorld physics,
    ITimeService time
) : IExecuteSystem
{
    private const float SecondsUntilRecovery = 2;
    private const float StandingKmh = 10;

    // Metres.
    private const float OffRoadMargin = 3;
    private const float SightDistance = 400;
    /// <summary>
    /// Serves both as the step of the search for a place and, halved, as the distance that other
    /// racers must keep from it.
    /// </summary>
    private const float FreeLength = 25;
    private const float Lift = 0.05f;

    /// <summary>Degrees between its heading and the road.</summary>
    private const float WrongWayAngle = 75;

    private readonly Group<GameEntity> _cameras = game.GetGroup(TrafficReference.Matcher);
    private readonly Group<GameEntity> _racers = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.GameCharacter, GameMatcher.SplineTotalTravelDistance)
    );
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.PvpBot,
            GameMatcher.WorldPosition,
            GameMatcher.Forward,
            GameMatcher.SplineForward,
            GameMatcher.SplineOffsetX,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.SpeedKmh,
            GameMatcher.TargetSpeed
        )
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            var soFar = bot.hasStrandedDuration ? bot.StrandedDuration : 0;
            // A single frame in which the opponent is not stranded, or a running countdown, sets
            // the time back to zero, so the two seconds have to be unbroken.
            bot.ReplaceStrandedDuration(!countdown.IsRunning && IsStranded(bot) ? soFar + time.DeltaTime : 0);
            if (bot.StrandedDuration >= SecondsUntilRecovery && !IsSeen(bot.WorldPosition))
                TryPutBack(bot);
        }
    }

    private bool IsStranded(GameEntity bot)
    {
        var width = road.GetMainRoadWidthAtDistance(bot.SplineTravelDistanceInLoop);
        // Slowness counts only if the opponent wants to go faster than that, so one told to stand
        // still is left alone. The other two conditions hold at any speed. On a road from -6 to 6,
        // it has left the road beyond -9 or 9.
        return bot.SpeedKmh < StandingKmh && bot.TargetSpeed.FromMeterPerSecondToKMH() > StandingKmh
            || Angles.Between(bot.Forward, bot.SplineForward) > WrongWayAngle
            || !bot.SplineOffsetX.IsInRange(width.FromX - OffRoadMargin, width.ToX + OffRoadMargin);
    }

    private void TryPutBack(GameEntity bot)
    {
        var distance = bot.SplineTotalTravelDistance;
        // The search only goes backwards, so recovery gains no ground. With the opponent at 1000
        // and another racer at 990, the gap of 10 is below 12.5; the next try, 975, is 15 away and
        // free.
        while (IsAnotherRacerAt(bot, distance))
            distance -= FreeLength;
        var offset = road.GetForwardWidthAtDistance(distance).CenterX;
        var point = maps.GetCurrentRaceMap()!.MapSpline!.CalculatePointAtDistance(distance, new Vector3(offset, 0, 0));
        // The stranded time stays as it is here, which is what makes the next frame try again.
        if (IsSeen(point.Position))
            return;

        bot.CreateTeleportationRequest(physics.SnapToGround(point.Position) + Vector3.UnitY * Lift, point.Rotation);
        // Both targets move to the new offset, as smoothing would otherwise start from the old one
        // and steer the car away. Clearing the time prevents a second request in the next frame.
        bot.ReplaceSplineTargetOffsetX(offset).ReplacePreviousSplineTargetOffsetX(offset).ReplaceStrandedDuration(0);
    }

    private bool IsAnotherRacerAt(GameEntity bot, float distance)
    {
        foreach (var other in _racers)
            if (other != bot && MathF.Abs(other.SplineTotalTravelDistance - distance) < FreeLength / 2)
                return true;
        return false;
    }

    /// <summary>
    /// Without a camera no place counts as seen, so recovery goes ahead.
    /// </summary>
    private bool IsSeen(Vector3 place) => _cameras.First?.Sees(place, SightDistance) ?? false;
}
