using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.Ai;

// Every frame, these systems reset the values that a behaviour may change, and then run the behaviour.

public sealed class DisablePvpBotSpeedDifferenceAccelerationSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.UseSpeedDifferenceAcceleration)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.isUseSpeedDifferenceAcceleration = false;
    }
}

public sealed class ResetPvpBotAdaptivePowerToDefaultSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.AdaptiveBehaviourDefaultRelativePower)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.ReplaceAdaptiveBehaviourRelativePower(bot.AdaptiveBehaviourDefaultRelativePower);
    }
}

/// <summary>
/// For testing a behaviour at a fixed power. Add it to the feature after the system above, and a <c>UtilityAIConfig</c>
/// to the opponent.
/// </summary>
public sealed class ResetPvpBotAdaptivePowerToDefaultFromDebugConfigSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.UtilityAIConfig));

    public void Execute()
    {
        foreach (var bot in _bots)
            if (bot.UtilityAIConfig.DebugAdaptiveBehaviourRelativeToPlayer)
                bot.ReplaceAdaptiveBehaviourRelativePower(bot.UtilityAIConfig.DebugAdaptiveBehaviourRelativeToPlayerPower);
    }
}

/// <summary>Brakes an opponent that pushes against the player's rear half, so that it does not spin the player's car.</summary>
public sealed class PvpBotAI_Brakes_WhenTBone_System(GameContext game, IStaticDataProvider staticData, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.TBoneHit, GameMatcher.Rigidbody, GameMatcher.Speed, GameMatcher.TargetSpeed)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            var loss = staticData.GetPvpBotConfig().TBoneBrakeSpeedKmh.FromKMHToMeterPerSecond() * time.DeltaTime;
            var speed = (MathF.Min(bot.Speed, bot.TargetSpeed) - loss).ZeroIfNegative();
            var velocity = bot.Rigidbody.Velocity;
            bot.SetTargetSpeed(speed);
            bot.Rigidbody.Velocity = velocity.Length() > 1e-5f ? Vector3.Normalize(velocity) * speed : Vector3.Zero;
        }
    }
}

public sealed class PvpBotAI_WhenNoTBone_System(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.UtilityAI).NoneOf(GameMatcher.TBoneHit)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.UtilityAI.ApplyBestAction();
    }
}

/// <summary>
/// An opponent ahead waits for the player, but only until the player is right behind it: pushed from there, it would wait ever
/// more slowly and hold both up. A ghost cannot be pushed.
/// </summary>
public sealed class KeepAheadOfPlayerAtBumperSystem(GameContext game) : IExecuteSystem
{
    /// <summary>Metres between the two cars' bodies up to which the player is right behind.</summary>
    private const float Reach = 8;

    /// <summary>Metres between their middles sideways up to which the player is right behind.</summary>
    private const float InLine = 1.6f;

    /// <summary>Speed in m/s by which the opponent aims to be faster than the player.</summary>
    private const float FasterThanPlayer = 2.5f;

    private readonly Group<GameEntity> _players = game.GetGroup(PathfindUtils.OnTheRoad.WithAllOf(GameMatcher.Player));
    private readonly Group<GameEntity> _bots = game.GetGroup(
        PathfindUtils
            .OnTheRoad.WithAllOf(GameMatcher.PvpBot, GameMatcher.TargetSpeed, GameMatcher.ThrottleInput)
            .NoneOf(GameMatcher.TBoneHit, GameMatcher.TrackNearPlayer)
    );

    public void Execute()
    {
        if (_players.First is not { } player)
            return;
        foreach (var bot in _bots)
        {
            var speed = player.Speed + FasterThanPlayer;
            if (bot.TargetSpeed >= speed || !IsRightBehind(player, bot))
                continue;
            bot.SetTargetSpeed(speed);
            if (bot.Speed < speed)
                bot.ReplaceThrottleInput(1).ReplaceBrakeInput(0);
        }
    }

    private static bool IsRightBehind(GameEntity player, GameEntity bot) =>
        bot.SplineTotalTravelDistance > player.SplineTotalTravelDistance
        && player.GapTo(bot) < Reach
        && MathF.Abs(player.SplineOffsetX - bot.SplineOffsetX) < InLine;
}
