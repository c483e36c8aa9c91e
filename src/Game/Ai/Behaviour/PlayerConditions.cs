/*
 * Tests the player's car against a flag, a running time or a speed, with one small class per
 * question. The car is read anew through Racers at each check, while the threshold is fixed at
 * construction. A missing player or component makes the check false, so a "less than" and its
 * "more than" can both fail; at exactly the threshold speed both hold.
 */
namespace Slipline.Game.Ai;

// Conditions on how the player drives. A "speed" is in m/s.

public sealed class WhenPlayerDrivingBad(Racers racers) : IWhen
{
    public bool IsSatisfied() => racers.Player is { isDrivingBad: true };
}

public sealed class WhenPlayerDrivingBadForSeconds(Racers racers, float seconds) : IWhen
{
    public bool IsSatisfied() => racers.Player is { hasDrivingBadDuration: true } player && player.DrivingBadDuration >= seconds;
}

public sealed class WhenPlayerNoThrottle(Racers racers) : IWhen
{
    /// <summary>
    /// Strictly above 0.01, so a component that is present but still at zero does not count.
    /// </summary>
    public bool IsSatisfied() => racers.Player is { hasNoThrottleDuration: true, NoThrottleDuration: > 0.01f };
}

public sealed class WhenPlayerNoThrottleForSeconds(Racers racers, float seconds) : IWhen
{
    public bool IsSatisfied() => racers.Player is { hasNoThrottleDuration: true } player && player.NoThrottleDuration >= seconds;
}

public sealed class WhenPlayerSpeedLessThan(Racers racers, float speed) : IWhen
{
    public bool IsSatisfied() => racers.PlayerSpeed <= speed;
}

public sealed class WhenPlayerSpeedMoreThan(Racers racers, float speed) : IWhen
{
    public bool IsSatisfied() => racers.PlayerSpeed >= speed;
}

public sealed class WhenPlayerSpeedLessThanMaxReachedSpeedForSeconds(Racers racers, float seconds) : IWhen
{
    public bool IsSatisfied() =>
        racers.Player is { hasSpeedLessThanMaxReachedSpeedForSeconds: true } player
        && player.SpeedLessThanMaxReachedSpeedForSeconds >= seconds;
}

public sealed class WhenAbsDifferenceBetweenPlayerSpeedAndPlayerMaxSpeedLessThan(Racers racers, float speed) : IWhen
{
    /// <summary>
    /// Signed: a maximum of 50 and a speed of 55 give -5, which holds for a threshold of 2.
    /// </summary>
    public bool IsSatisfied() => racers.PlayerMaxSpeed - racers.PlayerSpeed <= speed;
}

public sealed class WhenAbsDifferenceBetweenPlayerSpeedAndPlayerMaxSpeedMoreThan(Racers racers, float speed) : IWhen
{
    public bool IsSatisfied() => racers.PlayerMaxSpeed - racers.PlayerSpeed >= speed;
}
