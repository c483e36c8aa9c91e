/*
 * Replaces each opponent's target offset with one that lies a limited step from the previous
 * frame's target. The setup system supplies the first previous value, one of the two interpolating
 * systems then overrides the target, depending on whether an obstacle is ahead, and the last
 * system stores the result for the next frame. This order matters: storing before interpolating
 * would make the previous target equal to the wanted one, and nothing would be smoothed.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Ai;

// The path finder's target may jump from frame to frame. These systems limit how fast the steering's target follows it.

public sealed class SetupPvpBotPreviousSplineTargetOffsetX_IfNotSetuped_System(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Adding the component takes the opponent out of this group, so the setup happens once unless
    /// the component is removed again.
    /// </summary>
    private readonly Group<GameEntity> _newBots = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.PvpBot, GameMatcher.SplineOffsetX, GameMatcher.SplineTargetOffsetX)
            .NoneOf(GameMatcher.PreviousSplineTargetOffsetX)
    );

    public void Execute()
    {
        // Starting at the car's own offset lets the first target move out from where the car is.
        foreach (var bot in _newBots)
            bot.AddPreviousSplineTargetOffsetX(bot.SplineOffsetX);
    }
}

public sealed class InterpolateAndOverridePvpBotTargetOffsetX_WhenNoObstacleAhead_System(
    GameContext game,
    IStaticDataProvider staticData,
    ITimeService time
) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.PvpBot, GameMatcher.SpeedKmh, GameMatcher.PreviousSplineTargetOffsetX, GameMatcher.SplineTargetOffsetX)
            .NoneOf(GameMatcher.ObstacleAhead)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            // The curve gives a rate per second, and the frame time turns it into a step. At a
            // rate of 3 and a frame of 0.02 s, a target of 1 that should become 2 moves to 1.06.
            var step = staticData.GetPvpBotConfig().ReachTargetOffsetXStepFromKmhCurve.Evaluate(bot.SpeedKmh) * time.DeltaTime;
            bot.ReplaceSplineTargetOffsetX(Smoothing.MoveTowards(bot.PreviousSplineTargetOffsetX, bot.SplineTargetOffsetX, step));
        }
    }
}

public sealed class InterpolateAndOverridePvpBotTargetOffsetX_WhenObstacleAhead_System(
    GameContext game,
    IStaticDataProvider staticData,
    ITimeService time
) : IExecuteSystem
{
    /// <summary>
    /// An opponent with an obstacle ahead but no known distance to it matches neither interpolating
    /// system and keeps its target unsmoothed.
    /// </summary>
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.PvpBot,
            GameMatcher.SpeedKmh,
            GameMatcher.SplineOffsetX,
            GameMatcher.PreviousSplineTargetOffsetX,
            GameMatcher.SplineTargetOffsetX,
            GameMatcher.ObstacleAhead,
            GameMatcher.DistanceToAheadObstacle
        )
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.ReplaceSplineTargetOffsetX(NextTarget(bot, staticData.GetPvpBotConfig()));
    }

    /// <summary>
    /// Tries three cases in order: a close obstacle, a change of side, and otherwise a limited
    /// step. With the car at 0, the previous target at -1 and the wanted one at 2, the result is 0.
    /// </summary>
    private float NextTarget(GameEntity bot, PvpBotConfigEntity config)
    {
        var wanted = bot.SplineTargetOffsetX;
        var previous = bot.PreviousSplineTargetOffsetX;
        // This close, dodging matters more than smoothness, so the wanted target is taken without
        // a limit.
        if (bot.DistanceToAheadObstacle < config.DistanceToAheadObstacleForInstantReachTargetOffsetX)
            return wanted;
        // A target on the other side of the car starts from the car's offset.
        if ((bot.SplineOffsetX - wanted).Sign() != (bot.SplineOffsetX - previous).Sign())
            return bot.SplineOffsetX;

        // The distance to the obstacle scales the rate that the speed allows: a rate of 3 with a
        // multiplier of 2 gives 6 per second, or 0.12 in a frame of 0.02 s.
        var rate =
            config.ReachTargetOffsetXStepFromKmhCurve.Evaluate(bot.SpeedKmh)
            * config.ReachTargetOffsetXStepMultiplierFromDistanceToAheadObstacle.Evaluate(bot.DistanceToAheadObstacle);
        return Smoothing.MoveTowards(previous, wanted, rate * time.DeltaTime);
    }
}

public sealed class UpdatePvpBotPreviousSplineTargetOffsetXSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.SplineTargetOffsetX, GameMatcher.PreviousSplineTargetOffsetX)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.ReplacePreviousSplineTargetOffsetX(bot.SplineTargetOffsetX);
    }
}
