/*
 * Tracks a hit between the player's car and an opponent from the first touch until some time after
 * the last. The first system reads collision contacts, records where the opponent was struck and
 * refills its cooldown on each contact. The second adds up how long the hit has lasted, and the
 * third counts the cooldown down and clears the hit. The presence of CooldownAfterHit is what
 * marks a hit as running, so the three systems share their state through the opponent's components
 * alone.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Ai;

/// <summary>Starts a hit when an opponent touches the player's car, and extends it while they touch.</summary>
public sealed class PvpBotHitWithPlayerSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    // Metres ahead of the opponent's centre.
    private const float CenterZForHitPartDetection = -0.5f;
    private const float CenterZForTBoneHitDetection = 0.25f;

    private readonly Group<GameEntity> _contacts = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.PvpBotCollisionCallback,
            GameMatcher.CollisionStayCallback,
            GameMatcher.CollisionHitPoint,
            GameMatcher.ReceiverId,
            GameMatcher.OtherId
        )
    );

    public void Execute()
    {
        foreach (var contact in _contacts)
        {
            // The pattern also rejects null, so a contact whose entity is gone is skipped.
            if (game.GetEntityWithId(contact.OtherId) is not { isPlayer: true, hasSplineOffsetX: true } player)
                continue;
            if (
                game.GetEntityWithId(contact.ReceiverId)
                is not { isPvpBot: true, hasSplineOffsetX: true, hasForwardPreviousFrame: true } bot
            )
                continue;

            var config = staticData.GetPvpBotConfig();
            var point = contact.CollisionHitPoint;
            // The side, the duration and the lateral offset are set only on the first contact of a
            // hit. This test has to come before the cooldown is written below, or no hit would
            // ever begin.
            if (!bot.hasCooldownAfterHit)
                BeginHit(bot, player, point, config);
            bot.ReplaceCooldownAfterHit(config.HitBehaviourDuration);
            // Worked out anew on each contact, unlike the front and back flags. The point has to
            // be over 0.25 m ahead of the opponent's centre and behind the player's: 1 m ahead of
            // one and 1.5 m behind the other counts.
            bot.isTBoneHit = LocalZ(bot, point) > CenterZForTBoneHitDetection && player.hasRigidbody && LocalZ(player, point) < 0;
        }
    }

    private static void BeginHit(GameEntity bot, GameEntity player, Vector3 point, PvpBotConfigEntity config)
    {
        // The limit lies half a metre behind the centre, so a point at -0.3 still counts as a
        // front hit and one at -0.8 as a back hit.
        bot.isHitAtBack = LocalZ(bot, point) < CenterZForHitPartDetection;
        bot.isHitAtFront = !bot.isHitAtBack;
        bot.ReplaceHitDuration(0);

        var offset = bot.SplineOffsetX;
        if (bot.isHitAtFront)
        {
            // Points away from the player; equal offsets give -1. With the player at 2, the
            // opponent at 1.5 and a curve value of 0.8, the result is 0.7. A back hit keeps the
            // opponent's own offset.
            var away = player.SplineOffsetX >= bot.SplineOffsetX ? -1 : 1;
            offset +=
                away * config.SplineOffsetFromAngleOnFrontHit.Evaluate(Angles.Between(bot.ForwardPreviousFrame, bot.Transform.Forward));
        }
        bot.ReplaceHitSplineOffsetX(offset);
    }

    // The body's position, since the transform is up to one physics step behind, which is over a metre at high speed.
    private static float LocalZ(GameEntity car, Vector3 point) =>
        Vector3.Dot(point - car.Rigidbody.Position, Vector3.Transform(Vector3.UnitZ, car.Rigidbody.Rotation));
}

public sealed class UpdatePvpBotHitDurationWithPlayerSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.CooldownAfterHit, GameMatcher.HitDuration)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.ReplaceHitDuration(bot.HitDuration + time.DeltaTime);
    }
}

/// <summary>Ends a hit some time after the last contact.</summary>
public sealed class PvpBotHitCooldownExpirationSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.CooldownAfterHit));

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            bot.ReplaceCooldownAfterHit(bot.CooldownAfterHit - time.DeltaTime);
            // Zero already ends the hit. The removals below count on BeginHit having added the
            // duration and the offset before the cooldown.
            if (bot.CooldownAfterHit > 0)
                continue;
            bot.RemoveCooldownAfterHit();
            bot.RemoveHitDuration();
            bot.RemoveHitSplineOffsetX();
            bot.isHitAtBack = false;
            bot.isHitAtFront = false;
            bot.isTBoneHit = false;
        }
    }
}
