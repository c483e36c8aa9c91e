using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>
/// The path finder takes all cars as standing and lane changes as instant. This system checks an opponent's final target
/// against where the cars will be, picks another line if it leads into one, and brakes if every line does.
/// It does nothing during a hit, so that the player can shove an opponent into traffic.
/// </summary>
public sealed class AvoidCollisionsSystem(GameContext game, IStaticDataProvider staticData, IRoadLinesInfoProvider road, ITimeService time)
    : IExecuteSystem
{
    /// <summary>Metres between the lines that are tried.</summary>
    private const float LineSpacing = 0.25f;

    /// <summary>Seconds of free road that a line has to gain for each metre of swerving.</summary>
    private const float SwerveCost = 0.08f;

    private const float QuickestSwerveSeconds = 0.1f;

    private static readonly Matcher<GameEntity> OnTheRoad = GameMatcher.AllOf(
        GameMatcher.SplineTotalTravelDistance,
        GameMatcher.SplineOffsetX,
        GameMatcher.SplineForward,
        GameMatcher.Size3D,
        GameMatcher.Rigidbody,
        GameMatcher.Speed
    );

    private readonly Group<GameEntity> _cars = game.GetGroup(
        OnTheRoad.WithAnyOf(GameMatcher.PathfindObstacle, GameMatcher.GameCharacterToMoveAwayFrom)
    );
    private readonly Group<GameEntity> _bots = game.GetGroup(
        OnTheRoad.WithAllOf(
            GameMatcher.PvpBot,
            GameMatcher.SpeedKmh,
            GameMatcher.SplineTargetOffsetX,
            GameMatcher.PreviousSplineTargetOffsetX
        )
    );
    private readonly LineForecast _forecast = new();

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            bot.isBrakingForObstacle = false;
            if (bot.hasCooldownAfterHit)
                continue;

            var config = staticData.GetPvpBotConfig().CollisionAvoidanceConfig;
            _forecast.Begin(bot, config);
            foreach (var other in _cars)
                if (other != bot && !(other.isPlayer && bot.isPassingThroughPlayer))
                    _forecast.Add(other);

            var isFree = _forecast.FirstConflict(bot.SplineTargetOffsetX).Seconds >= config.FreeSeconds;
            var line = isFree ? bot.SplineTargetOffsetX : FindBestLine(bot);
            SteerFor(bot, line, config);
            bot.isBrakingForObstacle =
                NeedsBrakesForRacer(bot, line, config) || bot.isVisibleToCamera && NeedsBrakes(_forecast.FirstConflict(line), config);
        }
    }

    /// <summary>
    /// Unlike traffic, a racer is solid behind the camera too, and may change its line at any time. So the opponent does
    /// not count on a swerve that it has yet to make.
    /// </summary>
    private bool NeedsBrakesForRacer(GameEntity bot, float line, CollisionAvoidanceConfigEntity config) =>
        NeedsBrakes(_forecast.FirstConflict(line, ignoresTraffic: true), config)
        || NeedsBrakes(_forecast.FirstConflict(bot.SplineOffsetX, ignoresTraffic: true), config);

    private static bool NeedsBrakes(LineForecast.Conflict conflict, CollisionAvoidanceConfigEntity config) =>
        conflict.ClosingSpeed > 0
        && conflict.Seconds < config.BrakeSecondsFromClosingKmhCurve.Evaluate(conflict.ClosingSpeed.FromMeterPerSecondToKMH());

    /// <summary>Moves the target no faster than the time left demands: a jump would throw the wheels to full lock.</summary>
    private void SteerFor(GameEntity bot, float line, CollisionAvoidanceConfigEntity config)
    {
        var present = bot.PreviousSplineTargetOffsetX;
        var spareSeconds = (_forecast.FirstConflict(present).Seconds - 2 * config.SteeringLag) / 2;
        var needed = MathF.Abs(line - present) / MathF.Max(spareSeconds, QuickestSwerveSeconds);
        bot.ReplaceSplineTargetOffsetX(Smoothing.MoveTowards(present, line, MathF.Max(needed, config.CalmSwerveSpeed) * time.DeltaTime));
    }

    private float FindBestLine(GameEntity bot)
    {
        var range = road.PassingRange(bot);
        var present = bot.PreviousSplineTargetOffsetX;
        var best = present;
        var bestScore = _forecast.FirstConflict(present).Seconds;
        var steps = Math.Max(1, (int)((range.Y - range.X) / LineSpacing));
        for (var i = 0; i <= steps; i++)
        {
            var line = float.Lerp(range.X, range.Y, (float)i / steps);
            var score = _forecast.FirstConflict(line).Seconds - SwerveCost * MathF.Abs(line - present);
            if (score <= bestScore)
                continue;
            best = line;
            bestScore = score;
        }
        return best;
    }
}

/// <summary>Overrides the behaviour's throttle and brake while no line is free.</summary>
public sealed class BrakeForObstacleSystem(GameContext game) : IExecuteSystem
{
    /// <summary>More than 0.9 would select reverse at a standstill.</summary>
    private const float Brake = 0.8f;

    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.BrakingForObstacle));

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.ReplaceThrottleInput(0).ReplaceBrakeInput(Brake);
    }
}
