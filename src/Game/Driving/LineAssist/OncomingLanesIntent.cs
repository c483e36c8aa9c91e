namespace Slipline.Game.Driving;

/// <summary>
/// Tells a player who steers into the oncoming lanes from one who was thrown there, was carried there in a bend, or touched the wheel in a
/// crash. The driving aids leave the first one there, and lead the others back.
/// </summary>
internal static class OncomingLanesIntent
{
    /// <summary>Seconds of steering to the left, in one go or in several, that take the car over the line between the directions.</summary>
    private const float MinSteeredLeftDuration = 0.3f;

    /// <summary>km/h. A slower car that is in the oncoming lanes, or points against its direction, is turning or recovering from a crash.</summary>
    public const float MinSpeed = 50;

    /// <summary>Seconds without steering after which a car in its own lanes stays there.</summary>
    public const float MaxPause = 0.5f;

    public static bool IsSteeredToOncomingLanes(this GameEntity player) =>
        player.hasSteeredLeftDuration && player.SteeredLeftDuration >= MinSteeredLeftDuration;
}
