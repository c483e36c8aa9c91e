using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Game.Ai;

/// <summary>Moves an opponent sideways to make room for another racer that is beside it or close behind it.</summary>
public sealed class OverridePvpBotTargetOffsetX_ToMoveAwayFromPlayerSystem(
    GameContext game,
    IStaticDataProvider staticData,
    IRoadLinesInfoProvider road
) : IExecuteSystem
{
    // Metres between the two cars' bodies within which the other counts as near.
    private const float ReachAhead = 1;
    private const float ReachBehind = 10;
    private const float ReachAcross = 2;

    /// <summary>The target leads the car by this many seconds of sideways movement, whatever the frame rate.</summary>
    private const float LeadSeconds = 1f / 60;

    private readonly Group<GameEntity> _racers = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.GameCharacterToMoveAwayFrom,
            GameMatcher.Size3D,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.SplineOffsetX
        )
    );
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.PvpBot,
                GameMatcher.Size3D,
                GameMatcher.SplineTotalTravelDistance,
                GameMatcher.SplineTravelDistanceInLoop,
                GameMatcher.SplineOffsetX,
                GameMatcher.SplineTargetOffsetX
            )
            .NoneOf(GameMatcher.CooldownAfterHit)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            var config = staticData.GetPvpBotConfig();
            if (bot.hasDistanceToAheadObstacle && bot.DistanceToAheadObstacle <= config.MoveAwayFromPlayerSafeDistanceToAheadObstacle)
                continue;
            foreach (var other in _racers)
            {
                if (other == bot || !IsNear(bot, other))
                    continue;
                var away = other.SplineOffsetX < bot.SplineOffsetX ? 1 : -1;
                var target = bot.SplineOffsetX + away * config.MoveAwayFromPlayerSpeed * LeadSeconds;
                bot.ReplaceSplineTargetOffsetX(target.Clamp(road.MoveAwayRange(bot)));
            }
        }
    }

    private static bool IsNear(GameEntity bot, GameEntity other) =>
        bot.GapTo(other) <= ReachAhead
        && other.GapTo(bot) <= ReachBehind
        && MathF.Abs(bot.SplineOffsetX - other.SplineOffsetX) < (bot.Size3D.X + other.Size3D.X) / 2 + ReachAcross;
}

/// <summary>Steers an opponent to the hit's offset during a hit, unless an obstacle is ahead.</summary>
public sealed class OverridePvpBotTargetOffsetX_ToMoveToHitPointSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.PvpBot, GameMatcher.CooldownAfterHit, GameMatcher.SplineTargetOffsetX, GameMatcher.HitSplineOffsetX)
            .NoneOf(GameMatcher.ObstacleAhead)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.ReplaceSplineTargetOffsetX(bot.HitSplineOffsetX);
    }
}

/// <summary>
/// Limits the target to the carriageway, so that no swerve or hit steers an opponent into the barrier or the oncoming
/// lanes.
/// </summary>
public sealed class KeepPvpBotTargetOnCarriagewaySystem(GameContext game, IRoadLinesInfoProvider road) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.Size3D, GameMatcher.SplineTravelDistanceInLoop, GameMatcher.SplineTargetOffsetX)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.ReplaceSplineTargetOffsetX(bot.SplineTargetOffsetX.Clamp(road.PassingRange(bot)));
    }
}
