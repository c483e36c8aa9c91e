/*
 * Tests where the opponent is relative to the player, how far it has travelled, and two of its
 * flags. The values come from Racers at each check, and a missing car makes the check false.
 * Distance to the player is the opponent's lead, which is negative while it is behind.
 */
namespace Slipline.Game.Ai;

// Conditions on the opponent's position. "After" the player means ahead on the road, "before" means behind.

public sealed class WhenBotAfterRelativeDistanceToPlayer(Racers racers, float metres) : IWhen
{
    public bool IsSatisfied() => racers.BotLead >= metres;
}

public sealed class WhenBotBeforeRelativeDistanceToPlayer(Racers racers, float metres) : IWhen
{
    /// <summary>
    /// Not limited to an opponent that is behind: a lead of 5 holds for 10. To ask for more than 20
    /// metres behind, the threshold has to be -20.
    /// </summary>
    public bool IsSatisfied() => racers.BotLead < metres;
}

public sealed class WhenBotAfterPlayerForSeconds(Racers racers, float seconds) : IWhen
{
    public bool IsSatisfied() => racers.BotSecondsAhead >= seconds;
}

public sealed class WhenBotBeforePlayerForSeconds(Racers racers, float seconds) : IWhen
{
    public bool IsSatisfied() => racers.BotSecondsBehind >= seconds;
}

public sealed class WhenBotVisibleToCamera(Racers racers) : IWhen
{
    public bool IsSatisfied() => racers.Bot is { isVisibleToCamera: true };
}

public sealed class WhenBotCanNotAvoidObstacles(Racers racers) : IWhen
{
    public bool IsSatisfied() => racers.Bot is { isCanNotAvoidObstacles: true };
}

public sealed class WhenBotTravelDistanceLess(Racers racers, float metres) : IWhen
{
    public bool IsSatisfied() => racers.BotTravelDistance < metres;
}

public sealed class WhenBotTravelDistanceMore(Racers racers, float metres) : IWhen
{
    public bool IsSatisfied() => racers.BotTravelDistance > metres;
}

public sealed class WhenBotDoesNotHaveTravelDistance(Racers racers) : IWhen
{
    /// <summary>
    /// The opponent must exist and lack the component. The two distance checks above are both false
    /// in that state, so it needs its own condition.
    /// </summary>
    public bool IsSatisfied() => racers.Bot is { hasTravelDistance: false };
}
