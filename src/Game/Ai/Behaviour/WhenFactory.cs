/*
 * Translates a condition's type and number from the configuration into an object that can be asked
 * during the race. Each call creates fresh readers for the cars and the race, picks the class for
 * the type, and fixes the threshold in the unit which that class compares in.
 * PvpBotUtilityAIFactory calls it once for each condition in a function's two lists. The result
 * keeps the readers and no car, so its answer changes as the race goes on.
 */
namespace Slipline.Game.Ai;

/// <summary>
/// Lets the builder of behaviours ask for conditions without knowing the game's contexts.
/// </summary>
public interface IWhenFactory
{
    /// <summary>
    /// The value is in the unit of the configuration, with speeds in km/h. Types without a number
    /// ignore it.
    /// </summary>
    IWhen CreateWhen(WhenType type, float value, int botId);
}

/// <summary>
/// The contexts serve different conditions: game for the two cars, gameLifecycle for battle
/// progress and duration, and meta for the countdown alone.
/// </summary>
public sealed class WhenFactory(GameContext game, GameLifecycleContext gameLifecycle, MetaContext meta) : IWhenFactory
{
    public IWhen CreateWhen(WhenType type, float value, int botId)
    {
        // Bound to the opponent by id, which is looked up at each check. The opponent may
        // therefore appear after the condition is built.
        var racers = new Racers(game, botId);
        // Created for every type, though just the progress and duration conditions use it.
        var race = new RaceStatus(gameLifecycle);
        // The unit is settled here. Conditions whose parameter is called "speed" compare in m/s,
        // so their value is converted: 36 becomes 10. Those with a "kmh" parameter get it
        // unchanged, and so do distances, seconds and fractions. A new speed condition must follow
        // the unit of the Racers values it reads, or its threshold is wrong by a factor of 3.6.
        // The deprecated types remain valid but never hold, so a list that needs all its
        // conditions cannot succeed with one. Missing has no case and throws, as does any other
        // unlisted type.
        return type switch
        {
            WhenType.Any => new WhenAny(),
            WhenType.Countdown => new WhenCountdown(meta),
            WhenType.BotAfter_RelativeDistanceToPlayer => new WhenBotAfterRelativeDistanceToPlayer(racers, value),
            WhenType.BotBefore_RelativeDistanceToPlayer => new WhenBotBeforeRelativeDistanceToPlayer(racers, value),
            WhenType.BotAfter_PlayerForSeconds => new WhenBotAfterPlayerForSeconds(racers, value),
            WhenType.BotBefore_PlayerForSeconds => new WhenBotBeforePlayerForSeconds(racers, value),
            WhenType.BotVisibleToCamera => new WhenBotVisibleToCamera(racers),
            WhenType.BotCanNotAvoidObstacles => new WhenBotCanNotAvoidObstacles(racers),
            WhenType.BotTravelDistanceLess => new WhenBotTravelDistanceLess(racers, value),
            WhenType.BotTravelDistanceMore => new WhenBotTravelDistanceMore(racers, value),
            WhenType.BotDoesNotHaveTravelDistance => new WhenBotDoesNotHaveTravelDistance(racers),
            WhenType.BotRelativeActualSpeedToBotTargetSpeedMoreThan => new WhenBotRelativeActualSpeedToBotTargetSpeedMoreThan(
                racers,
                value
            ),
            WhenType.BotRelativeActualSpeedToBotTargetSpeedLessThan => new WhenBotRelativeActualSpeedToBotTargetSpeedLessThan(
                racers,
                value
            ),
            WhenType.BotRelativeActualSpeedToPlayerMoreThan => new WhenBotRelativeActualSpeedToPlayerMoreThan(racers, value),
            WhenType.BotRelativeActualSpeedToPlayerLessThan => new WhenBotRelativeActualSpeedToPlayerLessThan(racers, value),
            WhenType.BotRelativeActualSpeedToPlayerMaxSpeedMoreThan => new WhenBotRelativeActualSpeedToPlayerMaxSpeedMoreThan(
                racers,
                value
            ),
            WhenType.BotRelativeActualSpeedToPlayerMaxSpeedLessThan => new WhenBotRelativeActualSpeedToPlayerMaxSpeedLessThan(
                racers,
                value
            ),
            WhenType.BotRelativeTargetSpeedToPlayerMoreThan => new WhenBotRelativeTargetSpeedToPlayerMoreThan(racers, value),
            WhenType.BotRelativeTargetSpeedToPlayerLessThan => new WhenBotRelativeTargetSpeedToPlayerLessThan(racers, value),
            WhenType.BotRelativeTargetSpeedToPlayerMaxSpeedMoreThan => new WhenBotRelativeTargetSpeedToPlayerMaxSpeedMoreThan(
                racers,
                value
            ),
            WhenType.BotRelativeTargetSpeedToPlayerMaxSpeedLessThan => new WhenBotRelativeTargetSpeedToPlayerMaxSpeedLessThan(
                racers,
                value
            ),
            WhenType.AbsDiffBetween_BotTargetSpeed_And_PlayerMaxSpeed_Less =>
                new WhenAbsDifferenceBetweenPlayerMaxSpeedAndBotTargetSpeedLessThan(racers, value.FromKMHToMeterPerSecond()),
            WhenType.AbsDiffBetween_BotTargetSpeed_And_PlayerMaxSpeed_More =>
                new WhenAbsDifferenceBetweenPlayerMaxSpeedAndBotTargetSpeedMoreThan(racers, value.FromKMHToMeterPerSecond()),
            WhenType.PlayerDrivingBad => new WhenPlayerDrivingBad(racers),
            WhenType.PlayerDrivingBadForSeconds => new WhenPlayerDrivingBadForSeconds(racers, value),
            WhenType.PlayerNoThrottle => new WhenPlayerNoThrottle(racers),
            WhenType.PlayerNoThrottleForSeconds => new WhenPlayerNoThrottleForSeconds(racers, value),
            WhenType.PlayerSpeedLess => new WhenPlayerSpeedLessThan(racers, value.FromKMHToMeterPerSecond()),
            WhenType.PlayerSpeedMore => new WhenPlayerSpeedMoreThan(racers, value.FromKMHToMeterPerSecond()),
            WhenType.PlayerSpeed_LessThan_MaxReachedSpeed_ForSeconds => new WhenPlayerSpeedLessThanMaxReachedSpeedForSeconds(racers, value),
            WhenType.AbsDiffBetween_PlayerSpeed_And_PlayerMaxSpeed_Less => new WhenAbsDifferenceBetweenPlayerSpeedAndPlayerMaxSpeedLessThan(
                racers,
                value.FromKMHToMeterPerSecond()
            ),
            WhenType.AbsDiffBetween_PlayerSpeed_And_PlayerMaxSpeed_More => new WhenAbsDifferenceBetweenPlayerSpeedAndPlayerMaxSpeedMoreThan(
                racers,
                value.FromKMHToMeterPerSecond()
            ),
            WhenType.BotBattleProgressLessThan => new WhenBotBattleProgressLessThan(race, value),
            WhenType.BotBattleProgressMoreThan => new WhenBotBattleProgressMoreThan(race, value),
            WhenType.PlayerBattleProgressLessThan => new WhenPlayerBattleProgressLessThan(race, value),
            WhenType.PlayerBattleProgressMoreThan => new WhenPlayerBattleProgressMoreThan(race, value),
            WhenType.DurationLessThan => new WhenDurationLessThan(race, value),
            WhenType.DurationMoreThan => new WhenDurationMoreThan(race, value),
            WhenType.BotDistanceToFinishLess_Deprecated or WhenType.CutsceneBeforeCountdown_Deprecated => new WhenNever(),
            _ => throw new NotImplementedException(),
        };
    }
}
