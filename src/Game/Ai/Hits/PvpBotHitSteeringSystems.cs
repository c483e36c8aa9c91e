/*
 * Limits how hard opponents can spin and steer around a hit. One system sets the greatest angular
 * velocity. The other two write the same three steering limits but never for the same bot, since
 * one requires HitDuration and the other excludes it. During a hit the limits are worked out
 * afresh from that duration, and afterwards they move from their last values towards the normal
 * config.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Driving;

namespace Slipline.Game.Ai;

public sealed class UpdatePvpBotRidigbodyMaxAngularVelocitySystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.CarController));

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            var config = staticData.GetPvpBotConfig();
            // Set every frame, so the default returns as soon as the front-hit mark is gone.
            bot.CarController.SetMaxAngularVelocity(
                bot.isHitAtFront ? config.FrontHitMaxAngularVelocity : config.DefaultMaxAngularVelocity
            );
        }
    }
}

/// <summary>Reduces an opponent's steering after a hit and restores it gradually, so that a shove moves the car.</summary>
public sealed class UpdatePvpBotAutoControlConfigOnHitSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.PvpBot,
            GameMatcher.AutoControl,
            GameMatcher.CarController,
            GameMatcher.HitDuration,
            GameMatcher.SplineForward,
            GameMatcher.Forward
        )
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            var config = staticData.GetPvpBotConfig();
            var angle = MathF.Min(bot.isHitAtFront ? AfterFrontHit(bot, config) : AfterBackHit(bot, config), config.HitMaxTurnAngleLimit);
            // The angle is passed twice: as the greatest turn angle, and as the difference in
            // direction that calls for full steering.
            bot.UpdateAutoControlConfig(angle, config.OffsetXForMaxTurnAngleOnHit, angle);
        }
    }

    /// <summary>
    /// The multiplier moves through its range as the hit lasts. At 0.5 of a duration of 2, a range
    /// from 0.2 to 1 gives 0.4 of the original angle.
    /// </summary>
    private static float AfterFrontHit(GameEntity bot, PvpBotConfigEntity config) =>
        bot.CarController.GetCurveSteeringOriginalMaxAngle()
        * (bot.HitDuration / config.FrontHitDurationToMaxTurnAngle).RemapClampedFrom01(config.FrontHitMaxTurnAngleMultiplierRange);

    private static float AfterBackHit(GameEntity bot, PvpBotConfigEntity config)
    {
        // Height is dropped so that a slope does not count as turning away from the road.
        var heading = Angles.Between(bot.SplineForward with { Y = 0 }, bot.Forward with { Y = 0 });
        // A car turned further from the road may steer harder. With an original angle of 20, a
        // limit of 45 and a heading of 30, half the duration allows 15; a heading of 10 is raised
        // to 20 and allows 10.
        return heading.Clamp(bot.CarController.GetCurveSteeringOriginalMaxAngle(), config.HitMaxTurnAngleLimit)
            * MathF.Min(bot.HitDuration / config.BackHitDurationToMaxTurnAngle, 1);
    }
}

/// <summary>Eases the steering limits back to normal after a hit.</summary>
public sealed class UpdatePvpBotAutoControlConfigWithoutHitSystem(GameContext game, IStaticDataProvider staticData, ITimeService time)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.MaxTurnAngle).NoneOf(GameMatcher.HitDuration)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            var config = staticData.GetPvpBotConfig();
            var normal = config.AutoControlConfig;
            // One step serves the angles and the offset alike. At 20 per second and a frame of
            // 0.02 s each moves by 0.4, from above or below.
            var step = config.StepToAutoControlConfig * time.DeltaTime;
            bot.UpdateAutoControlConfig(
                Smoothing.MoveTowards(bot.MaxTurnAngle, normal.MaxTurnAngle, step),
                Smoothing.MoveTowards(bot.MaxOffsetXForMaxTurnAngle, normal.MaxOffsetXForMaxTurnAngle, step),
                Smoothing.MoveTowards(
                    bot.MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput,
                    normal.MaxAngleDiffBetweenTargetAndActualDirectionForMaxSteerInput,
                    step
                )
            );
        }
    }
}
