/*
 * Creates the entity that holds a battle's state, which the battle systems find by its flag and
 * components. Active is not set here, so the groups for active and timed battles skip it until the
 * countdown system switches it on.
 */
using Slipline.Game.Config;
using Slipline.Game.Race;

namespace Slipline.Game.Modes.Battle;

public interface IBattleModeWinLoseConditionFactory
{
    /// <summary>Creates the entity with both bars and the clock. They start after the countdown.</summary>
    GameLifecycleEntity CreateWinLoseConditionInPvpBotBattle(WinReason winReason, LoseReason loseReason);
}

public sealed class BattleModeWinLoseConditionFactory(IRemoteConfigService remoteConfig, IStaticDataProvider staticData)
    : IBattleModeWinLoseConditionFactory
{
    public GameLifecycleEntity CreateWinLoseConditionInPvpBotBattle(WinReason winReason, LoseReason loseReason)
    {
        var battle = CreateEntity.EmptyGameLifecycle();
        battle.isGameFinishCondition = true;
        battle.isGameWinLoseConditionInPvpBotBattle = true;
        // Duration counts up from 0 while TimeLeft counts down. The curve turns the gap in metres
        // into the seconds that a full bar lasts, and the trailing car's multiplier is divided by
        // them: 1.5 over 30 seconds drains 0.05 of the bar per second.
        return battle
            .AddGameWinReason(winReason)
            .AddGameLoseReason(loseReason)
            .AddDuration(0)
            .AddTimeLeft(remoteConfig.GetFloat(RemoteConfigKeys.BattleDuration, RemoteConfigKeys.BattleDurationDefaultValue))
            .AddPlayerProgress01(1)
            .AddBotProgress01(1)
            .AddAnimationCurve(staticData.GetBattleModeConfig().BattleModeBarConfig.DurationToWinFromDistanceDifference)
            .AddPlayerDecreaseProgressMultiplier(
                remoteConfig.GetFloat(
                    RemoteConfigKeys.PlayerBattleDecreaseMultiplier,
                    RemoteConfigKeys.PlayerBattleDecreaseMultiplierDefaultValue
                )
            )
            .AddBotDecreaseProgressMultiplier(
                remoteConfig.GetFloat(
                    RemoteConfigKeys.BotBattleDecreaseMultiplier,
                    RemoteConfigKeys.BotBattleDecreaseMultiplierDefaultValue
                )
            );
    }
}
