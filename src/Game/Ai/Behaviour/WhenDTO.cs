/*
 * Holds one condition as data: its type and the number it is compared with. HasWhenValue decides
 * whether the number matters, which FindMistakes uses to report a useless one and ToString to hide
 * it.
 */
using Slipline.Engine.Data;

namespace Slipline.Game.Ai;

/// <summary>A condition of a behaviour.</summary>
/// <param name="WhenValue">What the condition compares with: km/h, metres, seconds or a fraction.</param>
public sealed record WhenDTO(WhenType When, float WhenValue = 0) : ICheckedData
{
    /// <summary>
    /// Lists the types without a number, so a new type counts as having one until it is added here.
    /// </summary>
    public static bool HasWhenValue(WhenType when) =>
        when
            is not (
                WhenType.Missing
                or WhenType.Countdown
                or WhenType.PlayerDrivingBad
                or WhenType.BotCanNotAvoidObstacles
                or WhenType.BotVisibleToCamera
                or WhenType.BotDoesNotHaveTravelDistance
                or WhenType.PlayerNoThrottle
                or WhenType.CutsceneBeforeCountdown_Deprecated
                or WhenType.Any
            );

    public IEnumerable<string> FindMistakes()
    {
        // A missing type is reported alone, since its value cannot be judged. A value of 0 equals
        // the default and is not reported.
        if (When == WhenType.Missing)
            yield return "the condition is missing";
        else if (WhenValue != 0 && !HasWhenValue(When))
            yield return $"{When} takes no value";
    }

    public override string ToString() => HasWhenValue(When) ? FormattableString.Invariant($"{When} {WhenValue}") : When.ToString();
}
