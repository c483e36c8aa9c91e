/*
 * Defines the vocabulary of behaviour data: conditions, values to read, ways to modify them and
 * targets to write. Members are grouped by subject and not by number, so each carries an explicit
 * value, and a new one needs an unused number wherever it is inserted.
 */
namespace Slipline.Game.Ai;

// The names that behaviour files use. Data may store their numbers, so these must not change.

public enum WhenType
{
    /// <summary>
    /// Also the default of an unset field, as in the other enums here, where zero is None.
    /// </summary>
    Missing = 0,
    Countdown = 1,
    /// <summary>
    /// Stands apart from the rest, which fill 0 to 39 without a gap; 40 is the next free number.
    /// </summary>
    Any = 100,
    BotAfter_RelativeDistanceToPlayer = 2,
    BotBefore_RelativeDistanceToPlayer = 3,
    /// <summary>
    /// After is the higher number here, but the lower one in the distance pair above, so a number
    /// cannot be derived from its partner's.
    /// </summary>
    BotAfter_PlayerForSeconds = 5,
    BotBefore_PlayerForSeconds = 4,
    BotRelativeActualSpeedToBotTargetSpeedMoreThan = 34,
    BotRelativeActualSpeedToBotTargetSpeedLessThan = 35,
    BotRelativeActualSpeedToPlayerMoreThan = 30,
    BotRelativeActualSpeedToPlayerLessThan = 31,
    BotRelativeActualSpeedToPlayerMaxSpeedMoreThan = 32,
    BotRelativeActualSpeedToPlayerMaxSpeedLessThan = 33,
    BotRelativeTargetSpeedToPlayerMoreThan = 26,
    BotRelativeTargetSpeedToPlayerLessThan = 27,
    BotRelativeTargetSpeedToPlayerMaxSpeedMoreThan = 28,
    BotRelativeTargetSpeedToPlayerMaxSpeedLessThan = 29,
    BotVisibleToCamera = 15,
    BotCanNotAvoidObstacles = 14,
    /// <summary>
    /// Keeps 16 occupied, so that no new condition can take over its number.
    /// </summary>
    BotDistanceToFinishLess_Deprecated = 16,
    BotTravelDistanceLess = 17,
    BotTravelDistanceMore = 19,
    BotDoesNotHaveTravelDistance = 18,
    AbsDiffBetween_BotTargetSpeed_And_PlayerMaxSpeed_Less = 9,
    AbsDiffBetween_BotTargetSpeed_And_PlayerMaxSpeed_More = 13,
    PlayerDrivingBad = 12,
    PlayerDrivingBadForSeconds = 39,
    PlayerNoThrottle = 20,
    PlayerNoThrottleForSeconds = 21,
    PlayerSpeedLess = 7,
    PlayerSpeedMore = 8,
    PlayerSpeed_LessThan_MaxReachedSpeed_ForSeconds = 6,
    AbsDiffBetween_PlayerSpeed_And_PlayerMaxSpeed_Less = 10,
    AbsDiffBetween_PlayerSpeed_And_PlayerMaxSpeed_More = 11,
    BotBattleProgressLessThan = 22,
    BotBattleProgressMoreThan = 23,
    PlayerBattleProgressLessThan = 24,
    PlayerBattleProgressMoreThan = 25,
    DurationLessThan = 36,
    DurationMoreThan = 37,
    CutsceneBeforeCountdown_Deprecated = 38,
}

/// <summary>
/// Runs to 13, with 5 unassigned.
/// </summary>
public enum TakeValueType
{
    None = 0,
    ZeroValue = 4,
    BotTargetSpeed = 3,
    BotRelativePower = 10,
    BotDefaultRelativePower = 11,
    RelativeDistanceToPlayer = 8,
    RelativeSpeedToPlayer = 13,
    PlayerSpeed = 1,
    PlayerMaxReachedSpeed = 2,
    PlayerMaxSpeed = 9,
    BotSecondsBeforePlayer = 6,
    BotSecondsAfterPlayer = 7,
    GameDuration = 12,
}

/// <summary>
/// Uses 0 to 6 without a gap, so a new modifier starts at 7.
/// </summary>
public enum ValueModifierType
{
    None = 0,
    Add = 2,
    AddPerSecond = 3,
    Multiply = 1,
    Remap = 4,
    AddTempValue = 5,
    AddTempValuePerSecond = 6,
}

/// <summary>
/// Numbered separately from TakeValueType: BotTargetSpeed is 1 here but 3 there, so casting between
/// the two changes the meaning.
/// </summary>
public enum ApplyValueType
{
    None = 0,
    BotTargetSpeed = 1,
    BotTempValue = 4,
    BotThrottleInput = 5,
    BotBrakeInput = 6,
    BotRelativePower = 7,
    BotUseSpeedDifferenceAcceleration = 8,
    ResetPlayerMaxReachedSpeed = 2,
}
