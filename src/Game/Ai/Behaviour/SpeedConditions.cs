/*
 * Compares two speeds by subtracting the second from the first and testing the difference against
 * a fixed threshold. Racers supplies the speeds at each check, as null when a car or component is
 * missing; the difference is then null too, and the comparison false. The relative conditions work
 * in km/h and exclude the threshold, while the last two work in m/s and split at it without a gap.
 */
namespace Slipline.Game.Ai;

// Conditions on the opponent's speed. All differences are signed, also those named "Abs"; a "speed" is in m/s.

public sealed class WhenBotRelativeActualSpeedToBotTargetSpeedMoreThan(Racers racers, float kmh) : IWhen
{
    /// <summary>
    /// An actual speed of 120 against a target of 100 gives 20, which holds for 15 but not for 20.
    /// </summary>
    public bool IsSatisfied() => racers.BotKmh - racers.BotTargetKmh > kmh;
}

public sealed class WhenBotRelativeActualSpeedToBotTargetSpeedLessThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotKmh - racers.BotTargetKmh < kmh;
}

public sealed class WhenBotRelativeActualSpeedToPlayerMoreThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotKmh - racers.PlayerKmh > kmh;
}

public sealed class WhenBotRelativeActualSpeedToPlayerLessThan(Racers racers, float kmh) : IWhen
{
    /// <summary>
    /// Holds at any speed below the player's when the threshold is positive: 80 against 100 gives
    /// -20, which is less than 10. A negative threshold demands that the opponent is slower by more
    /// than that amount.
    /// </summary>
    public bool IsSatisfied() => racers.BotKmh - racers.PlayerKmh < kmh;
}

public sealed class WhenBotRelativeActualSpeedToPlayerMaxSpeedMoreThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotKmh - racers.PlayerMaxKmh > kmh;
}

public sealed class WhenBotRelativeActualSpeedToPlayerMaxSpeedLessThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotKmh - racers.PlayerMaxKmh < kmh;
}

public sealed class WhenBotRelativeTargetSpeedToPlayerMoreThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotTargetKmh - racers.PlayerKmh > kmh;
}

public sealed class WhenBotRelativeTargetSpeedToPlayerLessThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotTargetKmh - racers.PlayerKmh < kmh;
}

public sealed class WhenBotRelativeTargetSpeedToPlayerMaxSpeedMoreThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotTargetKmh - racers.PlayerMaxKmh > kmh;
}

public sealed class WhenBotRelativeTargetSpeedToPlayerMaxSpeedLessThan(Racers racers, float kmh) : IWhen
{
    public bool IsSatisfied() => racers.BotTargetKmh - racers.PlayerMaxKmh < kmh;
}

public sealed class WhenAbsDifferenceBetweenPlayerMaxSpeedAndBotTargetSpeedLessThan(Racers racers, float speed) : IWhen
{
    public bool IsSatisfied() => racers.PlayerMaxSpeed - racers.BotTargetSpeed <= speed;
}

/// <summary>The negation of the condition above, so it also holds while a car is missing.</summary>
public sealed class WhenAbsDifferenceBetweenPlayerMaxSpeedAndBotTargetSpeedMoreThan(Racers racers, float speed) : IWhen
{
    /// <summary>
    /// Negated instead of written with "&gt;", because a comparison with null is false and only the
    /// negation turns that into true. Exactly one of the two conditions therefore holds at a time.
    /// </summary>
    public bool IsSatisfied() => !(racers.PlayerMaxSpeed - racers.BotTargetSpeed <= speed);
}
